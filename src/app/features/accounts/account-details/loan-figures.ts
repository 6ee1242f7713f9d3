/*
 * Turns a home loan into labelled figures. loanFigures puts them together, with repaymentFrequency
 * supplying a word for the first label and interestRate the text of the rate. Optional parts are
 * passed as false or undefined and dropped when the lines are joined.
 */
import { format } from 'date-fns';
import type { Account } from '../../../data/accounts/account';
import { BankProviderId, Moravel1FerrowBankId, RateType } from '../../../data/accounts/accounts';
import type { Figure } from '../figures/figures.component';
import { shownAmount } from '../figures/shown-amount';

/**
 * Keyed by the repayment types of Account, so a type added there doesn't compile until it has a
 * label here.
 */
const repaymentTypeLabel: Record<NonNullable<Account['repaymentType']>, string> = {
  'INV IO': 'Investment\nInterest Only',
  'INV P&I': 'Investment\nPrincipal & Interest',
  'OO IO': 'Owner Occupied\nInterest Only',
  'OO P&I': 'Owner Occupied\nPrincipal & Interest',
};

const dateFormat = 'd MMM y';
const lines = (...parts: (string | false | undefined)[]) => parts.filter(Boolean).join('\n');

/** What the details of a home loan say first: the next repayment, the rate, the kind of loan. */
export function loanFigures(loan: Account): Figure[] {
  const { repaymentAmount, nextRepaymentDate, loanPurpose, repaymentType } = loan;
  const isFerrow = loan.providerId === BankProviderId.Moravel1Ferrow;
  // Only a null or undefined repaymentAmount is left out; 0 is still shown as an amount.
  return [
    {
      label: `Next minimum ${repaymentFrequency(loan)}repayment`,
      amount: repaymentAmount == null ? undefined : shownAmount(repaymentAmount, loan),
      text: nextRepaymentDate && format(nextRepaymentDate, dateFormat),
    },
    ...(loan.debitInterest ? [{ label: 'Interest rate', text: interestRate(loan) }] : []),
    {
      label: 'Loan type',
      text: lines(isFerrow && loanPurpose, repaymentType && repaymentTypeLabel[repaymentType]),
    },
  ];
}

function repaymentFrequency({ bankId, repaymentPeriod, repaymentTerm }: Account): string {
  if (bankId === Moravel1FerrowBankId) {
    return '';
  }
  // The trailing space is part of the word, as the label adds none. 'Week(s)' with a term of 2
  // gives 'fortnightly '; other periods or terms fall back to 'monthly '.
  const weekly = repaymentPeriod === 'Week(s)' ? { 1: 'weekly ', 2: 'fortnightly ' } : {};
  return weekly[repaymentTerm as keyof typeof weekly] ?? 'monthly ';
}

function interestRate({
  debitInterest = {},
  providerId,
  rateType,
  repaymentType,
}: Account): string {
  const { currentRate, fixedRateTerm, fixedRatePeriod, fixedRateExpiryDate } = debitInterest;
  const isVariable = rateType?.toUpperCase() === RateType.VARIABLE;
  const paysPrincipal = repaymentType === 'INV P&I' || repaymentType === 'OO P&I';
  // Stays falsy, and so adds no line, for interest-only loans or when the expiry date is missing.
  const expiry =
    paysPrincipal &&
    !!fixedRateExpiryDate &&
    `expires on ${format(fixedRateExpiryDate, dateFormat)}`;
  if (providerId === BankProviderId.Moravel1Ferrow) {
    const type = rateType && rateType[0].toUpperCase() + rateType.slice(1).toLowerCase();
    return lines(type, `${currentRate}% p.a.`, expiry);
  }
  // Example: a fixed currentRate of 5.5 with a term of 3 and the period 'YEARS' reads 'Fixed 5.5%
  // p.a.', then '3 years', then any expiry. A missing rateType counts as fixed here.
  return lines(
    `${isVariable ? 'Variable' : 'Fixed'} ${currentRate}% p.a.`,
    !isVariable && !!fixedRateTerm && `${fixedRateTerm} ${fixedRatePeriod?.toLowerCase()}`,
    !isVariable && expiry,
  );
}
