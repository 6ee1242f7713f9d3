import type { Contact } from '../contacts/contact';
import type {
  AccountValidationErrorCode,
  CustomerAccountType,
  MatchResult,
  PayIdType,
} from './payments';

/** What the bank answers to a payment, and to the question what became of it. */
export interface PaymentReply {
  /** The id that the payment was sent with. */
  paymentId?: string;
  /** Absent or "Settled" when it is done; anything else means that it is on its way. */
  status?: string;
  receiptNumber?: string;
  /** The customer's payees, after a payment that saved one of them. */
  contacts?: Contact[];
}

/** What the bank answers to a payment that is to leave later. */
export interface ScheduledPaymentReply {
  accountId?: string;
  amount?: number;
  contacts?: Contact[];
  numberOfTransfers?: number;
  paymentNumber?: string;
  receiptNumber?: string;
  transferId?: string;
}

/** The branch behind a BSB. It is sent back whole with a payment. */
export interface BsbLookupReply {
  /** The real-time services that the branch takes; none when it takes only direct entry. */
  services?: string[];
}

export interface PayIdLookupReply {
  name: string;
  servicer?: string;
  services?: string[];
  type: PayIdType;
  value: string;
}

export interface BillerLookupReply {
  billerName: string;
  /** The reference changes with every bill. */
  variableCrn?: boolean;
}

/** How the account name that the customer typed compares with the account. */
export interface AccountValidationReply {
  matchResult: MatchResult;
  nppReachable: boolean;
  supportingOsko: boolean;
  /** With every result but "ERROR", as the next. */
  customerAccountType?: CustomerAccountType;
  /** The account's name, as far as the bank may show it. */
  displayAccountName?: string;
  /** With "ERROR" only. */
  errorCode?: AccountValidationErrorCode;
}
