import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, map, switchMap, takeUntil, timer } from 'rxjs';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { AppActions } from '../../core/store/app.actions';
import { AuthActions } from '../../core/store/auth.actions';
import { authSlice } from '../../core/store/auth.slice';
import { callEffect } from '../../core/store/call-effect';
import { RemoteStorageActions } from '../saved-progress/remote-storage.slice';
import { OnboardingActions } from './onboarding.actions';
import { onboardingSelectors } from './onboarding.selectors';
import { OnboardingService } from './onboarding.service';

/** Milliseconds: the next page also stores something when it opens. */
const pauseBeforeSaving = 1000;

/** Keeps the bank's copy of a sign-up up to date, so that nobody has to answer twice. */
@Service()
export class OnboardingEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly onboardingService = inject(OnboardingService);

  private readonly state = this.store.selectSignal(onboardingSelectors.selectOnboardingState);
  private readonly customer = this.store.selectSignal(onboardingSelectors.selectOnboardingCustomer);
  private readonly authenticated = this.store.selectSignal(authSlice.selectAuthenticated);
  private readonly deviceUuid = this.store.selectSignal(clientStorageSelectors.selectDeviceUuid);

  /** When nothing is left to save, an empty sign-up must not take the place of the saved one. */
  private readonly ended$ = this.actions$.pipe(
    ofType(
      OnboardingActions.resetOnboardingState,
      OnboardingActions.createCustomerSuccess,
      AppActions.resetState,
      AuthActions.logout,
    ),
  );

  readonly saveAnsweredPage$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OnboardingActions.setCurrentPage),
      switchMap(() => timer(pauseBeforeSaving).pipe(takeUntil(this.ended$))),
      map(() => this.deviceUuid()),
      filter((deviceUuid) => deviceUuid !== null),
      map((payload) => OnboardingActions.saveProgress({ payload })),
    ),
  );

  readonly saveProgress$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OnboardingActions.saveProgress),
      // The session may end while the next page opens, or while the bank makes the customer.
      filter(() => this.authenticated()),
      map(({ payload: deviceUuid }) => {
        const store = { customer: this.customer(), onboarding: this.state() };
        return RemoteStorageActions.saveRemoteStorage({ payload: { deviceUuid, data: { store } } });
      }),
    ),
  );

  readonly getOnboardType$ = callEffect(
    OnboardingActions.getOnboardType,
    switchMap,
    () => this.onboardingService.getOnboardingType(),
    {
      success: (payload) => OnboardingActions.getOnboardTypeSuccess({ payload }),
      failure: ({ message }) => OnboardingActions.getOnboardTypeError({ payload: message }),
    },
  );
}
