/*
 * Takes a biller code and has it looked up before the flow moves on to the biller's name. The code
 * goes out as a store action, the loading flag in the slice drives the page's busy state, and
 * PaymentFlowService reports when the lookup has ended. The outcome then either marks the field or
 * opens the next page.
 */
import { Component, inject, viewChild } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import { paymentSlice } from '../../../data/earlier-payment/payment.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { BpayBillerCodeInputComponent } from '../../../design-system/inputs/payment-inputs/bpay-biller-code-input.component';
import { PaymentAnalyticsLabel } from '../earlier-payment-analytics';
import { PaymentFlowService } from './payment-flow.service';

@Component({
  selector: 'page-payment-bpay-biller-code',
  imports: [ActionPageComponent, BpayBillerCodeInputComponent, InputAutofocusDirective],
  template: `
    <zt-action-page
      theme="v2"
      heading="Enter biller details"
      [controlGroup]="form"
      [loading]="looking()"
      (action)="next()"
    >
      <zt-bpay-biller-code-input
        #field
        theme="v2"
        [showLabel]="true"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
})
export class PaymentBpayBillerCodePage {
  private readonly store = inject(Store);
  private readonly flow = inject(PaymentFlowService);
  /**
   * Needed to put the lookup's error on a field from outside. As a required query it throws if
   * read before the view exists, so it is used just in the callback.
   */
  private readonly page = viewChild.required(ActionPageComponent);

  /**
   * Created without controls. The input component receives the group, and `next` relies on finding
   * a control named `billerCode` in it.
   */
  protected readonly form = new FormGroup({});
  protected readonly looking = this.store.selectSignal(paymentSlice.selectBpayBillerNameLooking);

  protected next(): void {
    const { billerCode } = this.form.value as { billerCode: string };
    this.store.dispatch(EarlierPaymentActions.lookupBPayBillerName({ payload: billerCode }));
    // The lookup is dispatched first, then its end is awaited by the name of the loading flag.
    this.flow.lookedUp('bpayBillerNameLooking').subscribe(({ bpayBillerNameLookupError }) => {
      // Comes before the check for a wrong code: when the flow has dealt with the error itself,
      // the field must not be marked as well, and the customer stays here.
      if (this.flow.tellOfSilence(bpayBillerNameLookupError)) {
        return;
      }
      if (bpayBillerNameLookupError) {
        this.page().setFormControlError('billerCode', 'billerNameNotFound');
      } else {
        this.flow.next(
          PageKey.PaymentBpayBillerNamePage,
          PaymentAnalyticsLabel.billerCodeConfirmed,
        );
      }
    });
  }
}
