import { emailHelpers, mobileHelpers } from '../../../core/helpers/form-helpers';
import { formatters } from '../../../core/helpers/formatters';

/** The email address, mobile number or user name in the form that the back end takes; else nothing. */
export function toIdentity(typed: string): string {
  if (emailHelpers.isValidEmail(typed)) {
    return typed;
  }
  if (mobileHelpers.isValidMobileNumber(typed)) {
    return formatters.formatMobileNumber(typed);
  }
  return /^\S+$/.test(typed) ? typed : '';
}
