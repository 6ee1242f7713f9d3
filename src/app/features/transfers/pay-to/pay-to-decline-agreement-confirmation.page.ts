import { Component, inject } from '@angular/core';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { ConfirmationComponent } from '../../../design-system/foundation/modal-frames/confirmation.component';
import { PayToAgreementService } from './pay-to-agreement.service';

@Component({
  selector: 'mb-pay-to-decline-agreement-confirmation',
  hostDirectives: [HideTabBarDirective],
  imports: [ConfirmationComponent],
  template: `
    <mb-confirmation
      showIcon
      horizontalAlignButtons
      heading="Just before you do this"
      firstButtonText="Cancel"
      secondButtonText="Decline"
      [secondButtonIsSecondary]="false"
      (firstButtonClick)="back()"
      (secondButtonClick)="decline()"
    >
      <p>Once you decline, {{ merchant }} won't be able to charge your account.</p>
      <p>You will need to contact them to make sure you won't be charged any unexpected fees.</p>
    </mb-confirmation>
  `,
  styles: `
    p + p {
      margin-top: var(--zt-space-4);
    }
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

  protected back(): void {
    void this.routingService.navigateBackward();
  }

  protected decline(): void {
    this.payToAgreementService.decline(this.actionId, this.id);
  }
}
