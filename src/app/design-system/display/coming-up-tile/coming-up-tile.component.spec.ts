/*
 * Checks the tile's visible text for scheduled and predicted payments under different display
 * flags. In each case the first entry is both the test's name and the full text expected, in
 * reading order.
 */
import { render } from '@testing-library/angular';
import { addDays, formatISO } from 'date-fns';
import { ComingUpTileComponent } from './coming-up-tile.component';
import { PaymentToShow } from './upcoming-payment';

/**
 * Counted from today, so that "2 days" holds on whichever day the tests run.
 */
const inTwoDays = formatISO(addDays(new Date(), 2), { representation: 'date' });
const scheduled = { nextTransferDate: inTwoDays, accountLabel: 'Spend', transferAmount: 184.2 };
/**
 * The const assertion keeps the transaction type a literal, as the payment's type demands.
 */
const bpay = { ...scheduled, transactionType: 'BpayPayment', billerShortName: 'Energy' } as const;
const predicted = {
  merchantName: 'Gym',
  bankName: 'moravel',
  prediction: { amountValue: 39.9, amountCurrency: 'AUD', date: inTwoDays },
};

// A daily payment with one transfer shows no frequency, and an amount of 0 shows no amount at all.
// Without a date only the name is left.
it.each<[string, PaymentToShow, Record<string, unknown>]>([
  [
    'Energy Spend Half-yearly $184.20',
    { ...bpay, frequency: 'HalfYearly' },
    { displayFromAccount: true },
  ],
  [
    'Energy 2 days $184.20',
    { ...bpay, frequency: 'Daily', numberOfTransfers: 1 },
    { displayDays: true },
  ],
  [
    'Energy 2 days Scheduled',
    { ...bpay, transferAmount: 0 },
    { displayDays: true, showType: true },
  ],
  [
    'Scheduled payment 2 days $184.20',
    { ...scheduled, transactionType: 'InternalInstitution' },
    { displayDays: true },
  ],
  ['Gym 2 days moravel $39.90', predicted, { displayDays: true }],
  ['Gym', { merchantName: 'Gym' }, {}],
])('shows "%s"', async (text, upcomingPayment, inputs) => {
  const { container } = await render(ComingUpTileComponent, {
    inputs: { upcomingPayment, ...inputs },
  });
  // Takes only elements without child elements: the text of a parent would repeat that of its
  // children.
  const texts = [...container.querySelectorAll('[zt-automation-id]')]
    .filter((element) => !element.children.length)
    .map((element) => element.textContent!.trim());
  expect(texts.filter(Boolean).join(' ')).toBe(text);
});
