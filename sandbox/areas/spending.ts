/*
 * Adds up a customer's payments over a period, once by category and once by merchant. Both routes
 * turn the query into filters, run the shared search with them and group what it finds. Pending
 * and internal transactions stay out of both.
 */
import { Hono } from 'hono';
import type {
  MerchantFootprint,
  SpendingCategory,
} from '../../src/app/data/merchants/spending-footprint.ts';
import { TransactionCategoryGroup } from '../../src/app/data/transactions/transaction-categories.ts';
import type { Transaction } from '../../src/app/data/transactions/transaction.ts';
import type { ExcludedTransactionType } from '../../src/app/data/transactions/transactions.ts';
import type { BankContext, BankEnv } from '../state.ts';
import { search, sum } from './transactions.ts';

/** What the customer spends. Each sum is that of the search which the app then opens. */
export function spending(): Hono<BankEnv> {
  // Only the categories are limited to debits. A merchant's total takes in credits too, so -20.00
  // and a refund of 5.00 give -15.00.
  return new Hono<BankEnv>()
    .get('/insights/spending-footprint', (c) =>
      c.json(byCategory(search(c.var.customer, { ...periodOf(c), direction: 'DR' }))),
    )
    .get('/insights/spending-footprint-by-merchant', (c) =>
      c.json(byMerchant(search(c.var.customer, periodOf(c)))),
    );
}

/**
 * Days are compared as text, so a missing toDate leaves the end open: "9999" sorts after
 * "2026-01-01".
 */
function periodOf(c: BankContext) {
  const { fromDate = '', toDate = '9999', timezone = '' } = c.req.query();
  const excludeTransactionType: ExcludedTransactionType[] = ['Pending', 'Internal'];
  return { fromDate, toDate, timezone, excludeTransactionType };
}

/**
 * Money out is negative, so the ascending sort puts the largest spending first. Groups that come
 * to zero are dropped.
 */
function byCategory(transactions: Transaction[]): SpendingCategory[] {
  return TransactionCategoryGroup.map(({ id, name, categories }) => {
    const subCategories = categories
      .map((category) => ({
        name: category.name,
        total: sum(transactions.filter(({ categoryData }) => categoryData?.name === category.name)),
      }))
      .filter(({ total }) => total !== 0);
    // Adding in cents and rounding gives -0.3 for -0.1 and -0.2, where plain adding would give
    // -0.30000000000000004.
    const total = Math.round(subCategories.reduce((all, one) => all + one.total * 100, 0)) / 100;
    return { id, name, icon: categories[0]!.icon, total, subCategories };
  })
    .filter(({ total }) => total !== 0)
    .sort((a, b) => a.total - b.total);
}

function byMerchant(transactions: Transaction[]): MerchantFootprint[] {
  // The filter lets the key be read without a check. Groups keep the newest-first order of the
  // search, so name and icon come from the latest payment.
  const groups = Map.groupBy(
    transactions.filter(({ lwc }) => lwc?.merchantGuid),
    ({ lwc }) => lwc!.merchantGuid!,
  );
  return [...groups].map(([merchantGuid, payments]) => ({
    merchantGuid,
    merchantName: payments[0]!.lwc!.merchantName,
    iconUrl: payments[0]!.lwc!.circularLogoLight,
    numberOfTransactions: payments.length,
    totalAmount: sum(payments),
  }));
}
