/*
 * Lists the monthly statements of an account and gives them out as PDF or CSV, next to interest
 * summaries, a proof of balance and the month so far. No statement is stored: the list is worked
 * out from the opening and closing dates, and the rows are picked from the customer's transactions
 * on each request. Months and days follow the bank's time zone throughout.
 */
import { TZDate } from '@date-fns/tz';
import { format } from 'date-fns/format';
import { startOfMonth } from 'date-fns/startOfMonth';
import { subMonths } from 'date-fns/subMonths';
import { Hono } from 'hono';
import type { Statement } from '../../src/app/data/statements/statement.ts';
import type { Customer } from '../data/customers.ts';
import { dayOf, timeZone } from '../data/days.ts';
import { accountOf } from '../ledger.ts';
import { base64Pdf } from '../pdf.ts';
import { fail } from '../replies.ts';
import type { BankEnv } from '../state.ts';

/** Months that have ended since the account was opened, two years at most. */
function statementsOf(customer: Customer, accountId: string): Statement[] {
  const opened = accountOf(customer, accountId)?.openDate ?? '';
  // An account that is still open has no closing date, and "9999" sorts after any month.
  const closed = accountOf(customer, accountId)?.closedDate ?? '9999';
  // Starting at i + 1 leaves out the running month: in March 2026 the list goes from 2026-02-01
  // back to 2024-03-01. A month counts if its first day is not before the opening day, so an
  // account opened on 2026-01-15 starts with February. The month of closing is still in.
  return Array.from({ length: 24 }, (_, i) => startOfMonth(subMonths(TZDate.tz(timeZone), i + 1)))
    .map((month) => format(month, 'yyyy-MM-dd'))
    .filter((month) => month >= opened.slice(0, 10) && month <= closed)
    .map((month) => ({ statementId: `${accountId.slice(0, 8)}-${month}`, statementDate: month }));
}

/** What happened on the account in a month, "yyyy-MM". */
function rowsOf(customer: Customer, accountId: string, month: string): string[][] {
  // Rows without a completed time go first, since the day is taken from it. Runs of white space
  // shrink to one blank, which keeps a row on one line. The result runs from the oldest day to the
  // newest, and rows of one day keep their order.
  return customer.transactions
    .filter((row) => row.accountId === accountId && row.completed)
    .map(({ completed, shortDescription, value }) => [
      dayOf(completed!, timeZone),
      (shortDescription ?? '').replace(/\s+/g, ' '),
      value?.amount ?? '',
    ])
    .filter(([day]) => day!.startsWith(month))
    .toSorted(([a], [b]) => a!.localeCompare(b!));
}

const text = (rows: string[][]) => rows.map((row) => row.join('   '));
const thisMonth = () => dayOf(new Date().toISOString(), timeZone).slice(0, 7);

/**
 * The order of the routes matters: Hono takes the first that fits, and "/statements/:accountId"
 * would also fit "/statements/interest".
 */
export function statements(): Hono<BankEnv> {
  return new Hono<BankEnv>()
    .get('/statements/interest/financial-years', (c) => {
      const now = TZDate.tz(timeZone);
      // Months count from 0, so 6 is July. A financial year bears the number of the year it ends
      // in: August 2025 gives 2025, May 2025 gives 2024, each the last one that is over.
      const last = now.getMonth() >= 6 ? now.getFullYear() : now.getFullYear() - 1;
      const years = [last, last - 1, last - 2].map((year) => ({
        year,
        title: `FY${year % 100}`,
        description: `1 Jul ${year - 1} - 30 Jun ${year}`,
      }));
      return c.json({ years });
    })
    .get('/statements/interest', (c) => c.json(base64Pdf('Interest of the last year', [])))
    .get('/statements/interest/:year', (c) =>
      c.json(base64Pdf(`Interest of the financial year ${c.req.param('year')}`, [])),
    )
    .get('/statements/proof-of-balance/:accountId', (c) => {
      const account = accountOf(c.var.customer, c.req.param('accountId'));
      return account
        ? c.json(base64Pdf('Proof of balance', [`${account.label}: $${account.balance?.current}`]))
        : fail(c, 404, 'No such account.');
    })
    .get('/statements/:accountId', (c) => {
      const account = accountOf(c.var.customer, c.req.param('accountId'));
      if (!account) {
        return fail(c, 404, 'No such account.');
      }
      // With this set, an account without the moravelOne metadata gets an empty list. Any other
      // gets the usual one.
      const isEarlier = c.req.query('MoravelOne') === 'true';
      return c.json(
        isEarlier && !account.metadata?.moravelOne ? [] : statementsOf(c.var.customer, account.id),
      );
    })
    .get('/statements/:accountId/interim', (c) => {
      const rows = rowsOf(c.var.customer, c.req.param('accountId'), thisMonth());
      return c.json(base64Pdf('This month so far', text(rows)));
    })
    .get('/statements/:accountId/:statementId/csv', (c) => {
      const { accountId, statementId } = c.req.param();
      // Cuts the month out of the statement id, which is eight characters of the account id, a
      // dash and the date: "abcdefgh-2026-02-01" gives "2026-02".
      const rows = rowsOf(c.var.customer, accountId, statementId.slice(9, 16));
      const lines = [['Date', 'Description', 'Amount'], ...rows].map((row) => row.join(','));
      return c.json(Buffer.from(lines.join('\r\n')).toString('base64'));
    })
    .get('/statements/:accountId/:statementId', (c) => {
      const { accountId, statementId } = c.req.param();
      // The id is looked up in the computed list and not taken apart, so a month outside that list
      // is a 404.
      const known = statementsOf(c.var.customer, accountId);
      const found = known.find((statement) => statement.statementId === statementId);
      return found
        ? c.json(
            base64Pdf(
              `Statement ${found.statementDate.slice(0, 7)}`,
              text(rowsOf(c.var.customer, accountId, found.statementDate.slice(0, 7))),
            ),
          )
        : fail(c, 404, 'No such statement.');
    });
}
