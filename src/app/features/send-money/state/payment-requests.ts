/*
 * Builds the request bodies for payments and transfers from the details that the customer has
 * gathered. Every builder reads its mandatory fields through the required helpers, which throw at
 * once, so an incomplete payment stops before there is anything to send. The create builders wrap
 * the body in an envelope with the paying account and request id; the validate builders return the
 * body itself, with the security code added. Optional fields pass through given, which leaves out
 * the empty ones. Payee fields depend on the network and the contact type.
 */
import { ScheduledFrequency } from '../../../core/model/dates';
import type { Account } from '../../../data/accounts/account';
import { ownBankId } from '../../../data/accounts/accounts';
import type { BillerPayee, Contact, DomesticPayee } from '../../../data/contacts/contact';
import { cleanDirectEntryText } from '../../../data/payments/payment-helpers';
import { ContactType, SettlementSystem } from '../../../data/payments/payments';
import type {
  AuditRecord,
  BpayRequest,
  PaymentRequest,
  ValidatePaymentRequest,
  ValidateScheduledPaymentRequest,
} from '../../../data/payments/payment-requests';
import type { ScheduledPaymentRequest } from '../../../data/scheduled-payments/scheduled-transfer';
import type { StepUpOtp } from '../../../data/security-code/step-up.service';
import type { SendMoneyDetails } from './send-money-state';

/** What an operation of the store takes. */
export interface PaymentEnvelope<Request = unknown> {
  /**
   * Travels beside the body, as most bodies here don't set the paying account themselves; the
   * immediate internal transfer also puts its id in fromAccountId.
   */
  fromInternalAccount: Account;
  paymentRequestId: string;
  request: Request;
}

const currency = 'AUD';
const transferDescription = 'Internal transfer';

/** A payment that lacks something is never sent: each of these gives the field or raises an error. */
const required = {
  // Zero, negative amounts, NaN and null all become null here and raise the error.
  amount({ amount }: SendMoneyDetails): number {
    return present(amount && amount > 0 ? amount : null, 'Positive amount is required');
  },
  fromInternalAccount: ({ fromInternalAccount }: SendMoneyDetails): Account =>
    present(fromInternalAccount, 'From internal account is required'),
  toInternalAccount: ({ toInternalAccount }: SendMoneyDetails): Account =>
    present(toInternalAccount, 'To internal account is required'),
  // Needs at least one payment method, and the first one is what the payment uses. The && hands
  // back the contact, not the method.
  toExternalContact: ({ toExternalContact }: SendMoneyDetails): Contact =>
    present(
      toExternalContact?.paymentMethods?.[0] && toExternalContact,
      'toExternalContact is required',
    ),
  // The CRN saved with the biller wins; the typed reference serves only when that is empty. With
  // no saved CRN and the reference 1234, the payment goes out with CRN 1234.
  biller({ reference, toExternalContact }: SendMoneyDetails): BillerPayee & { bpayCrn: string } {
    const biller = toExternalContact?.paymentMethods?.[0]?.biller;
    const bpayCrn = biller?.bpayCrn || reference;
    return present(
      biller && bpayCrn && { ...biller, bpayCrn },
      'toExternalContact biller is required',
    );
  },
  // All three parts must be filled, so an account without a name raises the error too. The empty
  // object lets a payee without domestic details reach that check.
  bsbAccount({ toExternalContact }: SendMoneyDetails) {
    const { accountBsb, accountName, accountNumber } =
      toExternalContact?.paymentMethods?.[0]?.domestic ?? ({} as Partial<DomesticPayee>);
    return present(
      accountBsb && accountName && accountNumber && { accountBsb, accountName, accountNumber },
      'toExternalContact is missing BSB + Account data',
    );
  },
  requestId: ({ sendMoneyRequestId }: SendMoneyDetails): string =>
    present(sendMoneyRequestId, 'sendMoneyRequestId required'),
  scheduledTransferDate: ({ scheduledTransferDate }: SendMoneyDetails): string =>
    present(scheduledTransferDate, 'Scheduled transfer date is required'),
  lookupBsbResponse: ({ lookupBsbResponse }: SendMoneyDetails) =>
    present(lookupBsbResponse, 'lookupBsbResponse is required'),
  lookupPayIdResponse: ({ lookupPayIdResponse }: SendMoneyDetails) =>
    present(lookupPayIdResponse, 'lookupPayIdResponse is required'),
  otp: ({ otp }: SendMoneyDetails): StepUpOtp => present(otp, 'OTP is required'),
};

/**
 * Rejects every falsy value, so it can't serve a field for which 0, false or an empty string is a
 * valid answer.
 */
function present<Value>(
  value: Value,
  message: string,
): Exclude<NonNullable<Value>, '' | 0 | false> {
  if (!value) {
    throw new Error(message);
  }
  return value as Exclude<NonNullable<Value>, '' | 0 | false>;
}

export function buildCreateImmediateExternalPayment(
  details: SendMoneyDetails,
  audit: AuditRecord,
): PaymentEnvelope<PaymentRequest> {
  // Spread after the audit record, the payment's own fields win if a name occurs in both.
  const common = {
    ...audit,
    amount: required.amount(details),
    currency,
    paymentRequestId: required.requestId(details),
  };
  const fromInternalAccount = required.fromInternalAccount(details);
  // The real-time network gets the texts as typed, with the reference as endToEndId. The other
  // branch can only be DE, since networkOf throws for anything else; there the texts are cleaned
  // first, and one that comes out empty is left out.
  const request =
    networkOf(details) === SettlementSystem.NPP
      ? {
          ...common,
          ...given({ description: details.description, endToEndId: details.reference }),
          ...realTimePayee(details),
        }
      : {
          ...common,
          ...given({
            description: cleanDirectEntryText(details.description),
            reference: cleanDirectEntryText(details.reference),
          }),
          ...bsbPayee(details),
        };
  return { fromInternalAccount, paymentRequestId: common.paymentRequestId, request };
}

/** The payment again with the security code. Its texts are cut for direct entry on either network. */
export function buildValidateImmediateExternalPayment(
  details: SendMoneyDetails,
  audit: AuditRecord,
): ValidatePaymentRequest {
  // An empty contact name also falls back to the name from the PayID look-up, which is why this is
  // || and not ??.
  const payeeAccountName =
    required.toExternalContact(details).name || details.lookupPayIdResponse?.name;
  // Built by the same payee helpers as the first request, so both name the payee in the same way.
  const payee =
    networkOf(details) === SettlementSystem.NPP ? realTimePayee(details) : bsbPayee(details);
  // The account and bank ids are part of the payment here, as no envelope carries the account.
  // savePayeeAsContact stays outside given, which would drop a false.
  return {
    otp: required.otp(details),
    payment: {
      ...audit,
      amount: required.amount(details),
      currency,
      ...given({
        description: cleanDirectEntryText(details.description),
        endToEndId: cleanDirectEntryText(details.reference),
      }),
      paymentRequestId: required.requestId(details),
      ...payee,
      accountId: required.fromInternalAccount(details).id,
      bankId: ownBankId,
    },
    savePayeeAsContact: details.addNewContactToAddressBook,
    ...given({ payeeAccountName }),
  };
}

/**
 * The request id appears in the envelope and again in the body; both come from the same field and
 * must stay equal.
 */
export function buildCreateImmediateBpay(details: SendMoneyDetails): PaymentEnvelope<BpayRequest> {
  const { bpayBillerCode, bpayCrn } = required.biller(details);
  return {
    fromInternalAccount: required.fromInternalAccount(details),
    paymentRequestId: required.requestId(details),
    request: {
      amount: required.amount(details),
      billerCode: bpayBillerCode,
      billerCrn: bpayCrn,
      ...given({ description: details.description }),
      requestId: required.requestId(details),
    },
  };
}

export function buildCreateScheduledBpay(
  details: SendMoneyDetails,
): PaymentEnvelope<ScheduledPaymentRequest> {
  // Fails before anything else is read if the first payment method has no biller or there is no
  // CRN.
  const { bpayBillerCode, bpayCrn } = required.biller(details);
  return {
    fromInternalAccount: required.fromInternalAccount(details),
    paymentRequestId: required.requestId(details),
    request: {
      amount: required.amount(details),
      billerCode: bpayBillerCode,
      billerCrn: bpayCrn,
      transferDate: required.scheduledTransferDate(details),
      ...given({ description: cleanDirectEntryText(details.description) }),
      ...repeatFields(details),
    },
  };
}

export function buildCreateScheduledExternalPayment(
  details: SendMoneyDetails,
): PaymentEnvelope<ScheduledPaymentRequest> {
  // Only a full BSB account can be scheduled here; a payee known just by PayID raises the error.
  const { accountBsb, accountName, accountNumber } = required.bsbAccount(details);
  return {
    fromInternalAccount: required.fromInternalAccount(details),
    paymentRequestId: required.requestId(details),
    request: {
      amount: required.amount(details),
      toAccountDescription: accountName,
      toAccountNumber: accountNumber,
      toBsb: accountBsb,
      transferDate: required.scheduledTransferDate(details),
      ...given({ endToEndId: details.reference }),
      ...repeatFields(details),
    },
  };
}

/**
 * Takes its body from the create builder, so a change to the scheduled fields reaches both
 * requests. The envelope around that body is dropped.
 */
export const buildValidateScheduledExternalPayment = (
  details: SendMoneyDetails,
): ValidateScheduledPaymentRequest => ({
  otp: required.otp(details),
  savePayeeAsContact: details.addNewContactToAddressBook,
  scheduledPayeeAccountName: required.toExternalContact(details).name,
  scheduledTransfer: buildCreateScheduledExternalPayment(details).request,
});

export function buildCreateImmediateInternalTransfer(
  details: SendMoneyDetails,
  audit: AuditRecord,
): PaymentEnvelope<PaymentRequest> {
  // The reference is drawn anew on each call, so building the same transfer twice gives two
  // references under one paymentRequestId.
  const fromInternalAccount = required.fromInternalAccount(details);
  return {
    fromInternalAccount,
    paymentRequestId: required.requestId(details),
    request: {
      ...audit,
      amount: required.amount(details),
      currency,
      description: details.description || transferDescription,
      fromAccountId: fromInternalAccount.id,
      paymentRequestId: required.requestId(details),
      reference: fiveDigits(),
      toAccountId: required.toInternalAccount(details).id,
    },
  };
}

/**
 * Names the receiving account by its number, where the immediate transfer uses its id.
 */
export function buildCreateScheduledInternalTransfer(
  details: SendMoneyDetails,
): PaymentEnvelope<ScheduledPaymentRequest> {
  return {
    fromInternalAccount: required.fromInternalAccount(details),
    paymentRequestId: required.requestId(details),
    request: {
      amount: required.amount(details),
      description: details.description || transferDescription,
      toAccountNumber: required.toInternalAccount(details).number,
      transferDate: required.scheduledTransferDate(details),
      ...repeatFields(details),
    },
  };
}

/**
 * A settlement system that is not set yet raises the error as well, so callers can treat the
 * result as one of two values.
 */
function networkOf({ settlementSystem }: SendMoneyDetails): SettlementSystem {
  if (settlementSystem !== SettlementSystem.NPP && settlementSystem !== SettlementSystem.DE) {
    throw new Error(
      `SettlementSystem type: ${settlementSystem} incompatible with CreateImmediateExternalPayment`,
    );
  }
  return settlementSystem;
}

/** A BSB account or a PayID; either goes back to the bank with what it answered to the look-up. */
function realTimePayee(details: SendMoneyDetails) {
  const { contactType } = required.toExternalContact(details);
  switch (contactType) {
    case ContactType.bsbAccount:
      // Sends the account fields and the look-up answer together; a PayID sends the answer alone.
      return { ...bsbPayee(details), resolved: required.lookupBsbResponse(details) };
    case ContactType.payId:
    case ContactType.payIdPhone:
      return { resolved: required.lookupPayIdResponse(details) };
    default:
      throw new Error(
        `ToExternalContact type: ${contactType} incompatible with CreateNppPaymentRequest`,
      );
  }
}

function bsbPayee(details: SendMoneyDetails) {
  const { contactType } = required.toExternalContact(details);
  if (contactType !== ContactType.bsbAccount) {
    throw new Error(
      `ToExternalContact type: ${contactType} incompatible with CreateExternalTransferRequest`,
    );
  }
  const { accountBsb, accountName, accountNumber } = required.bsbAccount(details);
  // Called only for its check: without a look-up answer the payment stops, though the answer
  // itself isn't part of the result.
  required.lookupBsbResponse(details);
  return { accountNumber, bsb: accountBsb, name: accountName };
}

/** With a number of payments the end date only informs. */
function repeatFields({
  scheduledEndDate,
  scheduledFrequency,
  scheduledNumberOfTransfers,
}: SendMoneyDetails): Partial<ScheduledPaymentRequest> {
  // Four weekly payments that end on 2025-04-22 go out as frequency Weekly and numberOfTransfers
  // 4, without endDate. A single payment has all three fields empty and adds nothing.
  return given({
    endDate: scheduledNumberOfTransfers ? null : scheduledEndDate,
    frequency: scheduledFrequency === ScheduledFrequency.Never ? null : scheduledFrequency,
    numberOfTransfers: scheduledNumberOfTransfers,
  });
}

/** Without the fields that are empty. */
function given<Fields extends object>(
  fields: Fields,
): { [Key in keyof Fields]?: NonNullable<Fields[Key]> } {
  // Drops 0 and false along with null, undefined and the empty string, so a field for which those
  // carry meaning must be set outside this helper.
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => value)) as never;
}

function fiveDigits(): string {
  // Takes the last decimal digit of each random byte: 7, 10, 255, 32 and 4 give 70524. As text it
  // keeps leading zeros, so the length is always five.
  return Array.from(crypto.getRandomValues(new Uint8Array(5)), (byte) => byte % 10).join('');
}
