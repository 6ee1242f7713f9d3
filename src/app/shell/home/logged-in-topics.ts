/*
 * Keeps the state of the logged-in area in two lists that have to agree: one registers slices and
 * effects, the other holds the actions that empty the slices. `provideLoggedInState` spreads the
 * providers into one environment, and its effect emits the whole reset list whenever a logout is
 * dispatched. A slice that is registered without a matching reset would keep one customer's data
 * in the store for the next; the spec beside it fails with the name of such a slice. The reset
 * actions are created once, when the module loads, and the same objects are dispatched at every
 * logout, so they cannot carry anything about a particular session.
 */
import { provideEffects } from '@ngrx/effects';
import { Action, provideState } from '@ngrx/store';
import { MfaLoginActions } from '../../core/store/mfa-login.actions';
import { StepUpActions, stepUpSlice } from '../../core/store/step-up.slice';
import { SurveyEffects } from '../../device/survicate.service';
import { AccountsActions } from '../../data/accounts/accounts.actions';
import { provideAccountsState } from '../../data/accounts/provide-accounts-state';
import { ContactsActions } from '../../data/contacts/contacts.slice';
import { provideContactsState } from '../../data/contacts/provide-contacts-state';
import { CardsActions } from '../../data/cards/cards.actions';
import { provideCardsState } from '../../data/cards/provide-cards-state';
import { CustomerDetailsActions } from '../../data/customer/customer-details.actions';
import { CustomerPreferencesActions } from '../../data/customer/customer-preferences.actions';
import { provideCustomerState } from '../../data/customer/provide-customer-state';
import { provideProductsState } from '../../data/products/provide-products-state';
import { ProductsActions } from '../../data/products/products.slice';
import { OccupationActions } from '../../data/reference-data/occupation.slice';
import { provideReferenceDataState } from '../../data/reference-data/provide-reference-data-state';
import { ReferenceDataActions } from '../../data/reference-data/reference-data.slice';
import { AnnouncementsActions } from '../../data/insights/announcements.slice';
import { InsightsActions } from '../../data/insights/insights.actions';
import { provideInsightsState } from '../../data/insights/provide-insights-state';
import { PayIdActions } from '../../data/pay-id/pay-id.slice';
import { providePayIdState } from '../../data/pay-id/provide-pay-id-state';
import { EarlierPaymentActions } from '../../data/earlier-payment/payment.actions';
import { providePaymentState } from '../../data/earlier-payment/provide-payment-state';
import { FollowPayCycleEffects } from '../../data/pay-cycle/follow-pay-cycle.effects';
import { provideOtpState } from '../../data/security-code/provide-otp-state';
import { provideSharedAccountsState } from '../../data/shared-accounts/provide-shared-accounts-state';
import { SharedAccountsActions } from '../../data/shared-accounts/shared-accounts.slice';
import { ProfileActions } from '../../data/tax-file-number/profile.slice';
import { provideProfileState } from '../../data/tax-file-number/provide-profile-state';
import { EditScheduledPaymentActions } from '../../data/scheduled-payments/edit-scheduled-payment.slice';
import { provideScheduledPaymentsState } from '../../data/scheduled-payments/provide-scheduled-payments-state';
import { ScheduledPaymentsActions } from '../../data/scheduled-payments/scheduled-payments.actions';
import { PayToActions } from '../../data/pay-to/pay-to.actions';
import { providePayToState } from '../../data/pay-to/provide-pay-to-state';
import { provideTransfersState } from '../../data/transfers/provide-transfers-state';
import { TransfersActions } from '../../data/transfers/transfers.actions';
import { provideTransactionsEffects } from '../../data/transactions/provide-transactions-effects';
import { AchievementsActions } from '../../data/achievements/achievements.actions';
import { provideAchievementsState } from '../../data/achievements/provide-achievements-state';
import { PromotionsActions } from '../../data/promotions/promotions.slice';
import { providePromotionsState } from '../../data/promotions/provide-promotions-state';
import { provideReferralCampaignState } from '../../data/referral/provide-referral-campaign-state';
import { ReferralCampaignActions } from '../../data/referral/referral-campaign.slice';
import { BillActions, SpottedBillsActions } from '../../data/bills/bills.actions';
import { provideBillsState } from '../../data/bills/provide-bills-state';
import { MerchantsActions } from '../../data/merchants/merchants.slice';
import { provideMerchantsState } from '../../data/merchants/provide-merchants-state';
import { SpendingFootprintActions } from '../../data/merchants/spending-footprint.slice';
import { provideNotificationsEffects } from '../../data/notifications/provide-notifications-effects';
import { ExternalBanksActions } from '../../data/external-banks/external-banks.actions';
import { provideExternalBanksState } from '../../data/external-banks/provide-external-banks-state';
import { OpenBankingActions } from '../../data/open-banking/open-banking.slice';
import { provideOpenBankingState } from '../../data/open-banking/provide-open-banking-state';
import { EmailVerificationActions } from '../../data/email-verification/email-verification.slice';
import { provideEmailVerificationState } from '../../data/email-verification/provide-email-verification-state';
import { FinancialCrimeActions } from '../../data/financial-crime/financial-crime.actions';
import { provideFinancialCrimeState } from '../../data/financial-crime/provide-financial-crime-state';
import { ChatActions } from '../../data/chat/chat.slice';
import { provideChatState } from '../../data/chat/provide-chat-state';
import { provideSecurityHubState } from '../../data/login-devices/provide-security-hub-state';
import { SecurityHubActions } from '../../data/login-devices/security-hub.slice';
import { OfferCallEffects } from '../../features/settings/public-widgets';
import { provideAuthState } from '../../features/auth/state/provide-auth-state';

// Two lists to which each topic with a slice adds a line.

/** What empties the slices. A logout dispatches them all. */
export const resets: Action[] = [
  StepUpActions.resetStepUpState(),
  MfaLoginActions.resetMfaLoginState(),
  AccountsActions.resetAccountState(),
  ContactsActions.resetContactState(),
  CardsActions.resetCardsState(),
  PayIdActions.resetPayIdState(),
  EarlierPaymentActions.resetPaymentState(),
  CustomerDetailsActions.resetCustomerDetailsState(),
  AchievementsActions.resetAchievements(),
  MerchantsActions.resetMerchants(),
  OpenBankingActions.resetOpenBankState(),
  ExternalBanksActions.resetExternalBanksState(),
  SpendingFootprintActions.resetSpendingFootprint(),
  BillActions.resetBillsState(),
  SpottedBillsActions.resetSpottedBillsState(),
  ReferralCampaignActions.resetReferralCampaign(),
  PromotionsActions.resetPromotions(),
  CustomerPreferencesActions.resetCustomerPreferencesState(),
  ReferenceDataActions.resetReferenceData(),
  OccupationActions.resetOccupations(),
  ProductsActions.resetProducts(),
  SharedAccountsActions.resetSharedAccountsState(),
  ProfileActions.resetProfile(),
  ScheduledPaymentsActions.resetScheduledPaymentState(),
  EditScheduledPaymentActions.resetEditScheduledPaymentState(),
  TransfersActions.resetTransferState(),
  PayToActions.resetPayToState(),
  InsightsActions.resetInsightsState(),
  AnnouncementsActions.resetAnnouncements(),
  ChatActions.resetChat(),
  EmailVerificationActions.resendVerificationEmailReset(),
  SecurityHubActions.resetSecurityHub(),
  FinancialCrimeActions.resetFinancialCrimeInLifeRefreshDetails(),
];

/**
 * A function, so that the providers are built when the environment is set up, whereas the resets
 * are plain objects made on import. Entries that register only effects, such as
 * `provideEffects(FollowPayCycleEffects)`, hold no slice and need no line among the resets. For an
 * entry with slices, one provider may need several resets: look at what it registers, not at the
 * number of lines. NgRx registers the entries in the order of this list, so an effect that acts as
 * soon as it is registered cannot count on a slice that stands further down. The logout effect is
 * added after all of them.
 */
export const provideTopics = () => [
  provideState(stepUpSlice),
  provideAuthState(),
  provideOtpState(),
  provideAccountsState(),
  provideTransactionsEffects(),
  provideContactsState(),
  provideCardsState(),
  providePayIdState(),
  providePaymentState(),
  provideCustomerState(),
  provideReferenceDataState(),
  provideProductsState(),
  provideSharedAccountsState(),
  provideProfileState(),
  provideScheduledPaymentsState(),
  provideTransfersState(),
  providePayToState(),
  provideInsightsState(),
  provideEffects(FollowPayCycleEffects),
  provideAchievementsState(),
  provideMerchantsState(),
  provideOpenBankingState(),
  provideExternalBanksState(),
  provideNotificationsEffects(),
  provideBillsState(),
  provideReferralCampaignState(),
  providePromotionsState(),
  provideChatState(),
  provideEmailVerificationState(),
  provideEffects(OfferCallEffects, SurveyEffects),
  provideSecurityHubState(),
  provideFinancialCrimeState(),
];
