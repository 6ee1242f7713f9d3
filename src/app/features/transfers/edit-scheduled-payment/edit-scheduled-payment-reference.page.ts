/*
 * Edits the reference of a scheduled payment in a form of one field. It starts from the updated
 * reference in the edit state of the store, puts the new one back there on saving, and returns to
 * the page before.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import {
  EditScheduledPaymentActions,
  editScheduledPaymentSlice,
} from '../../../data/scheduled-payments/edit-scheduled-payment.slice';
import { PaymentReferenceFormComponent } from '../../../design-system/inputs/payment-inputs/payment-reference-form.component';

@Component({
  selector: 'page-edit-scheduled-payment-reference',
  hostDirectives: [HideTabBarDirective],
  imports: [PaymentReferenceFormComponent],
  template: `
    <zt-payment-reference-form [controlGroup]="form" [unchanged]="isSame()" (save)="submit()" />
  `,
})
export class EditScheduledPaymentReferencePage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);

  /**
   * Read once, so that typing is compared with the reference as it was on opening. A missing one
   * becomes an empty string, and so an untouched empty field counts as unchanged.
   */
  private readonly before =
    this.store.selectSignal(editScheduledPaymentSlice.selectUpdatedReference)() ?? '';
  private readonly endToEndId = new FormControl(this.before, { nonNullable: true });
  protected readonly form = new FormGroup({ endToEndId: this.endToEndId });

  private readonly value = toSignal(this.endToEndId.valueChanges, { initialValue: this.before });
  /**
   * An exact comparison of text: a different case or an added space is a change.
   */
  protected readonly isSame = computed(() => this.value() === this.before);

  protected submit(): void {
    this.store.dispatch(
      EditScheduledPaymentActions.updateReference({ payload: this.endToEndId.value }),
    );
    void this.routingService.navigateBackward();
  }
}
