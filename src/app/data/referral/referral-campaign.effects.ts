/*
 * Turns the slice's request actions into calls of ReferralCampaignService and their replies into
 * success or error actions, which the reducer then stores. Two paths go further than that: a claim
 * that got no answer is checked against the customer's progress before it is sent again, and a
 * progress with a final status is handed to AchievementActionService. The claim and the progress
 * are tied together, because the progress load reads the claim's flags from the store to decide
 * what a missing progress means.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import {
  catchError,
  filter,
  map,
  type Observable,
  of,
  switchMap,
  take,
  takeUntil,
  tap,
  throwError,
  timeout,
} from 'rxjs';
import { hasNoAnswer, httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { retryWithBackoff } from '../../core/store/stream-operators';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { AuthActions } from '../../core/store/auth.actions';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { AchievementActionService } from '../achievements/achievement-action.service';
import {
  ReferralCampaignProgress,
  type ReferralClaim,
  ReferralClaimStatus,
} from './referral-campaign';
import { ReferralCampaignService } from './referral-campaign.service';
import { ReferralCampaignActions, referralCampaignSlice } from './referral-campaign.slice';

/** Milliseconds. A sign-up and a log-in can do without campaigns. */
const patience = 10_000;
/**
 * Two callers treat this code as an answer and not as a failure: the progress load takes it for a
 * customer without a claim, and isClaimed() for a claim that has not arrived.
 */
const progressNotFound = 'CXE_CAMPAIGN-CAMPAIGN_PROGRESS_NOT_FOUND';
const selectUserId = clientStorageSelectors.selectGetUnsecureClientStorageByKey('userId');

/**
 * TO_BE_PAID is left out because it can still turn into one of these, and UNKNOWN because the
 * progress load keeps that one itself when no progress is found.
 */
const finalStatuses: ReferralClaimStatus[] = [
  ReferralClaimStatus.PROCESSED_PAID,
  ReferralClaimStatus.PROCESSED_NOT_ELIGIBLE,
  ReferralClaimStatus.PROCESSED_LOCKED_ACCOUNTS,
  ReferralClaimStatus.PROCESSED_ACCOUNT_NOT_VALID,
];

@Service()
export class ReferralCampaignEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly referralCampaignService = inject(ReferralCampaignService);
  private readonly achievementActionService = inject(AchievementActionService);
  /**
   * A signal, so that a failure handler can read the flags as they are when the reply arrives, not
   * as they were when the request started.
   */
  private readonly state = this.store.selectSignal(
    referralCampaignSlice.selectReferralCampaignState,
  );

  /**
   * When nothing arrives within 10,000 ms, timeout() raises an error, which ends in
   * getReferralCampaignError like a failed call, so whoever waits for either outcome can go on.
   */
  readonly getReferralCampaign$ = callEffect(
    ReferralCampaignActions.getReferralCampaign,
    switchMap,
    () => this.referralCampaignService.getCampaigns().pipe(timeout(patience)),
    {
      success: (payload) => ReferralCampaignActions.getReferralCampaignSuccess({ payload }),
      failure: ({ message }) =>
        ReferralCampaignActions.getReferralCampaignError({ payload: message }),
    },
  );

  readonly getReferralCampaignCode$ = callEffect(
    ReferralCampaignActions.getReferralCampaignCode,
    switchMap,
    ({ payload }) => this.referralCampaignService.getCode(payload),
    {
      // The code goes to the device's storage as well as to the slice. selectReferralCampaignCode
      // looks at the stored one first.
      success: (payload) => [
        ClientStorageActions.setClientStorageItems({
          payload: { referralCampaignCode: payload.code },
        }),
        ReferralCampaignActions.getReferralCampaignCodeSuccess({ payload }),
      ],
      failure: ({ message }) =>
        ReferralCampaignActions.getReferralCampaignCodeError({ payload: message }),
    },
  );

  readonly createReferralClaim$ = callEffect(
    ReferralCampaignActions.createReferralCampaignClaim,
    ignoreRepeats,
    ({ payload }) => this.claim(payload),
    {
      success: (payload) => ReferralCampaignActions.createReferralCampaignClaimSuccess({ payload }),
      failure: ({ message }) =>
        ReferralCampaignActions.createReferralCampaignClaimError({ payload: message }),
    },
  );

  /**
   * With switchMap a newer code drops the reply that is still due for the older one, so a late
   * verdict cannot be shown for the wrong code.
   */
  readonly validateReferralCampaignCode$ = callEffect(
    ReferralCampaignActions.validateReferralCampaignCode,
    switchMap,
    ({ payload }) => this.referralCampaignService.validateReferralCampaignCode(payload),
    {
      success: (payload) =>
        ReferralCampaignActions.validateReferralCampaignCodeResponse({ payload }),
      failure: ({ message }) =>
        ReferralCampaignActions.validateReferralCampaignCodeError({ payload: message }),
    },
  );

  readonly getReferralCampaignProgress$ = callEffect(
    ReferralCampaignActions.getReferralCampaignProgress,
    switchMap,
    ({ payload }) => this.referralCampaignService.getCampaignProgress(payload),
    {
      success: (payload) => ReferralCampaignActions.getReferralCampaignProgressSuccess({ payload }),
      failure: ({ message }, _, failed) => {
        if (httpErrorHelpers.getErrorCode(failed) !== progressNotFound) {
          return ReferralCampaignActions.getReferralCampaignProgressError({ payload: message });
        }
        // It is not asked for again, unless the customer has just joined with a friend's code.
        const { referralClaimCreating, referralClaimCreatedSuccess } = this.state();
        // While a claim is running or has succeeded, the progress may just not be there yet.
        // Keeping UNKNOWN then would settle the matter too early, so with either flag set nothing
        // is kept.
        if (!referralClaimCreating && !referralClaimCreatedSuccess) {
          this.achievementActionService.keepReferral({ status: ReferralClaimStatus.UNKNOWN });
        }
        // A missing progress counts as loaded, with null in place of the data, so the store shows
        // no error for customers whom nobody invited.
        return ReferralCampaignActions.getReferralCampaignProgressSuccess({ payload: null });
      },
    },
  );

  /** The outcome no longer changes: the customer's preferences remember it. */
  readonly keepOutcome$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ReferralCampaignActions.getReferralCampaignProgressSuccess),
        tap(({ payload }) => {
          // A null payload is skipped, since the not-found branch above has dealt with it. The
          // effect must not dispatch: tap() passes the same success action on, and sending it
          // again would trigger this effect without end.
          if (payload && finalStatuses.includes(payload.status)) {
            this.achievementActionService.keepReferral(outcomeOf(payload));
          }
        }),
      ),
    { dispatch: false },
  );

  /** Nobody can enter the code again. So without an answer the claim is sent once more, if the bank doesn't have it. */
  private claim(claim: ReferralClaim): Observable<unknown> {
    // Both attempts subscribe to this one observable, so they carry the same claim. An error of
    // the second attempt, or of the check before it, is not caught here and ends in
    // createReferralCampaignClaimError.
    const send$ = this.referralCampaignService.createClaim(claim);
    return send$.pipe(
      catchError((failed: unknown) =>
        hasNoAnswer(failed)
          ? this.isClaimed().pipe(switchMap((isClaimed) => (isClaimed ? of(null) : send$)))
          : throwError(() => failed),
      ),
    );
  }

  /**
   * Emits true for a progress of whatever status and false for the not-found code; other errors go
   * to retryWithBackoff(). The not-found code is turned into false before that operator, so it is
   * not retried. If the customer logs out before a user id is there, the stream completes without
   * a value, and the claim is not sent again.
   */
  private isClaimed(): Observable<boolean> {
    return this.store.select(selectUserId).pipe(
      filter((userId) => !!userId), // it comes with the new customer's details
      take(1),
      takeUntil(this.actions$.pipe(ofType(AuthActions.logout))),
      switchMap((userId) =>
        this.referralCampaignService.getCampaignProgress(userId!).pipe(
          map(() => true),
          catchError((failed: unknown) =>
            httpErrorHelpers.getErrorCode(failed) === progressNotFound
              ? of(false)
              : throwError(() => failed),
          ),
          retryWithBackoff(),
        ),
      ),
    );
  }
}

/**
 * Flattens the nested amounts for keepReferral(): hurdles.params.count 5 becomes
 * numberOfTransactionsHurdle 5, and referredAmount { amount: 10 } becomes 10.
 */
function outcomeOf({ hurdles, referredAmount, ...progress }: ReferralCampaignProgress) {
  const { expiryDate, numberOfTransactionsDone, referralCode, status } = progress;
  return {
    expiryDate,
    numberOfTransactionsDone,
    numberOfTransactionsHurdle: hurdles.params.count,
    referralCode,
    referredAmount: referredAmount.amount,
    status,
  };
}
