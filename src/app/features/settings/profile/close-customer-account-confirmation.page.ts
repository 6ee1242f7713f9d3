/*
 * Tells the customer how long the closure takes and that the balance has to stay at $0 until then.
 * The page is purely informative: it sends no request and reads no account data. The back button
 * is hidden, so the single button leading home is the way on that the page offers.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';

/** What happens until the customer's last account is closed. */
@Component({
  selector: 'page-close-customer-account-confirmation',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, IconComponent],
  template: `
    <zt-action-page
      actionText="Ok"
      actionButtonSecondary
      hideBackButton
      contentVerticallyCentered
      (action)="openHome()"
    >
      <zt-icon iconName="alert" iconLabel="Alert" isLarge />
      <h1>We're sorry to see you go</h1>
      <p zt-automation-id="close-customer-confirmation-first-paragraph">
        It can take up to 2 business days to close your account - we'll send you an email confirming
        it's been closed. After that, you'll no longer be able to log in to your account.
      </p>
      <p zt-automation-id="close-customer-confirmation-second-paragraph">
        Your balance needs to be $0 until your account is closed. If your balance doesn't stay at
        $0, you'll need to request the closure of your account again.
      </p>
    </zt-action-page>
  `,
  styleUrl: './close-customer-account.scss',
})
export class CloseCustomerAccountConfirmationPage {
  private readonly routingService = inject(RoutingService);

  /**
   * Opens home as the root and not as a page on top of this one. A plain forward step would leave
   * this notice in the stack, and going back from home could bring it up again.
   */
  protected openHome(): void {
    void this.routingService.navigateForward(PageKey.NavigationRootPage, { routeAsRoot: true });
  }
}
