/*
 * Edits the payee's nickname in a form with one field and, on save, sends it to the store and
 * steps back. The field starts with the first usable name that the payment already has, and with a
 * default name if there is none.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { RoutingService } from '../../../core/routing/routing.service';
import { defaultPayeeNickname } from '../../../data/earlier-payment/payee-contact';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import { PaymentType } from '../../../data/payments/payments';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { PayeeNicknameInputComponent } from '../../../design-system/inputs/payment-inputs/payee-nickname-input.component';
import { PaymentFlowService } from './payment-flow.service';

/** The name under which a new payee will be saved. */
@Component({
  selector: 'page-payment-rename-payee',
  imports: [ActionPageComponent, InputAutofocusDirective, PayeeNicknameInputComponent],
  template: `
    <zt-action-page
      theme="v2"
      heading="Rename Payee"
      actionText="Save"
      [controlGroup]="form"
      (action)="save()"
    >
      <zt-payee-nickname-input
        #field
        theme="v2"
        [showLabel]="true"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
})
export class PaymentRenamePayeePage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  /**
   * The state as it was when the page was built, not the signal: the start value and isPayId rest
   * on the same payment.
   */
  private readonly payment = inject(PaymentFlowService).payment();

  private readonly isPayId = this.payment.paymentType === PaymentType.PayId;
  /**
   * Joined with || and not ??, so an empty nickname is passed over too. For a BSB payment isPayId
   * is false, so payeeNickname is tried first and then the default.
   */
  private readonly nickname = new FormControl(
    (this.isPayId && this.payment.selectedPayee?.payIdNickname) ||
      this.payment.selectedPayee?.payeeNickname ||
      defaultPayeeNickname(this.payment.selectedPayee, this.payment.paymentType),
    { nonNullable: true },
  );
  protected readonly form = new FormGroup({ payeeNickname: this.nickname });

  protected save(): void {
    const payload = this.nickname.value;
    // For a PayID both nicknames are sent, as the start value above reads payIdNickname before
    // payeeNickname.
    if (this.isPayId) {
      this.store.dispatch(EarlierPaymentActions.setPayIdNickname({ payload }));
    }
    this.store.dispatch(EarlierPaymentActions.setPayeeNickname({ payload }));
    void this.routingService.navigateBackward();
  }
}
