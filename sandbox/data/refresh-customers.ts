/*
 * Makes four customers whose identity check is due, each at another stage: time left, little time
 * left, the last day and failed. All go through one function, which creates an ordinary customer
 * with two accounts and then writes the state of the refresh and the known answers into its
 * details. What a customer's entry gives replaces the common answers, so the entries list only
 * what is different.
 */
import { ownAccount } from './accounts.ts';
import type { Customer, CustomerDetails } from './customers.ts';
import { home, newCustomer } from './new-customer.ts';
import * as life from './transactions.ts';

/**
 * Partial, because an entry names only the answers that differ from the common ones.
 */
type Known = Partial<CustomerDetails>;

/** The bank asks them again who they are, and what they use their accounts for. */
export function customersToRefresh(): Customer[] {
  // The common home address turned into a unit; the spread comes first so that the fields below
  // win.
  const flat = {
    ...home,
    addressFormat: 'AUS',
    flatOrBoxType: 'Unit',
    flatOrBoxNumber: '5',
  };
  // Built without `home`, since a post office box must not inherit a street.
  const box = {
    addressFormat: 'AUS',
    flatOrBoxType: 'PO Box',
    flatOrBoxNumber: '120',
    suburb: 'Newtown',
    state: 'NSW',
    postcode: '2042',
  };
  // The last customer sets three answers to undefined on purpose: a spread copies such keys too,
  // so they wipe the common answers, while leaving them out would keep them.
  return [
    due(31, 'Gale', 'Hughes', 20, { occupationId: 6 }),
    due(32, 'Ines', 'Duarte', 5, {
      middleName: 'Maria',
      additionalNames: ['Ines Costa'],
      occupationId: 128,
      countriesOfCitizenship: ['AUS', 'PRT'],
      addresses: [
        { addressType: 'Primary', ...flat },
        { addressType: 'Residential', ...flat },
      ],
    }),
    due(33, 'Omar', 'Aziz', 0, {
      occupationId: 135,
      addresses: [
        { addressType: 'Primary', ...box },
        { addressType: 'Residential', ...home },
      ],
    }),
    due(34, 'Vera', 'Lindt', null, {
      countriesOfCitizenship: undefined,
      jurisdictionSourceOfWealth: undefined,
      natureAndPurposeOfRelationship: undefined,
    }),
  ];
}

/** Without days left the refresh has failed. */
function due(
  number: number,
  firstName: string,
  lastName: string,
  days: number | null,
  known: Known,
): Customer {
  // The number becomes part of the account number: 31 gives 33100011. Two digits keep it at eight,
  // and a different number for each customer keeps the accounts apart.
  const spend = ownAccount('TRANSACTION', 'Spend', `3${number}00011`, 1840.25);
  const save = ownAccount('SAVINGS', 'Save', `3${number}00029`, 6200);
  const customer = newCustomer(number, firstName, lastName, {
    accounts: [spend, save],
    transactions: life.everydayLife(spend),
  });
  // Changes the details in place, after the customer has been built. `known` comes last and
  // replaces whole fields, so a list of addresses is not merged. Only null means failed; 0 days is
  // still in progress.
  Object.assign(customer.details, {
    financialCrime: {
      refreshRemainingDays: days,
      refreshStatus: days === null ? 'failed' : 'in_progress',
    },
    countriesOfCitizenship: ['AUS'],
    natureAndPurposeOfRelationship: [1, 4],
    jurisdictionSourceOfWealth: [{ jurisdictionCode: 'AUS', sourceOfWealthIds: [1, 2] }],
    ...known,
  } satisfies Known);
  return customer;
}
