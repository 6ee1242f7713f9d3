/*
 * Lets a customer find another by mobile number and invite them to share an account, and lets
 * either of the two answer. The lookup hands out an id, the invitation has to present it, and the
 * invitation then goes from OPEN to CANCELLED, REJECTED or ACCEPTED. An accepted one turns
 * COMPLETED when the list is read after the opening time. Invitations are held in the bank, but
 * lookups and blocks belong to the router that one call of the function builds.
 */
import { Hono } from 'hono';
import { randomUUID } from 'node:crypto';
import type {
  Invitation,
  InvitationRequest,
  InvitationUpdateRequest,
} from '../../src/app/data/shared-accounts/invitation.ts';
import { findCustomer } from '../data/customers.ts';
import type { Customer } from '../data/customers.ts';
import { at } from '../data/days.ts';
import type { HeldInvitation } from '../data/invitations.ts';
import { openAccount } from '../open-account.ts';
import { refuse } from '../replies.ts';
import type { Bank, BankEnv } from '../state.ts';
import { checkSecurityCode } from '../step-up.ts';

/** Mobile numbers that play a refusal of the lookup. */
const troubles: Record<string, string> = {
  '0400000901': 'INVITATION-ALREADY-EXISTS',
  '0400000902': 'ACCOUNT-LIMIT-REACHED',
  '0400000903': 'CUSTOMER-BLOCKED',
};
/** Is found, but the lookup has lapsed when the invitation is sent. */
const slowInvitee = '0400000904';

/** Milliseconds until the account of an accepted invitation is there. */
const openingTime = 3000;

export function sharedAccounts(bank: Bank): Hono<BankEnv> {
  // Customers found, by the id given to the app. Making an invitation removes the entry, so an id
  // is good for one invitation.
  const lookups = new Map<string, Customer>();
  // Pairs of usernames, the one who blocks first and the one who is blocked second. The lookup has
  // to build the string in the same order. A block works one way: whoever blocked can still invite
  // the other.
  const blocked = new Set<string>();

  const nameOf = ({ details }: Customer) => `${details.firstName} ${details.lastName}`;

  /** The account is there for both a moment after the yes. */
  function openWhenReady(invitation: HeldInvitation): void {
    // No timer runs, the change waits for the next reading of the list. Without a readyAt the
    // invitation completes at once.
    if (invitation.status === 'ACCEPTED' && (invitation.readyAt ?? 0) <= Date.now()) {
      invitation.status = 'COMPLETED';
    }
  }

  // Leaves out both usernames and readyAt, and tells the reader their own role instead.
  const asSeenBy = (username: string, held: HeldInvitation): Invitation => {
    const { invitationId, accountType, status, inviterName, inviteeName, expiry } = held;
    const role = held.inviter === username ? 'INVITER' : 'INVITEE';
    return { invitationId, accountType, status, role, inviterName, inviteeName, expiry };
  };

  return new Hono<BankEnv>()
    .get('/shared-accounts/invitation', (c) => {
      const { username } = c.var.customer;
      // Has to come before the mapping, because asSeenBy copies the status.
      bank.invitations.forEach(openWhenReady);
      return c.json(
        bank.invitations
          .filter(({ inviter, invitee }) => [inviter, invitee].includes(username))
          .map((invitation) => asSeenBy(username, invitation)),
      );
    })
    .get('/shared-accounts/invitee/:mobile', (c) => {
      // "+61 400 000 901" becomes "61400000901" and then "0400000901", the form in which the table
      // of troubles has its keys.
      const mobile = c.req.param('mobile').replace(/\D/g, '').replace(/^61/, '0');
      const inviteeLookupId = randomUUID();
      const invitee = findCustomer(bank.customers, mobile);
      const code =
        troubles[mobile] ??
        (invitee && blocked.has(`${invitee.username} ${c.var.customer.username}`)
          ? 'CUSTOMER-BLOCKED'
          : undefined);
      if (code) {
        return refuse(c, code, "This customer can't be invited.");
      }
      // The id is not stored, so an invitation sent with it ends in LOOKUP-EXPIRED. This stands
      // before the next check because the number need not belong to a customer.
      if (mobile === slowInvitee) {
        return c.json({ inviteeLookupId });
      }
      // Compares the objects themselves, so the customer of the request must be the very object
      // that bank.customers holds.
      if (!invitee || invitee === c.var.customer) {
        return refuse(c, 'INVITEE-CUSTOMER-NOT-FOUND', 'No customer has this number.');
      }
      lookups.set(inviteeLookupId, invitee);
      return c.json({ inviteeLookupId });
    })
    .post('/shared-accounts/invitation', async (c) => {
      const request = await c.req.json<InvitationRequest>();
      // Comes before the lookup is used up, so after a wrong code the same lookup id still works.
      if (checkSecurityCode(bank, request.otpUuid, request.otpToken) !== 'right') {
        return refuse(c, 'SHARED_ACCOUNT-INVALID_OTP', 'The security code is wrong.');
      }
      const invitee = lookups.get(request.inviteeLookupId);
      if (!invitee) {
        return refuse(c, 'LOOKUP-EXPIRED', 'Look the customer up again.');
      }
      lookups.delete(request.inviteeLookupId);
      const invitationId = randomUUID();
      bank.invitations.push({
        invitationId,
        accountType: request.accountType,
        status: 'OPEN',
        inviterName: nameOf(c.var.customer),
        inviteeName: request.inviteeName,
        expiry: at(-14, '23:59'),
        inviter: c.var.customer.username,
        invitee: invitee.username,
      });
      return c.json({ invitationId });
    })
    .post('/shared-accounts/invitation/update', async (c) => {
      const request = await c.req.json<InvitationUpdateRequest>();
      const { customer } = c.var;
      // Only the inviter can cancel and only the invitee can give another answer. For anybody else
      // nothing is found, and they get the same refusal as for a closed invitation.
      const invitation = bank.invitations.find(
        ({ invitationId, inviter, invitee }) =>
          invitationId === request.invitationId &&
          customer.username === (request.status === 'CANCEL' ? inviter : invitee),
      );
      if (invitation?.status !== 'OPEN') {
        return refuse(c, 'INVITATION-NOT-OPEN', 'The invitation is no longer open.');
      }
      if (new Date(invitation.expiry) < new Date()) {
        return refuse(c, 'INVITATION-EXPIRED', 'The invitation has lapsed.');
      }
      if (request.status === 'CANCEL') {
        invitation.status = 'CANCELLED';
        return c.json({});
      }
      if (request.status === 'REJECT') {
        invitation.status = 'REJECTED';
        if (request.blockInviter) {
          blocked.add(`${customer.username} ${invitation.inviter}`);
        }
        return c.json({});
      }
      // Whatever is neither CANCEL nor REJECT counts as a yes, and only a yes needs the security
      // code.
      if (checkSecurityCode(bank, request.otpUuid, request.otpToken) !== 'right') {
        return refuse(c, 'SHARED_ACCOUNT-INVALID_OTP', 'The security code is wrong.');
      }
      const inviter = bank.customers.find(({ username }) => username === invitation.inviter);
      const { accountType: type } = invitation;
      const hasOne = customer.accounts.some(
        (account) => account.type === type && account.isJointAccount,
      );
      // Joint savings accounts may be several, of any other type the accepting customer can hold
      // one. After this refusal the invitation stays OPEN.
      if (type !== 'SAVINGS' && hasOne) {
        return refuse(c, 'ACCOUNT-LIMIT-REACHED', 'There is such an account already.');
      }
      // The call is made right away. What waits for the opening time is the step from ACCEPTED to
      // COMPLETED.
      openAccount(type, inviter ? [inviter, customer] : [customer]);
      Object.assign(invitation, { status: 'ACCEPTED', readyAt: Date.now() + openingTime });
      return c.json({});
    });
}
