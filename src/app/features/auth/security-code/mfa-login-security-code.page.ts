/*
 * Checks the code of the second factor through the MFA log-in slice and decides where the customer
 * goes next. The loading page covers the challenge; success leads to the passkey introduction or
 * past it, and failure back to the form with an error. Errors of a resend take another path: they
 * arrive through a store subscription that lives as long as the page.
 */
import { Component, inject, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { filter } from 'rxjs';
import { DefaultErrorMessage } from '../../../core/errors/default-texts';
import { IdentityErrorCode } from '../../../core/errors/error-codes';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AuthActions } from '../../../core/store/auth.actions';
import { injectSuccess } from '../../../core/store/outcome';
import { MfaLoginActions } from '../../../core/store/mfa-login.actions';
import { DashboardNavigationService } from '../after-login/dashboard-navigation.service';
import { LoginDialogsService } from '../state/login-dialogs.service';
import { mfaLoginSlice } from '../state/mfa-login.slice';
import { EnterSecurityCodeComponent } from './enter-security-code.component';

/**
 * Follows the payload of the error action, to which logIn casts the failure it receives.
 */
type CodeError = ReturnType<typeof MfaLoginActions.challengeOtpError>['payload'];

/** The second factor. With it the customer is logged in. */
@Component({
  selector: 'page-mfa-login-security-code',
  imports: [EnterSecurityCodeComponent],
  template: `
    <mb-enter-security-code
      [maskedMobileNumber]="maskedMobileNumber()"
      [sending$]="sending$"
      [sent$]="sent$"
      (entered)="logIn($event)"
      (resend)="resend()"
      (resendReady)="allowResend()"
    />
  `,
})
export class MfaLoginSecurityCodePage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly criticalErrorService = inject(CriticalErrorService);
  private readonly loginDialogsService = inject(LoginDialogsService);
  private readonly dashboardNavigationService = inject(DashboardNavigationService);
  private readonly successOf = injectSuccess();

  private readonly question = viewChild.required(EnterSecurityCodeComponent);
  /**
   * Kept as a signal so that goOn reads the value of the moment when the challenge has succeeded.
   */
  private readonly identity = this.store.selectSignal(mfaLoginSlice.selectIdentity);
  protected readonly maskedMobileNumber = this.store.selectSignal(
    mfaLoginSlice.selectMaskedMobileNumber,
  );
  protected readonly sending$ = this.store.select(mfaLoginSlice.selectResendingSmsOtp);
  protected readonly sent$ = this.store.select(mfaLoginSlice.selectResendSmsOtpSuccess);

  constructor() {
    // A store selection emits its current value on subscription, so an error that is already in
    // the state is shown at once; the filter drops the state without an error. Called without an
    // argument, takeUntilDestroyed needs the injection context of the constructor.
    this.store
      .select(mfaLoginSlice.selectResendSmsOtpError)
      .pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe((error) => void this.criticalErrorService.show({ error }));
  }

  protected logIn(code: string): void {
    // Goes out before the challenge, because a success may lead straight to the passkey pages,
    // which should not begin with the state of an earlier registration.
    this.store.dispatch(AuthActions.resetRegisterPasskey());
    void this.routingService.navigateToLoading(
      {
        load: () =>
          this.successOf(
            MfaLoginActions.challengeOtp({ payload: code }),
            MfaLoginActions.challengeOtpSuccess,
            MfaLoginActions.challengeOtpError,
          ),
        // Runs only after a success; the boolean of the navigation is handed back to the loading
        // page.
        loadedAction: () => this.goOn(),
        errorDelay: 0,
        errorAction: (failed) => this.explain(failed as CodeError),
      },
      PageKey.AuthenticationLoadingPage,
    );
  }

  protected resend(): void {
    this.store.dispatch(MfaLoginActions.resendPingSmsOtp());
  }

  protected allowResend(): void {
    this.store.dispatch(MfaLoginActions.resendPingSmsOtpReset());
  }

  /**
   * Picks the page after the log-in. Customers named in the feature flag pass over the passkey
   * introduction, the others get it as the new root.
   */
  private goOn(): Promise<boolean> {
    const identity = this.identity();
    const skipped = this.featureFlagService.getFeatureFlagValue('skipPasskeyEnrolment', '');
    // A missing identity must not reach the search. Such a customer is treated as not listed and
    // gets the passkey introduction.
    if (identity && skipped.includes(identity)) {
      return this.dashboardNavigationService.navigateToRootOrFinCrimeBlockedPage();
    }
    // The customer is logged in: there is no way back to the password and the code.
    return this.routingService.navigateForward(PageKey.MfaLoginPasskeyIntroPage, {
      routeAsRoot: true,
    });
  }

  private async explain({ errorCode: code, errorMessage: message }: CodeError): Promise<void> {
    await this.routingService.navigateBackward();
    // Placed before the branches, so the reset happens for the device limit as well as for other
    // errors, and before the customer can enter another code.
    this.store.dispatch(MfaLoginActions.challengeOtpReset());
    if (code === IdentityErrorCode.pairedDeviceLimitExceeded) {
      await this.loginDialogsService.showDeviceLimit(message as string);
    } else {
      // The default text also stands in for an empty message. As the callback runs on closing, the
      // field takes the focus when nothing covers it any more; a present error code empties it, a
      // missing one leaves the digits.
      await this.criticalErrorService.show({
        error: message || DefaultErrorMessage,
        closed: () => this.question().askAgain(!!code),
      });
    }
  }
}
