/*
 * Loads the account lists when actions ask for them and reports each result as a success or error
 * action, which the reducer stores. The own list, the full list and the summary run as separate
 * effects, so their replies can overtake each other; the full list and the summary therefore take
 * over own accounts that were loaded anew meanwhile. Two more effects follow a success: one asks
 * again while a bank is still being read, the other turns account errors of one provider into
 * messages.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import {
  filter,
  map,
  mergeMap,
  type Observable,
  startWith,
  switchMap,
  take,
  takeUntil,
  timer,
  withLatestFrom,
} from 'rxjs';
import { callEffect } from '../../core/store/call-effect';
import { AppActions } from '../../core/store/app.actions';
import { ExternalBanksActions } from '../external-banks/external-banks.actions';
import {
  externalAccountErrorMessage,
  hasExternalAccountError,
  isAnyInstitutionUpdating,
} from './external-account-helpers';
import { AccountsType, BankProviderId } from './accounts';
import type { AccountLists } from './account';
import { AccountService } from './account.service';
import { AccountsActions } from './accounts.actions';

/** Milliseconds until accounts at a bank that is still being read are asked for again. */
const updatePause = 30_000;

/** A list that was asked for before one of these would undo it. */
export const accountChanges = [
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
  /**
   * Must stay above the effects: `createEffect` calls its function at once, while the fields are
   * being initialised, and that reads `actions$`.
   */
  private readonly actions$ = inject(Actions);
  private readonly accountService = inject(AccountService);

  /**
   * Get and refresh share one effect, so with `switchMap` the later request replaces the earlier
   * one, whichever of the two it was. `externalRefresh` is not passed on, as only own accounts are
   * asked for.
   */
  readonly getInternalAccounts$ = callEffect(
    [AccountsActions.getInternalAccounts, AccountsActions.refreshInternalAccounts],
    switchMap,
    ({ payload: { forceRefresh } }) =>
      this.accountService.getAccounts({ refresh: forceRefresh, type: AccountsType.internal }),
    {
      // Only the own accounts are handed on, so this load leaves the external ones in the store as
      // they are.
      success: ({ internalAccounts }) =>
        AccountsActions.getInternalAccountsSuccess({ payload: internalAccounts }),
      failure: ({ message }) => AccountsActions.getInternalAccountsError({ error: message }),
      outdatedBy: accountChanges,
    },
  );

  /**
   * Runs independently of the effect above: asking for the own accounts does not cancel a full
   * list under way, which is why the result passes through `withNewerOwn`.
   */
  readonly getAllAccounts$ = callEffect(
    [AccountsActions.getAllAccounts, AccountsActions.refreshAllAccounts],
    switchMap,
    ({ payload: { externalRefresh, forceRefresh } }) =>
      this.withNewerOwn(
        this.accountService.getAccounts({
          externalRefresh,
          refresh: forceRefresh,
          type: AccountsType.all,
        }),
      ),
    {
      success: (payload) => AccountsActions.getAllAccountsSuccess({ payload }),
      failure: ({ message }) => AccountsActions.getAllAccountsError({ error: message }),
      outdatedBy: accountChanges,
    },
  );

  /**
   * Wrapped like the full list, since a summary can also arrive after newer own accounts.
   */
  readonly getAccountsSummary$ = callEffect(
    AccountsActions.getAccountsSummary,
    switchMap,
    () => this.withNewerOwn(this.accountService.getAccountsSummary()),
    {
      success: (payload) => AccountsActions.getAccountsSummarySuccess({ payload }),
      failure: ({ message }) => AccountsActions.getAccountsSummaryError({ error: message }),
      outdatedBy: accountChanges,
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

  /**
   * The reducer has handled the list before an effect sees the action, so the messages are added
   * after a new list is stored. One list can give no action, one or several, each for its own
   * account id.
   */
  readonly parseFerrowErrors$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AccountsActions.getAccountsSummarySuccess, AccountsActions.getAllAccountsSuccess),
      mergeMap(({ payload: { externalAccounts } }) => {
        const ferrow = externalAccounts.find(
          ({ providerId }) => providerId === BankProviderId.Moravel1Ferrow,
        );
        // Without such a provider there is nothing to tell and no action. `flatMap` drops an
        // account whose error has no message: of three accounts, two with errors and one of those
        // without a message, one action remains.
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

  /**
   * Other banks keep a list waiting. Who pays meanwhile has the own accounts asked for again: where those are there
   * first, the list must not bring back the balances from before the payment.
   */
  private withNewerOwn(lists$: Observable<AccountLists>): Observable<AccountLists> {
    // Counts only own accounts that were asked for after `lists$` was started, and a further
    // request makes it wait for that one's reply. A failed request changes nothing.
    // `startWith(null)` is needed because `withLatestFrom` holds back every list until this stream
    // has given a value.
    const newerOwn$ = this.actions$.pipe(
      ofType(AccountsActions.getInternalAccounts, AccountsActions.refreshInternalAccounts),
      switchMap(() =>
        this.actions$.pipe(ofType(AccountsActions.getInternalAccountsSuccess), take(1)),
      ),
      map(({ payload }) => payload),
      startWith(null),
    );
    // Say the list is asked for at a balance of 500, a payment of 100 follows and the own accounts
    // come back with 400. The list then arrives with 500, but goes out with the own accounts at
    // 400 and its external ones untouched. If the own accounts are not back yet, the list passes
    // as it is and their success corrects the store later. An empty own list also counts as newer,
    // since only null means none.
    return lists$.pipe(
      withLatestFrom(newerOwn$),
      map(([lists, own]) => (own ? { ...lists, internalAccounts: own } : lists)),
    );
  }
}
