import type { ErrorText } from '../../../core/errors/error-code-message';
import type { ScheduledFrequency } from '../../../core/model/dates';
import type { Account } from '../../../data/accounts/account';
import type { Contact } from '../../../data/contacts/contact';
import type { PaymentOutcome } from '../../../data/payments/payment-outcome';
import type {
  AccountValidationReply,
  BillerLookupReply,
  BsbLookupReply,
  PayIdLookupReply,
  PaymentReply,
  ScheduledPaymentReply,
} from '../../../data/payments/payment-replies';
import type {
  InternalOrExternal,
  PayIdType,
  SettlementSystem,
} from '../../../data/payments/payments';
import type { StepUpOtp } from '../../../data/security-code/step-up.service';
import type { ValidatedReceiptData } from '../receipt/validated-receipt-data';

export const SendMoneyStage = {
  From: 'from',
  To: 'to',
  Amount: 'amount',
  Review: 'review',
  /** The reference of a biller who has another one with every bill. */
  VariableReference: 'variableReference',
  /** A payee who was entered in this flow. */
  ReviewNewContact: 'reviewNewContact',
  /** A payee with whom the flow began, looked up anew. */
  ReviewResolvedContact: 'reviewResolvedContact',
  Receipt: 'receipt',
} as const;
export type SendMoneyStage = (typeof SendMoneyStage)[keyof typeof SendMoneyStage];

/** The requests that move money. */
export type PaymentOperation =
  | 'createImmediateExternalPayment'
  | 'validateImmediateExternalPayment'
  | 'createScheduledExternalPayment'
  | 'validateScheduledExternalPayment'
  | 'createImmediateBpay'
  | 'createScheduledBpay'
  | 'createImmediateInternalTransfer'
  | 'createScheduledInternalTransfer';
export type Lookup = 'lookupBsb' | 'lookupBpayBiller' | 'lookupPayId';

export type StatusMessage = string | ErrorText | null;
type Statuses<Name extends string> = Record<`${Name}ErrorCode`, string | null> &
  Record<`${Name}ErrorMessage`, StatusMessage> &
  Record<`${Name}Loading` | `${Name}Success`, boolean>;

/** The four fields that tell how an operation or a look-up stands. */
function stage<Name extends string>(
  name: Name,
  loading: boolean,
  success: boolean,
  errorCode: string | null = null,
  errorMessage: StatusMessage = null,
): Statuses<Name> {
  return {
    [`${name}ErrorCode`]: errorCode,
    [`${name}ErrorMessage`]: errorMessage,
    [`${name}Loading`]: loading,
    [`${name}Success`]: success,
  } as Statuses<Name>;
}
export const idle = <Name extends string>(name: Name) => stage(name, false, false);
export const running = <Name extends string>(name: Name) => stage(name, true, false);
export const succeeded = <Name extends string>(name: Name) => stage(name, false, true);
export const failed = <Name extends string>(name: Name, code: string, message: StatusMessage) =>
  stage(name, false, false, code, message);

export const initialOperationStatuses: Statuses<PaymentOperation> = {
  ...idle('createImmediateExternalPayment'),
  ...idle('validateImmediateExternalPayment'),
  ...idle('createScheduledExternalPayment'),
  ...idle('validateScheduledExternalPayment'),
  ...idle('createImmediateBpay'),
  ...idle('createScheduledBpay'),
  ...idle('createImmediateInternalTransfer'),
  ...idle('createScheduledInternalTransfer'),
};

export interface BsbLookupDetails {
  bsb: string;
  /** With the name comparison only. */
  accountName?: string;
  accountNumber?: string;
}

/** What the bank was asked about a payee, and told. One of the three kinds is filled. */
export const initialLookupState = {
  lookupBsbDetails: null as BsbLookupDetails | null,
  lookupBsbResponse: null as BsbLookupReply | AccountValidationReply | null,
  ...idle('lookupBsb'),
  lookupBpayBillerDetails: null as string | null,
  lookupBpayBillerResponse: null as BillerLookupReply | null,
  ...idle('lookupBpayBiller'),
  lookupPayIdDetails: null as { payId: string; type: PayIdType } | null,
  lookupPayIdResponse: null as PayIdLookupReply | null,
  ...idle('lookupPayId'),
};

export type PayeeLookup = typeof initialLookupState;

/** Entered and looked up here. Not paid until the customer says that it is the right one. */
export interface NewPayee {
  contact: Contact;
  lookup: PayeeLookup;
  /** The number of a bill that changes with every bill. */
  reference: string | null;
}

export const noSchedule = {
  isScheduled: false,
  scheduledTransferDate: null as string | null,
  scheduledFrequency: null as ScheduledFrequency | null,
  scheduledEndDate: null as string | null,
  scheduledNumberOfTransfers: null as number | null,
};

export const initialSendMoneyState = {
  internalOrExternal: null as InternalOrExternal | null,
  fromInternalAccount: null as Account | null,
  toInternalAccount: null as Account | null,
  toExternalContact: null as Contact | null,
  newPayee: null as NewPayee | null,
  /** Entered in this flow, not picked from the address book. */
  isNewContact: false,
  addNewContactToAddressBook: false,
  amount: null as number | null,
  description: null as string | null,
  /** For the payee; to a biller without a number of its own, the number of the bill. */
  reference: null as string | null,
  ...noSchedule,
  otp: null as StepUpOtp | null,
  sendMoneyRequestId: null as string | null,
  /** How the last try ended, whatever its texts say. */
  paymentStatus: null as PaymentOutcome['status'] | null,
  paymentReceipt: null as (PaymentReply & ScheduledPaymentReply) | null,
  validatedReceiptData: null as ValidatedReceiptData | null,
  ...initialLookupState,
  ...initialOperationStatuses,
};
export type SendMoneyState = typeof initialSendMoneyState;

/** The payment as it stands, from which its requests are built. */
export type SendMoneyDetails = SendMoneyState & { settlementSystem: SettlementSystem | null };

/** The request behind a prepared payment: it decides which progress the pages follow. */
export function operationOf({
  internalOrExternal,
  isScheduled,
  otp,
  isBpay,
}: Pick<SendMoneyState, 'internalOrExternal' | 'isScheduled' | 'otp'> & {
  isBpay: boolean;
}): PaymentOperation | null {
  if (!internalOrExternal) {
    return null;
  }
  if (internalOrExternal === 'INTERNAL') {
    return isScheduled ? 'createScheduledInternalTransfer' : 'createImmediateInternalTransfer';
  }
  if (isBpay) {
    return isScheduled ? 'createScheduledBpay' : 'createImmediateBpay';
  }
  if (otp) {
    return isScheduled ? 'validateScheduledExternalPayment' : 'validateImmediateExternalPayment';
  }
  return isScheduled ? 'createScheduledExternalPayment' : 'createImmediateExternalPayment';
}
