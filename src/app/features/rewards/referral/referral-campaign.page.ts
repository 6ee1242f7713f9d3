/*
 * Shows the referral code with the campaign's text and offers to share or copy it. Campaign and
 * code come as live signals from the store, and the share message is derived from both. The two
 * copy controls in the template end in the same method, and the cancel event leads back through
 * the routing service.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ClipboardService } from '../../../core/overlays/clipboard.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { ShareDirective } from '../../../device/share.directive';
import { renderReferralShareMessage } from '../../../data/referral/referral-campaign';
import {
  selectActiveReferralCampaign,
  selectReferralCampaignCode,
} from '../../../data/referral/referral-campaign.selectors';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** The code with which the customer invites friends. */
@Component({
  selector: 'page-referral-campaign',
  hostDirectives: [HideTabBarDirective],
  imports: [
    ActionPageComponent,
    ButtonComponent,
    ImgComponent,
    LinkExternalComponent,
    ShareDirective,
  ],
  template: `
    @if (campaign(); as campaign) {
      <zt-action-page hideBackButton showCancelButton [actionText]="null" (cancelEvent)="onClose()">
        <div class="content">
          <zt-img image="referFriend" imageAltText="Referral campaign image" />
          <h1
            zt-automation-id="zt-page-referral-campaign-header"
            [innerHTML]="campaign.content.page.heading"
          ></h1>
          @for (paragraph of campaign.content.page.body; track $index) {
            <p [innerHTML]="paragraph"></p>
          }
          <button type="button" (click)="copyReferralCode()">
            <span class="font-secondary">Your invitation code</span>
            <strong class="h2">{{ code() }}</strong>
          </button>
        </div>
        <div zt-post-action class="actions">
          <zt-button zt-automation-id="referral-campaign-share-button" [zt-share]="shareMessage()">
            Share your code
          </zt-button>
          <zt-button
            isSecondary
            zt-automation-id="referral-campaign-copy-button"
            (buttonClick)="copyReferralCode()"
          >
            Copy code
          </zt-button>
          <zt-link-external [linkHref]="campaign.termsAndConditions">
            Terms and conditions
          </zt-link-external>
        </div>
      </zt-action-page>
    }
  `,
  styles: `
    .content,
    .actions {
      display: grid;
      gap: var(--zt-space-3);
      justify-items: center;
      text-align: center;
    }

    .actions {
      justify-items: stretch;
    }

    zt-img {
      width: 180px;
    }

    p {
      margin: 0;
    }

    button {
      display: grid;
      gap: var(--zt-space-1);
      min-height: 44px;
      margin-top: var(--zt-space-3);
      padding: var(--zt-space-3) var(--zt-space-6);
      border: 0;
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      color: inherit;
    }
  `,
})
export class ReferralCampaignPage {
  private readonly store = inject(Store);
  private readonly clipboardService = inject(ClipboardService);
  private readonly routingService = inject(RoutingService);

  /**
   * Kept as a signal, so the page follows later changes in the store; if the campaign goes away,
   * the whole action page goes with it, cancel button included.
   */
  protected readonly campaign = this.store.selectSignal(selectActiveReferralCampaign);
  /**
   * Selected apart from the campaign, so one can be there without the other; the readers below
   * then fall back to an empty string.
   */
  protected readonly code = this.store.selectSignal(selectReferralCampaignCode);
  /**
   * Worked out when the share button's binding reads it, and again after the code or the campaign
   * changes, so the shared text can't lag behind the code on the screen.
   */
  protected readonly shareMessage = computed(() =>
    renderReferralShareMessage(this.code() ?? '', this.campaign()),
  );

  /**
   * Serves both the tile with the code and the secondary button, so each copies the bare code,
   * without the share message around it.
   */
  protected copyReferralCode(): void {
    void this.clipboardService.copyToClipboard(this.code() ?? '', true, 'Code copied');
  }

  /**
   * Goes back instead of to a fixed address, so the page needn't know where it was opened from.
   * Nothing follows the navigation, so its result is dropped.
   */
  protected onClose(): void {
    void this.routingService.navigateBackward();
  }
}
