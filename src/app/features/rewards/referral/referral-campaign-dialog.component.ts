/*
 * Shows the active referral campaign in a dialog and records in the store that it was seen. The
 * campaign is taken from the store when the component is created, and the template draws its
 * heading, paragraphs and terms link from that one value. When the component is destroyed, the
 * campaign's name goes back to the store in an action.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { UiActions } from '../../../core/store/ui.slice';
import { selectActiveReferralCampaign } from '../../../data/referral/referral-campaign.selectors';
import { DialogComponent } from '../../../design-system/foundation/dialog/dialog.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** Introduces the campaign, once: it counts as seen however it is closed. */
@Component({
  selector: 'zt-dialog-referral-campaign',
  imports: [DialogComponent, ImgComponent, LinkExternalComponent],
  template: `
    @if (campaign; as campaign) {
      <zt-dialog [buttons]="buttons">
        <zt-img image="referFriend" imageAltText="Refer image" />
        <h2
          zt-automation-id="zt-dialog-referral-campaign-header"
          [innerHTML]="campaign.content.dialog.heading"
        ></h2>
        @for (paragraph of campaign.content.dialog.body; track $index) {
          <p [innerHTML]="paragraph"></p>
        }
        <zt-link-external
          zt-dialog-footer
          zt-automation-id="dialog-referral-campaign-link"
          [linkHref]="campaign.termsAndConditions"
        >
          Terms and conditions
        </zt-link-external>
      </zt-dialog>
    }
  `,
  styles: `
    zt-img {
      display: block;
      width: 140px;
      margin: 0 auto var(--zt-space-3);
    }

    h2 {
      margin-bottom: var(--zt-space-2);
    }

    zt-link-external {
      display: block;
      margin-top: var(--zt-space-4);
    }
  `,
})
export class ReferralCampaignDialogComponent {
  private readonly store = inject(Store);

  /**
   * The trailing call reads the signal once, so this is a plain value: a later change in the store
   * alters neither the dialog nor the name sent on closing.
   */
  protected readonly campaign = this.store.selectSignal(selectActiveReferralCampaign)();
  protected readonly buttons = [{ text: 'OK, great!', role: 'cancel' }];

  constructor() {
    inject(DestroyRef).onDestroy(() => {
      // Without a campaign the template stayed empty, so nothing is marked as seen.
      if (this.campaign) {
        const payload = this.campaign.name;
        this.store.dispatch(UiActions.hideReferralCampaignDialog({ payload }));
      }
    });
  }
}
