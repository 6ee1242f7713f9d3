/*
 * Answers how much came in and went out, in all, by category or by merchant. A request is first
 * cut into periods by `periodsOf`, which gives each one a `find` that searches the customer's
 * transactions between its first and last day. The routes then add up what was found, so most
 * replies hold one entry for each period; only the stats of a single merchant put the periods
 * together.
 */
import { addDays } from 'date-fns/addDays';
import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { differenceInCalendarMonths } from 'date-fns/differenceInCalendarMonths';
import { isFirstDayOfMonth } from 'date-fns/isFirstDayOfMonth';
import { isMonday } from 'date-fns/isMonday';
import { parseISO } from 'date-fns/parseISO';
import { subDays } from 'date-fns/subDays';
import { subMonths } from 'date-fns/subMonths';
import { Hono } from 'hono';
import type {
  CashFlowCategoryTotals,
  CashFlowItem,
  CashFlowMerchantStats,
  CashFlowMerchantTotals,
} from '../../src/app/data/cash-flow/cash-flow.ts';
import { TransactionCategoryGroup } from '../../src/app/data/transactions/transaction-categories.ts';
import type { Transaction } from '../../src/app/data/transactions/transaction.ts';
import { hasCashFlow } from '../data/cash-flow.ts';
import { fail } from '../replies.ts';
import type { BankContext, BankEnv } from '../state.ts';
import { dayText, periodsBetween } from './insights.ts';
import { search, sum } from './transactions.ts';

const periodNames = { weekly: 'week', fortnightly: 'fortnight', monthly: 'month' } as const;

/** Money in and out by period, category and merchant: the sums of what a search for the same finds. */
export function cashFlow(): Hono<BankEnv> {
  // The guard has to be registered ahead of the routes that it covers, and its pattern takes in
  // `/insights/cash-flow` itself. The question whether a customer has a cash flow lies outside it,
  // so that "no" can be an answer and not a 403.
  return new Hono<BankEnv>()
    .get('/insights/enrichment-services-available', (c) =>
      c.json({ enrichmentServicesAvailable: hasCashFlow(c.var.customer) }),
    )
    .use('/insights/cash-flow/*', async (c, next) =>
      hasCashFlow(c.var.customer) ? next() : fail(c, 403, 'No cash flow for this customer.'),
    )
    .get('/insights/cash-flow', (c) =>
      c.json(
        periodsOf(c).map(({ from, find }): CashFlowItem => ({
          date: from,
          in: Math.abs(sum(find('CR'))),
          out: sum(find('DR')),
        })),
      ),
    )
    .get('/insights/cash-flow/category-totals', (c) =>
      c.json(periodsOf(c).map(({ find }) => byCategory(find(directionOf(c))))),
    )
    .get('/insights/cash-flow/merchant-totals', (c) =>
      c.json(periodsOf(c).map(({ find }) => byMerchant(find(directionOf(c))))),
    )
    .get('/insights/cash-flow/merchants/:merchantId/stats', (c) => {
      const periods = periodsOf(c).map(({ find }) =>
        find('ALL').filter(({ lwc }) => lwc?.merchantGuid === c.req.param('merchantId')),
      );
      // Relies on the oldest period being first. The divisor stays 3 even if periods are empty: a
      // sum of 100 in just one of them gives an average of 33.33.
      const lastThree = sum(periods.slice(-3).flat());
      // The "twelve months" are whatever range the query asks for: the total and the count run
      // over all its periods.
      const stats: CashFlowMerchantStats = {
        averageLastThreePeriods: Math.round((lastThree / 3) * 100) / 100,
        totalLastTwelveMonths: sum(periods.flat()),
        transactionCountLastTwelveMonths: periods.flat().length,
      };
      return c.json(stats);
    });
}

/**
 * Anything but 'credit', a missing value too, counts as money out.
 */
const directionOf = (c: BankContext) => (c.req.query('baseType') === 'credit' ? 'CR' : 'DR');

/**
 * The oldest period first. A month or week ends before the query's last day, the 1st or a Monday. Any other is itself the
 * last day of a pay cycle; one that ends on such a day can't be told from them, and begins a day early.
 */
function periodsOf(c: BankContext) {
  const { fromDate = '', toDate = '', period = 'monthly', accountIds = '' } = c.req.query();
  const accountId = accountIds ? accountIds.split(',') : undefined;
  const [since, until] = [parseISO(fromDate), parseISO(toDate)];
  const isMonthly = period === 'monthly';
  // `end` is the day after the last period. For months until 2024-07-01, that day is the 1st and
  // is `end` itself; until 2024-07-14, it still belongs to a pay cycle, so `end` becomes 07-15.
  const isNext = isMonthly ? isFirstDayOfMonth(until) : isMonday(until);
  const end = isNext ? until : addDays(until, 1);
  // Counts back from `end`, so that the first period begins on the same day of the month or week
  // as the one after the last. From 2024-04-14 until 2024-07-14 there are 3 calendar months, which
  // puts `start` at 04-15.
  const start = isMonthly
    ? subMonths(end, differenceInCalendarMonths(until, since))
    : subDays(end, differenceInCalendarDays(until, since));
  const name = periodNames[period as keyof typeof periodNames];
  // The last period includes its last day, hence one day less than `end`.
  return periodsBetween(dayText(start), dayText(subDays(end, 1)), name).map(([from, to]) => ({
    from,
    // Searches only when it is called, so a route can ask for one direction, or for both in turn.
    // Pending and internal payments are kept out of all sums here.
    find: (direction: 'CR' | 'DR' | 'ALL') =>
      search(c.var.customer, {
        fromDate: from,
        toDate: to,
        timezone: '',
        direction,
        excludeTransactionType: ['Pending', 'Internal', 'MiscellaneousNarration'],
        ...(accountId && { accountId }),
      }),
  }));
}

function byCategory(transactions: Transaction[]): CashFlowCategoryTotals {
  const categoryGroups = TransactionCategoryGroup.map((group) => {
    const categories = group.categories
      .map(({ id, name }) => {
        // Matched by name, not by id. A payment without a category, or with one that is in no
        // group, is left out of these totals.
        const found = transactions.filter(({ categoryData }) => categoryData?.name === name);
        return {
          categoryId: id,
          categoryName: name,
          amount: sum(found),
          transactionCount: found.length,
        };
      })
      .filter(({ transactionCount }) => transactionCount > 0);
    // Only categories with payments are left by now. The group's amount is added up from the
    // payments themselves, not from the amounts of its categories.
    const names = categories.map(({ categoryName }) => categoryName);
    return {
      categoryGroupId: group.id,
      categoryGroupName: group.name,
      amount: sum(
        transactions.filter(({ categoryData: data }) => names.includes(data?.name ?? '')),
      ),
      categories,
    };
  });
  return { categoryGroups: categoryGroups.filter(({ categories }) => categories.length > 0) };
}

function byMerchant(transactions: Transaction[]): CashFlowMerchantTotals {
  // The `!` marks below rest on this filter. A sensitive merchant is left out altogether, its
  // amount included.
  const known = transactions.filter(({ lwc }) => lwc?.merchantGuid && !lwc.isSensitive);
  const merchants = [...Map.groupBy(known, ({ lwc }) => lwc!.merchantGuid!)];
  // Name and logo are those of the first payment found; a group that `groupBy` makes has at least
  // one.
  return {
    merchants: merchants.map(([merchantGuid, payments]) => ({
      merchantId: Number(merchantGuid),
      merchantName: payments[0]!.lwc!.merchantName,
      imageUrl: payments[0]!.lwc!.circularLogoLight,
      amount: sum(payments),
      transactionCount: payments.length,
    })),
  };
}
