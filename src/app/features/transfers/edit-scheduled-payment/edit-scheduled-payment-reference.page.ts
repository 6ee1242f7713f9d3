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
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { EndToEndIdInputComponent } from '../../../design-system/inputs/payment-inputs/end-to-end-id-input.component';

@Component({
  selector: 'page-edit-scheduled-payment-reference',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, EndToEndIdInputComponent, InputAutofocusDirective],
  template: `
    <zt-action-page
      theme="v2"
      heading="Enter reference"
      actionText="Save"
      [controlGroup]="form"
      [actionButtonDisabled]="isSame()"
      (action)="submit()"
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
export class EditScheduledPaymentReferencePage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);

  private readonly before =
    this.store.selectSignal(editScheduledPaymentSlice.selectUpdatedReference)() ?? '';
  private readonly endToEndId = new FormControl(this.before, { nonNullable: true });
  protected readonly form = new FormGroup({ endToEndId: this.endToEndId });

  private readonly value = toSignal(this.endToEndId.valueChanges, { initialValue: this.before });
  protected readonly isSame = computed(() => this.value() === this.before);

  protected submit(): void {
    this.store.dispatch(
      EditScheduledPaymentActions.updateReference({ payload: this.endToEndId.value }),
    );
    void this.routingService.navigateBackward();
  }
}
