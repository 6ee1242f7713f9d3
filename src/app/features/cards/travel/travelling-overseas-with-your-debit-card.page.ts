/*
 * Introduces the travel flow and lets the customer start it or turn back. The main button records
 * an analytics event and moves on to the destination countries, while the second button returns to
 * where the customer came from. The page keeps no trip data of its own; it only shows advice, a
 * picture and a link to the FAQs.
 */
import { Component, inject } from '@angular/core';
import { ExternalLink } from '../../../core/content/external-link';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** What the travel notice is for. */
@Component({
  selector: 'page-travelling-overseas-with-your-debit-card',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, ButtonComponent, ImgComponent, LinkExternalComponent],
  template: `
    <zt-action-page
      text-center
      heading="Travelling overseas with your debit card"
      actionText="Add my trip"
      (action)="next()"
    >
      <p><strong>Add a trip at least 24 hours before</strong></p>
      <zt-img image="cardTravel" imageAltText="card travel" />
      <p>
        Let us know your travel plans. Double check where Visa is currently available to make sure
        you can use your card.
      </p>
      <zt-link-external [linkHref]="faq">FAQs for overseas card use</zt-link-external>
      <zt-button zt-post-action isSecondary (buttonClick)="back()">No, go back</zt-button>
    </zt-action-page>
  `,
  styles: `
    zt-img {
      display: block;
      width: 180px;
      margin: var(--zt-space-6) auto;
    }

    zt-link-external {
      display: block;
      margin-top: var(--zt-space-4);
    }
  `,
})
export class TravellingOverseasWithYourDebitCardPage {
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  /**
   * Held as a field because a template can reach only members of its class, not imported
   * constants.
   */
  protected readonly faq = ExternalLink.faqOverseasCardUse;

  /**
   * Runs on the action of the page, the button "Add my trip".
   */
  protected next(): void {
    // Tracked before the navigation starts, so the event doesn't depend on how that ends.
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.travelNotifications,
      'Protect your card overseas',
      'Add my trip',
    );
    // The result isn't awaited, since nothing here follows the navigation.
    void this.routingService.navigateForward(PageKey.TravelNotificationDestinationCountryPage);
  }

  /**
   * Leaves without an event: only the choice to add a trip is tracked here.
   */
  protected back(): void {
    void this.routingService.navigateBackward();
  }
}
