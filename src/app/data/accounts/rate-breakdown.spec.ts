/*
 * Checks how interest tiers and a welcome offer become rates with balance ranges, when an offer
 * ends, and how amounts are shortened.
 */
import { rateBreakdownHelper } from './rate-breakdown';

const tier = (interestRate: number, minimumRange: number, maximumRange?: number) => ({
  interestRate,
  minimumRange,
  maximumRange,
});
/**
 * Tiers meet one cent apart, and the last one has no upper limit and earns nothing.
 */
const tiers = [tier(4.35, 0, 100_000), tier(2.5, 100_000.01, 250_000), tier(0, 250_000.01)];
const offer = (extra: number, minimumRange: number, maximumRange: number) => [
  { additionalPromotionalInterestRate: extra, minimumRange, maximumRange },
];
const range = (min: number, max: number) => ({ min, max });

afterEach(() => void vi.useRealTimers());

it('lists what earns a rate, and balances of the same rate together', () => {
  const { getStandardBonusRates } = rateBreakdownHelper;
  expect(getStandardBonusRates(tiers)).toEqual([
    { rate: 4.35, ranges: [range(0, 100_000)] },
    { rate: 2.5, ranges: [range(100_000.01, 250_000)] },
  ]);
  // Equal rates share one entry even when another tier lies between them.
  expect(getStandardBonusRates([tier(1, 0, 10), tier(2, 10, 20), tier(1, 20, 30)])).toEqual([
    { rate: 1, ranges: [range(0, 10), range(20, 30)] },
    { rate: 2, ranges: [range(10, 20)] },
  ]);
  // Neither the tier that earns nothing nor the one without a maximum is listed.
  expect(getStandardBonusRates([tier(0, 0, 10), tier(5, 10)])).toEqual([]);
});

// An offer is cut at the tier borders and added to each tier's rate: 1 on 50,000 to 200,000 gives
// 4.35 + 1 = 5.35 up to 100,000 and 2.5 + 1 = 3.5 above it.
it.each([
  ['a whole tier', offer(0.5, 0, 100_000), [[4.85, 0, 100_000]]],
  [
    'parts of two tiers',
    offer(1, 50_000, 200_000),
    [
      [5.35, 50_000, 100_000],
      [3.5, 100_000.01, 200_000],
    ],
  ],
  ['a part within one tier', offer(1, 150_000, 200_000), [[3.5, 150_000, 200_000]]],
  ['only balances that earn nothing', offer(1, 300_000, 400_000), []],
])('adds a welcome offer on %s', (_, promotion, expected) => {
  expect(rateBreakdownHelper.getPromoRates(promotion, tiers)).toEqual(
    expected.map(([rate, min, max]) => ({ rate, ranges: [range(min, max)] })),
  );
});

it('lets an offer run through its last day in Sydney', () => {
  // One minute before midnight in Sydney it is still 12:59 UTC on the same day.
  vi.useFakeTimers({ now: new Date('2026-03-05T23:59:00+11:00') });
  expect(rateBreakdownHelper.isPromoRatesActive('2026-03-05')).toBe(true);
  expect(rateBreakdownHelper.isPromoRatesActive('2026-03-04')).toBe(false);
  // Text that is not a date counts as no active offer.
  expect(rateBreakdownHelper.isPromoRatesActive('soon')).toBe(false);
});

it.each([
  [499.99, '$499.99'],
  [100_000, '$100K'],
  [1_000_000, '$1M'],
  [0, '$0'],
])('writes %d as %s', (amount, text) => {
  expect(rateBreakdownHelper.formatAmount(amount)).toBe(text);
});
