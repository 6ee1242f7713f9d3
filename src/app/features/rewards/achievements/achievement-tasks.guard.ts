/*
 * Makes sure a category is selected before the tasks page opens, since that page finds its group
 * by the value held in the same subject.
 */
import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AchievementActionService } from '../../../data/achievements/achievement-action.service';
import type { AchievementCategoryIds } from '../../../data/achievements/achievements';

/** A link names the category that it opens. Where none is chosen, the customer sees all of them. */
export const achievementTasksGuard: CanActivateFn = () => {
  const routingService = inject(RoutingService);
  const selection$ = inject(AchievementActionService).currentCategoryIdSelection$;
  const linked =
    routingService.getCurrentNavigationStateValue<AchievementCategoryIds>('categoryIdSelection');
  if (linked) {
    selection$.next(linked);
  } else if (!selection$.value) {
    // Returning false only cancels this navigation, so the way to the category page is started
    // here; its open() sets the selection before it navigates to the tasks.
    void routingService.navigateForward(PageKey.AchievementsCategoryPage);
    return false;
  }
  return true;
};
