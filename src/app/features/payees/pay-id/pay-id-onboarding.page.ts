/*
 * Introduces PayIDs on a static page with two ways out: the cancel button goes back, and the main
 * button goes on to the dashboard. It reads no store and makes no check of its own, so whoever
 * navigates here decides which customers see it.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** What a PayID is good for, for customers without one. */
@Component({
  selector: 'page-pay-id-onboarding',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, ImgComponent],
  template: `
    <zt-action-page
      hideBackButton
      showCancelButton
      contentVerticallyCentered
      theme="v2"
      actionText="Got it!"
      (cancelEvent)="goBack()"
      (action)="openDashboard()"
    >
      <div class="introduction" zt-automation-id="zt-pay-id-onboarding">
        <h1>
          Create a
          <zt-img image="paymentsPayIdLogoBlack" imageAltText="PayID" />
        </h1>
        <p class="promise" zt-automation-id="zt-pay-id-onboarding-subheading">
          Fast, simple and secure
        </p>
        <zt-img isBlock image="payIdIcon" zt-automation-id="zt-pay-id-onboarding-image" />
        <p zt-automation-id="zt-pay-id-onboarding-copy">
          Get paid almost instantly with your mobile or email address. It's easier than remembering
          a BSB and account number.
        </p>
      </div>
    </zt-action-page>
  `,
  styles: `
    .introduction {
      text-align: center;
    }
    h1 zt-img {
      display: inline-block;
      vertical-align: middle;
    }
    .promise {
      margin-top: var(--zt-space-2);
      font-weight: 600;
    }
    zt-img[isBlock] {
      width: fit-content;
      margin: var(--zt-space-8) auto;
    }
  `,
})
export class PayIdOnboardingPage {
  private readonly routingService = inject(RoutingService);

  /**
   * Bound to the cancel button, which is this page's own way back, as the template hides the back
   * button.
   */
  protected goBack(): void {
    void this.routingService.navigateBackward();
  }

  /**
   * Goes forward and doesn't set the stack anew, unlike the end of linking. It passes no data,
   * since the dashboard takes its lists from the store.
   */
  protected openDashboard(): void {
    void this.routingService.navigateForward(PageKey.PayIdDashboardPage);
  }
}
