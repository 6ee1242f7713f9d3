/*
 * Shows the inviter the product and the invitee once more, and sends the invitation on
 * confirmation. sendInvite checks that the flow's state is complete, then runs the request behind
 * a loading page; success ends at the account list with a dialog. On failure, fail sends the
 * customer back to the page where the trouble can be mended: the name page for an expired lookup,
 * otherwise the code page. The prepared invitation is cleared only after a refusal or a success,
 * so a failed attempt can be repeated with the same data.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ExternalLink } from '../../../core/content/external-link';
import type { CallError } from '../../../core/errors/call-error';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { formatters } from '../../../core/helpers/formatters';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { injectSuccess } from '../../../core/store/outcome';
import { OtpActions } from '../../../data/security-code/otp.slice';
import { OtpService } from '../../../data/security-code/otp.service';
import { InvitationCreateErrorCode } from '../../../data/shared-accounts/invitation';
import { getInvitationSentDialog } from '../../../data/shared-accounts/invitation-helpers';
import { SharedAccountsActions } from '../../../data/shared-accounts/shared-accounts.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { AccountTypeWithImageComponent } from './account-type-with-image.component';
import { OtherHolderComponent } from './other-holder.component';
import { SharedAccountFlowService, wrongCodeMessage } from './shared-account-flow.service';

/** The last look before the invitation goes out. */
@Component({
  selector: 'page-shared-accounts-inviter-review',
  imports: [
    AccountTypeWithImageComponent,
    ActionPageComponent,
    ButtonComponent,
    LinkExternalComponent,
    OtherHolderComponent,
  ],
  template: `
    <zt-action-page
      headerTitle="Review invitation"
      actionText="Yes, send invite"
      (action)="sendInvite()"
    >
      <zt-account-type-with-image [productInfoData]="flow.product()" />
      <p>with</p>
      <mb-other-holder [name]="name()" [mobile]="mobile()" />
      <p zt-pre-action class="font-secondary">
        Make sure you have permission from {{ name() }} before continuing. If they'd like to know
        how we handle their personal information, you can access our
        <zt-link-external [linkHref]="privacyPolicy">Privacy Policy</zt-link-external>
      </p>
      <zt-button zt-post-action isSecondary (buttonClick)="decline()">No thanks</zt-button>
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
export class SharedAccountsInviterReviewPage {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly otpService = inject(OtpService);
  protected readonly flow = inject(SharedAccountFlowService);

  protected readonly privacyPolicy = ExternalLink.privacyPolicy;
  private readonly customerId = this.store.selectSignal(clientStorageSelectors.selectCustomerId);
  protected readonly name = computed(() => this.flow.sharing().inviteeName ?? '');
  /**
   * Formatted for display only. The request doesn't contain the number; it refers to the invitee
   * by inviteeLookupId.
   */
  protected readonly mobile = computed(() =>
    formatters.mobileNumberFormatter(this.flow.sharing().inviteeMobile ?? ''),
  );

  /**
   * Nothing has been sent yet, so saying no only means leaving and clearing. The navigation is
   * awaited first, because the name and number on this page are read live from the state that the
   * reset clears.
   */
  protected async decline(): Promise<void> {
    await this.openAccounts();
    this.store.dispatch(SharedAccountsActions.resetCreateInvitation());
  }

  protected sendInvite(): void {
    // Taken out once, so that the request and the later dialog speak of the same invitee and
    // account type even if the state changes in between.
    const { accountType, inviteeLookupId, inviteeName } = this.flow.sharing();
    const customerId = this.customerId();
    // All four values are required, and an empty string counts as missing. The check comes before
    // the loading page opens, so the dialog appears right here and no step back is needed. It also
    // narrows the types for the payload below.
    if (!accountType || !customerId || !inviteeLookupId || !inviteeName) {
      void this.dialogService.show(DefaultErrorDialog);
      return;
    }
    void this.routingService.navigateToLoading({
      loadingText: 'Sending invite...',
      // The opening answers are spread last, so they would replace a value above if they had a key
      // of the same name.
      load: () =>
        this.successOf(
          SharedAccountsActions.createInvitation({
            payload: {
              accountType,
              customerId,
              inviteeLookupId,
              inviteeName,
              ...this.flow.openingAnswers(),
            },
          }),
          SharedAccountsActions.createInvitationSuccess,
          SharedAccountsActions.createInvitationError,
        ),
      // The account list is opened before the dialog, so the dialog lies over it. The reset waits
      // until show has resolved.
      loadedAction: async () => {
        this.flow.track('Invitation sent');
        await this.openAccounts();
        await this.dialogService.show(getInvitationSentDialog(inviteeName, accountType));
        this.store.dispatch(SharedAccountsActions.resetCreateInvitation());
      },
      errorAction: (error) => this.fail((error as CallError).code),
    });
  }

  /**
   * Where the customer lands depends on the code: lookupExpired leads to the name page, otpInvalid
   * to an emptied code field with its own message, and any other code back with the general
   * message.
   */
  private async fail(code: string): Promise<void> {
    this.flow.track('Try again - shared spend account');
    if (code === InvitationCreateErrorCode.lookupExpired) {
      // The name page looks the invitee up again.
      await this.routingService.navigateBackToPageInHistory(PageKey.SharedAccountsInviteeNamePage);
      // Shown after the navigation, so that it opens over the name page, where pressing the button
      // starts a new validation.
      await this.dialogService.show(DefaultErrorDialog);
      return;
    }
    const isWrongCode = code === InvitationCreateErrorCode.otpInvalid;
    if (isWrongCode) {
      // The code page fills its field from the stored code on entry, so the refused code must be
      // gone before the navigation below. After other errors the stored code stays and appears in
      // the field again.
      this.store.dispatch(OtpActions.setOtpTokenCode({ payload: '' }));
    }
    await this.otpService.navigateBackAndPresentErrorDialog(
      isWrongCode ? wrongCodeMessage : (DefaultErrorDialog.message ?? ''),
    );
  }

  private openAccounts(): Promise<boolean> {
    return this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });
  }
}
