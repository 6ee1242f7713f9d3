/*
 * Answers questions about a customer's cards from the accounts, cards and replacements passed in;
 * it keeps no state, though expiry depends on the current time. findCardsByStatus does the main
 * matching, and findPendingCardReplacements narrows the cards first and then reuses it. Both that
 * matching and the search for accounts without a card rely on isUnexpired, and both copy account
 * fields through ofAccount. The other helpers turn a card, a replacement or decrypted text into an
 * image, a chat entry point, a network name or an error text.
 */
import { endOfDay, isAfter, parseISO } from 'date-fns';
import type { ChatSourcePage } from '../chat/chat-source';
import type { Account } from '../accounts/account';
import { accountHelpers } from '../accounts/account-helpers';
import { AccountStatus, AccountType } from '../accounts/accounts';
import type { AccountWithoutCard, AvailableCard, Card, CardAccount, CardReplacement } from './card';
import { CardImageKey, CardReplacementReason, CardReplacementStatus, CardStatus } from './cards';
import type { DecryptedText } from './crypto-helpers';

const cardNumberLength = 16;
const ccvLength = 3;

const networks: Record<string, string> = { 'Visa Debit': 'VISA' };

/** By content version. */
const images = {
  1: {
    [CardImageKey.PayAccount]: { alt: 'pay account card', path: 'dcFrontNew' },
    [CardImageKey.JointAccount]: { alt: 'joint account card', path: 'jointCard' },
  },
  2: {
    [CardImageKey.PayAccount]: { alt: 'spend account card', path: 'dcFrontSpendV2' },
    [CardImageKey.JointAccount]: { alt: 'joint account card', path: 'dcFrontSharedSpendV2' },
  },
} as const;

export const cardHelper = {
  /** The first card of that status for each active account. A card of two accounts comes twice. */
  findCardsByStatus(
    status: CardStatus,
    accounts: readonly Account[] | undefined,
    cards: readonly Card[] | undefined,
    requireUnexpired = true,
    replacements: readonly CardReplacement[] = [],
  ): AvailableCard[] {
    // A completed replacement retires the old card even if its status still says normal. Damage is
    // the exception: the old card stays in the result, as it does when no reason is given.
    const replaced = replacements
      .filter(
        ({ status, reason }) =>
          status === CardReplacementStatus.COMPLETED &&
          reason &&
          reason !== CardReplacementReason.damaged,
      )
      .map(({ prevCardId }) => prevCardId);
    // Only the card's status is lower-cased, so the status asked for must already be in lower
    // case.
    const wanted = (cards ?? []).filter(
      (card) =>
        card.cardStatus.toLowerCase() === status &&
        (!requireUnexpired || isUnexpired(card)) &&
        !replaced.includes(card.cardId),
    );
    return (accounts ?? [])
      .filter((account) => account.status?.toUpperCase() === AccountStatus.ACTIVE)
      .flatMap((account) => {
        // With two matching cards the order of the list decides. An account without a match yields
        // an empty array, which flatMap drops. The keys after the spread overwrite the card's own,
        // so 'XXXXXXXXXXXX4242' becomes '4242'.
        const card = wanted.find(({ accountIds }) => accountIds.includes(account.id));
        return card
          ? {
              ...card,
              ...ofAccount(account),
              cardNumber: card.cardNumber.slice(-4),
              balance: accountHelpers.balanceToShow(account),
            }
          : [];
      });
  },

  findAccountsWithoutValidCards(
    accounts: readonly Account[],
    cards: readonly Card[],
    enabled = true,
  ): AccountWithoutCard[] {
    // Only the date counts here, not the status. A card of two accounts serves both.
    const served = cards.filter(isUnexpired).flatMap(({ accountIds }) => accountIds);
    return accounts
      .filter(({ id, type }) => enabled && type === AccountType.Transaction && !served.includes(id))
      .map((account) => ({
        ...ofAccount(account),
        cardId: null,
        cardStatus: CardStatus.expired,
      }));
  },

  /** Lost and stolen cards whose successor is not made yet. */
  findPendingCardReplacements(
    accounts: readonly Account[],
    cards: readonly Card[],
    replacements: readonly CardReplacement[],
    enabled = true,
  ): AvailableCard[] {
    // Switched off, this is empty, and so is the result.
    const pending = enabled ? replacements.filter(isPendingReplacement) : [];
    const waiting = cards.filter(({ cardId }) =>
      pending.some(({ prevCardId }) => prevCardId === cardId),
    );
    // Lost cards come before stolen ones. The default of findCardsByStatus applies, so expired
    // cards are left out.
    return [
      ...cardHelper.findCardsByStatus(CardStatus.lost, accounts, waiting),
      ...cardHelper.findCardsByStatus(CardStatus.stolen, accounts, waiting),
    ];
  },

  getCardImageDetails(key: CardImageKey, contentVersion = 2) {
    // Any version other than 1 uses the second table, and a key without an image there gets the
    // pay account card.
    const table = images[contentVersion === 1 ? 1 : 2];
    return table[key] ?? table[CardImageKey.PayAccount];
  },

  /** Where in the chat a customer starts who asks about the replacement. */
  getChatEventFromCardReplacement(replacement: CardReplacement | null | undefined): ChatSourcePage {
    const { reason, fraudSuspected } = replacement ?? {};
    // False is a valid answer, so only undefined and null count as unknown: a lost card with false
    // gives 'card-lost-not-suspicious'. Without an answer even a damaged card leads to the
    // dashboard.
    if (!reason || fraudSuspected === undefined || fraudSuspected === null) {
      return 'app-dashboard';
    }
    const suspicion = fraudSuspected ? 'suspicious' : 'not-suspicious';
    switch (reason) {
      case CardReplacementReason.damaged:
        return 'card-damaged';
      case CardReplacementReason.lost:
        return `card-lost-${suspicion}`;
      case CardReplacementReason.stolen:
        return `card-stolen-${suspicion}`;
      default:
        return 'app-dashboard';
    }
  },

  /** The first of the list if none has a date. */
  getMostRecentCardReplacement(
    replacements: readonly CardReplacement[] | undefined,
  ): CardReplacement | null {
    return (replacements ?? []).reduce<CardReplacement | null>((latest, replacement) => {
      // A dated replacement beats an undated one, never the reverse. On equal dates the one
      // earlier in the list stays, and an empty list gives null.
      const isLater =
        !latest ||
        (replacement.dateLodged &&
          (!latest.dateLodged ||
            isAfter(parseISO(replacement.dateLodged), parseISO(latest.dateLodged))));
      return isLater ? replacement : latest;
    }, null);
  },

  /** Reissued: number, date or code are not what they were. */
  isCardUpdated(
    card: Pick<Card, 'expiryDate' | 'previousExpiryDate' | 'toBeReissued'> | null | undefined,
  ): boolean {
    // Only an explicit false rules the card out; an undefined toBeReissued goes on to the
    // comparison.
    if (!card?.expiryDate || !card.previousExpiryDate || card.toBeReissued === false) {
      return false;
    }
    // The time is cut from the new date only, so previousExpiryDate has to be a bare day such as
    // '2026-01-31'.
    return card.expiryDate.split('T')[0] !== card.previousExpiryDate;
  },

  // 'Visa Debit' becomes 'VISA'; a type that isn't in the table is passed on unchanged.
  mapCardTypeToPaymentNetwork: (cardType: string): string => networks[cardType] ?? cardType,

  /** What is wrong with the revealed number and code; nothing when both are right. */
  verifyCardDecryption(
    number: DecryptedText | null,
    ccv: DecryptedText | null,
  ): string | undefined {
    const hasNumber = number?.successfulDecryption;
    const hasCcv = ccv?.successfulDecryption;
    // Failed decryption is reported before any length, since there is no sound text to measure.
    if (!hasNumber || !hasCcv) {
      return hasNumber ? 'CCV' : hasCcv ? 'Card number' : 'Card number and CCV';
    }
    // Only these counts go into the messages, not the number or the code itself.
    const [digits, ccvDigits] = [number.decryptedMessage.length, ccv.decryptedMessage.length];
    if (digits !== cardNumberLength) {
      return `Decrypted Card Number have wrong length of ${digits} characters`;
    }
    return ccvDigits === ccvLength
      ? undefined
      : `Decrypted CCV have wrong length of ${ccvDigits} characters`;
  },
};

/**
 * Any status that isn't final counts as pending, including one that this code doesn't know.
 */
export function isPendingReplacement({ status }: CardReplacement): boolean {
  return status !== CardReplacementStatus.COMPLETED && status !== CardReplacementStatus.FAILED;
}

/** Shops take a card until the end of its last day, so it must stay possible to lock it. */
function isUnexpired({ expiryDate }: Card): boolean {
  // A card without a date counts as expired, and that check also keeps parseISO from getting
  // undefined.
  return Boolean(expiryDate) && isAfter(endOfDay(parseISO(expiryDate!)), new Date());
}

function ofAccount(account: Account): CardAccount {
  return {
    accountId: account.id,
    accountBsb: account.bsb,
    accountLabel: account.label,
    accountNumber: account.number,
    accountType: account.type,
    isJointCard: account.isJointAccount ?? false,
  };
}
