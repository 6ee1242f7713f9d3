/*
 * Seeds the bills of one customer, both those already tracked and those the bank has merely
 * spotted; any other customer starts with empty lists. Dates are reckoned from today in the bank's
 * time zone, so the mix of past and coming bills stays the same whenever the sandbox starts.
 * Accounts are picked by position, which ties these lists to the order of that customer's
 * accounts.
 */
import { TZDate } from '@date-fns/tz';
import { addDays } from 'date-fns/addDays';
import { endOfMonth } from 'date-fns/endOfMonth';
import { format } from 'date-fns/format';
import { subMonths } from 'date-fns/subMonths';
import type { Bill, SpottedBill } from '../../src/app/data/bills/bill.ts';
import type { BillFrequency } from '../../src/app/data/bills/bills.ts';
import type { Customer } from './customers.ts';
import { at, timeZone } from './days.ts';
import { idOf } from './ids.ts';

/**
 * Counts forward, while `at` counts back: `day(-3)` is three days ago, but `at(-22, …)` is 22 days
 * ahead.
 */
const day = (daysAhead: number) => format(addDays(TZDate.tz(timeZone), daysAhead), 'yyyy-MM-dd');

/** The 31st of the last month that had one. */
function last31st(): string {
  // Two months are enough, as no two months in a row lack a 31st. In March, February drops out and
  // 31 January is found.
  const ends = [1, 2].map((months) => endOfMonth(subMonths(TZDate.tz(timeZone), months)));
  return format(
    ends.find((end) => end.getDate() === 31)!,
    'yyyy-MM-dd',
  );
}

export function seedBills({ username, details, accounts }: Customer): Bill[] {
  if (username !== 'alex.ellis') {
    return [];
  }
  // The id comes from the name, so two bills must not share one.
  const bill = (
    name: string,
    amount: number,
    frequency: string,
    date: string,
    more: Partial<Bill> = {},
  ): Bill => ({
    billId: idOf(`bill ${name}`),
    customerId: details.customerId,
    name,
    amount,
    frequency: frequency as BillFrequency,
    date,
    type: 'MANUAL',
    notify: false,
    bankId: 1,
    bankName: 'Moravel',
    ...more,
  });
  return [
    bill('Oakley Property', 410, 'WEEKLY', day(-3), { description: 'Rent' }),
    bill('Bright Electricity', 184.2, 'MONTHLY', at(-22, '00:00'), {
      type: 'SPOTTED',
      accountId: accounts[2]!.id,
      iconUrl: '/assets/images/light/graphic-bolt.svg',
      notify: true,
    }),
    bill('Chatter Mobile', 45, 'MONTHLY', last31st()),
    bill('Car registration', 812, 'YEARLY', day(41)),
    // The app knows no such frequency.
    bill('School fees', 290, 'EVERY_TERM', day(12)),
  ];
}

export function seedSpottedBills({ username, accounts, externalBanks }: Customer): SpottedBill[] {
  if (username !== 'alex.ellis') {
    return [];
  }
  // Takes days ago as a positive number and turns the sign for `day`. Without `more` a spotted
  // bill has no frequency, as "Reading Room" shows.
  const spotted = (
    displayName: string,
    maxAmount: number,
    daysAgo: number,
    more: Partial<SpottedBill> = {},
  ): SpottedBill => ({
    spottedBillId: idOf(`spotted ${displayName}`),
    displayName,
    maxAmount,
    accountId: accounts[2]!.id,
    bankName: 'Moravel',
    linkedTransactionDate: day(-daysAgo),
    ...more,
  });
  // The customer needs at least one connected bank with an account, or reading its id below
  // throws.
  const [quorrel] = externalBanks;
  return [
    spotted('Kettle Gym', 39.9, 10, {
      frequency: 'FORTNIGHTLY',
      iconUrl: '/assets/images/light/target.svg',
    }),
    spotted('Reading Room', 12.99, 16),
    spotted('Car service', 240, 29, {
      frequency: 'QUARTERLY',
      accountId: quorrel!.accounts[0]!.id,
      bankName: 'Quorrel',
    }),
    // On an account that is no longer connected.
    spotted('Old insurance', 68, 35, { frequency: 'MONTHLY', accountId: idOf('gone') }),
  ];
}
