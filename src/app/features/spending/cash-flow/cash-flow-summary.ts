/*
 * Turns the total of a period, and a merchant's longer-term stats if there are any, into rows for
 * the summary table. The first row is built from the period alone: its label depends on the length
 * and on where today falls, its details on the two dates. Both helpers read the clock themselves,
 * so the same input gives other words on another day.
 */
import { format, isToday, parseISO, subMonths } from 'date-fns';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { DefaultCurrency } from '../../../core/model/money';
import { type CashFlowMerchantStats, CashFlowPeriod } from '../../../data/cash-flow/cash-flow';
import type { InOutPeriodTotals } from '../../../data/insights/insights';
import { money } from '../../../design-system/display/money';
import type { SummaryRow } from '../merchants/summary-table.component';

interface Total {
  period: Pick<InOutPeriodTotals, 'periodStart' | 'periodEnd'>;
  length: CashFlowPeriod;
  amount: number;
  count: number;
}

/** What a merchant got in a period, and beside it in the last months. */
export function summarise(
  { period, length, amount, count }: Total,
  stats: CashFlowMerchantStats | null,
): SummaryRow[] {
  // With null stats all three are undefined, which leaves out the rows that need them.
  const { averageLastThreePeriods, totalLastTwelveMonths, transactionCountLastTwelveMonths } =
    stats ?? {};
  // The three stats rows come together or not at all: a 0 in one of them hides the other two as
  // well.
  return [
    {
      label: titleOf(period, length),
      details: daysOf(period),
      value: money(amount, DefaultCurrency),
      more: `${count} ${stringHelpers.makePlural('transaction', count)}`,
    },
    ...(averageLastThreePeriods && totalLastTwelveMonths && transactionCountLastTwelveMonths
      ? [
          {
            label: 'Average last 3 months',
            value: money(averageLastThreePeriods, DefaultCurrency),
          },
          { label: 'Total last 12 months', value: money(totalLastTwelveMonths, DefaultCurrency) },
          {
            label: 'Total transactions last 12 months',
            value: transactionCountLastTwelveMonths,
          },
        ]
      : []),
  ];
}

function titleOf({ periodStart, periodEnd }: Total['period'], length: CashFlowPeriod): string {
  const start = parseISO(periodStart);
  const today = format(new Date(), 'yyyy-MM-dd');
  // Dates written as yyyy-MM-dd sort as text in the order of time, so no parsing is needed. Both
  // ends count: on 2026-12-27 the week from 2026-12-21 to 2026-12-27 is still current.
  const isCurrent = periodStart <= today && today <= periodEnd;
  switch (length) {
    case CashFlowPeriod.Weekly:
      return isCurrent ? 'Total this week' : `Total week of ${format(start, 'd MMM')}`;
    case CashFlowPeriod.Fortnightly:
      return `Total fortnight of ${format(start, 'd MMM')}`;
    // Lengths without a case of their own are named like months.
    default:
      if (isCurrent) {
        return 'Total this month';
      }
      // The year is compared too: in December 2026 a start in November 2026 is "last month", one
      // in November 2025 is "in November". subMonths stays within the shorter month, so 31 March
      // leads to February.
      return format(start, 'yyyy-MM') === format(subMonths(new Date(), 1), 'yyyy-MM')
        ? 'Total last month'
        : `Total in ${format(start, 'MMMM')}`;
  }
}

/** "1 December - 31 December 2026" */
function daysOf({ periodStart, periodEnd }: Total['period']): string {
  const end = parseISO(periodEnd);
  // The year stands at the end date alone, and goes when that day is today: "21 December - Today".
  const lastDay = isToday(end) ? 'Today' : format(end, 'd MMMM yyyy');
  return `${format(parseISO(periodStart), 'd MMMM')} - ${lastDay}`;
}
