import type { AbstractControl } from '@angular/forms';
import { DefaultErrorMessage } from '../errors/default-texts';
import { EmailPattern } from '../model/input-kinds';

/** Error texts of a field by the key of the failed rule. */
export type ErrorTexts = Record<string, string>;

export const formHelpers = {
  defaultInputErrors: (label: string): ErrorTexts => ({
    asyncError: DefaultErrorMessage,
    required: `${label} is required`,
  }),

  getErrorMessage: (texts: ErrorTexts | null | undefined, key: string): string =>
    texts?.[key] || `${key} error`,

  inputErrors: (control: AbstractControl | null | undefined): string[] =>
    Object.keys(control?.errors ?? {}),

  /** Errors show only once the customer has changed the field and left it. */
  isInvalid: (control: AbstractControl | null | undefined): boolean =>
    !!control && control.invalid && control.dirty && control.touched,

  /** Dollars with at most two decimals, also half typed: "", "12." and ".5", but not ".". */
  isAmountInValidFormat: (value: unknown): boolean => /^(?!\.$)\d*(?:\.\d{0,2})?$/.test(`${value}`),

  isNumberInValidFormat: (value: unknown): boolean => /^\d+$/.test(`${value}`),

  /** Nothing but digits after the prefix. */
  isValidPhoneNumber: (text: string): boolean => /^(?:\+61|0)\d{9}$/.test(text),

  isLowerCase: (text: string): boolean => !/[A-Z]/.test(text),

  isAsciiOnly: (text: string): boolean => /^\p{ASCII}+$/u.test(text),
};

export const emailHelpers = {
  isValidEmail: (text: string): boolean => EmailPattern.test(text),
};

export const mobileHelpers = {
  /** 04 or +614 and eight digits, with any blanks, brackets and hyphens. */
  isValidMobileNumber: (text: string): boolean =>
    /^(?:0|\+61)4\d{8}$/.test(text.replace(/[\s()-]/g, '')),
};
