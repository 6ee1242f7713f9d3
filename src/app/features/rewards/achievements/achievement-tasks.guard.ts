import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { DeeplinkActions, deeplinkSlice } from '../../../core/store/deeplink.slice';
import { AchievementActionService } from '../../../data/achievements/achievement-action.service';
import { AchievementCategoryIds } from '../../../data/achievements/achievements';

/** A link names the category that it opens. One that names none, or an unknown one, leads to all of them. */
export const achievementTasksGuard: CanActivateFn = () => {
  const store = inject(Store);
  const routingService = inject(RoutingService);
  const selection$ = inject(AchievementActionService).currentCategoryIdSelection$;
  const { feature, params } = store.selectSignal(deeplinkSlice.selectDeeplinkState)();
  const wanted = params?.['categoryIdSelection'];
  const categoryId = Object.values(AchievementCategoryIds).find((id) => id === wanted);
  store.dispatch(DeeplinkActions.clearDeeplinkData());
  if (categoryId) {
    selection$.next(categoryId);
  } else if (wanted || feature === 'achievement-tasks' || !selection$.value) {
    void routingService.navigateForward(PageKey.AchievementsCategoryPage);
    routingService.removePreviousPages();
    return false;
  }
  return true;
};
