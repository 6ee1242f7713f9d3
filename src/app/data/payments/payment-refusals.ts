import type { HttpErrorResponse } from '@angular/common/http';
import { DefaultErrorMessage, NothingSentMessage } from '../../core/errors/default-texts';
import type { ErrorText } from '../../core/errors/error-code-message';
import { PaymentErrorCode } from '../../core/errors/error-codes';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { IncompletePaymentMessage } from './payment-dialogs';

export interface PaymentRefusal {
  /** The back end's code, or the empty text. */
  code: string;
  /** For the customer. */
  message: string | ErrorText;
  /** The payee's bank takes no real-time payments: send it again by direct entry. */
  needsDirectEntry: boolean;
}

/** The phone's own no. */
const notSent = (message: string): PaymentRefusal => ({
  code: '',
  message,
  needsDirectEntry: false,
});
export const incompletePayment = notSent(IncompletePaymentMessage);
export const offlinePayment = notSent(NothingSentMessage);

/** Only a BSB account can be paid in another way. */
const noRealTimePayId =
  "This PayID's bank can't take instant payments at the moment. Please try again later, or pay to a BSB and account number.";

export function toRefusal(failed: unknown, isToBsb: boolean): PaymentRefusal {
  const code = httpErrorHelpers.getErrorCode(failed);
  const takesNoRealTime =
    code.toUpperCase() === PaymentErrorCode.specifiedNPPOverlayNotSupportedByRecipient;
  const message =
    (failed as HttpErrorResponse).status === 466
      ? DefaultErrorMessage // what asks for a code carries no text for people
      : takesNoRealTime && !isToBsb
        ? noRealTimePayId
        : httpErrorHelpers.getErrorMessageByCode(failed);
  return { code, message, needsDirectEntry: takesNoRealTime && isToBsb };
}
