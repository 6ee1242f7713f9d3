import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { Store } from '@ngrx/store';
import { combineLatest, filter, firstValueFrom } from 'rxjs';
import { RoutingService } from '../../../core/routing/routing.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { selectAllAccountsResponded } from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { TopUpService } from './top-up.service';

/** Those who come by the link of a low balance alert find the transfer filled in. */
export const topUpGuard: CanActivateFn = async () => {
  const store = inject(Store);
  const topUpService = inject(TopUpService);
  const routingService = inject(RoutingService);
  const { moves } = routingService;
  if (!topUpService.accountId()) {
    return true;
  }
  // The message tells of what has happened since the log-in; another phone may have changed the alert, too.
  store.dispatch(AccountsActions.getMinimumBalanceAlerts());
  if (store.selectSignal(selectAllAccountsResponded)()) {
    store.dispatch(AccountsActions.refreshInternalAccounts());
  }
  await firstValueFrom(
    combineLatest([
      store.select(selectAllAccountsResponded),
      store.select(accountsFeature.selectInternalAccountsRefreshing),
      store.select(accountsFeature.selectMinimumBalanceAlertsLoading),
    ]).pipe(filter(([responded, ...loading]) => responded && !loading.includes(true))),
  );
  if (routingService.moves !== moves) {
    return false; // the customer has gone on
  }
  // Not while the store still tells of the answer: it would take the amount after the page has looked for one.
  return topUpService.prepare();
};
