import { Component, inject } from '@angular/core';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { ConfirmationComponent } from '../../../design-system/foundation/modal-frames/confirmation.component';
import { PayToAgreementService } from './pay-to-agreement.service';

@Component({
  selector: 'mb-pay-to-pause-agreement-confirmation',
  hostDirectives: [HideTabBarDirective],
  imports: [ConfirmationComponent],
  template: `
    <mb-confirmation
      showIcon
      horizontalAlignButtons
      heading="Just before you do this"
      firstButtonText="Cancel"
      secondButtonText="Pause"
      [secondButtonIsSecondary]="false"
      (firstButtonClick)="back()"
      (secondButtonClick)="pause()"
    >
      <p>{{ merchant }} will temporarily stop charging your account.</p>
      <p>You will need to contact them to make sure you won't be charged any unexpected fees.</p>
    </mb-confirmation>
  `,
  styles: `
    p + p {
      margin-top: var(--zt-space-4);
    }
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

  protected back(): void {
    void this.routingService.navigateBackward();
  }

  protected pause(): void {
    this.payToAgreementService.pause(this.id);
  }
}
