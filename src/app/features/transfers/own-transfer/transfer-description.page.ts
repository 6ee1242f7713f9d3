/*
 * Lets the customer edit the description of the transfer in the store. The text is copied into a
 * form control when the page opens and written back only on saving, so leaving in another way
 * changes nothing. Saving then returns to the page before.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { RoutingService } from '../../../core/routing/routing.service';
import { SettlementSystem } from '../../../data/payments/payments';
import { TransfersActions } from '../../../data/transfers/transfers.actions';
import { transfersSelectors } from '../../../data/transfers/transfers.selectors';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { DescriptionInputComponent } from '../../../design-system/inputs/payment-inputs/description-input.component';

@Component({
  selector: 'page-transfer-description',
  imports: [ActionPageComponent, DescriptionInputComponent, InputAutofocusDirective],
  template: `
    <zt-action-page
      theme="v2"
      heading="Description"
      actionText="Save"
      [controlGroup]="form"
      (action)="save()"
    >
      <zt-description-input
        #field
        theme="v2"
        label="Why are you sending money?"
        [hasClear]="true"
        [settlementSystem]="SettlementSystem.InternalTransfer"
        [zt-input-autofocus]="field"
        [disableAutoFocus]="!!description.value"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
})
export class TransferDescriptionPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);

  /**
   * A template reaches only members of its class, so the enum needs a field of its own.
   */
  protected readonly SettlementSystem = SettlementSystem;
  /**
   * A missing description becomes an empty text. The field takes the focus by itself only when
   * there is no text yet.
   */
  protected readonly description = new FormControl(
    this.store.selectSignal(transfersSelectors.selectTransferDescription)() ?? '',
    { nonNullable: true },
  );
  protected readonly form = new FormGroup({ description: this.description });

  /**
   * An empty text can be stored as well: the review page puts the default description in its place
   * when it builds the request.
   */
  protected save(): void {
    this.store.dispatch(
      TransfersActions.addTransferDescription({ payload: this.description.value }),
    );
    void this.routingService.navigateBackward();
  }
}
