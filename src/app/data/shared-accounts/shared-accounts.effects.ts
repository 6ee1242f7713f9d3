import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { catchError, exhaustMap, map, mergeMap, Observable, of, switchMap, throwError } from 'rxjs';
import { DefaultErrorDialog } from '../../core/errors/default-texts';
import { toCallError } from '../../core/errors/http-error-helpers';
import { htmlToPlainText } from '../../core/helpers/plain-text';
import { DialogService } from '../../core/overlays/dialog.service';
import { callEffect } from '../../core/store/call-effect';
import {
  Invitation,
  InvitationAction,
  InvitationRequest,
  InvitationRole,
  InvitationStatus,
  InvitationUpdateRequest,
} from './invitation';
import { getInvitationStatusForAction, isPendingInvitation } from './invitation-helpers';
import { SharedAccountService } from './shared-account.service';
import { SharedAccountsActions, sharedAccountsSlice } from './shared-accounts.slice';

@Service()
export class SharedAccountsEffects {
  private readonly sharedAccountService = inject(SharedAccountService);
  private readonly dialogService = inject(DialogService);
  private readonly invitations = inject(Store).selectSignal(sharedAccountsSlice.selectInvitations);

  readonly getInvitations$ = callEffect(
    SharedAccountsActions.getInvitations,
    switchMap,
    () => this.sharedAccountService.getInvitations(),
    {
      success: (payload) => SharedAccountsActions.getInvitationsSuccess({ payload }),
      failure: (payload) => SharedAccountsActions.getInvitationsErrors({ payload }),
    },
  );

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
    exhaustMap,
    ({ payload }) => this.create(payload),
    {
      success: () => SharedAccountsActions.createInvitationSuccess(),
      failure: (payload) => SharedAccountsActions.createInvitationError({ payload }),
    },
  );

  readonly updateInvitationStatus$ = callEffect(
    SharedAccountsActions.updateSharedAccountsInvitationStatus,
    mergeMap,
    ({ payload }) => this.updateStatus(payload),
    {
      success: (_, { payload: { invitationId, status } }) => {
        if (status === InvitationAction.cancel) {
          void this.dialogService.show({ message: 'Invite cancelled', withButtons: false });
        }
        const newStatus = getInvitationStatusForAction(status);
        return SharedAccountsActions.updateSharedAccountsInvitationStatusSuccess({
          invitationId,
          newStatus,
        });
      },
      failure: (payload, { payload: { status } }) => {
        if (status === InvitationAction.cancel) {
          void this.dialogService.show(DefaultErrorDialog);
        }
        return SharedAccountsActions.updateSharedAccountsInvitationStatusError({ payload });
      },
    },
  );

  private create(request: InvitationRequest): Observable<unknown> {
    const known = this.invitations().map(({ invitationId }) => invitationId);
    const inviteeName = htmlToPlainText(request.inviteeName);
    return this.orFindDone(
      this.sharedAccountService.createInvitation(request),
      (invitation) =>
        [
          !known.includes(invitation.invitationId),
          isPendingInvitation(invitation), // an earlier one to the same person may have ended
          invitation.role === InvitationRole.inviter,
          invitation.accountType === request.accountType,
          invitation.inviteeName === inviteeName,
        ].every(Boolean),
      // An earlier invitation could pass for one that was refused.
      (failed) => !toCallError(failed).code,
    );
  }

  private updateStatus(request: InvitationUpdateRequest): Observable<unknown> {
    const done = [getInvitationStatusForAction(request.status)];
    if (request.status === InvitationAction.accept) {
      done.push(InvitationStatus.completed);
    }
    return this.orFindDone(
      this.sharedAccountService.updateInviteStatus(request),
      ({ invitationId, status }) => invitationId === request.invitationId && done.includes(status),
    );
  }

  /**
   * A call has failed only if the bank's list does not show its work: its answer can get lost, and then the next try
   * is refused because the first was carried out.
   */
  private orFindDone(
    call: Observable<unknown>,
    isDone: (invitation: Invitation) => boolean,
    canBeDone: (failed: unknown) => boolean = () => true,
  ): Observable<unknown> {
    return call.pipe(
      catchError((failed: unknown) => {
        const failure = throwError(() => failed);
        return canBeDone(failed)
          ? this.sharedAccountService.getInvitations().pipe(
              map((invitations) => invitations.some(isDone)),
              catchError(() => of(false)),
              mergeMap((done) => (done ? of(null) : failure)),
            )
          : failure;
      }),
    );
  }
}
