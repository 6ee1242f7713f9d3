/*
 * Answers getProcessStatus by asking two services at once, one for the verification record and one
 * for the credit bureau consent, and puts both into the store. The record decides the outcome:
 * without it nothing is dispatched, and its failure becomes getProcessStatusError. The consent is
 * extra, and its failure is swallowed.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { catchError, forkJoin, mergeMap, of, switchMap } from 'rxjs';
import { toCallError } from '../../core/errors/http-error-helpers';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { OnboardingOrchestratorActions } from '../onboarding-orchestrator/onboarding-orchestrator.actions';
import { OnboardingUserDetailsApiService } from '../onboarding-orchestrator/onboarding-user-details-api.service';
import { IdentityVerificationService } from './identity-verification.service';
import { IdentityVerificationActions } from './identity-verification.slice';

/** After a restart the bank's services know what the person has told, and the app does not. */
@Service()
export class IdentityVerificationEffects {
  private readonly actions$ = inject(Actions);
  private readonly identityVerificationService = inject(IdentityVerificationService);
  private readonly userDetailsService = inject(OnboardingUserDetailsApiService);

  private readonly storage = inject(Store).selectSignal(clientStorageSelectors.selectClientStorage);

  /**
   * The consent goes out before getProcessStatusSuccess, so it is in place when the look-up counts
   * as loaded. A null record means that the session was refused; the look-up then stays in its
   * running state until the log-out resets it. switchMap drops the answer to an older question
   * when a newer one comes.
   */
  readonly getProcessStatus$ = createEffect(() =>
    this.actions$.pipe(
      ofType(IdentityVerificationActions.getProcessStatus),
      switchMap(() => {
        // Read when the action arrives, so an id that was stored after the start is found.
        const userDetailId = this.storage().userDetailId ?? '';
        return forkJoin([
          this.identityVerificationService.getIdvRecord(userDetailId),
          this.userDetailsService
            .getUserDetails({ fields: ['consents'] }, userDetailId)
            .pipe(catchError(() => of(null))), // what the app knows of them stands
        ]).pipe(
          mergeMap(([payload, details]) =>
            payload
              ? [
                  ...(details
                    ? [
                        OnboardingOrchestratorActions.setUserCreditBureauConsentGiven({
                          consentGiven: !!details.consents?.creditBureau,
                        }),
                      ]
                    : []),
                  IdentityVerificationActions.getProcessStatusSuccess({ payload }),
                ]
              : [],
          ),
          catchError((error: unknown) =>
            of(
              IdentityVerificationActions.getProcessStatusError({
                error: toCallError(error).message,
              }),
            ),
          ),
        );
      }),
    ),
  );
}
