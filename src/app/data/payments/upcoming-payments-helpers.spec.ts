/*
 * Checks, with a fixed clock, that a dated payment lands in exactly one period.
 */
import { UpcomingPaymentType } from './payments';
import { upcomingPaymentsHelpers } from './upcoming-payments-helpers';

afterEach(() => vi.useRealTimers());

it('puts each payment into one period', () => {
  // From 10 January, the 24th is 14 days off and still soon; the 25th is 15 days off and falls
  // under this month.
  vi.useFakeTimers({ now: new Date(2026, 0, 10, 23, 0) });
  const payments = [
    { prediction: { date: '2026-01-02' } },
    { nextTransferDate: '2026-01-24' },
    { nextTransferDate: '2026-01-25' },
    { nextTransferDate: '2026-02-28', prediction: { date: '2026-01-11' } },
    { nextTransferDate: '2026-03-01' },
    {},
  ];
  const periods = Object.values(UpcomingPaymentType).map((period) =>
    upcomingPaymentsHelpers
      .getFilteredUpcomingPayments(payments, period)
      .map((payment) => payments.indexOf(payment)),
  );
  expect(periods).toEqual([[0, 1], [2], [3], [4]]);
});
