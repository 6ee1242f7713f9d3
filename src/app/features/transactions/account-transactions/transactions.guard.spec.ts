/*
 * Checks where the transactions guard leads for a link that names an account by id or by type. The
 * guard is started before any accounts are in the store, and each test then dispatches loaded
 * accounts or an error to release its answer. What counts is that answer, the account selected in
 * the real accounts slice, and the calls to the replaced routing service.
 */
import { TestBed } from '@angular/core/testing';
import { provideState, provideStore, Store } from '@ngrx/store';
import { firstValueFrom, Observable } from 'rxjs';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import type { Account, ExternalAccountProvider } from '../../../data/accounts/account';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { selectSelectedAccount } from '../../../data/accounts/accounts.selectors';
import { transactionsGuard } from './transactions.guard';

/**
 * The joint account stands first on purpose: a link by type must end on 'spend', which a plain
 * first match would miss.
 */
const accounts = [
  { id: 'joint', type: 'TRANSACTION', isJointAccount: true },
  { id: 'spend', type: 'TRANSACTION', isJointAccount: false },
  { id: 'save', type: 'SAVINGS' },
] as Account[];

function setUp(state: Record<string, string>) {
  const navigateToRoot = vi.fn();
  const navigateForward = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideState(accountsFeature),
      {
        provide: RoutingService,
        useValue: {
          // The given record plays the navigation state, and a key that is not in it reads as
          // null.
          getCurrentNavigationStateValue: (key: string) => state[key] ?? null,
          navigateForward,
          navigateToRoot,
        },
      },
    ],
  });
  const store = TestBed.inject(Store);
  // firstValueFrom subscribes at once, so the guard is already waiting when a test dispatches. The
  // injection context lets the guard inject its services. Route and router state are null, so it
  // cannot rely on them.
  const allowed = firstValueFrom(
    TestBed.runInInjectionContext(() => transactionsGuard(null!, null!)) as Observable<boolean>,
  );
  const selected = store.selectSignal(accountsFeature.selectSelectedAccountId);
  return { allowed, navigateForward, navigateToRoot, selected, store };
}

// Each row holds the link, the account selected before, and the one expected. The fourth shows
// that a link beats an earlier selection, the last that the selection stays without a link.
it.each([
  [{ account_id: 'save' }, 'spend', 'save'],
  [{ account_type: 'TRANSACTION' }, null, 'spend'],
  [{ account_type: 'SAVINGS' }, null, 'save'],
  [{ account_type: 'SAVINGS' }, 'spend', 'save'],
  [{}, 'spend', 'spend'],
])('opens on the account that a link names: %o while %s is selected', async (state, before, id) => {
  const { allowed, selected, store } = setUp(state);
  if (before) {
    store.dispatch(AccountsActions.selectAccount({ accountId: before }));
  }
  store.dispatch(AccountsActions.getInternalAccountsSuccess({ payload: accounts }));
  expect(await allowed).toBe(true);
  expect(selected()).toBe(id);
});

it.each([
  ['home', true],
  ['closed long ago', false],
])('opens on a home loan of the sister brand, not on an unknown account: %s', async (id, opens) => {
  // The loan sits among the external accounts only, so a search through the internal ones would
  // not find it.
  const { allowed, store } = setUp({ account_id: id });
  const loan = { id: 'home', type: 'LOAN', bankId: 264 } as Account;
  const ferrow = { bankId: 264, providerId: '264', accounts: [loan] } as ExternalAccountProvider;
  store.dispatch(
    AccountsActions.getAllAccountsSuccess({
      payload: { internalAccounts: accounts, externalAccounts: [ferrow] },
    }),
  );
  expect(await allowed).toBe(opens);
  // For an unknown id the selector gives an empty object, so the refused link leaves no account
  // selected.
  expect(store.selectSignal(selectSelectedAccount)()).toEqual(opens ? loan : {});
});

it('does not keep a customer waiting who has no such account, and shows those that there are', async () => {
  // The first two accounts are both of type TRANSACTION, so nothing matches SAVINGS. The guard
  // must then answer false instead of waiting for an account that will not come.
  const { allowed, navigateForward, store } = setUp({ account_type: 'SAVINGS' });
  store.dispatch(
    AccountsActions.getAllAccountsSuccess({
      payload: { internalAccounts: accounts.slice(0, 2), externalAccounts: [] },
    }),
  );
  expect(await allowed).toBe(false);
  expect(navigateForward).toHaveBeenCalledWith(PageKey.AccountListPage);
});

it('leads to the root page when the accounts cannot be loaded', async () => {
  const { allowed, navigateToRoot, store } = setUp({ account_id: 'save' });
  // A guard that listened for success alone would leave the promise pending here, and the test
  // would time out.
  store.dispatch(AccountsActions.getInternalAccountsError({ error: 'No connection' }));
  expect(await allowed).toBe(false);
  expect(navigateToRoot).toHaveBeenCalled();
});
