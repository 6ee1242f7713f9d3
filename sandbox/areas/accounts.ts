/*
 * Lists a customer's own accounts beside those linked from other banks, and plays the time that
 * those banks take to refresh. A listing asked for with `externalRefresh=true` sets a deadline for
 * the linked banks whose status is 0. No timer runs: a later listing notices that the deadline has
 * passed and stamps the new refresh time. Replies are built from copies, while a nickname is
 * written to the account that the customer holds.
 */
import { Hono } from 'hono';
import type {
  AccountListReply,
  LinkedBank,
  LinkedBankAccount,
} from '../../src/app/data/accounts/account.ts';
import type { ExternalBank } from '../data/accounts.ts';
import type { Customer } from '../data/customers.ts';
import { products } from '../data/products.ts';
import { fail } from '../replies.ts';
import type { BankEnv } from '../state.ts';

/** How long another bank takes to answer. */
const updateTime = 4000;

/** Of the holders of a joint account, each customer sees the others. */
const asSeenBy =
  ({ details: { customerId } }: Customer) =>
  (account: LinkedBankAccount): LinkedBankAccount => ({
    ...account,
    relatedMembers: account.relatedMembers?.filter((member) => member.customerId !== customerId),
  });

export function accounts(): Hono<BankEnv> {
  // Keyed by the bank object itself, so a record that is put in place of another under the same id
  // starts with no update under way.
  const updatingUntil = new Map<ExternalBank, number>();

  // A bank that is already updating keeps its deadline: asking again after 3 seconds still ends
  // the wait at 4.
  function startUpdate({ externalBanks }: Customer): void {
    externalBanks
      .filter((bank) => bank.externalInfo.statusCode === 0 && !updatingUntil.has(bank))
      .forEach((bank) => updatingUntil.set(bank, Date.now() + updateTime));
  }

  function finishUpdate(bank: ExternalBank): void {
    updatingUntil.delete(bank);
    bank.accounts.forEach((account) => (account.lastBalanceRefresh = new Date().toISOString()));
  }

  function listExternalBank(bank: ExternalBank): LinkedBank {
    // Has to come before `isUpdating` is read, so that the listing that finds the time run out
    // also reports the update as finished.
    const until = updatingUntil.get(bank) ?? 0;
    if (until && until <= Date.now()) {
      finishUpdate(bank);
    }
    const isUpdating = updatingUntil.has(bank);
    return {
      ...bank,
      externalInfo: { ...bank.externalInfo, isUpdating },
      accounts: bank.accounts.map((account) => {
        const externalInfo = { ...account.externalInfo, isUpdating };
        return { ...account, externalInfo };
      }),
    };
  }

  // Any `type` but 'all' leaves the other banks out, and then their updates aren't finished
  // either.
  const list = (customer: Customer, type = 'all'): AccountListReply => ({
    linkedBanks: [
      { bankId: 1, shortBankName: 'Moravel', accounts: customer.accounts.map(asSeenBy(customer)) },
      ...(type === 'all' ? customer.externalBanks.map(listExternalBank) : []),
    ],
  });

  return new Hono<BankEnv>()
    .get('/accounts', (c) => {
      // Started before the list is made, so that this same reply already shows the banks as
      // updating.
      if (c.req.query('externalRefresh') === 'true') {
        startUpdate(c.var.customer);
      }
      return c.json(list(c.var.customer, c.req.query('type')));
    })
    .get('/accounts/summary', (c) => c.json(list(c.var.customer)))
    .get('/accounts/missing-eaa-sof', (c) => c.json({ invalidAccountIds: [] }))
    .put('/accounts/:accountId/nickname', async (c) => {
      const account = c.var.customer.accounts.find(({ id }) => id === c.req.param('accountId'));
      if (!account) {
        return fail(c, 404, 'No such account.');
      }
      account.nickname = (await c.req.json<{ nickname: string }>()).nickname;
      return c.body(null, 204);
    })
    .get('/products', (c) => c.json(products));
}
