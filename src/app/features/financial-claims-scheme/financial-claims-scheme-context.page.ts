/*
 * Opens the Financial Claims Scheme flow: it explains why an alternate account is needed and shows
 * a phone number for questions. The customer either goes on to enter the details or leaves, and
 * leaving logs out instead of navigating back.
 */
import { Component, inject } from '@angular/core';
import { SupportNumbers } from '../../core/config/support-numbers';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { SessionManagerService } from '../../core/session/session-manager.service';
import { ActionPageComponent } from '../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';

/** Why the customer is here. */
@Component({
  selector: 'mb-financial-claims-scheme-context',
  imports: [ActionPageComponent, ButtonComponent],
  template: `
    <zt-action-page
      hideBackButton
      heading="Financial Claims Scheme"
      actionText="Enter details"
      (action)="enterDetails()"
    >
      <div zt-automation-id="fcs-context-description">
        <p>
          APRA has declared that Quorrel and its subsidiaries (which includes Moravel) can no longer
          operate. Your money (up to $250k per person) is protected by the Federal Governments
          Financial Claims Scheme.
        </p>
        <p>
          Please let us know an alternate account that we can move your money to, and for any
          questions please call us on {{ phoneNumber }}.
        </p>
      </div>
      <zt-button
        zt-pre-action-inline
        isSecondary
        zt-automation-id="fcs-context-go-back-button"
        (buttonClick)="leave()"
      >
        Previous
      </zt-button>
    </zt-action-page>
  `,
  styles: `
    p + p {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class FinancialClaimsSchemeContextPage {
  private readonly routingService = inject(RoutingService);
  private readonly sessionManagerService = inject(SessionManagerService);

  /**
   * Taken from the shared support numbers, in the form meant for display, so the text here follows
   * when the number changes there.
   */
  protected readonly phoneNumber = SupportNumbers.domesticDisplay;

  /**
   * An ordinary forward navigation, not one as root: this page stays behind the details page,
   * whose Previous button can then simply go back to it.
   */
  protected enterDetails(): void {
    void this.routingService.navigateForward(PageKey.FinancialClaimsSchemeDetailsPage);
  }

  /** Before this page lies only the log-in: the session must not stay open behind it. */
  protected leave(): void {
    // Logging out and the redirect are one call of the session manager, so no navigation of its
    // own is needed here.
    void this.sessionManagerService.logoutAndRedirect();
  }
}
