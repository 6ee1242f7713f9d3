import { randomUUID } from 'node:crypto';

/** What the bank holds of one customer. */
export interface Customer {
  customerId: string;
  userId: string;
  username: string;
  firstName: string;
  lastName: string;
  /** Ten digits. */
  mobileNumber: string;
  email: string;
  login: LoginRecord;
  cards: CardRecord[];
}

export interface LoginRecord {
  /** Missing while the customer has only a passkey. */
  password?: string;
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

export interface CardRecord {
  cardId: string;
  cardNumber: string;
  cardStatus: string;
  locked: boolean;
  pin: string;
}

/** By mobile number in any form, email address or user name. */
export function findCustomer(customers: Customer[], identity: string): Customer | undefined {
  const name = identity.trim().toLowerCase();
  const mobile = identity.replace(/\D/g, '').replace(/^61/, '0');
  return customers.find((customer) =>
    [customer.email, customer.username, customer.userId].includes(name)
      ? true
      : customer.mobileNumber === mobile,
  );
}

const demoPassword = 'Sandbox-1';

function customer(
  number: number,
  firstName: string,
  lastName: string,
  trouble?: LoginRecord['trouble'],
): Customer {
  return {
    customerId: randomUUID(),
    userId: randomUUID(),
    username: `${firstName}.${lastName}`.toLowerCase(),
    firstName,
    lastName,
    mobileNumber: `0400000${String(number).padStart(3, '0')}`,
    email: `${firstName.toLowerCase()}@example.com`,
    login: {
      password: demoPassword,
      wrongPasswords: 0,
      wrongCardPins: 0,
      devices: [],
      passkeys: [],
      pairingKeys: [],
      trouble,
    },
    cards: [],
  };
}

export function seedCustomers(): Customer[] {
  return [
    customer(1, 'Alex', 'Ellis'),
    customer(2, 'Sam', 'Okafor'),
    customer(3, 'Dana', 'Reid', 'password expired'),
    customer(4, 'Noor', 'Haddad', 'too many devices'),
    customer(5, 'Kim', 'Tran', 'shared mobile'),
    customer(6, 'Lee', 'Novak', 'disabled'),
  ];
}
