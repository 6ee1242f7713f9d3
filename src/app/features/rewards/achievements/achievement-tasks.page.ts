/*
 * Shows the tasks of the selected category, split into those to do and those done, with the
 * progress of the group. The selection comes from a subject shared with the guard and the category
 * page, the tasks from the store, and nearly all the rest is computed from these two. Loading is
 * asked for on creation, and the answer arrives through the store's signals. For the savings group
 * an effect also writes the deposit amount into the text of one tile, by way of the store.
 */
import { Component, computed, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { InAppLoaderDirective } from '../../../core/overlays/in-app-loader.directive';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import type { Achievement } from '../../../data/achievements/achievement';
import { AchievementActionService } from '../../../data/achievements/achievement-action.service';
import { mapAchievementCategoryData } from '../../../data/achievements/achievement-categories';
import { AchievementCategoryIds, ToDoTileId } from '../../../data/achievements/achievements';
import { AchievementsActions } from '../../../data/achievements/achievements.actions';
import {
  selectAchievements,
  selectAchievementsGetting,
  selectAchievementsResponded,
} from '../../../data/achievements/achievements.slice';
import { selectInsightsInterest } from '../../../data/insights/insights.selectors';
import { payIdSlice } from '../../../data/pay-id/pay-id.slice';
import { selectActiveReferralCampaign } from '../../../data/referral/referral-campaign.selectors';
import { ActionTileComponent } from '../../../design-system/display/action-tile/action-tile.component';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { BarGraphComponent } from '../../../design-system/display/bar-graph/bar-graph.component';
import { CallOutTileComponent } from '../../../design-system/display/call-out-tile/call-out-tile.component';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { stepsText } from './steps-text';
import { TaskDestinationsService } from './task-destinations.service';

const { campaignReferral, essentials, kickstartSavings } = AchievementCategoryIds;

/** The tasks of one group; each leads to where it is done. */
@Component({
  selector: 'page-achievement-tasks',
  hostDirectives: [HideTabBarDirective],
  imports: [
    ActionTileComponent,
    AlertTileComponent,
    BarGraphComponent,
    CallOutTileComponent,
    IconComponent,
    ImgComponent,
    InAppLoaderDirective,
    PageComponent,
    SkeletonComponent,
  ],
  templateUrl: './achievement-tasks.page.html',
  styleUrl: './achievement-tasks.page.scss',
})
export class AchievementTasksPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly achievementActionService = inject(AchievementActionService);
  protected readonly destinations = inject(TaskDestinationsService);

  /**
   * With requireSync the subject must emit at the moment of subscribing, or toSignal throws; in
   * return the signal has no extra undefined from the time before a first value.
   */
  private readonly categoryId = toSignal(
    this.achievementActionService.currentCategoryIdSelection$,
    { requireSync: true },
  );
  private readonly categories = this.store.selectSignal(selectAchievements);
  /**
   * Undefined while the achievements are not loaded, and also when none of them has the selected
   * id, so whatever builds on it must cope with both.
   */
  protected readonly category = computed(() =>
    this.categories().find(({ categoryId }) => categoryId === this.categoryId()),
  );
  /**
   * These two feed hasFailed, which does not look at category(). It therefore tells of a failure
   * only where category() is undefined as well.
   */
  private readonly responded = this.store.selectSignal(selectAchievementsResponded);
  private readonly loading = this.store.selectSignal(selectAchievementsGetting);
  /** A link may also name a group that this customer does not have. */
  protected readonly hasFailed = computed(() => this.responded() && !this.loading());
  /**
   * Compares the selected id and not the loaded category, so it already holds before the
   * achievements arrive.
   */
  protected readonly isReferral = computed(() => this.categoryId() === campaignReferral);
  protected readonly isSavings = computed(() => this.categoryId() === kickstartSavings);

  /**
   * The list belongs to the store, so toSorted makes a sorted copy where sort would reorder the
   * state itself. Priorities 3, 1, 2 come out as 1, 2, 3.
   */
  private readonly tasks = computed(() =>
    (this.category()?.achievements ?? []).toSorted((a, b) => a.priority - b.priority),
  );
  protected readonly toDo = computed(() => this.tasks().filter((task) => !task.hasBeenAchieved));
  protected readonly done = computed(() => this.tasks().filter((task) => task.hasBeenAchieved));
  /**
   * Counts come from the same mapping that the category page uses for its tiles, so both show
   * equal numbers. The unit matters only while nothing is done: 0 of 3 in the referral group asks
   * for the plural of "purchase", while 1 of 3 reads "1 of 3 done" in any group.
   */
  protected readonly progress = computed(() => {
    const category = this.category();
    // The mapping works on lists, so the one category is wrapped and the first result taken.
    // Without a category there is no such result to rely on, and both counts fall back to 0.
    const [counts] = mapAchievementCategoryData(category && [category]);
    const { completedStepCount: done, totalStepCount: total } = counts ?? {
      completedStepCount: 0,
      totalStepCount: 0,
    };
    return {
      done,
      total,
      isComplete: done >= total,
      text: stepsText(done, total, this.isReferral() ? 'purchase' : 'step'),
    };
  });

  private readonly campaign = this.store.selectSignal(selectActiveReferralCampaign);
  /**
   * Empty when there is no campaign or its count is missing or 0. With a count of 5 and an amount
   * of 10 it promises $10 for every friend who makes 5 eligible purchases.
   */
  protected readonly referAFriend = computed(() => {
    const { hurdle, referrerAmount } = this.campaign() ?? {};
    const count = hurdle?.params?.count;
    return count
      ? `You'll earn $${referrerAmount?.amount} for every friend you refer who makes ${count} eligible card purchases within 30 days.`
      : '';
  });

  /** The sheet with the numbers of the account waits for its PayID. */
  protected readonly payIdLoading = this.store.selectSignal(
    payIdSlice.selectAliasAvailabilityLoading,
  );

  private readonly interest = this.store.selectSignal(selectInsightsInterest);

  constructor() {
    this.load();
    // Runs again whenever the interest, the open tasks or the selection changes, because these may
    // arrive in any order. The amount and the tasks are read ahead of the condition, so they are
    // tracked even when it fails.
    effect(() => {
      const amount = this.interest()?.activationAmount;
      const isToDo = this.toDo().some(
        ({ achievementId }) => achievementId === ToDoTileId.depositIntoSaveAccount,
      );
      if (this.isSavings() && amount && isToDo) {
        // The reads inside nameDeposit are kept out of the effect's dependencies, as is anything
        // that the dispatch reads on its way.
        untracked(() => this.nameDeposit(amount));
      }
    });
  }

  protected load(force = false): void {
    this.achievementActionService.getAchievementsAndReferral(force);
  }

  protected offerToTickOff({ achievementId }: Achievement): void {
    void this.actionSheetService.create({
      actionSheetId: 'mark-task-as-done',
      title: 'Options',
      hideTitle: true,
      items: [
        {
          text: 'Mark task as done',
          value: '',
          // The category is read when the item is tapped, not when the sheet is built.
          handler: () =>
            this.achievementActionService.completeAchievement(
              achievementId,
              this.categoryId()!,
              true,
            ),
        },
      ],
    });
  }

  /**
   * The page follows the subject, so a new value swaps the group in place without any navigation.
   */
  protected showEssentials(): void {
    this.achievementActionService.currentCategoryIdSelection$.next(essentials);
  }

  protected openReferral(): void {
    void this.routingService.navigateForward(PageKey.ReferralCampaignPage);
  }

  protected openSaveAccount(): void {
    void this.routingService.navigateForward(PageKey.AccountProductsListPage);
  }

  private nameDeposit(amount: number): void {
    const tileSubtitle = `Deposit $${amount} into your Spend, Bills or Save accounts per month`;
    // The dispatch changes the tasks, which wakes the effect again. Once a tile to do carries this
    // very text the method stops here, and that ends the circle; a different amount gives a
    // different text and passes.
    if (this.toDo().some((task) => task.tileSubtitle === tileSubtitle)) {
      return;
    }
    this.store.dispatch(
      AchievementsActions.updateAchievementTileText({
        payload: {
          achievementId: ToDoTileId.depositIntoSaveAccount,
          categoryIdSelection: kickstartSavings,
          tileHeader: 'Activate your bonus interest',
          tileSubtitle,
        },
      }),
    );
  }
}
