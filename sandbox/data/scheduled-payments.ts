import type { ScheduledTransfer } from '../../src/app/data/scheduled-payments/scheduled-transfer.ts';
import { perCustomer } from '../per-customer.ts';
import type { Customer } from './customers.ts';
import { inDays } from './days.ts';
import { idOf } from './ids.ts';

/**
 * The one list of what each customer has scheduled: the insights reply shows it, whoever creates, edits or
 * cancels a payment changes it here. The other side of a payment is named as its `transactionType` needs it.
 */
export const scheduledPaymentsOf = perCustomer<ScheduledTransfer[]>(seedScheduledPayments);

function seedScheduledPayments({ username, accounts }: Customer): ScheduledTransfer[] {
  const [spend, save, bills] = accounts;
  if (username !== 'alex.ellis' || !spend || !save || !bills) {
    return [];
  }
  const payment = (
    name: string,
    from: typeof spend,
    details: Omit<ScheduledTransfer, 'transferId' | 'accountNumber' | 'accountLabel' | 'canCancel'>,
  ): ScheduledTransfer => ({
    transferId: idOf(`scheduled ${name}`),
    accountNumber: from.number!,
    accountLabel: from.label,
    transferCurrencyIsoCode: 'AUD',
    transferExpiryDate: null,
    numberOfTransfers: null,
    canCancel: true,
    ...details,
  });
  return [
    payment('rent', spend, {
      transactionType: 'ExternalCreditTransfer',
      transferAmount: 410,
      nextTransferDate: inDays(4),
      frequency: 'Weekly',
      toDescription: 'Oakley Property',
      bsb: '082-140',
      transferAccountNumber: '55120934',
      description: 'Rent',
    }),
    payment('rainy day', spend, {
      transactionType: 'OwnAccount',
      transferAmount: 300,
      nextTransferDate: inDays(8),
      frequency: 'Fortnightly',
      numberOfTransfers: 6,
      internalToAccountLabel: save.label,
      transferAccountNumber: save.number,
      transferAccountDescription: save.label,
    }),
    payment('electricity', bills, {
      transactionType: 'BpayPayment',
      transferAmount: 184.2,
      nextTransferDate: inDays(22),
      frequency: 'Monthly',
      billerCode: '23796',
      billerShortName: 'Bright Electricity',
      customerReferenceNumber: '4815162342',
    }),
  ];
}
