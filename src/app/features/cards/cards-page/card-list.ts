/*
 * Builds the ordered list of what the carousel shows. Usable cards, accounts without a valid card
 * and pending replacements are gathered through the card helper, then sorted by status and, within
 * a status, by account type. The two order tables hold the whole ranking, and keyOf gives each
 * entry its identity.
 */
import type { Account } from '../../../data/accounts/account';
import { AccountType } from '../../../data/accounts/accounts';
import type {
  AccountWithoutCard,
  AvailableCard,
  Card,
  CardReplacement,
} from '../../../data/cards/card';
import { cardHelper } from '../../../data/cards/card-helper';
import { CardStatus } from '../../../data/cards/cards';

/** What stands in the carousel: a card with its account, or an account that has none. */
export type ShownCard = AvailableCard | AccountWithoutCard;

/**
 * The position is the rank. A status that is missing here gets -1 from indexOf and sorts before
 * lost, so a new status needs a place in this list.
 */
const statusOrder: CardStatus[] = [
  CardStatus.lost,
  CardStatus.stolen,
  CardStatus.normal,
  CardStatus.inactive,
  CardStatus.missingSwitchToken,
  CardStatus.warm,
  CardStatus.expired,
];
const typeOrder: AccountType[] = [
  AccountType.Transaction,
  AccountType.Savings,
  AccountType.Bills,
  AccountType.CreditCard,
  AccountType.Loan,
];

export function listCards(
  accounts: readonly Account[],
  cards: readonly Card[],
  replacements: readonly CardReplacement[],
  {
    cardExpiryInactiveCardUser,
    cardReplacement,
  }: { cardExpiryInactiveCardUser: boolean; cardReplacement: boolean },
): ShownCard[] {
  const usable = [
    CardStatus.normal,
    CardStatus.warm,
    CardStatus.inactive,
    CardStatus.missingSwitchToken,
  ].flatMap((status) =>
    cardHelper.findCardsByStatus(status, accounts, cards, cardExpiryInactiveCardUser, replacements),
  );
  const list = [
    ...usable,
    ...cardHelper.findAccountsWithoutValidCards(accounts, cards, cardExpiryInactiveCardUser),
    ...cardHelper.findPendingCardReplacements(accounts, cards, replacements, cardReplacement),
  ];
  // Normal (2) against warm (5) gives -3, so normal comes first. Equal statuses give 0, and the
  // account type decides: Transaction (0) before Savings (1). Full ties keep the order in which
  // they were gathered. Sorting in place leaves the arguments alone, since the list is a new
  // array.
  return list.sort(
    (a, b) =>
      statusOrder.indexOf(a.cardStatus) - statusOrder.indexOf(b.cardStatus) ||
      typeOrder.indexOf(a.accountType) - typeOrder.indexOf(b.accountType),
  );
}

/** Tells the entries apart: two accounts can share a card, and an account can lack one. */
export const keyOf = ({ cardId, accountId }: ShownCard): string => `${cardId}/${accountId}`;
