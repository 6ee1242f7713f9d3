import type { LinkedBankAccount } from '../../src/app/data/accounts/account.ts';
import type { Card } from '../../src/app/data/cards/card.ts';
import { at } from './days.ts';
import { idOf } from './ids.ts';

/** What never leaves the bank in the clear stands beside the card. */
export interface CardRecord {
  card: Card;
  pin: string;
  /** 16 digits. */
  number: string;
  ccv: string;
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

export function cardRecord(
  lastDigits: string,
  pin: string,
  nameOnCard: string,
  account: LinkedBankAccount,
  cardStatus: Card['cardStatus'] = 'normal',
  more: Partial<Card> = {},
): CardRecord {
  const number = `400000000000${lastDigits}`;
  const card: Card = {
    cardId: idOf(`card ${lastDigits}`),
    cardNumber: `XXXXXXXXXXXX${lastDigits}`,
    cardStatus,
    cardType: 'Visa Debit',
    nameOnCard,
    accountIds: [account.id],
    expiryDate: at(-700, '00:00'),
    lastProductionDate: at(400, '00:00'),
    toBeReissued: false,
    panReferenceId: `V-${lastDigits}`,
    locked: false,
    cardControls: controlIds.map((id) => ({ id, enabled: false })),
    isEligibleForReplacement: cardStatus === 'normal',
    ...more,
  };
  return { card, pin, number, ccv: String(Number(lastDigits) % 1000).padStart(3, '7') };
}
