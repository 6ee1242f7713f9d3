/*
 * Shows who owns the selected PayID and asks for a confirmation. Payee and initials are computed
 * from the payment in the store, so they follow each change to it. Confirming tracks the choice to
 * save, settles the nickname of a new payee and opens the amount page.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { PageKey } from '../../../core/routing/page-key';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { PaymentAnalyticsLabel } from '../earlier-payment-analytics';
import { ConfirmPayeeComponent } from './confirm-payee.component';
import { PaymentFlowService } from './payment-flow.service';

/** Whose PayID it is: the last look before a payment that can't be called back. */
@Component({
  selector: 'page-payment-review-pay-id',
  imports: [ConfirmPayeeComponent, ImgComponent],
  template: `
    <mb-confirm-payee
      title="Confirm PayID"
      [name]="payee()?.payIdNickname || payee()?.name || ''"
      [badge]="initials()"
      [editable]="!!initials()"
      (next)="next()"
    >
      <p class="owner">
        <zt-img image="paymentsPayIdLogoBlack" imageAltText="Pay ID" />
        {{ payee()?.name }}
      </p>
      <p>{{ flow.payId() }}</p>
    </mb-confirm-payee>
  `,
  styles: `
    .owner {
      display: flex;
      gap: var(--zt-space-2);
      align-items: center;
    }
  `,
})
export class PaymentReviewPayIdPage {
  private readonly store = inject(Store);
  protected readonly flow = inject(PaymentFlowService);

  protected readonly payee = computed(() => this.flow.payment().selectedPayee);
  /**
   * Made from the name and not from the nickname that the heading prefers. Without initials the
   * template also turns editing off.
   */
  protected readonly initials = computed(() =>
    stringHelpers.getNameInitials(this.payee()?.name ?? ''),
  );

  protected next(): void {
    const { addingNewPayee, selectedPayee } = this.flow.payment();
    this.flow.trackSaving();
    // A new payee without a nickname gets the owner's name: an empty nickname and the name "Ann
    // Lee" send "Ann Lee". The nickname of a known payee is left alone.
    if (addingNewPayee) {
      this.store.dispatch(
        EarlierPaymentActions.setPayIdNickname({
          payload: selectedPayee?.payIdNickname || selectedPayee?.name || '',
        }),
      );
    }
    this.flow.next(PageKey.PaymentAmountAndFromAccountPage, PaymentAnalyticsLabel.payIdConfirmed);
  }
}
