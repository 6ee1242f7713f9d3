/** `Name` of the steps of send money. */
export const SendMoneyAnalyticsLabel = {
  entryPanelStartTransfer: '[Send Money] panel start transfer',
  entryPanelStartPayment: '[Send Money] panel start payment',
  amountFromModal: '[Send Money] amount page "from"',
  amountToModal: '[Send Money] amount page "to"',
  amountSwap: '[Send Money] swap button',
  amountSubmit: '[Send Money] amount page submit button',
  accountInternalSwap: '[Send Money] account swap initiated',
  accountInternalFrom: '[Send Money] "from" internal account',
  accountInternalTo: '[Send Money] "to" internal account',
  accountInternalToAutoSelected: '[Send Money] internal "to" prefill 2 acc',
  reviewFromModal: '[Send Money] review page "from" modal',
  reviewToModal: '[Send Money] review page "to" modal',
  reviewAmount: '[Send Money] review page "amount"',
  reviewDescription: '[Send Money] review page "description"',
  reviewReference: '[Send Money] review page "reference"',
  reviewSubmitScheduled: '[Send Money] review page submit schedule',
  reviewSubmitTransfer: '[Send Money] review page submit transfer',
  reviewScheduled: '[Send Money] review page scheduled',
  reviewRecurring: '[Send Money] review page recurring',
  completedTransfer: '[Send Money] transfer completed',
  completedTransferScheduled: '[Send Money] sched transfer completed',
  completedPayment: '[Send Money] payment completed',
  completedPaymentScheduled: '[Send Money] sched payment completed',
  completedPaymentNewContact: '[Send Money] pay new contact completed',
  completedPaymentNewContactScheduled: '[Send Money] sched pay new contact compl',
  completedBpay: '[Send Money] Bpay completed',
  completedBpayScheduled: '[Send Money] scheduled Bpay completed',
  searched: '[Send Money] account search clicked',
  newBpayContact: '[Send Money] new Bpay contact clicked',
  newBsbAccContact: '[Send Money] new BSB contact clicked',
  newPayIdContact: '[Send Money] new PayId contact clicked',
  toggleSaveContactEnabled: '[Send Money] Save new contact enabled',
  toggleSaveContactDisabled: '[Send Money] Save new contact disabled',
  promptCreateSpendAccountProductInfo: '[Send Money] Prompt spend product info',
  promptCreateSpendAccountGeneralTerms: '[Send Money] Prompt spend gen terms',
  promptCreateSpendAccountNavToCreate: '[Send Money] Prompt spend nav to create',
  promptCreateSpendAccountDismissed: '[Send Money] Prompt spend dismissed',
} as const;
/**
 * The union of the texts, not of the keys, so a parameter of this type takes '[Send Money] swap
 * button' and refuses 'amountSwap'; a new entry above joins it by itself. The texts stay within 40
 * characters, and '[Send Money] sched pay new contact compl' has exactly 40. Keep to that for a
 * text used as an action, because `trackAnonymousEvent` refuses longer ones outside the production
 * and staff builds. As a name passed to `trackButton`, a text is not measured and keeps its
 * brackets and capitals.
 */
export type SendMoneyAnalyticsLabel =
  (typeof SendMoneyAnalyticsLabel)[keyof typeof SendMoneyAnalyticsLabel];

/** `Name` of the way to the payment limits, and `Details` of where it began. */
export const PaymentLimitsAnalytics = {
  ViewPaymentLimitsButton: 'View payment limits button',
  /** With the change as JSON text in `Details`. */
  UpdatePaymentLimit: 'Update payment limit',
  navigateToPaymentLimitsFromSettings: 'Navigate to payment limits from settings',
  viewPaymentLimitsInSendMoney: 'View payment limits in send money',
} as const;

/**
 * Lacks the '[Send Money]' prefix of the step labels, so a report that filters on that prefix does
 * not count presses of this button. Changing the text splits its counts into an old and a new
 * name, as with the other texts here.
 */
export const PayButtonAnalyticsName = { PayButton: 'Pay navigation button' } as const;
