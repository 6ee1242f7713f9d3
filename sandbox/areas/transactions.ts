/*
 * Lists, finds, searches and exports the transactions of a customer. The lists start from the
 * newest-first order, are narrowed by filters and then cut, into pages for the screen or to a
 * limit for the export. The spending sums use the same search and sum, so a change to a filter or
 * a sign shows there too.
 */
import { Hono } from 'hono';
import type {
  AccountTransactionsReply,
  Transaction,
  TransactionExportRequest,
  TransactionSearchRequest,
  TransactionSearchResponse,
} from '../../src/app/data/transactions/transaction.ts';
import { Moravel1FerrowBankId } from '../../src/app/data/accounts/accounts.ts';
import { categories } from '../data/categories.ts';
import type { Customer } from '../data/customers.ts';
import { dayOf, timeZone } from '../data/days.ts';
import { base64Pdf } from '../pdf.ts';
import { fail, refuse } from '../replies.ts';
import type { BankEnv } from '../state.ts';

export function transactions(): Hono<BankEnv> {
  return new Hono<BankEnv>()
    .get('/accounts/:accountId/bank/:bankId/transactions', (c) => {
      const accountId = c.req.param('accountId');
      if (c.req.query('customerId') !== c.var.customer.details.customerId) {
        return fail(c, 400, 'Whose transactions?');
      }
      if (!holds(c.var.customer, accountId)) {
        return fail(c, 404, 'No such account.');
      }
      // Plays a bank that doesn't answer. It stands after the check of the account, so an unknown
      // account is still a 404.
      if (Number(c.req.param('bankId')) === Moravel1FerrowBankId) {
        return refuse(
          c,
          'ACCOUNT_TRANSACTIONS_API_ERROR',
          "We can't show these payments just now.",
        );
      }
      const query = c.req.query('query') ?? '';
      const found = newestFirst(c.var.customer.transactions).filter(
        (transaction) => transaction.accountId === accountId && mentions(transaction, query),
      );
      const reply: AccountTransactionsReply = page(
        found,
        c.req.query('limit'),
        c.req.query('pageId'),
      );
      return c.json(reply);
    })
    .get('/accounts/:accountId/transactions/:transactionId', (c) => {
      const { accountId, transactionId } = c.req.param();
      const found = c.var.customer.transactions.find(
        (transaction) => transaction.id === transactionId && transaction.accountId === accountId,
      );
      return found ? c.json(found) : fail(c, 404, 'No such transaction.');
    })
    .post('/accounts/transactions/search', async (c) => {
      const request = await c.req.json<TransactionSearchRequest>();
      const found = search(c.var.customer, request);
      // The totals cover all that was found and not just the page: 120 hits with a limit of 50
      // still give a totalCount of 120.
      const reply: TransactionSearchResponse = {
        ...page(found, request.limit, request.paginationToken),
        totalCount: found.length,
        totalAmount: sum(found).toFixed(2),
      };
      return c.json(reply);
    })
    .post('/accounts/transactions/export', async (c) => {
      const request = await c.req.json<TransactionExportRequest>();
      const rows = search(c.var.customer, request)
        .slice(0, request.limit)
        .map((transaction) => [
          dayOf(transaction.completed!, request.timezone),
          (transaction.shortDescription ?? '').replace(/\s+/g, ' '),
          transaction.value?.amount ?? '',
        ]);
      return c.json(
        request.exportFormat === 'csv'
          ? Buffer.from(toCsv([['Date', 'Description', 'Amount'], ...rows])).toString('base64')
          : base64Pdf(
              'Moravel transactions',
              rows.map((row) => row.join('   ')),
            ),
      );
    });
}

/**
 * Compares the times as text, which needs them all in one ISO form. Equal times keep their order.
 */
const newestFirst = (list: Transaction[]) =>
  list.toSorted((a, b) => (b.completed! < a.completed! ? -1 : b.completed! > a.completed! ? 1 : 0));

/**
 * Accounts at external banks count as the customer's own.
 */
const holds = ({ accounts, externalBanks }: Customer, accountId: string) =>
  [...accounts, ...externalBanks.flatMap((bank) => bank.accounts)].some(
    ({ id }) => id === accountId,
  );

/** The token of a page is the last row before it, so that new rows on top shift nothing. */
function page(found: Transaction[], limit?: number | string, after = '') {
  // For rows a, b, c and a limit of 2, the first page is a, b with the token b, and the next
  // starts at index 2 with c. An unknown token gives -1 + 1 = 0, the top of the list.
  const start = after ? found.findIndex(({ id }) => id === after) + 1 : 0;
  // A limit that is missing, zero or no number becomes 50.
  const end = start + (Number(limit) || 50);
  return {
    transactions: found.slice(start, end),
    nextPageId: end < found.length ? found[end - 1]!.id : '',
  };
}

/** All words of the query, anywhere in the texts or the amount. */
function mentions({ lwc, value, ...texts }: Transaction, query: string): boolean {
  // For a sensitive payment the merchant's name and place stay out of the text, so a search for
  // them doesn't reveal it.
  const text = [
    texts.shortDescription,
    texts.description,
    texts.categoryData?.displayName,
    texts.from?.legalName,
    texts.to?.legalName,
    value?.amount,
    ...(lwc?.isSensitive ? [] : [lwc?.merchantName, lwc?.merchantLocation]),
  ]
    .join(' ')
    .toLowerCase();
  const words = query.toLowerCase().split(/\s+/);
  // Parts of words are enough, in any order: "syd caf" finds "Cafe Sydney". A blank query fits
  // every row.
  return words.every((word) => text.includes(word));
}

export function search(
  customer: Customer,
  request: Omit<TransactionSearchRequest, 'limit'>,
): Transaction[] {
  const excluded: string[] = request.excludeTransactionType ?? [];
  // Transactions carry the name of their category, so the ids are turned into names first. An
  // unknown id fits nothing, and so does an empty list.
  const wanted = request.categoryIds?.map((id) => categories[id]);
  const zone = request.timezone || timeZone;
  return newestFirst(customer.transactions).filter((transaction) => {
    const { type, accountId, debitOrCredit, categoryData, completed } = transaction;
    // The sign is dropped, so a fromAmount of 20 finds -25 as well as 25. Without a value this is
    // NaN, which fails both comparisons and leaves the row out.
    const amount = Math.abs(Number(transaction.value?.amount));
    // The zone decides the day, so a payment near midnight can fall in or out of the period with
    // it.
    const day = dayOf(completed!, zone);
    // A filter that is not given lets everything through, and all that are given must fit.
    // 'Internal' goes by the end of the type, the other kinds by its beginning. Both end dates and
    // both amounts are included.
    return (
      (!request.accountId || request.accountId.includes(accountId)) &&
      (!request.direction || ['ALL', debitOrCredit].includes(request.direction)) &&
      !excluded.some((kind) =>
        kind === 'Internal' ? type.endsWith('Transfer') : type.startsWith(kind),
      ) &&
      amount >= (request.fromAmount ?? 0) &&
      amount <= (request.toAmount ?? Infinity) &&
      day >= (request.fromDate ?? '') &&
      day <= (request.toDate ?? '9999') &&
      (!wanted || wanted.includes(categoryData?.name ?? '')) &&
      (!request.spendingFootprintSubCategory ||
        request.spendingFootprintSubCategory.includes(categoryData?.name ?? '')) &&
      (!request.merchantGuid || transaction.lwc?.merchantGuid === request.merchantGuid) &&
      mentions(transaction, request.query ?? '')
    );
  });
}

/** In dollars, below zero for money out. */
export const sum = (transactions: Transaction[]): number =>
  transactions.reduce(
    (cents, { value }) => cents + Math.round(Number(value?.amount ?? 0) * 100),
    0,
  ) / 100;

/**
 * Each cell is quoted and quotes within it are doubled, so commas stay inside: 5" pipe, red
 * becomes "5"" pipe, red".
 */
const toCsv = (rows: string[][]) =>
  rows.map((row) => row.map((cell) => `"${cell.replaceAll('"', '""')}"`).join(',')).join('\r\n');
