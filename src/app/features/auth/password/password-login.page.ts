/*
 * Logs a customer in with a password in two requests, first for an access token and then for the
 * password challenge, while the loading page is shown. Success counts the log-in and opens the
 * dashboard. A code sent to the customer is treated as a failed load, so the error path decides
 * between the code page and an explanation. The auth slice carries the outcome between these
 * steps, which makes the moments at which it is read and reset important.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { ViewDidEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { IdentityErrorCode } from '../../../core/errors/error-codes';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AuthActions } from '../../../core/store/auth.actions';
import { authSlice } from '../../../core/store/auth.slice';
import { injectSuccess } from '../../../core/store/outcome';
import { TokensActions } from '../../../core/store/tokens.slice';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { PasswordInputComponent } from '../../../design-system/inputs/contact-inputs/password-input.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { arrival } from '../landing/arrival';
import { DashboardNavigationService } from '../after-login/dashboard-navigation.service';
import { MfaLoginConstants } from '../state/mfa-login-constants';
import { countPasswordLogin } from './count-password-login';
import { needsNewPassword, newPasswordText, resetPasswordLink } from './new-password';

/** The log-in of a returning customer. A device that is not paired then asks for a code. */
@Component({
  selector: 'page-password-login',
  imports: [
    ActionPageComponent,
    InfoBoxComponent,
    InputAutofocusDirective,
    LinkExternalComponent,
    PasswordInputComponent,
  ],
  template: `
    <zt-action-page
      heading="Welcome back to Moravel"
      hideBackButton
      [controlGroup]="form"
      (action)="next()"
    >
      @if (locked()) {
        <zt-info-box
          type="error"
          zt-automation-id="password-locked-info-box"
          [message]="lockedText"
        />
      }
      <zt-password-input
        #field
        label="Password"
        subLabel="Please enter the password you use to login to your online banking."
        autocomplete="current-password"
        [strongPassword]="false"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
      />
      <zt-link-external
        zt-automation-id="password-login-reset-pw-link"
        [linkHref]="resetPasswordLink"
      >
        Reset password
      </zt-link-external>
    </zt-action-page>
  `,
  styles: `
    zt-info-box {
      display: block;
      margin-bottom: var(--zt-space-6);
    }
  `,
})
export class PasswordLoginPage implements ViewDidEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly dashboardNavigationService = inject(DashboardNavigationService);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly successOf = injectSuccess();
  /**
   * Called in a field initializer because the function uses inject(). What it returns can be
   * called later, outside an injection context.
   */
  private readonly countPasswordLogin = countPasswordLogin();
  private readonly arrival = arrival();

  private readonly field = viewChild.required(PasswordInputComponent);
  protected readonly form = new FormGroup({});
  protected readonly resetPasswordLink = resetPasswordLink();
  protected readonly lockedText = newPasswordText;
  /**
   * Holds the whole slice, as the error path needs several of its values from the same moment.
   */
  private readonly auth = this.store.selectSignal(authSlice.selectAuthState);
  /**
   * Stays true as long as the store holds such a code. It looks only at the challenge error, not
   * at a failed token request.
   */
  protected readonly locked = computed(() =>
    needsNewPassword(this.auth().challengePasswordErrorCode),
  );

  ionViewDidEnter(): void {
    this.arrival.announce("Unable to log in. Let's try your password.");
  }

  protected next(): void {
    void this.routingService.navigateToLoading(
      {
        load: () => this.logIn(),
        loadedAction: () => {
          // The outcome of the challenge is cleared and the log-in counted before the dashboard
          // opens. The count is reached only on this path, so a log-in that still needs a code is
          // not counted here.
          this.resetChallenge();
          this.countPasswordLogin();
          return this.dashboardNavigationService.navigateAfterAuthentication();
        },
        errorDelay: 0,
        errorAction: () => this.askForCodeOrExplain(),
      },
      PageKey.AuthenticationLoadingPage,
    );
  }

  /**
   * Each step must succeed before the next one begins. If the token request fails, the password is
   * not sent and the error path runs with the token error.
   */
  private async logIn(): Promise<void> {
    // Removes the outcome of the last attempt and its tokens first, so that the new attempt does
    // not read an old error or an old code-sent flag.
    this.store.dispatch(AuthActions.resetAuthState());
    this.store.dispatch(TokensActions.clearTokens());
    await this.successOf(
      AuthActions.requestAccessToken({}),
      AuthActions.requestAccessTokenSuccess,
      AuthActions.requestAccessTokenError,
    );
    const { password } = this.form.value as { password: string };
    const payload = { deviceName: this.appMetadataService.metadata.deviceName, password };
    // The sent code is listed after the success action, among the outcomes that end the load as
    // failed. Moving it would take customers to the dashboard without entering the code.
    await this.successOf(
      AuthActions.authChallengePassword({ payload }),
      AuthActions.authChallengePasswordWithMobilePayloadSuccess,
      AuthActions.authChallengePasswordWithMobilePayloadOtpSent,
      AuthActions.authChallengePasswordError,
    );
  }

  private async askForCodeOrExplain(): Promise<void> {
    // The values are copied out before any reset below, so clearing the store does not change the
    // decision.
    const {
      challengePasswordWithMobilePayloadOtpSent: codeSent,
      challengePasswordErrorCode,
      requestingAccessTokenError,
    } = this.auth();
    // The challenge error wins, and the token error counts only if there is none. After a failed
    // token request, for example, the first is empty and the second picks the default dialog.
    const error = challengePasswordErrorCode || requestingAccessTokenError;
    if (codeSent) {
      // The challenge and any earlier code entry are reset before the code page opens, so it
      // starts without an old result. The way leads straight on from the loading page, without a
      // step back to this one.
      this.resetChallenge();
      this.store.dispatch(AuthActions.authResetChallengeOtp());
      await this.routingService.navigateForward(PageKey.LoginOtpPage);
      return;
    }
    // Awaited so that the dialog lies over this page and the field is there to be selected
    // afterwards.
    await this.routingService.navigateBackward();
    if (!needsNewPassword(error)) {
      await this.dialogService.show(
        {
          ...(error === IdentityErrorCode.invalidPassword
            ? MfaLoginConstants.wrongPasswordDialog
            : DefaultErrorDialog),
          type: 'error',
          withButtons: true,
        },
        { didDismiss: () => this.field().selectInput() },
      );
      // Reset only on the path with a dialog. For a password that is no longer accepted the error
      // has to stay in the store, because the info box depends on it.
      this.store.dispatch(AuthActions.resetAuthState());
    }
  }

  private resetChallenge(): void {
    this.store.dispatch(AuthActions.requestAccessTokenReset());
    this.store.dispatch(AuthActions.authResetChallengePassword());
  }
}
