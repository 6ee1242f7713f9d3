/*
 * Pins down the arithmetic and wording around splitting a pay: shares in dollars and percent,
 * balance labels, whether the money is still available, and the notice for a saved split that no
 * longer matches. The helpers get plain literals and share no state, so the tests can run in any
 * order.
 */
import { AccountType } from '../accounts/accounts';
import {
  balanceLabel,
  getAmount,
  getFixedAllocatedPercentage,
  hasSufficientBalance,
  percentageText,
  verifyExistingAllocation,
} from './income-shares';

// 12.5 percent of 2345.67 is 29320.875 cents, floored to 293.2 dollars. The row of 29 percent
// needs the floor to come after an exact product: 0.29 * 100 is just below 29 in floating point
// and would lose a cent.
it.each([
  [30, 2000, 600],
  [33, 1000.1, 330.03],
  [12.5, 2345.67, 293.2],
  [29, 1, 0.29],
  [100, 1234.56, 1234.56],
  [0, 500, 0],
])('%s percent of %s are %s dollars', (percentage, pay, amount) => {
  expect(getAmount(percentage, pay)).toBe(amount);
});

// 250.5 of 2000 is 12.525 percent, cut to 12%. A pay of 0 gives 0% because the division is
// skipped.
it.each([
  [250.5, 2000, '12%'],
  [1, 400, '<1%'],
  [0, 400, '0%'],
  [100, 0, '0%'],
])('%s dollars of %s are %s', (amount, pay, text) => {
  expect(percentageText(getFixedAllocatedPercentage(amount, pay))).toBe(text);
});

it('says what a balance will be', () => {
  expect(balanceLabel(100, 0)).toBe('Current balance: $100.00');
  expect(balanceLabel(0.1, 0.2)).toBe('New balance: $0.30');
});

it('knows whether the pay is still there', () => {
  const account = { id: 'a', type: AccountType.Transaction, balance: { available: 100 } };
  // Has the same 100 dollars available but no `hasRedrawEnabled`, so even 1 dollar is refused.
  const loan = { ...account, id: 'l', type: AccountType.Loan };
  const isThere = (accountId: string, amount: string) =>
    hasSufficientBalance([account, loan] as never, { accountId, value: { amount, currency: '' } });
  expect([
    isThere('a', '100'),
    isThere('a', '100.01'),
    isThere('l', '1'),
    isThere('x', '1'),
  ]).toEqual([true, false, false, false]);
});

const closed = [{ id: 'bills' }];
// The allocations add up to 1200. A fixed split fails below that, so 1000 is an error while 1800
// is a warning; as percentages the same 1000 is just a warning.
it.each([
  ['Fixed', '2000', [], undefined, undefined],
  ['Fixed', '1800', [], 'warning', 'Income has changed since last split'],
  ['Fixed', '2500', [], 'info', 'Income has changed since last split'],
  ['Fixed', '1000', [], 'error', 'Income can’t cover your split'],
  ['Percentage', '1000', [], 'warning', 'Income has changed since last split'],
  ['Fixed', '2000', closed, 'info', 'Your accounts have changed'],
] as const)(
  'a saved %s split of 2000, for a pay of %s with %o closed, gives %s: %s',
  (selected, amount, closedAccounts, infoType, title) => {
    const saved = {
      splitIncomePreferenceId: '1',
      sourceAccountId: 'spend',
      selected,
      totalAmount: 2000,
      allocations: [
        { accountId: 'bills', allocatedAmount: 500 },
        { accountId: 'save', allocatedAmount: 700 },
      ],
    };
    // Both names have to be filled, or no notice is ever given and the other rows would fail.
    const pay = { value: { amount }, directCreditSupplierName: 'A', rawPayerAccountName: 'B' };
    const notice = verifyExistingAllocation(saved, pay as never, closedAccounts);
    expect([notice?.infoType, notice?.title]).toEqual([infoType, title]);
  },
);
