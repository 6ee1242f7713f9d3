/*
 * Works out the figures of the home page from the customer's accounts and transactions. Money in
 * and out is split into periods, and each period is a search whose results are added up. Balances
 * go the other way: they start from what the accounts hold now and undo the movements day by day.
 * To-dos, upcoming payments and announcements come from data kept per customer. Days are counted
 * in the time zone of the request, or in the default one.
 */
import { addDays } from 'date-fns/addDays';
import { addMonths } from 'date-fns/addMonths';
import { format } from 'date-fns/format';
import { getDaysInMonth } from 'date-fns/getDaysInMonth';
import { parseISO } from 'date-fns/parseISO';
import { setDate } from 'date-fns/setDate';
import { subDays } from 'date-fns/subDays';
import { Hono } from 'hono';
import type { LinkedBankAccount } from '../../src/app/data/accounts/account.ts';
import type {
  BalanceHistories,
  InOutPeriod,
  InOutPeriodTotals,
  InsightsDocument,
} from '../../src/app/data/insights/insights.ts';
import type { Customer } from '../data/customers.ts';
import { dayOf, timeZone } from '../data/days.ts';
import { seedInsights } from '../data/insights.ts';
import { scheduledPaymentsOf } from '../data/scheduled-payments.ts';
import { perCustomer } from '../per-customer.ts';
import type { Bank, BankEnv } from '../state.ts';
import { search, sum as sumOf } from './transactions.ts';

const insightsOf = perCustomer(seedInsights);

/** What the home page shows. Its figures are added up from the customer's transactions. */
export function insights(bank: Bank): Hono<BankEnv> {
  /** What a load and a refresh have in common. */
  function news(customer: Customer): InsightsDocument {
    // Reading the passcode also clears it, so only the first load or refresh after it was set
    // hands it out.
    const { oneTimePasscode } = bank;
    bank.oneTimePasscode = undefined;
    return {
      ...(oneTimePasscode && { oneTimePasscode }),
      scheduledTransfers: {
        receiptNumber: 0,
        scheduledTransferDetails: scheduledPaymentsOf(customer),
      },
    };
  }

  return new Hono<BankEnv>()
    .get('/insights', (c) => {
      const { todos, upcomingPayments } = insightsOf(c.var.customer);
      return c.json({ ...news(c.var.customer), todos, upcomingPayments });
    })
    .get('/insights/refresh', (c) => c.json(news(c.var.customer)))
    .get('/insights/announcements', (c) => c.json(insightsOf(c.var.customer).announcements))
    .get('/insights/interest', (c) => {
      // One savings account with money in it is enough; a balance of zero or none at all doesn't
      // count.
      const saves = c.var.customer.accounts.some(
        ({ balance, type }) => type === 'SAVINGS' && !!balance?.available,
      );
      return c.json({
        bonusInterestActivated: saves,
        activationAmount: 200,
        monthTotalCredit: saves ? 450 : 0,
      });
    })
    .get('/insights/in-out', (c) => {
      const { fromDate = '', toDate = '', period = 'month', timezone = timeZone } = c.req.query();
      // Loans are left out only when the request names no accounts; accounts that it names are
      // taken as they are.
      const own = c.var.customer.accounts.filter(({ type }) => type !== 'LOAN');
      const accountId = c.req.queries('accountIds') ?? own.map(({ id }) => id);
      return c.json(
        periodsBetween(fromDate, toDate, period as InOutPeriod).map(([from, to]) =>
          inOut(c.var.customer, { accountId, fromDate: from, toDate: to, timezone }),
        ),
      );
    })
    .get('/insights/periodic-balances', (c) => {
      const { accounts = '', nbDays = '365', timezone = timeZone } = c.req.query();
      // Splitting an empty string gives one empty id. Filtering it out leaves an empty list, which
      // balances takes as a wish for all savings accounts.
      const chosen = accounts.split(',').filter(Boolean);
      return c.json(balances(c.var.customer, chosen, Number(nbDays), timezone));
    });
}

interface InOutRequest {
  accountId?: string[];
  fromDate: string;
  toDate: string;
  timezone: string;
}

/** The sums of what a search for the same days, accounts and direction finds. */
function inOut(customer: Customer, request: InOutRequest): InOutPeriodTotals {
  // The sign is dropped, so money out is reported as a positive amount as well.
  const sum = (direction: 'CR' | 'DR') => {
    const found = search(customer, {
      ...request,
      direction,
      excludeTransactionType: ['Pending', 'Internal', 'MiscellaneousNarration'],
    });
    return Math.abs(sumOf(found));
  };
  return {
    periodStart: request.fromDate,
    periodEnd: request.toDate,
    in: sum('CR'),
    out: sum('DR'),
  };
}

export const dayText = (date: Date) => format(date, 'yyyy-MM-dd');

/** First and last days, the oldest period first. */
export function periodsBetween(from: string, to: string, period: InOutPeriod): [string, string][] {
  const first = parseISO(from);
  // The day after the last one, so that a period can be compared with < and the last day still
  // belongs to the range.
  const end = addDays(parseISO(to), 1);
  // Periods from the 31st begin on the last day of a shorter month: the later of the two is the true day.
  const day = Math.max(first.getDate(), end.getDate());
  // The first day of the period with this index. Months are shortened where needed: with day 31,
  // the starts in 2024 are 31 January, 29 February and 31 March. The range for months should cover
  // whole months, as the day is taken from both ends. From 29 February to 30 March the end is 31
  // March, so the day is 31 and there is one period.
  const start = (index: number) => {
    if (period !== 'month') {
      return addDays(first, index * (period === 'week' ? 7 : 14));
    }
    const month = addMonths(setDate(first, 1), index);
    return setDate(month, Math.min(day, getDaysInMonth(month)));
  };
  const periods: [string, string][] = [];
  // A period that has begun is given in full, even beyond the end of the range: weeks from 1 to 10
  // March are 1 to 7 and 8 to 14. Invalid dates make the comparison false, so empty input gives no
  // periods.
  for (let index = 0; start(index) < end; index++) {
    periods.push([dayText(start(index)), dayText(subDays(start(index + 1), 1))]);
  }
  return periods;
}

/** What the accounts held together at the end of each day and week, the oldest first. */
function balances(
  customer: Customer,
  chosen: string[],
  nbDays: number,
  zone: string,
): BalanceHistories {
  // Accounts at connected banks can be chosen too.
  const all = [...customer.accounts, ...customer.externalBanks.flatMap((bank) => bank.accounts)];
  const accounts = all.filter(({ id, type }) =>
    chosen.length > 0 ? chosen.includes(id) : type === 'SAVINGS',
  );
  const moved = movementsByDay(customer, accounts, zone);
  // Counts in whole cents, so that many subtractions don't pile up rounding errors.
  let cents = accounts.reduce(
    (total, { balance }) => total + Math.round((balance?.available ?? 0) * 100),
    0,
  );
  const today = parseISO(dayOf(new Date().toISOString(), zone));
  // One more than asked for, because today is a point as well; the customer's daysOfBalances is
  // the limit.
  const days = Math.min(nbDays + 1, insightsOf(customer).daysOfBalances);
  // Goes back from today. The point is made before the day's movements are taken off, since it
  // shows the end of the day: with 100 dollars now and 30 received today, today shows 100 and
  // yesterday 70.
  const daily = Array.from({ length: days }, (_, daysAgo) => {
    const date = dayText(subDays(today, daysAgo));
    const point = { date, amount: cents / 100 };
    cents -= moved.get(date) ?? 0;
    return point;
  });
  // The daily list holds today and up to 90 days before. The weekly one takes each seventh day
  // counted from today, so both end with today once reversed.
  return {
    dailyBalances: { periodicBalances: daily.slice(0, 91).toReversed() },
    weeklyBalances: { periodicBalances: daily.filter((_, index) => index % 7 === 0).toReversed() },
  };
}

/**
 * Adds up the movements of the chosen accounts in cents. The keys have to be written like the
 * dates in balances, or its lookups find nothing. A transaction that counts here must have a time
 * of completion.
 */
function movementsByDay(customer: Customer, accounts: LinkedBankAccount[], zone: string) {
  const ids = accounts.map(({ id }) => id);
  const moved = new Map<string, number>();
  for (const { accountId, completed, type, value } of customer.transactions) {
    if (ids.includes(accountId) && value && type !== 'MiscellaneousNarration') {
      const day = dayOf(completed!, zone);
      moved.set(day, (moved.get(day) ?? 0) + Math.round(Number(value.amount) * 100));
    }
  }
  return moved;
}
