/** The kinds of text field. Each has its keypad and decides which characters can be typed. */
export const InputType = {
  alphanumeric: 'alphanumeric',
  email: 'email',
  hidden: 'hidden',
  number: 'number',
  /** Digits only, as text: leading zeros stay. */
  numberOnly: 'numberOnly',
  numberPassword: 'numberPassword',
  password: 'password',
  tel: 'tel',
  text: 'text',
} as const;
export type InputType = (typeof InputType)[keyof typeof InputType];

/** What a length message counts, for the kinds that do not count "letters". */
export const inputTypeUnits: Partial<Record<InputType, string>> = {
  alphanumeric: 'characters',
  number: 'digits',
  numberOnly: 'digits',
  numberPassword: 'digits',
  password: 'characters',
  tel: 'digits',
};

export const InputMode = {
  decimal: 'decimal',
  email: 'email',
  emailTel: 'emailTel',
  none: 'none',
  numeric: 'numeric',
  search: 'search',
  tel: 'tel',
  text: 'text',
  url: 'url',
} as const;
export type InputMode = (typeof InputMode)[keyof typeof InputMode];

export const AutocompleteValue = {
  additionalName: 'additional-name',
  currentPassword: 'current-password',
  email: 'email',
  familyName: 'family-name',
  givenName: 'given-name',
  newPassword: 'new-password',
  off: 'off',
  on: 'on',
  oneTimeCode: 'one-time-code',
  username: 'username',
} as const;
export type AutocompleteValue = (typeof AutocompleteValue)[keyof typeof AutocompleteValue];

/** How a number is grouped while it is typed and where it is shown. */
export const NumberMaskKind = {
  Amount: 'amount',
  BSB: 'bsb',
  FourDigits: 'fourDigits',
  Generic: 'generic',
  MobileNumber: 'mobileNumber',
  ShortPhoneNumber: 'shortPhoneNumber',
  ThreeDigits: 'ThreeDigits',
  UserName: 'userName',
  AccountNumber: 'accountNumber',
} as const;
export type NumberMaskKind = (typeof NumberMaskKind)[keyof typeof NumberMaskKind];

const emailAtom = "[a-z0-9!#$%&'*+/=?^_`{|}~-]+";
const emailQuoted = /"(?:[\x01-\x08\x0b\x0c\x0e-\x1f!#-[\]-\x7f]|\\[\x01-\x09\x0b\x0c\x0e-\x7f])*"/
  .source;
const domainLabel = '[a-z0-9](?:[a-z0-9-]*[a-z0-9])?';

export const EmailPattern = new RegExp(
  `^(?:${emailAtom}(?:\\.${emailAtom})*|${emailQuoted})@(?:${domainLabel}\\.)+${domainLabel}$`,
  'i',
);
