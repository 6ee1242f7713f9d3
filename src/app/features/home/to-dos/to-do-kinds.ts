/*
 * Maps the name of an action to the function that makes its kind, and holds those kinds that need
 * no file of their own. HomeToDosService calls each function once in an injection context and
 * keeps the result. From then on isAsked decides whether the app adds the to-do by itself, and
 * tile turns a record into what is shown. A kind without isAsked appears only when a record for it
 * is in the store. Keys must be in upper case, as the service looks records up that way.
 */
import { inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import {
  selectCustomerEmailVerified,
  selectCustomerFinancialCrime,
} from '../../../data/customer/customer-details.selectors';
import { EmailVerificationService } from '../../../data/email-verification/email-verification.service';
import type { HomeActionType } from '../../../data/insights/home-to-dos';
import { PayIdService } from '../../../data/pay-id/pay-id.service';
import { showFeatureUnavailable } from '../../../design-system/foundation/dialog/show-feature-unavailable';
import {
  activateCard,
  addToAppleWallet,
  addToGooglePay,
  confirmMailingAddress,
} from './card-to-dos';
import { fundAccount } from './fund-to-do';
import { enableNewPasskey, switchToPasskey, turnOnNotifications } from './settings-to-dos';
import type { ToDoKind } from './to-do-kind';
import { upgradeAndroid, upgradeIos, upgradeIosDevice } from './upgrade-to-dos';

/**
 * What can be asked of the customer, by the action's name; the back end's other ones are not shown. The page
 * that a new one leads to brings its entry: a function that runs in an injection context.
 */
export const toDoKinds: Partial<Record<HomeActionType, () => ToDoKind>> = {
  ACTIVATE_CARD_ACTION: activateCard,
  ACTIVE_PUSH_NOTIFICATIONS: turnOnNotifications,
  ADD_TO_APPLE_WALLET: addToAppleWallet,
  ADD_TO_GOOGLE_PAY: addToGooglePay,
  BONUS_INTEREST_ACTION: earnBonusInterest,
  CONFIRM_MAILING_ADDRESS_ACTION: confirmMailingAddress,
  FINANCIAL_CRIME: answerCheckup,
  FORCEUPGRADEANDROID: upgradeAndroid,
  FORCEUPGRADEIOS: upgradeIos,
  FORCEUPGRADEIOSDEVICE: upgradeIosDevice,
  FUND_ACTION: fundAccount,
  LINK_EXTERNAL_ACCOUNT_ACTION: connectAccounts,
  PASSWORD_TO_PASSKEY: switchToPasskey,
  PAY_ID_ACTION: setUpPayId,
  PING_MIGRATION: enableNewPasskey,
  VERIFY_EMAIL_ACTION: verifyEmail,
};

/**
 * Needs no services and has neither a link text nor an action: it only informs, and a tap does
 * nothing.
 */
function earnBonusInterest(): ToDoKind {
  return {
    isSetUpTask: true,
    // The amount comes from the record's metadata and is formatted each time the tile is made.
    tile: ({ actionMetadata }) => ({
      icon: 'promo-bonus',
      linkIcon: 'thumb-up',
      message: `To get bonus interest, put ${currencyHelpers.formatToCurrency(actionMetadata?.amount)} into any of your Moravel accounts by the end of the month.`,
    }),
  };
}

/** The bank asks again who the customer is. It goes as soon as the answers have arrived. */
function answerCheckup(): ToDoKind {
  const routingService = inject(RoutingService);
  // A signal, so the to-do appears and goes with the status in the store.
  const refresh = inject(Store).selectSignal(selectCustomerFinancialCrime);
  return {
    // Any other status, also a missing one, means that nothing is asked.
    isAsked: () => refresh().refreshStatus === 'in_progress',
    tile: () => ({
      cannotDismiss: true,
      icon: 'alert',
      linkText: 'Answer now',
      message:
        'Answer a quick checkup. For compliance, we need to ask a few questions about how you use your accounts.',
      // The tap only opens the consent page. The to-do stays listed until the status changes.
      action: () => void routingService.navigateForward(PageKey.FinancialCrimeExpressConsentPage),
    }),
  };
}

/**
 * Has no isAsked, so it waits for a record from the store.
 */
function connectAccounts(): ToDoKind {
  const featureFlagService = inject(FeatureFlagService);
  const dialogService = inject(DialogService);
  const routingService = inject(RoutingService);
  return {
    isSetUpTask: true,
    tile: () => ({
      icon: 'bank',
      linkText: 'Connect accounts',
      message: 'Connect your other accounts to see your money in the one place.',
      // The flag is read at the moment of the tap and not when the tile is made. When it is off,
      // the tile is still shown and the tap explains that the feature is unavailable.
      action: () =>
        void (featureFlagService.isFeatureEnabled('manageExternalAccountsEnabled', true)
          ? routingService.navigateForward(PageKey.ExternalBankOnboardingPage)
          : showFeatureUnavailable(dialogService)),
    }),
  };
}

/**
 * This one can be dismissed, unlike the e-mail one below.
 */
function setUpPayId(): ToDoKind {
  const payIdService = inject(PayIdService);
  return {
    isSetUpTask: true,
    // Asked of everyone. It leaves the list when it is dismissed or when the set-up tasks have
    // their own place.
    isAsked: () => true,
    tile: () => ({
      icon: 'device-mobile',
      linkText: 'Set up PayID',
      message: 'Get paid almost instantly using just your mobile or email address.',
      // The onboarding page is handed over as an argument; the PayID service does the navigating.
      action: () => void payIdService.navigateToPayIdDashboard(PageKey.PayIdOnboardingPage),
    }),
  };
}

/**
 * Asks for the e-mail address to be confirmed, and its tap sends the message again instead of
 * opening a page.
 */
function verifyEmail(): ToDoKind {
  const store = inject(Store);
  const featureFlagService = inject(FeatureFlagService);
  const emailVerificationService = inject(EmailVerificationService);
  const isVerified = store.selectSignal(selectCustomerEmailVerified);
  // A value kept on the device. Once it is truthy the to-do stays away, even if the address is not
  // verified yet.
  const wasSent = store.selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('hasDismissedVerifyEmailTodo'),
  );
  return {
    isSetUpTask: true,
    // All three must hold. For an address not verified, nothing stored and the flag on, it is
    // asked; either of the two signals turning true takes it away.
    isAsked: () =>
      !isVerified() && !wasSent() && featureFlagService.isFeatureEnabled('emailVerification'),
    // There is no cross, so the stored value above is not set through the list's own way of
    // dismissing.
    tile: () => ({
      cannotDismiss: true,
      icon: 'email',
      imageAltText: 'Verify Email',
      linkText: 'Verify email address',
      message: 'Check we have the right email for you',
      action: () => emailVerificationService.triggerResendEmailVerificationEmail(),
    }),
  };
}
