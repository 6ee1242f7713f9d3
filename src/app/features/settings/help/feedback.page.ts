import { Component, inject } from '@angular/core';
import { SupportEmail } from '../../../core/config/support-email';
import { ExternalLink } from '../../../core/content/external-link';
import { RoutingService } from '../../../core/routing/routing.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { EmailService } from './email.service';

/** Where customers write what they think of the app. */
@Component({
  selector: 'page-feedback',
  imports: [ActionPageComponent, ButtonComponent, LinkExternalComponent],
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
    </zt-action-page>
  `,
})
export class FeedbackPage {
  protected readonly emailService = inject(EmailService);
  private readonly routingService = inject(RoutingService);

  protected readonly address = SupportEmail.feedback;
  protected readonly roadmap = ExternalLink.roadmap;

  protected async close(): Promise<void> {
    // Opened by its address, the page has nothing beneath it.
    if (!(await this.routingService.navigateBackward())) {
      await this.routingService.navigateToRoot();
    }
  }
}
