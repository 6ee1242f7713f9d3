/*
 * Takes a PayID, typed or picked from the phone's contacts, has it resolved and stores the result
 * as the new payee for the confirmation page. Both ways end in the same submit, which differs only
 * in what it reports to tracking. A lookup in the store is reused if it resolved this very PayID.
 * A PayID that was not found is marked on the field, other failures open a dialog, and in both
 * cases the customer stays here.
 */
import { Component, DestroyRef, inject, viewChild } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { Observable } from 'rxjs';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { PaymentLookupErrorCode } from '../../../core/errors/error-codes';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { buildPayIdContact, buildPayIdResolveRequest } from '../../../data/contacts/new-contact';
import { ContactType, PayIdType } from '../../../data/payments/payments';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { PayIdInputComponent } from '../../../design-system/inputs/payment-inputs/pay-id-input.component';
import { PhoneContactChoiceService } from '../../../design-system/inputs/phone-contact-choice/phone-contact-choice.service';
import type { PayeeLookup } from '../state/send-money-state';
import { SendMoneyStore } from '../state/send-money.store';
import { payeeQuestion } from './payee-question';

/** A payee by PayID, typed or taken from the phone's address book. */
@Component({
  selector: 'zt-send-money-new-payid-contact',
  imports: [ActionPageComponent, InputAutofocusDirective, LinkComponent, PayIdInputComponent],
  template: `
    <zt-action-page
      theme="v2"
      heading="Enter account details"
      actionText="Check PayID"
      [controlGroup]="form"
      [loading]="lookupLoading()"
      (action)="submit()"
    >
      <zt-pay-id-input
        #payId
        theme="v2"
        [showLabel]="true"
        [controlGroup]="form"
        [zt-input-autofocus]="payId"
        [disableAutoFocus]="!!form.value.payId"
      />
      @if (hasPhoneContacts) {
        <p>
          or
          <zt-link [hasIcon]="false" (linkClick)="pickPhoneContact()">
            Search phone contacts
          </zt-link>
        </p>
      }
    </zt-action-page>
  `,
  styles: `
    p {
      margin-top: var(--zt-space-6);
    }
  `,
})
export class SendMoneyNewPayIdContactPage {
  private readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly phoneContacts = inject(PhoneContactChoiceService);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly page = viewChild.required(ActionPageComponent);
  private readonly field = viewChild.required(PayIdInputComponent);

  /**
   * Asked once on creation; without phone contacts the link is not offered.
   */
  protected readonly hasPhoneContacts = this.phoneContacts.isAvailable();
  private readonly question = payeeQuestion();
  protected readonly lookupLoading = this.question.loading;
  private readonly earlier = this.sendMoneyStore.externalContactPayIdDetails();
  protected readonly form = new FormGroup({
    payId: new FormControl(this.earlier?.payIdIdentifier ?? ''),
  });

  /**
   * The page's button submits without an argument and so counts as typed; take() passes false for
   * a picked contact.
   */
  protected async submit(isTyped = true): Promise<void> {
    const payId = this.form.value.payId;
    if (!payId) {
      return;
    }
    // Tracked before the check for validity, so a malformed PayID is counted too, while an empty
    // field is not.
    this.trackingService.trackButton('PayId Checked', isTyped ? 'New PayId' : 'Existing PayId');
    if (this.form.invalid) {
      return;
    }
    const lookup = this.known(payId) ?? (await this.question.ask(this.lookUp(payId)));
    const found = lookup?.lookupPayIdResponse;
    if (found) {
      this.field().blurInput();
      // Phone numbers have a contact type of their own; any other PayID type becomes
      // ContactType.payId. The type comes from the answer, not from what was typed.
      const contactType =
        found.type === PayIdType.Phone ? ContactType.payIdPhone : ContactType.payId;
      const contact = { ...buildPayIdContact(found.name, found), contactType };
      // Stored before navigating, as the confirmation page reads newPayee. The reference is reset
      // to null, so none from a biller entered earlier stays behind.
      this.sendMoneyStore.patchSendMoneyDetails({ newPayee: { contact, lookup, reference: null } });
      await this.routingService.navigateForward(PageKey.SendMoneyNewContactConfirmationPage);
    } else if (lookup?.lookupPayIdErrorCode === PaymentLookupErrorCode.PayIdNotFound) {
      this.page().setFormControlError('payId', 'payIdNotFound');
    } else if (lookup) {
      // Covers each failed lookup other than "not found". Without any lookup nothing is shown.
      await this.dialogService.show(DefaultErrorDialog);
    }
  }

  protected async pickPhoneContact(): Promise<void> {
    const payId = await this.phoneContacts.choose();
    // Choosing can outlast the page, and a destroyed page must not start a lookup or navigate. No
    // choice leaves the field untouched.
    if (payId && !this.destroyRef.destroyed) {
      this.take(payId);
    }
  }

  private take(payId: string): void {
    // setValue() wants a value for every control of the group, so a second control would have to
    // be added here. It takes effect at once, and submit() reads the picked PayID from the form
    // without a further tap.
    this.form.setValue({ payId });
    void this.submit(false);
  }

  private lookUp(typed: string): Observable<PayeeLookup> {
    // If no request can be built from the text, it is still sent as it stands, as an
    // organisation's PayID, and the answer decides.
    return this.sendMoneyStore.lookupPayId(
      buildPayIdResolveRequest(typed) ?? { payId: typed, type: PayIdType.Organisation },
    );
  }

  private known(typed: string): PayeeLookup | null {
    // Compares with the value in the answer, so a PayID that was not found has none and is asked
    // about again. The same goes for one that the answer writes differently from what was typed.
    const lookup = this.sendMoneyStore.newPayee()?.lookup;
    return lookup?.lookupPayIdResponse?.value === typed ? lookup : null;
  }
}
