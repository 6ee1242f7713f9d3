import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { Store } from '@ngrx/store';
import { combineLatest, filter, firstValueFrom } from 'rxjs';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { selectAllAccountsResponded } from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { TopUpService } from './top-up.service';

/** Those who come by the link of a low balance alert find the transfer filled in. */
export const topUpGuard: CanActivateFn = async () => {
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
  await firstValueFrom(
    combineLatest([
      store.select(selectAllAccountsResponded),
      store.select(accountsFeature.selectMinimumBalanceAlertsLoading),
    ]).pipe(filter(([responded, loading]) => responded && !loading)),
  );
  // Not while the store still tells of the answer: it would take the amount after the page has looked for one.
  return topUpService.prepare();
};
