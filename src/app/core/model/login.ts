/** How the customer logs in on this device. With a "pin" they have proved who they are, and chosen no way yet. */
export const LoginMethod = { password: 'password', passkey: 'passkey', pin: 'pin' } as const;
export type LoginMethod = (typeof LoginMethod)[keyof typeof LoginMethod];

/** The two generations of the identity service. */
export const ProviderAlias = { haventec: 'v1', ping: 'v2' } as const;
export type ProviderAlias = (typeof ProviderAlias)[keyof typeof ProviderAlias];

export const LoginOptionId = {
  debitCard: 'DEBIT-CARD',
  callCenter: 'CALL-CENTRE',
  email: 'EMAIL-OTP',
  password: 'PASSWORD',
  passkey: 'PASSKEY',
} as const;
export type LoginOptionId = (typeof LoginOptionId)[keyof typeof LoginOptionId];

interface LoginOption {
  icon: string;
  id: LoginOptionId;
  text: string;
}

export const DebitCardLoginOption: LoginOption = {
  icon: 'card',
  id: LoginOptionId.debitCard,
  text: 'Use debit card',
};

export const PasswordLoginOption: LoginOption = {
  icon: 'key',
  id: LoginOptionId.password,
  text: 'Password',
};

export const OtpValidityText = {
  validForThree: 'Code is valid for 3 minutes.',
  validForFive: 'Code is valid for 5 minutes.',
} as const;
export type OtpValidityText = (typeof OtpValidityText)[keyof typeof OtpValidityText];
