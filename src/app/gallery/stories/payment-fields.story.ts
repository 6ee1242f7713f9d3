/*
 * Repeats one set of payment fields for each form that submittedForms returns, under a heading
 * with the form's theme. All fields of a round get the same group and theme, so they belong to one
 * form. Most of them start with a default value, chosen to show how a field formats or judges it;
 * the last three are given none.
 */
import { Component } from '@angular/core';
import { SettlementSystem } from '../../data/payments/payments';
import { AccountNameInputComponent } from '../../design-system/inputs/payment-inputs/account-name-input.component';
import { AccountNumberInputComponent } from '../../design-system/inputs/payment-inputs/account-number-input.component';
import { AmountInputComponent } from '../../design-system/inputs/payment-inputs/amount-input.component';
import { BpayBillerCodeInputComponent } from '../../design-system/inputs/payment-inputs/bpay-biller-code-input.component';
import { BpayReferenceInputComponent } from '../../design-system/inputs/payment-inputs/bpay-reference-input.component';
import { BsbInputComponent } from '../../design-system/inputs/payment-inputs/bsb-input.component';
import { DescriptionInputComponent } from '../../design-system/inputs/payment-inputs/description-input.component';
import { EndToEndIdInputComponent } from '../../design-system/inputs/payment-inputs/end-to-end-id-input.component';
import { PayIdInputComponent } from '../../design-system/inputs/payment-inputs/pay-id-input.component';
import { PayeeNicknameInputComponent } from '../../design-system/inputs/payment-inputs/payee-nickname-input.component';
import { submittedForms } from './submitted-forms';

/**
 * Two amount fields share a group, so the second has an id of its own to be told apart from the
 * first. It starts at 900 with a maximum of 500, which puts it over the limit from the beginning.
 */
@Component({
  selector: 'story-payment-fields',
  imports: [
    AccountNameInputComponent,
    AccountNumberInputComponent,
    AmountInputComponent,
    BpayBillerCodeInputComponent,
    BpayReferenceInputComponent,
    BsbInputComponent,
    DescriptionInputComponent,
    EndToEndIdInputComponent,
    PayIdInputComponent,
    PayeeNicknameInputComponent,
  ],
  template: `
    @for (form of forms; track form) {
      <h2>Theme {{ form.theme }}</h2>
      <zt-amount-input defaultValue="1234.5" [controlGroup]="form.group" [theme]="form.theme" />
      <zt-amount-input
        id="tooMuch"
        defaultValue="900"
        [maxAmount]="500"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-description-input
        defaultValue="Dinner at the café"
        [settlementSystem]="SettlementSystem.DE"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-account-name-input
        defaultValue="Ruby & Max"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-bsb-input defaultValue="999001" [controlGroup]="form.group" [theme]="form.theme" />
      <zt-account-number-input
        defaultValue="12345678"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-bpay-biller-code-input
        defaultValue="1"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-bpay-reference-input
        defaultValue="12345678901234567890"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-end-to-end-id-input [controlGroup]="form.group" [theme]="form.theme" />
      <zt-pay-id-input [controlGroup]="form.group" [theme]="form.theme" />
      <zt-payee-nickname-input [controlGroup]="form.group" [theme]="form.theme" />
    }
  `,
  styles: `
    h2 {
      margin-block: var(--zt-space-6);
    }
  `,
})
export class PaymentFieldsStory {
  /**
   * A template can only reach members of its class, so the imported enum has to be exposed here
   * for the description field to use SettlementSystem.DE.
   */
  protected readonly SettlementSystem = SettlementSystem;
  /**
   * Called once per story instance, so the groups stay the same objects for as long as the story
   * lives. The loop tracks by object, and new ones on each read would rebuild all the fields.
   */
  protected readonly forms = submittedForms();
}
