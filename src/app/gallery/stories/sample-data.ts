/*
 * Supplies fixed transactions and accounts for the stories. Fields that entries have in common are
 * spread in first, and the entry's own fields follow. The order of the transactions matters,
 * because the transactions story picks them by index.
 */
import { Account } from '../../data/accounts/account';
import { Transaction } from '../../data/transactions/transaction';

/**
 * Spread at the start of each sample transaction, so a later field wins: the entry with id 5 sets
 * clickable back to false this way.
 */
const base = { accountId: '1', bankId: 1, completed: '2025-03-03T09:05:00', clickable: true };
const value = (amount: string) => ({ amount, currency: 'AUD' });

/**
 * Read by position elsewhere: indexes 0 and 2 feed the detail tiles, and slices starting at 1 feed
 * two of the groups. Add new entries at the end to keep those picks. Debits carry a minus sign in
 * the amount, and the last entry has no value at all, only a narration.
 */
export const sampleTransactions: Transaction[] = [
  {
    ...base,
    id: '1',
    type: 'Pending',
    icon: 'pending',
    debitOrCredit: 'DR',
    shortDescription: 'Blue Door Books',
    value: value('-27.35'),
  },
  {
    ...base,
    id: '2',
    type: 'Card',
    icon: 'card',
    debitOrCredit: 'DR',
    lwc: {
      merchantName: 'Corner Coffee',
      merchantLocation: 'Sydney',
      circularLogoLight: '/assets/images/light/accounts-icons/banks/quorrel-logo.png',
    },
    categoryData: { name: 'cafes', displayName: 'Cafes & coffee' },
    value: value('-5.5'),
  },
  {
    ...base,
    id: '3',
    type: 'OutgoingNPP',
    icon: 'dollar',
    debitOrCredit: 'DR',
    shortDescription: 'Amara Osei',
    to: { legalName: 'Amara Osei', number: '12345678', bsb: '670864' },
    categoryData: { name: 'transfers', displayName: 'Transfers' },
    value: value('-250'),
  },
  {
    ...base,
    id: '4',
    type: 'IncomingDirectEntry',
    icon: 'dollar',
    debitOrCredit: 'CR',
    shortDescription:
      'The Very Long Name of an Employer and All of Its Subsidiaries in the Southern Hemisphere',
    value: value('1234567.89'),
  },
  {
    ...base,
    id: '5',
    type: 'MiscellaneousNarration',
    icon: 'info',
    clickable: false,
    shortDescription: 'Interest earned last financial year.',
    narration: { amount: '12.5' },
  },
];

/**
 * The const assertion keeps 'ACTIVE' a literal type instead of string, so the entries can fit a
 * narrower status type.
 */
const own = { bankId: 1, bsb: '670864', status: 'ACTIVE' } as const;

/**
 * The loan's available and current amounts differ widely, and the last account has neither number
 * nor balance, so whatever shows this list must cope with both missing.
 */
export const sampleAccounts: Account[] = [
  {
    ...own,
    id: '1',
    type: 'TRANSACTION',
    label: 'Everyday Spend',
    number: '12345678',
    balance: { available: 4218.6, current: 4218.6, currency: 'AUD' },
  },
  {
    ...own,
    id: '2',
    type: 'SAVINGS',
    label: 'The holiday that we have wanted to go on for years and years',
    number: '12345686',
    balance: { available: 1234567.89, current: 1234567.89, currency: 'AUD' },
  },
  {
    ...own,
    id: '3',
    type: 'LOAN',
    label: 'Home loan',
    number: '12345702',
    hasRedrawEnabled: true,
    balance: { available: 1000, current: 250000, currency: 'AUD' },
  },
  { ...own, id: '4', type: 'BILLS', label: 'No balance yet' },
];

/**
 * The refresh time is worked out once, when the module loads: 7,200,000 ms before that moment is
 * two hours ago. A fixed date would look older with each day. The second account has a status code
 * and no refresh time.
 */
export const otherBankAccounts: Account[] = [
  {
    id: '5',
    bankId: 12,
    providerId: '3',
    type: 'TRANSACTION',
    label: 'Classic account',
    balance: { available: 0, current: 0, currency: 'AUD' },
    lastBalanceRefresh: new Date(Date.now() - 7_200_000).toISOString(),
  },
  {
    id: '6',
    bankId: 12,
    providerId: '3',
    type: 'CREDIT CARD',
    label: 'Card',
    balance: { available: 800, current: 200, currency: 'AUD' },
    externalInfo: { statusCode: 7004 },
  },
];
