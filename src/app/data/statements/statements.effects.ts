/*
 * Answers the statement actions: loads the lists of statements and of financial years, and brings
 * single files or a whole batch to the device. A single file is fetched, saved and opened in turn.
 * A batch takes two actions: the first collects the statements of several accounts and keeps the
 * chosen months, the second saves them into one folder and counts what failed. A failed single
 * file is logged, while in a batch it only adds to the count.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { format, parseISO } from 'date-fns';
import {
  catchError,
  defer,
  filter,
  forkJoin,
  from,
  map,
  mergeMap,
  Observable,
  of,
  switchMap,
  toArray,
} from 'rxjs';
import { ClientLogErrorsService } from '../../core/errors/client-log-errors.service';
import { AppErrorCode } from '../../core/errors/error-codes';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { callEffect } from '../../core/store/call-effect';
import { FileService } from '../../device/file.service';
import { selectSelectedInternalAccount } from '../accounts/accounts.selectors';
import { accountsFeature } from '../accounts/accounts.slice';
import { ExportFormat } from '../transactions/transactions';
import type { StatementOfAccount } from './statement';
import { statementHelpers } from './statement-helpers';
import { StatementsApiService } from './statements-api.service';
import { statementActions } from './statements.actions';

/**
 * For files saved one at a time; each batch gets a folder of its own.
 */
const folder = 'statements';
/** Statements that are fetched side by side. */
const atOnce = 4;

/** Lists the statements, and brings them to the customer as files. */
@Service()
export class StatementsEffects {
  private readonly actions$ = inject(Actions);
  private readonly statementsApiService = inject(StatementsApiService);
  private readonly fileService = inject(FileService);
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);
  /**
   * Read when an action arrives, so the file is named after the account selected at that moment.
   */
  private readonly selectedAccount = inject(Store).selectSignal(selectSelectedInternalAccount);
  /**
   * A batch covers several accounts, so the account of each statement is looked up here by its id.
   */
  private readonly accounts = inject(Store).selectSignal(accountsFeature.selectInternalAccounts);

  /**
   * switchMap drops a list still on its way when another is asked for, so it can't arrive late and
   * replace the newer one.
   */
  readonly getStatements$ = callEffect(
    statementActions.getAccountStatements,
    switchMap,
    ({ accountId }) => this.statementsApiService.getAccountStatements(accountId),
    {
      success: (statements) => statementActions.getAccountStatementsSuccess({ statements }),
      failure: ({ message }) => statementActions.getAccountStatementsError({ error: message }),
    },
  );

  readonly getStatementsMoravel1$ = callEffect(
    statementActions.getAccountStatementsMoravel1,
    switchMap,
    ({ accountId }) => this.statementsApiService.getAccountStatements(accountId, true),
    {
      success: (statements) => statementActions.getAccountStatementsMoravel1Success({ statements }),
      failure: ({ message }) =>
        statementActions.getAccountStatementsMoravel1Error({ error: message }),
    },
  );

  /**
   * The account id is added to each statement before the lists are merged, as it would be lost
   * afterwards. forkJoin waits for all lists, and one that fails makes the whole request fail.
   */
  readonly getMultipleStatements$ = callEffect(
    statementActions.getMultipleAccountStatements,
    switchMap,
    ({ accountIds }) =>
      forkJoin(
        accountIds.map((accountId) =>
          this.statementsApiService
            .getAccountStatements(accountId)
            .pipe(map((list) => list.map((statement) => ({ ...statement, accountId })))),
        ),
      ),
    {
      // A statement of 2024-03-31 is kept when dates has 2024-03. If none is left, an error goes
      // out and no batch starts.
      success: (lists, { accountIds, dates }) => {
        const statements = lists
          .flat()
          .filter(({ statementDate }) =>
            dates.includes(format(parseISO(statementDate), 'yyyy-MM')),
          );
        return statements.length
          ? statementActions.getBulkAccountStatements({ accountIds, statements })
          : statementActions.getMultipleAccountStatementsError({
              error: 'No valid statements for accounts',
            });
      },
      failure: ({ message }) =>
        statementActions.getMultipleAccountStatementsError({ error: message }),
    },
  );

  readonly getBulkStatements$ = createEffect(() =>
    this.actions$.pipe(
      ofType(statementActions.getBulkAccountStatements),
      filter(({ statements }) => statements.length > 0),
      switchMap(({ statements }) => {
        // The time to the second keeps batches apart. It is written with hyphens, since some file
        // systems refuse colons: Moravel statements 2024-03-05 14-07-09.
        const bulkFolder = `Moravel statements ${format(new Date(), 'yyyy-MM-dd HH-mm-ss')}`;
        return from(statements).pipe(
          mergeMap((statement) => this.addToFolder(statement, bulkFolder), atOnce),
          toArray(),
          map((saved) => {
            // Each statement has given true or false. With two false out of five, missing is 2 and
            // the batch is a success; with five false it is an error.
            const missing = saved.filter((done) => !done).length;
            if (missing === saved.length) {
              return statementActions.getMultipleAccountStatementsError({
                error: 'No statement could be saved',
              });
            }
            // Not awaited: the files are saved by now, and success is reported whether or not the
            // folder opens.
            void this.fileService.openDocuments(bulkFolder);
            return statementActions.getBulkAccountStatementsSuccess({
              statements: bulkFolder,
              missing,
            });
          }),
        );
      }),
    ),
  );

  readonly getStatementWithId$ = callEffect(
    statementActions.getAccountStatement,
    switchMap,
    ({ payload: { accountId, exportType, statementDate, statementId, statementType } }) => {
      const account = this.selectedAccount();
      return this.saveAndOpen(
        this.statementsApiService.getStatementExportById(
          accountId,
          statementId,
          exportType,
          statementType,
        ),
        statementHelpers.getStatementName(
          account?.number,
          account?.label,
          statementDate,
          exportType,
          statementType,
        ),
        exportType,
      );
    },
    {
      success: (payload) => statementActions.getAccountStatementSuccess({ payload }),
      // The message in the first argument isn't enough here: the log and the action take the error
      // itself, which can be a plain text.
      failure: (_, __, error) => {
        this.report(error);
        return statementActions.getAccountStatementError({ error });
      },
    },
  );

  readonly getInterestFinancialYears$ = callEffect(
    statementActions.getStatementInterestFinancialYears,
    switchMap,
    () => this.statementsApiService.getStatementInterestFinancialYears(),
    {
      success: (payload) => statementActions.getStatementInterestFinancialYearsSuccess({ payload }),
      failure: ({ message }) =>
        statementActions.getStatementInterestFinancialYearsError({ error: message }),
    },
  );

  /**
   * The year alone names the file, so 2024 gives Interest Statement FY2024.pdf whichever account
   * is selected.
   */
  readonly getInterestStatementByYear$ = callEffect(
    statementActions.getInterestStatementByYear,
    switchMap,
    ({ year }) =>
      this.saveAndOpen(
        this.statementsApiService.getInterestStatementByYear(year),
        `Interest Statement FY${year}.pdf`,
        ExportFormat.PDF,
      ),
    {
      success: (payload) => statementActions.getInterestStatementByYearSuccess({ payload }),
      failure: (_, __, error) => {
        this.report(error);
        return statementActions.getInterestStatementByYearError({ error });
      },
    },
  );

  /**
   * Each step waits for the one before, since saving yields the URL that is then opened. A failure
   * at any step ends the stream and reaches the failure handler of the calling effect.
   */
  private saveAndOpen(
    file$: Observable<string>,
    name: string,
    exportType: ExportFormat,
  ): Observable<unknown> {
    return file$.pipe(
      switchMap((data) => this.fileService.saveFile(data, name, folder, exportType, true, true)),
      switchMap(({ nativeURL }) => this.fileService.openFile(nativeURL, exportType)),
    );
  }

  /**
   * A plain text is logged as it is; anything else is first turned into a message.
   */
  private report(error: unknown): void {
    this.clientLogErrorsService.reportError({
      code: AppErrorCode.StatementsError,
      message: typeof error === 'string' ? error : httpErrorHelpers.getErrorMessage(error),
    });
  }

  /** False when the statement could not be fetched or saved: the others go on. */
  private addToFolder(statement: StatementOfAccount, bulkFolder: string): Observable<boolean> {
    const { accountId, statementDate, statementId } = statement;
    const account = this.accounts().find(({ id }) => id === accountId);
    // An account that the store lacks gets 0000 and the label account. Without these,
    // getStatementName would give all such files the same general name, whatever their month.
    const name = statementHelpers.getStatementName(
      account?.number ?? '0000',
      account?.label ?? 'account',
      parseISO(statementDate),
      ExportFormat.PDF,
    );
    // catchError belongs to the stream of this one statement, where it turns a failure into false.
    // On the merged stream it would end the whole batch.
    return this.statementsApiService
      .getStatementExportById(accountId, statementId, ExportFormat.PDF)
      .pipe(
        switchMap((data) =>
          defer(() => this.fileService.addToDocuments(data, name, bulkFolder, ExportFormat.PDF)),
        ),
        map(() => true),
        catchError(() => of(false)),
      );
  }
}
