import { Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { RoutingService } from '../../../core/routing/routing.service';
import { TransactionsActions } from '../../../data/earlier-payment/payment.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { EndToEndIdInputComponent } from '../../../design-system/inputs/payment-inputs/end-to-end-id-input.component';
import { PaymentFlowService } from './payment-flow.service';

@Component({
  selector: 'page-payment-end-to-end-id-number',
  imports: [ActionPageComponent, EndToEndIdInputComponent, InputAutofocusDirective],
  template: `
    <zt-action-page
      theme="v2"
      heading="Enter reference"
      actionText="Save"
      [controlGroup]="form"
      (action)="save()"
    >
      <zt-end-to-end-id-input
        #field
        theme="v2"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
      />
      <p class="font-secondary">
        Add a reference to make this payment unique to the person or business receiving this
        payment.
      </p>
    </zt-action-page>
  `,
  styles: `
    p {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class PaymentEndToEndIdPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);

  private readonly endToEndId = new FormControl(
    inject(PaymentFlowService).payment().endToEndId ?? '',
    { nonNullable: true },
  );
  protected readonly form = new FormGroup({ endToEndId: this.endToEndId });

  protected save(): void {
    this.store.dispatch(
      TransactionsActions.setPaymentEndToEndId({ payload: this.endToEndId.value }),
    );
    void this.routingService.navigateBackward();
  }
}
