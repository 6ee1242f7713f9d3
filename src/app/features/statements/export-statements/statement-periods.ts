import { addMonths, format, startOfMonth, subDays, subMonths } from 'date-fns';

export interface StatementPeriod {
  /** "3", "6" or "12" whole months, or "fy" with the two digits of the year in which it ends. */
  value: string;
  text: string;
  textBottom: string;
}

const span = (from: Date, until: Date) =>
  `${format(from, 'd MMM yyyy')} - ${format(until, 'd MMM yyyy')}`;

/** What can be exported on that day: whole months, and the financial year that has ended. */
export function statementPeriods(today: Date): StatementPeriod[] {
  const thisMonth = startOfMonth(today);
  // Financial years run from July to June.
  const lastYear = today.getMonth() >= 6 ? today.getFullYear() : today.getFullYear() - 1;
  const digits = String(lastYear % 100).padStart(2, '0');
  return [
    ...[3, 6, 12].map((months) => ({
      value: String(months),
      text: `Last ${months} Months`,
      textBottom: span(subMonths(thisMonth, months), subDays(thisMonth, 1)),
    })),
    {
      value: `fy${digits}`,
      text: `Last financial year (FY${digits})`,
      textBottom: span(new Date(lastYear - 1, 6, 1), new Date(lastYear, 5, 30)),
    },
  ];
}

/** The months of a period as "yyyy-MM", the oldest first. */
export function monthsOf(period: string, today: Date): string[] {
  const isYear = period.startsWith('fy');
  const first = isYear
    ? new Date(2000 + Number(period.slice(2)) - 1, 6, 1)
    : subMonths(startOfMonth(today), Number(period));
  return Array.from({ length: isYear ? 12 : Number(period) }, (_, i) =>
    format(addMonths(first, i), 'yyyy-MM'),
  );
}
