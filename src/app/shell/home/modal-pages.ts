import type { ModalPageLoaders } from '../../core/overlays/modal-pages';

/** Sheets that other areas open by name: a line for each, in the order of their names. */
export const ModalPages: ModalPageLoaders = {
  AccountSelector: () =>
    import('../../design-system/display/selector-sheets/account-selector.page').then(
      (m) => m.AccountSelectorPage,
    ),
  ActionSheetManageContactPage: () =>
    import('../../design-system/display/contact-tile/manage-contact.page').then(
      (m) => m.ActionSheetPayeeDetailPage,
    ),
  BiometricsActionSheet: () =>
    import('../../features/settings/security/login-sheets/biometrics-action-sheet.page').then(
      (m) => m.BiometricsActionSheetPage,
    ),
  DateSelector: () =>
    import('../../design-system/display/selector-sheets/date-selector.page').then(
      (m) => m.DateSelectorPage,
    ),
  EnablePasskey: () =>
    import('../../features/settings/security/login-sheets/enable-passkey-action-sheet.page').then(
      (m) => m.EnablePasskeyActionSheetPage,
    ),
  FeatureRatingPage: () =>
    import('../../design-system/display/selector-sheets/feature-rating.component').then(
      (m) => m.FeatureRatingComponent,
    ),
  PasswordToPasskey: () =>
    import('../../features/settings/security/login-sheets/password-to-passkey.page').then(
      (m) => m.PasswordToPasskeyPage,
    ),
  PaymentLimitsPage: () =>
    import('../../features/transfers/limits/payment-limits.page').then((m) => m.PaymentLimitsPage),
  PaymentSelector: () =>
    import('../../features/send-money/entry/payment-selector.page').then(
      (m) => m.PaymentSelectorPage,
    ),
  SendMoneyContactSelector: () =>
    import('../../features/send-money/payees/contact-selector.component').then(
      (m) => m.ContactSelectorComponent,
    ),
  SendMoneyEntryPage: () =>
    import('../../features/send-money/entry/send-money-entry.page').then(
      (m) => m.SendMoneyEntryPage,
    ),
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
