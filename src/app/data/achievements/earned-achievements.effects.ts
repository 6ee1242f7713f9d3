/*
 * Ticks off set-up tasks when an action shows that the customer has done one. A table pairs an
 * action, and where needed a condition on its payload, with a task and its categories. The single
 * effect runs each action through the whole table and calls completeAchievement once per category
 * of each matching row. Nothing here remembers what was reported, so a repeated action leads to a
 * repeated call.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { tap } from 'rxjs';
import { type ActionMatch, matchesAction } from '../../core/store/action-match';
import { AccountsActions } from '../accounts/accounts.actions';
import { BillActions, SpottedBillsActions } from '../bills/bills.actions';
import { CardsActions } from '../cards/cards.actions';
import type { PartialAppPreferences } from '../customer/customer-preferences';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { ExternalBanksActions } from '../external-banks/external-banks.actions';
import type { InsightsInterest } from '../insights/insights';
import { InsightsActions } from '../insights/insights.actions';
import { PayIdActions } from '../pay-id/pay-id.slice';
import { AchievementActionService } from './achievement-action.service';
import { AchievementCategoryIds, ToDoTileId } from './achievements';

const { essentials, kickstartSavings, maximiseMoney } = AchievementCategoryIds;

interface Earned extends ActionMatch {
  task: ToDoTileId;
  /**
   * The order counts: completeAchievement is called for the first category first, and in the spec
   * a savings goal ends up under kickstartSavings alone, though maximiseMoney is named too.
   */
  categories: AchievementCategoryIds[];
}

/** Signal stores have no actions: they call `completeAchievement` themselves. */
const earned: Earned[] = [
  { by: PayIdActions.createPayIdSuccess, task: ToDoTileId.setUpPayId, categories: [essentials] },
  ...[CardsActions.addApplePaymentPassSuccess, CardsActions.addCardToGoogleWalletSuccess].map(
    (by) => ({ by, task: ToDoTileId.setUpDigitalWallet, categories: [essentials] }),
  ),
  {
    // The customer has put it there outside the app.
    by: CardsActions.checkCardInAppleWalletComplete,
    // The check itself is no deed; only a card that can no longer be added counts as one already
    // in the wallet.
    when: ({ canBeAddedToAppleWallet }: { canBeAddedToAppleWallet: boolean }) =>
      !canBeAddedToAppleWallet,
    task: ToDoTileId.setUpDigitalWallet,
    categories: [essentials],
  },
  { by: CardsActions.activateCardSuccess, task: ToDoTileId.activateCard, categories: [essentials] },
  {
    by: ExternalBanksActions.connectExternalAccountsSuccess,
    task: ToDoTileId.connectExternalAccounts,
    categories: [essentials],
  },
  {
    by: CustomerPreferencesActions.setPartialAppPreferences,
    // Tests for the key and not its value, so other preferences saved through the same action earn
    // nothing here. A payload with both accountList and dashboard matches two rows and earns both
    // tasks.
    when: (payload: PartialAppPreferences) => 'accountList' in payload,
    task: ToDoTileId.reorderAccounts,
    categories: [essentials],
  },
  {
    by: CustomerPreferencesActions.setPartialAppPreferences,
    when: (payload: PartialAppPreferences) => 'dashboard' in payload,
    task: ToDoTileId.customiseHomeScreen,
    categories: [essentials],
  },
  {
    by: InsightsActions.getInsightsInterestSuccess,
    // Compared with true, so a missing or null value earns nothing.
    when: ({ bonusInterestActivated }: InsightsInterest) => bonusInterestActivated === true,
    task: ToDoTileId.depositIntoSaveAccount,
    categories: [kickstartSavings],
  },
  {
    by: AccountsActions.createSavingsGoalSuccess,
    task: ToDoTileId.setSavingsTarget,
    categories: [kickstartSavings, maximiseMoney],
  },
  {
    by: AccountsActions.renameAccountSuccess,
    task: ToDoTileId.renameSaveAccount,
    categories: [kickstartSavings],
  },
  { by: BillActions.createBillSuccess, task: ToDoTileId.trackBills, categories: [maximiseMoney] },
  {
    // Whatever the customer decided.
    by: SpottedBillsActions.processSpottedBillsSuccess,
    task: ToDoTileId.trackBills,
    categories: [maximiseMoney],
  },
  {
    by: AccountsActions.createMinimumBalanceAlertSuccess,
    task: ToDoTileId.setUpLowBalanceAlert,
    categories: [maximiseMoney],
  },
];

/** What customers do anyway ticks off the tasks of setting up the app. */
@Service()
export class EarnedAchievementsEffects {
  private readonly achievementActionService = inject(AchievementActionService);

  /**
   * tap passes each action on unchanged, so dispatch must stay false: otherwise every action would
   * be dispatched again, without end. filter rather than find lets one action earn several tasks.
   */
  readonly earn$ = createEffect(
    () =>
      inject(Actions).pipe(
        tap((action) =>
          earned
            .filter((entry) => matchesAction(entry, action))
            .forEach(({ task, categories }) =>
              categories.forEach((category) =>
                this.achievementActionService.completeAchievement(task, category),
              ),
            ),
        ),
      ),
    { dispatch: false },
  );
}
