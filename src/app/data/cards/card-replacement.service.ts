/*
 * Works out from the bank's replacement orders whether a card is a new one, whether it is still on
 * its way or should have come, and what the tile about it says. The orders are first cut down by
 * age, to the recent or the older ones, and findRelevantReplacement then looks for one that
 * belongs to the card, with findSuccessor matching production dates to the order. Nothing is
 * stored here: orders and cards are handed in with each call, and apart from them the results
 * depend on today's date and, for the tile's text, on the platform in the app's metadata.
 */
import { inject, Service } from '@angular/core';
import {
  addDays,
  differenceInCalendarDays,
  differenceInDays,
  differenceInSeconds,
  format,
  isBefore,
  parseISO,
} from 'date-fns';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { AccountType } from '../accounts/accounts';
import type { CardConfirmation } from '../customer/customer-preferences';
import type { AvailableCard, Card, CardReplacement } from './card';
import { isPendingReplacement } from './card-helper';
import { dayPart } from './card-renewal';
import { CardStatusHelper } from './card-status-helper';
import { CardReplacementReason, CardReplacementStatus } from './cards';

/**
 * Inclusive: an order of 20 days ago still counts as recent, one of 21 days ago as older.
 */
const NEWLY_REISSUED_DAYS = 20;
/**
 * Exclusive: an order of 89 days ago still counts as older, one of 90 days ago is left out.
 */
const REISSUED_MAX_DAYS = 90;
const ESTIMATED_DELIVERY_DAYS = 14;

type Replacements = readonly CardReplacement[];
type Cards = readonly Card[];
/**
 * The id is null for an account that has no card. Such an entry matches no order, since a
 * successor that isn't found gives undefined, which is not equal to null.
 */
type ShownCard = Partial<Omit<AvailableCard, 'cardId'>> & { cardId: string | null };

/**
 * What the bank's records of replacements say about a card. They name the card that was replaced, not the
 * new one: that is found by the day on which it was produced.
 */
@Service()
export class CardReplacementService {
  private readonly appMetadataService = inject(AppMetadataService);

  /** The customer goes on with the damaged card until the new one has been produced. */
  isDamagedCardPending(card: ShownCard, replacements: Replacements): boolean {
    // A damaged card keeps its id, so the production date alone tells old from new: made before
    // the order means still waiting, made after it means done. If either date is missing the
    // comparison is false and the card is not pending.
    return replacements.some(
      ({ prevCardId, reason, status, dateLodged }) =>
        prevCardId === card.cardId &&
        reason === CardReplacementReason.damaged &&
        status !== CardReplacementStatus.FAILED &&
        isBefore(parseISO(card.lastProductionDate ?? ''), parseISO(dateLodged ?? '')),
    );
  }

  isCardPending(card: ShownCard, replacements: Replacements): boolean {
    return replacements.some(
      (replacement) => replacement.prevCardId === card.cardId && isPendingReplacement(replacement),
    );
  }

  hasBeenRecentlyReplaced(replacements: Replacements, cards: Cards, card: ShownCard): boolean {
    return (
      card.accountType !== AccountType.Bills && this.isCardReplacement(card, replacements, cards)
    );
  }

  cardReplacementShouldHaveArrived(
    replacements: Replacements = [],
    cards: Cards,
    card: ShownCard,
    received: readonly CardConfirmation[] = [],
  ): boolean {
    // The same search as for recent orders, but over those of 21 to 89 days ago. A card that the
    // customer has confirmed as received is left out, so the question stops once it is answered.
    return (
      card.accountType !== AccountType.Bills &&
      !received.some(({ cardId }) => cardId === card.cardId) &&
      findRelevantReplacement(older(replacements), cards, card) !== undefined
    );
  }

  /** The card is a new one that replaces another. */
  isCardReplacement(card: ShownCard, replacements: Replacements = [], cards: Cards = []): boolean {
    return findRelevantReplacement(recent(replacements), cards, card) !== undefined;
  }

  getCardReplacementReason(
    card: ShownCard,
    replacements: Replacements = [],
    cards: Cards = [],
  ): CardReplacementReason | undefined {
    return findRelevantReplacement(recent(replacements), cards, card)?.reason;
  }

  getCardReplacementCallOutTileTitle(card: ShownCard, replacements: Replacements = []): string {
    return this.isDamagedCardPending(card, replacements)
      ? 'Your card is being prepared!'
      : 'Your card is on the way!';
  }

  /** Mark-up: it may hold a line break. */
  getCardReplacementCallOutTileDescription(
    card: ShownCard,
    replacements: Replacements = [],
    cards: Cards,
  ): string {
    if (this.isDamagedCardPending(card, replacements)) {
      return 'This can take up to 24 hours. Use your current physical card and cards added to your digital wallet until the new one arrives.';
    }
    // A damaged card reaches this point only when it has been produced again, as the check above
    // returns while it is pending.
    const replacement = findRelevantReplacement(recent(replacements), cards, card);
    // For a reissued damaged card this finds the card itself, because the order names the same id.
    // If the replaced card is no longer in the list, the text stays empty.
    const oldCard = cards.find(({ cardId }) => cardId === replacement?.prevCardId);
    if (!replacement || !oldCard) {
      return '';
    }
    const { isIosNative, isAndroidNative } = this.appMetadataService.metadata;
    // Either card will do: a wallet that knows the old card counts as holding the new one, and the
    // text then says to use the wallet, not to add the card.
    const isInWallet = Boolean(card.panReferenceId || oldCard.panReferenceId);
    const arrival = getEstimatedArrivalDate(
      replacement.dateLodged || card.lastProductionDate || '',
    );
    const status = this.getStatusMessage(
      isIosNative && !isInWallet,
      isAndroidNative && Boolean(card.canBeAddedToGoogleWallet),
      replacement.reason,
    );
    return `Estimated arrival by ${arrival}<br/>${status}`;
  }

  getStatusMessage(
    addToApple: boolean,
    addToGoogle: boolean,
    reason?: CardReplacementReason,
  ): string {
    const { isIosNative, isAndroidNative } = this.appMetadataService.metadata;
    // Comes before the platform check, so a damaged card gets this text in a browser, too.
    if (reason === CardReplacementReason.damaged) {
      return 'Card details have updated here.';
    }
    if (!isIosNative && !isAndroidNative) {
      return '';
    }
    // One of the two platforms is certain here, so not being iOS means Android.
    const wallet = isIosNative ? 'Apple wallet' : 'Google wallet';
    return (isIosNative ? addToApple : addToGoogle)
      ? `Add your card to ${wallet} to spend in the meantime.`
      : `Use your ${wallet} to spend in the meantime.`;
  }
}

/** "Mar 17": when the post has brought a card that was ordered or produced then. */
export function getEstimatedArrivalDate(date: string): string {
  // The date must be a readable ISO text, as format throws on an invalid one. 2026-03-03 plus 14
  // days gives "Mar 17".
  return format(addDays(parseISO(date), ESTIMATED_DELIVERY_DAYS), 'MMM d');
}

const recent = (replacements: Replacements) =>
  replacements.filter((replacement) => daysSince(replacement) <= NEWLY_REISSUED_DAYS);

const older = (replacements: Replacements) =>
  replacements.filter((replacement) => {
    const days = daysSince(replacement);
    return days > NEWLY_REISSUED_DAYS && days < REISSUED_MAX_DAYS;
  });

/**
 * Counts whole days from the day of the order, without its time, so that the hour of ordering
 * doesn't move a card from one window to the other.
 */
const daysSince = ({ dateLodged = '' }: CardReplacement) =>
  differenceInDays(new Date(), parseISO(dayPart(dateLodged)));

function findRelevantReplacement(
  replacements: Replacements,
  cards: Cards,
  card: ShownCard,
): CardReplacement | undefined {
  // A card with a new id is found as the successor of an order. A damaged one comes back under its
  // old id, so the second search accepts a completed order that names the card itself, unless the
  // card is lost or stolen and thus the one given up.
  return (
    replacements.find((replacement) => findSuccessor(replacement, cards)?.cardId === card.cardId) ??
    replacements.find(
      ({ prevCardId, status, reason }) =>
        prevCardId === card.cardId &&
        status === CardReplacementStatus.COMPLETED &&
        reason === CardReplacementReason.damaged &&
        !CardStatusHelper.isCardReplacing(card.cardStatus),
    )
  );
}

/** The card that was produced next to the order, a day apart at most. Another account's card is no successor. */
function findSuccessor(
  { dateLodged, status, prevCardId }: CardReplacement,
  cards: Cards,
): Card | undefined {
  if (!dateLodged || status === CardReplacementStatus.FAILED) {
    return undefined;
  }
  // Stays empty if the old card is not in the list or has no accounts, and then the account filter
  // below lets cards of other accounts through.
  const accountIds = cards.find(({ cardId }) => cardId === prevCardId)?.accountIds ?? [];
  const day = parseISO(dayPart(dateLodged));
  // Uses the full times, while the filter below compares days only: several cards may pass the
  // filter, and this ranks them.
  const distance = ({ lastProductionDate = '' }: Card) =>
    Math.abs(differenceInSeconds(parseISO(lastProductionDate), parseISO(dateLodged)));
  // For an order of 10:00, cards made at 10:30 and 18:00 on that day both pass, and the first wins
  // with 1800 seconds against 28800. On a tie the one listed earlier stays. If none passes, the
  // result is undefined.
  return cards
    .filter((card) => !accountIds.length || card.accountIds.some((id) => accountIds.includes(id)))
    .filter(
      ({ lastProductionDate = '' }) =>
        Math.abs(differenceInCalendarDays(parseISO(dayPart(lastProductionDate)), day)) <= 1,
    )
    .reduce<Card | undefined>(
      (nearest, card) => (!nearest || distance(card) < distance(nearest) ? card : nearest),
      undefined,
    );
}
