import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { filter, map, mergeMap, switchMap, takeUntil, timer } from 'rxjs';
import { callEffect } from '../../core/store/call-effect';
import { ExternalBanksActions } from '../external-banks/external-banks.actions';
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

/** A list that was asked for before one of these would undo it. */
const changes = [
  AccountsActions.createAccountSuccess,
  AccountsActions.renameAccountSuccess,
  AccountsActions.closeAccountSuccess,
  AccountsActions.setOffsetAccountsSuccess,
  AccountsActions.deleteExternalAccountSuccess,
  AccountsActions.disconnectExternalAccountProviderSuccess,
  ExternalBanksActions.connectExternalAccountsSuccess,
];

@Service()
export class AccountsEffects {
  private readonly actions$ = inject(Actions);
  private readonly accountService = inject(AccountService);

  readonly getInternalAccounts$ = callEffect(
    [AccountsActions.getInternalAccounts, AccountsActions.refreshInternalAccounts],
    switchMap,
    ({ payload: { forceRefresh } }) =>
      this.accountService.getAccounts({ refresh: forceRefresh, type: AccountsType.internal }),
    {
      success: ({ internalAccounts }) =>
        AccountsActions.getInternalAccountsSuccess({ payload: internalAccounts }),
      failure: ({ message }) => AccountsActions.getInternalAccountsError({ error: message }),
      outdatedBy: changes,
    },
  );

  readonly getAllAccounts$ = callEffect(
    [AccountsActions.getAllAccounts, AccountsActions.refreshAllAccounts],
    switchMap,
    ({ payload: { externalRefresh, forceRefresh } }) =>
      this.accountService.getAccounts({
        externalRefresh,
        refresh: forceRefresh,
        type: AccountsType.all,
      }),
    {
      success: (payload) => AccountsActions.getAllAccountsSuccess({ payload }),
      failure: ({ message }) => AccountsActions.getAllAccountsError({ error: message }),
      outdatedBy: changes,
    },
  );

  readonly getAccountsSummary$ = callEffect(
    AccountsActions.getAccountsSummary,
    switchMap,
    () => this.accountService.getAccountsSummary(),
    {
      success: (payload) => AccountsActions.getAccountsSummarySuccess({ payload }),
      failure: ({ message }) => AccountsActions.getAccountsSummaryError({ error: message }),
      outdatedBy: changes,
    },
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
