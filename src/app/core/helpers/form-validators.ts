import type { AbstractControl, AsyncValidatorFn, ValidatorFn } from '@angular/forms';
import { map, type Observable, of, take } from 'rxjs';
import {
  domesticPassportExpiry,
  expiryDate,
  internationalPassportExpiry,
  maxDate,
  minDate,
} from './date-validators';
import { emailHelpers, formHelpers, mobileHelpers } from './form-helpers';

/** Passes an empty value; otherwise the value must pass the test. */
const rule =
  (key: string, passes: (value: string) => boolean): ValidatorFn =>
  ({ value }) =>
    !value || passes(value) ? null : { [key]: { value } };

export const emailValidator = rule('email', emailHelpers.isValidEmail);
export const lowercaseValidator = rule('lowercase', (value) => /[a-z]/.test(value));
export const uppercaseValidator = rule('uppercase', (value) => /[A-Z]/.test(value));
export const numberValidator = rule('number', (value) => /\d/.test(value));
export const specialCharacterValidator = rule('specialcharacter', (value) =>
  /[^a-z\d]/i.test(value),
);

/** The answer of the back end's check of a PIN. */
export interface DateOfBirthResult {
  error?: unknown;
  isDob?: boolean;
}

export const formValidators = {
  /** For selects, where the empty text can be a choice. */
  requiredNotNull: ({ value }: AbstractControl) => (value === null ? { required: true } : null),
  nonAsciiCharacters: rule('nonAsciiCharacters', formHelpers.isAsciiOnly),
  mobileNumber: rule('mobileNumber', mobileHelpers.isValidMobileNumber),
  emailMobileNumber: rule(
    'emailMobileNumber',
    (value) => emailHelpers.isValidEmail(value) || mobileHelpers.isValidMobileNumber(value),
  ),
  name: rule('name', (value) => /^[a-z '-]+$/i.test(value)),

  amount: ({ value }: AbstractControl) =>
    formHelpers.isAmountInValidFormat(value) ? null : { amount: { value } },
  amountZero: ({ value }: AbstractControl) =>
    parseFloat(value) === 0 ? { amountZero: { value } } : null,
  /** An empty amount counts as 0. */
  maxAmount:
    (limit: unknown): ValidatorFn =>
    ({ value }) =>
      typeof limit === 'number' && Number(value) > limit ? { maxAmount: { value } } : null,
  minAmount:
    (limit: unknown): ValidatorFn =>
    ({ value }) =>
      typeof limit === 'number' && Number(value) < limit ? { minAmount: { value } } : null,

  pinRepeated: (size: number) =>
    rule('pinRepeated', (pin) => pin.length !== size || !/^(\d)\1+$/.test(pin)),
  pinSequence: (size: number) =>
    rule(
      'pinSequence',
      (pin) =>
        pin.length !== size || !['01234567890', '09876543210'].some((row) => row.includes(pin)),
    ),
  /**
   * Asks the back end whether a PIN is the customer's date of birth. `result$` must stay silent while
   * the check that `check` has started is running: its next value is taken as the answer.
   */
  dateOfBirth:
    (
      shouldCheck: () => boolean,
      check: (pin: string) => void,
      result$: Observable<DateOfBirthResult>,
    ): AsyncValidatorFn =>
    ({ value }) => {
      if (!shouldCheck()) {
        return of(null);
      }
      check(value);
      return result$.pipe(
        take(1),
        map(({ error, isDob }) =>
          error ? { asyncError: true } : isDob ? { dateOfBirth: { value } } : null,
        ),
      );
    },

  minDate,
  maxDate,
  expiryDate,
  domesticPassportExpiry,
  internationalPassportExpiry,
};
