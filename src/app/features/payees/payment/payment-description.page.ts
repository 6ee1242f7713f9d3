/*
 * Takes the message that goes with a payment and stores it together with the amount already
 * chosen. Label, extra link and the way onward depend on the payment type and the settlement
 * system, both read from the flow. The text is held in a form control that is refilled whenever
 * the stored description changes, so the field and the store agree again after another page has
 * altered it. An optional reference is entered on a page of its own and just displayed here.
 */
import { Component, computed, effect, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import { PaymentType, SettlementSystem } from '../../../data/payments/payments';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { DescriptionInputComponent } from '../../../design-system/inputs/payment-inputs/description-input.component';
import { PaymentAnalyticsLabel } from '../earlier-payment-analytics';
import { PaymentFlowService } from './payment-flow.service';

/** What the payment is for. A bill gets it from the review page, to which this one then returns. */
@Component({
  selector: 'page-payment-description',
  imports: [ActionPageComponent, DescriptionInputComponent, InputAutofocusDirective, LinkComponent],
  template: `
    <zt-action-page theme="v2" [heading]="heading()" [controlGroup]="form" (action)="next()">
      <zt-description-input
        #field
        theme="v2"
        [hasClear]="true"
        [label]="isBpay() ? 'Add a description for yourself' : 'Why are you sending money?'"
        [settlementSystem]="system()"
        [zt-input-autofocus]="field"
        [disableAutoFocus]="!!description.value"
        [controlGroup]="form"
      />
      @if (system() === SettlementSystem.NPP) {
        <zt-link [hasIcon]="false" (linkClick)="editReference()">
          {{ flow.payment().endToEndId || 'Add reference?' }}
        </zt-link>
        @if (!flow.payment().endToEndId) {
          <p class="font-secondary">e.g. invoice number</p>
        }
      }
    </zt-action-page>
  `,
  styles: `
    zt-link {
      display: block;
      margin-top: var(--zt-space-6);
    }
  `,
})
export class PaymentDescriptionPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  protected readonly flow = inject(PaymentFlowService);

  /**
   * The template compares with the enum, and it can reach it just through a member of the class.
   */
  protected readonly SettlementSystem = SettlementSystem;
  protected readonly description = new FormControl(this.flow.payment().description ?? '', {
    nonNullable: true,
  });
  protected readonly form = new FormGroup({ description: this.description });

  /**
   * Decides two things: the wording of the field's label and whether `next` goes back or forward.
   */
  protected readonly isBpay = computed(() => this.flow.payment().paymentType === PaymentType.BPay);
  /**
   * Falls back to DE while no system has been set. The description input therefore has a value to
   * work with, and the reference link stays hidden, as it is shown just for NPP.
   */
  protected readonly system = computed(
    () => this.flow.payment().settlementSystem ?? SettlementSystem.DE,
  );
  protected readonly heading = computed(
    () => `Message to ${plainTextToHtml(this.flow.payeeLabel())}`,
  );

  constructor() {
    // The pages after this one shorten or remove it.
    const stored = computed(() => this.flow.payment().description ?? '');
    // Reads the description through a computed, which notifies just when the text itself differs.
    // Reading the whole payment here would overwrite what the customer is typing whenever any
    // other part of the payment changed.
    effect(() => this.description.setValue(stored()));
  }

  /**
   * The reference is not part of this form; on return the link shows `endToEndId` from the
   * payment.
   */
  protected editReference(): void {
    void this.routingService.navigateForward(PageKey.PaymentEndToEndIdPage);
  }

  protected next(): void {
    const { amount } = this.flow.payment();
    // Without an amount, or with zero, nothing is stored and the page stays open, because the
    // action below needs an amount along with the description.
    if (!amount) {
      return;
    }
    this.store.dispatch(
      EarlierPaymentActions.confirmTransactionDetails({
        payload: { amount, description: this.description.value, reference: '' },
      }),
    );
    // The amount page sends a bill straight to the review, so that page is already behind this
    // one; going back avoids opening it a second time.
    if (this.isBpay()) {
      void this.routingService.navigateBackward();
    } else {
      this.flow.next(PageKey.PaymentReviewPage, PaymentAnalyticsLabel.descriptionConfirmed);
    }
  }
}
