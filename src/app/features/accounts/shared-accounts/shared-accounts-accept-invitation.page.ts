/*
 * Shows an invited customer the shared product and, on the button, accepts the selected invitation
 * through the store. openAccount hands navigateToLoading the request together with one follow-up
 * for success and one for failure, and fail then sorts the error code into a wrong security code,
 * a reached account limit, or the rest. Invitation, product and opening answers come from
 * SharedAccountFlowService; the page itself holds only limitError. That message takes the place of
 * the terms in the template and disables the button at the same time.
 */
import { Component, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import type { CallError } from '../../../core/errors/call-error';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { AccountType } from '../../../data/accounts/accounts';
import { ProductVariant } from '../../../data/products/product';
import { getDuplicateProductMessage } from '../../../data/products/product-helpers';
import {
  type Invitation,
  InvitationAction,
  InvitationCreateErrorCode,
  InvitationUpdateErrorCode,
} from '../../../data/shared-accounts/invitation';
import {
  getInvitationAcceptedDialog,
  isInvitationOver,
} from '../../../data/shared-accounts/invitation-helpers';
import { SharedAccountsActions } from '../../../data/shared-accounts/shared-accounts.slice';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { SharedAccountFlowService, wrongCodeMessage } from './shared-account-flow.service';
import { SharedProductComponent } from './shared-product.component';

/** Opens the account for both. */
@Component({
  selector: 'page-shared-accounts-accept-invitation',
  imports: [ActionPageComponent, InfoBoxComponent, LinkExternalComponent, SharedProductComponent],
  template: `
    @if (flow.product(); as product) {
      <zt-action-page
        actionText="Open account"
        [heading]="product.jointName"
        [actionButtonDisabled]="!!limitError()"
        (action)="openAccount()"
      >
        <mb-shared-product [product]="product" />
        <div zt-pre-action>
          @if (limitError(); as error) {
            <zt-info-box [message]="error" />
          } @else if (product.termsUrl) {
            <p>
              By continuing, you agree to our
              <zt-link-external [linkHref]="product.termsUrl">General terms</zt-link-external>
            </p>
          }
        </div>
      </zt-action-page>
    }
  `,
  styles: `
    p {
      margin-bottom: var(--zt-space-4);
      color: var(--zt-text-secondary);
      font: var(--zt-font-secondary);
      text-align: center;
    }
  `,
})
export class SharedAccountsAcceptInvitationPage {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  protected readonly flow = inject(SharedAccountFlowService);

  /** The customer has as many accounts of the kind as anybody may have. */
  protected readonly limitError = signal('');

  /**
   * The invitation is read once, before the loading page opens, and the callbacks work on that
   * constant. The success dialog and the limit message therefore don't depend on what the store
   * holds by then. With no invitation selected, the tap does nothing.
   */
  protected openAccount(): void {
    const invitation = this.flow.sharing().selectedInvitation;
    if (!invitation) {
      return;
    }
    void this.routingService.navigateToLoading({
      loadingText: 'Opening shared account...',
      // The outcome is told by the pair of success and error actions. The answers are spread last,
      // so a key called invitationId or status among them would win over the two set here.
      load: () =>
        this.successOf(
          SharedAccountsActions.updateSharedAccountsInvitationStatus({
            payload: {
              invitationId: invitation.invitationId,
              status: InvitationAction.accept,
              ...this.flow.openingAnswers(),
            },
          }),
          SharedAccountsActions.updateSharedAccountsInvitationStatusSuccess,
          SharedAccountsActions.updateSharedAccountsInvitationStatusError,
        ),
      // The account list becomes the root first, so the dialog opens over it and there is no way
      // back to this page. The selection is reset last, once show has resolved.
      loadedAction: async () => {
        this.flow.track('accepted/created');
        await this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });
        await this.dialogService.show(getInvitationAcceptedDialog(invitation));
        this.store.dispatch(SharedAccountsActions.resetSelectedInvitation());
      },
      errorAction: (error) => this.fail((error as CallError).code, invitation),
    });
  }

  /**
   * Steps back from the loading page before anything else, so that the dialogs and the limit
   * message appear on this page. A code that matches neither of the two named cases gets the
   * general error dialog.
   */
  private async fail(code: string, { accountType }: Invitation): Promise<void> {
    await this.routingService.navigateBackward();
    if (code === InvitationCreateErrorCode.otpInvalid) {
      // The questions are answered: from the code the way leads straight back here.
      await this.dialogService.show(
        { ...DefaultErrorDialog, message: wrongCodeMessage },
        {
          didDismiss: () =>
            void this.flow.askForCodeAgain('accept-shared-account', {
              path: PageKey.SharedAccountsAcceptInvitationPage,
            }),
        },
      );
    } else if (code !== InvitationUpdateErrorCode.accountLimitReached) {
      // Only when isInvitationOver holds for the code does closing the dialog lead to the account
      // list. Otherwise the customer stays here and can press the button again.
      await this.dialogService.show(DefaultErrorDialog, {
        didDismiss: () =>
          isInvitationOver(code) &&
          void this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true }),
      });
    } else {
      // The kind of account comes from the invitation that was sent, not from the displayed
      // product. Nothing in this class clears the signal again, so the button stays disabled while
      // this page instance lives.
      this.limitError.set(getDuplicateProductMessage(accountType, ProductVariant.Shared));
      if (accountType === AccountType.Savings) {
        this.flow.track('account threshold reached invitee');
      }
    }
  }
}
