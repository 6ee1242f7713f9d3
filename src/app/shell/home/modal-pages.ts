/*
 * Maps the name of a sheet to a function that imports its module and resolves to the component
 * class. Because the imports are dynamic, a sheet's code is loaded when its function is first
 * called, and the areas that open it need no static import of the feature it belongs to. The key
 * is what an opener uses; file and class may be named differently, so renaming a class touches
 * only its loader, while renaming a key affects those who open the sheet by it.
 */
import type { ModalPageLoaders } from '../../core/overlays/modal-pages';

/** Sheets that other areas open by name: a line for each, in the order of their names. */
export const ModalPages: ModalPageLoaders = {
  AboutOffsetAccountsPage: () =>
    import('../../features/accounts/home-loan/about-offset-accounts.page').then(
      (m) => m.AboutOffsetAccountsPage,
    ),
  // The key lacks the suffix of the class it yields, `AccountDetailsSharePage`. Searching the code
  // for the class name alone will therefore not find those who open the sheet by its key.
  AccountDetailsShare: () =>
    import('../../features/accounts/share-details/account-details-share.page').then(
      (m) => m.AccountDetailsSharePage,
    ),
  AccountOffsetsVisibilityPage: () =>
    import('../../features/accounts/home-loan/account-offsets-visibility.page').then(
      (m) => m.AccountOffsetsVisibilityPage,
    ),
  AccountSelector: () =>
    import('../../design-system/display/selector-sheets/account-selector.page').then(
      (m) => m.AccountSelectorPage,
    ),
  // Three names meet here: the key, the file `manage-contact.page` and the class
  // `ActionSheetPayeeDetailPage`. The class has to match the module's export, the key has to match
  // what openers pass.
  ActionSheetManageContactPage: () =>
    import('../../design-system/display/contact-tile/manage-contact.page').then(
      (m) => m.ActionSheetPayeeDetailPage,
    ),
  AddToWallet: () =>
    import('../../features/cards/wallets/add-to-wallet.page').then((m) => m.AddToWalletPage),
  BiometricsActionSheet: () =>
    import('../../features/settings/security/login-sheets/biometrics-action-sheet.page').then(
      (m) => m.BiometricsActionSheetPage,
    ),
  DateSelector: () =>
    import('../../design-system/display/selector-sheets/date-selector.page').then(
      (m) => m.DateSelectorPage,
    ),
  // `Default` is an ordinary key of this map that yields the general action sheet of the design
  // system; nothing in the map itself makes it a fallback for unknown names.
  Default: () =>
    import('../../design-system/foundation/action-sheet/action-sheet.page').then(
      (m) => m.ActionSheetPage,
    ),
  EnablePasskey: () =>
    import('../../features/settings/security/login-sheets/enable-passkey-action-sheet.page').then(
      (m) => m.EnablePasskeyActionSheetPage,
    ),
  // A loader may yield any component class that the module exports, not just one from a `.page`
  // file.
  FeatureRatingPage: () =>
    import('../../design-system/display/selector-sheets/feature-rating.component').then(
      (m) => m.FeatureRatingComponent,
    ),
  OffsetAccountBreakdown: () =>
    import('../../features/accounts/home-loan/offset-account-breakdown.page').then(
      (m) => m.OffsetAccountBreakdownPage,
    ),
  MBFinancialCrimeInLifeHalfwayModal: () =>
    import('../../features/identity/refresh/in-life-halfway.modal').then(
      (m) => m.MBFinancialCrimeInLifeHalfwayModal,
    ),
  MBFinancialCrimeInLifeNearEndModal: () =>
    import('../../features/identity/refresh/in-life-near-end.modal').then(
      (m) => m.MBFinancialCrimeInLifeNearEndModal,
    ),
  PasswordToPasskey: () =>
    import('../../features/settings/security/login-sheets/password-to-passkey.page').then(
      (m) => m.PasswordToPasskeyPage,
    ),
  PayCycleConfirmation: () =>
    import('../../features/pay-cycle/pay-cycle-confirmation.page').then(
      (m) => m.PayCycleConfirmationPage,
    ),
  PayCycleSetup: () =>
    import('../../features/pay-cycle/pay-cycle-setup.page').then((m) => m.PayCycleSetupPage),
  PaymentLimitsPage: () =>
    import('../../features/transfers/limits/payment-limits.page').then((m) => m.PaymentLimitsPage),
  PaymentSelector: () =>
    import('../../features/send-money/entry/payment-selector.page').then(
      (m) => m.PaymentSelectorPage,
    ),
  SavingsBonusRateAction: () =>
    import('../../features/rewards/bonus-rate/savings-bonus-rate-action.page').then(
      (m) => m.SavingsBonusRateActionPage,
    ),
  // The key says more than the class: `ContactSelectorComponent` comes from the send-money
  // feature, and the longer key tells it apart from the other selectors in this one flat list of
  // names.
  SendMoneyContactSelector: () =>
    import('../../features/send-money/payees/contact-selector.component').then(
      (m) => m.ContactSelectorComponent,
    ),
  SendMoneyEntryPage: () =>
    import('../../features/send-money/entry/send-money-entry.page').then(
      (m) => m.SendMoneyEntryPage,
    ),
  // Kept apart from the entry above although both lie in the same folder: each has its own import,
  // so opening one does not by itself request the other's module.
  SendMoneyNewContactEntryPage: () =>
    import('../../features/send-money/entry/send-money-new-contact-entry.page').then(
      (m) => m.SendMoneyNewContactEntryPage,
    ),
  Socials: () => import('../../features/settings/help/socials.page').then((m) => m.SocialsPage),
  TemporaryPaymentLimitsConfirmPage: () =>
    import('../../features/transfers/limits/temporary-payment-limits-confirm.page').then(
      (m) => m.TemporaryPaymentLimitsConfirmPage,
    ),
};
