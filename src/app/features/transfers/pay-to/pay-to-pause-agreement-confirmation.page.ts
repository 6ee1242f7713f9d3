import { Component, inject } from '@angular/core';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { PayToAgreementService } from './pay-to-agreement.service';
import { PayToConfirmationComponent } from './pay-to-confirmation.component';

@Component({
  selector: 'mb-pay-to-pause-agreement-confirmation',
  hostDirectives: [HideTabBarDirective],
  imports: [PayToConfirmationComponent],
  template: `
    <mb-pay-to-confirmation actionText="Pause" (confirmed)="pause()">
      <p>{{ merchant }} will temporarily stop charging your account.</p>
      <p>You will need to contact them to make sure you won't be charged any unexpected fees.</p>
    </mb-pay-to-confirmation>
  `,
})
export class PayToPauseAgreementConfirmationPage {
  private readonly routingService = inject(RoutingService);
  private readonly payToAgreementService = inject(PayToAgreementService);

  private readonly id = this.routingService.getCurrentNavigationStateValue('id', '');
  protected readonly merchant = this.routingService.getCurrentNavigationStateValue(
    'merchantName',
    '',
  );

  protected pause(): void {
    this.payToAgreementService.pause(this.id);
  }
}
