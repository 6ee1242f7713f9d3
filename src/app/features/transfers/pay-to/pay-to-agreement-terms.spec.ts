import type { PayToAgreement, PayToPendingAction } from '../../../data/pay-to/pay-to-agreement';
import { agreementTerms } from './pay-to-agreement-terms';

const agreement = (more: Partial<PayToAgreement>): PayToAgreement => ({
  id: '1',
  status: 'Active',
  ...more,
});
const proposal = (
  amendmentDetails: PayToPendingAction['amendmentDetails'],
  status: PayToPendingAction['status'] = 'Pending',
): PayToPendingAction[] => [{ actionId: '2', type: 'Amend', status, amendmentDetails }];

const aud = (amount: number) => ({ amount, currencyCode: 'aud' });

it.each<[Partial<PayToAgreement>, string, boolean]>([
  [{ amount: aud(12.5) }, '$12.50', false],
  [{ amount: aud(12.5), maximumAmount: aud(100) }, '$12.50 up to $100.00', false],
  [{ maximumAmount: aud(100) }, 'Up to $100.00', false],
  [{ amount: aud(0) }, 'Up to $20,000.00', false],
  [{ amount: aud(45), pendingActions: proposal({ amount: aud(52) }) }, '$52.00', true],
  [
    { amount: aud(45), pendingActions: proposal({ maximumAmount: aud(60) }) },
    '$45.00 up to $60.00',
    false,
  ],
  // The customer has said no.
  [{ amount: aud(45), pendingActions: proposal({ amount: aud(52) }, 'Declined') }, '$45.00', false],
])('says what may be charged (%#)', (terms, value, amended) => {
  expect(agreementTerms(agreement(terms)).payment).toEqual([{ label: 'Amount', value, amended }]);
});

it('shows the proposal in place of what holds', () => {
  const { dates, details } = agreementTerms(
    agreement({
      startDate: '2026-03-01',
      isAutoRenew: true,
      reference: 'ABC-1234 5678',
      pendingActions: proposal({ startDate: '2026-04-01T00:00:00Z', isAutoRenew: false }),
    }),
  );
  expect(dates).toEqual([
    { label: 'Start date', value: '1 Apr 2026', amended: true },
    { label: 'Auto-renew', value: 'No', amended: false },
  ]);
  expect(details).toEqual([{ label: 'Reference', value: '1234 5678', amended: false }]);
});
