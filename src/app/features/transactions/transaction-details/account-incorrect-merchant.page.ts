/*
 * Shows the merchant details that came with the navigation and leads to an outside feedback page.
 * The data is read once from the navigation state; without it the merchant tile is left out, but
 * the feedback button still works. giveFeedback() builds the address from the best name available,
 * opens it and records the event, while a cancel simply goes back.
 */
import { Component, inject } from '@angular/core';
import { environment } from '../../../core/config/environment';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { TransactionMerchant } from '../../../data/transactions/transaction';
import { MerchantLogoComponent } from '../../../design-system/display/merchant-logo/merchant-logo.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { InAppBrowserService } from '../../../design-system/foundation/links/in-app-browser.service';

/** Name, place and logo of a shop come from an outside service: it wants to hear when they are wrong. */
@Component({
  selector: 'page-account-incorrect-merchant',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, ButtonComponent, IconComponent, MerchantLogoComponent],
  template: `
    <zt-action-page
      heading="Merchant details are incorrect"
      actionText=""
      hideBackButton
      showCancelButton
      (cancelEvent)="onClose()"
    >
      @if (lwcData) {
        <div class="merchant" zt-automation-id="incorrect-merchant-details">
          <zt-merchant-logo [merchantData]="lwcData" />
          <div>
            @if (lwcData.merchantName) {
              <h2 zt-automation-id="incorrect-merchant-details-name">{{ lwcData.merchantName }}</h2>
            }
            @if (lwcData.merchantLocation) {
              <p zt-automation-id="incorrect-merchant-details-location">
                {{ lwcData.merchantLocation }}
              </p>
            }
          </div>
        </div>
      }
      <p>
        The merchant information like merchant logo, name and location have been provided by Look
        Who's Charging.
      </p>
      <p>
        If something doesn't look right, you can let Look Who's Charging know by tapping 'Give
        feedback' which will take you to their website.
      </p>
      <p>Your feedback is appreciated!</p>
      <zt-button
        zt-post-action
        zt-automation-id="incorrect-merchant-feedback"
        (buttonClick)="giveFeedback()"
      >
        Give feedback
        <zt-icon iconName="external-link" />
      </zt-button>
    </zt-action-page>
  `,
  styles: `
    .merchant {
      display: flex;
      align-items: center;
      gap: var(--zt-space-3);
      margin-bottom: var(--zt-space-6);
      padding: var(--zt-space-4);
      border-radius: 16px;
      background: var(--zt-foreground);
    }

    h2 {
      margin: 0;
      font: var(--zt-font-h3);
    }

    .merchant p {
      margin: 0;
      color: var(--zt-text-secondary);
      font: var(--zt-font-secondary);
    }

    p {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class AccountIncorrectMerchantPage {
  /**
   * Must stay above lwcData, whose initialiser already calls it.
   */
  private readonly routingService = inject(RoutingService);
  private readonly inAppBrowserService = inject(InAppBrowserService);
  private readonly trackingService = inject(TrackingService);

  /**
   * The key has to match the state that the transaction details page sends along when it navigates
   * here. The type argument is a promise to the compiler and checks nothing at run time.
   */
  protected readonly lwcData =
    this.routingService.getCurrentNavigationStateValue<TransactionMerchant>('lwcData');

  protected onClose(): void {
    void this.routingService.navigateBackward();
  }

  protected giveFeedback(): void {
    // Uses || rather than ??, so an empty cal also gives way to merchantName. If both are missing,
    // the result is an empty string and not undefined.
    const merchant = this.lwcData?.cal || this.lwcData?.merchantName || '';
    // An empty merchant stays empty here, and the address then goes out without a query. Otherwise
    // "Tea & Co" becomes "?cal=Tea%20%26%20Co"; unencoded, the ampersand would begin another
    // parameter.
    const query = merchant && `?cal=${encodeURIComponent(merchant)}`;
    // The query brings its own question mark, so the configured address must not contain one
    // already.
    this.inAppBrowserService.createLink(environment.lwcFeedbackUrl + query);
    // Sends the name as it was before encoding, and also sends the event when no name was found.
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.lwc,
      'Give merchant feedback to LWC',
      'Merchant CAL',
      merchant,
    );
  }
}
