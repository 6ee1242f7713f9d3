/*
 * Checks the payee helpers with tables of cases: the type of a payee, the order of the list, the
 * amounts suggested after a payment and the reading of a typed PayID. The contacts come from the
 * builders in new-contact, so a change there can fail these tests as well.
 */
import { ContactType, PayIdType } from '../payments/payments';
import type { Contact } from './contact';
import { contactHelpers } from './contact-helpers';
import {
  buildBpayContact,
  buildBsbContact,
  buildPayIdContact,
  buildPayIdResolveRequest,
} from './new-contact';

/**
 * The value may be anything, because the tile type depends on the kind of PayID alone.
 */
const byPayId = (type: PayIdType) => buildPayIdContact('Ada', { value: 'x', name: 'Ada L', type });

// The two account rows have a bsb and no payment methods, so the comparison of bankId decides
// them.
it.each([
  [
    'a BSB account',
    buildBsbContact('Rent', 'Oakley', '082140', '55120934'),
    ContactType.bsbAccount,
  ],
  ['a biller', buildBpayContact('Power', '23796', 'Bright', '48151'), ContactType.biller],
  ['a phone number', byPayId(PayIdType.Phone), ContactType.payIdPhone],
  ['an ABN', byPayId(PayIdType.Abn), ContactType.payId],
  ['an own account', { id: '1', bankId: 1, bsb: '650000' }, ContactType.internalAccount],
  ['an account elsewhere', { id: '1', bankId: 20, bsb: '650000' }, ContactType.externalAccount],
  ['a payee without a way to be paid', { name: 'Ada', paymentMethods: [] }, undefined],
])('tells that %s is one', (_, item, type) => {
  expect(contactHelpers.getContactTileType(item as Contact)).toBe(type);
});

it('lists contacts by name as a reader would', () => {
  const names = ['bob', 'Émile', 'Alice'].map((name) => ({ name, paymentMethods: [] }));
  expect(contactHelpers.toContactList(names).map(({ name }) => name)).toEqual([
    'Alice',
    'bob',
    'Émile',
  ]);
});

// In the second row 10, 20, 30 and 40 all differ, so the oldest falls out and 20, 30, 40 remain.
// An amount of 0 leaves the history as it was.
it.each([
  [50, [20, 50, 20], [20, 50]],
  [40, [10, 20, 30], [20, 30, 40]],
  [0, [20, 50], [20, 50]],
  [10, undefined, [10]],
])('after a payment of %s to %s suggests %s', (amount, earlier, suggested) => {
  expect(contactHelpers.createPaymentHistory(amount, earlier)).toEqual(suggested);
});

// The landline row shows that any area code is taken, not just mobile numbers.
it.each([
  ['(0400) 111-222', '+61-400111222', PayIdType.Phone],
  ['+61 2 9999 1234', '+61-299991234', PayIdType.Phone],
  ['Ada@Example.com', 'ada@example.com', PayIdType.Email],
  ['51 824 753 556', '51824753556', PayIdType.Abn],
  ['Corner Cafe', 'Corner Cafe', PayIdType.Organisation],
])('looks up the PayID %s as %s', (typed, payId, type) => {
  expect(buildPayIdResolveRequest(typed)).toEqual({ payId, type });
});
