/*
 * Turns the fraud actions of a sign-up into calls to the fraud monitor, messages to the bank and
 * changes of client storage. Starting and resuming each set off two effects that run independently
 * of one another. The session id that the monitor and the bank receive is read from the fraud
 * slice at the moment of use. Effects that only call out dispatch nothing; the storage effects
 * answer with an action instead.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { catchError, EMPTY, map, mergeMap, tap } from 'rxjs';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { FraudActions } from '../../core/store/fraud.actions';
import { FraudMonitorService } from '../../device/fraud-monitor.service';
import { FraudApiService, FraudApplicationActivityType } from './fraud-api.service';
import { fraudSlice } from './fraud.slice';

/** Lets the fraud controls follow a sign-up. It goes on whether they hear of it or not. */
@Service()
export class FraudEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly fraudMonitorService = inject(FraudMonitorService);
  private readonly fraudService = inject(FraudApiService);

  /**
   * Read anew in each handler. NgRx runs reducers before effects, so on a resume this already
   * holds the session id that the action carried, not the one made at start-up.
   */
  private readonly customerSessionId = this.store.selectSignal(fraudSlice.selectCustomerSessionId);

  readonly initialize$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(FraudActions.initializeFraudDetection, FraudActions.resumeOnboardingFraudDetection),
        tap(() => void this.fraudMonitorService.start(this.customerSessionId())),
      ),
    { dispatch: false },
  );

  readonly rememberApplication$ = createEffect(() =>
    this.actions$.pipe(
      ofType(FraudActions.startOnboardingFraudDetection),
      map(({ applicationId }) =>
        ClientStorageActions.setClientStorageItems({ payload: { applicationId } }),
      ),
    ),
  );

  readonly startOnboarding$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(FraudActions.startOnboardingFraudDetection),
        mergeMap(({ applicationId }) =>
          this.tell(applicationId, FraudApplicationActivityType.SAVE_APPLICATION),
        ),
      ),
    { dispatch: false },
  );

  /**
   * The same action also restarts the monitor through initialize$; neither effect waits for the
   * other.
   */
  readonly resumeOnboarding$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(FraudActions.resumeOnboardingFraudDetection),
        mergeMap(({ applicationId }) =>
          this.tell(applicationId, FraudApplicationActivityType.CONTINUE_APPLICATION),
        ),
      ),
    { dispatch: false },
  );

  /**
   * The storage action follows at once, without waiting for the monitor to have stopped.
   */
  readonly completeOnboarding$ = createEffect(() =>
    this.actions$.pipe(
      ofType(FraudActions.completeOnboardingFraudDetection),
      tap(() => void this.fraudMonitorService.stop()),
      map(() =>
        ClientStorageActions.deleteClientStorageItems({
          payload: ['onboardingFailed', 'applicationId'],
        }),
      ),
    ),
  );

  /**
   * Each call makes a new request id. The error is caught on the inner stream, because one that
   * reached the outer stream would end it; here a failed message simply completes without a value.
   */
  private tell(applicationId: string, activityType: FraudApplicationActivityType) {
    const requestId = crypto.randomUUID();
    return this.fraudService
      .updateApplication(applicationId, this.customerSessionId(), { activityType, requestId })
      .pipe(catchError(() => EMPTY));
  }
}
