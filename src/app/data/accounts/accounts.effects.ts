import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { filter, map, mergeMap, switchMap, takeUntil, timer } from 'rxjs';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import {
  externalAccountErrorMessage,
  hasExternalAccountError,
  isAnyInstitutionUpdating,
} from './external-account-helpers';
import { AccountsType, BankProviderId } from './accounts';
import { AppActions } from '../../core/store/app.actions';
import { AccountService } from './account.service';
import { AccountsActions } from './accounts.actions';

/** Milliseconds until accounts at a bank that is still being read are asked for again. */
const updatePause = 30_000;

@Service()
export class AccountsEffects {
  private readonly actions$ = inject(Actions);
  private readonly accountService = inject(AccountService);

  readonly getInternalAccounts$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AccountsActions.getInternalAccounts, AccountsActions.refreshInternalAccounts),
      switchMap(({ payload: { forceRefresh } }) =>
        this.accountService
          .getAccounts({ refresh: forceRefresh, type: AccountsType.internal })
          .pipe(
            mapResponse({
              next: ({ internalAccounts }) =>
                AccountsActions.getInternalAccountsSuccess({ payload: internalAccounts }),
              error: (error) =>
                AccountsActions.getInternalAccountsError({
                  error: httpErrorHelpers.getErrorMessage(error),
                }),
            }),
          ),
      ),
    ),
  );

  readonly getAllAccounts$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AccountsActions.getAllAccounts, AccountsActions.refreshAllAccounts),
      switchMap(({ payload: { externalRefresh, forceRefresh } }) =>
        this.accountService
          .getAccounts({ externalRefresh, refresh: forceRefresh, type: AccountsType.all })
          .pipe(
            mapResponse({
              next: (payload) => AccountsActions.getAllAccountsSuccess({ payload }),
              error: (error) =>
                AccountsActions.getAllAccountsError({
                  error: httpErrorHelpers.getErrorMessage(error),
                }),
            }),
          ),
      ),
    ),
  );

  readonly getAccountsSummary$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AccountsActions.getAccountsSummary),
      switchMap(() =>
        this.accountService.getAccountsSummary().pipe(
          mapResponse({
            next: (payload) => AccountsActions.getAccountsSummarySuccess({ payload }),
            error: (error) =>
              AccountsActions.getAccountsSummaryError({
                error: httpErrorHelpers.getErrorMessage(error),
              }),
          }),
        ),
      ),
    ),
  );

  /** Follows a bank that is still being read until it is done, or somebody else asks. */
  readonly getAllAccountsSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AccountsActions.getAllAccountsSuccess),
      filter(({ payload }) => isAnyInstitutionUpdating(payload.externalAccounts)),
      switchMap(() =>
        timer(updatePause).pipe(
          takeUntil(
            this.actions$.pipe(
              ofType(
                AccountsActions.getAllAccounts,
                AccountsActions.refreshAllAccounts,
                AccountsActions.resetAccountState,
                AppActions.resetState,
                AppActions.fullResetState,
              ),
            ),
          ),
        ),
      ),
      map(() => AccountsActions.refreshAllAccounts()),
    ),
  );

  readonly parseFerrowErrors$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AccountsActions.getAccountsSummarySuccess, AccountsActions.getAllAccountsSuccess),
      mergeMap(({ payload: { externalAccounts } }) => {
        const ferrow = externalAccounts.find(
          ({ providerId }) => providerId === BankProviderId.Moravel1Ferrow,
        );
        return (ferrow?.accounts ?? []).filter(hasExternalAccountError).flatMap((account) => {
          const bankName = ferrow?.shortBankName ?? '';
          const { message } = externalAccountErrorMessage(account.externalInfo, bankName);
          return message
            ? AccountsActions.ferrowHomeLoanAccountError({
                accountId: account.id,
                errorMessage: message,
              })
            : [];
        });
      }),
    ),
  );
}
