/*
 * Checks the account helpers with small made-up replies: the balance shown, the order and labels
 * after mapping, the splitting off of closed accounts, the grouping by type and the messages for
 * accounts at other banks. The fixtures are deliberately out of order, so that each expected list
 * shows which sorting rule decides.
 */
import type { Account, LinkedBank } from './account';
import { accountHelpers } from './account-helpers';
import { externalAccountErrorMessage } from './external-account-helpers';

const account = (fields: Partial<Account>) => ({ label: '', bankId: 1, ...fields }) as Account;

// A debt is turned round, 250 to -250. The card with nothing owed has to give 0 and not -0, which
// `toBe` tells apart. Without a balance the result is `null`, not zero.
it.each([
  ['SAVINGS', { available: 20, current: 250 }, 20],
  ['LOAN', { available: 20, current: 250 }, -250],
  ['credit card', { available: 4000, current: 0 }, 0],
  ['LOAN', undefined, null],
])('shows one balance of a %s account with %j: %s', (type, balance, shown) => {
  const fields = { type, balance } as Partial<Account>;
  expect(accountHelpers.balanceToShow(account(fields))).toBe(shown);
});

it('sorts and labels the accounts of a reply', () => {
  // All these banks have the same name, so only the external id can order them.
  const bank = (bankId: number, externalId: string, accounts: object[]) =>
    ({
      bankId,
      providerId: `${bankId}`,
      shortBankName: 'Same',
      externalInfo: { externalId },
      accounts,
    }) as LinkedBank;
  const { internalAccounts, externalAccounts } = accountHelpers.mapAccounts({
    linkedBanks: [
      bank(7, '12', []),
      bank(8, '9', [
        { id: 'loan', type: 'LOAN', label: 'Loan' },
        { id: 'card', type: 'CREDIT CARD', label: 'Card', nickname: 'Red' },
      ]),
      {
        bankId: 1,
        accounts: [
          { id: 'save-b', type: 'SAVINGS', label: 'Save', nickname: 'éclairs' },
          { id: 'save-a', type: 'SAVINGS', label: 'Zoo', nickname: '' },
          { id: 'spend', type: 'TRANSACTION', label: 'spend' },
          { id: 'save-c', type: 'SAVINGS', label: 'Dogs' },
        ],
      },
    ],
  });

  // The type comes first, which puts `spend` in front, then the label that is shown: Dogs,
  // éclairs, Zoo. Accents and case don't count, so é sorts as e.
  expect(internalAccounts.map(({ id }) => id)).toEqual(['spend', 'save-c', 'save-b', 'save-a']);
  expect(internalAccounts[2]).toMatchObject({ label: 'éclairs', originalLabel: 'Save', bankId: 1 });
  // An empty nickname counts as none: the label stays and no original is noted.
  expect(internalAccounts[3]).not.toHaveProperty('originalLabel');
  // The ids are compared as numbers, 9 before 12; as text, 12 would come first.
  expect(externalAccounts.map(({ bankId }) => bankId)).toEqual([8, 7]);
  expect(externalAccounts[0].accounts).toMatchObject([
    { id: 'card', label: 'Red', bankId: 8, providerId: '8' },
    { id: 'loan' },
  ]);
  expect(accountHelpers.mapAccounts({})).toEqual({ internalAccounts: [], externalAccounts: [] });
});

it('takes a closed account out, however its status is written', () => {
  // The cast lets in a lower-case status that the type does not allow.
  const [open, closed] = [
    account({ id: '1', status: 'ACTIVE' }),
    account({ id: '2', status: 'closed' as never }),
  ];
  const lists = { internalAccounts: [open, closed], externalAccounts: [] };
  expect(accountHelpers.separateClosedAccounts(lists)).toEqual({
    closedAccounts: [closed],
    formattedNonClosedAccounts: { internalAccounts: [open], externalAccounts: [] },
  });
});

it('groups accounts by type, the own ones first', () => {
  // Label `A` would put this account at the top of its group if labels alone decided; its bank
  // keeps it behind the own ones.
  const provider = {
    bankId: 7,
    accounts: [
      account({ id: 'other', type: 'BILLS', label: 'A', bankId: 7 }),
      account({ id: 'card', type: 'CREDIT CARD', bankId: 7 }),
    ],
  };
  const own = [
    account({ id: 'save', type: 'SAVINGS', label: 'Save' }),
    account({ id: 'bills', type: 'BILLS', label: 'Bills' }),
  ];
  const groups = accountHelpers.groupAndSortAccountsByType(own, [provider as never]);
  // Inside a group the type plays no part, so Bills stands before Save by label. Investments and
  // loans have no accounts here and get no group.
  expect(
    groups.map(({ typeName, accounts }) => [typeName, ...accounts.map(({ id }) => id)]),
  ).toEqual([
    ['Everyday money', 'bills', 'save', 'other'],
    ['Credit cards', 'card'],
  ]);
});

it('says what is wrong with an account at another bank', () => {
  // `$&` in the name would stand for the matched text if it were used as a replacement string in
  // `replace`; it has to come out unchanged.
  const message = (statusCode: number, platform?: 'OLB') =>
    externalAccountErrorMessage({ statusCode } as never, 'Bank $& Co', platform).message;
  expect(message(7003)).toBe(
    "We can't connect to Bank $& Co right now. Please update your login details.",
  );
  expect(message(1004, 'OLB')).toBe("We're working on a connection issue");
  expect(message(1003)).toBeUndefined();
});
