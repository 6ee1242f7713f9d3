/*
 * Shows an invited customer who invites them and to what, and lets them accept, decline or leave
 * the matter open. Accepting only starts the security code and the opening questions; the request
 * that accepts is sent by the accept page at their end. Declining sends its request from here,
 * after a dialog has asked whether to block the inviter as well. Both work on the invitation
 * selected in the flow's state, which cancelling and a successful refusal reset.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import type { CallError } from '../../../core/errors/call-error';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { ProductId } from '../../../data/products/product';
import { InvitationAction } from '../../../data/shared-accounts/invitation';
import { isInvitationOver } from '../../../data/shared-accounts/invitation-helpers';
import { SharedAccountsActions } from '../../../data/shared-accounts/shared-accounts.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { AccountOpeningService } from '../account-opening/account-opening.service';
import { AccountTypeWithImageComponent } from './account-type-with-image.component';
import { DeclineSharedAccountInvitationDialogComponent } from './decline-invitation-dialog.component';
import { OtherHolderComponent } from './other-holder.component';
import { SharedAccountFlowService } from './shared-account-flow.service';

/** Who invites the customer, and to what. */
@Component({
  selector: 'page-shared-accounts-invitee-review',
  imports: [
    AccountTypeWithImageComponent,
    ActionPageComponent,
    ButtonComponent,
    OtherHolderComponent,
  ],
  template: `
    <zt-action-page
      theme="v2"
      heading="You've received an invitation from"
      actionText="Continue"
      hideBackButton
      showCancelButton
      (action)="accept()"
      (cancelEvent)="cancel()"
    >
      @if (invitation()?.inviterName; as name) {
        <mb-other-holder [name]="name" />
      }
      <p>to open a</p>
      <zt-account-type-with-image [productInfoData]="flow.product()" />
      <zt-button zt-post-action isSecondary (buttonClick)="askToDecline()">
        Decline invitation
      </zt-button>
    </zt-action-page>
  `,
  styles: `
    p {
      margin-block: var(--zt-space-5);
      color: var(--zt-text-secondary);
      text-align: center;
    }
  `,
})
export class SharedAccountsInviteeReviewPage {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly accountOpening = inject(AccountOpeningService);
  protected readonly flow = inject(SharedAccountFlowService);

  /**
   * May be empty, which is why its readers in the template and in the methods use optional
   * chaining.
   */
  protected readonly invitation = computed(() => this.flow.sharing().selectedInvitation);

  /**
   * Drops only the selection and steps back. No status is sent, so this is not a refusal.
   */
  protected cancel(): void {
    this.store.dispatch(SharedAccountsActions.resetSelectedInvitation());
    void this.routingService.navigateBackward();
  }

  /** The code comes first, then the questions. */
  protected accept(): void {
    // This state has to survive the code page. It is merged with the path of the first question
    // page, and the code page takes path out again and hands the rest on, so the questions still
    // learn that the flow is shared and where to go at the end.
    const state = {
      isSharedAccountFlow: true,
      navigateForwardPage: PageKey.SharedAccountsAcceptInvitationPage,
    };
    this.accountOpening.startQuestions(state, (path) =>
      this.flow.askForCode('accept-shared-account', { ...state, path }),
    );
  }

  protected async askToDecline(): Promise<void> {
    // The || turns an empty name into undefined too, so the dialog gets either a real name or
    // none.
    const inviterName = this.invitation()?.inviterName || undefined;
    await this.dialogService.show(
      { dialogComponent: DeclineSharedAccountInvitationDialogComponent, inviterName },
      {
        // The answer is compared with undefined, not tested for truth, because false is an answer
        // as well: { blockInviter: false } declines without blocking, { blockInviter: true }
        // declines and blocks. Closing the dialog without data leaves the invitation as it is.
        didDismiss: ({ data }) => {
          const answer = data as { blockInviter?: boolean } | undefined;
          if (answer?.blockInviter !== undefined) {
            this.decline(answer.blockInviter);
          }
        },
      },
    );
  }

  private decline(blockInviter: boolean): void {
    const invitationId = this.invitation()?.invitationId ?? '';
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      // Uses the same three actions as accepting does; the status in the payload makes it a
      // refusal, and blockInviter travels in the same request.
      load: () =>
        this.successOf(
          SharedAccountsActions.updateSharedAccountsInvitationStatus({
            payload: { blockInviter, invitationId, status: InvitationAction.reject },
          }),
          SharedAccountsActions.updateSharedAccountsInvitationStatusSuccess,
          SharedAccountsActions.updateSharedAccountsInvitationStatusError,
        ),
      // Tracking comes before the reset, while the selection is still in place. Blocking sends two
      // events, first 'blocked' and then 'declined', whereas a plain refusal sends only the
      // second.
      loadedAction: () => {
        // The analytics know no shared Bills account.
        if (this.flow.product()?.id !== ProductId.Bills) {
          if (blockInviter) {
            this.flow.track('blocked');
          }
          this.flow.track('declined');
        }
        this.store.dispatch(SharedAccountsActions.resetSelectedInvitation());
        return this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });
      },
      errorAction: async (error) => {
        // Leaves the loading page first, so that the dialog opens over the invitation.
        await this.routingService.navigateBackward();
        await this.dialogService.show(DefaultErrorDialog, {
          // If the code says that the invitation is over, there is nothing left to answer here and
          // closing the dialog opens the account list. With other codes the customer stays and can
          // choose again.
          didDismiss: () =>
            isInvitationOver((error as CallError).code) &&
            void this.routingService.navigateForward(PageKey.AccountListPage, {
              routeAsRoot: true,
            }),
        });
      },
    });
  }
}
