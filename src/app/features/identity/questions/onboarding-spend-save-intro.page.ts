import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { SpendSaveIntroComponent } from './spend-save-intro.component';

@Component({
  selector: 'page-onboarding-spend-save-intro',
  imports: [ActionPageComponent, SpendSaveIntroComponent],
  template: `
    <zt-action-page contentVerticallyCentered actionText="Next, source of funds" (action)="next()">
      <mb-spend-save-intro />
    </zt-action-page>
  `,
})
export class OnboardingSpendSaveIntroPage {
  private readonly routingService = inject(RoutingService);

  protected next(): void {
    void this.routingService.navigateForward(PageKey.OnboardingSourceOfFundsPage);
  }
}
