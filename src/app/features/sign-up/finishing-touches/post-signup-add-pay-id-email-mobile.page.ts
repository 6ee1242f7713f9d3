/*
 * Offers to link the alias selected in the store, an email address or a mobile number, to the
 * Spend account as a PayID. PostSignupService selects the alias before it navigates here, and the
 * route's guard asks for that choice too. The alias is read once and decides the picture, the
 * wording and the tracking label. Linking leads on to the security code page, and skipping leads
 * straight to the last page of the sign-up.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AnalyticsParameterKey } from '../../../core/model/analytics';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { PayIdAnalyticsName } from '../../../device/telemetry/pay-id-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { payIdAliasHelpers, PayIdAliasType } from '../../../data/pay-id/pay-id';
import { PayIdService } from '../../../data/pay-id/pay-id.service';
import { payIdSlice } from '../../../data/pay-id/pay-id.slice';
import { InfoTileComponent } from '../../../design-system/display/info-tile/info-tile.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** Others can pay the new customer by a number that they know already. */
@Component({
  selector: 'page-post-signup-add-payid-email-mobile',
  imports: [ActionPageComponent, ButtonComponent, ImgComponent, InfoTileComponent],
  template: `
    <zt-action-page
      actionText="Link to Spend"
      contentVerticallyCentered
      [showHeader]="false"
      (action)="link()"
    >
      @if (isEmail) {
        <zt-img isBlock image="payIdEmail" imageAltText="PayId Email" />
      } @else {
        <zt-img isBlock image="payIdMobile" imageAltText="PayId Mobile" />
      }
      <h1>Set up PayID</h1>
      <p>
        Get paid securely and fast by linking your {{ isEmail ? 'email' : 'mobile number' }} to your
        Spend account.
      </p>
      <zt-info-tile
        isCenter
        isIconFilled
        [icon]="isEmail ? 'email' : 'device-mobile'"
        [text]="shownAlias"
      />
      <zt-button zt-post-action isTertiary (buttonClick)="skip()">Remind me later</zt-button>
    </zt-action-page>
  `,
  styles: `
    zt-img {
      width: 120px;
      margin: 0 auto var(--zt-space-8);
    }

    h1,
    p {
      text-align: center;
    }

    p {
      margin: var(--zt-space-2) 0 var(--zt-space-6);
      color: var(--zt-text-secondary);
    }

    zt-info-tile {
      padding: var(--zt-space-1) var(--zt-space-4);
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
      overflow-wrap: anywhere;
    }
  `,
})
export class PostSignupAddPayIdEmailMobilePage {
  private readonly payIdService = inject(PayIdService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  /**
   * The call at the end reads the signal once, so the page keeps this alias even if the selection
   * in the store changes later. The two fields below are worked out from it and have to stay after
   * it.
   */
  private readonly alias = inject(Store).selectSignal(payIdSlice.selectSelectedAlias)();
  /**
   * Whatever is not an email address is worded as a mobile number, and that includes having no
   * alias.
   */
  protected readonly isEmail = this.alias?.type === PayIdAliasType.email;
  /**
   * Formatted for display only; the alias itself stays as the store holds it.
   */
  protected readonly shownAlias = this.alias ? payIdAliasHelpers.formatPayIdAlias(this.alias) : '';

  constructor() {
    // Field initialisers run before the constructor's body, so the alias is already there when the
    // page view is tracked.
    this.track(AnalyticsEventType.pageView, PayIdAnalyticsName.OnboardingPage);
  }

  protected link(): void {
    this.track(AnalyticsEventType.buttonClick, PayIdAnalyticsName.OnboardingLinkButton);
    // Nothing is linked yet at this point. The target page is passed in because the PayID service
    // is told by its caller where the code is to be entered.
    void this.payIdService.navigateToSecurityCode(PageKey.PostSignupPayIdEnterSecurityCodePage);
  }

  /**
   * The last page reads payIdCreated from the navigation state. False keeps it from presenting the
   * alias as linked, although the alias is still selected in the store. As the new root, that page
   * has no way back to this offer.
   */
  protected skip(): void {
    this.trackingService.trackButton(PayIdAnalyticsName.OnboardingLaterButton);
    void this.routingService.navigateForward(PageKey.PostSignupYourSignupIsDonePage, {
      routeAsRoot: true,
      routeOptions: { state: { payIdCreated: false } },
    });
  }

  /**
   * Sends the label for the type of the alias as the value, not the email address or number
   * itself, so the events can be told apart by kind.
   */
  private track(event: AnalyticsEventType, name: string): void {
    this.trackingService.trackAnonymousEventV2(event, {
      [AnalyticsParameterKey.Name]: name,
      [AnalyticsParameterKey.Value]: payIdAliasHelpers.getPayIdAliasTypeLabel(this.alias),
    });
  }
}
