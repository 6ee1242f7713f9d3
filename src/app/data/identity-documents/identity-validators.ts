import type { ValidatorFn } from '@angular/forms';
import { isValidTin, validateMedicareNumber, validateTFN } from './identity-numbers';

/** One or two letters and seven digits, the form of an Australian passport. */
export const passportValidator: ValidatorFn = ({ value }) =>
  !value || /^[a-z]{1,2}\d{7}$/i.test(value) ? null : { passport: { value } };

export const medicareNumberValidator: ValidatorFn = ({ value }) =>
  !value || validateMedicareNumber(value) ? null : { medicareNumber: true };

export const invalidTfn: ValidatorFn = ({ value }) =>
  !value || validateTFN(value) ? null : { invalidTfn: { value } };

/** The country is an ISO 3166 code of three letters. */
export const invalidTin =
  (country: string): ValidatorFn =>
  ({ value }) =>
    !value || isValidTin(value, country) ? null : { invalidTin: { value } };
