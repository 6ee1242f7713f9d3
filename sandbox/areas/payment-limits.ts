/*
 * Keeps the daily limits for BPAY and for transfers to others, and lets the payment routes check
 * and use them. Checking and using are separate steps: `useLimit` adds whatever it is given, so
 * callers ask `limitCovers` first. The limit in force and today's usage are worked out on reading,
 * so an expired temporary limit or an earlier day's usage needs no clearing.
 */
import { Hono } from 'hono';
import type {
  PaymentLimitDetails,
  PaymentLimits,
  PaymentLimitsUpdate,
} from '../../src/app/data/payment-limits/payment-limits.ts';
import type { Customer } from '../data/customers.ts';
import { endOfLimitDay, limitDay, seedLimits } from '../data/payment-limits.ts';
import type { LimitRecord, LimitRecords } from '../data/payment-limits.ts';
import { perCustomer } from '../per-customer.ts';
import { fail } from '../replies.ts';
import type { BankEnv } from '../state.ts';

const limitsOf = perCustomer(({ accounts }) =>
  seedLimits(accounts.some(({ type }) => type === 'LOAN')),
);

/** Whether so much may still leave today. */
export function limitCovers(
  customer: Customer,
  limit: keyof LimitRecords,
  amount: number,
): boolean {
  const { currentEffectiveLimit, currentDailyUsage } = describe(limitsOf(customer)[limit]);
  // A payment that uses the limit up exactly still passes. The sum is made in cents because 0.1 +
  // 0.2 in dollars comes out above 0.3 and would be refused.
  return cents(currentDailyUsage) + cents(amount) <= cents(currentEffectiveLimit.dailyAmount);
}

/** Every payment to somebody else counts, when it is made or scheduled. */
export function useLimit(customer: Customer, limit: keyof LimitRecords, amount: number): void {
  const record = limitsOf(customer)[limit];
  // Usage recorded on another day counts as 0, so the first payment of a day starts a new sum.
  const used = (cents(usedToday(record)) + cents(amount)) / 100;
  record.used = { day: limitDay(), amount: used };
}

export function paymentLimits(): Hono<BankEnv> {
  return new Hono<BankEnv>()
    .get('/payment-limits', (c) => c.json(toDocument(limitsOf(c.var.customer))))
    .patch('/payment-limits', async (c) => {
      const update = await c.req.json<PaymentLimitsUpdate>();
      const limits = limitsOf(c.var.customer);
      const record = update.bpayLimit ? limits.bpay : limits.externalTransfer;
      const amount = update.bpayLimit ?? update.externalTransferLimit;
      const isTemporary = update.type === 'temporary';
      const step = record.steps.find((offered) => offered.amount === amount);
      // The amount has to equal an offered step, and the step fixes the kind of change: one that
      // requires step-up is accepted as temporary only, the others as permanent only.
      if (!step || step.stepUpRequired !== isTemporary) {
        return fail(c, 400, 'No such limit is offered.');
      }
      if (isTemporary) {
        record.temporary = { dailyAmount: step.amount, expiryDate: endOfLimitDay() };
      } else {
        record.standing = step.amount;
        // A temporary limit that is still running would otherwise go on overriding the new
        // standing one.
        record.temporary = undefined;
      }
      return c.json(toDocument(limits));
    });
}

/**
 * Rounding removes what floating point leaves behind: 1.15 * 100 is 114.99999999999999 and becomes
 * 115.
 */
const cents = (dollars: number) => Math.round(dollars * 100);

const usedToday = ({ used }: LimitRecord) => (used.day === limitDay() ? used.amount : 0);

function describe(record: LimitRecord): PaymentLimitDetails {
  const { standing, temporary } = record;
  const active = temporary && Date.parse(temporary.expiryDate) > Date.now() ? temporary : undefined;
  // Without a running temporary limit, the spread adds nothing and the `temporaryLimit` key is
  // absent.
  return {
    currentEffectiveLimit: { dailyAmount: active?.dailyAmount ?? standing },
    defaultLimit: { dailyAmount: standing },
    ...(active && { temporaryLimit: active }),
    currentDailyUsage: usedToday(record),
  };
}

const toDocument = ({ externalTransfer, bpay }: LimitRecords): PaymentLimits => ({
  externalTransfer: describe(externalTransfer),
  bpay: describe(bpay),
  limitSteps: { externalTransfer: externalTransfer.steps, bpay: bpay.steps },
});
