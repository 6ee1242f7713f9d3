/*
 * Checks that filters become a search request with only the narrowing the customer chose, and that
 * the start date falls back to three months ago. Each case lays a few filters over an empty set
 * and names just the fields it expects besides the dates and the limit.
 */
import { smartSearchHelpers, type SmartSearchFilters } from './smart-search';

const { formatSearchTransactionsParams, getSmartSearchFromDate } = smartSearchHelpers;

const noFilters: SmartSearchFilters = {
  accountIds: [],
  categories: [],
  excludeTransactionTypes: [],
  fromDate: '2026-02-28',
  spendingFootprintSubCategories: [],
  toDate: '2026-05-31',
};
const whole = { fromDate: '2026-02-28', limit: 50, toDate: '2026-05-31' };

it.each<[string, Partial<SmartSearchFilters>, string, object]>([
  ['nothing', {}, '', {}],
  ['a text', {}, 'coffee', { query: 'coffee' }],
  ['amounts from zero', { fromAmount: 0, toAmount: 20 }, '', { fromAmount: 0, toAmount: 20 }],
  ['money out', { direction: 'outgoing' }, '', { direction: 'DR' }],
  ['money in', { direction: 'incoming' }, '', { direction: 'CR' }],
  ['accounts', { accountIds: ['a1'] }, '', { accountId: ['a1'] }],
  [
    'no transfers, under either name',
    { excludeTransactionTypes: ['Pending transactions', 'Transfers between your Pay and Save'] },
    '',
    { excludeTransactionType: ['Pending', 'Internal'] },
  ],
  ['a category', { categories: [3] }, '', { categoryIds: [3] }],
])('a search for %s asks the bank for that alone', (_, filters, query, asked) => {
  const request = formatSearchTransactionsParams({ ...noFilters, ...filters }, query, 50);
  // JSON drops undefined fields, so this compares what a JSON body would carry; an amount of 0 has
  // to survive.
  expect(JSON.parse(JSON.stringify(request))).toEqual({ ...whole, ...asked });
});

it('looks back three months, in a short February to its last day', () => {
  // Three months before 31 May would be 31 February, which subMonths pulls back to the 28th.
  vi.useFakeTimers({ now: new Date(2026, 4, 31, 9) });
  expect(getSmartSearchFromDate()).toBe('2026-02-28');
  expect(getSmartSearchFromDate('2026-01-02T13:00:00')).toBe('2026-01-02');
  vi.useRealTimers();
});
