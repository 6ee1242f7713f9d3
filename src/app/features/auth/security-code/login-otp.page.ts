/*
 * Wires the shared code form to the password log-in in the auth slice. An entered code is
 * dispatched while the loading page is shown; success leads to the navigation after
 * authentication, and failure leads back here with a dialog. Resending runs beside this through
 * plain dispatches, and its progress returns through the two selected streams.
 */
import { Component, inject, viewChild } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog, DefaultErrorMessage } from '../../../core/errors/default-texts';
import { IdentityErrorCode } from '../../../core/errors/error-codes';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AuthActions } from '../../../core/store/auth.actions';
import { authSlice } from '../../../core/store/auth.slice';
import { injectSuccess } from '../../../core/store/outcome';
import { countPasswordLogin } from '../password/count-password-login';
import { DashboardNavigationService } from '../after-login/dashboard-navigation.service';
import { LoginDialogsService } from '../state/login-dialogs.service';
import { EnterSecurityCodeComponent } from './enter-security-code.component';

/**
 * Derived from the action creator, so a change of the error payload shows up in explain at compile
 * time.
 */
type CodeError = ReturnType<typeof AuthActions.authChallengeOtpError>['payload'];

/** The code that a customer with a password needs on a device that is not paired. */
@Component({
  selector: 'page-login-otp',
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
export class LoginOtpPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly loginDialogsService = inject(LoginDialogsService);
  private readonly dashboardNavigationService = inject(DashboardNavigationService);
  private readonly successOf = injectSuccess();
  /**
   * Both helpers are called in field initialisers, where injection is possible. What they return
   * is used later, in logIn.
   */
  private readonly countPasswordLogin = countPasswordLogin();

  private readonly question = viewChild.required(EnterSecurityCodeComponent);
  protected readonly maskedMobileNumber = this.store.selectSignal(
    authSlice.selectMaskedMobileNumber,
  );
  protected readonly sending$ = this.store.select(authSlice.selectResendingOtp);
  protected readonly sent$ = this.store.select(authSlice.selectResendOtpSuccess);

  protected logIn(code: string): void {
    // The outcome of an earlier resend is dropped before the code goes out.
    this.allowResend();
    void this.routingService.navigateToLoading(
      {
        // The first action starts the challenge; the other two are its possible ends. AuthEffects
        // does not handle it, LoginChallengeEffects does.
        load: () =>
          this.successOf(
            AuthActions.authChallengeOtp({ payload: code }),
            AuthActions.authChallengeOtpSuccess,
            AuthActions.authChallengeOtpError,
          ),
        loadedAction: () => {
          // Counted only after a success and before the page changes.
          this.countPasswordLogin();
          return this.dashboardNavigationService.navigateAfterAuthentication();
        },
        errorAction: (failed) => this.explain(failed as CodeError),
      },
      PageKey.AuthenticationLoadingPage,
    );
  }

  protected resend(): void {
    this.store.dispatch(AuthActions.authResendSmsOtp());
  }

  protected allowResend(): void {
    this.store.dispatch(AuthActions.authResendSmsOtpReset());
  }

  private async explain({ errorCode, errorMessage: message }: CodeError): Promise<void> {
    // The loading page has to go first, so that the dialog opens over the code form and askAgain
    // finds its field.
    await this.routingService.navigateBackward();
    if (errorCode === IdentityErrorCode.pairedDeviceLimitExceeded) {
      await this.loginDialogsService.showDeviceLimit(message);
    } else {
      // The field gets the focus only once the dialog is gone. An error code means that the bank
      // refused: with one, askAgain gets true and empties the field; without one it gets false and
      // the code stays.
      await this.dialogService.show(
        { ...DefaultErrorDialog, message: message || DefaultErrorMessage },
        { didDismiss: () => this.question().askAgain(!!errorCode) },
      );
    }
  }
}
