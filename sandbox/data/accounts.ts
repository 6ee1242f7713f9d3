/*
 * Makes account records for the seeded customers: the bank's own accounts, home loans as a variant
 * of them, and accounts at other banks with the connection that holds them. Each builder fills in
 * defaults. For own accounts and loans the caller's `more` is spread last and wins field by field,
 * without merging nested objects. Ids are derived from the account number, so each account needs a
 * number of its own.
 */
import type { LinkedBank, LinkedBankAccount } from '../../src/app/data/accounts/account.ts';
import { ExternalAccountErrorCode } from '../../src/app/data/accounts/accounts.ts';
import { at } from './days.ts';
import { idOf } from './ids.ts';

/** Of no real bank. */
const bsb = '999001';

export function ownAccount(
  type: LinkedBankAccount['type'],
  label: string,
  number: string,
  balance: number,
  more: Partial<LinkedBankAccount> = {},
): LinkedBankAccount {
  // Both balances start out equal. Savings terms are added for `SAVINGS` only; for other types the
  // spread of `false` adds nothing.
  return {
    id: idOf(`account ${number}`),
    type,
    status: 'ACTIVE',
    label,
    number,
    bsb,
    balance: { available: balance, current: balance, currency: 'AUD' },
    lastBalanceRefresh: new Date().toISOString(),
    openDate: at(900, '10:00'),
    isJointAccount: false,
    ...(type === 'SAVINGS' && savingsTerms),
    ...more,
  };
}

/**
 * One object for each savings account, so its nested parts are shared: copy before changing them.
 * The tiers leave no gap at cent precision, 100,000 being in the first and 100,000.01 in the
 * second, and the last has no upper end.
 */
const savingsTerms: Partial<LinkedBankAccount> = {
  creditInterest: {
    accountBaseRate: 1.5,
    bonusInterestRate: 3.5,
    activatedBonusRate: 3.5,
    interestAccrued: 52.4,
    interestPaidYtd: 612.35,
    interestPaidLastYear: 988.1,
  },
  depositProductData: {
    interestTiers: [
      { interestRate: 3, minimumRange: 0, maximumRange: 100_000 },
      { interestRate: 1.5, minimumRange: 100_000.01, maximumRange: 250_000 },
      { interestRate: 0, minimumRange: 250_000.01 },
    ],
    interestPaymentFrequency: {
      interestPaymentCountPerPeriod: 1,
      interestPaymentSchedule: 'End',
      interestPeriod: '1 Month',
    },
  },
};

/** A home loan: `current` is what is owed, `available` what can be redrawn. */
export function homeLoan(
  label: string,
  number: string,
  owed: number,
  more: Partial<LinkedBankAccount> = {},
): LinkedBankAccount {
  // The 0 never shows, as the `balance` given here replaces the one `ownAccount` makes. `at`
  // counts days back, so negative numbers lie ahead: the last repayment was 12 days ago, the next
  // is due in 18.
  return ownAccount('LOAN', label, number, 0, {
    balance: { available: 2_300, current: owed, currency: 'AUD' },
    hasRedrawEnabled: true,
    debitInterest: {
      currentRate: 5.94,
      interestAccrued: 710.22,
      interestPaidYtd: 11_204.9,
      interestPaidLastYear: 23_480.15,
    },
    contractAmount: 520_000,
    inAdvanceAmount: 2_300,
    loanPurpose: 'Purchase of a home',
    rateType: 'VARIABLE',
    repaymentType: 'OO P&I',
    repaymentAmount: 3_104,
    repaymentTerm: 1,
    repaymentPeriod: 'Month(s)',
    lastRepaymentAmount: 3_104,
    lastRepaymentDate: at(12, '00:00'),
    nextRepaymentDate: at(-18, '00:00'),
    settlementDate: at(1_500, '00:00'),
    maturityDate: at(-9_400, '00:00'),
    term: 360,
    period: 'Month(s)',
    ...more,
  });
}

/** An account at another bank, last brought up to date two hours ago. */
export function externalAccount(
  type: LinkedBankAccount['type'],
  label: string,
  number: string,
  balance: { available: number; current: number },
): LinkedBankAccount {
  return {
    id: idOf(`account ${number}`),
    type,
    status: 'ACTIVE',
    label,
    number,
    balance: { ...balance, currency: 'AUD' },
    lastBalanceRefresh: new Date(Date.now() - 2 * 3_600_000).toISOString(),
    externalInfo: { statusCode: 0, statusMessage: 'SUCCESS' },
  };
}

/** A connection to another bank. */
export type ExternalBank = Required<LinkedBank>;

/** `trouble` is the reason why the bank or its accounts can't be brought up to date. */
export function externalBank(
  externalId: string,
  providerId: string,
  shortBankName: string,
  accounts: LinkedBankAccount[],
  trouble?: keyof typeof ExternalAccountErrorCode,
): ExternalBank {
  // Without `trouble` the code is 0 and the message `SUCCESS`; otherwise the name of the trouble
  // is the message and gives the code.
  const state = {
    statusCode: trouble ? ExternalAccountErrorCode[trouble] : 0,
    statusMessage: trouble ?? 'SUCCESS',
  } as const;
  // Bank and accounts carry the same state. The accounts are copied, so those passed in keep their
  // own `externalInfo`. `providerId` must be made of digits, or `bankId` becomes NaN.
  return {
    bankId: Number(providerId),
    providerId,
    shortBankName,
    externalInfo: {
      ...state,
      externalId,
      status: trouble ? 'FAILED' : 'SUCCESS',
      isUpdating: false,
    },
    accounts: accounts.map((account) => ({
      ...account,
      externalInfo: { ...account.externalInfo, ...state },
    })),
  };
}
