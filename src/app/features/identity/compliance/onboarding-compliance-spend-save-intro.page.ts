/*
 * Introduces the questions about the new accounts and moves on to the source of funds, with
 * nothing to save on the way.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { SpendSaveIntroComponent } from '../questions/spend-save-intro.component';

@Component({
  selector: 'page-onboarding-compliance-spend-save-intro',
  imports: [ActionPageComponent, SpendSaveIntroComponent],
  template: `
    <zt-action-page contentVerticallyCentered hideBackButton (action)="next()">
      <mb-spend-save-intro />
    </zt-action-page>
  `,
})
export class OnboardingComplianceSpendSaveIntroPage {
  private readonly routingService = inject(RoutingService);

  /**
   * The next page is fixed here and not chosen by the orchestrator, since no answer is sent.
   */
  protected next(): void {
    void this.routingService.navigateForward(PageKey.OnboardingComplianceSourceOfFundsPage);
  }
}
