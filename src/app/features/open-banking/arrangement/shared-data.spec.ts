/*
 * Checks the helpers that describe shared data: the period shown, the order of the kinds of data
 * and the badge for what was added.
 */
import type { OpenBankingAuthorisation } from '../../../data/open-banking/open-banking';
import { getBadgeFromScope, sharingPeriod, sortMappedAuthorisations } from './shared-data';

/**
 * Fills in only the dates that a period needs; the cast hides the fields left out, so a test has
 * to pass any other field that its helper reads.
 */
const authorisation = (fields: Partial<OpenBankingAuthorisation>) =>
  ({ requestDate: '2026-03-01', expiryDate: '2027-03-01', ...fields }) as OpenBankingAuthorisation;

it('ends the period on the day on which the customer stopped', () => {
  expect(sharingPeriod(authorisation({}))).toBe('1 Mar 2026 - 1 Mar 2027');
  expect(sharingPeriod(authorisation({ revokeDate: '2026-04-09' }))).toBe(
    '1 Mar 2026 - 9 Apr 2026',
  );
});

// The first case has a customer scope and moves Customer details to the front. The second has
// none, so the order stays as given.
it.each([
  [['common:customer.basic:read'], ['Customer details', 'Account details', 'Saved payees']],
  [['bank:payees:read'], ['Account details', 'Customer details', 'Saved payees']],
])('puts what is shared about the customer in front: %s', (scopes, order) => {
  const mappedScopes = ['Account details', 'Customer details', 'Saved payees'].map((name) => ({
    name,
    permissions: [],
  }));
  const sorted = sortMappedAuthorisations(authorisation({ scopes, mappedScopes }));
  expect(sorted.map(({ name }) => name)).toEqual(order);
});

// Payees belongs to another kind of data, so it doesn't mark Transaction details. The third name
// keeps its line break mark-up because the lookup goes by the raw name, and the last one is
// unknown to the lookup.
it.each([
  ['Transaction details', ['Transactions'], 'New'],
  ['Transaction details', ['Payees'], undefined],
  ['Direct debits and<br>scheduled payments', ['RegularPayments'], 'New'],
  ['Something else', ['Payees'], undefined],
])('marks what a version added: %s, %s', (name, added, label) => {
  expect(getBadgeFromScope(name, added)?.label).toBe(label);
});
