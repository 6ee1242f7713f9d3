/*
 * Renders a whole group with its real rows and compares the visible text, so formatting in the
 * helpers, the group and the row is tested together. Small builders supply a valid transaction and
 * let each case state only the fields that matter. The later tests cover the redrawing of a reused
 * row and the event sent on a tap.
 */
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { Transaction } from '../../../data/transactions/transaction';
import { TransactionClick, TransactionGroupComponent } from './transaction-group.component';

/**
 * The given fields are spread last and so replace the defaults.
 */
function transaction(fields: Partial<Transaction>): Transaction {
  return { id: '1', accountId: 'a', bankId: 1, type: 'Card', clickable: true, ...fields };
}

/**
 * Returns the text of the first row, with each run of white space reduced to one space so that the
 * template's layout doesn't affect the comparison.
 */
async function textOfRow(fields: Partial<Transaction>, inputs = {}): Promise<string> {
  const { container } = await render(TransactionGroupComponent, {
    inputs: { transactions: [transaction(fields)], ...inputs },
  });
  return container.querySelector('li')!.textContent!.replace(/\s+/g, ' ').trim();
}

/**
 * Has to stand above the table below, which reads it as soon as the module loads.
 */
const merchant = { merchantName: 'Corner Coffee', merchantLocation: 'Sydney' };

// Each case pairs the full row text with its fields, so anything extra fails it. Only the first
// line of a description shows, zero has no sign even when marked CR, and a sensitive merchant's
// name is withheld. "Interest." loses its full stop and gains the narration amount, while its
// value isn't shown again because the row isn't clickable.
it.each<[string, Partial<Transaction>]>([
  ['Rent -$12.34', { shortDescription: 'Rent\nFLAT 3', value: aud('-12.34') }],
  ['Pay +$1,200.00', { shortDescription: 'Pay', value: aud('1200') }],
  ['Fee $0.00', { shortDescription: 'Fee', debitOrCredit: 'CR', value: aud('0') }],
  ['Corner Coffee Sydney', { shortDescription: 'CRNR COF', lwc: merchant }],
  ['CRNR COF', { shortDescription: 'CRNR COF', lwc: { ...merchant, isSensitive: true } }],
  [
    'PN Priya Nair',
    {
      type: 'OutgoingNPP',
      debitOrCredit: 'DR',
      shortDescription: 'Priya Nair',
      to: { legalName: 'Priya van Nair' },
    },
  ],
  [
    'Interest $5.00',
    {
      type: 'MiscellaneousNarration',
      clickable: false,
      shortDescription: 'Interest.',
      narration: { amount: '5' },
      value: aud('5'),
    },
  ],
  ['Books Pending', { type: 'Pending', shortDescription: 'Books' }],
  ['Books', { type: 'PendingRefund', shortDescription: 'Books' }],
])('shows "%s"', async (text, fields) => {
  expect(await textOfRow(fields)).toBe(text);
});

// With isSetAside the account name follows the date, otherwise the bank name. Without either name
// the separator goes too.
it.each([
  ['Rent 5 Feb 2024 • moravel', { bankNames: { 1: 'moravel' } }],
  ['Rent 5 Feb 2024 • Holiday', { isSetAside: true, accountNames: { a: 'Holiday' } }],
  ['Rent 5 Feb 2024', {}],
])('shows "%s" in the compact row', async (text, inputs) => {
  const row = { shortDescription: 'Rent', completed: '2024-02-05T10:00:00' };
  expect(await textOfRow(row, { ...inputs, isSmallDisplay: true })).toBe(text);
});

it('draws a reused row afresh', async () => {
  const rows = [transaction({ shortDescription: 'Rent' })];
  const { container, rerender } = await render(TransactionGroupComponent, {
    inputs: { transactions: rows },
  });
  // The new transaction has the same id, "1", but now carries a merchant, so the logo must appear
  // without a fresh render of the group.
  await rerender({
    inputs: { transactions: [transaction({ shortDescription: 'Rent', lwc: merchant })] },
  });
  expect(container.querySelector('zt-merchant-logo img')).toBeInTheDocument();
});

it('tells which transaction was tapped, and that those of a pending group are pending', async () => {
  const clicks: TransactionClick[] = [];
  const refund = transaction({ type: 'PendingRefund', shortDescription: 'Books' });
  await render(TransactionGroupComponent, {
    inputs: { transactions: [refund], isPendingGroup: true, itemBadgeText: 'Pending refund' },
    on: { itemClicked: (click) => clicks.push(click) },
  });
  expect(screen.getByRole('heading')).toHaveTextContent('Pending');
  await userEvent.click(screen.getByText('Pending refund'));
  // The type is PendingRefund and not Pending, so the true value comes from the group's flag
  // alone.
  expect(clicks).toEqual([{ isPending: true, transaction: refund }]);
});

/**
 * A function declaration is hoisted, which lets the table above call it while the module loads.
 */
function aud(amount: string) {
  return { amount, currency: 'AUD' };
}
