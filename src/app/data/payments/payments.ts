/** The rail that a payment travels on; it decides how long a description may be. */
export const SettlementSystem = {
  Internal: 0,
  DE: 1,
  NPP: 2,
  InternalTransfer: 3,
  BPay: 4,
} as const;
export type SettlementSystem = (typeof SettlementSystem)[keyof typeof SettlementSystem];

/** The longest description that each payment rail carries. */
export const paymentDescriptionMaxLength: Record<SettlementSystem, number> = {
  [SettlementSystem.Internal]: 18,
  [SettlementSystem.DE]: 18,
  [SettlementSystem.NPP]: 280,
  [SettlementSystem.InternalTransfer]: 40,
  [SettlementSystem.BPay]: 40,
};

export const contactNicknameMaxLength = 30;

/** A new payee's name is cut to this length while the payment is being made. */
export const defaultContactNameMaxLength = 40;

/** What a row in a list of payees stands for: a contact, or an account shown among them. */
export const ContactType = {
  internalAccount: 0,
  externalAccount: 1,
  bsbAccount: 2,
  /** A PayID that is an e-mail address, an ABN or an organisation. */
  payId: 3,
  biller: 4,
  payIdPhone: 5,
} as const;
export type ContactType = (typeof ContactType)[keyof typeof ContactType];

export const PayeeUType = { Domestic: 'DOMESTIC', Biller: 'BILLER' } as const;
export type PayeeUType = (typeof PayeeUType)[keyof typeof PayeeUType];

export const PayeeAccountUType = { Account: 'account', PayId: 'payId' } as const;
export type PayeeAccountUType = (typeof PayeeAccountUType)[keyof typeof PayeeAccountUType];

export const PayIdType = {
  Phone: 'Phone',
  Email: 'Email',
  Abn: 'ABN',
  Organisation: 'Organisation',
} as const;
export type PayIdType = (typeof PayIdType)[keyof typeof PayIdType];

export const ScheduledTransactionType = {
  Bpay: 'BpayPayment',
  ExternalPayment: 'ExternalCreditTransfer',
  InternalTransfer: 'OwnAccount',
  InternalInstitution: 'InternalInstitution',
} as const;
export type ScheduledTransactionType =
  (typeof ScheduledTransactionType)[keyof typeof ScheduledTransactionType];

/** The periods that upcoming payments are listed by. */
export const UpcomingPaymentType = { Soon: 0, ThisMonth: 1, NextMonth: 2, Later: 3 } as const;
export type UpcomingPaymentType = (typeof UpcomingPaymentType)[keyof typeof UpcomingPaymentType];

/** Between the customer's own accounts, or to somebody else. */
export const InternalOrExternal = { INTERNAL: 'INTERNAL', EXTERNAL: 'EXTERNAL' } as const;
export type InternalOrExternal = (typeof InternalOrExternal)[keyof typeof InternalOrExternal];

/** How the earlier pay flow names the kinds of payment. */
export const PaymentType = { BSB: 0, Internal: 1, PayId: 2, BPay: 3 } as const;
export type PaymentType = (typeof PaymentType)[keyof typeof PaymentType];

/** What the back end asks a security code for. */
export const OtpStepUpAction = {
  CreateContact: 'create-contact',
  CreatePayment: 'create-payment',
  CreateScheduledPayment: 'create-scheduled-payment',
} as const;
export type OtpStepUpAction = (typeof OtpStepUpAction)[keyof typeof OtpStepUpAction];

/** How the name that was typed compares with the name of the account. */
export const MatchResult = {
  MATCH: 'MATCH',
  CLOSE_MATCH: 'CLOSE_MATCH',
  NOT_MATCH: 'NOT_MATCH',
  ERROR: 'ERROR',
} as const;
export type MatchResult = (typeof MatchResult)[keyof typeof MatchResult];

/** Who holds the account that was compared. */
export const CustomerAccountType = {
  INDIVIDUAL: 'INDIVIDUAL',
  NON_INDIVIDUAL: 'NON_INDIVIDUAL',
} as const;
export type CustomerAccountType = (typeof CustomerAccountType)[keyof typeof CustomerAccountType];

/** Why an account could not be compared. */
export const AccountValidationErrorCode = {
  INVALID_BSB: 'INVALID_BSB',
  ACCOUNT_NOT_FOUND: 'ACCOUNT_NOT_FOUND',
  ACCOUNT_CLOSED: 'ACCOUNT_CLOSED',
  GENERIC: 'GENERIC',
} as const;
export type AccountValidationErrorCode =
  (typeof AccountValidationErrorCode)[keyof typeof AccountValidationErrorCode];

export const AccountValidationPurpose = { PAYEE: 'PAYEE' } as const;
export type AccountValidationPurpose =
  (typeof AccountValidationPurpose)[keyof typeof AccountValidationPurpose];
