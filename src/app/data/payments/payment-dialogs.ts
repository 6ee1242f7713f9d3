import { DefaultErrorMessage } from '../../core/errors/default-texts';
import type { DialogData } from '../../core/overlays/dialog-data';

const confirmation = (title: string): DialogData => ({ title, withButtons: false });

/** What is missing says nothing to the customer. */
export const IncompletePaymentMessage =
  'Payment aborted due to insufficient payment information. Please try again later.';

/** The bank keeps no id of a schedule: only its list tells whether the first try has arrived. */
export const UnconfirmedScheduleMessage =
  "We couldn't confirm this payment. Check your scheduled payments before you try again.";

export const UnconfirmedTransferMessage =
  "We couldn't confirm this transfer. Check your accounts before you try again.";

export const UnconfirmedPaymentMessage =
  "We couldn't confirm this payment. Check your transactions before you send it again.";

/** What the payment flows say when a payment, a bill or a payee is done, or is not. */
export const PaymentDialog = {
  PaymentLoadingText: {
    singlePayment: 'Transporting money...',
    schedulePayment: 'Scheduling payment...',
  },
  PaymentActionText: { singlePayment: 'Send money', schedulePayment: 'Schedule payment' },

  contactSavedDialog: confirmation('Contact saved'),
  genericErrorInfoDialog: {
    message: DefaultErrorMessage,
    type: 'info',
    withButtons: true,
  } satisfies DialogData,
  payeeExistsDialog: {
    message: 'This payee already exists in your payee list',
    type: 'info',
    withButtons: true,
  } satisfies DialogData,

  moneySentDialog: confirmation('Money sent'),
  paymentScheduledDialog: confirmation('Payment scheduled'),
  billPaidDialog: confirmation('Bill paid'),
  billScheduledDialog: confirmation('Bill scheduled'),
  paymentPendingDialog: {
    title: 'On its way',
    message:
      "Sorry it's taking a little longer than usual. We'll let you know if we can't send this payment.",
    type: 'pending',
  } satisfies DialogData,
  /** Nobody answered: the payment may have gone out. */
  paymentUnconfirmedDialog: {
    message: UnconfirmedPaymentMessage,
    type: 'info',
  } satisfies DialogData,
  /** The same of one that is to leave later; it belongs on the list of those. */
  scheduleUnconfirmedDialog: {
    message: UnconfirmedScheduleMessage,
    type: 'info',
  } satisfies DialogData,
  /** Of one between own accounts, on the earlier pages. */
  transferUnconfirmedDialog: {
    message: UnconfirmedTransferMessage,
    type: 'info',
  } satisfies DialogData,
  /** Another device was quicker. */
  scheduleChangedDialog: {
    title: 'This payment has changed',
    message: "It was changed or cancelled after you opened it. Here's what's scheduled now.",
    type: 'info',
  } satisfies DialogData,
  /** It was chosen before midnight. Nothing is paid on a day that the customer hasn't seen. */
  datePassedDialog: {
    title: 'Choose another date',
    message: "The date that you've chosen isn't in the future any more, so nothing was sent.",
    type: 'info',
    buttons: [{ text: 'OK' }],
  } satisfies DialogData,
  incomeSplitIssueDialog: {
    title: 'There was an issue splitting your income',
    message: 'Check your transfers. Some or all may not have gone through.',
    type: 'error',
  } satisfies DialogData,
};
