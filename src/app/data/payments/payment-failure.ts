import { DefaultErrorMessage } from '../../core/errors/default-texts';
import type { ErrorText } from '../../core/errors/error-code-message';
import type { DialogData } from '../../core/overlays/dialog-data';
import { PaymentDialog } from './payment-dialogs';
import type { PaymentOutcome } from './payment-outcome';

/** What the actions tell of a payment that isn't known to be made: how it ended, and the text about it. */
export interface PaymentFailure<Text = string> {
  status: Exclude<PaymentOutcome['status'], 'sent'>;
  payload: Text;
}

/** From what the `errorAction` of a loading page is given. */
export function failureOf(error: unknown): PaymentFailure<string | ErrorText> {
  if (error instanceof Error) {
    // What the payment lacked is our own mistake, and nothing was sent.
    return { status: 'refused', payload: DefaultErrorMessage };
  }
  // Without a failure it has gone out, and the page that was to tell it has not opened.
  return typeof error === 'string'
    ? { status: 'unknown', payload: error }
    : (error as PaymentFailure<string | ErrorText>);
}

/**
 * What to tell of money that may have left: the customer must not return to a page that would send it again, but see
 * where it would be if it had arrived. Null when nothing was paid, and they can try again.
 */
export function dialogIfMade(
  { status }: Pick<PaymentFailure, 'status'>,
  unconfirmed: DialogData,
): DialogData | null {
  switch (status) {
    case 'cancelled':
    case 'refused':
      return null;
    case 'onItsWay':
      return PaymentDialog.paymentPendingDialog;
    case 'unknown':
      return unconfirmed;
  }
}
