import { TZDate } from '@date-fns/tz';
import { addDays, differenceInMinutes, isFuture, startOfDay } from 'date-fns';
import { calculateDifference } from '../../core/helpers/exact-arithmetic';
import { stringHelpers } from '../../core/helpers/string-helpers';
import type { PaymentLimitDetails, PaymentLimits, PaymentLimitsUpdate } from './payment-limits';

const { makePlural } = stringHelpers;

export function isTemporaryLimitActive({ temporaryLimit }: PaymentLimitDetails): boolean {
  return !!temporaryLimit?.expiryDate && isFuture(temporaryLimit.expiryDate);
}

/** The limit to show. What the bank sent may still name a temporary one that has ended since. */
export function getDailyLimit(details: PaymentLimitDetails): number {
  const hasEnded = !!details.temporaryLimit?.expiryDate && !isTemporaryLimitActive(details);
  return (hasEnded ? details.defaultLimit : details.currentEffectiveLimit).dailyAmount;
}

/** What can still be paid today, also under another limit than the one that holds. */
export function getRemainingDailyLimit(
  details: PaymentLimitDetails,
  limit = getDailyLimit(details),
): number {
  return Math.max(0, calculateDifference(details.currentDailyUsage, limit));
}

/** Midnight where the bank counts, whatever the phone's own time zone. */
export function getEndOfLimitDay(now = new Date()): Date {
  return startOfDay(addDays(new TZDate(now, 'Australia/Adelaide'), 1));
}

/** The time left until a moment: "26hrs 5mins". */
export function getRemainingTimeText(until: Date | string, from = new Date()): string {
  const total = Math.max(0, differenceInMinutes(until, from));
  const [hours, minutes] = [Math.floor(total / 60), total % 60];
  const hoursText = `${hours}${makePlural('hr', hours)}`;
  const minutesText = `${minutes}${makePlural('min', minutes)}`;
  if (!hours) {
    return minutesText;
  }
  return minutes ? `${hoursText} ${minutesText}` : hoursText;
}

/** Whether limits are as an update wanted them: the answer to it may have been lost. */
export function holdsUpdate(limits: PaymentLimits, update: PaymentLimitsUpdate): boolean {
  const wanted = update.externalTransferLimit ?? update.bpayLimit;
  const details = update.externalTransferLimit ? limits.externalTransfer : limits.bpay;
  const isTemporary = update.type === 'temporary';
  const limit = isTemporary ? details.temporaryLimit : details.defaultLimit;
  return isTemporaryLimitActive(details) === isTemporary && limit?.dailyAmount === wanted;
}
