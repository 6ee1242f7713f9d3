/*
 * Turns a typed, picked or already selected PayID into the payee of the payment. A check
 * dispatches the look-up and waits until the store says that it has ended. A reply with an owner
 * updates the selected payee and the payment type before the page moves on to the review; one
 * without an owner marks the field as not found. The last answered text is kept, so checking it
 * again goes straight to its outcome without a second look-up.
 */
import { afterNextRender, Component, inject, signal, viewChild } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { formatters } from '../../../core/helpers/formatters';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { contactHelpers } from '../../../data/contacts/contact-helpers';
import { contactsFeature } from '../../../data/contacts/contacts.slice';
import { buildPayIdContact, buildPayIdResolveRequest } from '../../../data/contacts/new-contact';
import type { PaymentPayee } from '../../../data/earlier-payment/payment-payee';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import { paymentSlice, type PaymentState } from '../../../data/earlier-payment/payment.slice';
import type { PayIdLookupReply } from '../../../data/payments/payment-replies';
import { PaymentType } from '../../../data/payments/payments';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { PayIdInputComponent } from '../../../design-system/inputs/payment-inputs/pay-id-input.component';
import { PhoneContactChoiceService } from '../../../design-system/inputs/phone-contact-choice/phone-contact-choice.service';
import { PaymentAnalyticsDetails, PaymentAnalyticsLabel } from '../earlier-payment-analytics';
import { PaymentFlowService } from './payment-flow.service';

/** Finds out whom a PayID belongs to. One from the address book is looked up without a tap. */
@Component({
  selector: 'page-payment-pay-id',
  imports: [ActionPageComponent, InputAutofocusDirective, LinkComponent, PayIdInputComponent],
  template: `
    <zt-action-page
      theme="v2"
      heading="Enter account details"
      actionText="Check PayID"
      [controlGroup]="form"
      [loading]="looking()"
      (action)="check()"
    >
      <zt-pay-id-input
        #field
        theme="v2"
        [showLabel]="true"
        [zt-input-autofocus]="field"
        [disableAutoFocus]="!!payId.value"
        [controlGroup]="form"
      />
      <p class="font-secondary">
        A PayID can be a mobile number, email address, ABN or organisation ID.
      </p>
      @if (phoneContacts.isAvailable()) {
        <p class="phone">
          or
          <zt-link
            iconName="user"
            zt-automation-id="page-payment-pay-id-contacts"
            (linkClick)="searchPhoneContacts()"
          >
            Search phone contacts
          </zt-link>
        </p>
      }
    </zt-action-page>
  `,
  styles: `
    p {
      margin-top: var(--zt-space-4);
    }
    .phone {
      display: grid;
      gap: var(--zt-space-3);
    }
  `,
})
export class PaymentPayIdPage {
  private readonly store = inject(Store);
  private readonly flow = inject(PaymentFlowService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  protected readonly phoneContacts = inject(PhoneContactChoiceService);
  private readonly page = viewChild.required(ActionPageComponent);

  protected readonly payId = new FormControl('', { nonNullable: true });
  protected readonly form = new FormGroup({ payId: this.payId });
  protected readonly looking = this.store.selectSignal(paymentSlice.selectPayIdLooking);
  private readonly contacts = this.store.selectSignal(contactsFeature.selectContacts);
  /** The last text that was looked up, and whether it is somebody's. */
  private readonly last = signal({ text: '', found: false });

  constructor() {
    const { addingNewPayee, selectedPayee } = this.flow.payment();
    // While a new payee is being added the field starts empty, even if the store still holds a
    // selected payee.
    if (!addingNewPayee && selectedPayee?.value) {
      this.payId.setValue(formatters.formatPayId(selectedPayee.value));
      // Waits for the first render, as the check may end in conclude(), which reads the required
      // view child. Reading that before the view exists throws.
      afterNextRender(() => this.check(PaymentAnalyticsDetails.existingPayId));
    }
  }

  protected check(details: string = PaymentAnalyticsDetails.newPayId): void {
    const text = this.payId.value;
    const request = buildPayIdResolveRequest(text);
    // No request could be built from this text: nothing is dispatched, and no error is set here.
    if (!request) {
      return;
    }
    // The outcome is repeated for an unchanged text: after a not-found reply, a second tap sets
    // the error again and sends nothing.
    if (text === this.last().text) {
      this.conclude();
      return;
    }
    this.store.dispatch(EarlierPaymentActions.lookupPayId({ payload: request }));
    // Must come after the dispatch. lookedUp() takes the first state in which payIdLooking is
    // false, so subscribing earlier would end at once with the state from before the look-up. If
    // the customer leaves the page meanwhile, nothing in this callback runs.
    this.flow.lookedUp('payIdLooking').subscribe((payment) => {
      const { payIdDetail, payIdLookupError } = payment;
      // Silence is not the same as not found. Forgetting the text lets the next tap on the same
      // PayID ask again instead of being caught by the comparison above.
      if (this.flow.tellOfSilence(payIdLookupError)) {
        this.last.set({ text: '', found: false });
        return;
      }
      this.last.set({ text, found: !!payIdDetail });
      if (payIdDetail) {
        // Worked out before selectPayee below replaces the selected payee, because knownPayee()
        // compares the text with the earlier one.
        const known = this.knownPayee(payment, payIdDetail, text);
        if (!known) {
          this.store.dispatch(EarlierPaymentActions.addAddingNewPayee());
        }
        // Only the contact's ID and the nickname come from a known payee; the rest is the reply's.
        // For an unknown payee they are undefined and an empty text. Both stand after the spread,
        // so they win over fields of the same name in the reply.
        const { contactId, payIdNickname = '' } = known ?? {};
        this.store.dispatch(
          EarlierPaymentActions.selectPayee({
            payload: { ...payIdDetail, contactId, payIdNickname },
          }),
        );
        this.store.dispatch(EarlierPaymentActions.setPaymentType({ payload: PaymentType.PayId }));
        this.trackingService.trackButton(PaymentAnalyticsLabel.payIdChecked, details);
      }
      this.conclude();
    });
  }

  /**
   * A choice that yields nothing leaves the field as it was. A chosen PayID has to be put into the
   * field first, because check() reads its text from there.
   */
  protected async searchPhoneContacts(): Promise<void> {
    const payId = await this.phoneContacts.choose();
    if (payId) {
      this.payId.setValue(payId);
      this.check(PaymentAnalyticsDetails.existingPayId);
    }
  }

  /** From the address book, or the one whom a transaction gave. Another PayID is a new payee's. */
  private knownPayee(
    { addingNewPayee, selectedPayee }: PaymentState,
    found: PayIdLookupReply,
    text: string,
  ): PaymentPayee | null {
    // The address book is searched first, so a saved contact's name becomes the nickname even if
    // the same payee was already selected.
    const wanted = buildPayIdContact('', found);
    const contact = this.contacts().find((saved) => contactHelpers.isSamePayee(saved, wanted));
    if (contact) {
      return { contactId: contact.contactId, payIdNickname: contact.name };
    }
    // Formatted just as in the constructor, so a prefilled PayID that was left untouched still
    // matches. Once the text differs, the result is null and check() treats the payee as new.
    const isGiven = !addingNewPayee && text === formatters.formatPayId(selectedPayee?.value ?? '');
    return isGiven ? selectedPayee : null;
  }

  /**
   * Serves both a fresh reply and a repeated check. It looks only at the last outcome, which must
   * therefore be set before this is called.
   */
  private conclude(): void {
    if (this.last().found) {
      void this.routingService.navigateForward(PageKey.PaymentReviewPayIdPage);
    } else {
      this.page().setFormControlError('payId', 'payIdNotFound');
    }
  }
}
