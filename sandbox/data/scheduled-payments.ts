/*
 * Keeps the scheduled payments of each customer and builds new ones in a single shape. The first
 * list of a customer comes from the seeds by user name, and is empty for a name without any. Seeds
 * pass through the same builder that is exported for other code, so both get the same defaults. A
 * transfer between own accounts takes the fields of its receiving side from a helper.
 */
import type { LinkedBankAccount } from '../../src/app/data/accounts/account.ts';
import type { ScheduledTransfer } from '../../src/app/data/scheduled-payments/scheduled-transfer.ts';
import { perCustomer } from '../per-customer.ts';
import type { Customer } from './customers.ts';
import { inDays } from './days.ts';
import { idOf } from './ids.ts';

/**
 * The one list of what each customer has scheduled: the insights reply shows it, whoever creates, edits or
 * cancels a payment changes it here. The other side of a payment is named as its `transactionType` needs it.
 */
export const scheduledPaymentsOf = perCustomer<ScheduledTransfer[]>(({ username, accounts }) =>
  (seeds[username] ?? (() => []))(accounts),
);

/**
 * Leaves out what `scheduledPayment` sets itself from the id and the paying account, so that the
 * details can't contradict them.
 */
type Details = Omit<
  ScheduledTransfer,
  'transferId' | 'accountNumber' | 'accountLabel' | 'canCancel'
>;

/** A payment from one of the customer's own accounts. Its next day comes with a time that means nothing. */
export function scheduledPayment(
  transferId: string,
  from: LinkedBankAccount,
  { nextTransferDate, ...details }: Details,
): ScheduledTransfer {
  // The details are spread last, so a given expiry date or number of transfers replaces the null
  // above it. The next date was taken out of them beforehand; otherwise the bare day would
  // overwrite the one with the time. A missing nickname leaves the key out altogether.
  return {
    transferId,
    accountNumber: from.number!,
    accountLabel: from.label,
    ...(from.nickname && { nickname: from.nickname }),
    transferCurrencyIsoCode: 'AUD',
    transferExpiryDate: null,
    numberOfTransfers: null,
    canCancel: true,
    nextTransferDate: `${nextTransferDate}T00:00:00`,
    ...details,
  };
}

/**
 * Only the receiving side, to be spread into the details of a payment. The label serves twice, as
 * label and as description, and a loan is marked by an additional account type.
 */
export const toOwnAccount = (to: LinkedBankAccount) => ({
  transactionType: 'OwnAccount' as const,
  internalToAccountLabel: to.label,
  ...(to.nickname && { internalToNickname: to.nickname }),
  transferAccountNumber: to.number,
  transferAccountDescription: to.label,
  ...(to.type === 'LOAN' && { transferAccountType: 'HomeLoan' }),
});

/**
 * The id comes from the name, so names must be unique over all customers' seeds. The savings goal
 * refers to "rainy day" this way; renaming it here alone breaks that link.
 */
const seeded = (name: string, from: LinkedBankAccount, details: Details) =>
  scheduledPayment(idOf(`scheduled ${name}`), from, details);

/** The next day in the calendar that is a 31st. */
function next31st(): string {
  // Starts with tomorrow, so on a 31st the result is the following one and not today.
  let days = 1;
  // Compares the end of the date's text. Months without a 31st are passed over: from 1 April the
  // loop runs to 31 May, 60 days on. It ends after 61 days at the latest, since no two short
  // months follow each other.
  while (!inDays(days).endsWith('-31')) {
    days++;
  }
  return inDays(days);
}

/**
 * Accounts are taken by position, so the order in which a customer's accounts are listed matters;
 * the second customer skips the third one to reach the loan. A missing account would throw in
 * `scheduledPayment`, despite the exclamation marks. Days fit the past transactions: rent was last
 * paid 3 days ago and is weekly, so it is next due in 4.
 */
const seeds: Record<Customer['username'], (accounts: LinkedBankAccount[]) => ScheduledTransfer[]> =
  {
    'alex.ellis': ([spend, save, bills]) => [
      seeded('rent', spend!, {
        transactionType: 'ExternalCreditTransfer',
        transferAmount: 410,
        nextTransferDate: inDays(4),
        frequency: 'Weekly',
        toDescription: 'Oakley Property',
        bsb: '082-140',
        transferAccountNumber: '55120934',
        description: 'Rent',
      }),
      seeded('rainy day', spend!, {
        ...toOwnAccount(save!),
        transferAmount: 300,
        nextTransferDate: inDays(8),
        frequency: 'Fortnightly',
        numberOfTransfers: 6,
      }),
      seeded('electricity', bills!, {
        transactionType: 'BpayPayment',
        transferAmount: 184.2,
        nextTransferDate: inDays(22),
        frequency: 'Monthly',
        transferExpiryDate: inDays(200),
        billerCode: '23796',
        billerShortName: 'Bright Electricity',
        customerReferenceNumber: '4815162342',
      }),
      seeded('tickets', spend!, {
        transactionType: 'InternalInstitution',
        transferAmount: 35,
        nextTransferDate: inDays(0),
        frequency: 'Never',
        toDescription: 'Sam Okafor',
        transferAccountDescription: 'Sam Okafor',
        bsb: '999-001',
        transferAccountNumber: '20410077',
        description: 'Concert tickets',
      }),
      seeded('club', spend!, {
        transactionType: 'ExternalCreditTransfer',
        transferAmount: 62.5,
        nextTransferDate: next31st(),
        frequency: 'Monthly',
        toDescription: 'Bondi Surf Club',
        bsb: '062-001',
        transferAccountNumber: '10054410',
        description: 'Internet Ext Transfer',
        transferReference: 'MEMBER 2214',
      }),
    ],
    'sam.okafor': ([spend, save, , loan]) => [
      seeded('home loan', spend!, {
        ...toOwnAccount(loan!),
        transferAmount: 3104,
        nextTransferDate: inDays(18),
        frequency: 'Monthly',
        description: 'P&I repayments',
      }),
      seeded('lisbon', spend!, {
        ...toOwnAccount(save!),
        transferAmount: 50,
        nextTransferDate: inDays(6),
        frequency: 'Weekly',
      }),
    ],
  };
