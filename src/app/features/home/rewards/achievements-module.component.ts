/*
 * Shows a row of achievement categories that still have steps to do. Until the store has a
 * response, a skeleton takes their place; after it, the module shows the tiles, or nothing if no
 * category is left. A tap on a tile leads to the tasks of that category, and a tap on the header
 * to the page of all categories.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { mapAchievementCategoryData } from '../../../data/achievements/achievement-categories';
import { AchievementActionService } from '../../../data/achievements/achievement-action.service';
import type { AchievementCategoryIds } from '../../../data/achievements/achievements';
import {
  selectAchievements,
  selectAchievementsResponded,
} from '../../../data/achievements/achievements.slice';
import { InsightModuleHeaderComponent } from '../../../design-system/display/insight-module/insight-module-header.component';
import { ScrollerComponent } from '../../../design-system/foundation/scroller/scroller.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { AchievementCategoryTileComponent } from '../../rewards/public-widgets';
import { UsualHeightDirective } from '../dashboard/usual-height.directive';

/** What is left to set up. */
@Component({
  selector: 'mb-achievements-module',
  imports: [
    AchievementCategoryTileComponent,
    InsightModuleHeaderComponent,
    ScrollerComponent,
    SkeletonComponent,
    UsualHeightDirective,
  ],
  template: `
    <div mbUsualHeight="Achievements" [isThere]="responded()">
      @if (!responded()) {
        <zt-skeleton type="Achievements" displayHeader [headerLength]="12" [repeat]="2" />
      } @else if (tiles().length) {
        <zt-insight-module-header heading="Set up your app" (headerClick)="openAll()" />
        <zt-scroller hideHorizontalScrollBar>
          @for (tile of tiles(); track tile.categoryId) {
            <zt-achievement-category-tile
              class="zt-envelope--featured"
              [data]="tile"
              (tileClick)="open(tile.categoryId)"
            />
          }
        </zt-scroller>
      }
    </div>
  `,
  styles: `
    zt-achievement-category-tile {
      flex: none;
      width: 280px;
    }
  `,
})
export class AchievementsModuleComponent {
  private readonly routingService = inject(RoutingService);
  private readonly achievementActionService = inject(AchievementActionService);
  private readonly store = inject(Store);
  private readonly achievements = this.store.selectSignal(selectAchievements);
  /**
   * Kept apart from the achievements, because an empty list alone could not tell a response
   * without tiles from one that is still to come.
   */
  protected readonly responded = this.store.selectSignal(selectAchievementsResponded);

  /**
   * A category with 2 of 5 steps done stays, one with 5 of 5 goes. An expired one goes however far
   * it has come, and one without any steps goes as well, since 0 equals 0.
   */
  protected readonly tiles = computed(() =>
    mapAchievementCategoryData(this.achievements()).filter(
      ({ completedStepCount, isExpired, totalStepCount }) =>
        completedStepCount !== totalStepCount && !isExpired,
    ),
  );

  /**
   * Leaves the current category selection untouched, since no single category was tapped.
   */
  protected openAll(): void {
    void this.routingService.navigateForward(PageKey.AchievementsCategoryPage);
  }

  /**
   * The page key says nothing about the category, so the id travels through the shared subject in
   * the service. It is sent before the navigation starts, so that the selection is already made
   * when the tasks page opens.
   */
  protected open(categoryId: AchievementCategoryIds): void {
    this.achievementActionService.currentCategoryIdSelection$.next(categoryId);
    void this.routingService.navigateForward(PageKey.AchievementTasksPage);
  }
}
