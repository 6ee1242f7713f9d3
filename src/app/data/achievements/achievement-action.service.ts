/*
 * Records which setup tasks the customer has finished and asks for the list of tasks. A completion
 * is not carried out at once but queued as a function, which runs when the customer's preferences
 * are loaded. It then looks for the task among the completed entries, saves the lengthened list,
 * reports the event and marks the tile as done. The outcome of an invitation goes through the same
 * queue, so both kinds of entry build on one list. Signals give the current store values at the
 * moment a queued function runs.
 */
import { computed, inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { isAfter, parseISO } from 'date-fns';
import {
  asapScheduler,
  BehaviorSubject,
  catchError,
  concatMap,
  filter,
  map,
  observeOn,
  of,
  Subject,
  take,
  takeUntil,
} from 'rxjs';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { AuthActions } from '../../core/store/auth.actions';
import { MoEngageEventName, MoEngageService } from '../../device/mo-engage.service';
import { AnalyticsEventType } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import type { Account } from '../accounts/account';
import type { AccountType } from '../accounts/accounts';
import { accountsFeature } from '../accounts/accounts.slice';
import { CustomerIdService } from '../customer/customer-id.service';
import { selectCustomerDetails } from '../customer/customer-details.selectors';
import type { CompletedAchievement } from '../customer/customer-preferences';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import {
  selectAchievementsPreferences,
  selectCustomerPreferencesGotten,
} from '../customer/customer-preferences.selectors';
import { ReferralCampaignActions } from '../referral/referral-campaign.slice';
import { AchievementCategoryIds, ToDoTileId } from './achievements';
import { AchievementsActions } from './achievements.actions';
import { achievementsSlice } from './achievements.slice';

/** Campaigns can follow these. */
const engagementEvents: Partial<Record<ToDoTileId, MoEngageEventName>> = {
  [ToDoTileId.activateCard]: MoEngageEventName.CARD_ACTIVATED,
  [ToDoTileId.setUpPayCycle]: MoEngageEventName.SETUP_PAYCYCLE,
  [ToDoTileId.setUpPayId]: MoEngageEventName.SETUP_PAY_ID,
};

/** The small tasks of setting up the app. Which are done lies in the customer's preferences. */
@Service()
export class AchievementActionService {
  private readonly store = inject(Store);
  private readonly customerIdService = inject(CustomerIdService);
  private readonly trackingService = inject(TrackingService);
  private readonly moEngageService = inject(MoEngageService);
  private readonly featureFlagService = inject(FeatureFlagService);

  private readonly preferences = this.store.selectSignal(selectAchievementsPreferences);
  private readonly gotten = this.store.selectSignal(achievementsSlice.selectAchievementsGotten);
  private readonly internalAccounts = this.store.selectSignal(
    accountsFeature.selectInternalAccounts,
  );
  private readonly userId = this.store.selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('userId'),
  );
  private readonly customer = this.store.selectSignal(selectCustomerDetails);
  /**
   * Carries functions rather than entries, so that the check for an existing entry and the new
   * list use the preferences as they are when the write runs, not when it was asked for.
   */
  private readonly writes = new Subject<() => void>();

  /** The tasks are for those who joined after a certain day. */
  readonly areForCustomer = computed(() => {
    // False while the customer's details have no creation date. Being computed from a signal, it
    // changes when they arrive.
    const { dateCreated } = this.customer();
    const since = this.featureFlagService.getFeatureFlagValue(
      'achievementsVisibilityTimestamp',
      '',
    );
    // Strictly after: a customer created at the very moment of the flag is not included.
    return !!dateCreated && isAfter(parseISO(dateCreated), parseISO(since));
  });

  /** The category whose tasks are shown. */
  readonly currentCategoryIdSelection$ = new BehaviorSubject<AchievementCategoryIds | null>(null);

  /**
   * `concatMap` keeps the writes in order and holds them back until the preferences are there;
   * `take(1)` lets each wait complete, or the next write would never start. `observeOn` moves a
   * write out of the code that asked for it. Inside a dispatch still being handled, NgRx would
   * queue the write's own dispatch, and the next write could read the list without the new entry.
   */
  constructor() {
    const logout$ = inject(Actions).pipe(ofType(AuthActions.logout));
    const loaded$ = this.store
      .select(selectCustomerPreferencesGotten)
      .pipe(filter(Boolean), take(1));
    // The list is saved whole: only once it is known, and each entry on top of the one before.
    this.writes
      .pipe(
        concatMap((write) =>
          loaded$.pipe(
            map(() => write),
            takeUntil(logout$),
          ),
        ),
        observeOn(asapScheduler),
        takeUntilDestroyed(),
      )
      .subscribe((write) => write());
    // The subject lives as long as the service, so the choice of one customer would otherwise
    // still be there for the next.
    logout$.pipe(takeUntilDestroyed()).subscribe(() => this.currentCategoryIdSelection$.next(null));
  }

  /** With the progress of the referral campaign, which counts as a category. */
  getAchievementsAndReferral(force = false): void {
    // A list already received is not fetched again unless the caller forces it, for example to
    // refresh.
    if (this.gotten() && !force) {
      return;
    }
    // The user's id comes with the customer's.
    this.customerIdService
      .getCustomerId()
      .pipe(catchError(() => of('')))
      .subscribe(() => {
        // Reached after a failed id request too, because `catchError` turns the failure into a
        // value. Without a user id only the referral progress is left out.
        const payload = this.userId();
        // A kept outcome makes the progress needless, since the mapping of the categories prefers
        // the outcome.
        if (payload && !this.isAchievementCompleted(AchievementCategoryIds.campaignReferral)) {
          this.store.dispatch(ReferralCampaignActions.getReferralCampaignProgress({ payload }));
        }
        // Dispatched after the progress request: the effect that handles this waits while that
        // progress is loading, and could go on without it in the other order.
        this.store.dispatch(AchievementsActions.getAchievements());
      });
  }

  /**
   * For signal stores and for what the customer ticks off by hand. Where a success is an action,
   * `EarnedAchievementsEffects` listens to that.
   */
  completeAchievement(
    achievementId: ToDoTileId,
    categoryIdSelection: AchievementCategoryIds,
    manuallyCompleted = false,
  ): void {
    // Nothing is checked before queueing. If the same task is completed twice in a row, the second
    // function finds the entry of the first, so the entry is added and the events are sent once.
    this.writes.next(() => {
      const payload = { achievementId, categoryIdSelection };
      if (!this.isAchievementCompleted(achievementId)) {
        this.add({ id: `${categoryIdSelection}.${achievementId}`, manuallyCompleted });
        this.trackingService.trackAnonymousEventV2(AnalyticsEventType.actionSuccess, {
          moravel_name: 'Achievement completed',
          moravel_value: achievementId,
        });
        // Undefined for tasks without a campaign event, which are then only tracked above.
        const event = engagementEvents[achievementId];
        if (event) {
          void this.moEngageService.trackEvent(event, { manual_override: manuallyCompleted });
        }
        if (achievementId === ToDoTileId.depositIntoSaveAccount) {
          this.store.dispatch(
            AchievementsActions.updateAchievementTileText({
              payload: {
                ...payload,
                tileHeader: 'Activate your bonus interest',
                tileSubtitle: 'Deposit into your Spend, Bills or Save account',
              },
            }),
          );
        }
      }
      // Outside the condition, so the tile also turns to done when the entry was there already but
      // the loaded list does not show it.
      this.store.dispatch(AchievementsActions.markTaskAsDone({ payload }));
    });
  }

  /** What became of the bonus for a customer who was invited. The first outcome stays. */
  keepReferral(details: CompletedAchievement['details']): void {
    // Stored without a category in front, unlike the tasks, because the mapping looks this entry
    // up by equality with the category's id.
    const id = AchievementCategoryIds.campaignReferral;
    this.writes.next(() => {
      if (!this.isAchievementCompleted(id)) {
        this.add({ id, details });
      }
    });
  }

  /** In any category: entries are named "category.achievement". */
  isAchievementCompleted(id: string): boolean {
    // Matches part of an entry's name, so a task is found without its category. No id may
    // therefore be contained in another one, or finishing one task would count for both.
    return this.preferences().completed.some((entry) => entry.id.includes(id));
  }

  /** Some tasks are about the account that the customer opened first. */
  getOldestAccount(type: AccountType): Account | null {
    // The lowest account number counts as the oldest. Comparing as numbers puts 9 before 10, which
    // comparing as text would not.
    const numberOf = ({ number }: Account) => Number(number);
    // `filter` returns a new array, so sorting in place leaves the store's array untouched. With
    // no account of the type, the first element is undefined and the result null.
    const [oldest] = this.internalAccounts()
      .filter((account) => account.type === type)
      .sort((a, b) => numberOf(a) - numberOf(b));
    return oldest ?? null;
  }

  /**
   * Call it only from a queued write: it sends the complete list, so running before the
   * preferences are loaded would leave out the earlier entries.
   */
  private add(entry: Omit<CompletedAchievement, 'timestamp'>): void {
    const timestamp = new Date().toISOString();
    const completed = [...this.preferences().completed, { ...entry, timestamp }];
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({
        payload: { achievements: { completed } },
      }),
    );
  }
}
