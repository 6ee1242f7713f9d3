/*
 * Sorts the earlier payments of a prediction, groups them by year and formats each for the
 * timeline, with amounts in the currency of the prediction.
 */
import { format, parseISO } from 'date-fns';
import type { PredictedPayment } from '../../../data/insights/insights';
import { money } from '../../../design-system/display/money';
import type { TimelineGroup } from '../../../design-system/display/timeline/timeline.component';

/** What was paid before, by year, the newest first. */
export function paymentHistory({
  prediction,
  transactions = [],
}: PredictedPayment): TimelineGroup[] {
  // `toSorted` works on a copy, so the caller's array keeps its order. Comparing as text gives the
  // order in time as long as the ISO dates share one format.
  const newestFirst = transactions.toSorted((a, b) => b.date.localeCompare(a.date));
  // A Map keeps its keys in the order they first came in, so the newest year stays on top. A plain
  // object would list such numeric keys in ascending order.
  const byYear = Map.groupBy(newestFirst, ({ date }) => format(parseISO(date), 'yyyy'));
  return [...byYear].map(([title, payments]) => ({
    title,
    timelineItems: payments.map(({ amountValue, date }) => ({
      title: format(parseISO(date), 'EEE, d MMM'),
      description: money(amountValue, prediction.amountCurrency, 'none'),
    })),
  }));
}
