/*
 * Decides whether a payment has to go out as a schedule and builds the payload that creates one.
 * Both builders merge the payment's own fields with those of the schedule and pass the result
 * through `cleanScheduledRequest`, so callers may hand over null for whatever the customer left
 * blank.
 */
import { format } from 'date-fns';
import { ApiDateFormat, ScheduledFrequency } from '../../core/model/dates';
import type { Account } from '../accounts/account';
import type { CreateScheduledPaymentPayload } from './scheduled-payments.actions';
import type { ScheduledPaymentRequest, ScheduledRecurringOptions } from './scheduled-transfer';

type Given<T> = { [Key in keyof T]?: T[Key] | null };
type Schedule = Given<ScheduledRecurringOptions> | null | undefined;

interface Payee {
  accountName?: string | null;
  accountNumber?: string | null;
  bsb?: string | null;
}

export const scheduledPaymentRequestBuilders = {
  /** Later than today, or repeating. A day that midnight has passed is not scheduled. */
  isScheduledPayment(options: Schedule): boolean {
    const { transferDate } = options ?? {};
    // Dates are compared as text, which works only while both have the year first and zero-padded
    // parts: "2026-03-02" > "2026-03-01".
    return !!transferDate && (transferDate > today() || repeats(options));
  },

  /** For what the customer was shown as scheduled: it can't begin on its day any more. */
  hasDayPassed(options: Schedule): boolean {
    const { transferDate } = options ?? {};
    // On 1 March a weekly schedule may still start that day, but a single payment dated 1 March is
    // already too late.
    return !!transferDate && (repeats(options) ? transferDate < today() : transferDate <= today());
  },

  /** Without what is empty; a count of payments stands for the end date. */
  cleanScheduledRequest,

  buildScheduledBpayRequest(
    amount: number,
    billerCode: string | null,
    billerCrn: string | null,
    description: string | null,
    endToEndId: string | null,
    options: Schedule,
    payingAccount: Pick<Account, 'id'>,
  ): CreateScheduledPaymentPayload {
    const payment = { amount, billerCode, billerCrn, description, endToEndId };
    return {
      accountId: payingAccount.id,
      request: cleanScheduledRequest({ ...payment, ...scheduleOf(options) }),
    };
  },

  buildScheduledExternalTransferRequest(
    amount: number,
    description: string | null,
    endToEndId: string | null,
    options: Schedule,
    payee: Payee,
    payingAccount: Pick<Account, 'id'>,
  ): CreateScheduledPaymentPayload {
    return {
      accountId: payingAccount.id,
      request: cleanScheduledRequest({
        amount,
        description,
        endToEndId,
        toAccountDescription: payee.accountName,
        toAccountNumber: payee.accountNumber,
        toBsb: payee.bsb,
        ...scheduleOf(options),
      }),
    };
  },
};

const today = () => format(new Date(), ApiDateFormat);

const repeats = (options: Schedule) =>
  !!options?.frequency && options.frequency !== ScheduledFrequency.Never;

function cleanScheduledRequest(request: Given<ScheduledPaymentRequest>): ScheduledPaymentRequest {
  // With a count of 3 the end date becomes null and is filtered out below. A count of 0 or null
  // lets it stand.
  const endDate = request.numberOfTransfers ? null : request.endDate;
  // Truthiness drops null, undefined, empty text and 0 alike.
  const given = Object.entries({ ...request, endDate }).filter(
    ([, value]) => value && value !== ScheduledFrequency.Never,
  );
  // The cast checks nothing: callers have to supply the amount.
  return Object.fromEntries(given) as unknown as ScheduledPaymentRequest;
}

/**
 * Picks four fields by name, so `isFrequencySelected` never reaches the request. Without options
 * all four are undefined and cleaning removes them.
 */
function scheduleOf(options: Schedule): Given<ScheduledPaymentRequest> {
  const { endDate, frequency, numberOfTransfers, transferDate } = options ?? {};
  return { endDate, frequency, numberOfTransfers, transferDate };
}
