/*
 * Describes what the bank holds of a customer and builds the demo customers. A builder makes its
 * accounts first, because transactions, cards and external banks refer to them, then hands them to
 * `newCustomer`, which fills in everything else. `seedCustomers` gathers the results in one array,
 * and `findCustomer` searches such an array. User names, customer numbers and the order of
 * accounts are relied on by the insights, invitations and data sharing, so change them there too.
 */
import type { LinkedBankAccount } from '../../src/app/data/accounts/account.ts';
import type { CardReplacement } from '../../src/app/data/cards/card.ts';
import type { Contact } from '../../src/app/data/contacts/contact.ts';
import type { Transaction } from '../../src/app/data/transactions/transaction.ts';
import { externalAccount, externalBank, homeLoan, ownAccount } from './accounts.ts';
import type { ExternalBank } from './accounts.ts';
import { cardRecord, cardsInEveryState } from './cards.ts';
import type { CardRecord } from './cards.ts';
import { seedContacts } from './contacts.ts';
import { at } from './days.ts';
import { borrower, troubledSaver } from './account-customers.ts';
import { newCustomer } from './new-customer.ts';
import { customersToRefresh } from './refresh-customers.ts';
import * as life from './transactions.ts';

/** What the bank holds of one customer. */
export interface Customer {
  userId: string;
  /**
   * First and last name in lower case, joined by a dot. Insights, invitations, data sharing and
   * cash flow choose their data by it.
   */
  username: string;
  /** Has a login, but is no customer yet. */
  isJoining?: boolean;
  details: CustomerDetails;
  /** The customer's own document of app settings. The bank only keeps it. */
  preferences: object;
  login: LoginRecord;
  /**
   * The order counts: `seedInsights`, `seedArrangements` and `seedMemberAccounts` pick accounts by
   * position.
   */
  accounts: LinkedBankAccount[];
  /**
   * Accounts at other banks are held in here and not in `accounts`, though their transactions go
   * into the common list below.
   */
  externalBanks: ExternalBank[];
  /** Opens the page in which other banks are connected. */
  aggregatorToken?: string;
  /** Of all accounts, in no order. */
  transactions: Transaction[];
  cards: CardRecord[];
  cardReplacements: CardReplacement[];
  contacts: Contact[];
}

export interface CustomerDetails {
  customerId: string;
  userId: string;
  firstName: string;
  middleName?: string;
  lastName: string;
  additionalNames: string[];
  dateOfBirth: string;
  dateCreated: string;
  email: string;
  emailVerified: boolean;
  /** Ten digits. */
  mobileNumber: string;
  addresses: CustomerAddress[];
  editAddressEnabled: boolean;
  externalCustomerNumber: number;
  fatcaCrsProvided: boolean | null;
  financialCrime: FinancialCrimeRefresh;
  occupationId?: number | null;
  countriesOfCitizenship?: string[];
  natureAndPurposeOfRelationship?: (string | number)[];
  jurisdictionSourceOfWealth?: {
    jurisdictionCode: string;
    sourceOfWealthIds: (string | number)[];
  }[];
  growthId: string;
  /** Proves to the chat who writes. */
  chatHmac: string;
}

/**
 * Customers from `newCustomer` start as 'completed' with null days remaining, unless their details
 * are replaced.
 */
export interface FinancialCrimeRefresh {
  refreshRemainingDays: number | null;
  refreshStatus: 'completed' | 'inactive' | 'in_progress' | 'failed' | null;
}

export interface CustomerAddress {
  addressType: 'Primary' | 'Residential';
  addressFormat: string;
  streetNumber?: string;
  streetName?: string;
  streetType?: string;
  suburb: string;
  state: string;
  postcode: string;
  flatOrBoxType?: string;
  flatOrBoxNumber?: string;
  propertyName?: string;
}

export interface LoginRecord {
  /** Missing while the customer has only a passkey. */
  password?: string;
  /**
   * Both counters start at 0 for customers made by `newCustomer`.
   */
  wrongPasswords: number;
  wrongCardPins: number;
  devices: string[];
  /** Ids of the credentials that the customer's phones keep. */
  passkeys: string[];
  /** Keys by which a phone's payload shows that it is paired. */
  pairingKeys: string[];
  /** What stands in the way of a log-in. */
  trouble?: 'disabled' | 'password expired' | 'shared mobile' | 'too many devices';
}

/** By mobile number in any form, email address or user name. */
export function findCustomer(customers: Customer[], identity: string): Customer | undefined {
  // Only the input is put in lower case, so stored emails, user names and ids must be in lower
  // case already, as `newCustomer` makes them.
  const name = identity.trim().toLowerCase();
  // Turns "+61 400 000 001" into 61400000001 and then 0400000001, the stored form. Input without
  // digits becomes an empty text, which equals no ten-digit number.
  const mobile = identity.replace(/\D/g, '').replace(/^61/, '0');
  return customers.find(
    (customer) =>
      [customer.details.email, customer.username, customer.userId].includes(name) ||
      customer.details.mobileNumber === mobile,
  );
}

function alex(): Customer {
  const spend = ownAccount('TRANSACTION', 'Everyday Spend', '12345678', 4218.6);
  const save = ownAccount('SAVINGS', 'Rainy day Save', '12345694', 25_300);
  const bills = ownAccount('BILLS', 'Shared Bills', '12345702', 1147.82, { isJointAccount: true });
  // Kept out of `accounts` and passed through `externalBanks` instead.
  const classic = externalAccount('TRANSACTION', 'Classic account', '30021177', {
    available: 1240,
    current: 1240,
  });
  // Spend, save, bills must stay in this order: the to-do to fund an account reads `accounts[2]`,
  // and data sharing unpacks all three by position. The inactive card, on the bills account, is
  // the one that the to-do to activate a card finds.
  return newCustomer(1, 'Alex', 'Ellis', {
    accounts: [spend, save, bills],
    externalBanks: [externalBank('10480001', '3', 'Quorrel', [classic])],
    transactions: [
      ...life.everydayLife(spend),
      ...life.salary(spend, 'Harbour Design', 2620),
      ...life.rent(spend, 410),
      ...life.friendPays(spend),
      life.paidFriend(spend),
      ...life.savesOnPayday(spend, save, 300),
      ...life.savesOnPayday(spend, bills, 380),
      ...life.interest(save, 88.4),
      ...life.householdBills(bills),
      ...life.elsewhere(classic, 3),
    ],
    cards: [
      cardRecord('4242', '2580', 'ALEX ELLIS', spend),
      cardRecord('7311', '2580', 'ALEX ELLIS', bills, 'inactive'),
    ],
    contacts: seedContacts(),
  });
}

function sam(): Customer {
  const spend = ownAccount('TRANSACTION', 'Spend', '20410077', 86.05);
  const save = ownAccount('SAVINGS', 'Save', '20410085', 1520.4, { nickname: 'Lisbon 2027' });
  const spare = ownAccount('SAVINGS', 'Save', '20410093', 0);
  const loan = homeLoan('Home loan', '50088120', 487_250.33);
  // Closed 400 days ago, well after the customer joined, which `newCustomer` puts at 900 days ago.
  const closed = ownAccount('TRANSACTION', 'Old Spend', '20410001', 0, {
    status: 'CLOSED',
    closedDate: at(400, '12:00'),
  });
  // Available and current add up to 5,000: 3,410.55 left and 1,589.45 owed.
  const card = externalAccount('CREDIT CARD', 'Low-rate card', '5520', {
    available: 3410.55,
    current: 1589.45,
  });
  const ferrow = externalAccount('LOAN', 'Ferrow home loan', '77002918', {
    available: 0,
    current: 201_344.1,
  });
  ferrow.externalInfo = { externalAccountId: '77002918' };
  // The number 2 must stay, because `seedMemberAccounts` builds the id of this co-owner from the
  // text "customer 2". Both external banks carry an error code as their last argument, while the
  // one of `alex` has none.
  return newCustomer(2, 'Sam', 'Okafor', {
    accounts: [spend, save, spare, loan, closed],
    externalBanks: [
      externalBank('10480002', '3885', 'Westpac', [card], 'FI_CANT_CONNECT_UPDATE_LOGIN_ERROR'),
      externalBank('10480003', '264', 'Moravel', [ferrow], 'ACCOUNT_NOT_SYNCED_ERROR'),
    ],
    transactions: [
      ...life.everydayLife(spend),
      ...life.salary(spend, 'Northside Clinic', 1980),
      life.referralBonus(spend),
      ...life.savesOnPayday(spend, save, 50),
      ...life.interest(save, 4.12),
    ],
    cards: [cardRecord('9080', '1470', 'SAM OKAFOR', spend)],
  });
}

/** More than 5,000 transactions on one account, for a look at long lists. */
function busy(): Customer {
  const spend = ownAccount('TRANSACTION', 'Very busy Spend', '30500011', 9120.15);
  // The names give the user name max.busy, which `hasCashFlow` looks for.
  return newCustomer(7, 'Max', 'Busy', {
    accounts: [spend],
    transactions: life.everydayLife(spend, 12),
  });
}

/** Joined today: accounts without money, nothing in or out, and a card in the post. */
function newToTheBank(): Customer {
  // One moment for both accounts and the card's production, so that the three agree.
  const openDate = at(0, '08:00');
  const spend = ownAccount('TRANSACTION', 'Spend', '31800011', 0, { openDate });
  return newCustomer(18, 'Toni', 'Newman', {
    accounts: [spend, ownAccount('SAVINGS', 'Save', '31800029', 0, { openDate })],
    cards: [
      cardRecord('9018', '2580', 'TONI NEWMAN', spend, 'inactive', {
        lastProductionDate: openDate,
        panReferenceId: undefined,
      }),
    ],
  });
}

/** Joined with a passkey, and has never chosen a password. */
function withoutPassword(): Customer {
  const spend = ownAccount('TRANSACTION', 'Spend', '31900011', 640.25);
  const customer = newCustomer(19, 'Juno', 'Park', {
    accounts: [spend],
    cards: [cardRecord('5150', '2580', 'JUNO PARK', spend)],
  });
  // Cleared afterwards because `newCustomer` sets the demo password, and a `login` passed to it
  // would replace the whole record, counters and lists included.
  customer.login.password = undefined;
  return customer;
}

/** Came with the sister brand's home loan, and has nothing here. */
function ferrowOnly(
  number: number,
  firstName: string,
  lastName: string,
  more: ReturnType<typeof externalBank>[] = [],
): Customer {
  // The last digit comes from the customer number: 118 gives 77003340 and 119 gives 77003341. From
  // 128 on, the number would grow by a digit.
  const loan = externalAccount('LOAN', 'Ferrow home loan', `7700334${number - 118}`, {
    available: 0,
    current: 355_120.4,
  });
  // Must be the same text as the account number above.
  loan.externalInfo = { externalAccountId: `7700334${number - 118}` };
  // No `accounts` are passed, so the list stays empty. The bank's id ends in the number less 100:
  // 118 gives 10480018. The banks in `more` follow after this one.
  return newCustomer(number, firstName, lastName, {
    externalBanks: [externalBank(`104800${number - 100}`, '264', 'Moravel', [loan]), ...more],
  });
}

/** The same with an account at another bank, which the app has connected. */
function ferrowAndAnother(): Customer {
  const savings = externalAccount('SAVINGS', 'Holiday saver', '30021902', {
    available: 6120,
    current: 6120,
  });
  // Number 119 keeps the ids, mobile number and loan number apart from those of customer 118.
  return ferrowOnly(119, 'Bo', 'Winter', [externalBank('10480030', '3', 'Quorrel', [savings])]);
}

/**
 * Makes all customers anew on each call. Numbers and first names must not repeat, since ids and
 * mobile numbers come from the one and email addresses from the other, and `findCustomer` returns
 * the first match. Customers given only a `trouble` have no accounts or cards.
 */
export function seedCustomers(): Customer[] {
  return [
    alex(),
    sam(),
    newCustomer(3, 'Dana', 'Reid', { trouble: 'password expired' }),
    newCustomer(4, 'Noor', 'Haddad', { trouble: 'too many devices' }),
    newCustomer(5, 'Kim', 'Tran', { trouble: 'shared mobile' }),
    newCustomer(6, 'Lee', 'Novak', { trouble: 'disabled' }),
    busy(),
    newToTheBank(),
    withoutPassword(),
    ferrowOnly(118, 'Ari', 'Lund'),
    ferrowAndAnother(),
    newCustomer(17, 'Robin', 'Hale', cardsInEveryState('ROBIN HALE')),
    borrower(),
    troubledSaver(),
    ...customersToRefresh(),
  ];
}
