/*
 * Keeps each customer's bills and the spotted ones that still wait for a decision, and turns an
 * accepted one into a bill. Both lists start from seeds and are then changed in memory by the
 * handlers. Whose lists they are is decided by `c.var.customer`; the customer's id in the path
 * isn't read.
 */
import { Hono } from 'hono';
import { randomUUID } from 'node:crypto';
import type { Bill, SpottedBill, SpottedBillDecisions } from '../../src/app/data/bills/bill.ts';
import type { BillFrequency } from '../../src/app/data/bills/bills.ts';
import { seedBills, seedSpottedBills } from '../data/bills.ts';
import { perCustomer } from '../per-customer.ts';
import { fail } from '../replies.ts';
import type { BankEnv } from '../state.ts';

/**
 * Handlers write to the object that this returns, so it has to be the same one each time for a
 * customer, or their changes would be lost.
 */
const billsOf = perCustomer((customer) => ({
  bills: seedBills(customer),
  spotted: seedSpottedBills(customer),
}));

const frequencies = [
  'DAILY',
  'WEEKLY',
  'FORTNIGHTLY',
  'EVERY_FOUR_WEEKS',
  'MONTHLY',
  'EVERY_TWO_MONTHS',
  'QUARTERLY',
  'HALF_YEARLY',
  'YEARLY',
  'EVERY_TERM', // newer than the app
];
/**
 * Asked of a bill that is created or changed. One made from a spotted bill isn't put through it
 * and may have `null` as its frequency.
 */
const isComplete = ({ name, date, frequency }: Bill) =>
  !!name && !!date && frequencies.includes(frequency ?? '');

export function bills(): Hono<BankEnv> {
  const path = '/customer/:customerId/bills';
  return new Hono<BankEnv>()
    .get(path, (c) => c.json(billsOf(c.var.customer).bills))
    .post(path, async (c) => {
      const bill = await c.req.json<Bill>();
      if (!isComplete(bill)) {
        return fail(c, 400, 'A bill needs a name, a date and a frequency.');
      }
      // The new id comes last, so it wins over a `billId` in the body.
      const created = { ...bill, billId: randomUUID() };
      billsOf(c.var.customer).bills.push(created);
      return c.json(created, 201);
    })
    .put(`${path}/:billId`, async (c) => {
      const held = billsOf(c.var.customer);
      const bill = await c.req.json<Bill>();
      const at = held.bills.findIndex(({ billId }) => billId === c.req.param('billId'));
      // An unknown id is answered with 404 even if the bill is incomplete as well.
      if (at < 0 || !isComplete(bill)) {
        return fail(c, at < 0 ? 404 : 400, 'No such bill, or it lacks something.');
      }
      held.bills[at] = bill;
      return c.body(null, 204);
    })
    .delete(`${path}/:billId`, (c) => {
      const held = billsOf(c.var.customer);
      // An id that isn't in the list removes nothing and is answered with 204 all the same.
      held.bills = held.bills.filter(({ billId }) => billId !== c.req.param('billId'));
      return c.body(null, 204);
    })
    .get('/customer/:customerId/spotted-bills', (c) => c.json(billsOf(c.var.customer).spotted))
    .post('/customer/:customerId/spotted-bills/track', async (c) => {
      const { accept, reject } = await c.req.json<SpottedBillDecisions>();
      const held = billsOf(c.var.customer);
      const isHere = ({ spottedBillId }: SpottedBill) =>
        held.spotted.some((spotted) => spotted.spottedBillId === spottedBillId);
      const { customerId } = c.var.customer.details;
      // Has to run before `held.spotted` is cut down below, since `isHere` looks there. Sending
      // the same decisions a second time therefore adds no further bills.
      held.bills.push(...accept.filter(isHere).map((spotted) => toBill(spotted, customerId)));
      const decided = [...accept, ...reject].map(({ spottedBillId }) => spottedBillId);
      held.spotted = held.spotted.filter(({ spottedBillId }) => !decided.includes(spottedBillId));
      return c.body(null, 204);
    });
}

/**
 * The bill takes the spotted `maxAmount` as its amount. Its `bankId` is 1 for 'Moravel', the
 * number that the account list gives that bank, and 0 for any other.
 */
function toBill(spotted: SpottedBill, customerId: string): Bill {
  return {
    billId: randomUUID(),
    customerId,
    name: spotted.displayName,
    amount: spotted.maxAmount,
    frequency: (spotted.frequency ?? null) as BillFrequency | null,
    date: spotted.linkedTransactionDate,
    type: 'SPOTTED',
    notify: false,
    iconUrl: spotted.iconUrl,
    accountId: spotted.accountId,
    bankId: spotted.bankName === 'Moravel' ? 1 : 0,
    bankName: spotted.bankName,
  };
}
