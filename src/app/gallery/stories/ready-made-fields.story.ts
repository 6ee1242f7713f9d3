/*
 * Renders the ready-made contact, log-in and card fields in a single form group. The theme comes
 * in as an input and is passed on to the fields, so the same story can be drawn in either look
 * without a second template. The card input at the end gets the group but no theme.
 */
import { Component, input } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { FormTheme } from '../../core/model/widgets';
import { CardInputComponent } from '../../design-system/inputs/card-inputs/card-input.component';
import { CardLastDigitsInputComponent } from '../../design-system/inputs/card-inputs/card-last-digits-input.component';
import { CardPinInputComponent } from '../../design-system/inputs/card-inputs/card-pin-input.component';
import { EmailInputComponent } from '../../design-system/inputs/contact-inputs/email-input.component';
import { EmailPhoneInputComponent } from '../../design-system/inputs/contact-inputs/email-phone-input.component';
import { MobileInputComponent } from '../../design-system/inputs/contact-inputs/mobile-input.component';
import { PasswordInputComponent } from '../../design-system/inputs/contact-inputs/password-input.component';
import { SecurityCodeVerificationInputComponent } from '../../design-system/inputs/contact-inputs/security-code-verification-input.component';

@Component({
  selector: 'story-ready-made-fields',
  imports: [
    CardInputComponent,
    CardLastDigitsInputComponent,
    CardPinInputComponent,
    EmailInputComponent,
    EmailPhoneInputComponent,
    MobileInputComponent,
    PasswordInputComponent,
    SecurityCodeVerificationInputComponent,
  ],
  template: `
    <zt-mobile-input [controlGroup]="form" [theme]="theme()" />
    <zt-email-phone-input [controlGroup]="form" [theme]="theme()" />
    <zt-email-input [controlGroup]="form" [theme]="theme()" />
    <zt-password-input [controlGroup]="form" [theme]="theme()" [enableShowHide]="true" />
    <zt-security-code-verification-input [controlGroup]="form" [theme]="theme()" />
    <zt-card-last-digits-input [controlGroup]="form" [theme]="theme()" />
    <zt-card-pin-input [controlGroup]="form" [theme]="theme()" />
    <zt-card-input [controlGroup]="form" />
  `,
})
export class ReadyMadeFieldsStory {
  /**
   * Falls back to the default theme when the host sets nothing. The template reads it as a signal,
   * so a later change reaches the fields without rebuilding the form.
   */
  readonly theme = input<FormTheme>(FormTheme.default);
  /**
   * Created once per story and shared, so two stories on a page, for instance one per theme, do
   * not mix their values.
   */
  protected readonly form = new FormGroup({});
}
