import { inject, isSignal } from '@angular/core';
import { getState, patchState, signalStoreFeature, watchState, withHooks } from '@ngrx/signals';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { AppActions } from './app.actions';
import { AuthActions } from './auth.actions';
import { keepShapes } from './keep-shapes';

/**
 * Returns a signal store to its initial state when the customer logs out or the app is reset, and keeps its lists and
 * records where an answer lacks them.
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
        onInit() {
          resets$.subscribe(() => {
            patchState(store, initialState);
            // A computed signal holds on to its last value until it is read again.
            Object.values(store).forEach((member) => isSignal(member) && member());
          });
          let before: object = initialState;
          watchState(store, (state) => {
            const whole = keepShapes<object>(initialState, before, state);
            before = whole;
            if (whole !== state) {
              patchState(store, whole);
            }
          });
        },
      };
    }),
  );
}
