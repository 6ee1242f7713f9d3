import { format, parseISO } from 'date-fns';
import { AmountSign, DefaultCurrency } from '../../../core/model/money';
import { PayToPendingActionStatus } from '../../../data/pay-to/pay-to';
import type { PayToAgreement, PayToMoney } from '../../../data/pay-to/pay-to-agreement';
import { defaultPayToMaximumAmount } from '../../../data/pay-to/pay-to-helpers';
import { RefNumberPipe } from '../../../design-system/display/pipes/ref-number.pipe';
import { money } from '../../../design-system/display/money';

/** One line of an agreement. */
export interface AgreementTerm {
  label: string;
  value: string;
  /** The merchant wants it so; what holds now is another value. */
  amended: boolean;
}

type Terms = Partial<PayToAgreement>;

const day = (date: unknown) => (date ? format(parseISO(String(date).slice(0, 10)), 'd MMM y') : '');
const yesOrNo = (value: unknown) => (value ? 'Yes' : 'No');
const reference = (value: unknown) => new RefNumberPipe().transform(String(value ?? ''));

/**
 * The terms as they are to be read: where the merchant proposes others, the proposal. Terms that the
 * agreement does not have are left out.
 */
export function agreementTerms(agreement: PayToAgreement) {
  const [action] = agreement.pendingActions ?? [];
  const isOpen = action?.status === PayToPendingActionStatus.Pending;
  const proposed: Terms = (isOpen && action.amendmentDetails) || {};

  const term = (
    label: string,
    field: keyof Terms,
    toText: (value: unknown) => string = (value) => String(value ?? ''),
  ): AgreementTerm => ({
    label,
    value: toText(proposed[field] ?? agreement[field]),
    amended: !!proposed[field],
  });

  /** Amount and currency may be proposed one without the other. */
  const merged = (field: MoneyField): PayToMoney => ({
    amount: proposed[field]?.amount ?? agreement[field]?.amount,
    currencyCode: proposed[field]?.currencyCode ?? agreement[field]?.currencyCode,
  });
  const amountTerm = (label: string, field: MoneyField, value: string): AgreementTerm => ({
    label,
    value,
    amended: !!(proposed[field]?.amount || proposed[field]?.currencyCode),
  });
  const amount = (label: string, field: MoneyField) => {
    const value = merged(field);
    return amountTerm(label, field, value.amount ? toMoney(value) : '');
  };

  const given = (terms: AgreementTerm[]) => terms.filter(({ value }) => value);
  return {
    payment: given([
      term('Payee', 'initiatorName'),
      amountTerm('Amount', 'amount', upTo(merged('amount'), merged('maximumAmount'))),
      term('Description', 'description'),
    ]),
    details: given([
      {
        label: 'Payer',
        value: agreement.debtorAccount?.name || agreement.debtorAlias?.alias.name || '',
        amended: false,
      },
      term('Purpose', 'purpose'),
      term('Reference', 'reference', reference),
      term('Short description', 'shortDescription'),
      term('Conditions of payment', 'transferDetails'),
      amount('First payment amount', 'firstPaymentAmount'),
      amount('Last payment amount', 'lastPaymentAmount'),
      term('First payment due', 'firstPaymentDate', day),
      term('Last payment due', 'lastPaymentDate', day),
    ]),
    dates: given([
      term('Start date', 'startDate', day),
      term('End date', 'endDate', day),
      term('Frequency', 'frequency'),
      term('Auto-renew', 'isAutoRenew', yesOrNo),
    ]),
  };
}

type MoneyField = 'amount' | 'maximumAmount' | 'firstPaymentAmount' | 'lastPaymentAmount';

const toMoney = ({ amount, currencyCode }: PayToMoney) =>
  money(amount, currencyCode?.toUpperCase() || DefaultCurrency, AmountSign.none);

function upTo(amount: PayToMoney, maximum: PayToMoney): string {
  if (!amount.amount) {
    return `Up to ${toMoney({ ...maximum, amount: maximum.amount || defaultPayToMaximumAmount })}`;
  }
  return maximum.amount ? `${toMoney(amount)} up to ${toMoney(maximum)}` : toMoney(amount);
}
