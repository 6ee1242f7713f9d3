import { EnvironmentProviders, inject, makeEnvironmentProviders } from '@angular/core';
import { Actions, createEffect, ofType, provideEffects } from '@ngrx/effects';
import { Action, provideState } from '@ngrx/store';
import { mergeMap } from 'rxjs';
import { AuthActions } from '../../core/store/auth.actions';
import { StepUpActions, stepUpSlice } from '../../core/store/step-up.slice';
import { AccountsActions, provideAccountsState } from '../../features/accounts/public-api';
import { MfaLoginActions, provideAuthState, provideOtpState } from '../../features/auth/public-api';
import {
  CustomerDetailsActions,
  CustomerPreferencesActions,
  provideCustomerState,
} from '../../features/settings/public-api';
import { provideTransactionsEffects } from '../../features/transactions/public-api';

/** Each feature adds the action that empties its slice. A logout dispatches them all. */
const resets: Action[] = [
  StepUpActions.resetStepUpState(),
  MfaLoginActions.resetMfaLoginState(),
  AccountsActions.resetAccountState(),
  CustomerDetailsActions.resetCustomerDetailsState(),
  CustomerPreferencesActions.resetCustomerPreferencesState(),
];

const resetStoreData = createEffect(
  (actions$ = inject(Actions)) =>
    actions$.pipe(
      ofType(AuthActions.logout),
      mergeMap(() => resets),
    ),
  { functional: true },
);

/**
 * The slices, effects and services of the logged-in area. Each feature adds its `provide…State()`.
 * The log-in pages lie under /home too, so nothing here may count on a session when it is registered.
 */
export function provideLoggedInState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(stepUpSlice),
    provideAuthState(),
    provideOtpState(),
    provideAccountsState(),
    provideTransactionsEffects(),
    provideCustomerState(),
    provideEffects({ resetStoreData }),
  ]);
}
