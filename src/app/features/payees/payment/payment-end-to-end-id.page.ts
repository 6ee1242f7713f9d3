/*
 * Lets the customer edit the payment's end-to-end ID in a form with one field. The text is read
 * from the store when the page is built, lives in the form while it is edited, and goes back to
 * the store only on save.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { RoutingService } from '../../../core/routing/routing.service';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import { PaymentReferenceFormComponent } from '../../../design-system/inputs/payment-inputs/payment-reference-form.component';
import { PaymentFlowService } from './payment-flow.service';

@Component({
  selector: 'page-payment-end-to-end-id-number',
  imports: [PaymentReferenceFormComponent],
  template: `
    <zt-payment-reference-form [controlGroup]="form" (save)="save()" />
  `,
})
export class PaymentEndToEndIdPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);

  /**
   * Read once, so later changes in the store don't touch what is being typed. A missing ID becomes
   * an empty text.
   */
  private readonly endToEndId = new FormControl(
    inject(PaymentFlowService).payment().endToEndId ?? '',
    { nonNullable: true },
  );
  protected readonly form = new FormGroup({ endToEndId: this.endToEndId });

  protected save(): void {
    this.store.dispatch(
      EarlierPaymentActions.setPaymentEndToEndId({ payload: this.endToEndId.value }),
    );
    void this.routingService.navigateBackward();
  }
}
