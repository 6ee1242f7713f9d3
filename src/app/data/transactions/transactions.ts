export const DebitOrCredit = { debit: 'DR', credit: 'CR' } as const;
export type DebitOrCredit = (typeof DebitOrCredit)[keyof typeof DebitOrCredit];

export const PaymentTransactionType = {
  IncomingDirectEntry: 'IncomingDirectEntry',
  OutgoingDirectEntry: 'OutgoingDirectEntry',
  IncomingNPP: 'IncomingNPP',
  OutgoingNPP: 'OutgoingNPP',
  DirectDebit: 'DirectDebit',
  Pending: 'Pending',
  PendingRefund: 'PendingRefund',
  BpayPayment: 'BPAYPayment',
} as const;

export const TransferTransactionType = {
  IncomingTransfer: 'IncomingTransfer',
  OutgoingTransfer: 'OutgoingTransfer',
} as const;

export const CardTransactionType = { Card: 'Card', CardRefund: 'CardRefund' } as const;

export const OtherTransactionType = {
  ATMWithdrawal: 'ATMWithdrawal',
  ATMBalanceEnquiry: 'ATMBalanceEnquiry',
  /** The bank's own bonus, such as that for a friend who has joined. */
  CashDeposit: 'CashDeposit',
  /** An information row; with `debitOrCredit` it is a bonus-interest row. */
  MiscellaneousNarration: 'MiscellaneousNarration',
  Other: 'Other',
} as const;

export const TransactionType = {
  ...PaymentTransactionType,
  ...TransferTransactionType,
  ...CardTransactionType,
  ...OtherTransactionType,
} as const;
export type TransactionType = (typeof TransactionType)[keyof typeof TransactionType];

/** The bank's own transaction codes. Two kinds share "163". */
export const TransactionTypeCode = {
  Card: '151',
  CardRefund: '109',
  ATMWithdrawal: '160',
  ATMBalanceEnquiry: '129',
  OutgoingNPP: '284',
  OutgoingNPPLoan: '454',
  IncomingNPP: '244',
  IncomingNPPLoad: '444',
  OutgoingDirectEntry: '163',
  IncomingDirectEntry: '242',
  IncomingDirectEntryLoan: '442',
  DirectDebit: '282',
  DirectDebitLoan: '482',
  PendingRefund: '912',
  IncomingTransfer: '102',
  OutgoingTransfer: '163',
  BpayPayment: '292',
  CashDeposit: '101',
  MiscellaneousCredit: '117',
  MiscellaneousNarration1: '977',
  MiscellaneousNarration2: '979',
  MiscellaneousNarration3: '955',
  DomesticWithholdingTax: '183',
  IncomingInterest: '110',
  DepositAutoSplit: '300',
} as const;
export type TransactionTypeCode = (typeof TransactionTypeCode)[keyof typeof TransactionTypeCode];

/** Keys under which a merchant record holds the addresses of its logos. */
export const MerchantLogoKind = {
  CircularDark: 'circularLogoDark',
  SquareDark: 'squareLogoDark',
  CircularLight: 'circularLogoLight',
  SquareLight: 'squareLogoLight',
  Circular: 'lwcCircularLogo',
  Square: 'lwcSquareLogo',
} as const;
export type MerchantLogoKind = (typeof MerchantLogoKind)[keyof typeof MerchantLogoKind];

export const TransactionSearchDirection = { Debit: 'DR', Credit: 'CR', All: 'ALL' } as const;
export type TransactionSearchDirection =
  (typeof TransactionSearchDirection)[keyof typeof TransactionSearchDirection];

/** Kinds of transaction that a search leaves out. */
export const ExcludedTransactionType = {
  pending: 'Pending',
  /** Transfers between the customer's own accounts. */
  internal: 'Internal',
  miscellaneousNarration: 'MiscellaneousNarration',
} as const;
export type ExcludedTransactionType =
  (typeof ExcludedTransactionType)[keyof typeof ExcludedTransactionType];

export const ExportFormat = { CSV: 'csv', PDF: 'pdf' } as const;
export type ExportFormat = (typeof ExportFormat)[keyof typeof ExportFormat];

export const CategoryColour = {
  Aqua: 'aqua',
  Blue: 'blue',
  Coral: 'coral',
  Cyan: 'cyan',
  Gray: 'gray',
  Green: 'green',
  Mustard: 'mustard',
  Orange: 'orange',
  Pink: 'pink',
  Purple: 'purple',
  Turf: 'turf',
  Yellow: 'yellow',
} as const;
export type CategoryColour = (typeof CategoryColour)[keyof typeof CategoryColour];

/** The direction of money in the views of income and spending. */
export const AmountTransactionType = { incoming: 'incoming', outgoing: 'outgoing' } as const;
export type AmountTransactionType =
  (typeof AmountTransactionType)[keyof typeof AmountTransactionType];

/** Names of the kinds that a search can leave out, for customers. */
export const ExcludeTransactionType = {
  pendingTransactions: 'Pending transactions',
  transfersBetweenInternalAccounts: 'Transfers between your Spend and Save',
} as const;
export type ExcludeTransactionType =
  (typeof ExcludeTransactionType)[keyof typeof ExcludeTransactionType];
