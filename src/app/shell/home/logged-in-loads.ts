import { EnvironmentInjector, inject, runInInjectionContext } from '@angular/core';
import { Store } from '@ngrx/store';
import { map, merge, type Observable, take, takeWhile, timer } from 'rxjs';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { authSlice } from '../../core/store/auth.slice';
import { AccountsActions } from '../../data/accounts/accounts.actions';
import { ContactsActions } from '../../data/contacts/contacts.slice';
import { AppleWalletService } from '../../data/cards/apple-wallet.service';
import { GoogleWalletProvisioningService } from '../../data/cards/google-wallet-provisioning.service';
import { BillActions, SpottedBillsActions } from '../../data/bills/bills.actions';
import { CardsActions } from '../../data/cards/cards.actions';
import { CustomerDetailsActions } from '../../data/customer/customer-details.actions';
import { customerDetailsSlice } from '../../data/customer/customer-details.slice';
import { CustomerPreferencesActions } from '../../data/customer/customer-preferences.actions';
import { selectCustomerPreferencesReady } from '../../data/customer/customer-preferences.selectors';
import { PayCycleStore } from '../../data/pay-cycle/pay-cycle.store';
import { AchievementActionService } from '../../data/achievements/achievement-action.service';
import { PromotionsActions } from '../../data/promotions/promotions.slice';
import { MoneySystemPreferencesStore } from '../../data/set-aside/money-system-preferences.store';
import { ProductsActions } from '../../data/products/products.slice';
import { SharedAccountsActions } from '../../data/shared-accounts/shared-accounts.slice';
import { ProfileActions, selectIsTfnSupplied } from '../../data/tax-file-number/profile.slice';
import { UnfinishedSwitchService } from '../../data/scheduled-payments/unfinished-switch.service';
import { InsightsActions } from '../../data/insights/insights.actions';
import { homeCanStand$, loadInsights, loadPeriods } from '../../data/insights/load-insights';
import { ChatActions } from '../../data/chat/chat.slice';
import { loadReferralCampaign } from '../../data/referral/load-referral-campaign';
import { ChatLauncher } from './chat-launcher';

/**
 * What the dashboard shows first, loaded once per log-in before it opens. The functions run in an injection
 * context, when the customer's feature flags are known. Each one holds up the balance: what can wait a
 * second belongs to the `laterLoads`.
 */
export const firstLoads: (() => void)[] = [
  // No request: the first page that opens already asks which cards the phone's wallet can take.
  () => {
    void inject(AppleWalletService).init();
    void inject(GoogleWalletProvisioningService).init();
  },
  () => {
    inject(Store).dispatch(CustomerPreferencesActions.getCustomerPreferences());
    inject(Store).dispatch(CustomerDetailsActions.getCustomerFinancialCrimeStatus());
  },
  () => {
    // The summary is quick: there is a list to look at while the rest arrives.
    inject(Store).dispatch(AccountsActions.getAccountsSummary());
    inject(Store).dispatch(AccountsActions.getAllAccounts());
  },
  loadInsights,
  // The to-dos wait for them.
  () => inject(AchievementActionService).getAchievementsAndReferral(),
  () => inject(Store).dispatch(CustomerDetailsActions.getCustomerDetails()),
];

/**
 * Everything else that is loaded once per log-in, as soon as the first page has opened. Each feature adds a
 * function that asks for its data:
 *
 *     () => inject(Store).dispatch(PlantsActions.getPlants()),
 */
const laterLoads: (() => void)[] = [
  loadPeriods,
  () => inject(PayCycleStore).getPayCycles(),
  () => inject(Store).dispatch(InsightsActions.getInsightsInterest()),
  () => inject(Store).dispatch(CardsActions.getCards()),
  () => inject(Store).dispatch(ContactsActions.getAllContacts()),
  () => inject(Store).dispatch(AccountsActions.getSavingsGoals()),
  () => inject(Store).dispatch(SharedAccountsActions.getInvitations()),
  () => inject(MoneySystemPreferencesStore).getMoneySystemPreferences(),
  () => inject(Store).dispatch(BillActions.getBills()),
  () => inject(Store).dispatch(SpottedBillsActions.getSpottedBills()),
  () => inject(Store).dispatch(ProductsActions.getProducts()),
  () => {
    if (inject(FeatureFlagService).isFeatureEnabled('minimumBalance')) {
      inject(Store).dispatch(AccountsActions.getMinimumBalanceAlerts());
    }
  },
  // Where no answer comes, the next log-in asks; until then the number may be given again.
  () => {
    if (!inject(Store).selectSignal(selectIsTfnSupplied)()) {
      inject(Store).dispatch(ProfileActions.getTfnStatus());
    }
  },
  loadReferralCampaign,
  () => inject(Store).dispatch(PromotionsActions.getPromotion()),
  () => {
    inject(ChatLauncher);
    if (inject(FeatureFlagService).isFeatureEnabled('chat', true)) {
      inject(Store).dispatch(ChatActions.getChatHash());
    }
  },
  () => void inject(UnfinishedSwitchService).tell(),
];

/** Milliseconds from one of them to the next: the page that has just opened is to stay smooth. */
const pause = 20;

export function startLaterLoads(): void {
  const injector = inject(EnvironmentInjector);
  const authenticated = inject(Store).selectSignal(authSlice.selectAuthenticated);
  timer(0, pause)
    .pipe(takeWhile(authenticated), take(laterLoads.length))
    .subscribe((index) => runInInjectionContext(injector, laterLoads[index]));
}

/** Milliseconds after which a log-in goes on without what is not needed. */
const patience = 5000;

/** What must be there before the dashboard is shown; the other loads may still be on their way. */
export const loggedInConditions: (() => Observable<unknown>)[] = [
  () => inject(Store).select(authSlice.selectAuthenticated),
  () => inject(FeatureFlagService).identityFeatureFlagsInitialised$,
  // The dashboard can do without them: it follows when they come.
  () =>
    merge(
      inject(Store).select(selectCustomerPreferencesReady),
      timer(patience).pipe(map(() => true)),
    ),
  homeCanStand$,
  // It decides whether the customer may go there at all.
  () => inject(Store).select(customerDetailsSlice.selectFinancialCrimeResponded),
];
