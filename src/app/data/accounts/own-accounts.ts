import type { AccountType } from './accounts';

/** What the bank is told to open an account. */
export interface NewAccountRequest {
  customerId: string | null;
  userId: string | null;
  /** The customer's name for it. */
  label: string;
  type: AccountType;
  /** The bank opens one account for each id, however often it is asked. */
  requestId: string;
  /** Ids of the reference data. */
  sourceOfFunds?: ReferenceId[];
  incomingExpectedAccountActivityId: ReferenceId | null;
  outgoingExpectedAccountActivityId: ReferenceId | null;
}

export type ReferenceId = string | number;

/** What the customer expects to come in and go out each month. */
export interface AccountActivity {
  moneyIn: ReferenceId;
  moneyOut: ReferenceId;
}

export interface CreatedAccount {
  accountId: string;
  type: AccountType;
}

export interface AccountRename {
  accountId: string;
  nickName: string;
}

export interface AccountClosing {
  accountId: string;
  /** Receives what is left in the account. */
  accountIdToTransferOutstandingBalance?: string | null;
}

/** Why the bank does not close an account. */
export const CloseAccountErrorCode = {
  ACCOUNT_OVERDRAWN: 'ACCOUNT_OVERDRAWN',
  ACCOUNT_HAS_PENDING_TRANSACTIONS: 'ACCOUNT_HAS_PENDING_TRANSACTIONS',
  CALL_CONTACT_CENTRE: 'CALL_CONTACT_CENTRE',
} as const;
