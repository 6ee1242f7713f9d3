/*
 * Shows the account name, BSB and account number of the selected payee for a last look before an
 * amount is entered. The values come from the flow's payment, and the shared confirmation page
 * adds the badge, the warnings and the save toggle. The page holds no state and changes none of
 * the details itself.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AbbreviationComponent } from '../../../design-system/display/abbreviation/abbreviation.component';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { BsbNumberPipe } from '../../../design-system/display/pipes/bsb-number.pipe';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';
import { ConfirmPayeeComponent } from './confirm-payee.component';
import { PaymentFlowService } from './payment-flow.service';

@Component({
  selector: 'page-payment-confirm-details',
  imports: [
    AbbreviationComponent,
    AccountNumberPipe,
    BsbNumberPipe,
    ConfirmPayeeComponent,
    ReadDigitsDirective,
  ],
  template: `
    <mb-confirm-payee
      title="Confirm details"
      [name]="flow.payment().selectedPayee?.accountName ?? ''"
      (next)="next()"
    >
      <p>
        <zt-abbreviation abbreviation="BSB" titleForAbbreviation="BSB Number" />
        <span [zt-read-digits]="flow.payment().selectedPayee?.bsb | bsbNumber"></span>
        ·
        <zt-abbreviation abbreviation="Acc" titleForAbbreviation="Account Number" />
        <span [zt-read-digits]="flow.payment().selectedPayee?.accountNumber | accountNumber"></span>
      </p>
    </mb-confirm-payee>
  `,
})
export class PaymentConfirmAccountDetailsPage {
  private readonly routingService = inject(RoutingService);
  protected readonly flow = inject(PaymentFlowService);

  /**
   * Navigates through RoutingService rather than `flow.next`, as no analytics label is handed over
   * at this step. `trackSaving` is called first, while the customer is still on the page where the
   * save toggle was set.
   */
  protected next(): void {
    this.flow.trackSaving();
    void this.routingService.navigateForward(PageKey.PaymentAmountAndFromAccountPage);
  }
}
