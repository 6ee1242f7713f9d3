import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LegalBitIntroComponent } from './legal-bit-intro.component';

@Component({
  selector: 'page-onboarding-legal-bit-intro',
  imports: [ActionPageComponent, LegalBitIntroComponent],
  template: `
    <zt-action-page contentVerticallyCentered actionText="Next, account use" (action)="next()">
      <mb-legal-bit-intro />
    </zt-action-page>
  `,
})
export class OnboardingLegalBitIntroPage {
  private readonly routingService = inject(RoutingService);

  protected next(): void {
    void this.routingService.navigateForward(PageKey.OnboardingNatureAndPurposeOfRelationshipPage);
  }
}
