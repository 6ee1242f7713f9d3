/*
 * Registers the logged-in slices on top of the core store, puts a mark in every slice, logs out
 * and lists the slices that still carry the mark. A reducer that answers its reset with a fresh
 * initial state drops the mark, while one that ignores the reset, or spreads its old state, keeps
 * it. The test therefore needs no knowledge of what a slice holds, and a newly provided slice is
 * covered without a change here.
 */
import { provideHttpClient } from '@angular/common/http';
import { createEnvironmentInjector, EnvironmentInjector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { ActionReducer, provideStore, Store } from '@ngrx/store';
import { DialogService } from '../../core/overlays/dialog.service';
import { AuthActions } from '../../core/store/auth.actions';
import { coreReducers } from '../../core/store/core-state';
import { provideLoggedInState } from './logged-in-state';

type Slices = Record<string, object>;

/** Leaves something of a customer in every slice. */
const withTraces =
  (reducer: ActionReducer<Slices>): ActionReducer<Slices> =>
  (state, action) => {
    // The real reducers run first, so the mark lands on the state they return for this action and
    // stays until a reducer replaces its slice.
    const slices = reducer(state, action);
    return action.type === 'leave traces'
      ? Object.fromEntries(
          Object.entries(slices).map(([name, slice]) => [name, { ...slice, trace: true }]),
        )
      : slices;
  };

it('leaves nothing of the customer in the logged-in slices after a logout', () => {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideStore(coreReducers, { metaReducers: [withTraces as never] }),
      provideEffects(),
      { provide: DialogService, useValue: {} },
    ],
  });
  // Creating the injector runs the initializers that add the slices and the logout effect to the
  // store. It has to come before the marking, since a slice added later would carry no mark and
  // pass unchecked.
  createEnvironmentInjector([provideLoggedInState()], TestBed.inject(EnvironmentInjector));
  const store = TestBed.inject<Store<Slices>>(Store);
  const slices = store.selectSignal((state) => state);

  store.dispatch({ type: 'leave traces' });
  // The effect emits its resets synchronously and NgRx works off its action queue before this call
  // returns, so the state below already reflects all of them.
  store.dispatch(AuthActions.logout());

  // Core slices are left out by name, because the resets answer only for what the logged-in area
  // adds. A slice that kept its mark shows up by name in the failure message.
  const left = Object.entries(slices())
    .filter(([name, slice]) => !(name in coreReducers) && 'trace' in slice)
    .map(([name]) => name);
  // A slice that is listed here lacks its action among the resets in logged-in-state.ts.
  expect(left).toEqual([]);
});
