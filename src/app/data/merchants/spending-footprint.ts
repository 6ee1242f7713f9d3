import type { Transaction, TransactionSearchRequest } from '../transactions/transaction';

/** What was spent in a period, by category. Amounts are signed: money out is below zero. */
export interface SpendingCategory {
  id: number | string;
  name: string;
  /** Name of a glyph. */
  icon: string;
  total: number;
  subCategories: SpendingSubCategory[];
}

export interface SpendingSubCategory {
  /** A search by sub-category takes it. */
  name: string;
  total: number;
}

export interface MerchantFootprint {
  merchantGuid: string;
  merchantName?: string;
  iconUrl?: string;
  numberOfTransactions: number;
  totalAmount: number;
}

/** The payments to one merchant in a period. */
export interface SelectedMerchant {
  transactions: Transaction[];
  totalAmount: number | string;
  totalCount: number;
}

/** Which payments: those of the spending footprint's period, unless it names other days, accounts or a direction. */
export type SelectedMerchantRequest = Partial<TransactionSearchRequest> & { merchantGuid: string };

export const merchantFootprintHelpers = {
  /** Where most money went comes first; then by name. */
  sortMerchants: (
    merchants: readonly MerchantFootprint[] | null | undefined,
  ): MerchantFootprint[] =>
    [...(merchants ?? [])].sort(
      (a, b) =>
        Math.abs(b.totalAmount) - Math.abs(a.totalAmount) ||
        compareTexts(a.merchantName?.toLowerCase(), b.merchantName?.toLowerCase()),
    ),

  /** The newest comes first; then by merchant and amount. */
  sortTransactions: (selected: SelectedMerchant | null): SelectedMerchant | null =>
    selected && {
      ...selected,
      transactions: [...(selected.transactions ?? [])].sort(
        (a, b) =>
          timeOf(b) - timeOf(a) ||
          compareTexts(a.lwc?.merchantName, b.lwc?.merchantName) ||
          amountOf(a) - amountOf(b),
      ),
    },
};

const timeOf = ({ completed }: Transaction) => Date.parse(completed ?? '') || 0;
const amountOf = ({ value }: Transaction) => Math.abs(Number(value?.amount ?? 0));

function compareTexts(a = '', b = ''): number {
  return a < b ? -1 : a > b ? 1 : 0;
}
