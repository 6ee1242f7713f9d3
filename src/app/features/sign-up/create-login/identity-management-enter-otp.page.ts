/*
 * Checks the security code sent to the customer's mobile and registers the phone with it. Next
 * opens a loading page that runs activate(), which sends the action chosen by activation() and
 * turns an error in the store into a rejection. Success leads to goOn(), failure to explain(),
 * which returns here and shows the error. The identity management slice is the shared memory: its
 * userId and otpUuid tell whether the code still has to be checked. Asking for a new code runs
 * beside this path, with its own countdown and error listener.
 */
import { Component, inject, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup } from '@angular/forms';
import { Actions, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { ErrorCodeMessage, ErrorText } from '../../../core/errors/error-code-message';
import { formatters } from '../../../core/helpers/formatters';
import { NumberMaskKind } from '../../../core/model/input-kinds';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { authSlice } from '../../../core/store/auth.slice';
import { injectOutcome } from '../../../core/store/outcome';
import {
  IdentityManagementActions,
  identityManagementSlice,
} from '../../../data/identity-management/identity-management.slice';
import { DeviceType } from '../../../data/login-devices/login-device';
import { OnboardingErrorCode, OnboardingStep } from '../../../data/onboarding/onboarding-codes';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { ResendCodeComponent } from '../../../design-system/display/resend-code/resend-code.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { NumberMaskPipe } from '../../../design-system/foundation/pipes/number-mask.pipe';
import { SecurityCodeVerificationInputComponent } from '../../../design-system/inputs/contact-inputs/security-code-verification-input.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';
import { LoginCreatedService } from './login-created.service';

/** Seconds between one code and the next. */
const pauseBetweenCodes = 30;

/** The code that was sent to the new customer's mobile. */
@Component({
  selector: 'page-identity-management-enter-otp',
  imports: [
    ActionPageComponent,
    InputAutofocusDirective,
    NumberMaskPipe,
    ReadDigitsDirective,
    ResendCodeComponent,
    SecurityCodeVerificationInputComponent,
  ],
  template: `
    <zt-action-page heading="Create your login" [controlGroup]="form" (action)="next()">
      <!-- prettier-ignore -->
      <p zt-intro-text>
        Drop in the code we sent to
        <span [zt-read-digits]="state().mobileNumber | numberMask: maskKind"></span>.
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
        [maxTimeout]="resendWait()"
        [sending$]="sending$"
        [sent$]="sent$"
        (sendButtonOnClick)="sendNewCode()"
        (countdownOnFinish)="allowNewCode()"
      />
    </zt-action-page>
  `,
})
export class IdentityManagementEnterOtpPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly criticalErrorService = inject(CriticalErrorService);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly loginCreated = inject(LoginCreatedService);
  private readonly outcomeOf = injectOutcome();

  private readonly field = viewChild.required(SecurityCodeVerificationInputComponent);
  protected readonly form = new FormGroup({});
  protected readonly maskKind = NumberMaskKind.UserName;

  protected readonly state = this.store.selectSignal(
    identityManagementSlice.selectIdentityManagementState,
  );
  private readonly activationError = this.store.selectSignal(
    identityManagementSlice.selectActivationError,
  );
  /**
   * Must be declared above resendWait, whose initial value comes from secondsLeft() and so reads
   * this signal while the class is being built.
   */
  private readonly sentAt = this.store.selectSignal(authSlice.selectCreateUserOTPTimeout);
  /** The page may open again for the code that was sent before. */
  protected readonly resendWait = signal(this.secondsLeft());
  protected readonly sending$ = this.store.select(
    identityManagementSlice.selectSecurityCodeRequesting,
  );
  protected readonly sent$ = this.store.select(identityManagementSlice.selectSecurityCodeRequested);

  constructor() {
    // When the pause is already over on opening, the request state is reset here at once, the same
    // step that the end of a countdown takes.
    if (!this.resendWait()) {
      this.allowNewCode();
    }
    this.store.dispatch(
      OnboardingActions.setOnboardingCurrentStep({ payload: OnboardingStep.VerifyMobile }),
    );
    // Catches failures of the codes asked for on this page, since sendNewCode() does not wait for
    // an answer. Closing the dialog permits another request without sitting out the countdown. The
    // subscription ends with the page; takeUntilDestroyed() without an argument needs the
    // injection context of the constructor.
    inject(Actions)
      .pipe(ofType(IdentityManagementActions.createUserError), takeUntilDestroyed())
      .subscribe(({ payload: error }) => {
        void this.criticalErrorService.show({ error, closed: () => this.allowNewCode() });
      });
  }

  protected sendNewCode(): void {
    // A new code starts a full pause, whatever was left of the one computed when the page opened.
    this.resendWait.set(pauseBetweenCodes);
    this.store.dispatch(
      IdentityManagementActions.createUser({ payload: { mobileNumber: this.mobileNumber } }),
    );
  }

  protected allowNewCode(): void {
    // Clears the state of the last code request in the store. Three places lead here: opening the
    // page late, the end of the countdown and the closing of the error dialog.
    this.store.dispatch(IdentityManagementActions.requestSecurityCodeErrorReset());
  }

  protected next(): void {
    void this.routingService.navigateToLoading({
      load: () => this.activate(),
      // goOn runs after activate() has resolved, and explain receives what it threw. That may be a
      // text or an ErrorText, hence the cast.
      loadedAction: () => this.goOn(),
      errorAction: (error) => this.explain(error as string | ErrorText),
    });
  }

  private async activate(): Promise<void> {
    // One call covers both steps, checking the code and registering the phone, so the awaited
    // actions are the registered device and the error of either step.
    await this.outcomeOf(
      this.activation(),
      IdentityManagementActions.setRegisterDeviceV2,
      IdentityManagementActions.registerDeviceV2Error,
      IdentityManagementActions.activateUserError,
    );
    // The result of the wait is not used; the failure is taken from the store. Throwing it makes
    // the load promise reject, which is what brings the loading page to its errorAction.
    const error = this.activationError();
    if (error) {
      throw error;
    }
  }

  /**
   * Chooses between a first attempt and a repeat. With a userId and no otpUuid it registers the
   * device alone; in every other case, such as an otpUuid still waiting, it sends the typed code.
   */
  private activation(): Action {
    const { deviceName } = this.appMetadataService.metadata;
    const { otpUuid, userId, userUuid, username } = this.state();
    if (userId && !otpUuid) {
      // The code was right, and is used up: only this phone's registration is missing.
      const payload = { deviceName, type: DeviceType.FIDO2 };
      return IdentityManagementActions.registerDeviceV2({ payload });
    }
    // The group is declared without controls and the input works on it through controlGroup, so
    // its type does not know securityCode and the cast supplies it.
    const { securityCode } = this.form.value as { securityCode: string };
    return IdentityManagementActions.activateUser({
      payload: {
        activationToken: securityCode,
        authProviderUserId: userUuid,
        deviceName,
        isTncAccepted: true,
        mobileNumber: this.mobileNumber,
        otpUuid,
        username,
      },
    });
  }

  private goOn(): Promise<unknown> {
    // Without a passkey to set up, the login is complete and the service takes over; otherwise the
    // passkey introduction comes next.
    return this.state().skipPasskey
      ? this.loginCreated.goOn()
      : this.routingService.navigateForward(PageKey.IdentityManagementPasskeyIntroPage);
  }

  private async explain(error: string | ErrorText): Promise<void> {
    // Going back first puts the customer on the form again before the dialog opens. The error came
    // in as an argument, so resetting it in the store on the next line does not lose the text to
    // show.
    await this.routingService.navigateBackward();
    this.store.dispatch(IdentityManagementActions.activateUserErrorReset());
    // Once the code has been taken, only the phone's registration is tried again.
    if (!this.state().userId) {
      // Without a userId the code was not accepted, so the field is emptied for another one.
      this.form.reset();
    }
    // The customer already has a login, so another code would not help. The dialog then gets two
    // buttons, one to log in and one to change the number. An ErrorText object never equals this
    // entry by accident, as objects compare by identity.
    const isKnown = error === ErrorCodeMessage[OnboardingErrorCode.customerUserAlreadyRegistered];
    const way = (text: string, page: PageKey) => ({
      text,
      role: 'cancel',
      secondary: true,
      handler: () => this.routingService.navigateBackToPageInHistory(page),
    });
    await this.criticalErrorService.show({
      error,
      // Puts the cursor back in the code field once the dialog is gone.
      closed: () => this.field().focusInput(),
      ...(isKnown && {
        config: {
          buttons: [
            way('Log in', PageKey.OnboardingWelcomePage),
            way('Go back', PageKey.IdentityManagementMobilePage),
          ],
        },
      }),
    });
  }

  /**
   * Rounds up, so the wait never ends early: a code sent 12.4 seconds ago leaves 17.6, shown as
   * 18. After 45 seconds the difference is -15, which Math.max lifts to 0.
   */
  private secondsLeft(): number {
    const passed = (Date.now() - Date.parse(this.sentAt() ?? '')) / 1000;
    return Math.max(0, Math.ceil(pauseBetweenCodes - passed));
  }

  /**
   * Formatted on each read, because the mobile page dispatches the number as it was typed.
   * Requesting a code and activating the user must both send the same form of it.
   */
  private get mobileNumber(): string {
    return formatters.formatMobileNumber(this.state().mobileNumber ?? '');
  }
}
