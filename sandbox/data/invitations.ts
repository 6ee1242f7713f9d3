import type { Invitation } from '../../src/app/data/shared-accounts/invitation.ts';
import { at } from './days.ts';
import { idOf } from './ids.ts';

/** An invitation as the bank holds it: each side sees it with a role of its own. */
export interface HeldInvitation extends Omit<Invitation, 'role' | 'expiry'> {
  expiry: string;
  /** User names; missing for people who are none of this bank's customers. */
  inviter?: string;
  invitee?: string;
  /** When the account of an accepted invitation is there. */
  readyAt?: number;
}

const received = (
  number: number,
  invitee: string,
  accountType: Invitation['accountType'],
  inviterName: string,
  daysLeft = 12,
): HeldInvitation => ({
  invitationId: idOf(`invitation ${number}`),
  accountType,
  status: 'OPEN',
  inviterName,
  inviteeName: invitee.split('.')[0]!,
  expiry: at(-daysLeft, '10:00'),
  invitee,
});

export const seedInvitations = (): HeldInvitation[] => [
  received(1, 'sam.okafor', 'TRANSACTION', 'José Moreau'),
  received(2, 'sam.okafor', 'SAVINGS', 'Priya <b>Nair</b>'),
  received(3, 'sam.okafor', 'BILLS', 'Jordan Lee'),
  received(4, 'sam.okafor', 'SAVINGS', 'Robin Late', -1),
  {
    ...received(5, 'Dan Whitfield', 'TRANSACTION', 'Riley'),
    inviter: 'riley.chen',
    invitee: undefined,
    inviteeName: 'Dan Whitfield',
  },
];
