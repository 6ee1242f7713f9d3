/*
 * Lets the customer enter a new amount for the selected scheduled payment and keeps it in the edit
 * state of the store. The field starts from the updated amount already held there, so a second
 * visit goes on from the first change. Submitting dispatches the text of the field as it is and
 * goes back a page.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { selectSelectedScheduled } from '../../../data/insights/insights.selectors';
import {
  EditScheduledPaymentActions,
  editScheduledPaymentSlice,
} from '../../../data/scheduled-payments/edit-scheduled-payment.slice';
import { scheduledPaymentHelpers } from '../../../data/scheduled-payments/scheduled-payment-helpers';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { AmountInputComponent } from '../../../design-system/inputs/payment-inputs/amount-input.component';

@Component({
  selector: 'edit-scheduled-payment-amount-and-from',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, AmountInputComponent, InputAutofocusDirective],
  template: `
    <zt-action-page
      theme="v2"
      actionText="Done"
      [heading]="heading()"
      [controlGroup]="form"
      [actionButtonDisabled]="isSame()"
      (action)="submit()"
    >
      <zt-amount-input #field theme="v2" [zt-input-autofocus]="field" [controlGroup]="form" />
    </zt-action-page>
  `,
})
export class EditScheduledPaymentAmountPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly payment = this.store.selectSignal(selectSelectedScheduled);

  /**
   * Read once, when the page is created, so it stays the fixed value that isSame compares with,
   * whatever the store does later. A missing amount becomes an empty string.
   */
  private readonly before =
    this.store.selectSignal(editScheduledPaymentSlice.selectUpdatedPaymentAmount)() ?? '';
  private readonly amount = new FormControl(this.before, { nonNullable: true });
  protected readonly form = new FormGroup({ amount: this.amount });

  private readonly value = toSignal(this.amount.valueChanges, { initialValue: this.before });
  /**
   * Compared as numbers, so another spelling is no change: '420' and '420.00' are both 420. An
   * empty field counts as 0. Text that is no number gives NaN, which equals nothing, and so counts
   * as a change.
   */
  protected readonly isSame = computed(() => Number(this.value()) === Number(this.before));
  /**
   * Without a payment or a label the heading ends after "to".
   */
  protected readonly heading = computed(() => {
    const payment = this.payment();
    const payee = payment && scheduledPaymentHelpers.getScheduledPayeeLabel(payment);
    return `Enter amount to ${plainTextToHtml(payee ?? '')}`;
  });

  protected submit(): void {
    this.store.dispatch(
      EditScheduledPaymentActions.addPaymentAmount({ payload: this.amount.value }),
    );
    void this.routingService.navigateBackward();
  }
}
