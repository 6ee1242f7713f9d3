import { TZDate } from '@date-fns/tz';
import { addDays } from 'date-fns/addDays';
import { startOfDay } from 'date-fns/startOfDay';
import type { PaymentLimitStep } from '../../src/app/data/payment-limits/payment-limits.ts';

/** What the bank keeps of one limit. Its day begins at midnight in Adelaide. */
export interface LimitRecord {
  standing: number;
  temporary?: { dailyAmount: number; expiryDate: string };
  used: { day: string; amount: number };
  steps: PaymentLimitStep[];
}

export interface LimitRecords {
  externalTransfer: LimitRecord;
  bpay: LimitRecord;
}

const zone = 'Australia/Adelaide';

export const limitDay = () => startOfDay(TZDate.tz(zone)).toISOString();
export const endOfLimitDay = () => new Date(+startOfDay(addDays(TZDate.tz(zone), 1))).toISOString();

const steps = (standing: number[], temporary: number[]): PaymentLimitStep[] => [
  ...standing.map((amount) => ({ amount, stepUpRequired: false })),
  ...temporary.map((amount) => ({ amount, stepUpRequired: true })),
];

const record = (standing: number, used: number, offered: PaymentLimitStep[]): LimitRecord => ({
  standing,
  used: { day: limitDay(), amount: used },
  steps: offered,
});

/** A customer has used some of the Pay limit today; the one with a loan has raised it until midnight. */
export function seedLimits(raised: boolean): LimitRecords {
  const pay = steps([500, 1000, 2000, 5000, 10_000], [15_000, 20_000, 50_000]);
  const externalTransfer = record(5000, raised ? 1200.5 : 0, pay);
  if (raised) {
    externalTransfer.temporary = { dailyAmount: 20_000, expiryDate: endOfLimitDay() };
  }
  return {
    externalTransfer,
    bpay: record(20_000, 0, steps([5000, 10_000, 20_000], [50_000])),
  };
}
