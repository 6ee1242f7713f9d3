import {
  addMonths,
  differenceInDays,
  endOfMonth,
  format,
  isAfter,
  isWithinInterval,
  parseISO,
  startOfMonth,
  subMonths,
} from 'date-fns';
import type { CardConfirmation } from '../customer/customer-preferences';
import type { Card } from './card';

// When a card is renewed before it expires. Dates are days in the device's time zone.

type CardDates = Partial<
  Pick<Card, 'cardId' | 'expiryDate' | 'previousExpiryDate' | 'lastProductionDate' | 'toBeReissued'>
>;

/** Cards that expired up to then were sent out another way. */
const cardReissueCutOverDate = '2024-10-31';
/** The day of the month on which the new cards are produced. */
const productionDay = 15;
/** Days that the post may take. */
const postDays = 20;

export const dayPart = (date: string): string => date.split('T')[0];

/** An answer counts for the card as it was then: after a renewal the question comes again. */
export function isConfirmed(
  { cardId, expiryDate }: Pick<CardDates, 'cardId' | 'expiryDate'>,
  confirmations: readonly CardConfirmation[] = [],
): boolean {
  return confirmations.some((known) => known.cardId === cardId && known.expiryDate === expiryDate);
}

/** A new card is about to be sent, and nobody has confirmed where to. */
export function isExpiringNextMonthAndToBeReissued(
  { expiryDate, toBeReissued }: CardDates,
  needToConfirmMailingAddress: boolean,
): boolean {
  if (!expiryDate || !toBeReissued || !needToConfirmMailingAddress) {
    return false;
  }
  const today = new Date();
  const lastDayOfNextMonth = format(endOfMonth(addMonths(today, 1)), 'yyyy-MM-dd');
  return today.getDate() < productionDay && dayPart(expiryDate) === lastDayOfNextMonth;
}

/** The card is hardly used, so no new one comes unless the customer asks. */
export function isExpiringNextMonthAndNotToBeReissued(
  { expiryDate, toBeReissued }: CardDates,
  confirmedNotNeeded: boolean,
): boolean {
  if (!expiryDate || toBeReissued !== false || confirmedNotNeeded) {
    return false;
  }
  const expiry = parseISO(dayPart(expiryDate));
  return isWithinInterval(new Date(), {
    start: startOfMonth(subMonths(expiry, 1)),
    end: endOfMonth(expiry),
  });
}

export function hasBeenRecentlyReissued(card: CardDates): boolean {
  return (
    isReissued(card) &&
    differenceInDays(new Date(), parseISO(dayPart(card.lastProductionDate))) < postDays &&
    isAfter(parseISO(card.previousExpiryDate), new Date())
  );
}

export function cardShouldHaveArrived(card: CardDates, confirmedReceived: boolean): boolean {
  return (
    isReissued(card) &&
    differenceInDays(new Date(), parseISO(card.lastProductionDate)) > postDays &&
    card.previousExpiryDate > cardReissueCutOverDate &&
    !confirmedReceived
  );
}

export const checkCardShouldHaveArrived = (
  card: CardDates,
  received?: readonly CardConfirmation[],
): boolean => cardShouldHaveArrived(card, isConfirmed(card, received));

/** Whether to ask if the customer needs a new card. */
export const checkCardNotNeededConfirmations = (
  card: CardDates,
  notNeeded?: readonly CardConfirmation[],
): boolean => isExpiringNextMonthAndNotToBeReissued(card, isConfirmed(card, notNeeded));

function isReissued(
  card: CardDates,
): card is CardDates &
  Required<Pick<CardDates, 'expiryDate' | 'previousExpiryDate' | 'lastProductionDate'>> {
  const { expiryDate, previousExpiryDate, lastProductionDate, toBeReissued } = card;
  return Boolean(
    expiryDate &&
    previousExpiryDate &&
    lastProductionDate &&
    toBeReissued &&
    dayPart(expiryDate) !== previousExpiryDate,
  );
}
