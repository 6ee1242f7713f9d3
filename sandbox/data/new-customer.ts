/*
 * Completes a customer from a number and a name, so that callers state only what differs. Ids, the
 * mobile number and the external customer number come from the number, the user name and email
 * address from the name.
 */
import type { Customer, LoginRecord } from './customers.ts';
import { at } from './days.ts';
import { idOf } from './ids.ts';

const demoPassword = 'Sandbox-1';

export const home = {
  addressFormat: 'AUS',
  streetNumber: '12',
  streetName: 'Harbour',
  streetType: 'Street',
  suburb: 'Newtown',
  state: 'NSW',
  postcode: '2042',
};

/** A customer without accounts, whose log-in works as the others'. */
export function newCustomer(
  number: number,
  firstName: string,
  lastName: string,
  more: Partial<Customer> & { trouble?: LoginRecord['trouble'] } = {},
): Customer {
  // `trouble` belongs inside `login`, so it is taken out before the rest is spread over the
  // defaults. That spread comes last and replaces whole fields: a `login` in `more` would drop
  // this `trouble`.
  const { trouble, ...held } = more;
  // The number also ends the mobile number: 7 gives 0400000007. Above 999 it would no longer have
  // ten digits.
  const userId = idOf(`user ${number}`);
  return {
    userId,
    username: `${firstName}.${lastName}`.toLowerCase(),
    details: {
      customerId: idOf(`customer ${number}`),
      userId,
      firstName,
      lastName,
      additionalNames: [],
      dateOfBirth: '1992-04-17',
      dateCreated: at(900, '10:00'),
      email: `${firstName.toLowerCase()}@example.com`,
      emailVerified: true,
      mobileNumber: `0400000${String(number).padStart(3, '0')}`,
      addresses: [
        { addressType: 'Primary', ...home },
        { addressType: 'Residential', ...home },
      ],
      editAddressEnabled: true,
      externalCustomerNumber: 70_400_000 + number,
      fatcaCrsProvided: true,
      financialCrime: { refreshRemainingDays: null, refreshStatus: 'completed' },
      growthId: idOf(`growth ${number}`),
      chatHmac: idOf(`chat ${number}`),
    },
    preferences: { appPreferences: { version: 1 }, name: null },
    login: {
      password: demoPassword,
      wrongPasswords: 0,
      wrongCardPins: 0,
      devices: [],
      passkeys: [],
      pairingKeys: [],
      trouble,
    },
    accounts: [],
    externalBanks: [],
    transactions: [],
    cards: [],
    cardReplacements: [],
    contacts: [],
    ...held,
  };
}
