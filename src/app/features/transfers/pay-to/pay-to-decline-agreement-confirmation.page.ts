import { Component, inject } from '@angular/core';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { PayToAgreementService } from './pay-to-agreement.service';
import { PayToConfirmationComponent } from './pay-to-confirmation.component';

@Component({
  selector: 'mb-pay-to-decline-agreement-confirmation',
  hostDirectives: [HideTabBarDirective],
  imports: [PayToConfirmationComponent],
  template: `
    <mb-pay-to-confirmation actionText="Decline" (confirmed)="decline()">
      <p>Once you decline, {{ merchant }} won't be able to charge your account.</p>
      <p>You will need to contact them to make sure you won't be charged any unexpected fees.</p>
    </mb-pay-to-confirmation>
  `,
})
export class PayToDeclineAgreementConfirmationPage {
  private readonly routingService = inject(RoutingService);
  private readonly payToAgreementService = inject(PayToAgreementService);

  private readonly actionId = this.routingService.getCurrentNavigationStateValue('actionId', '');
  private readonly id = this.routingService.getCurrentNavigationStateValue('id', '');
  protected readonly merchant = this.routingService.getCurrentNavigationStateValue(
    'merchantName',
    '',
  );

  protected decline(): void {
    this.payToAgreementService.decline(this.actionId, this.id);
  }
}
