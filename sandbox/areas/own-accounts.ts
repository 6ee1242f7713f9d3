/*
 * Opens and closes a customer's accounts, links offsets to home loans and keeps low-balance
 * alerts. Accounts are changed in place on the customer's own data, and closing books any
 * remaining money to another account through the ledger first. Opened requests and alerts live in
 * maps that belong to one call of `ownAccounts`. Each route makes its checks before it changes
 * anything, so a refused request leaves no half-done work.
 */
import { Hono } from 'hono';
import type { LinkedBankAccount } from '../../src/app/data/accounts/account.ts';
import type { MinimumBalanceAlert } from '../../src/app/data/accounts/minimum-balance-alerts.ts';
import type { OffsetChange } from '../../src/app/data/accounts/offsets.ts';
import type {
  AccountClosing,
  NewAccountRequest,
} from '../../src/app/data/accounts/own-accounts.ts';
import type { Customer } from '../data/customers.ts';
import { accountOf, book } from '../ledger.ts';
import { openAccount } from '../open-account.ts';
import { perCustomer } from '../per-customer.ts';
import { fail, refuse } from '../replies.ts';
import type { BankContext, BankEnv } from '../state.ts';

/**
 * These types can be opened here, and only they can receive the balance of a closed account.
 */
const holdsMoney = ['TRANSACTION', 'SAVINGS', 'BILLS'];

/** Opening and closing accounts, offsets of home loans, alerts about low balances. */
export function ownAccounts(): Hono<BankEnv> {
  const openedOf = perCustomer(() => new Map<string, LinkedBankAccount>());
  const alertsOf = perCustomer(() => new Map<string, MinimumBalanceAlert>());

  const noAccount = (c: BankContext) => fail(c, 404, 'No such account.');

  return new Hono<BankEnv>()
    .post('/accounts', async (c) => {
      const { type, label, requestId } = await c.req.json<NewAccountRequest>();
      const { customer } = c.var;
      if (!holdsMoney.includes(type) || !requestId) {
        return fail(c, 400, "This account can't be opened here.");
      }
      const opened = openedOf(customer);
      // A repeated `requestId` gets the account that was opened the first time, so a retry doesn't
      // open a second one.
      const account = opened.get(requestId) ?? openAccount(type, [customer], label);
      opened.set(requestId, account);
      return c.json({ accountId: account.id, type });
    })
    .post('/accounts/:accountId/close', async (c) => {
      const { customer } = c.var;
      const account = accountOf(customer, c.req.param('accountId'));
      const { accountIdToTransferOutstandingBalance: receiverId } =
        await c.req.json<AccountClosing>();
      // An unknown account, one without a balance and one already closed are answered alike.
      // `reasonAgainstClosing` depends on this check, since it reads `balance` without testing it.
      if (!account?.balance || account.status !== 'ACTIVE') {
        return noAccount(c);
      }
      const reason = reasonAgainstClosing(customer, account);
      if (reason) {
        return refuse(c, reason, "This account can't be closed now.");
      }
      const left = account.balance.available;
      // Overdrawn accounts were refused above, so what is left is zero or more. At zero no
      // receiver is needed.
      if (left > 0) {
        const receiver = receiverId && accountOf(customer, receiverId);
        const canReceive =
          !!receiver && receiver.status === 'ACTIVE' && holdsMoney.includes(receiver.type);
        if (!canReceive || receiver === account) {
          return fail(c, 400, 'Where shall the money go?');
        }
        const details = { shortDescription: 'Account closed' };
        // Two bookings with opposite signs: with 250 left, -250 goes to the closing account and
        // +250 to the receiver. They come before the status changes to `CLOSED`.
        book(customer, { accountId: account.id, type: 'OutgoingTransfer', amount: -left, details });
        book(customer, { accountId: receiver.id, type: 'IncomingTransfer', amount: left, details });
      }
      Object.assign(account, { status: 'CLOSED', closedDate: new Date().toISOString() });
      // A card goes as soon as it lists this account, even if it lists others too.
      customer.cards = customer.cards.filter(({ card }) => !card.accountIds.includes(account.id));
      return c.json({});
    })

    .get('/accounts/:accountId/offset-benefits', (c) => {
      const loan = accountOf(c.var.customer, c.req.param('accountId'));
      if (loan?.type !== 'LOAN') {
        return noAccount(c);
      }
      // Offset accounts point to the loan by its number, not by its id. An account without a
      // balance adds nothing.
      const offset = c.var.customer.accounts
        .filter(({ offsetTo }) => offsetTo === loan.number)
        .reduce((sum, { balance }) => sum + (balance?.available ?? 0), 0);
      // The rate is a yearly percentage, and the result is rounded to cents. With 12000 offset at
      // a rate of 6, 12000 * 6 / 12 is 6000, and divided by 100 that gives 60. A loan without a
      // rate gives 0.
      const lastMonth = Math.round((offset * (loan.debitInterest?.currentRate ?? 0)) / 12) / 100;
      // This is 5.6 times the monthly figure, again rounded to cents: 60 becomes 336.
      return c.json({ lastMonth, currentFinancialYear: Math.round(lastMonth * 560) / 100 });
    })
    .post('/accounts/:accountId/offsets', async (c) => {
      const { customer } = c.var;
      const loan = accountOf(customer, c.req.param('accountId'));
      const { accountsToLink, accountsToUnlink } = await c.req.json<OffsetChange>();
      const link = accountsToLink.map((id) => accountOf(customer, id));
      // One unknown account, or one that already offsets a loan, refuses the whole request before
      // any link is made.
      if (!loan?.canLinkOffsets || link.some((account) => !account || account.offsetTo)) {
        return fail(c, 400, "These accounts can't be linked.");
      }
      link.forEach((account) => (account!.offsetTo = loan.number));
      accountsToUnlink.forEach((id) => delete accountOf(customer, id)?.offsetTo);
      loan.offsetsCount = (loan.offsetsCount ?? 0) + link.length - accountsToUnlink.length;
      return c.json({});
    })

    .get('/accounts/minimum-balance-alerts', (c) => c.json([...alertsOf(c.var.customer).values()]))
    .delete('/accounts/minimum-balance-alerts', (c) => {
      alertsOf(c.var.customer).clear();
      return c.json({});
    })
    .post('/accounts/:accountId/minimum-balance-alert', async (c) => {
      const accountId = c.req.param('accountId');
      if (!accountOf(c.var.customer, accountId)) {
        return noAccount(c);
      }
      const { amount } = await c.req.json<{ amount: number }>();
      const alert = { accountId, amount };
      // An account has at most one alert; a new one takes the place of the old.
      alertsOf(c.var.customer).set(accountId, alert);
      return c.json(alert);
    })
    .patch('/accounts/:accountId/minimum-balance-alert', async (c) => {
      const alerts = alertsOf(c.var.customer);
      const alert = alerts.get(c.req.param('accountId'));
      if (!alert) {
        return noAccount(c);
      }
      // The alert is changed inside the map, so fields that the body leaves out keep their values.
      Object.assign(alert, await c.req.json<Partial<MinimumBalanceAlert>>());
      return c.json({});
    })
    .delete('/accounts/:accountId/minimum-balance-alert', (c) => {
      alertsOf(c.var.customer).delete(c.req.param('accountId'));
      return c.json({});
    });
}

/**
 * Gives the first reason that applies, or `undefined` if the account may be closed. The order
 * matters when several apply: an overdrawn account with pending transactions is reported as
 * overdrawn.
 */
function reasonAgainstClosing(
  { accounts, transactions }: Customer,
  { id, type, balance, offsetTo }: LinkedBankAccount,
): string | undefined {
  // Either figure below zero is enough: a current balance of 20 with -5 available counts as
  // overdrawn.
  if (balance!.available < 0 || balance!.current < 0) {
    return 'ACCOUNT_OVERDRAWN';
  }
  if (transactions.some((row) => row.accountId === id && row.type === 'Pending')) {
    return 'ACCOUNT_HAS_PENDING_TRANSACTIONS';
  }
  // True if no other active `TRANSACTION` account would remain. Of two active ones either can be
  // closed, but after that the other one can't.
  const isOnlySpend =
    type === 'TRANSACTION' &&
    accounts.every((other) => other.id === id || other.type !== type || other.status !== 'ACTIVE');
  // An account that still offsets a loan has to be unlinked before it can be closed.
  return isOnlySpend || offsetTo ? 'CALL_CONTACT_CENTRE' : undefined;
}
