/*
 * Shows the security code form for one waiting request and settles that request through
 * StepUpService. Submitting sends the request again with the code and closes the dialog once that
 * call has finished; cancelling closes first, leaves a loading page if one lies beneath, and then
 * cancels the request. Both ways end in the same cleanup, which also resets the step-up state in
 * the store. The submitting signal holds back a second submit and disables Cancel.
 */
import { Component, computed, inject, input, signal, viewChild } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { NumberMaskKind } from '../../../core/model/input-kinds';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { StepUpActions } from '../../../core/store/step-up.slice';
import { customerDetailsSlice } from '../../../data/customer/customer-details.slice';
import { OtpStepUpAction } from '../../../data/payments/payments';
import { StepUpService } from '../../../data/security-code/step-up.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { DialogComponent } from '../../../design-system/foundation/dialog/dialog.component';
import { HideMobileNumberPipe } from '../../../design-system/foundation/pipes/hide-mobile-number.pipe';
import { NumberMaskPipe } from '../../../design-system/foundation/pipes/number-mask.pipe';
import { SecurityCodeVerificationInputComponent } from '../../../design-system/inputs/contact-inputs/security-code-verification-input.component';
import { FormComponent } from '../../../design-system/inputs/form/form.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';

/** Two can follow each other: a payment, and the payee who is saved after it. */
const purposes: Partial<Record<string, string>> = {
  [OtpStepUpAction.CreateContact]: 'To save your contact',
  [OtpStepUpAction.CreatePayment]: 'To send your payment',
  [OtpStepUpAction.CreateScheduledPayment]: 'To schedule your payment',
};

/**
 * Asks for the code that the bank wants before it carries out a request, and hands it to whoever sent that.
 * It stays open, and can't be cancelled, until the bank has answered.
 */
@Component({
  selector: 'zt-dialog-otp-step-up',
  imports: [
    ButtonComponent,
    DialogComponent,
    FormComponent,
    HideMobileNumberPipe,
    InputAutofocusDirective,
    NumberMaskPipe,
    ReadDigitsDirective,
    SecurityCodeVerificationInputComponent,
  ],
  template: `
    <zt-dialog title="Enter security code" [buttons]="[]">
      <p class="purpose">{{ purpose() }}</p>
      <zt-form
        submitButtonText="Validate"
        [formGroup]="otpFormGroup"
        [submitting]="submitting()"
        (formSubmit)="onSubmit()"
      >
        <!-- prettier-ignore -->
        <p>
          We've sent a code to
          <span [zt-read-digits]="customerMobile() | numberMask: mobileNumber | hideMobileNumber"></span>
        </p>
        <zt-security-code-verification-input
          #code
          id="otp"
          label="Security code"
          [controlGroup]="otpFormGroup"
          [zt-input-autofocus]="code"
        />
        <p class="validity">Code is valid for 5 minutes.</p>
        <zt-button
          zt-form-end
          zt-dialog-cancel
          isLink
          [disabled]="submitting()"
          (buttonClick)="cancelDialog()"
        >
          Cancel
        </zt-button>
      </zt-form>
    </zt-dialog>
  `,
  styles: `
    zt-security-code-verification-input {
      display: block;
      margin-top: var(--zt-space-5);
      text-align: start;
    }

    .purpose,
    .validity {
      color: var(--zt-text-secondary);
    }

    .purpose {
      margin-bottom: var(--zt-space-4);
    }

    .validity {
      margin-bottom: var(--zt-space-6);
    }
  `,
})
export class DialogOtpStepUpComponent {
  private readonly store = inject(Store);
  private readonly router = inject(Router);
  private readonly routingService = inject(RoutingService);
  private readonly stepUpService = inject(StepUpService);
  /**
   * A required view child can be read only once the view exists, which holds for the button and
   * form handlers that lead to closeDialog.
   */
  private readonly dialog = viewChild.required(DialogComponent);

  /**
   * Identifies the waiting request; sending again and cancelling must both use this same id.
   */
  readonly otpUuid = input.required<string>();
  readonly action = input.required<string>();
  /** The loading page that may lie beneath waits for something else. */
  readonly inBackground = input(false);

  private readonly mobile = this.store.selectSignal(customerDetailsSlice.selectMobileNumber);

  /**
   * Starts without controls. The template hands it to the code input, and onSubmit expects to find
   * the value there under the key otp.
   */
  protected readonly otpFormGroup = new FormGroup({});
  protected readonly submitting = signal(false);
  /**
   * An action that is missing from the map gives undefined, which leaves the purpose paragraph
   * empty.
   */
  protected readonly purpose = computed(() => purposes[this.action()]);
  /**
   * The empty string stands in until the store has a number, so the pipes in the template get a
   * string.
   */
  protected readonly customerMobile = computed(() => this.mobile() ?? '');
  /**
   * A template sees only members of its class, so the mask kind has to be exposed here.
   */
  protected readonly mobileNumber = NumberMaskKind.MobileNumber;

  protected async onSubmit(): Promise<void> {
    // A second submit while the first is under way would send the same request twice.
    if (this.submitting()) {
      return;
    }
    const { otp } = this.otpFormGroup.value as { otp: string };
    this.submitting.set(true);
    // Awaited so that the dialog stays in place, with its form marked as submitting, until the
    // call is done.
    await this.stepUpService.sendAgain(this.otpUuid(), otp);
    this.closeDialog();
  }

  protected async cancelDialog(): Promise<void> {
    this.closeDialog();
    // The loading page first: it would take the end of the request for a failure.
    if (!this.inBackground() && this.router.url.startsWith(`${PageKey.LoadingPage}/`)) {
      // The slash in the test above makes sure that a longer page name with the same beginning
      // doesn't count. With inBackground set, the loading page stays, as it belongs to other work.
      await this.routingService.navigateBackward();
    }
    // Comes last, after the awaited navigation, so that the loading page is gone when the request
    // ends.
    this.stepUpService.cancel(this.otpUuid());
  }

  /**
   * Closing and resetting belong together, or the store would still hold step-up state for a
   * dialog that is gone.
   */
  private closeDialog(): void {
    this.dialog().close();
    this.store.dispatch(StepUpActions.resetStepUpState());
  }
}
