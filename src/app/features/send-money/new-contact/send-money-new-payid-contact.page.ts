import { Component, DestroyRef, inject, viewChild } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { PaymentLookupErrorCode } from '../../../core/errors/error-codes';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { resolveWhileAlive } from '../../../core/session/stream-operators';
import { buildPayIdContact, buildPayIdResolveRequest } from '../../../data/contacts/new-contact';
import type { PayIdLookupReply } from '../../../data/payments/payment-replies';
import { ContactType, PayIdType } from '../../../data/payments/payments';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { PayIdInputComponent } from '../../../design-system/inputs/payment-inputs/pay-id-input.component';
import { PhoneContactChoiceService } from '../../../design-system/inputs/phone-contact-choice/phone-contact-choice.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { SendMoneyStore } from '../state/send-money.store';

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
  private readonly page = viewChild.required(ActionPageComponent);
  private readonly field = viewChild.required(PayIdInputComponent);

  protected readonly hasPhoneContacts = this.phoneContacts.isAvailable();
  protected readonly lookupLoading = this.sendMoneyStore.lookupPayIdLoading;
  protected readonly form = new FormGroup({
    payId: new FormControl(
      this.sendMoneyStore.externalContactPayIdDetails()?.payIdIdentifier ?? '',
    ),
  });
  private alive = true;

  constructor() {
    inject(DestroyRef).onDestroy(() => (this.alive = false));
  }

  protected async submit(isTyped = true): Promise<void> {
    const payId = this.form.value.payId;
    if (!payId) {
      return;
    }
    this.trackingService.trackButton('PayId Checked', isTyped ? 'New PayId' : 'Existing PayId');
    if (this.form.invalid) {
      return;
    }
    try {
      const found = await resolveWhileAlive(() => this.alive, this.lookUp(payId));
      this.field().blurInput();
      const contactType =
        found.type === PayIdType.Phone ? ContactType.payIdPhone : ContactType.payId;
      this.sendMoneyStore.selectTo({ ...buildPayIdContact(found.name, found), contactType }, true);
      await this.routingService.navigateForward(PageKey.SendMoneyNewContactConfirmationPage);
    } catch {
      if (this.sendMoneyStore.lookupPayIdErrorCode() === PaymentLookupErrorCode.PayIdNotFound) {
        this.page().setFormControlError('payId', 'payIdNotFound');
      } else {
        await this.dialogService.show(DefaultErrorDialog);
      }
    }
  }

  protected async pickPhoneContact(): Promise<void> {
    const payId = await this.phoneContacts.choose();
    if (payId && this.alive) {
      this.take(payId);
    }
  }

  private take(payId: string): void {
    this.form.setValue({ payId });
    void this.submit(false);
  }

  private async lookUp(typed: string): Promise<PayIdLookupReply> {
    const { externalContactPayIdDetails, lookupPayIdResponse, lookupPayIdSuccess } =
      this.sendMoneyStore;
    const known = lookupPayIdSuccess() && lookupPayIdResponse();
    return known && externalContactPayIdDetails()?.payIdIdentifier === typed
      ? known
      : this.sendMoneyStore.lookupPayId(buildPayIdResolveRequest(typed) ?? typed);
  }
}
