/*
 * Runs the real guard and TopUpService against a real store, with routing and the feature flag
 * replaced by stubs. No effects are provided, so the test itself dispatches the answers the guard
 * waits for. Both cases must end with the amount of the newest alert, whether or not older data
 * was there before.
 */
import { TestBed } from '@angular/core/testing';
import { provideState, provideStore, Store } from '@ngrx/store';
import { firstValueFrom, from, map, Observable } from 'rxjs';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { RoutingService } from '../../../core/routing/routing.service';
import type { Account } from '../../../data/accounts/account';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { transfersSlice } from '../../../data/transfers/transfers.slice';
import { topUpGuard } from './top-up.guard';

/**
 * The account is 80 short of the alert's 100 (100 - 20), and the 500 of the other account cover
 * that, so payer and amount are both filled in.
 */
const accounts = [
  { id: 'bills', balance: { available: 20 } },
  { id: 'spend', balance: { available: 500 } },
] as Account[];
const alert = {
  accountId: 'bills',
  amount: 100,
  preselectedAmount: 90,
  preselectedFromAccountId: 'spend',
};

it.each([
  ['right after the log-in', false],
  ['with the balance and the alert of the log-in', true],
])('has filled in the amount by the time the page opens, %s', async (_, knowsOld) => {
  const state: Record<string, unknown> = { isDeeplink: true, account_id: 'bills' };
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideState(accountsFeature),
      provideState(transfersSlice),
      {
        provide: RoutingService,
        useValue: { getCurrentNavigationStateValue: (key: string) => state[key] },
      },
      { provide: FeatureFlagService, useValue: { isFeatureEnabled: () => true } },
    ],
  });
  const store = TestBed.inject(Store);
  const amount = store.selectSignal(transfersSlice.selectAmount);
  const loadAccounts = (internalAccounts: Account[]) =>
    store.dispatch(
      AccountsActions.getAllAccountsSuccess({
        payload: { internalAccounts, externalAccounts: [] },
      } as never),
    );
  if (knowsOld) {
    // Old data that would mislead a guard too quick to decide: 400 is above the 100 of the alert,
    // and 70 is not the amount expected.
    loadAccounts([{ ...accounts[0], balance: { available: 400 } } as Account, accounts[1]]);
    const payload = [{ ...alert, preselectedAmount: 70 }];
    store.dispatch(AccountsActions.getMinimumBalanceAlertsSuccess({ payload }));
  }
  const allowed = TestBed.runInInjectionContext(() => topUpGuard(null!, null!));
  // Reads the amount at the moment the guard answers, so one that reaches the store later would
  // not count.
  const opened = firstValueFrom(from(allowed as Observable<boolean>).pipe(map(() => amount())));

  store.dispatch(AccountsActions.getMinimumBalanceAlertsSuccess({ payload: [alert] }));
  if (knowsOld) {
    store.dispatch(AccountsActions.getInternalAccountsSuccess({ payload: accounts }));
  } else {
    loadAccounts(accounts);
  }
  expect(await opened).toBe(90);
});
