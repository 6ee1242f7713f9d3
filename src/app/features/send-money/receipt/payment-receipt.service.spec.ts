/*
 * Checks the wording of the receipt service: the message for the payee, and the texts for when and
 * how often a scheduled payment goes out. The cases vary one complete payment and run on a fixed
 * clock, since the service reads the present time itself.
 */
import { TestBed } from '@angular/core/testing';
import { ScheduledFrequency } from '../../../core/model/dates';
import type { Account } from '../../../data/accounts/account';
import { buildBsbContact } from '../../../data/contacts/new-contact';
import { SendMoneyStore } from '../state/send-money.store';
import { PaymentReceiptService } from './payment-receipt.service';
import type { ValidatedReceiptData } from './validated-receipt-data';

const payment: ValidatedReceiptData = {
  amount: 1234.5,
  description: 'Dinner',
  fromInternalAccount: { id: 'spend' } as Account,
  isBpay: false,
  isDePayment: false,
  isInternalTransfer: false,
  isNppPayment: true,
  isPayId: false,
  isScheduled: false,
  toExternalContact: buildBsbContact('Jordan', 'Jordan Lee', '082140', '12345678'),
};

const setUp = () => {
  // The stub has the one member of the store that the service reads; its `null` means that there
  // is no receipt number.
  TestBed.configureTestingModule({
    providers: [{ provide: SendMoneyStore, useValue: { paymentReceipt: () => null } }],
  });
  return TestBed.inject(PaymentReceiptService);
};

// Months count from 0, so this is 31 December 2026, 16:05 local time. `Tomorrow` thus crosses into
// a new year, and the hour shows the 12-hour format.
beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 11, 31, 16, 5) }));
afterEach(() => vi.useRealTimers());

// The payment has no reference, so the message falls back to the `transaction_id`.
it('tells the payee what was paid, with four digits of the account', () => {
  const service = setUp();
  const receipt = service.getReceiptData(payment);
  expect(service.constructShareMessage(receipt, { transaction_id: '77' })).toBe(
    "Hey! I've paid $1,234.50 to Jordan (BSB: 082140 ACC: ****5678) for Dinner at 4:05 pm, Thu, 31 Dec 2026 Ref: 77 via Moravel \u{1F4B8}",
  );
});

// Date, frequency, end date and count, then the two expected texts. The second row has a count but
// no end date, so the count isn't shown.
it.each([
  ['2027-01-01', ScheduledFrequency.Never, null, null, 'Tomorrow', 'Never'],
  ['2027-01-15', ScheduledFrequency.HalfYearly, null, 4, 'Fri, 15 Jan 2027', 'Half-yearly'],
  [
    '2027-01-15',
    ScheduledFrequency.Weekly,
    '2027-02-12',
    5,
    'Fri, 15 Jan 2027',
    'Weekly, 5 payments ending Fri, 12 Feb 2027',
  ],
])('says when a payment goes out: %s %s', (date, frequency, endDate, count, when, repeats) => {
  const receipt = setUp().getReceiptData({
    ...payment,
    isScheduled: true,
    scheduledTransferDate: date,
    scheduledFrequency: frequency,
    scheduledEndDate: endDate ?? undefined,
    scheduledNumberOfTransfers: count ?? undefined,
  });
  expect([receipt.when, receipt.repeats]).toEqual([when, repeats]);
});
