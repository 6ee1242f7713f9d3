/*
 * Warns the customer that changing the email address closes the PayID tied to it, before the form
 * for the change opens. The page changes nothing itself: cancelling steps back, and the action
 * button records the decision and moves on. The address in the text comes from the customer
 * details in the store.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { selectCustomerEmail } from '../../../data/customer/customer-details.selectors';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { CustomerDetailsAnalyticsAction } from '../customer-details-analytics';

/** The email address is a PayID, and that ends with it. */
@Component({
  selector: 'page-change-email-confirmation',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent],
  template: `
    <zt-action-page
      heading="Before you change your email address"
      hideBackButton
      showCancelButton
      (cancelEvent)="routingService.navigateBackward()"
      (action)="goOn()"
    >
      <p>
        As {{ email }} is the PayID for a Moravel account, changing your email address will close
        the PayID.
      </p>
      <p>Don't worry, you can easily create a new PayID using your updated email in 'Settings'.</p>
    </zt-action-page>
  `,
  styles: `
    p {
      margin-bottom: var(--zt-space-4);
      overflow-wrap: anywhere;
    }
  `,
})
export class ChangeEmailConfirmationPage {
  private readonly trackingService = inject(TrackingService);
  /**
   * Protected and not private, because the template calls it directly for the cancel button.
   */
  protected readonly routingService = inject(RoutingService);

  /** As it was when the page opened: the page stays beneath the one that changes it. */
  protected readonly email = inject(Store).selectSignal(selectCustomerEmail)();

  /**
   * Tracks the intention to edit, not a finished change; the form page records success with an
   * action of its own. Cancelling leaves no event from this page.
   */
  protected goOn(): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.customerDetails,
      CustomerDetailsAnalyticsAction.editEmailAddress,
      '',
    );
    // A plain forward step without routeAsRoot, so this page is kept in the stack and the customer
    // can return to the warning.
    void this.routingService.navigateForward(PageKey.CustomerDetailsChangeEmailPage);
  }
}
