/*
 * Decides whether the transactions page may open, and makes sure the store has the right account
 * selected before it does. It waits until the accounts slice knows enough, works out which account
 * is meant from the navigation state or the existing selection, dispatches that choice and lets
 * the route through once the store reports the id. Where no account can be settled on it answers
 * false, in some cases after starting a navigation elsewhere.
 */
import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { createSelector, Store } from '@ngrx/store';
import { filter, map, of, switchMap, take } from 'rxjs';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import type { Account } from '../../../data/accounts/account';
import { AccountType } from '../../../data/accounts/accounts';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import {
  selectAllAccountsResponded,
  selectFerrowHomeLoanAccounts,
} from '../../../data/accounts/accounts.selectors';

const selectKnownAccounts = createSelector(
  accountsFeature.selectInternalAccounts,
  accountsFeature.selectClosedInternalAccounts,
  selectFerrowHomeLoanAccounts,
  accountsFeature.selectInternalAccountsLoadError,
  selectAllAccountsResponded,
  (own, closed, ferrow, error, responded) => ({ own, closed, ferrow, error, responded }),
);

/**
 * Lets the page open on the selected account, or on the one that the navigation state names: "account_id",
 * or "account_type" for the customer's first Save or own Spend account.
 */
export const transactionsGuard: CanActivateFn = () => {
  // Everything is injected and read from the navigation state before the stream starts, since
  // inject() works only during the synchronous call of the guard.
  const store = inject(Store);
  const routingService = inject(RoutingService);
  const accountId = routingService.getCurrentNavigationStateValue<string>('account_id');
  const accountType = routingService.getCurrentNavigationStateValue<AccountType>('account_type');
  const selectedId = store.selectSignal(accountsFeature.selectSelectedAccountId);

  return store.select(selectKnownAccounts).pipe(
    // Once all have answered, a customer without accounts does not wait either.
    filter(
      ({ own, ferrow, error, responded }) =>
        own.length > 0 || ferrow.length > 0 || !!error || responded,
    ),
    take(1),
    switchMap(({ own, closed, ferrow, error }) => {
      // A load error alone doesn't block the page: with own accounts in the store the guard
      // carries on.
      if (error && own.length === 0) {
        void routingService.navigateToRoot();
        return of(false);
      }
      // A joint Savings account qualifies, a joint Transaction account doesn't, and any other type
      // finds nothing.
      const wanted = own.find(
        ({ type, isJointAccount }) =>
          type === accountType &&
          (type === AccountType.Savings || (type === AccountType.Transaction && !isJointAccount)),
      );
      // An id outranks a type when the navigation state holds both.
      const toSelect = accountId ?? wanted?.id;
      if (!toSelect) {
        // An earlier selection counts only if no type was asked for; otherwise a customer without
        // a Savings account would land on some unrelated account instead of the list.
        const isChosen = !accountType && !!selectedId();
        if (!isChosen) {
          void routingService.navigateForward(PageKey.AccountListPage);
        }
        return of(isChosen);
      }
      const isWanted = ({ id }: Account) => id === toSelect;
      if (ferrow.some(({ accounts }) => accounts.some(isWanted))) {
        store.dispatch(AccountsActions.selectExternalAccount({ accountId: toSelect }));
      } else if (![...own, ...closed].some(isWanted)) {
        return of(false); // an old link
      }
      store.dispatch(AccountsActions.selectAccount({ accountId: toSelect }));
      // Waits for the store to show the new id, so that the page doesn't start on the account
      // selected before.
      return store.select(accountsFeature.selectSelectedAccountId).pipe(
        filter((id) => id === toSelect),
        take(1),
        map(() => true),
      );
    }),
  );
};
