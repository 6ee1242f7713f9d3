import type { ModalPageLoaders } from '../../core/overlays/modal-pages';

/** Sheets that other areas open by name: a line for each, in the order of their names. */
export const ModalPages: ModalPageLoaders = {
  PaymentSelector: () =>
    import('../../features/send-money/entry/payment-selector.page').then(
      (m) => m.PaymentSelectorPage,
    ),
  SendMoneyEntryPage: () =>
    import('../../features/send-money/entry/send-money-entry.page').then(
      (m) => m.SendMoneyEntryPage,
    ),
  SendMoneyNewContactEntryPage: () =>
    import('../../features/send-money/entry/send-money-new-contact-entry.page').then(
      (m) => m.SendMoneyNewContactEntryPage,
    ),
};
