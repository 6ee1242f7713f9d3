import { Component, DestroyRef, inject, viewChild } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { resolveWhileAlive } from '../../../core/session/stream-operators';
import { buildBpayContact } from '../../../data/contacts/new-contact';
import type { BillerLookupReply } from '../../../data/payments/payment-replies';
import { ContactType } from '../../../data/payments/payments';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { BpayBillerCodeInputComponent } from '../../../design-system/inputs/payment-inputs/bpay-biller-code-input.component';
import { BpayReferenceInputComponent } from '../../../design-system/inputs/payment-inputs/bpay-reference-input.component';
import { SendMoneyStore } from '../state/send-money.store';

/** A bill: who sent it, and its number. */
@Component({
  selector: 'zt-send-money-new-bpay-contact',
  imports: [
    ActionPageComponent,
    BpayBillerCodeInputComponent,
    BpayReferenceInputComponent,
    InputAutofocusDirective,
  ],
  template: `
    <zt-action-page
      theme="v2"
      actionText="Check"
      [controlGroup]="form"
      [loading]="lookupLoading()"
      (action)="submit()"
    >
      <h1 class="sr-only">Which bill are you paying?</h1>
      <zt-bpay-biller-code-input
        #code
        theme="v2"
        [showLabel]="true"
        [controlGroup]="form"
        [zt-input-autofocus]="code"
        (keydown.enter)="reference.focusInput()"
      />
      <zt-bpay-reference-input #reference theme="v2" [showLabel]="true" [controlGroup]="form" />
    </zt-action-page>
  `,
  styles: `
    zt-bpay-biller-code-input {
      display: block;
      margin-bottom: var(--zt-space-6);
    }
  `,
})
export class SendMoneyNewBPayContactPage {
  private readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly routingService = inject(RoutingService);
  private readonly page = viewChild.required(ActionPageComponent);

  protected readonly lookupLoading = this.sendMoneyStore.lookupBpayBillerLoading;
  private readonly earlier = this.sendMoneyStore.externalContactBpayDetails();
  protected readonly form = new FormGroup({
    billerCode: new FormControl(this.earlier?.bpayBillerCode ?? ''),
    refNumber: new FormControl(this.earlier?.bpayCrn ?? ''),
  });
  private alive = true;

  constructor() {
    inject(DestroyRef).onDestroy(() => (this.alive = false));
  }

  protected async submit(): Promise<void> {
    const { billerCode, refNumber } = this.form.value;
    if (!billerCode || !refNumber) {
      return;
    }
    try {
      const { billerName, variableCrn } = await resolveWhileAlive(
        () => this.alive,
        this.lookUp(billerCode),
      );
      const contact = buildBpayContact(billerName, billerCode, billerName, refNumber, variableCrn);
      this.sendMoneyStore.selectTo({ ...contact, contactType: ContactType.biller }, true);
      if (variableCrn) {
        this.sendMoneyStore.patchSendMoneyDetails({ reference: refNumber });
      }
      await this.routingService.navigateForward(PageKey.SendMoneyNewContactConfirmationPage);
    } catch {
      // Other failures have a dialog of their own.
      if (this.sendMoneyStore.isErrorInvalidBillerCode()) {
        this.page().setFormControlError('billerCode', 'billerNameNotFound');
      }
    }
  }

  /** The number alone may have changed since the biller was asked about. */
  private async lookUp(billerCode: string): Promise<BillerLookupReply> {
    const { lookupBpayBillerDetails, lookupBpayBillerResponse, lookupBpayBillerSuccess } =
      this.sendMoneyStore;
    const known = lookupBpayBillerSuccess() && lookupBpayBillerResponse();
    return known && lookupBpayBillerDetails() === billerCode
      ? known
      : this.sendMoneyStore.lookupBpayBiller(billerCode);
  }
}
