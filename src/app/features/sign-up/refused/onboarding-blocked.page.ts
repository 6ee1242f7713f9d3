/*
 * Tells a person that no account can be opened and offers a single way out. Creating the page
 * sends a tracking event with the Reject flag, and the Ok button leads to the welcome page.
 * Nothing is loaded or stored here.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { TealiumService } from '../../../device/tealium.service';
import {
  onboardingEvent,
  TealiumCustomerBlockedFlag,
  TealiumOnboardingPageName,
} from '../../../device/telemetry/onboarding-data-layer';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';

/** The bank won't have this person as a customer. */
@Component({
  selector: 'page-onboarding-blocked',
  imports: [ActionPageComponent, AlertTileComponent],
  template: `
    <zt-action-page
      actionText="Ok"
      hideBackButton
      contentVerticallyCentered
      (action)="goToOnboardingWelcomePage()"
    >
      <zt-alert-tile
        isFullWidth
        iconName="alert"
        title="We can't sign you up"
        description="Hey there. It seems we're unable to open an account for you."
      />
    </zt-action-page>
  `,
})
export class OnboardingBlockedPage {
  private readonly routingService = inject(RoutingService);

  constructor() {
    // Sent from the constructor, so once per instance of the page and before anything is pressed.
    // The service is injected in place, as no other method uses it.
    inject(TealiumService).track(
      onboardingEvent(TealiumOnboardingPageName.TaxDetailsPage, {
        edb_customer_blocked_flag: TealiumCustomerBlockedFlag.Reject,
      }),
    );
  }

  protected goToOnboardingWelcomePage(): void {
    // Asks for the welcome page as a root rather than as a step after this one, in keeping with
    // the hidden back button.
    void this.routingService.navigateForward(PageKey.OnboardingWelcomePage, { routeAsRoot: true });
  }
}
