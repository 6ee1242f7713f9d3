/*
 * Edits the payment's reference, either as a text for the payee or as the number of a bill. The
 * kind is settled when the page is created and decides which input is shown and which control is
 * read. Saving writes to SendMoneyStore if the payment is still of that kind, then goes on in the
 * flow or back, depending on the route the page was opened by.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { SettlementSystem } from '../../../data/payments/payments';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { BpayReferenceInputComponent } from '../../../design-system/inputs/payment-inputs/bpay-reference-input.component';
import { DescriptionInputComponent } from '../../../design-system/inputs/payment-inputs/description-input.component';
import { SendMoneyNavigationService } from '../state/send-money-navigation.service';
import { SendMoneyStage } from '../state/send-money-state';
import { SendMoneyStore } from '../state/send-money.store';

/** The text for the payee, or the number of a bill whose biller was saved without one. */
@Component({
  selector: 'zt-send-money-edit-reference-page',
  imports: [
    ActionPageComponent,
    BpayReferenceInputComponent,
    DescriptionInputComponent,
    InputAutofocusDirective,
  ],
  template: `
    <zt-action-page theme="v2" [controlGroup]="referenceForm" (action)="save()">
      <h1 class="sr-only">Reference</h1>
      @if (isBpay) {
        <zt-bpay-reference-input
          #refNumber
          theme="v2"
          [showLabel]="true"
          [controlGroup]="referenceForm"
          [zt-input-autofocus]="refNumber"
        />
      } @else {
        <zt-description-input
          #text
          label="What's your reference?"
          theme="v2"
          [hasClear]="true"
          [showLabel]="true"
          [controlGroup]="referenceForm"
          [settlementSystem]="settlementSystem"
          [zt-input-autofocus]="text"
          [disableAutoFocus]="!!referenceForm.value.description"
        />
      }
    </zt-action-page>
  `,
})
export class SendMoneyEditReferencePage implements ViewWillEnter {
  private readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly routingService = inject(RoutingService);
  private readonly navigation = inject(SendMoneyNavigationService);

  /**
   * Both controls exist whichever input is shown, so the form has the same shape for bills and
   * texts.
   */
  protected readonly referenceForm = new FormGroup({
    description: new FormControl<string | null>(null),
    refNumber: new FormControl<string | null>(null),
  });
  /**
   * Read once and kept as a plain value, not a signal: the input doesn't change under the
   * customer, and save() can compare it with the store's present state.
   */
  protected readonly isBpay = this.sendMoneyStore.isBpay();
  /** On the other networks one line of 35 characters. */
  protected readonly settlementSystem = this.sendMoneyStore.isDE() ? SettlementSystem.DE : null;

  /** The review may have changed it since. */
  ionViewWillEnter(): void {
    const reference = this.sendMoneyStore.reference();
    if (reference) {
      // setValue() throws if a control is left out, so the one that isn't shown is filled too.
      this.referenceForm.setValue({ description: reference, refNumber: reference });
    }
  }

  protected save(): void {
    const { description, refNumber } = this.referenceForm.value;
    // An empty field becomes null, so clearing the text removes the reference from the payment.
    const reference = (this.isBpay ? refNumber : description) || null;
    // On the review the customer may have turned from the bill to a payee: they aren't sent its number.
    if (this.isBpay === this.sendMoneyStore.isBpay()) {
      // Opened for a bill (true) while the store now holds a payment to a payee (false), the page
      // skips this and just navigates.
      this.sendMoneyStore.patchSendMoneyDetails({ reference });
    }
    // The same page serves as a step of the flow and as an edit page. As a step it goes forward to
    // the next stage; otherwise it returns to where the customer came from.
    const page = this.routingService.getCurrentNavigation()?.url;
    if (page === PageKey.SendMoneyAddVariableReferencePage) {
      void this.navigation.nextStage(SendMoneyStage.VariableReference);
    } else {
      void this.routingService.navigateBackward();
    }
  }
}
