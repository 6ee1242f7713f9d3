import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { Store } from '@ngrx/store';
import { combineLatest, filter, map, take } from 'rxjs';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { selectAllAccountsResponded } from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { TopUpService } from './top-up.service';

/** Those who come by the link of a low balance alert find the transfer filled in. */
export const topUpGuard: CanActivateFn = () => {
  const store = inject(Store);
  const topUpService = inject(TopUpService);
  if (!topUpService.accountId()) {
    return true;
  }
  const { minimumBalanceAlertsLoaded, minimumBalanceAlertsLoading } = store.selectSignal(
    accountsFeature.selectAccountsState,
  )();
  if (!minimumBalanceAlertsLoaded && !minimumBalanceAlertsLoading) {
    // The link may open this page right after the log-in, which loads them later.
    store.dispatch(AccountsActions.getMinimumBalanceAlerts());
  }
  return combineLatest([
    store.select(selectAllAccountsResponded),
    store.select(accountsFeature.selectMinimumBalanceAlertsLoading),
  ]).pipe(
    filter(([responded, loading]) => responded && !loading),
    take(1),
    map(() => topUpService.prepare()),
  );
};
