/*
 * Makes payment cards together with what the bank knows about them beyond the card itself.
 * `cardRecord` derives number, id and artwork from the last four digits and the account, and
 * `cardsInEveryState` uses it to lay out one customer's cards, each in a different condition.
 * Accounts have to exist before their cards, since a card refers to its account by id.
 */
import type { LinkedBankAccount } from '../../src/app/data/accounts/account.ts';
import type { Card, CardProvisioningStatus } from '../../src/app/data/cards/card.ts';
import { ownAccount } from './accounts.ts';
import { at } from './days.ts';
import { idOf } from './ids.ts';

/** What never leaves the bank in the clear stands beside the card. */
export interface CardRecord {
  card: Card;
  pin: string;
  /** 16 digits. */
  number: string;
  ccv: string;
  /** The phones that have it. */
  wallets: CardProvisioningStatus[];
}

/** Enabled blocks that kind of use. */
export const controlIds = [
  'BLOCK_AUS_ONLINE_PURCHASES',
  'BLOCK_INTL_ONLINE_PURCHASES',
  'BLOCK_AUS_MOBILE_TAP_AND_PAY',
  'BLOCK_INTL_MOBILE_TAP_AND_PAY',
  'BLOCK_AUS_IN_STORE_CARD_PURCHASES',
  'BLOCK_INTL_IN_STORE_CARD_PURCHASES',
  'BLOCK_AUS_ATM_CASH_WITHDRAWALS',
  'BLOCK_INTL_ATM_CASH_WITHDRAWALS',
];

/** "yyyy-MM-dd": the last day of the month so many months from now. Cards expire on such a day. */
export function monthEnd(monthsAhead: number): string {
  const today = new Date();
  // Day 0 of a month is the last day of the one before, and months past December roll into the
  // next year: in December, `monthEnd(1)` gives 31 January. Building in UTC keeps `toISOString`
  // from shifting the day.
  return new Date(Date.UTC(today.getFullYear(), today.getMonth() + monthsAhead + 1, 0))
    .toISOString()
    .slice(0, 10);
}

/**
 * The first name is for an account of one's own, the second for a joint one. Any type but `BILLS`
 * takes the `TRANSACTION` pair.
 */
const art = {
  TRANSACTION: ['spendCardArtV2', 'sharedSpendCardArtV2'],
  BILLS: ['billsCardArtV1', 'sharedBillsCardArtV1'],
} as const;

export function cardRecord(
  lastDigits: string,
  pin: string,
  nameOnCard: string,
  account: LinkedBankAccount,
  cardStatus: Card['cardStatus'] = 'normal',
  more: Partial<Card> = {},
): CardRecord {
  // Twelve digits plus four make the 16, so `lastDigits` must have exactly four. They also form
  // the card's id, so two cards can't end alike.
  const number = `400000000000${lastDigits}`;
  const card: Card = {
    cardId: idOf(`card ${lastDigits}`),
    cardNumber: `XXXXXXXXXXXX${lastDigits}`,
    cardStatus,
    cardType: 'Visa Debit',
    nameOnCard,
    accountIds: [account.id],
    cardArtName:
      art[account.type === 'BILLS' ? 'BILLS' : 'TRANSACTION'][account.isJointAccount ? 1 : 0],
    expiryDate: monthEnd(23),
    lastProductionDate: at(400, '00:00'),
    toBeReissued: false,
    panReferenceId: `V-${lastDigits}`,
    locked: false,
    cardControls: controlIds.map((id) => ({ id, enabled: false })),
    isEligibleForReplacement: cardStatus === 'normal',
    ...more,
  };
  // The `ccv` is the last three digits without leading zeros, filled up with 7s: `6011` gives 11
  // and so `711`, while `8812` gives `812`.
  return {
    card,
    pin,
    number,
    ccv: String(Number(lastDigits) % 1000).padStart(3, '7'),
    wallets: [],
  };
}

/** What a card can be besides new and well. */
export function cardsInEveryState(nameOnCard: string) {
  const spend = ownAccount('TRANSACTION', 'Everyday Spend', '40611010', 812.4);
  const shared = ownAccount('TRANSACTION', 'Household', '40611028', 2301.15, {
    isJointAccount: true,
  });
  const hobby = ownAccount('TRANSACTION', 'Hobbies', '40611036', 95);
  const travel = ownAccount('TRANSACTION', 'Travel', '40611044', 1210);
  const lunch = ownAccount('TRANSACTION', 'Lunches', '40611051', 60.2);
  const stolen = ownAccount('TRANSACTION', 'Night out', '40611069', 33.7);
  const without = ownAccount('TRANSACTION', 'No card yet', '40611077', 10);
  const bills = ownAccount('BILLS', 'Bills', '40611085', 640.05);
  const sharedBills = ownAccount('BILLS', 'Shared Bills', '40611093', 1204, {
    isJointAccount: true,
  });
  // A card already renewed: the old one runs out at the end of next month, the new one three years
  // later. The two cards that use this differ in when they were produced, 9 and 30 days ago.
  const renewed = { toBeReissued: true, expiryDate: monthEnd(37), previousExpiryDate: monthEnd(1) };
  // Kept in a variable because the replacement at the end refers to its `cardId`.
  const lost = cardRecord('6066', '2580', nameOnCard, stolen, 'stolen');
  // "No card yet" is among the accounts but has no card, so there are nine accounts and eight
  // cards.
  return {
    accounts: [spend, shared, hobby, travel, lunch, stolen, without, bills, sharedBills],
    cards: [
      // Asks where to send the new card, in the first two weeks of a month.
      cardRecord('6011', '2580', nameOnCard, spend, 'normal', {
        toBeReissued: true,
        expiryDate: monthEnd(1),
      }),
      cardRecord('6022', '2580', nameOnCard, shared, 'normal', {
        ...renewed,
        lastProductionDate: at(9, '09:00'),
      }),
      cardRecord('6033', '2580', nameOnCard, hobby, 'normal', {
        ...renewed,
        lastProductionDate: at(30, '09:00'),
      }),
      cardRecord('6044', '2580', nameOnCard, travel, 'normal', { expiryDate: monthEnd(1) }),
      cardRecord('6055', '2580', nameOnCard, lunch, 'normal', { isEligibleForReplacement: false }),
      lost,
      cardRecord('6088', '', nameOnCard, bills, 'missingswitchtoken'),
      cardRecord('6099', '2580', nameOnCard, sharedBills, 'warm', { locked: true }),
    ],
    cardReplacements: [
      {
        prevCardId: lost.card.cardId,
        status: 'QUEUED' as const,
        reason: 'STOLEN' as const,
        fraudSuspected: true,
        dateLodged: at(1, '20:15'),
      },
    ],
  };
}
