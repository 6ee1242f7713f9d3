/*
 * Maps error codes of the back end to the app's own wording. A failure's code is looked up here
 * first, and a hit wins over the caller's fallback and the reply's message. Since an entry is
 * either plain text or a header with a message, users of the table must handle both shapes.
 */
import { IdentityErrorCode, PaymentLookupErrorCode } from './error-codes';

/**
 * Where only a string fits, getTextErrorMessageByCode joins the two parts with a space, as in
 * "Mobile number This mobile number is already in use. ...".
 */
export interface ErrorText {
  header: string;
  message: string;
}

/**
 * A caller's own table of this type replaces ErrorCodeMessage for that lookup; the two are not
 * merged.
 */
export type ErrorTexts = Record<string, string | ErrorText | undefined>;

/** The app's own words for codes of the back end. Other codes keep the back end's message. */
export const ErrorCodeMessage: ErrorTexts = {
  [IdentityErrorCode.passwordTooManyAttempts]:
    'Too many login attempts, please reset your password.',
  [IdentityErrorCode.pairedDeviceLimitExceeded]:
    "We register your devices for security and you've reached the limit. Call us to for help to log in.",
  [IdentityErrorCode.fido2DeviceLimitExceeded]:
    "You've reached the registered passkey limit. Call us to remove a passkey and add a passkey on this device.",
  'CXE_CUSTOMER-USER_ALREADY_REGISTERED': {
    header: 'Mobile number',
    message: 'This mobile number is already in use. Log in or try a different number.',
  },
  'AUTH-25000': {
    header: 'Security code',
    message: 'Too many wrong codes. Start again to get a new one.',
  },
  'AUTH-30011': {
    header: 'Security code',
    message: 'Check the code is correct, then try again.',
  },
  'AUTH-30012': {
    header: 'Security code',
    message: 'This code has expired. Request a new one, then try again.',
  },
  [PaymentLookupErrorCode.BsbDoesNotSupportNpp]: {
    header: "Couldn't make real-time payment",
    message:
      'We can still send it, but it will take 1-2 business days to be received. Select Send Money to continue.',
  },
  [PaymentLookupErrorCode.BsbNotFound]: "This isn't a valid BSB",
  [PaymentLookupErrorCode.PayIdNotFound]: "This isn't a valid PayID",
};
