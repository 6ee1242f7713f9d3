/*
 * Repeats a column of personal-detail and card fields for every form from submittedForms, passing
 * each field the form's group and theme. Each kind of field appears once per form, so the fields
 * of a group need no ids to tell them apart here. The full card input stands after the loop, once,
 * with neither a group nor a theme.
 */
import { Component } from '@angular/core';
import { CardInputComponent } from '../../design-system/inputs/card-inputs/card-input.component';
import { CardLastDigitsInputComponent } from '../../design-system/inputs/card-inputs/card-last-digits-input.component';
import { CardPinInputComponent } from '../../design-system/inputs/card-inputs/card-pin-input.component';
import { EmailInputComponent } from '../../design-system/inputs/contact-inputs/email-input.component';
import { EmailPhoneInputComponent } from '../../design-system/inputs/contact-inputs/email-phone-input.component';
import { MobileInputComponent } from '../../design-system/inputs/contact-inputs/mobile-input.component';
import { PasswordInputComponent } from '../../design-system/inputs/contact-inputs/password-input.component';
import { SecurityCodeVerificationInputComponent } from '../../design-system/inputs/contact-inputs/security-code-verification-input.component';
import { FirstNameInputComponent } from '../../design-system/inputs/name-inputs/first-name-input.component';
import { LastNameInputComponent } from '../../design-system/inputs/name-inputs/last-name-input.component';
import { MiddleNameInputComponent } from '../../design-system/inputs/name-inputs/middle-name-input.component';
import { submittedForms } from './submitted-forms';

/**
 * Some fields start empty and others with a value, so both states can be compared within one
 * theme. Several defaults are deliberately partial, such as a mobile number with seven digits and
 * an email address whose domain has no dot. The name defaults carry an accent and an apostrophe,
 * characters that a letters-only rule for names would turn away.
 */
@Component({
  selector: 'story-contact-fields',
  imports: [
    CardInputComponent,
    CardLastDigitsInputComponent,
    CardPinInputComponent,
    EmailInputComponent,
    EmailPhoneInputComponent,
    FirstNameInputComponent,
    LastNameInputComponent,
    MiddleNameInputComponent,
    MobileInputComponent,
    PasswordInputComponent,
    SecurityCodeVerificationInputComponent,
  ],
  template: `
    @for (form of forms; track form) {
      <h2>Theme {{ form.theme }}</h2>
      <zt-mobile-input defaultValue="0412345" [controlGroup]="form.group" [theme]="form.theme" />
      <zt-email-phone-input [controlGroup]="form.group" [theme]="form.theme" />
      <zt-email-input defaultValue="ruby@post" [controlGroup]="form.group" [theme]="form.theme" />
      <zt-password-input
        defaultValue="secret"
        [enableShowHide]="true"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-security-code-verification-input [controlGroup]="form.group" [theme]="form.theme" />
      <zt-first-name-input defaultValue="Zoë" [controlGroup]="form.group" [theme]="form.theme" />
      <zt-middle-name-input [controlGroup]="form.group" [theme]="form.theme" />
      <zt-last-name-input defaultValue="O'Neil" [controlGroup]="form.group" [theme]="form.theme" />
      <zt-card-last-digits-input [controlGroup]="form.group" [theme]="form.theme" />
      <zt-card-pin-input defaultValue="12" [controlGroup]="form.group" [theme]="form.theme" />
    }
    <zt-card-input />
  `,
  styles: `
    h2 {
      margin-block: var(--zt-space-6);
    }
  `,
})
export class ContactFieldsStory {
  /**
   * Created once per story instance. The template tracks the forms by object identity, so calling
   * submittedForms from the template instead would give the loop new objects to compare whenever
   * it builds them afresh.
   */
  protected readonly forms = submittedForms();
}
