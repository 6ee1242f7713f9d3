/*
 * Shows the masked number, a code field and a resend control, and passes what the customer does on
 * to the owner as outputs. Nothing is sent or checked here: the code leaves through submit, and
 * the owner answers a failure by calling askAgain on this instance. The two streams come from the
 * owner and are handed on to the resend control.
 */
import { Component, input, output, viewChild } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Observable } from 'rxjs';
import { NumberMaskKind } from '../../../core/model/input-kinds';
import { ResendCodeComponent } from '../../../design-system/display/resend-code/resend-code.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { NumberMaskPipe } from '../../../design-system/foundation/pipes/number-mask.pipe';
import { SecurityCodeVerificationInputComponent } from '../../../design-system/inputs/contact-inputs/security-code-verification-input.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';

/** The page that asks for the code of a text message. Its owner checks the code and sends new ones. */
@Component({
  selector: 'mb-enter-security-code',
  imports: [
    ActionPageComponent,
    InputAutofocusDirective,
    NumberMaskPipe,
    ReadDigitsDirective,
    ResendCodeComponent,
    SecurityCodeVerificationInputComponent,
  ],
  template: `
    <zt-action-page heading="Enter security code" [controlGroup]="form" (action)="submit()">
      <!-- prettier-ignore -->
      <p zt-intro-text>
        We've sent a code to
        <span [zt-read-digits]="maskedMobileNumber() | numberMask: maskKind"></span>.
      </p>
      <zt-security-code-verification-input
        #field
        id="securityCode"
        label="Security code"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
      />
      <zt-resend-code
        isSendButtonVisible
        [sending$]="sending$()"
        [sent$]="sent$()"
        (sendButtonOnClick)="resend.emit()"
        (countdownOnFinish)="resendReady.emit()"
      />
    </zt-action-page>
  `,
})
export class EnterSecurityCodeComponent {
  readonly maskedMobileNumber = input.required<string | null>();
  readonly sending$ = input.required<Observable<boolean>>();
  readonly sent$ = input.required<Observable<boolean>>();

  readonly entered = output<string>();
  readonly resend = output<void>();
  /** Another code may be asked for. */
  readonly resendReady = output<void>();

  /**
   * Required, so reading it before the first rendering throws; askAgain is for a page that is
   * already shown.
   */
  private readonly field = viewChild.required(SecurityCodeVerificationInputComponent);
  /**
   * Starts without controls. The template gives it to the page and to the input, and submit counts
   * on a value under securityCode, which is also the id of that input.
   */
  protected readonly form = new FormGroup({});
  protected readonly maskKind = NumberMaskKind.UserName;

  /** After a failure. A code that the bank refused goes; without its answer the same one may still do. */
  askAgain(refused: boolean): void {
    if (refused) {
      // With false the digits stay in the field, so the customer can send them again without
      // typing.
      this.form.reset();
    }
    this.field().focusInput();
  }

  protected submit(): void {
    // A group built from an empty object has no typed controls, hence the cast; the compiler
    // cannot check this key.
    const { securityCode } = this.form.value as { securityCode: string };
    this.entered.emit(securityCode);
  }
}
