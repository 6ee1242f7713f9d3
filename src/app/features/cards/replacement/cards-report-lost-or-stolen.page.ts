/*
 * Asks the customer to phone about a lost or stolen card, with a button for the call and a cancel
 * button that goes back; the page itself loads and sends nothing.
 */
import { Component, inject } from '@angular/core';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { CallUsButtonComponent } from '../../settings/public-widgets';

/** For cards that can't be replaced in the app. */
@Component({
  selector: 'page-cards-report-lost-or-stolen',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, CallUsButtonComponent],
  template: `
    <zt-action-page
      heading="Report lost or stolen card"
      actionText=""
      hideBackButton
      showCancelButton
      (cancelEvent)="onClose()"
    >
      <p>
        Please call us straight away if your card's lost or stolen — or if you've noticed any
        unusual activity on your account.
      </p>
      <zt-call-us-button zt-pre-action />
    </zt-action-page>
  `,
})
export class CardsReportLostOrStolenPage {
  private readonly routingService = inject(RoutingService);

  /**
   * The template hides the back button, so the cancel button bound to this method is the page's
   * own way back to where the customer came from.
   */
  protected onClose(): void {
    void this.routingService.navigateBackward();
  }
}
