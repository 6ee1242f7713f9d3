/*
 * Shows the biller that was looked up and lets the customer confirm it, within the shared
 * confirmation page. The name, the code and the badge follow the selected payee in the flow's
 * payment. On confirmation a nickname is stored before the flow moves on to the reference number,
 * so a biller has one whether or not it was renamed.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { PageKey } from '../../../core/routing/page-key';
import { defaultPayeeNickname } from '../../../data/earlier-payment/payee-contact';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import { PaymentType } from '../../../data/payments/payments';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { PaymentAnalyticsLabel } from '../earlier-payment-analytics';
import { ConfirmPayeeComponent } from './confirm-payee.component';
import { PaymentFlowService } from './payment-flow.service';

@Component({
  selector: 'page-payment-bpay-biller-name',
  imports: [ConfirmPayeeComponent, ImgComponent],
  template: `
    <mb-confirm-payee
      isBiller
      title="Confirm biller"
      [name]="payee()?.payeeNickname || payee()?.bpayBillerName || ''"
      [badge]="badge()"
      [editable]="flow.payment().addingNewPayee"
      (next)="next()"
    >
      <p class="code">
        <zt-img image="paymentsBpay" imageAltText="BPay" />
        Biller code {{ payee()?.bpayBillerCode }}
      </p>
      <p>{{ payee()?.bpayBillerName }}</p>
    </mb-confirm-payee>
  `,
  styles: `
    .code {
      display: flex;
      gap: var(--zt-space-2);
      align-items: center;
    }
  `,
})
export class PaymentBpayBillerNamePage {
  private readonly store = inject(Store);
  protected readonly flow = inject(PaymentFlowService);

  protected readonly payee = computed(() => this.flow.payment().selectedPayee);
  /**
   * One letter from the biller's own name, not from the nickname: initials "CW" give "C". Without
   * initials it is "B", so the shared page does not fall back to the initials of the nickname.
   */
  protected readonly badge = computed(
    () => stringHelpers.getNameInitials(this.payee()?.bpayBillerName ?? '').charAt(0) || 'B',
  );

  protected next(): void {
    const { addingNewPayee, selectedPayee } = this.flow.payment();
    // Just a payee being added can keep a nickname from the payment. For an existing one this is
    // false, and the default nickname is dispatched below instead.
    const nickname = addingNewPayee && selectedPayee?.payeeNickname;
    this.flow.trackSaving();
    this.store.dispatch(
      EarlierPaymentActions.setBillerNickname({
        payload: nickname || defaultPayeeNickname(selectedPayee, PaymentType.BPay),
      }),
    );
    // Comes last, so the nickname has been dispatched before the next page opens.
    this.flow.next(PageKey.PaymentBpayReferenceNumberPage, PaymentAnalyticsLabel.billerConfirmed);
  }
}
