import type { AccountType } from '../accounts/accounts';

/** One customer asks another to hold an account together. */
export interface Invitation {
  invitationId: string;
  accountType: AccountType;
  status: InvitationStatus;
  /** Of this customer. */
  role: InvitationRole;
  inviterName: string;
  /** As the inviter typed it. */
  inviteeName: string;
  /** ISO time from which the invitation lapses. */
  expiry?: string;
}

export const InvitationStatus = {
  open: 'OPEN',
  cancelled: 'CANCELLED',
  accepted: 'ACCEPTED',
  rejected: 'REJECTED',
  completed: 'COMPLETED',
} as const;
export type InvitationStatus = (typeof InvitationStatus)[keyof typeof InvitationStatus];

export const InvitationAction = { accept: 'ACCEPT', cancel: 'CANCEL', reject: 'REJECT' } as const;
export type InvitationAction = (typeof InvitationAction)[keyof typeof InvitationAction];

export const InvitationRole = { inviter: 'INVITER', invitee: 'INVITEE' } as const;
export type InvitationRole = (typeof InvitationRole)[keyof typeof InvitationRole];

/** Why an invitation could not be accepted, declined or cancelled. */
export const InvitationUpdateErrorCode = {
  invitationNotOpen: 'INVITATION-NOT-OPEN',
  invitationExpired: 'INVITATION-EXPIRED',
  accountLimitReached: 'ACCOUNT-LIMIT-REACHED',
} as const;

/** Why the invitee was not found, or the invitation not sent. */
export const InvitationCreateErrorCode = {
  inviteeCustomerNotFound: 'INVITEE-CUSTOMER-NOT-FOUND',
  invitationAlreadyExists: 'INVITATION-ALREADY-EXISTS',
  lookupExpired: 'LOOKUP-EXPIRED',
  accountLimitReached: 'ACCOUNT-LIMIT-REACHED',
  customerBlocked: 'CUSTOMER-BLOCKED',
  otpInvalid: 'SHARED_ACCOUNT-INVALID_OTP',
} as const;

/** What the bank must know before it opens an account, and the security code that confirms it. */
interface OpeningAnswers {
  otpToken: string;
  otpUuid: string;
  sourceOfFunds: unknown[];
  incomingExpectedAccountActivityId: string | number | null;
  outgoingExpectedAccountActivityId: string | number | null;
}

export interface InvitationRequest extends OpeningAnswers {
  accountType: AccountType;
  /** Of the inviter. */
  customerId: string;
  inviteeLookupId: string;
  inviteeName: string;
}

export type InvitationUpdateRequest = { invitationId: string } & (
  | ({ status: typeof InvitationAction.accept } & OpeningAnswers)
  | { status: typeof InvitationAction.cancel }
  | { status: typeof InvitationAction.reject; blockInviter: boolean }
);
