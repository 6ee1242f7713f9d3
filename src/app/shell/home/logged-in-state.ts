import { EnvironmentProviders, inject, makeEnvironmentProviders } from '@angular/core';
import { Actions, createEffect, ofType, provideEffects } from '@ngrx/effects';
import { Action, provideState } from '@ngrx/store';
import { mergeMap } from 'rxjs';
import { AuthActions } from '../../core/store/auth.actions';
import { StepUpActions, stepUpSlice } from '../../core/store/step-up.slice';
import { AccountsActions } from '../../data/accounts/accounts.actions';
import { provideAccountsState } from '../../data/accounts/provide-accounts-state';
import { MfaLoginActions } from '../../core/store/mfa-login.actions';
import { provideAuthState } from '../../features/auth/state/provide-auth-state';
import { provideOtpState } from '../../data/security-code/provide-otp-state';
import { CustomerDetailsActions } from '../../data/customer/customer-details.slice';
import { CustomerPreferencesActions } from '../../data/customer/customer-preferences.actions';
import { provideCustomerState } from '../../data/customer/provide-customer-state';
import { provideTransactionsEffects } from '../../data/transactions/provide-transactions-effects';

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
