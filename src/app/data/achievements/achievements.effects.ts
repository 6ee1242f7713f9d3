/*
 * Loads the setup tasks and decides whether Home offers them. The reply of the bank is held back
 * until the customer's preferences are ready and the referral progress is no longer loading, and
 * is then mapped together with both. Only this finished list reaches the store. Its success action
 * starts the second effect, which saves one yes or no in client storage.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, map, Observable, switchMap, take, takeUntil } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { AuthActions } from '../../core/store/auth.actions';
import { callEffect } from '../../core/store/call-effect';
import { selectCustomerDetails } from '../customer/customer-details.selectors';
import {
  selectAchievementsPreferences,
  selectCustomerPreferencesReady,
} from '../customer/customer-preferences.selectors';
import { referralCampaignSlice } from '../referral/referral-campaign.slice';
import type { AchievementCategory } from './achievement';
import { AchievementActionService } from './achievement-action.service';
import { mapAchievementCategoryData, mapAchievementsResponse } from './achievement-categories';
import { AchievementsActions } from './achievements.actions';

@Service()
export class AchievementsEffects {
  private readonly api = inject(ApiClient);
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly achievementActionService = inject(AchievementActionService);
  private readonly preferences = this.store.selectSignal(selectAchievementsPreferences);
  private readonly logout$ = this.actions$.pipe(ofType(AuthActions.logout));

  /**
   * The wait for preferences and progress is part of the call, so success is reported with the
   * finished tasks already marked. The inner `switchMap` passes the bank's reply on to that wait.
   */
  readonly getAchievements$ = callEffect(
    AchievementsActions.getAchievements,
    switchMap,
    () =>
      this.api
        .getList<AchievementCategory>('achievements')
        .pipe(switchMap((reply) => this.withWhatIsDone(reply))),
    {
      success: (payload) => AchievementsActions.getAchievementsSuccess({ payload }),
      failure: ({ message }) => AchievementsActions.getAchievementsError({ error: message }),
    },
  );

  /** Home offers the tasks to customers who joined after a certain day, until all are done. */
  readonly showAchievements$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AchievementsActions.getAchievementsSuccess),
      switchMap(({ payload }) =>
        this.store.select(selectCustomerDetails).pipe(
          filter(({ dateCreated }) => !!dateCreated),
          take(1),
          takeUntil(this.logout$),
          map(() => {
            // The filter above has waited for a creation date. Without it, `areForCustomer` would
            // be false for details that arrive late, and the tasks would be hidden. One open
            // category is enough: 3 of 4 steps shows them, while 4 of 4 beside an expired 2 of 5
            // does not.
            const showAchievements =
              this.achievementActionService.areForCustomer() &&
              mapAchievementCategoryData(payload).some(
                ({ completedStepCount, totalStepCount, isExpired }) =>
                  completedStepCount < totalStepCount && !isExpired,
              );
            // Worked out once for each loaded list, because of `take(1)`. Finishing the last task
            // changes it only after the list is loaded again.
            return ClientStorageActions.setClientStorageItems({ payload: { showAchievements } });
          }),
        ),
      ),
    ),
  );

  /** The preferences and the progress of the referral campaign were asked for first. */
  private withWhatIsDone(reply: AchievementCategory[]): Observable<AchievementCategory[]> {
    // The order matters: the referral state is looked at only when the preferences are ready, and
    // `take(1)` stands after the filters so that it takes the first settled state, not a loading
    // one. The completed entries are read inside `map`, when they are known to be there. Without
    // progress and without a kept outcome, the mapping leaves the referral category out. Logout
    // ends the wait with no list, so nothing of this customer is delivered afterwards.
    return this.store.select(selectCustomerPreferencesReady).pipe(
      filter(Boolean),
      switchMap(() => this.store.select(referralCampaignSlice.selectReferralCampaignState)),
      filter(({ referralCampaignProgressLoading }) => !referralCampaignProgressLoading),
      take(1),
      takeUntil(this.logout$),
      map(({ referralCampaignProgress }) =>
        mapAchievementsResponse(reply, {
          completed: this.preferences().completed,
          referralProgress: referralCampaignProgress,
          binaryVersion: this.appMetadataService.metadata.binaryVersion,
          hasLowBalanceAlerts: this.featureFlagService.isFeatureEnabled('minimumBalance'),
        }),
      ),
    );
  }
}
