/*
 * Generates about eight months of past transactions, counted back from today, so that the history
 * stays fresh. One builder turns an amount, a type and a time into a full row, and each exported
 * function repeats it for one theme, such as pay, rent, bills or card purchases. A helper supplies
 * the days: the most recent one and then a fixed step back, up to the limit. Several themes are
 * tuned to each other and to the scheduled payments, so days and amounts shouldn't be changed in
 * one place only. Rows come grouped by theme, not sorted by time over the whole.
 */
import { randomUUID } from 'node:crypto';
import type { LinkedBankAccount } from '../../src/app/data/accounts/account.ts';
import type { Transaction } from '../../src/app/data/transactions/transaction.ts';
import { TransactionTypeCode } from '../../src/app/data/transactions/transactions.ts';
import type { TransactionType } from '../../src/app/data/transactions/transactions.ts';
import { categories } from './categories.ts';
import { at, today } from './days.ts';
import { numberOf } from './ids.ts';
import { merchants } from './merchants.ts';
import type { Merchant } from './merchants.ts';

/** Eight months. */
const days = 243;

/**
 * The sign of `amount` decides the direction: below zero is a debit, while zero counts as a
 * credit. The value keeps its sign, as in "-27.35". Ids are random, so they differ on each run.
 */
export function transaction(
  { id: accountId }: Pick<LinkedBankAccount, 'id'>,
  type: TransactionType,
  amount: number,
  completed: string,
  categoryId: number,
  details: Partial<Transaction>,
): Transaction {
  // An id without a category gives no name, and the row then has no `categoryData`.
  const name = categories[categoryId];
  const merchantName = details.lwc?.merchantName;
  // The order of the spreads matters. `details` replaces the defaults, which is how some rows set
  // their own `typeCode`. `lwc` follows once more, because it adds a merchant id made from the
  // name; placed before `details` it would be overwritten. The receipt number is the time in whole
  // seconds, so rows of the same moment share it.
  return {
    id: randomUUID(),
    accountId,
    bankId: 1,
    type,
    typeCode: (TransactionTypeCode as Record<string, string>)[type] ?? '',
    debitOrCredit: amount < 0 ? 'DR' : 'CR',
    value: { amount: amount.toFixed(2), currency: 'AUD' },
    completed,
    receiptNumber: String(Math.floor(Date.parse(completed) / 1000)),
    ...(name && { categoryData: { name, displayName: name } }),
    ...details,
    ...(merchantName && {
      lwc: { merchantGuid: numberOf(`merchant ${merchantName}`), ...details.lwc },
    }),
  };
}

/** Days ago, newest first: `last`, and then one every so many days. */
const daysOf = (last: number, every: number) =>
  Array.from({ length: Math.max(0, Math.ceil((days - last) / every)) }, (_, i) => last + i * every);

/**
 * Writes the description as a card terminal would: the merchant in capitals, a line break, then
 * the place and the country.
 */
const purchase = ({ lwc }: Merchant, cardNumber: string): Partial<Transaction> => ({
  lwc,
  shortDescription: `${lwc.merchantName?.toUpperCase()}\n${lwc.merchantLocation?.toUpperCase()} AU`,
  cardNumber,
  paymentScheme: 'Visa',
});

/** Daily life on an account with a card. `perDay` above one makes a very busy one. */
export function everydayLife(account: LinkedBankAccount, perDay = 1): Transaction[] {
  const cardNumber = '4242';
  // Picks merchants by position: first, fifth, eighth and ninth. Reordering the list in the
  // merchants' data changes who appears in the special rows below.
  const [coffee, , , , books, , , shoes, gifts] = merchants as [Merchant, ...Merchant[]];
  // Four single rows show pending and refunded purchases, then come the regular ones. The balance
  // enquiry at the end falls one minute before the latest withdrawal, and sets direction and value
  // to undefined because `transaction` would otherwise report a credit of 0.00.
  return [
    transaction(account, 'Pending', -27.35, today(50), 6, purchase(books!, cardNumber)),
    transaction(account, 'Card', -5.5, today(95), 3, purchase(coffee, cardNumber)),
    transaction(account, 'PendingRefund', 35, at(1, '16:20'), 8, purchase(gifts!, cardNumber)),
    transaction(account, 'CardRefund', 129.95, at(18, '11:02'), 5, purchase(shoes!, cardNumber)),
    ...merchants.flatMap((merchant) =>
      daysOf(merchant.last, merchant.every).flatMap((daysAgo, i) => {
        // The merchant's usual time on that day, in milliseconds, from which the repeated
        // purchases count on.
        const first = Date.parse(at(daysAgo, merchant.time));
        // With `perDay` at 3 the same purchase appears at the usual time and one and two minutes
        // later. The price depends on the visit `i`, not on `n`: with two prices, visits alternate
        // between them and the copies of one visit cost the same.
        return Array.from({ length: perDay }, (_, n) =>
          transaction(
            account,
            'Card',
            -merchant.prices[i % merchant.prices.length]!,
            new Date(first + n * 60_000).toISOString(),
            merchant.categoryId,
            purchase(merchant, cardNumber),
          ),
        );
      }),
    ),
    ...daysOf(11, 34).map((daysAgo) =>
      transaction(account, 'ATMWithdrawal', -100, at(daysAgo, '13:15'), 42, {
        shortDescription: 'ATM withdrawal\nKING ST NEWTOWN',
        cardNumber,
      }),
    ),
    {
      ...transaction(account, 'ATMBalanceEnquiry', 0, at(11, '13:14'), 0, {
        shortDescription: 'ATM balance enquiry',
      }),
      debitOrCredit: undefined,
      value: undefined,
    },
  ];
}

/**
 * Paid 6, 20, 34 days ago and so on, 17 times in all. The fortnightly pay cycle also starts 6 days
 * ago, and the transfers to savings use the same days.
 */
export function salary(account: LinkedBankAccount, employer: string, amount: number) {
  return daysOf(6, 14).map((daysAgo) =>
    transaction(account, 'IncomingDirectEntry', amount, at(daysAgo, '04:10'), 44, {
      shortDescription: `Salary ${employer}`,
      from: { legalName: employer, bsb: '062001', number: '10028842', description: 'SALARY' },
      nppCategoryPurposeCode: 'SALA',
      directCreditSupplierName: employer,
      rawPayerAccountName: employer,
      rememberSplit: true,
    }),
  );
}

/**
 * The amount is passed as a positive number and turned into a debit here. Payee and account number
 * match the scheduled rent.
 */
export function rent(account: LinkedBankAccount, weekly: number) {
  return daysOf(3, 7).map((daysAgo) =>
    transaction(account, 'OutgoingDirectEntry', -weekly, at(daysAgo, '09:00'), 16, {
      shortDescription: 'Oakley Property',
      description: 'Rent',
      to: {
        legalName: 'Oakley Property',
        name: 'Oakley Property',
        bsb: '082140',
        number: '55120934',
      },
    }),
  );
}

/** A friend pays her share by PayID. */
export function friendPays(account: LinkedBankAccount) {
  // Nine payments, 1 to 241 days ago. The PayID is one that the lookup of payees knows under the
  // same name.
  return daysOf(1, 30).map((daysAgo) =>
    transaction(account, 'IncomingNPP', 250, at(daysAgo, '19:40'), 40, {
      shortDescription: 'Priya Nair',
      description: 'Dinner and the weekend away',
      from: {
        legalName: 'Priya Nair',
        payId: '+61-400000111',
        payIdName: 'Priya Nair',
        payIdType: 'Phone',
      },
      nppServiceOverlay: 'x2p1',
    }),
  );
}

/** For the purchases after a friend's invitation. */
export const referralBonus = (account: LinkedBankAccount) =>
  transaction(account, 'CashDeposit', 20, at(4, '10:00'), 0, {
    shortDescription: 'Invitation bonus',
  });

/** To a PayID that has changed hands, or its owner's name has. */
export const paidFriend = (account: LinkedBankAccount) =>
  transaction(account, 'OutgoingNPP', -42, at(1, '12:30'), 3, {
    shortDescription: 'Wren Larkin',
    description: 'Lunch',
    to: {
      legalName: 'Wren Larkin',
      payId: '+61-400000333',
      payIdName: 'Wren Larkin',
      payIdType: 'Phone',
    },
    nppServiceOverlay: 'x2p1',
  });

/**
 * Reduces an account to what a transaction shows of either side, with the label as its
 * description.
 */
const side = ({ bsb, number, label }: LinkedBankAccount) => ({ bsb, number, description: label });

/** Both sides of a regular transfer between own accounts, on payday. */
export function savesOnPayday(from: LinkedBankAccount, to: LinkedBankAccount, amount: number) {
  // The same days as the salary, but at 07:00, when the pay of 04:10 has already arrived.
  return daysOf(6, 14).flatMap((daysAgo) => {
    // Both rows get the same two sides, so `from` is the paying account even in the row of the
    // receiving one.
    const sides = { from: side(from), to: side(to) };
    const completed = at(daysAgo, '07:00');
    // One row for each account, with opposite amounts and the same time, so the pair also shares
    // its receipt number.
    return [
      transaction(from, 'OutgoingTransfer', -amount, completed, 40, {
        shortDescription: `To ${to.label}`,
        ...sides,
      }),
      transaction(to, 'IncomingTransfer', amount, completed, 40, {
        shortDescription: `From ${from.label}`,
        ...sides,
      }),
    ];
  });
}

/** Bonus interest is an information row that carries an amount; plain information rows have none. */
export function interest(account: LinkedBankAccount, monthly: number) {
  // Three rows for each month. The second tells how much of the first is bonus, 7.00 of 10.00 for
  // example, and is not further income. Two rows share a type and are told apart only by the
  // `typeCode` in their details. The last one clears direction and value, since it is only a
  // message.
  return daysOf(15, 30).flatMap((daysAgo) => [
    transaction(account, 'Other', monthly, at(daysAgo, '01:00'), 45, {
      shortDescription: 'Interest',
      typeCode: TransactionTypeCode.IncomingInterest,
    }),
    transaction(account, 'MiscellaneousNarration', monthly * 0.7, at(daysAgo, '01:00'), 0, {
      shortDescription: 'Includes bonus interest of',
      typeCode: TransactionTypeCode.MiscellaneousNarration1,
    }),
    {
      ...transaction(account, 'MiscellaneousNarration', 0, at(daysAgo, '00:30'), 0, {
        shortDescription: 'Your bonus rate is active.',
        typeCode: TransactionTypeCode.MiscellaneousNarration2,
      }),
      debitOrCredit: undefined,
      value: undefined,
    },
  ]);
}

/**
 * Electricity was last paid 8 days ago and comes every 30 days, which fits the scheduled payment
 * in 22 days with the same amount, biller and reference.
 */
export function householdBills(account: LinkedBankAccount) {
  // Spread into `lwc`, where a picture from the app's own assets stands for the merchant's logo.
  const logo = (picture: string) => ({ circularLogoLight: `/assets/images/light/${picture}` });
  return [
    ...daysOf(8, 30).map((daysAgo) =>
      transaction(account, 'BPAYPayment', -184.2, at(daysAgo, '06:00'), 17, {
        shortDescription: 'Bright Electricity',
        bpayBiller: { code: '23796', crn: '4815162342', name: 'Bright Electricity' },
        lwc: { merchantName: 'Bright Electricity', ...logo('graphic-bolt.svg') },
      }),
    ),
    ...daysOf(10, 14).map((daysAgo) =>
      transaction(account, 'DirectDebit', -39.9, at(daysAgo, '05:30'), 29, {
        shortDescription: 'KETTLE GYM 0093381',
        lwc: { merchantName: 'Kettle Gym', merchantLocation: 'Newtown', ...logo('target.svg') },
      }),
    ),
    ...daysOf(21, 30).map((daysAgo) =>
      transaction(account, 'DirectDebit', -45, at(daysAgo, '05:30'), 18, {
        shortDescription: 'CHATTER MOBILE 118840',
        lwc: { merchantName: 'Chatter Mobile', ...logo('hand-phone.svg') },
      }),
    ),
  ];
}

/** An account at another bank: plainer rows, without merchants. */
export function elsewhere(account: LinkedBankAccount, bankId: number) {
  // Amounts and descriptions are two lists read with the same index, so they must stay equally
  // long and in the same order: the third row, 20 days ago, is the 120 received. `bankId` comes
  // after the spread to replace the 1 that `transaction` sets.
  return daysOf(2, 9).map((daysAgo, i) => ({
    ...transaction(account, 'Other', [-64.9, -18.25, 120, -240][i % 4]!, at(daysAgo, '00:00'), 0, {
      shortDescription: ['Bakehouse Lane', 'Parking', 'Transfer received', 'Car service'][i % 4],
    }),
    bankId,
  }));
}
