import { Component, inject } from '@angular/core';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import {
  defaultPayToMaximumAmount,
  defaultPayToMerchantName,
} from '../../../data/pay-to/pay-to-helpers';
import { PayToAgreementService } from './pay-to-agreement.service';
import { PayToConfirmationComponent } from './pay-to-confirmation.component';

/** Before the customer agrees to amounts that can change. */
@Component({
  selector: 'page-pay-to-limitless-authorisation',
  hostDirectives: [HideTabBarDirective],
  imports: [PayToConfirmationComponent],
  template: `
    <mb-pay-to-confirmation
      heading="Before you authorise"
      actionText="OK"
      (confirmed)="authorise()"
    >
      <p>
        This PayTo agreement has a variable transaction limit set by {{ merchant }}. This means you
        won't be notified if the payment amount changes.
      </p>
      <p>The maximum amount you can be charged per transaction is {{ maximum }}.</p>
      <p>
        Tapping okay will authorise the agreement and allow {{ merchant }} to charge your account.
      </p>
    </mb-pay-to-confirmation>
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

  protected authorise(): void {
    this.payToAgreementService.authorise(this.actionId, this.id, this.merchant);
  }
}
