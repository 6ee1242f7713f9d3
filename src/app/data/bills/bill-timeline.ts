import { addDays, addMonths, endOfDay, format, startOfDay, subDays } from 'date-fns';
import { ApiDateFormat } from '../../core/model/dates';
import { BillPlannerTab, InsightsFrequency } from '../customer/preference-values';
import { getPeriodStart } from '../insights/insights-periods';
import { getPayCyclePeriods } from '../insights/pay-day';
import type { Bill, BillPeriod, BillsPreferences, TimelineItem, TimelinePeriod } from './bill';
import { getDueDates } from './bill-dates';

/** How many periods "show next" adds. */
const periodsPerStep = 3;
/** The planner looks so many periods ahead. */
const maxPeriods: Record<InsightsFrequency, number> = {
  [InsightsFrequency.WEEKLY]: 66,
  [InsightsFrequency.FORTNIGHTLY]: 33,
  [InsightsFrequency.MONTHLY]: 15,
};
const months = { frequency: InsightsFrequency.MONTHLY, value: '1' };
const maxUpcomingBills = 7;

/** The periods with the next three: months, or the customer's pay cycles. The first one contains today. */
export function addNextPeriods(
  periods: BillPeriod[],
  { selectedTab, selectedPayCycle }: BillsPreferences,
): BillPeriod[] {
  const rule =
    (selectedTab === BillPlannerTab.PAYCYCLE && getPayCyclePeriods(selectedPayCycle)) || months;
  const last = periods.at(-1);
  const begin = last ? addDays(last.endDate, 1) : new Date();
  const count = Math.min(periodsPerStep, maxPeriods[rule.frequency] - periods.length);
  const next = Array.from({ length: Math.max(0, count) }, (_, later) => ({
    startDate: getPeriodStart(rule, begin, later),
    endDate: endOfDay(subDays(getPeriodStart(rule, begin, later + 1), 1)),
  }));
  return [...periods, ...next];
}

/** What is due in each period, but for what was due before today. */
export function buildTimelinePeriods(bills: Bill[], periods: BillPeriod[]): TimelinePeriod[] {
  const today = startOfDay(new Date());
  return periods.map(({ startDate, endDate }) => {
    const items = itemsOf(bills, startDate < today ? today : startDate, endDate);
    return {
      startDate,
      endDate,
      timelineItemCount: items.length,
      timelineItemGroup: groupTimelineItemsByDate(items),
      totalBillsAmount:
        items.reduce((cents, { amount }) => cents + Math.round(amount * 100), 0) / 100,
    };
  });
}

/** The next few due days of all bills. */
export function getUpcomingBills(bills: Bill[]): TimelineItem[] {
  const today = startOfDay(new Date());
  return itemsOf(bills, today, addMonths(today, 15)).slice(0, maxUpcomingBills);
}

const toIsoDateString = (date: Date): string => format(date, ApiDateFormat);

/** The first day from today on that has bills, as "yyyy-MM-dd". */
export function getUpcomingDateKey(periods: TimelinePeriod[]): string | undefined {
  const today = toIsoDateString(new Date());
  return periods
    .flatMap(({ timelineItemGroup }) => [...timelineItemGroup.keys()])
    .sort()
    .find((key) => key >= today);
}

function itemsOf(bills: Bill[], from: Date, to: Date): TimelineItem[] {
  return bills
    .flatMap((bill) => getDueDates(bill, from, to).map((day) => toItem(bill, day)))
    .sort(inPlannerOrder);
}

function toItem(bill: Bill, nextDate: Date): TimelineItem {
  return {
    id: bill.billId,
    name: bill.name,
    amount: bill.amount,
    nextDate,
    billType: bill.type,
    merchantUrl: bill.iconUrl,
  };
}

/** By day; on the same day the largest first, then by name. */
function inPlannerOrder(a: TimelineItem, b: TimelineItem): number {
  const [left, right] = [a.name.toLowerCase(), b.name.toLowerCase()];
  return (
    a.nextDate.getTime() - b.nextDate.getTime() ||
    b.amount - a.amount ||
    (left < right ? -1 : left > right ? 1 : 0)
  );
}

function groupTimelineItemsByDate(sorted: TimelineItem[]): Map<string, TimelineItem[]> {
  const groups = new Map<string, TimelineItem[]>();
  for (const item of sorted) {
    const key = toIsoDateString(item.nextDate);
    groups.set(key, [...(groups.get(key) ?? []), item]);
  }
  return groups;
}
