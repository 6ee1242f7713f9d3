/*
 * Turns the calls about shared-account invitations into requests through ApiClient: read the list,
 * find an invitee by mobile number, send an invitation, answer one. Nothing is kept here; the
 * effects put the results into the store.
 */
import { inject, Service } from '@angular/core';
import { map, Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { formatters } from '../../core/helpers/formatters';
import { htmlToPlainText } from '../../core/helpers/plain-text';
import type { Invitation, InvitationRequest, InvitationUpdateRequest } from './invitation';

@Service()
export class SharedAccountService {
  private readonly api = inject(ApiClient);

  /** Each customer chose the names that the other one reads, so mark-up is taken out of them. */
  getInvitations(): Observable<Invitation[]> {
    return this.api
      .getList<Invitation>('shared-accounts/invitation', {}, { mayBeEmpty: true })
      .pipe(
        map((invitations) =>
          invitations.map((invitation) => ({
            ...invitation,
            inviteeName: htmlToPlainText(invitation.inviteeName ?? ''),
            inviterName: htmlToPlainText(invitation.inviterName ?? ''),
          })),
        ),
      );
  }

  /**
   * The number is formatted first and then encoded, since it becomes one segment of the path: a
   * plus sign would go out as %2B.
   */
  validateInvitation(mobile: string): Observable<{ inviteeLookupId: string }> {
    const number = encodeURIComponent(formatters.formatMobileNumber(mobile));
    return this.api.get(`shared-accounts/invitee/${number}`);
  }

  /**
   * The reply may be empty, so callers can rely on nothing but the call's success.
   */
  createInvitation(request: InvitationRequest): Observable<unknown> {
    return this.api.post('shared-accounts/invitation', request, { mayBeEmpty: true });
  }

  updateInviteStatus(request: InvitationUpdateRequest): Observable<unknown> {
    return this.api.post('shared-accounts/invitation/update', request, { mayBeEmpty: true });
  }
}
