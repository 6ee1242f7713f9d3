/*
 * Builds the data-sharing side of the demo: which recipients may read which accounts, and how the
 * owners of shared accounts have agreed to it. Both functions return an empty list for everyone
 * but alex.ellis, whose accounts they take by position. Ids are hashes of names, and dates are
 * counted from today, so arrangements keep their ids and their state whenever the sandbox starts.
 */
import type {
  OpenBankingArrangement,
  OpenBankingAuthorisation,
  OpenBankingMemberAccount,
  SharedDataAccount,
} from '../../src/app/data/open-banking/open-banking.ts';
import type { Customer } from './customers.ts';
import { at } from './days.ts';
import { idOf } from './ids.ts';

/** With every version of it, the newest first. */
export interface Arrangement extends Omit<OpenBankingArrangement, 'currentAuthorisation'> {
  /**
   * `seedArrangements` writes them in this order by hand; nothing here sorts them.
   */
  authorisations: OpenBankingAuthorisation[];
}

/**
 * A version shares the accounts and customer clusters unless told otherwise. The newest one of
 * Budget Buddy takes all four through `Object.values`, so a cluster added here appears there too.
 */
const clusters = {
  accounts: {
    name: 'Account details',
    permissions: ['Name of account', 'Type of account', 'Account balance', 'Account number'],
  },
  customer: {
    name: 'Customer details',
    permissions: ['Name', 'Occupation', 'Phone', 'Email address', 'Mail address'],
  },
  transactions: {
    name: 'Transaction details',
    permissions: ['Incoming and outgoing payments', 'Amounts', 'Dates', 'Descriptions'],
  },
  regularPayments: {
    name: 'Direct debits and<br>scheduled payments',
    permissions: ['Direct debits', 'Scheduled payments'],
  },
};

/** A square in two colours. */
const logo = (ground: string, mark: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><path fill="${ground}" d="M0 0h64v64H0z"/><path fill="${mark}" d="M20 44V28l12-10 12 10v16z"/></svg>`,
  )}`;

export function seedArrangements({ username, accounts }: Customer): Arrangement[] {
  if (username !== 'alex.ellis') {
    return [];
  }
  // The cast promises three accounts but checks nothing: with fewer, the missing ones would be
  // undefined in spite of their type.
  const [spend, save, bills] = accounts.map(({ id, label, bsb, number }): SharedDataAccount => ({
    accountId: id,
    label: label ?? '',
    bsb: bsb ?? '',
    accountNumber: number ?? '',
  })) as [SharedDataAccount, SharedDataAccount, SharedDataAccount];
  // `since` and `until` are days ago, and below zero means still to come. 20 and -345 make a
  // version that began 20 days ago and runs 345 more, so it is active; 200 and 20 make one that
  // expired 20 days ago, just as the newer began. `more` comes last and can overrule the status,
  // as for the withdrawn one. Versions of one name need different `since` values, or their ids
  // would be equal.
  const version = (
    name: string,
    shared: SharedDataAccount[],
    since: number,
    until: number,
    more: Partial<OpenBankingAuthorisation> = {},
  ): OpenBankingAuthorisation => ({
    authorisationId: idOf(`authorisation ${name} ${since}`),
    status: until < 0 ? 'Active' : 'Expired',
    requestDate: at(since, '14:20'),
    expiryDate: at(until, '14:20'),
    jointWith: [],
    changeSummary: 'You started sharing data',
    accounts: shared,
    validAccounts: shared,
    revokedAccounts: [],
    invalidAccounts: [],
    scopes: ['common:customer.basic:read', 'bank:accounts.basic:read', 'bank:transactions:read'],
    mappedScopes: [clusters.accounts, clusters.customer],
    accountChanges: { accountsAdded: [], accountsRemoved: [] },
    clusterChanges: { clustersAdded: [] },
    expiryDateTimeChanged: false,
    ...more,
  });
  const arrangement = (
    name: string,
    authorisations: OpenBankingAuthorisation[],
    logoUri?: string,
  ): Arrangement => ({
    arrangementId: idOf(`arrangement ${name}`),
    recipient: { organisationName: name, logoUri },
    authorisations,
  });
  // The logos differ on purpose of display: one is drawn inline, one has an address under
  // .invalid, a domain that never resolves, and two recipients have none.
  return [
    arrangement(
      'Budget Buddy',
      [
        version('Budget Buddy', [spend, save], 20, -345, {
          changeSummary: 'Accounts, data and sharing period changed',
          accountChanges: { accountsAdded: [save], accountsRemoved: [] },
          clusterChanges: { clustersAdded: ['Transactions', 'RegularPayments'] },
          expiryDateTimeChanged: true,
          mappedScopes: Object.values(clusters),
        }),
        version('Budget Buddy', [spend], 200, 20),
      ],
      logo('#cde8d6', '#14532d'),
    ),
    arrangement(
      'Oak Mortgage Brokers',
      [version('Oak Mortgage Brokers', [bills], 12, -78, { jointWith: [{ firstName: 'Sam' }] })],
      'https://logos.invalid/oak.png',
    ),
    arrangement('Tax Time', [version('Tax Time', [spend], 190, 100)]),
    arrangement('Rent Check', [
      version('Rent Check', [spend], 90, -275, {
        status: 'Withdrawn',
        revokeDate: at(60, '09:10'),
      }),
    ]),
  ];
}

/** One shared account in each state. Only data sharing knows the last three. */
export function seedMemberAccounts({
  username,
  accounts,
  details,
}: Customer): OpenBankingMemberAccount[] {
  if (username !== 'alex.ellis') {
    return [];
  }
  // The second id must equal the one that `newCustomer` makes for Sam's number, 2.
  const owners = [
    { customerId: details.customerId, firstName: 'Alex', lastName: 'Ellis' },
    { customerId: idOf('customer 2'), firstName: 'Sam', lastName: 'Okafor' },
  ];
  const shared = (
    name: string,
    accountId: string,
    accountNumber: string,
    disclosure: OpenBankingMemberAccount['disclosure'],
  ) => ({ name, account: { accountId, accountNumber }, owners, disclosure });
  // `as const` keeps the literal type, which would otherwise widen to string.
  const waiting = (approvalGiven: boolean) => ({
    disclosureOption: 'NonDisclosure' as const,
    proposedDisclosure: { approvalGiven },
  });
  // Only the third account is needed: the shared bills, whose real id and number go into the first
  // entry.
  const [, , bills] = accounts;
  return [
    shared('Shared Bills', bills!.id, bills!.number!, { disclosureOption: 'PreApproval' }),
    shared('Holidays', idOf('account holidays'), '12345710', { disclosureOption: 'NonDisclosure' }),
    shared('Groceries', idOf('account groceries'), '12345728', waiting(true)),
    shared('House deposit', idOf('account house'), '12345736', waiting(false)),
  ];
}
