/*
 * Tells customers that they must answer a checkup to keep access to their accounts, and shows what
 * they stand to lose. The back button is hidden, and the one action of the page leads into the
 * questions.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { AccessAtRiskComponent } from './access-at-risk.component';

/** The only page for customers who should have answered by now. */
@Component({
  selector: 'page-financial-crime-blocked',
  imports: [AccessAtRiskComponent, ActionPageComponent, IconComponent],
  template: `
    <zt-action-page hideBackButton actionText="Answer now" (action)="answer()">
      <zt-icon class="sign" iconName="alert-triangle" />
      <h1>Answer a checkup now for account access</h1>
      <p>
        For compliance, we need to ask questions about how you use your accounts. It'll just take a
        few mins.
      </p>
      <mb-access-at-risk />
    </zt-action-page>
  `,
  styleUrl: './notice.scss',
})
export class FinancialCrimeBlockedPage {
  private readonly routingService = inject(RoutingService);

  /**
   * Starts at the consent page, so the customer agrees to the checks before giving answers.
   */
  protected answer(): void {
    void this.routingService.navigateForward(PageKey.FinancialCrimeExpressConsentPage);
  }
}
