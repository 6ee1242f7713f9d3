/*
 * Lets the details page open only with a transaction. Without an id in the navigation state,
 * `needsChoice` decides by the transaction chosen there. With an id, the details are requested
 * through the store, and the navigation waits for them or for an error.
 */
import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { Store } from '@ngrx/store';
import { combineLatest, filter, map, take } from 'rxjs';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';

/** A link may name a transaction by its id: it is loaded before the page opens. */
export const transactionDetailsGuard: CanActivateFn = (route, state) => {
  const store = inject(Store);
  const routingService = inject(RoutingService);
  const accountId = routingService.getCurrentNavigationStateValue('account_id', '');
  const transactionId = routingService.getCurrentNavigationStateValue<string>('transaction_id');
  if (!transactionId) {
    return needsChoice('transaction', PageKey.AccountListPage)(route, state);
  }
  store.dispatch(AccountsActions.getTransactionDetails({ payload: { accountId, transactionId } }));
  // The filter holds the navigation back while there is neither a transaction nor an error. Taking
  // one result keeps later store changes from navigating again.
  return combineLatest([
    store.select(accountsFeature.selectTransactionDetails),
    store.select(accountsFeature.selectTransactionDetailsError),
  ]).pipe(
    filter(([transaction, error]) => !!transaction || !!error),
    take(1),
    map(([transaction]) => {
      if (!transaction) {
        void routingService.navigateToRoot();
        return false;
      }
      // Stored under the key that `needsChoice` is also given, before the navigation may go on.
      routingService.updateCurrentNavigationState({ transaction });
      return true;
    }),
  );
};
