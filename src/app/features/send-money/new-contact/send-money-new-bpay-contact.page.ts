/*
 * Takes a biller code and a reference number, has the biller looked up and keeps the outcome in
 * the send-money store as the new payee. Submitting reuses the lookup already in the store while
 * the biller code is unchanged, and otherwise asks through the payee question, whose loading
 * signal the page shows. A found biller is stored before the confirmation page opens, because that
 * page reads the payee from the store. A failure keeps the customer here, with a retry or an error
 * on the biller code field.
 */
import { Component, inject, viewChild } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { buildBpayContact } from '../../../data/contacts/new-contact';
import { ContactType } from '../../../data/payments/payments';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { BpayBillerCodeInputComponent } from '../../../design-system/inputs/payment-inputs/bpay-biller-code-input.component';
import { BpayReferenceInputComponent } from '../../../design-system/inputs/payment-inputs/bpay-reference-input.component';
import { LookupFailuresService } from '../state/lookup-failures.service';
import type { PayeeLookup } from '../state/send-money-state';
import { SendMoneyStore } from '../state/send-money.store';
import { lookupFailure } from '../state/with-payee-lookups';
import { payeeQuestion } from './payee-question';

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
        (keydown.enter)="reference.focusInput(); $event.preventDefault()"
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
  private readonly lookupFailures = inject(LookupFailuresService);
  private readonly page = viewChild.required(ActionPageComponent);

  private readonly question = payeeQuestion();
  protected readonly lookupLoading = this.question.loading;
  private readonly earlier = this.sendMoneyStore.externalContactBpayDetails();
  /**
   * Coming back fills the fields from the contact in the store. Where that has no bpayCrn, the
   * store's reference stands in, but only if there is an earlier contact: without one, a reference
   * left in the store must not turn up beside an empty biller code.
   */
  protected readonly form = new FormGroup({
    billerCode: new FormControl(this.earlier?.bpayBillerCode ?? ''),
    refNumber: new FormControl(
      this.earlier?.bpayCrn ?? (this.earlier && this.sendMoneyStore.reference()) ?? '',
    ),
  });

  protected async submit(): Promise<void> {
    const { billerCode, refNumber } = this.form.value;
    if (!billerCode || !refNumber) {
      return;
    }
    // With no lookup at the end of this, neither a biller nor a failure is found below and the
    // page stays as it was.
    const lookup =
      this.known(billerCode) ??
      (await this.question.ask(this.sendMoneyStore.lookupBpayBiller(billerCode)));
    const biller = lookup?.lookupBpayBillerResponse;
    if (biller) {
      const { billerName, variableCrn } = biller;
      const contact = buildBpayContact(billerName, billerCode, billerName, refNumber, variableCrn);
      // This replaces the whole newPayee, lookup included, so that known() can reuse it. The
      // reference is set only for a variableCrn; otherwise it is null and the confirmation page
      // has just the contact's own bpayCrn to show.
      this.sendMoneyStore.patchSendMoneyDetails({
        newPayee: {
          contact: { ...contact, contactType: ContactType.biller },
          lookup,
          reference: variableCrn ? refNumber : null,
        },
      });
      await this.routingService.navigateForward(PageKey.SendMoneyNewContactConfirmationPage);
      return;
    }
    const failure = lookup && lookupFailure(lookup);
    if (failure?.isUnexpected) {
      // The retry runs submit() from the start, so it reads the fields as they are by then.
      await this.lookupFailures.offerRetry(failure.message, () => this.submit());
    } else if (failure) {
      this.page().setFormControlError('billerCode', 'billerNameNotFound');
    }
  }

  /** The number alone may have changed since the biller was asked about. */
  private known(billerCode: string): PayeeLookup | null {
    // A lookup made for a BSB or a PayID has no matching biller code and gives null. With 12345
    // looked up before, a new reference for 12345 reuses the answer, while 12346 is asked about.
    const lookup = this.sendMoneyStore.newPayee()?.lookup;
    return lookup?.lookupBpayBillerDetails === billerCode ? lookup : null;
  }
}
