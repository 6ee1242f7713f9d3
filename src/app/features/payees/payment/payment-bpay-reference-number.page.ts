/*
 * Takes the reference number of a bill and stores it in the payment before the amount page opens.
 * The value lives in the form control while it is typed and reaches the store just on `next`, so
 * leaving the page another way drops the change.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { BpayReferenceInputComponent } from '../../../design-system/inputs/payment-inputs/bpay-reference-input.component';
import { PaymentAnalyticsLabel } from '../earlier-payment-analytics';
import { PaymentFlowService } from './payment-flow.service';

@Component({
  selector: 'page-payment-bpay-reference-number',
  imports: [ActionPageComponent, BpayReferenceInputComponent, InputAutofocusDirective],
  template: `
    <zt-action-page
      theme="v2"
      heading="Enter reference number"
      [controlGroup]="form"
      (action)="next()"
    >
      <zt-bpay-reference-input
        #field
        theme="v2"
        [showLabel]="true"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
})
export class PaymentBpayReferenceNumberPage {
  private readonly store = inject(Store);
  private readonly flow = inject(PaymentFlowService);

  /**
   * Starts with the reference the selected payee already carries, so a saved biller or a return to
   * this page needs no retyping. It is read once, at creation. `nonNullable` keeps the value a
   * string, even after a reset, which lets `next` dispatch it without a null check.
   */
  private readonly refNumber = new FormControl(
    this.flow.payment().selectedPayee?.bpayReferenceNumber ?? '',
    { nonNullable: true },
  );
  protected readonly form = new FormGroup({ refNumber: this.refNumber });

  protected next(): void {
    // Stored before moving on, because the amount page neither sees nor passes on this form.
    this.store.dispatch(
      EarlierPaymentActions.setBillerReferenceNumber({ payload: this.refNumber.value }),
    );
    this.flow.next(
      PageKey.PaymentAmountAndFromAccountPage,
      PaymentAnalyticsLabel.referenceConfirmed,
    );
  }
}
