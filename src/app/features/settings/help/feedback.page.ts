/*
 * Shows the feedback address, a link to the roadmap and, if `canRate` allows it, a link to rate
 * the app. The address leads to the sheet of `EmailService`, where the customer copies it or opens
 * the mail app. The rating link opens a sheet of its own, whose answer goes to tracking. Done and
 * cancel both run `close()`, which goes back or, failing that, to the root.
 */
import { Component, inject } from '@angular/core';
import { SupportEmail } from '../../../core/config/support-email';
import { ExternalLink } from '../../../core/content/external-link';
import { ModalPagesService } from '../../../core/overlays/modal-pages';
import { RoutingService } from '../../../core/routing/routing.service';
import {
  ElementEngagementKey,
  ElementEngagementService,
} from '../../../core/storage/element-engagement.service';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { EmailService } from './email.service';

/** Where customers write what they think of the app. */
@Component({
  selector: 'page-feedback',
  imports: [ActionPageComponent, ButtonComponent, LinkComponent, LinkExternalComponent],
  template: `
    <zt-action-page
      hideBackButton
      showCancelButton
      heading="Send us feedback"
      actionText="Done"
      (action)="close()"
      (cancelEvent)="close()"
    >
      <p zt-intro-text>
        We're always looking to improve, if you have any feedback please email us at:
      </p>
      <zt-button
        isTertiary
        [isBlock]="false"
        zt-automation-id="open-email-action-sheet"
        (buttonClick)="emailService.openEmailActionSheet({ to: [address] })"
      >
        {{ address }}
      </zt-button>
      <p>
        And don't forget to keep an eye on our
        <zt-link-external zt-automation-id="roadmap-link" [linkHref]="roadmap">
          feature roadmap
        </zt-link-external>
        and vote on the features you'd like to see next.
      </p>
      @if (canRate) {
        <p>
          In a hurry?
          <zt-link zt-automation-id="rate-app" [hasIcon]="false" (linkClick)="rate()">
            Rate the app
          </zt-link>
        </p>
      }
    </zt-action-page>
  `,
  styles: `
    p + p {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class FeedbackPage {
  /**
   * Protected and not private because the template calls it directly.
   */
  protected readonly emailService = inject(EmailService);
  private readonly routingService = inject(RoutingService);

  /**
   * The V2 service, whose `create` takes the page, its `config` and a `resolve` callback. The
   * sheet for emails comes from the other service, inside `EmailService`.
   */
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly trackingService = inject(TrackingService);
  private readonly modalPagesService = inject(ModalPagesService);

  /**
   * Serves as the text of the button and as the one recipient, so the address shown is also the
   * address written to.
   */
  protected readonly address = SupportEmail.feedback;
  protected readonly roadmap = ExternalLink.roadmap;
  /** Customers are asked once; the link stays while they look at the page. */
  protected readonly canRate = inject(ElementEngagementService).getElementEngagementValue(
    ElementEngagementKey.APP_RATING,
    true,
  )();

  /**
   * The rating page is loaded by name and awaited first, because `create` takes the loaded page
   * and not its name. `analyticsKey` is the key that `canRate` reads as well, so the two belong
   * together.
   */
  protected async rate(): Promise<void> {
    await this.actionSheetService.create({
      page: await this.modalPagesService.load('FeatureRatingPage'),
      config: {
        title: 'How easy is it to use the app?',
        analyticsKey: ElementEngagementKey.APP_RATING,
      },
      // Receives the rating as a string and passes it on to tracking unchanged; this page keeps no
      // copy.
      resolve: (rating: string) =>
        this.trackingService.trackAnonymousEventV2(AnalyticsEventType.SelectOption, {
          moravel_name: 'App rating',
          moravel_value: rating,
        }),
    });
  }

  /**
   * The result of `navigateBackward()` decides what follows, so it has to be awaited: a bare
   * promise is always truthy, and the way to the root would never be taken.
   */
  protected async close(): Promise<void> {
    // Opened by its address, the page has nothing beneath it.
    if (!(await this.routingService.navigateBackward())) {
      // Reached only when there was no step back. Doing this after a successful one would carry
      // the customer past the page they came from.
      await this.routingService.navigateToRoot();
    }
  }
}
