/*
 * Runs the reset reducer in a real store filled with one customer's data, and compares the whole
 * state with a snapshot taken before the first action. A partial reset has to keep the health
 * check and the installation's id; a full one has to match the snapshot exactly. A signal store
 * built with `withReset` is filled beside it, to see that both resets and the log-out empty it.
 */
import { TestBed } from '@angular/core/testing';
import { patchState, signalStore, withMethods, withState } from '@ngrx/signals';
import { provideEffects } from '@ngrx/effects';
import { Action, provideStore, Store } from '@ngrx/store';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { AppActions } from '../../core/store/app.actions';
import { AuthActions } from '../../core/store/auth.actions';
import { coreReducers } from '../../core/store/core-state';
import { HealthActions } from '../../core/store/health-check.slice';
import { TokensActions } from '../../core/store/tokens.slice';
import { withReset } from '../../core/store/with-reset';
import { getResetStateReducer } from './reset.meta-reducer';

const PayeesStore = signalStore(
  { providedIn: 'root' },
  withState({ payees: [] as string[] }),
  withReset(),
  withMethods((store) => ({
    add: (payee: string) => patchState(store, ({ payees }) => ({ payees: [...payees, payee] })),
  })),
);

function setUp() {
  TestBed.configureTestingModule({
    providers: [
      provideStore(coreReducers, { metaReducers: [getResetStateReducer] }),
      provideEffects(),
    ],
  });
  const store = TestBed.inject(Store);
  // Called at once, so this is a plain snapshot; the `state` returned below stays a signal and
  // shows what the reset has made of it.
  const initial = store.selectSignal((state) => state)();
  // One item of each kind: `applicationId` outlives the partial reset, `userId` does not.
  const items = { applicationId: 'phone', userId: 'her' };
  store.dispatch(HealthActions.getHealthSuccess());
  store.dispatch(ClientStorageActions.getClientStorageSuccess({ payload: items }));
  store.dispatch(TokensActions.setTokens({ payload: { accessToken: 'hers' } }));
  store.dispatch(AuthActions.authorizeAccess());
  // A root store is created when it is first injected, so it is filled here, before the action
  // under test is sent.
  const payees = TestBed.inject(PayeesStore);
  payees.add('her sister');
  return { store, initial, payees, state: store.selectSignal((state) => state) };
}

it('forgets the customer, but not the installation', () => {
  const { store, initial, state } = setUp();
  store.dispatch(AppActions.resetState());
  // With `initial` spread first, a slice that is not named below fails the test as soon as it
  // keeps anything, the tokens for instance.
  expect(state()).toEqual({
    ...initial,
    healthCheck: expect.objectContaining({ healthGotten: true }),
    clientStorage: expect.objectContaining({
      storageGotten: true, // the start page waits for it
      items: { applicationId: 'phone' },
    }),
  });
});

it('forgets everything in a full reset', () => {
  const { store, initial, state } = setUp();
  store.dispatch(AppActions.fullResetState());
  expect(state()).toEqual(initial);
});

it.each<Action>([AppActions.resetState(), AppActions.fullResetState(), AuthActions.logout()])(
  'empties the signal stores on $type',
  (action) => {
    const { store, payees } = setUp();
    store.dispatch(action);
    expect(payees.payees()).toEqual([]);
  },
);
