import { addDays, addMonths, format, max, parseISO, startOfDay, subDays } from 'date-fns';
import { ApiDateFormat } from '../../../core/model/dates';
import type { Bill } from '../../../data/bills/bill';
import { billDayOf, getDueDates, toBillDate } from '../../../data/bills/bill-dates';
import type { BillFrequency } from '../../../data/bills/bills';

/** "yyyy-MM-dd" of the first repeat after a payment, or an empty text if that lies a year or more ahead. */
export function suggestDueDate(paid: string, frequency: BillFrequency): string {
  const today = startOfDay(new Date());
  const from = max([today, addDays(billDayOf(paid), 1)]);
  const [next] = getDueDates({ date: paid, frequency }, from, subDays(addMonths(today, 12), 1));
  return next ? format(next, ApiDateFormat) : '';
}

/**
 * What the bank keeps as the bill's date. It counts all repeats from there: so the date of a bill due on
 * the 31st stays, although the form showed the 28th, unless the customer has changed it.
 */
export function dateToSend(
  { date, frequency }: Pick<Bill, 'date' | 'frequency'>,
  shown: string,
  chosen: { nextDueDate: string; frequency: BillFrequency },
): string {
  const isSame = chosen.nextDueDate === shown && chosen.frequency === frequency;
  return isSame && date ? date : toBillDate(parseISO(chosen.nextDueDate));
}
