/*
 * Checks with two tables which accounts a customer may close and at which minutes the books are
 * closed.
 */
import type { Account } from './account';
import { canCustomerCloseAccount, daInNightMode } from './account-closing';

const account = (type: string, more: Partial<Account> = {}) =>
  ({ type, status: 'ACTIVE', ...more }) as Account;
const [spend, save, bills] = ['TRANSACTION', 'SAVINGS', 'BILLS'].map((type) => account(type));

// The list of accounts includes the one being closed, so a single Spend account in it is the last
// one.
it.each([
  [false, 'the only Spend account', spend, [spend, save]],
  [true, 'one of two Spend accounts', spend, [spend, spend]],
  [true, 'a Save account beside a Spend account', save, [spend, save]],
  [false, 'the last account', save, [save]],
  [true, 'a Bills account beside a Spend account', bills, [spend, bills]],
  [false, 'a Bills account without one', bills, [save, bills]],
  [false, 'an offset account', account('SAVINGS', { offsetTo: '1' }), [spend, save]],
  [false, 'a dormant account', account('SAVINGS', { status: 'DORMANT' }), [spend, save]],
  [false, 'a home loan', account('LOAN'), [spend, save]],
])('%s: the customer can close %s', (can, _, closing, accounts) => {
  expect(canCustomerCloseAccount(closing, accounts)).toBe(can);
});

// The offsets fix each instant, whatever the zone of the machine. Seconds don't count: 00:30:59 is
// still minute 30 and inside, 00:31:00 is outside. On the first of a month the limit is 02:30
// instead. The July row has +10:00 because Sydney then has no daylight saving time.
it.each([
  ['2026-03-09T23:29:59+11:00', false],
  ['2026-03-09T23:30:00+11:00', true],
  ['2026-03-10T00:30:59+11:00', true],
  ['2026-03-10T00:31:00+11:00', false],
  ['2026-04-01T02:30:00+11:00', true],
  ['2026-04-01T02:31:00+11:00', false],
  ['2026-07-09T23:30:00+10:00', true],
])('knows when the bank closes its books, wherever the phone is: %s %s', (time, night) => {
  expect(daInNightMode(new Date(time))).toBe(night);
});
