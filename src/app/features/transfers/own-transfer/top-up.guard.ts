import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { Store } from '@ngrx/store';
import { combineLatest, filter, map, take } from 'rxjs';
import { selectAllAccountsResponded } from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { TopUpService } from './top-up.service';

/** Those who come by the link of a low balance alert find the transfer filled in. */
export const topUpGuard: CanActivateFn = () => {
  const store = inject(Store);
  const topUpService = inject(TopUpService);
  return (
    !topUpService.accountId() ||
    combineLatest([
      store.select(selectAllAccountsResponded),
      store.select(accountsFeature.selectMinimumBalanceAlertsLoading),
    ]).pipe(
      filter(([responded, loading]) => responded && !loading),
      take(1),
      map(() => topUpService.prepare()),
    )
  );
};
