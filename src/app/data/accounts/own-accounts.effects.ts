/*
 * Carries out what the customer does with accounts at this bank: opening, renaming, closing and
 * offsetting, plus two plain loads. When a change gets no answer, the accounts that the bank now
 * holds show whether it took place. Closing and offsetting ask even after a refusal. Apart from a
 * successful rename, which needs no reload, the outcome of each change makes reloadAccounts$ fetch
 * the list again.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { concatMap, map, switchMap } from 'rxjs';
import { hasNoAnswer } from '../../core/errors/http-error-helpers';
import { orAsk } from '../../core/errors/or-ask';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { accountListActions } from './account-lists.actions';
import { AccountService } from './account.service';
import { AccountsApiService } from './accounts-api.service';
import { accountsFeature } from './accounts.slice';
import { offsetActions } from './offsets.actions';
import { ownAccountActions } from './own-accounts.actions';

/** What the customer does with accounts at this bank. */
@Service()
export class OwnAccountsEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly accountsApi = inject(AccountsApiService);
  private readonly accountService = inject(AccountService);
  /**
   * Read as a signal when an account is closed, so the call gets the value of that moment.
   */
  private readonly audit = this.store.selectSignal(clientStorageSelectors.selectAudit);
  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);

  readonly createAccount$ = callEffect(
    ownAccountActions.createAccount,
    ignoreRepeats,
    ({ payload }) => {
      // Taken before the call, so that an older account with the same type and label is not
      // mistaken for the new one. With 'a' known and 'a' and 'b' held afterwards, only 'b' can be
      // the one just opened.
      const known = this.accounts().map(({ id }) => id);
      return this.accountsApi.createAccount(payload).pipe(
        orAsk(this.accountService.getHeldAccounts(), ({ internalAccounts }) => {
          // Another phone may have opened one, too: that has a name of its own.
          const opened = internalAccounts.find(
            ({ id, type, label }) =>
              type === payload.type && label === payload.label && !known.includes(id),
          );
          // Has the shape of the bank's own answer, so success handles both alike. If nothing
          // matches, the result is undefined and the call counts as failed.
          return opened && { accountId: opened.id, type: opened.type };
        }),
      );
    },
    {
      // Whether the error has a code matters to the reducer: it keeps the request after a lost
      // answer and drops it after a refusal.
      success: (payload) => ownAccountActions.createAccountSuccess({ payload }),
      // Only a refusal keeps its code: the page asks for another account after it.
      failure: ({ message, code }, _, failed) =>
        ownAccountActions.createAccountError({
          error: { message, code: hasNoAnswer(failed) ? '' : code },
        }),
    },
  );

  /**
   * Renames run one after another, so of two quick ones the later name is also the last to reach
   * the bank. The held label must equal the new name exactly.
   */
  readonly renameAccount$ = callEffect(
    ownAccountActions.renameAccount,
    concatMap,
    ({ payload: { accountId, nickName } }) =>
      this.accountsApi
        .renameAccount(accountId, nickName)
        .pipe(
          orAsk(this.accountService.getHeldAccounts(), ({ internalAccounts }) =>
            internalAccounts.some(({ id, label }) => id === accountId && label === nickName),
          ),
        ),
    {
      success: (_, { payload }) => ownAccountActions.renameAccountSuccess({ payload }),
      failure: (error) => ownAccountActions.renameAccountError({ error }),
    },
  );

  /**
   * An account missing from the held list counts as closed. A refusal may only mean that an
   * earlier try had already closed it, so the list is asked then, too.
   */
  readonly closeAccount$ = callEffect(
    ownAccountActions.closeAccount,
    ignoreRepeats,
    ({ payload: { accountId, accountIdToTransferOutstandingBalance: receiver } }) =>
      this.accountsApi
        .closeAccount(accountId, receiver, this.audit())
        .pipe(
          orAsk(
            this.accountService.getHeldAccounts(),
            ({ internalAccounts }) => internalAccounts.every(({ id }) => id !== accountId),
            { evenIfRefused: true },
          ),
        ),
    {
      success: (_, { payload }) => ownAccountActions.closeAccountSuccess({ payload }),
      failure: (error) => ownAccountActions.closeAccountError({ error }),
    },
  );

  readonly getAccountsMissingEaaSof$ = callEffect(
    ownAccountActions.getAccountsMissingEaaSof,
    switchMap,
    () => this.accountsApi.getAccountsMissingEaaSof(),
    {
      success: ({ invalidAccountIds }) =>
        ownAccountActions.getAccountsMissingEaaSofSuccess({ payload: invalidAccountIds }),
      failure: (error) => ownAccountActions.getAccountsMissingEaaSofError({ error }),
    },
  );

  readonly getOffsetBenefits$ = callEffect(
    offsetActions.getOffsetBenefits,
    switchMap,
    ({ accountId }) => this.accountsApi.getOffsetBenefits(accountId),
    {
      success: (payload) => offsetActions.getOffsetBenefitsSuccess({ payload }),
      failure: (error) => offsetActions.getOffsetBenefitsError({ error }),
    },
  );

  /**
   * Done means that each listed account to link points to this loan and each one to unlink points
   * to none; accounts in neither list pass. With loan number '9' and 'a' and 'b' to link, a held
   * 'a' with offsetTo '9' and a 'b' without it count as a failure.
   */
  readonly setOffsetAccounts$ = callEffect(
    offsetActions.setOffsetAccounts,
    ignoreRepeats,
    ({ accountId, payload }) => {
      // offsetTo holds the loan's number while the action carries its id, so the number is looked
      // up here.
      const loan = this.accounts().find(({ id }) => id === accountId);
      return this.accountsApi
        .setOffsetAccounts(accountId, payload)
        .pipe(
          orAsk(
            this.accountService.getHeldAccounts(),
            ({ internalAccounts }) =>
              internalAccounts.every(
                ({ id, offsetTo }) =>
                  (!payload.accountsToLink.includes(id) || offsetTo === loan?.number) &&
                  (!payload.accountsToUnlink.includes(id) || !offsetTo),
              ),
            { evenIfRefused: true },
          ),
        );
    },
    {
      success: () => offsetActions.setOffsetAccountsSuccess(),
      failure: (error) => offsetActions.setOffsetAccountsError({ error }),
    },
  );

  /** The list shows what was done: an account can be open although nobody heard so. */
  readonly reloadAccounts$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        ownAccountActions.createAccountSuccess,
        ownAccountActions.createAccountError,
        ownAccountActions.renameAccountError,
        ownAccountActions.closeAccountSuccess,
        ownAccountActions.closeAccountError,
        offsetActions.setOffsetAccountsSuccess,
        offsetActions.setOffsetAccountsError, // another phone may have linked one of them
      ),
      map(() => accountListActions.getInternalAccounts({ forceRefresh: true })),
    ),
  );
}
