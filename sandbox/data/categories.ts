import { TransactionCategoryGroup } from '../../src/app/data/transactions/transaction-categories.ts';

/** Names by id. */
export const categories: Record<number, string> = Object.fromEntries(
  TransactionCategoryGroup.flatMap((group) => group.categories.map(({ id, name }) => [id, name])),
);
