/*
 * Gathers the ways to reach the bank on one page: a call button, the contact hours, a relay
 * service, pages to read and a way to send feedback. The class has no methods; it only holds
 * values for the template, set when the page is created. Calling is left to
 * `CallUsButtonComponent`, which opens the sheet with the numbers. The entries of `links` go out
 * through `zt-link-external`, whereas feedback is a page of the app and goes through `zt-link`.
 */
import { Component, inject } from '@angular/core';
import { SupportNumbers } from '../../../core/config/support-numbers';
import { CmsDataService } from '../../../core/content/cms-data.service';
import { ExternalLink } from '../../../core/content/external-link';
import { PageKey } from '../../../core/routing/page-key';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';
import { CallUsButtonComponent } from './call-us-button.component';

/** The ways to reach the bank. */
@Component({
  selector: 'page-settings-contact-us',
  hostDirectives: [HideTabBarDirective],
  imports: [
    CallUsButtonComponent,
    ImgComponent,
    LinkComponent,
    LinkExternalComponent,
    PageComponent,
    ReadDigitsDirective,
  ],
  template: `
    <zt-page bigHeading largePadding heading="Contact us">
      <div>
        <zt-img image="settingsCall" />
        <h2>Need help or have a question?</h2>
        <zt-call-us-button zt-automation-id="call-us" />
        <p class="font-secondary" zt-automation-id="contact-hours" [innerHTML]="contactHours"></p>
        <p>
          You can also contact the
          <br />
          <zt-link-external zt-automation-id="national-relay-service" [linkHref]="links.relay">
            National Relay Service
          </zt-link-external>
          <br />
          <span>
            Ask for
            <strong zt-automation-id="support-number" [zt-read-digits]="relayNumber"></strong>
          </span>
        </p>
        <p>
          Card lost or stolen?
          <br />
          <zt-link-external zt-automation-id="lost-or-stolen-card-faq" [linkHref]="links.lostCard">
            Read our FAQ
          </zt-link-external>
        </p>
        <p>
          Have a complaint?
          <br />
          <zt-link-external zt-automation-id="complaints-policy" [linkHref]="links.complaints">
            Read our complaints policy
          </zt-link-external>
        </p>
        <p>
          Have an idea?
          <br />
          <zt-link zt-automation-id="feedback" [hasIcon]="false" [routerLinkHref]="feedbackPage">
            Send us feedback
          </zt-link>
        </p>
      </div>
    </zt-page>
  `,
  styles: `
    div {
      text-align: center;
    }

    zt-img {
      display: block;
      width: 104px;
      height: 104px;
      margin: var(--zt-space-4) auto var(--zt-space-5);
    }

    h2 {
      margin-bottom: var(--zt-space-5);
    }

    p {
      margin-top: var(--zt-space-5);
    }
  `,
})
export class SettingsContactUsPage {
  /**
   * Bound with `innerHTML`, so markup in the text is rendered after Angular has sanitised it. The
   * call button on this page does not set `showContactHours`, so the hours stand here and are not
   * repeated in its sheet.
   */
  protected readonly contactHours = inject(CmsDataService).cmsData.contactHours;
  /**
   * The `strong` element in the template has no text of its own; the number reaches it through
   * `zt-read-digits`.
   */
  protected readonly relayNumber = SupportNumbers.relayServiceDisplay;
  /**
   * A page key and not a web address: `zt-link` takes it as `routerLinkHref`.
   */
  protected readonly feedbackPage = PageKey.FeedbackPage;
  /**
   * A template can reach the members of its class but not imported constants, so the addresses it
   * needs are brought in here.
   */
  protected readonly links = {
    relay: ExternalLink.nationalRelayService,
    lostCard: ExternalLink.faqLostOrStolenCard,
    complaints: ExternalLink.complaintsPolicy,
  };
}
