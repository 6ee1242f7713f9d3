/*
 * Builds two customers whose accounts are in unusual states: one with home loans and offsets, one
 * with accounts that are hard to close. Each function makes the accounts first, because
 * transactions and cards are made from those same objects, and then hands everything to
 * `newCustomer`. The objects are built anew on each call, but the constants at the top are shared
 * between calls.
 */
import type { DepositProductData } from '../../src/app/data/accounts/account.ts';
import { homeLoan, ownAccount } from './accounts.ts';
import { cardRecord } from './cards.ts';
import type { Customer } from './customers.ts';
import { at, inDays, today } from './days.ts';
import { idOf } from './ids.ts';
import { newCustomer } from './new-customer.ts';
import * as life from './transactions.ts';

const partner = { customerId: idOf('customer 8b'), firstName: 'Jamie', lastName: 'Chen' };
/**
 * Spread into several accounts, which then point to the same `relatedMembers` array: replace it,
 * don't change it in place.
 */
const shared = { isJointAccount: true, relatedMembers: [partner] };

/** On top of the ordinary tiers. */
const welcomeOffer: DepositProductData['promotion'] = {
  promotionExpiryDate: inDays(40),
  promotionPeriod: 4,
  promotionPeriodCalendarUnit: 'month(s)',
  promotionTiers: [
    { additionalPromotionalInterestRate: 1.25, minimumRange: 0, maximumRange: 150_000 },
  ],
};

/** Two home loans, with an offset of the customer and one of the partner. */
export function borrower(): Customer {
  const spend = ownAccount('TRANSACTION', 'Spend', '40810011', 3120.4);
  // `offsetTo` is the number of the "Family home" loan below, so the two must change together.
  const offset = ownAccount('TRANSACTION', 'Our offset', '40810029', 18_400, {
    ...shared,
    offsetTo: '50081001',
  });
  const save = ownAccount('SAVINGS', 'New car', '40810037', 9600);
  // A copy, because savings accounts share one `depositProductData` object: setting the promotion
  // on it directly would give the offer to each of them.
  save.depositProductData = { ...save.depositProductData, promotion: welcomeOffer };
  const sharedSave = ownAccount('SAVINGS', 'Family trip', '40810045', 2150, shared);
  // Counts two offsets though only one is among these accounts; the other belongs to the partner.
  // The bank's test relies on this label and amount.
  const loan = homeLoan('Family home', '50081001', 612_300.75, {
    ...shared,
    canLinkOffsets: true,
    offsetsCount: 2,
  });
  // `debitInterest` replaces the default of `homeLoan` as a whole, so it has to name each field it
  // wants to keep.
  const fixed = homeLoan('Beach flat', '50081002', 240_900, {
    canLinkOffsets: false,
    hasRedrawEnabled: false,
    rateType: 'FIXED',
    repaymentType: 'INV P&I',
    repaymentTerm: 2,
    repaymentPeriod: 'Week(s)',
    debitInterest: {
      currentRate: 4.89,
      fixedRateTerm: 3,
      fixedRatePeriod: 'Year(s)',
      fixedRateExpiryDate: at(-500, '00:00'),
      interestAccrued: 310.1,
      interestPaidYtd: 5890.35,
      interestPaidLastYear: 11_204.6,
    },
  });
  return newCustomer(8, 'Riley', 'Chen', {
    accounts: [spend, offset, save, sharedSave, loan, fixed],
    transactions: [
      ...life.everydayLife(spend),
      ...life.salary(spend, 'Bayside Council', 3410),
      ...life.savesOnPayday(spend, save, 400),
    ],
    cards: [cardRecord('8812', '3690', 'RILEY CHEN', spend)],
  });
}

/** Accounts that can't be closed for one reason or another, and questions that are still open. */
export function troubledSaver(): Customer {
  const spend = ownAccount('TRANSACTION', 'Spend', '40910013', 640.2);
  const bills = ownAccount('BILLS', 'Bills', '40910021', -12.4);
  const festival = ownAccount('SAVINGS', 'Festival', '40910039', 80);
  const empty = ownAccount('SAVINGS', 'Nothing yet', '40910047', 0);
  const customer = newCustomer(9, 'Nico', 'Weber', {
    accounts: [spend, bills, festival, empty],
    transactions: [
      ...life.salary(spend, 'Corner Bakery', 890),
      life.transaction(festival, 'Pending', -20, today(30), 40, {
        shortDescription: 'To Spend',
      }),
    ],
    cards: [cardRecord('9017', '2468', 'NICO WEBER', spend)],
  });
  // Done after `newCustomer` has filled in the details, so these two values win over what it set.
  Object.assign(customer.details, { fatcaCrsProvided: null, editAddressEnabled: false });
  return customer;
}
