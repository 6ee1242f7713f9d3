/*
 * Takes an email or mobile number and tries two steps with it behind a loading page: first an MFA
 * token, then a passkey challenge. If both succeed, the customer goes on to the dashboard
 * navigation. If not, the token error in the store tells which step failed: a failed token request
 * shows a dialog and goes back, anything later leads to the choice of another proof. Each entry
 * starts from cleared tokens and a reset log-in state.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ClientStorageKey } from '../../../core/storage/client-storage-key';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import { AuthActions } from '../../../core/store/auth.actions';
import { injectSuccess } from '../../../core/store/outcome';
import { TokensActions } from '../../../core/store/tokens.slice';
import { MfaLoginActions } from '../../../core/store/mfa-login.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { EmailPhoneInputComponent } from '../../../design-system/inputs/contact-inputs/email-phone-input.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { DashboardNavigationService } from '../after-login/dashboard-navigation.service';
import { mfaLoginSlice } from '../state/mfa-login.slice';

/** Who logs in. A passkey of this device ends the log-in here; otherwise the customer proves who they are. */
@Component({
  selector: 'page-mfa-login-enter-identity',
  imports: [ActionPageComponent, EmailPhoneInputComponent, InputAutofocusDirective],
  template: `
    <zt-action-page
      heading="Log in"
      hideBackButton
      showCancelButton
      [controlGroup]="form"
      (action)="next()"
      (cancelEvent)="cancel()"
    >
      <p zt-intro-text>
        If it's your first time logging in to this app, enter the email you use to sign in to your
        Moravel accounts. If you've been here before, enter your mobile number.
      </p>
      <zt-email-phone-input
        #field
        [zt-input-autofocus]="field"
        [controlGroup]="form"
        [defaultValue]="typedBefore"
      />
    </zt-action-page>
  `,
})
export class MfaLoginEnterIdentityPage implements ViewWillEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly dashboardNavigationService = inject(DashboardNavigationService);

  /**
   * Starts empty: the input component has to add the mobileOrEmail control that next() reads.
   */
  protected readonly form = new FormGroup({});
  /**
   * The signal is called at once, so this is a snapshot from the creation of the page. The reset
   * in ionViewWillEnter comes later and does not empty the field.
   */
  protected readonly typedBefore = this.store.selectSignal(mfaLoginSlice.selectIdentity)();
  private readonly tokenError = this.store.selectSignal(mfaLoginSlice.selectRequestMfaTokenError);
  private readonly successOf = injectSuccess();

  /**
   * Ionic calls this on every entry, also on return to a page kept in the stack, so no error or
   * token of an earlier attempt is carried into the next.
   */
  ionViewWillEnter(): void {
    this.store.dispatch(TokensActions.clearTokens());
    this.reset();
  }

  protected cancel(): void {
    this.reset();
    void this.routingService.navigateBackward();
  }

  protected next(): void {
    const { mobileOrEmail: identity } = this.form.value as { mobileOrEmail: string };
    void this.routingService.navigateToLoading(
      {
        loadingText: 'Just a sec...',
        load: () => this.tryPasskey(identity),
        loadedAction: () => this.dashboardNavigationService.navigateToRootOrFinCrimeBlockedPage(),
        errorDelay: 0,
        // Null means that the token was granted and the passkey step failed, so other proof is
        // asked for. Any other value, even an empty string, counts as a failed token request.
        errorAction: () => (this.tokenError() === null ? this.askForProof() : this.explain()),
      },
      PageKey.AuthenticationLoadingPage,
    );
  }

  /**
   * The identity is stored first, and the passkey state is reset before a new challenge. The order
   * of the two awaits matters: the challenge is dispatched only once the token request has
   * succeeded.
   */
  private async tryPasskey(identity: string): Promise<void> {
    this.store.dispatch(MfaLoginActions.setIdentity({ payload: identity }));
    this.store.dispatch(AuthActions.resetLoginWithPasskey());
    await this.successOf(
      MfaLoginActions.requestMfaTokenV2({ payload: { identity } }),
      MfaLoginActions.requestMfaTokenV2Success,
      MfaLoginActions.requestMfaTokenV2Error,
    );
    // The outcome awaited belongs to later actions than the one dispatched: success when the
    // challenge has been sent, failure when its verification fails.
    await this.successOf(
      AuthActions.getPasskeyChallenge(),
      AuthActions.sendPasskeyChallengeSuccess,
      AuthActions.verifyPasskeyChallengeError,
    );
  }

  private explain(): Promise<boolean> {
    // Not awaited, so the way back does not wait for the customer to close the dialog.
    void this.dialogService.show(DefaultErrorDialog);
    return this.routingService.navigateBackward();
  }

  /** No passkey here: this device becomes a new one. */
  private askForProof(): Promise<boolean> {
    const payload = [ClientStorageKey.deviceUuid];
    this.store.dispatch(ClientStorageActions.deleteClientStorageItems({ payload }));
    // The card PIN page reads this flag after an error: false sends the customer to the welcome
    // stacks instead of the passkey ones.
    this.store.dispatch(MfaLoginActions.setIsLoginFlow({ payload: false }));
    return this.routingService.navigateForward(PageKey.MfaLoginMethodPage);
  }

  private reset(): void {
    this.store.dispatch(AuthActions.resetAuthState());
    this.store.dispatch(MfaLoginActions.resetMfaLoginState());
  }
}
