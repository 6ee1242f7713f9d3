/*
 * Holds the rules and dialog texts for invitations to share an account: which status follows an
 * action, which invitations still count as pending, what an error code means, and what the
 * customer reads after sending or accepting.
 */
import type { DialogData } from '../../core/overlays/dialog-data';
import { plainTextToHtml } from '../../core/helpers/plain-text';
import { AccountType } from '../accounts/accounts';
import {
  Invitation,
  InvitationAction,
  InvitationCreateErrorCode,
  InvitationStatus,
  InvitationUpdateErrorCode,
} from './invitation';

const statusAfter: Record<InvitationAction, InvitationStatus> = {
  [InvitationAction.accept]: InvitationStatus.accepted,
  [InvitationAction.cancel]: InvitationStatus.cancelled,
  [InvitationAction.reject]: InvitationStatus.rejected,
};

/**
 * The fallback matters for a value outside the enum at run time, which leaves the invitation open.
 */
export const getInvitationStatusForAction = (action: InvitationAction): InvitationStatus =>
  statusAfter[action] ?? InvitationStatus.open;

/** An accepted one counts until its account is there. */
export function isPendingInvitation({ status, expiry }: Invitation): boolean {
  // Without an expiry it is not pending, and neither is one that expires at this very moment. An
  // unreadable date compares as false. The time is that of the device's clock.
  return (
    (status === InvitationStatus.open || status === InvitationStatus.accepted) &&
    !!expiry &&
    new Date(expiry) > new Date()
  );
}

export const getPendingInvitations = (invitations: readonly Invitation[]): Invitation[] =>
  invitations.filter(isPendingInvitation);

/** It was withdrawn or answered, or has lapsed: another try would fare no better. */
export const isInvitationOver = (code: string): boolean =>
  code === InvitationUpdateErrorCode.invitationNotOpen ||
  code === InvitationUpdateErrorCode.invitationExpired;

export const isInviteeCustomerNotFound = (code: string | null): boolean =>
  code === InvitationCreateErrorCode.inviteeCustomerNotFound;

export function getInvitationAcceptedDialog({ inviterName }: Invitation): DialogData {
  // `||` also replaces an empty name. The name is converted before it becomes part of the message.
  const name = plainTextToHtml(inviterName || 'this person');
  return {
    title: 'Invitation accepted',
    message: `It may take a few moments for your account to appear. We've let ${name} know you've accepted their invite.`,
    buttons: [{ text: 'OK' }],
  };
}

export function getInvitationSentDialog(inviteeName: string, accountType: AccountType): DialogData {
  // Every type but savings mentions the card. The text starts with a space and has no full stop,
  // as it is inserted before the one that ends the sentence.
  const card =
    accountType === AccountType.Savings
      ? ''
      : " and you'll see your digital card in the cards section of the app";
  return {
    icon: 'email',
    iconWithoutOutline: true,
    title: `We've emailed ${inviteeName} with your invitation`,
    message: `Once they accept, your account will be opened${card}.`,
  };
}
