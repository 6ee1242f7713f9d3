/*
 * Introduces the legal questions without asking or saving anything, and moves on to the nature and
 * purpose of the relationship.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LegalBitIntroComponent } from '../questions/legal-bit-intro.component';

@Component({
  selector: 'page-onboarding-compliance-legal-bit-intro',
  imports: [ActionPageComponent, LegalBitIntroComponent],
  template: `
    <zt-action-page contentVerticallyCentered hideBackButton (action)="next()">
      <mb-legal-bit-intro />
    </zt-action-page>
  `,
})
export class OnboardingComplianceLegalBitIntroPage {
  private readonly routingService = inject(RoutingService);

  /**
   * Goes straight to a fixed page, as there is no answer to send from which a next page could be
   * chosen. That page relies on the answers loaded before this intro opened.
   */
  protected next(): void {
    void this.routingService.navigateForward(
      PageKey.OnboardingComplianceNatureAndPurposeOfRelationshipPage,
    );
  }
}
