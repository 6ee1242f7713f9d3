import { ScheduledFrequency } from '../../core/model/dates';
import { isRecurringSchedule } from '../payments/schedule-date-helpers';
import { scheduledPaymentHelpers } from './scheduled-payment-helpers';
import { scheduledPaymentRequestBuilders } from './scheduled-payment-request-builders';
import type { ScheduledPaymentRequest, ScheduledTransfer } from './scheduled-transfer';

const terms = ['amount', 'transferDate', 'frequency', 'numberOfTransfers', 'endDate'] as const;

/** Whether a payment leaves as the request would have it. */
export function hasTermsOf(payment: ScheduledTransfer, request: ScheduledPaymentRequest): boolean {
  // The bank may list a single payment as one daily payment.
  const isRecurring = isRecurringSchedule(payment.frequency, payment.numberOfTransfers);
  const once = { frequency: ScheduledFrequency.Never, numberOfTransfers: null, endDate: null };
  const held = scheduledPaymentRequestBuilders.cleanScheduledRequest({
    amount: payment.transferAmount,
    ...scheduledPaymentHelpers.toScheduledOptions(payment),
    ...(!isRecurring && once),
  });
  return terms.every((term) => held[term] === request[term]);
}

/** Whether it says what the request says. */
export function hasTextsOf(
  { description, transferReference }: ScheduledTransfer,
  request: ScheduledPaymentRequest,
): boolean {
  const { updatedDescription } = scheduledPaymentHelpers.splitDescriptionAndReference(
    description,
    transferReference,
  );
  return (
    (updatedDescription || undefined) === request.description &&
    (transferReference || undefined) === request.endToEndId
  );
}

/** Whether it goes to the payee of the request. */
export const isFor = (
  { billerCode, customerReferenceNumber, transferAccountNumber }: ScheduledTransfer,
  request: Pick<ScheduledPaymentRequest, 'billerCode' | 'billerCrn' | 'toAccountNumber'>,
): boolean =>
  request.billerCode
    ? billerCode === request.billerCode && customerReferenceNumber === request.billerCrn
    : transferAccountNumber === request.toAccountNumber;
