import { inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { asapScheduler, concatMap, first, map, observeOn, Subject, takeUntil } from 'rxjs';
import { AuthActions } from '../../core/store/auth.actions';
import { AnalyticsEventType } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import {
  selectAchievementsPreferences,
  selectCustomerPreferencesGotten,
} from '../customer/customer-preferences.selectors';
import { AchievementCategoryIds, ToDoTileId } from './achievements';
import { AchievementsActions } from './achievements.actions';
import { isAchievementCompleted } from './completed-achievements';

interface DoneTask {
  achievementId: ToDoTileId;
  categoryId: AchievementCategoryIds;
  manuallyCompleted: boolean;
}

/** Remembers which of the small tasks the customer has done. The list lies in the preferences. */
@Service()
export class AchievementActionService {
  private readonly store = inject(Store);
  private readonly trackingService = inject(TrackingService);
  private readonly preferences = this.store.selectSignal(selectAchievementsPreferences);
  private readonly done = new Subject<DoneTask>();

  constructor() {
    const logout$ = inject(Actions).pipe(ofType(AuthActions.logout));
    const loaded$ = this.store.select(selectCustomerPreferencesGotten).pipe(first(Boolean));
    // The list is saved whole: only once it is known, and each task on top of the one before.
    this.done
      .pipe(
        concatMap((task) =>
          loaded$.pipe(
            map(() => task),
            takeUntil(logout$),
          ),
        ),
        observeOn(asapScheduler),
        takeUntilDestroyed(),
      )
      .subscribe((task) => this.record(task));
  }

  /** Stores call it. Where the success is an action, `EarnedAchievementsEffects` listens to that instead. */
  completeAchievement(
    achievementId: ToDoTileId,
    categoryId: AchievementCategoryIds,
    manuallyCompleted = false,
  ): void {
    this.done.next({ achievementId, categoryId, manuallyCompleted });
  }

  isAchievementCompleted(id: string): boolean {
    return isAchievementCompleted(this.preferences().completed, id);
  }

  private record({ achievementId, categoryId, manuallyCompleted }: DoneTask): void {
    const task = { achievementId, categoryIdSelection: categoryId };
    if (!this.isAchievementCompleted(achievementId)) {
      const timestamp = new Date().toISOString();
      const entry = { id: `${categoryId}.${achievementId}`, manuallyCompleted, timestamp };
      const completed = [...this.preferences().completed, entry];
      this.store.dispatch(
        CustomerPreferencesActions.setPartialAppPreferences({
          payload: { achievements: { completed } },
        }),
      );
      if (achievementId === ToDoTileId.depositIntoSaveAccount) {
        this.store.dispatch(
          AchievementsActions.updateAchievementTileText({
            payload: {
              ...task,
              tileHeader: 'Activate your bonus interest',
              tileSubtitle: 'Deposit into your Spend, Bills or Save account',
            },
          }),
        );
      }
      this.trackingService.trackAnonymousEventV2(AnalyticsEventType.actionSuccess, {
        moravel_name: 'Achievement completed',
        moravel_value: achievementId,
      });
    }
    this.store.dispatch(AchievementsActions.markTaskAsDone({ payload: task }));
  }
}
