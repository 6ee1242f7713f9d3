/*
 * Checks how accounts are grouped by other holder, including the order of groups and accounts and
 * the case without a customer.
 */
import type { OpenBankingMemberAccount } from '../../../data/open-banking/open-banking';
import { groupEligibleAccountsByOwner } from './shared-account-groups';

/**
 * Builds just the fields that the grouping reads, hence the cast. The order of `holders` matters,
 * as the first one who isn't the customer names the group.
 */
const account = (name: string, ...holders: string[]) =>
  ({
    name,
    account: {},
    owners: holders.map((customerId) => ({ customerId })),
    disclosure: { disclosureOption: 'PreApproval' },
  }) as unknown as OpenBankingMemberAccount;

it('puts each shared account under its first other holder', () => {
  const accounts = [
    account('Own', 'me'),
    account('Rent', 'zoe', 'me'),
    account('Trip', 'me', 'ana', 'zoe'),
    account('Food', 'me', 'zoe'),
  ];
  const groups = groupEligibleAccountsByOwner('me', accounts).map((group) => [
    group.sharedWith.customerId,
    ...group.accounts.map(({ data }) => data.name),
  ]);
  // "Own" has no other holder and drops out. "Trip" goes to ana alone, though zoe holds it too.
  // zoe is met first, yet ana leads because groups are sorted by id.
  expect(groups).toEqual([
    ['ana', 'Trip'],
    ['zoe', 'Rent', 'Food'],
  ]);
  expect(groupEligibleAccountsByOwner(null, accounts)).toEqual([]);
});
