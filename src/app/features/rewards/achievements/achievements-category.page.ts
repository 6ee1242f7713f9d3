/*
 * Lists the categories of tasks as tiles, the open ones first and the finished or expired ones
 * under "Done". Creation asks for the achievements, and the tiles follow from what the store then
 * holds. A tap on an open tile puts its id into the shared selection and goes to the tasks page,
 * whose guard and content both read that selection.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { mapAchievementCategoryData } from '../../../data/achievements/achievement-categories';
import { AchievementActionService } from '../../../data/achievements/achievement-action.service';
import type { AchievementCategoryIds } from '../../../data/achievements/achievements';
import {
  selectAchievements,
  selectAchievementsGetError,
  selectAchievementsGotten,
} from '../../../data/achievements/achievements.slice';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { AchievementCategoryTileComponent } from './achievement-category-tile.component';

/** All tasks of setting up the app, in their groups. */
@Component({
  selector: 'page-achievements-category',
  hostDirectives: [HideTabBarDirective],
  imports: [AchievementCategoryTileComponent, AlertTileComponent, PageComponent, SkeletonComponent],
  template: `
    <zt-page bigHeading heading="Set up your app">
      <p zt-intro-text>Unlock more features for your money by ticking off quick tasks.</p>
      @if (gotten() || tiles().length) {
        <ul class="zt-envelope--featured">
          @for (tile of toDo(); track tile.categoryId) {
            <li>
              <zt-achievement-category-tile [data]="tile" (tileClick)="open(tile.categoryId)" />
            </li>
          }
        </ul>
        @if (done().length) {
          <h2>Done</h2>
          <ul class="zt-envelope--featured">
            @for (tile of done(); track tile.categoryId) {
              <li><zt-achievement-category-tile isDone [data]="tile" /></li>
            }
          </ul>
        }
      } @else if (error()) {
        <zt-alert-tile
          retryable
          retryLink
          description="Sorry, we're unable to show this right now."
          (retry)="load()"
        />
      } @else {
        <zt-skeleton type="Achievements" [repeat]="4" />
      }
    </zt-page>
  `,
  styles: `
    ul {
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li + li::before {
      content: '';
      display: block;
      margin-inline-start: 88px;
      border-top: 1px solid var(--zt-line);
    }

    h2 {
      margin: var(--zt-space-6) 0 var(--zt-space-3);
    }
  `,
})
export class AchievementsCategoryPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly achievementActionService = inject(AchievementActionService);

  /**
   * The template asks for this or for any tiles first, then for the error, and shows the skeleton
   * last. A customer without categories thus gets an empty list once loading is over, not an
   * endless skeleton.
   */
  protected readonly gotten = this.store.selectSignal(selectAchievementsGotten);
  /**
   * Shown only when there is nothing to list, so an error does not push aside tiles that the store
   * still holds.
   */
  protected readonly error = this.store.selectSignal(selectAchievementsGetError);
  private readonly achievements = this.store.selectSignal(selectAchievements);
  protected readonly tiles = computed(() =>
    mapAchievementCategoryData(this.achievements()).sort((a, b) => a.priority - b.priority),
  );
  /**
   * Both lists test with isOver, one of them negated, so a tile stands in exactly one of them and
   * keeps its place by priority.
   */
  protected readonly toDo = computed(() => this.tiles().filter((tile) => !isOver(tile)));
  /**
   * The template binds no click for these tiles, so a category that is over cannot be opened from
   * here.
   */
  protected readonly done = computed(() => this.tiles().filter(isOver));

  constructor() {
    this.load();
  }

  /**
   * Serves the first load as well as the retry of the alert tile.
   */
  protected load(): void {
    this.achievementActionService.getAchievementsAndReferral();
  }

  protected open(categoryId: AchievementCategoryIds): void {
    // Must come before the navigation: the guard of the tasks page looks at the selection and
    // sends the customer back here when it is empty.
    this.achievementActionService.currentCategoryIdSelection$.next(categoryId);
    void this.routingService.navigateForward(PageKey.AchievementTasksPage);
  }
}

type Tile = ReturnType<typeof mapAchievementCategoryData>[number];
/**
 * An expired category is over however little was done, such as 1 of 4 steps. Otherwise 4 of 4 is
 * over and 3 of 4 is not, while a category without steps counts as over, 0 being no less than 0.
 * The constant may stand below the class because the computed lists call it only after the module
 * has loaded.
 */
const isOver = ({ completedStepCount, isExpired, totalStepCount }: Tile) =>
  isExpired || completedStepCount >= totalStepCount;
