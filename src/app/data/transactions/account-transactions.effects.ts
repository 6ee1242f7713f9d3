/*
 * Turns the transaction actions into calls to the back end and the replies into success or error
 * actions. Four effects cover an account's list, the details of one transaction, the search in one
 * account and the search across accounts. Errors are mapped inside the inner streams, so a failed
 * call ends only itself and the effect goes on listening. A refresh is the widest path: it loads
 * accounts and transactions together and hands on both results at once.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { Action, Store } from '@ngrx/store';
import {
  EMPTY,
  filter,
  forkJoin,
  mergeMap,
  Observable,
  startWith,
  switchMap,
  take,
  takeUntil,
} from 'rxjs';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { dateHelpers } from '../../core/helpers/date-helpers';
import { switchMapOnce } from '../../core/store/stream-operators';
import type { GetTransactionsPayload } from './transaction';
import { transactionHelpers } from './transaction-helpers';
import { AccountsType, ownBankId } from '../accounts/accounts';
import { AccountsActions } from '../accounts/accounts.actions';
import { accountChanges } from '../accounts/accounts.effects';
import { AccountService } from '../accounts/account.service';
import { accountsFeature } from '../accounts/accounts.slice';
import { MbAccountTransactionsService } from './mb-account-transactions.service';

/** With this code the back end says itself why a home loan of the sister brand shows no transactions. */
const ferrowTransactionsError = 'ACCOUNT_TRANSACTIONS_API_ERROR';

const { getErrorCode, getErrorMessage, getTextErrorMessageByCode } = httpErrorHelpers;

/** Each kind of request has one effect: what is asked newly drops the answer that is still on its way. */
@Service()
export class AccountTransactionsEffects {
  private readonly actions$ = inject(Actions);
  private readonly accountService = inject(AccountService);
  private readonly mbAccountTransactionsService = inject(MbAccountTransactionsService);
  /**
   * A signal, so that the rows found so far are read when a further page arrives and not when it
   * is asked for.
   */
  private readonly found = inject(Store).selectSignal(
    accountsFeature.selectTransactionsSearchResult,
  );

  /**
   * First page, next page and refresh share one stream, so a new request of one sort replaces a
   * running one of another. A repeat of the append already on its way sends no second request.
   * `takeUntil` sits on the inner stream: leaving the account ends the call but not the effect.
   */
  readonly getTransactions$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        AccountsActions.getTransactions,
        AccountsActions.appendTransactions,
        AccountsActions.refreshTransactions,
      ),
      switchMapOnce(({ type, payload }) =>
        (type === AccountsActions.refreshTransactions.type
          ? this.refresh(payload)
          : this.getPage(payload)
        ).pipe(takeUntil(this.accountLeft(payload.accountId))),
      ),
    ),
  );

  /**
   * Asking for another transaction cancels the details still on their way, so a slow earlier reply
   * cannot replace the later one.
   */
  readonly getTransactionDetails$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AccountsActions.getTransactionDetails),
      switchMap(({ payload: { accountId, transactionId } }) =>
        this.mbAccountTransactionsService.getTransactionDetails(accountId, transactionId).pipe(
          mapResponse({
            next: (payload) => AccountsActions.getTransactionDetailsSuccess({ payload }),
            error: (error) =>
              AccountsActions.getTransactionDetailsError({ error: getErrorMessage(error) }),
          }),
        ),
      ),
    ),
  );

  /**
   * The reset is listened to as well, although it loads nothing: it has to reach the switching
   * operator to cancel a running search.
   */
  readonly searchAccountTransactions$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        AccountsActions.searchAccountTransactions,
        AccountsActions.appendSearchAccountTransactions,
        AccountsActions.searchAccountTransactionsReset,
      ),
      switchMapOnce((action): Observable<Action> => {
        switch (action.type) {
          case AccountsActions.searchAccountTransactions.type:
            return this.load(action.payload).pipe(
              mapResponse({
                next: (payload) => AccountsActions.searchAccountTransactionsSuccess({ payload }),
                error: (error) =>
                  AccountsActions.searchAccountTransactionsError({ error: getErrorMessage(error) }),
              }),
            );
          case AccountsActions.appendSearchAccountTransactions.type:
            return this.load(action.payload).pipe(
              mapResponse({
                // The reply holds only the new page, so it is merged with the rows already found
                // before it goes to the store.
                next: ({ transactions, nextPageId }) =>
                  AccountsActions.appendSearchAccountTransactionsSuccess({
                    transactions: transactionHelpers.mergeTransactions(this.found(), transactions),
                    nextPageId,
                  }),
                error: (error) =>
                  AccountsActions.appendSearchAccountTransactionsError({
                    error: getErrorMessage(error),
                  }),
              }),
            );
          // Switching to an empty stream drops the running search and emits no action.
          default:
            return EMPTY;
        }
      }),
    ),
  );

  readonly searchAccountsTransactions$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        AccountsActions.searchAccountsTransactions,
        AccountsActions.appendSearchAccountsTransactions,
        AccountsActions.searchAccountsTransactionsReset,
      ),
      switchMapOnce((action): Observable<Action> => {
        if (action.type === AccountsActions.searchAccountsTransactionsReset.type) {
          return EMPTY;
        }
        // Both searches make the same call and differ only in the actions that report the outcome.
        // Here the page is passed on unmerged, unlike in the search of one account.
        const [succeed, fail] =
          action.type === AccountsActions.searchAccountsTransactions.type
            ? [
                AccountsActions.searchAccountsTransactionsSuccess,
                AccountsActions.searchAccountsTransactionsError,
              ]
            : [
                AccountsActions.appendSearchAccountsTransactionsSuccess,
                AccountsActions.appendSearchAccountsTransactionsError,
              ];
        const timezone = dateHelpers.getDeviceTimezone();
        // The payload is spread last, so a time zone given in it would win over the device's.
        return this.mbAccountTransactionsService
          .searchTransactions({ timezone, ...action.payload })
          .pipe(
            mapResponse({
              next: (payload) => succeed({ payload }),
              error: (error) => fail({ error: getErrorMessage(error) }),
            }),
          );
      }),
    ),
  );

  private load({ accountId, bankId, options }: GetTransactionsPayload) {
    return this.mbAccountTransactionsService.getAccountTransactions(accountId, bankId, options);
  }

  /**
   * Serves the first page, the next page and the refresh, which therefore all end in the same
   * actions. The one error code with its own action carries the account id and the back end's
   * text, so that the message can be kept for that account.
   */
  private getPage(request: GetTransactionsPayload): Observable<Action> {
    return this.load(request).pipe(
      mapResponse({
        next: (payload) => AccountsActions.getTransactionsSuccess({ payload }),
        error: (error) =>
          getErrorCode(error) === ferrowTransactionsError
            ? AccountsActions.ferrowHomeLoanAccountTransactionsError({
                accountId: request.accountId,
                errorMessage: getTextErrorMessageByCode(error, {}),
              })
            : AccountsActions.getTransactionsError({ error: getErrorMessage(error) }),
      }),
    );
  }

  /** The account's balance belongs to its transactions: both are shown at the same time. */
  private refresh(request: GetTransactionsPayload): Observable<Action> {
    // Decides both the extent of the request and the actions that report it; the two must match,
    // since the internal reply hands on only `internalAccounts`.
    const isOwn = request.bankId === ownBankId;
    const accounts$ = this.accountService
      .getAccounts({ type: isOwn ? AccountsType.internal : AccountsType.all })
      .pipe(
        mapResponse({
          next: (lists): Action =>
            isOwn
              ? AccountsActions.getInternalAccountsSuccess({ payload: lists.internalAccounts })
              : AccountsActions.getAllAccountsSuccess({ payload: lists }),
          error: (failed) => {
            const error = getErrorMessage(failed);
            return isOwn
              ? AccountsActions.getInternalAccountsError({ error })
              : AccountsActions.getAllAccountsError({ error });
          },
        }),
      );
    // `startWith` begins the first round at once. If an account change comes before both replies
    // are in, `switchMap` drops the round, including a reply already received, and asks for both
    // again. `forkJoin` waits for the pair, and a failure does not break it because each side has
    // already turned its error into an action. `take(1)` stops the listening after a complete
    // round; without it every later change would load again. `mergeMap` then emits the accounts
    // action before the transactions action.
    return this.actions$.pipe(
      // A payment has the balances asked for again.
      ofType(...accountChanges, AccountsActions.getInternalAccounts),
      startWith(null),
      switchMap(() => forkJoin([accounts$, this.getPage(request)])),
      take(1),
      mergeMap((actions) => actions),
    );
  }

  /**
   * Emits when the given account is no longer the selected one. Selecting 'a' again while 'a'
   * loads lets the call go on, and selecting 'b' ends it. The reset carries no `accountId` and so
   * passes the filter for whichever account is loading.
   */
  private accountLeft(accountId: string): Observable<Action> {
    return this.actions$.pipe(
      ofType(AccountsActions.selectAccount, AccountsActions.resetSelectedAccount),
      filter((action) => !('accountId' in action) || action.accountId !== accountId),
    );
  }
}
