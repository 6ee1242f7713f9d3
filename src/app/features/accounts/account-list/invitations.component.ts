/*
 * Shows the pending shared-account invitations as a list and acts on a tap. The store's
 * invitations become options through `toOption`, each carrying its invitation, so `open` gets the
 * whole object back from the list. From there a received invitation goes to `answer`, which puts
 * the product and the invitation in the store before it opens the review page, and a sent one goes
 * through an action sheet and a question to the cancelling request. With no invitations nothing is
 * rendered.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { injectOutcome } from '../../../core/store/outcome';
import { getProductInfo, productNames } from '../../../data/products/product-helpers';
import { ProductsActions, selectProducts } from '../../../data/products/products.slice';
import {
  type Invitation,
  InvitationAction,
  InvitationRole,
  InvitationStatus,
} from '../../../data/shared-accounts/invitation';
import {
  SharedAccountsActions,
  sharedAccountsSelectors,
} from '../../../data/shared-accounts/shared-accounts.slice';
import {
  type ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { showFeatureUnavailable } from '../../../design-system/foundation/dialog/show-feature-unavailable';

/**
 * The role is the customer's own: the invitee has received the invitation, and every other role
 * counts as having sent it.
 */
const isReceived = ({ role }: Invitation) => role === InvitationRole.invitee;

/**
 * The shared accounts that wait for somebody: those that the customer can answer come first, and among them the
 * last of the bank's list.
 */
@Component({
  selector: 'mb-invitations',
  imports: [ListOptionsComponent],
  template: `
    @if (options().length) {
      <zt-list-options
        arrowPosition="center"
        [listOptions]="options()"
        (optionSelected)="open($event.invitation)"
      />
    }
  `,
  styles: `
    zt-list-options {
      display: block;
      margin-top: var(--zt-space-3);
    }
  `,
})
export class InvitationsComponent {
  private readonly store = inject(Store);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly featureFlagService = inject(FeatureFlagService);

  private readonly outcomeOf = injectOutcome();

  private readonly products = this.store.selectSignal(selectProducts);
  private readonly invitations = this.store.selectSignal(
    sharedAccountsSelectors.selectPendingInvitations,
  );
  /**
   * The copy is needed because `reverse` and `sort` change an array in place, and this one belongs
   * to the store. `sort` is stable, so the reversed order survives within each group: received A,
   * sent B, received C becomes C, B, A and then C, A, B.
   */
  protected readonly options = computed(() =>
    [...this.invitations()]
      .reverse()
      .sort((a, b) => Number(isReceived(b)) - Number(isReceived(a)))
      .map(toOption),
  );

  /**
   * The order of the checks matters: the feature flag comes first, then the status, and the role
   * decides only for an invitation that is still open.
   */
  protected open(invitation: Invitation): void {
    if (!this.featureFlagService.isFeatureEnabled('sharedAccountsV2', true)) {
      void showFeatureUnavailable(this.dialogService);
    } else if (invitation.status !== InvitationStatus.open) {
      // The account is being prepared, so there is nothing left to answer or cancel and the tap
      // does nothing.
      return;
    } else if (isReceived(invitation)) {
      void this.answer(invitation);
    } else {
      void this.offerToCancel(invitation);
    }
  }

  /**
   * The review page gets its data through the store, so both dispatches have to come before the
   * navigation.
   */
  private async answer(invitation: Invitation): Promise<void> {
    const { accountType } = invitation;
    // Taken before any waiting, so that the check further down compares with the place where the
    // customer tapped.
    const isStillHere = this.whereabouts.note();
    if (!this.products().length) {
      // Their load after the log-in has failed.
      await this.outcomeOf(
        ProductsActions.getProducts(),
        ProductsActions.getProductsSuccess,
        ProductsActions.getProductsError,
      );
    }
    // Loading the products can take a while. A customer who has gone elsewhere meanwhile must not
    // be pulled to the review page or shown a dialog.
    if (!isStillHere()) {
      return;
    }
    // The signal is read afresh here, so it sees products that have just been loaded. The outcome
    // of the load isn't looked at: after a failure the list is still empty, no product is found,
    // and the dialog below tells the customer.
    const product = this.products().find(({ type }) => type === accountType);
    if (!product) {
      void showFeatureUnavailable(this.dialogService);
      return;
    }
    this.store.dispatch(
      ProductsActions.setSelectedProduct({
        payload: getProductInfo(accountType, this.products(), product.id),
      }),
    );
    this.store.dispatch(SharedAccountsActions.selectInvitation({ payload: invitation }));
    void this.routingService.navigateForward(PageKey.SharedAccountsInviteeReviewPage);
  }

  private async offerToCancel({ invitationId, inviteeName }: Invitation): Promise<void> {
    await this.actionSheetService.create({
      actionSheetId: 'cancel-invitation',
      title: `Waiting for ${inviteeName} to accept`,
      subTitles: ['Send a reminder to accept your invite'],
      items: [
        {
          text: 'Cancel invitation',
          value: 'cancel',
          // Nothing is cancelled yet at this point: the handler leads to a second question. `void`
          // drops the promise, so the sheet doesn't wait for the answer.
          handler: () => void this.confirmCancel(invitationId, inviteeName),
        },
      ],
    });
  }

  private async confirmCancel(invitationId: string, inviteeName: string): Promise<void> {
    const answer = await this.dialogService.query({
      type: 'none',
      title: 'Are you sure you want to cancel the invitation?',
      buttonsStacked: true,
      buttons: [{ text: 'Yes, cancel' }, { text: 'No, go back', secondary: true }],
    });
    // The answer is compared with the text of the button, so the two strings must be changed
    // together. Going back, or any other answer, leaves the invitation as it is.
    if (answer !== 'Yes, cancel') {
      return;
    }
    // The request is sent together with the two actions that can end it and the message for a
    // failure. The name goes through `plainTextToHtml` before it joins that message.
    const isCancelled = await this.whereabouts.carryOut(
      SharedAccountsActions.updateSharedAccountsInvitationStatus({
        payload: { invitationId, status: InvitationAction.cancel },
      }),
      SharedAccountsActions.updateSharedAccountsInvitationStatusSuccess,
      SharedAccountsActions.updateSharedAccountsInvitationStatusError,
      `We couldn't cancel your invitation to ${plainTextToHtml(inviteeName)}.`,
    );
    if (isCancelled) {
      await this.dialogService.show({ message: 'Invite cancelled', withButtons: false });
    }
  }
}

/**
 * Builds the row for one invitation. One that is no longer open reads the same for both sides; an
 * open one is worded by who has to act, the customer or the invitee.
 */
function toOption(invitation: Invitation): ListOption & { invitation: Invitation } {
  const { accountType, invitationId: id, inviteeName, inviterName, status } = invitation;
  // A type without a name gives an empty word, which keeps "undefined" out of the text.
  const word = productNames[accountType] ?? '';
  // The shared part is spread first in each result, so what follows can replace it: the icon
  // "email" becomes "wand" while an account is being prepared.
  const row = { id, invitation, icon: 'email', iconRight: 'dots' };
  if (status !== InvitationStatus.open) {
    return {
      ...row,
      icon: 'wand',
      text: `${word} account - shared`,
      subText: "We're preparing your account...",
      hideIconRight: true,
    };
  }
  return isReceived(invitation)
    ? {
        ...row,
        text: 'Shared account invitation',
        textForScreenReaders: 'Pending shared account invitation, click to accept or decline',
        subText: `From ${plainTextToHtml(inviterName)}`,
      }
    : {
        ...row,
        text: `Shared ${word} account`,
        textForScreenReaders: `Shared ${word} account, click to cancel`,
        subText: `Waiting for ${plainTextToHtml(inviteeName)} to accept`,
      };
}
