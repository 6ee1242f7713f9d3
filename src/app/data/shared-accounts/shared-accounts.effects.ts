/*
 * Runs the calls behind the shared-accounts actions and turns their outcome into further actions.
 * The list in the store serves as the memory of what was known before: it tells whether an
 * invitation has just been completed, and whether one in a fresh list is new. When the answer to a
 * creation or an update doesn't settle the matter, the list is asked, so a change that went
 * through can still be reported as done.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { map, mergeMap, Observable, switchMap } from 'rxjs';
import { orAsk } from '../../core/errors/or-ask';
import { htmlToPlainText } from '../../core/helpers/plain-text';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { AccountsActions } from '../accounts/accounts.actions';
import { CardsActions } from '../cards/cards.actions';
import {
  type Invitation,
  InvitationAction,
  InvitationRequest,
  InvitationRole,
  InvitationStatus,
  InvitationUpdateRequest,
} from './invitation';
import { getInvitationStatusForAction, isPendingInvitation } from './invitation-helpers';
import { SharedAccountService } from './shared-account.service';
import { SharedAccountsActions, sharedAccountsSlice } from './shared-accounts.slice';

/** Somebody was waited for, and is no longer: there may be an account, and a card with it. */
const hasEnded = (before: readonly Invitation[], now: readonly Invitation[]) =>
  before
    .filter(isPendingInvitation)
    .some(({ invitationId }) =>
      now.some(
        (invitation) =>
          invitation.invitationId === invitationId &&
          invitation.status === InvitationStatus.completed,
      ),
    );
const loadSharedAccount = () => [
  AccountsActions.getInternalAccounts({ forceRefresh: true }),
  CardsActions.getCards(),
];

@Service()
export class SharedAccountsEffects {
  private readonly sharedAccountService = inject(SharedAccountService);
  private readonly invitations = inject(Store).selectSignal(sharedAccountsSlice.selectInvitations);
  /**
   * An empty list in the store can mean no invitations or none read yet; this flag tells the two
   * apart.
   */
  private readonly isListKnown = inject(Store).selectSignal(
    sharedAccountsSlice.selectInvitationsGotten,
  );

  readonly getInvitations$ = callEffect(
    SharedAccountsActions.getInvitations,
    switchMap,
    () => this.sharedAccountService.getInvitations(),
    {
      // The store still holds the previous list here, because the reducer gets the new one only
      // with the action returned. So i1, ACCEPTED before and COMPLETED in the payload, also
      // reloads accounts and cards; on a first load there is nothing to compare.
      success: (payload) => [
        SharedAccountsActions.getInvitationsSuccess({ payload }),
        ...(hasEnded(this.invitations(), payload) ? loadSharedAccount() : []),
      ],
      failure: (payload) => SharedAccountsActions.getInvitationsErrors({ payload }),
      outdatedBy: [
        SharedAccountsActions.createInvitationSuccess,
        SharedAccountsActions.updateSharedAccountsInvitationStatusSuccess,
      ],
    },
  );

  /** At the end of the inviter's road: an invitation can be out though nobody heard so. */
  readonly reload$ = createEffect(() =>
    inject(Actions).pipe(
      ofType(SharedAccountsActions.resetCreateInvitation),
      map(() => SharedAccountsActions.getInvitations()),
    ),
  );

  /**
   * A newer number replaces a lookup still under way, so a late answer can't set the lookup id of
   * the earlier number.
   */
  readonly validateInvitation$ = callEffect(
    SharedAccountsActions.validateInvitation,
    switchMap,
    ({ payload }) => this.sharedAccountService.validateInvitation(payload),
    {
      success: (payload) => SharedAccountsActions.validateInvitationSuccess({ payload }),
      failure: (payload) => SharedAccountsActions.validateInvitationError({ payload }),
    },
  );

  readonly createInvitation$ = callEffect(
    SharedAccountsActions.createInvitation,
    ignoreRepeats,
    ({ payload }) => this.create(payload),
    {
      success: () => SharedAccountsActions.createInvitationSuccess(),
      failure: (payload) => SharedAccountsActions.createInvitationError({ payload }),
    },
  );

  /**
   * mergeMap lets updates of several invitations run side by side; switchMap would drop the first
   * answer when the second update starts.
   */
  readonly updateInvitationStatus$ = callEffect(
    SharedAccountsActions.updateSharedAccountsInvitationStatus,
    mergeMap,
    ({ payload }) => this.updateStatus(payload),
    {
      success: (_, { payload: { invitationId, status } }) => {
        const newStatus = getInvitationStatusForAction(status);
        return SharedAccountsActions.updateSharedAccountsInvitationStatusSuccess({
          invitationId,
          newStatus,
        });
      },
      failure: (payload) =>
        SharedAccountsActions.updateSharedAccountsInvitationStatusError({ payload }),
      // The check in updateStatus looks at a list without storing it, so after a failure the list
      // is read again for the store.
      reload: () => SharedAccountsActions.getInvitations(),
    },
  );

  /**
   * The bank may have made the invitation though its answer was lost. The list is then searched
   * for one that is new, pending, sent by this customer, and of the same account type and name.
   */
  private create(request: InvitationRequest): Observable<unknown> {
    // Taken before the request goes out: if i1 is known and the later list has i1 and i2, only i2
    // can be the new one.
    const known = this.invitations().map(({ invitationId }) => invitationId);
    // The names in the list have been cleaned by getInvitations, so the typed one needs the same
    // step before they are compared.
    const inviteeName = htmlToPlainText(request.inviteeName);
    return this.sharedAccountService.createInvitation(request).pipe(
      orAsk(
        this.sharedAccountService.getInvitations(),
        (invitations) =>
          invitations.some(
            (invitation) =>
              !known.includes(invitation.invitationId) &&
              isPendingInvitation(invitation) && // an earlier one to the same person may have ended
              invitation.role === InvitationRole.inviter &&
              invitation.accountType === request.accountType &&
              invitation.inviteeName === inviteeName,
          ),
        // Without the list an earlier one would pass for this one, and a wrong code for a right one.
        { evenIfRefused: this.isListKnown() },
      ),
    );
  }

  private updateStatus(request: InvitationUpdateRequest): Observable<unknown> {
    // The statuses that prove the change went through. An accepted invitation may already be
    // COMPLETED when the list is read, so accept has two.
    const done = [getInvitationStatusForAction(request.status)];
    if (request.status === InvitationAction.accept) {
      done.push(InvitationStatus.completed);
    }
    // Another phone may have declined it and blocked nobody: the list doesn't tell.
    const blocks = request.status === InvitationAction.reject && request.blockInviter;
    return this.sharedAccountService
      .updateInviteStatus(request)
      .pipe(
        orAsk(
          this.sharedAccountService.getInvitations(),
          (invitations) =>
            invitations.some(
              ({ invitationId, status }) =>
                invitationId === request.invitationId && done.includes(status),
            ),
          { evenIfRefused: !blocks },
        ),
      );
  }
}
