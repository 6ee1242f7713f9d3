/*
 * Two pages on which an invitation ends when the check of the invitee's number fails. The blocked
 * page can only be left, while the other also offers a new try with the number or, during a
 * referral campaign, the sharing of a referral code. Both leave through useLeave, which goes to
 * the root and then clears the invitation that was being prepared.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { selectActiveReferralCampaign } from '../../../data/referral/referral-campaign.selectors';
import { SharedAccountsActions } from '../../../data/shared-accounts/shared-accounts.slice';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { SharedAccountFlowService } from './shared-account-flow.service';

/** The bank keeps the reason to itself: it is about somebody else. */
@Component({
  selector: 'page-shared-accounts-inviter-blocked',
  imports: [ActionPageComponent, AlertTileComponent],
  template: `
    <zt-action-page hideBackButton contentVerticallyCentered actionText="OK" (action)="leave()">
      <zt-alert-tile
        isFullWidth
        title="We're sorry"
        description="We weren't able to check that person's details. Please try again later."
      />
    </zt-action-page>
  `,
})
export class SharedAccountsInviterBlockedPage {
  /**
   * Has to be set in a field initializer, since useLeave calls inject and that works only in an
   * injection context.
   */
  protected readonly leave = useLeave();
}

/** Nobody at the bank has the mobile number. */
@Component({
  selector: 'page-shared-accounts-inviter-missing-invitee',
  imports: [ActionPageComponent, AlertTileComponent, ButtonComponent],
  template: `
    <zt-action-page
      hideBackButton
      showCancelButton
      contentVerticallyCentered
      [actionText]="campaign() ? 'Share your referral code' : ''"
      (action)="shareReferralCode()"
      (cancelEvent)="leave()"
    >
      <zt-alert-tile
        isFullWidth
        title="It looks like that person isn't a customer with us yet!"
        description="Please check you have the correct mobile number before trying again. If they haven't joined Moravel yet, they'll need to sign up first before you can ask them to open a shared account"
      />
      <zt-button zt-post-action isSecondary (buttonClick)="tryAgain()">Try again</zt-button>
    </zt-action-page>
  `,
})
export class SharedAccountsInviterMissingInviteePage {
  private readonly routingService = inject(RoutingService);
  private readonly flow = inject(SharedAccountFlowService);
  /**
   * Without an active campaign the template passes an empty actionText, so the referral button has
   * no label to show.
   */
  protected readonly campaign = inject(Store).selectSignal(selectActiveReferralCampaign);
  protected readonly leave = useLeave();

  protected shareReferralCode(): void {
    this.flow.track('Not a customer yet → referral code');
    void this.routingService.navigateForward(PageKey.ReferralCampaignPage);
  }

  /**
   * Goes back to the mobile page already in the history instead of opening a second one. The
   * invitation data is not reset, so that page can fill in the stored number for correction.
   */
  protected tryAgain(): void {
    this.flow.track('Try again - shared spend account');
    void this.routingService.navigateBackToPageInHistory(PageKey.SharedAccountsInviteeMobilePage);
  }
}

/**
 * Services are injected while the page is being constructed, and the returned function keeps them,
 * so it can run later from a click, where inject would throw.
 */
function useLeave(): () => Promise<void> {
  const store = inject(Store);
  const routingService = inject(RoutingService);
  return async () => {
    // Awaited before the reset, so the stored name and number don't vanish while pages that show
    // them are still being left.
    await routingService.navigateToRoot({ animated: true });
    store.dispatch(SharedAccountsActions.resetCreateInvitation());
  };
}
