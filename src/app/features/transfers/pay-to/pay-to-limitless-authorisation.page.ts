import { Component, inject } from '@angular/core';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import {
  defaultPayToMaximumAmount,
  defaultPayToMerchantName,
} from '../../../data/pay-to/pay-to-helpers';
import { ConfirmationComponent } from '../../../design-system/foundation/modal-frames/confirmation.component';
import { PayToAgreementService } from './pay-to-agreement.service';

/** Before the customer agrees to amounts that can change. */
@Component({
  selector: 'page-pay-to-limitless-authorisation',
  hostDirectives: [HideTabBarDirective],
  imports: [ConfirmationComponent],
  template: `
    <mb-confirmation
      showIcon
      horizontalAlignButtons
      heading="Before you authorise"
      firstButtonText="Cancel"
      secondButtonText="OK"
      [secondButtonIsSecondary]="false"
      (firstButtonClick)="back()"
      (secondButtonClick)="authorise()"
    >
      <p>
        This PayTo agreement has a variable transaction limit set by {{ merchant }}. This means you
        won't be notified if the payment amount changes.
      </p>
      <p>The maximum amount you can be charged per transaction is {{ maximum }}.</p>
      <p>
        Tapping okay will authorise the agreement and allow {{ merchant }} to charge your account.
      </p>
    </mb-confirmation>
  `,
  styles: `
    p + p {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class PayToLimitlessAuthorisationPage {
  private readonly routingService = inject(RoutingService);
  private readonly payToAgreementService = inject(PayToAgreementService);

  private readonly actionId = this.routingService.getCurrentNavigationStateValue('actionId', '');
  private readonly id = this.routingService.getCurrentNavigationStateValue('id', '');
  protected readonly merchant = this.routingService.getCurrentNavigationStateValue(
    'merchantName',
    defaultPayToMerchantName,
  );
  protected readonly maximum = currencyHelpers.formatToCurrency(
    this.routingService.getCurrentNavigationStateValue('maximumAmount', defaultPayToMaximumAmount),
  );

  protected back(): void {
    void this.routingService.navigateBackward();
  }

  protected authorise(): void {
    this.payToAgreementService.authorise(this.actionId, this.id, this.merchant);
  }
}
