import type { LinkedBankAccount } from '../../src/app/data/accounts/account.ts';
import { at } from './days.ts';

/** A debit card as the bank lists it. */
export interface Card {
  cardId: string;
  cardNumber: string;
  cardStatus: 'normal' | 'inactive' | 'warm' | 'lost' | 'stolen' | 'expired';
  cardType: string;
  nameOnCard: string;
  accountIds: string[];
  expiryDate: string;
  lastProductionDate: string;
  toBeReissued: boolean;
  panReferenceId: string;
  locked: boolean;
  cardControls: { id: string; enabled: boolean }[];
  isEligibleForReplacement: boolean;
}

/** The PIN never leaves the bank. */
export interface CardRecord {
  card: Card;
  pin: string;
}

export function cardRecord(
  lastDigits: string,
  pin: string,
  nameOnCard: string,
  account: LinkedBankAccount,
  cardStatus: Card['cardStatus'] = 'normal',
): CardRecord {
  const card: Card = {
    cardId: `card-${lastDigits}`,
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
    cardControls: [],
    isEligibleForReplacement: cardStatus === 'normal',
  };
  return { card, pin };
}
