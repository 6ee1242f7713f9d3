/*
 * Checks the form of the alternate account that a customer names and keeps it on the shared bank
 * state.
 */
import { Hono } from 'hono';
import type { AlternateBankingDetails } from '../../src/app/data/financial-claims-scheme/alternate-banking-details.ts';
import { fail } from '../replies.ts';
import type { Bank, BankEnv } from '../state.ts';

/** Where the customers want their money if the bank can no longer operate. */
export function financialClaimsScheme(bank: Bank): Hono<BankEnv> {
  return new Hono<BankEnv>().put('/fcs', async (c) => {
    const details = await c.req.json<AlternateBankingDetails>();
    // BSB of exactly six digits, account number of six to ten; a BSB written with a hyphen is
    // refused.
    if (!/^\d{6}$/.test(details.bsb) || !/^\d{6,10}$/.test(details.accountNumber)) {
      return fail(c, 400, 'There is no such account.');
    }
    // One entry per username, so a later request replaces the earlier one.
    bank.alternateAccounts[c.var.customer.username] = details;
    return c.body(null, 204);
  });
}
