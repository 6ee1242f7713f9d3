/*
 * Takes the security code sent to the customer's own mobile number and stores it for a later
 * request. Entering the page fills the field from the store and starts listening for errors in
 * sending a code; leaving it signals through left. Sending a new code goes through actions, and
 * the resend component follows the progress through two streams from the store. Where the flow
 * goes next is not decided here: the path comes in the navigation state.
 */
import { Component, computed, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { Subject } from 'rxjs';
import { formatters } from '../../../core/helpers/formatters';
import { RoutingService } from '../../../core/routing/routing.service';
import { customerDetailsSlice } from '../../../data/customer/customer-details.slice';
import { OtpActions, otpSlice } from '../../../data/security-code/otp.slice';
import { OtpService } from '../../../data/security-code/otp.service';
import { ResendCodeComponent } from '../../../design-system/display/resend-code/resend-code.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { SecurityCodeVerificationInputComponent } from '../../../design-system/inputs/contact-inputs/security-code-verification-input.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import type { CodePageState } from './shared-account-flow.service';

/**
 * In seconds: 180 / 60 = 3, the three minutes that the template's description promises. The two
 * have to be changed together.
 */
const secondsValid = 180;

/** Takes the security code. The bank checks it with the request that it confirms, some pages later. */
@Component({
  selector: 'page-otp',
  imports: [
    ActionPageComponent,
    InputAutofocusDirective,
    ResendCodeComponent,
    SecurityCodeVerificationInputComponent,
  ],
  template: `
    <zt-action-page
      theme="v2"
      headerTitle="Enter security code"
      [controlGroup]="form"
      (action)="next()"
    >
      <zt-security-code-verification-input
        #field
        theme="v2"
        [showLabel]="true"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
      />
      <p>
        Code has been sent to
        <br />
        <strong>{{ mobile() }}</strong>
      </p>
      <zt-resend-code
        isSendButtonVisible
        sendButtonText="Send a new code"
        description="Code is valid for 3 minutes."
        [maxTimeout]="secondsValid"
        [sending$]="sending$"
        [sent$]="sent$"
        (sendButtonOnClick)="sendAgain()"
        (countdownOnFinish)="reset()"
      />
    </zt-action-page>
  `,
  styles: `
    p {
      margin-top: var(--zt-space-5);
    }
  `,
})
export class SharedAccountsOTPPage implements ViewWillEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly otpService = inject(OtpService);

  /**
   * A template sees only members of its class, so the constant is repeated as a field.
   */
  protected readonly secondsValid = secondsValid;
  protected readonly sending$ = this.store.select(otpSlice.selectOtpTokenGenerating);
  protected readonly sent$ = this.store.select(otpSlice.selectOtpTokenGenerated);
  private readonly typed = this.store.selectSignal(otpSlice.selectOtpTokenCode);
  private readonly mobileNumber = this.store.selectSignal(customerDetailsSlice.selectMobileNumber);
  protected readonly mobile = computed(() =>
    formatters.shortNumberFormatter(this.mobileNumber() ?? ''),
  );

  private readonly activationToken = new FormControl('', { nonNullable: true });
  protected readonly form = new FormGroup({ activationToken: this.activationToken });
  /**
   * Emits on each leave but is not completed, so the same subject can serve the next entry as
   * well.
   */
  private readonly left = new Subject<void>();

  /**
   * Runs on each entry, not just at construction, because Ionic may keep the page in the stack
   * while later pages lie on top. Using reset instead of setValue also makes the control pristine
   * and untouched again.
   */
  ionViewWillEnter(): void {
    // Empty once the bank has refused it.
    this.activationToken.reset(this.typed() ?? '');
    this.otpService.initOtpGenerateErrorSubscription(
      this.store.select(otpSlice.selectOtpTokenGenerateError),
      this.left,
    );
  }

  /**
   * Ionic finds this hook by its name alone. The class doesn't declare the matching interface, so
   * the compiler wouldn't notice a renaming, and left would no longer emit.
   */
  ionViewWillLeave(): void {
    this.left.next();
  }

  protected sendAgain(): void {
    this.store.dispatch(OtpActions.generateOtpToken());
  }

  /**
   * Called when the resend component's countdown has run out. It touches only the store's state of
   * generating a code, not what has been typed in the field.
   */
  protected reset(): void {
    this.store.dispatch(OtpActions.resetGenerateOtpToken());
  }

  protected next(): void {
    // Stored before the navigation, so that the code is there for the pages that follow and for a
    // return to this one.
    this.store.dispatch(OtpActions.setOtpTokenCode({ payload: this.activationToken.value }));
    // Separates the target from what the target should receive. A state of { path: P,
    // isSharedAccountFlow: true } opens P with { isSharedAccountFlow: true }. The page must be
    // opened with such a state, since destructuring needs an object.
    const { path, ...state } = this.routingService.getCurrentNavigationOptions()
      ?.state as CodePageState;
    void this.routingService.navigateForward(path, { routeOptions: { state } });
  }
}
