/*
 * Edits the description of the selected scheduled payment and, for an external payment, links to
 * the page for its reference. Both live in the same edit state of the store, and only one of them
 * can be sent: a description that is entered while there is a reference is dropped, after a dialog
 * that says so. Otherwise the cleaned text is saved. Either way the page ends by dispatching the
 * description and going back.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { selectSelectedScheduled } from '../../../data/insights/insights.selectors';
import { cleanDirectEntryText } from '../../../data/payments/payment-helpers';
import { ScheduledTransactionType } from '../../../data/payments/payments';
import {
  EditScheduledPaymentActions,
  editScheduledPaymentSlice,
} from '../../../data/scheduled-payments/edit-scheduled-payment.slice';
import { scheduledPaymentHelpers } from '../../../data/scheduled-payments/scheduled-payment-helpers';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { DescriptionInputComponent } from '../../../design-system/inputs/payment-inputs/description-input.component';

/**
 * Called without the object they come from, so neither may rely on `this`.
 */
const { getScheduledPayeeLabel, getSettlementSystemForScheduledType } = scheduledPaymentHelpers;

/** What a scheduled payment is for. Other banks take a reference in its place. */
@Component({
  selector: 'page-edit-scheduled-payment-description',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, DescriptionInputComponent, InputAutofocusDirective, LinkComponent],
  template: `
    <zt-action-page
      theme="v2"
      actionText="Done"
      [heading]="heading()"
      [controlGroup]="form"
      [actionButtonDisabled]="isSame()"
      (action)="continue()"
    >
      <zt-description-input
        #field
        theme="v2"
        [hasClear]="true"
        [label]="isBpay ? 'Add a description for yourself' : 'Why are you sending money?'"
        [settlementSystem]="system"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
      />
      @if (takesReference) {
        <zt-link [hasIcon]="false" (linkClick)="goToReferencePage()">
          {{ changes().updatedReference || 'Add reference?' }}
        </zt-link>
        @if (!changes().updatedReference) {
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
export class EditScheduledPaymentDescriptionPage {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);

  /**
   * Read once and taken to be there: a payment has to be selected before this page is created, as
   * the fields below read its type right away.
   */
  private readonly payment = this.store.selectSignal(selectSelectedScheduled)()!;
  /**
   * Stays a signal, unlike the payment, so that the link text and isSame follow a reference that
   * changes while this page exists.
   */
  protected readonly changes = this.store.selectSignal(
    editScheduledPaymentSlice.selectEditScheduledPaymentState,
  );

  protected readonly isBpay = this.payment.transactionType === ScheduledTransactionType.Bpay;
  protected readonly takesReference =
    this.payment.transactionType === ScheduledTransactionType.ExternalPayment;
  protected readonly system = getSettlementSystemForScheduledType(this.payment.transactionType);
  protected readonly heading = computed(() =>
    this.payment.transactionType === ScheduledTransactionType.InternalTransfer
      ? 'Description'
      : `Message to ${plainTextToHtml(getScheduledPayeeLabel(this.payment) ?? '')}`,
  );

  /**
   * The description as it was when the page was created. It is both the start of the field and
   * what isSame compares with, so it must not follow the store.
   */
  private readonly before = this.changes().updatedDescription ?? '';
  private readonly description = new FormControl(this.before, { nonNullable: true });
  protected readonly form = new FormGroup({ description: this.description });
  private readonly value = toSignal(this.description.valueChanges, { initialValue: this.before });
  /**
   * A changed reference enables the button even if the text is the same, because continue() then
   * still has to settle which of the two stays. With 'Rent' in the field and a new reference 'INV
   * 7', pressing Done leads to the dialog and clears 'Rent'.
   */
  protected readonly isSame = computed(
    () => !this.changes().isReferenceUpdated && this.value() === this.before,
  );

  protected goToReferencePage(): void {
    void this.routingService.navigateForward(PageKey.InsightsEditScheduledReference);
  }

  /**
   * An empty text takes the second branch even when there is a reference, so nothing is announced
   * when there is no description to lose.
   */
  protected continue(): void {
    const { value } = this.description;
    if (value && this.changes().updatedReference) {
      // Saving waits for the handler of the button. Until then the store still has the old
      // description and the page stays open.
      void this.dialogService.show({
        type: 'info',
        message:
          "We've removed your description since you can only send 1 reference with scheduled payments",
        buttons: [{ text: 'OK', role: 'cancel', handler: () => this.save(null) }],
      });
    } else {
      this.save(cleanDirectEntryText(value));
    }
  }

  /**
   * Null means that there is no description, which leaves the reference as the one text to send.
   */
  private save(payload: string | null): void {
    this.store.dispatch(EditScheduledPaymentActions.updateDescription({ payload }));
    void this.routingService.navigateBackward();
  }
}
