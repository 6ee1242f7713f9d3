/*
 * Translates between the bank's record of a scheduled payment and what the app edits, shows and
 * sends. For an edit, `toScheduledOptions` and `splitDescriptionAndReference` take the record
 * apart, and `buildEditScheduledPaymentRequest` puts the edited parts together again. These
 * functions are pure and keep no state. The slice imports this module at run time, so the import
 * from the slice has to stay type-only, or the two would load each other in a circle.
 */
import { ScheduledFrequency } from '../../core/model/dates';
import { ScheduledTransactionType, SettlementSystem } from '../payments/payments';
import type { EditScheduledPaymentPayload } from './edit-scheduled-payment.slice';
import { scheduledPaymentRequestBuilders } from './scheduled-payment-request-builders';
import type { ScheduledRecurringOptions, ScheduledTransfer } from './scheduled-transfer';

/** The bank names a day with a time behind it, which no time zone may turn into another day. */
export const dayOf = (date: string | null | undefined): string | null => date?.slice(0, 10) || null;

/** How texts name a scheduled payment. */
export const getScheduledKindWord = ({
  transactionType,
}: Pick<ScheduledTransfer, 'transactionType'>): 'transfer' | 'payment' =>
  transactionType === ScheduledTransactionType.InternalTransfer ? 'transfer' : 'payment';

/** What the bank writes where the customer wrote nothing. */
const defaultNarrations = ['internet ext transfer', 'internet transfer'];

/**
 * Compared exactly, upper and lower case included, unlike the account type in
 * `isHomeLoanRepayment`.
 */
const repaymentDescriptions = ['Schedule Payment Auto Transfer', 'P&I repayments'];

/**
 * The Record type makes the compiler ask for an entry whenever a transaction type is added. A
 * value from outside the enum can still turn up at run time, and the lookup then gives null.
 */
const settlementSystems: Record<ScheduledTransactionType, SettlementSystem> = {
  [ScheduledTransactionType.Bpay]: SettlementSystem.BPay,
  [ScheduledTransactionType.ExternalPayment]: SettlementSystem.NPP,
  [ScheduledTransactionType.InternalTransfer]: SettlementSystem.DE,
  [ScheduledTransactionType.InternalInstitution]: SettlementSystem.DE,
};

/**
 * None of these uses `this`, so they can be destructured and called on their own.
 */
export const scheduledPaymentHelpers = {
  /** With the whole schedule, since the bank clears what it doesn't get. */
  buildEditScheduledPaymentRequest(
    accountId: string,
    amount: number,
    description: string | null | undefined,
    reference: string | null | undefined,
    { transferDate, endDate, frequency, numberOfTransfers }: ScheduledRecurringOptions,
    transferId: string,
  ): EditScheduledPaymentPayload {
    // Picks the terms by name, which leaves `isFrequencySelected` out of the request: it serves
    // the form alone.
    const schedule = { endDate, frequency, numberOfTransfers, transferDate };
    // The reference travels as `endToEndId`. Empty parts and terms that exclude each other are
    // left to `cleanScheduledRequest`: given a count of 6 and an end date, the count is sent.
    const request = { amount, description, endToEndId: reference, ...schedule };
    return {
      accountId,
      transferId,
      request: scheduledPaymentRequestBuilders.cleanScheduledRequest(request),
    };
  },

  getScheduledPayeeLabel(payment: ScheduledTransfer): string | null {
    switch (payment.transactionType) {
      case ScheduledTransactionType.Bpay:
        return payment.billerShortName ?? null;
      case ScheduledTransactionType.InternalTransfer:
        return payment.internalToAccountLabel ?? null;
      // Takes external payments and any other type, so a new type shows `toDescription` until it
      // gets a case of its own.
      default:
        return payment.toDescription ?? null;
    }
  },

  getSettlementSystemForScheduledType: (type: ScheduledTransactionType): SettlementSystem | null =>
    settlementSystems[type] ?? null,

  /** The bank sets the terms of these. */
  isHomeLoanRepayment: ({ description, transferAccountType }: ScheduledTransfer): boolean =>
    transferAccountType?.toLowerCase() === 'homeloan' &&
    repaymentDescriptions.includes(description ?? ''),

  /** The customer's own words: neither the bank's, nor the reference twice. */
  splitDescriptionAndReference(
    description: string | null | undefined,
    reference: string | null | undefined,
  ): { updatedDescription: string | null; updatedReference: string | null } {
    // With one of them missing there is nothing to compare, so even a default text such as
    // Internet Transfer is kept. An empty string passes through as it is; `hasTextsOf` allows for
    // that.
    if (!description || !reference) {
      return { updatedDescription: description ?? null, updatedReference: reference ?? null };
    }
    // The whole text has to match, and entries in `defaultNarrations` must be lower case to be
    // found.
    const isDefault = defaultNarrations.includes(description.toLowerCase());
    // The two checks are independent. INV 7 for June with the reference INV 7 keeps the
    // description and drops the reference; Rent with INV 7 keeps both.
    return {
      updatedDescription: isDefault ? null : description,
      updatedReference: description.startsWith(reference) ? null : reference,
    };
  },

  toScheduledOptions(payment: ScheduledTransfer): ScheduledRecurringOptions {
    // `||` also turns an empty frequency into Never, so `isFrequencySelected` is false for it.
    const frequency = payment.frequency || ScheduledFrequency.Never;
    // Days lose their time: 2026-10-04T00:00:00 becomes 2026-10-04, and a missing date becomes
    // null. Count and end date may both be set here, as the bank lists them.
    return {
      transferDate: dayOf(payment.nextTransferDate),
      frequency,
      isFrequencySelected: frequency !== ScheduledFrequency.Never,
      numberOfTransfers: payment.numberOfTransfers ?? null,
      endDate: dayOf(payment.transferExpiryDate),
    };
  },
};
