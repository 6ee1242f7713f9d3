/*
 * Pairs the error selector of a load with the action that repeats it, so that home can ask again
 * for what failed. retryFailedLoads reads the errors from the store and dispatches the action of
 * each pair whose error is truthy; the other loads are left alone. A further load needs only
 * another pair in the table.
 */
import { type Action, Store } from '@ngrx/store';
import { AccountsActions } from '../../data/accounts/accounts.actions';
import { selectAccountsLoadError } from '../../data/accounts/accounts.selectors';
import { AchievementsActions } from '../../data/achievements/achievements.actions';
import { selectAchievementsGetError } from '../../data/achievements/achievements.slice';
import { SpottedBillsActions } from '../../data/bills/bills.actions';
import { spottedBillsSlice } from '../../data/bills/spotted-bills.slice';
import { CardsActions } from '../../data/cards/cards.actions';
import { selectCardsLoadError } from '../../data/cards/cards.selectors';
import { CustomerPreferencesActions } from '../../data/customer/customer-preferences.actions';
import { selectCustomerPreferencesGettingError } from '../../data/customer/customer-preferences.selectors';
import { AnnouncementsActions, announcementsSlice } from '../../data/insights/announcements.slice';
import { InsightsActions } from '../../data/insights/insights.actions';
import { insightsSlice } from '../../data/insights/insights.slice';

/** Each load that home relies on, by its error. The modules that show figures see to their own. */
const loads: [error: (state: object) => unknown, load: Action][] = [
  [insightsSlice.selectInsightsError, InsightsActions.getInsights()],
  [insightsSlice.selectInsightsInterestError, InsightsActions.getInsightsInterest()],
  [selectAccountsLoadError, AccountsActions.getAllAccounts()],
  [
    selectCustomerPreferencesGettingError,
    CustomerPreferencesActions.getCustomerPreferences({ forceGet: true }),
  ],
  [selectCardsLoadError, CardsActions.getCards()],
  [spottedBillsSlice.selectSpottedBillsApiError, SpottedBillsActions.getSpottedBills()],
  [selectAchievementsGetError, AchievementsActions.getAchievements()],
  [announcementsSlice.selectAnnouncementError, AnnouncementsActions.getAnnouncements()],
];

/** Asks again for all that nobody could bring. */
export function retryFailedLoads(store: Store): void {
  // filter goes through the whole table before the first dispatch, so an action that clears or
  // sets an error cannot change which others are sent. With errors for accounts and cards alone,
  // getAllAccounts goes out first and then getCards.
  loads
    .filter(([error]) => store.selectSignal(error)())
    .forEach(([, load]) => store.dispatch(load));
}
