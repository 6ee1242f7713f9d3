import { inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { map, merge, type Observable, timer } from 'rxjs';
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
import { ProductsActions } from '../../data/products/products.slice';
import { SharedAccountsActions } from '../../data/shared-accounts/shared-accounts.slice';
import { ProfileActions, selectIsTfnSupplied } from '../../data/tax-file-number/profile.slice';
import { homeCanStand$, loadInsights } from '../../data/insights/load-insights';
import { ChatActions } from '../../data/chat/chat.slice';
import { ChatLauncher } from './chat-launcher';
import { fetchPages } from './fetch-pages';
import { loadReferralCampaign } from '../../data/referral/load-referral-campaign';

/**
 * What is loaded once per log-in, before the dashboard: each feature adds a function that asks for its
 * data. They run in an injection context, when the customer's feature flags are known:
 *
 *     () => inject(Store).dispatch(PlantsActions.getPlants()),
 */
export const loggedInLoads: (() => void)[] = [
  () => {
    inject(Store).dispatch(CustomerPreferencesActions.getCustomerPreferences());
    inject(Store).dispatch(CustomerDetailsActions.getCustomerFinancialCrimeStatus());
    inject(Store).dispatch(CustomerDetailsActions.getCustomerDetails());
  },
  () => {
    // The summary is quick: there is a list to look at while the rest arrives.
    inject(Store).dispatch(AccountsActions.getAccountsSummary());
    inject(Store).dispatch(AccountsActions.getAllAccounts());
  },
  () => inject(Store).dispatch(ContactsActions.getAllContacts()),
  () => {
    void inject(AppleWalletService).init();
    void inject(GoogleWalletProvisioningService).init();
    inject(Store).dispatch(CardsActions.getCards());
  },
  () => inject(Store).dispatch(ProductsActions.getProducts()),
  () => inject(Store).dispatch(SharedAccountsActions.getInvitations()),
  () => inject(Store).dispatch(AccountsActions.getSavingsGoals()),
  () => {
    if (inject(FeatureFlagService).isFeatureEnabled('minimumBalance')) {
      inject(Store).dispatch(AccountsActions.getMinimumBalanceAlerts());
    }
  },
  () => {
    if (!inject(Store).selectSignal(selectIsTfnSupplied)()) {
      inject(Store).dispatch(ProfileActions.getTfnStatus());
    }
  },
  loadInsights,
  () => inject(PayCycleStore).getPayCycles(),
  fetchPages,
  loadReferralCampaign,
  () => {
    inject(Store).dispatch(BillActions.getBills());
    inject(Store).dispatch(SpottedBillsActions.getSpottedBills());
  },
  () => {
    inject(ChatLauncher);
    if (inject(FeatureFlagService).isFeatureEnabled('chat', true)) {
      inject(Store).dispatch(ChatActions.getChatHash());
    }
  },
];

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
