import { TZDate } from '@date-fns/tz';
import { format, isValid } from 'date-fns';
import type { DepositProductData } from './account';

type InterestTier = NonNullable<DepositProductData['interestTiers']>[number];
type Promotion = NonNullable<DepositProductData['promotion']>;
type PromotionTier = NonNullable<Promotion['promotionTiers']>[number];

interface BalanceRange {
  min: number;
  max: number;
}

/** The balances that earn one rate. */
export interface RateRangeGroup {
  /** Percent per year. */
  rate: number;
  /** At least one, the lowest first. */
  ranges: BalanceRange[];
}

type BoundedTier = InterestTier & { maximumRange: number };

/** Tiers that earn something up to some balance. The open one above them earns nothing. */
const usable = (tiers: readonly InterestTier[]): BoundedTier[] =>
  tiers.filter((tier): tier is BoundedTier => !!tier.interestRate && tier.maximumRange != null);

export const rateBreakdownHelper = {
  getStandardBonusRates: (tiers: readonly InterestTier[] = []): RateRangeGroup[] =>
    groupByRate(
      usable(tiers).map(({ interestRate, minimumRange, maximumRange }) => ({
        rate: interestRate,
        range: { min: minimumRange, max: maximumRange },
      })),
    ),

  /** While a welcome offer runs: what it adds, on the balances that both the offer and a tier cover. */
  getPromoRates: (
    promotionTiers: readonly PromotionTier[] = [],
    tiers: readonly InterestTier[] = [],
  ): RateRangeGroup[] =>
    groupByRate(
      promotionTiers.flatMap(
        ({ additionalPromotionalInterestRate: extra, minimumRange, maximumRange = null }) =>
          extra && maximumRange !== null
            ? usable(tiers)
                .map((tier) => ({
                  rate: tier.interestRate + extra,
                  range: {
                    min: Math.max(minimumRange, tier.minimumRange),
                    max: Math.min(maximumRange, tier.maximumRange),
                  },
                }))
                .filter(({ range }) => range.min < range.max)
            : [],
      ),
    ),

  getTierRange: (ranges: readonly BalanceRange[]): BalanceRange => ({
    min: ranges[0].min,
    max: ranges[ranges.length - 1].max,
  }),

  /** "$100K", "$1M". */
  formatAmount(amount: number): string {
    const [millions, thousands] = [1_000_000, 1000].map((unit) => Math.round(amount / unit));
    if (millions > 0) {
      return `$${millions}M`;
    }
    return thousands > 0 ? `$${thousands}K` : `$${amount}`;
  },

  formatInterest: (rate: number): string => rate.toFixed(2),

  formatExpiryDate: (date: string): string => format(date, 'd MMM yyyy'),

  /** Through the whole last day, where the bank is. */
  isPromoRatesActive(expiryDate = ''): boolean {
    const today = format(new TZDate(Date.now(), 'Australia/Sydney'), 'yyyy-MM-dd');
    return isValid(new Date(expiryDate)) && today <= expiryDate;
  },

  /** "Welcome Bonus Rate, up to 4 months". */
  getRatePeriodMessage({ promotionPeriod, promotionPeriodCalendarUnit: unit }: Promotion): string {
    return promotionPeriod && unit
      ? `Welcome Bonus Rate, up to ${promotionPeriod} ${unit.replace('(s)', promotionPeriod > 1 ? 's' : '')}`
      : '';
  },
};

function groupByRate(entries: { rate: number; range: BalanceRange }[]): RateRangeGroup[] {
  const groups = new Map<number, BalanceRange[]>();
  for (const { rate, range } of entries) {
    groups.set(rate, [...(groups.get(rate) ?? []), range]);
  }
  return [...groups]
    .toSorted(([, [a]], [, [b]]) => a.min - b.min)
    .map(([rate, ranges]) => ({ rate, ranges: ranges.toSorted((a, b) => a.min - b.min) }));
}
