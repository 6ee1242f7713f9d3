/*
 * Hosts the shared component for linking a PayID during the sign-up and gives it the texts and the
 * event name for this place. When it reports linked, the page moves on to the end of the sign-up.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { PayIdAnalyticsName } from '../../../device/telemetry/pay-id-analytics';
import { LinkPayIdComponent } from '../../payees/public-widgets';

@Component({
  selector: 'page-post-signup-payid-enter-security-code',
  hostDirectives: [HideTabBarDirective],
  imports: [LinkPayIdComponent],
  template: `
    <mb-link-pay-id
      actionText="Link PayID"
      loadingText="Linking PayID"
      [eventName]="eventName"
      (linked)="finish()"
    />
  `,
})
export class PostSignupPayIdEnterSecurityCodePage {
  private readonly routingService = inject(RoutingService);

  protected readonly eventName = PayIdAnalyticsName.OnboardingLink;

  /**
   * Runs only on the linked event. The true in the navigation state makes the last page show the
   * PayID and its dialog; the skip on the offer page sends false instead.
   */
  protected finish(): void {
    void this.routingService.navigateForward(PageKey.PostSignupYourSignupIsDonePage, {
      routeAsRoot: true,
      routeOptions: { state: { payIdCreated: true } },
    });
  }
}
