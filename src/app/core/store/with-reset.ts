import { inject, isSignal } from '@angular/core';
import { getState, patchState, signalStoreFeature, withHooks } from '@ngrx/signals';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { AppActions } from './app.actions';
import { AuthActions } from './auth.actions';

/**
 * Returns a signal store to its initial state when the customer logs out or the app is reset.
 * Every store that is provided in root needs it, after its last `withState` and `withComputed`.
 */
export function withReset() {
  return signalStoreFeature(
    withHooks((store, actions$ = inject(Actions)) => {
      const initialState = getState(store);
      const resets$ = actions$.pipe(
        ofType(AppActions.resetState, AppActions.fullResetState, AuthActions.logout),
        takeUntilDestroyed(),
      );
      return {
        onInit: () =>
          void resets$.subscribe(() => {
            patchState(store, initialState);
            // A computed signal holds on to its last value until it is read again.
            Object.values(store).forEach((member) => isSignal(member) && member());
          }),
      };
    }),
  );
}
