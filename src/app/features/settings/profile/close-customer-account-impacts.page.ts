/*
 * Lists what the customer loses by closing the last account and asks once more. The main button is
 * the one that goes back, while the wish to close is the secondary button and opens a sheet for
 * calling the bank. No closure is requested from here, so opening the page or leaving it changes
 * nothing on the account.
 */
import { Component, inject } from '@angular/core';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { CallUsService } from '../help/call-us.service';

/** What ends with the customer's last account. The bank's team closes it, not the app. */
@Component({
  selector: 'page-close-customer-account-impacts',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, ButtonComponent, IconComponent],
  template: `
    <zt-action-page
      actionText="No, go back"
      actionButtonSecondary
      hideBackButton
      contentVerticallyCentered
      (action)="routingService.navigateBackward()"
    >
      <zt-icon iconName="alert" iconLabel="Alert" isLarge />
      <h1>A few things before you close your account</h1>
      <ul>
        <li>
          Make sure to switch over any recurring card payments, direct debits and scheduled
          payments.
        </li>
        <li>You won't be able to download account statements anymore.</li>
        <li>Any cards or Pay IDs connected to your accounts will be cancelled.</li>
        <li>Any accounts shared with you will also be closed for your partner-in-finance.</li>
      </ul>
      <zt-button zt-pre-action isSecondary (buttonClick)="callUsService.openActionSheet()">
        I still want to close my account
      </zt-button>
    </zt-action-page>
  `,
  styleUrl: './close-customer-account.scss',
})
export class CloseCustomerAccountImpactsPage {
  /**
   * Both services are protected because the template calls them directly, without methods in
   * between; private members would not be reachable from there.
   */
  protected readonly routingService = inject(RoutingService);
  /**
   * Opens the sheet over this page and does not navigate, so the list of impacts stays in place
   * beneath it.
   */
  protected readonly callUsService = inject(CallUsService);
}
