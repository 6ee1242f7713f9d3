/*
 * Asks for biometrics on entry, unless the customer has just come from a session, in which case a
 * button offers it. A confirmed prompt leads to the loading page, where the log-in request runs,
 * and then on to the dashboard navigation. A refused prompt and a failed request both end in
 * fallBack, which opens the password or passkey page as the new root.
 */
import { Component, inject } from '@angular/core';
import type { ViewDidEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { LoginMethod } from '../../../core/model/login';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { AuthActions } from '../../../core/store/auth.actions';
import { injectSuccess } from '../../../core/store/outcome';
import { BiometricsService } from '../../../device/biometrics.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { AppVersionComponent } from '../landing/app-version.component';
import { arrival } from '../landing/arrival';
import { LandingBrandComponent } from '../landing/landing-brand.component';
import { DashboardNavigationService } from '../after-login/dashboard-navigation.service';
import { forgetLoginAttempt } from '../state/forget-login-attempt';

/** The log-in by face or fingerprint, on a phone that the bank knows. Whatever fails leads to the other log-in. */
@Component({
  selector: 'page-paired-device-login',
  imports: [AppVersionComponent, ButtonComponent, LandingBrandComponent, PageComponent],
  template: `
    <zt-page [showHeader]="false" contentStretch largePadding>
      <mb-landing-brand />
      <ng-container ngProjectAs="[zt-page-bottom]">
        @if (arrival.afterLogout()) {
          <zt-button zt-automation-id="login" (buttonClick)="loginWithBiometrics()">
            Log in with biometrics
          </zt-button>
        }
        <mb-app-version />
      </ng-container>
    </zt-page>
  `,
  styles: `
    mb-landing-brand {
      margin-block: auto;
    }
  `,
})
export class PairedDeviceLoginPage implements ViewDidEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly biometricsService = inject(BiometricsService);
  private readonly dashboardNavigationService = inject(DashboardNavigationService);
  private readonly successOf = injectSuccess();

  /**
   * The right-hand side calls the imported function, not this field. It uses inject, so it has to
   * run while the page is being created.
   */
  protected readonly arrival = arrival();
  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);
  /** Under way: the phone asks for the face once, however often the button is tapped. */
  private attempt?: Promise<void>;

  /**
   * announce() comes first because it may update afterLogout from a changed navigation state, and
   * the check below relies on the new value. Without that check, a customer who has just logged
   * out would be asked to log in again at once.
   */
  ionViewDidEnter(): void {
    this.arrival.announce();
    if (!this.arrival.afterLogout()) {
      this.loginWithBiometrics();
    }
  }

  protected loginWithBiometrics(): void {
    // While an attempt is pending, ??= does not evaluate its right side, so a second tap starts
    // nothing. Clearing the field in finally, after success and failure alike, makes the next
    // attempt possible.
    this.attempt ??= this.logIn().finally(() => (this.attempt = undefined));
  }

  private async logIn(): Promise<void> {
    try {
      // A rejected prompt skips the loading page altogether and goes straight to the catch below.
      await this.biometricsService.promptBiometrics();
      await this.routingService.navigateToLoading(
        {
          animated: false,
          loadingText: ' ',
          load: () => {
            forgetLoginAttempt(this.store);
            return this.successOf(
              AuthActions.loginWithMobilePayload(),
              AuthActions.loginWithMobilePayloadSuccess,
              AuthActions.loginWithMobilePayloadError,
            );
          },
          loadedAction: () => {
            this.store.dispatch(AuthActions.requestAccessTokenReset());
            return this.dashboardNavigationService.navigateAfterAuthentication();
          },
          // Failures of the request end here, inside the loading navigation; the catch is for the
          // prompt and for a navigation that itself rejects.
          errorAction: () => {
            forgetLoginAttempt(this.store);
            return this.fallBack();
          },
        },
        PageKey.AuthenticationLoadingPage,
      );
    } catch {
      await this.fallBack();
    }
  }

  /**
   * A stored loginMethod of password opens PasswordLoginPage; any other value, also a missing one,
   * opens PasskeyLoginPage. The fallback entry in the state is what arrival() reads on the page
   * that follows, to tell the customer that this way has failed.
   */
  private async fallBack(): Promise<void> {
    const hasPassword = this.storage().loginMethod === LoginMethod.password;
    await this.routingService.navigateForward(
      hasPassword ? PageKey.PasswordLoginPage : PageKey.PasskeyLoginPage,
      { routeAsRoot: true, routeOptions: { animated: false, state: { fallback: true } } },
    );
  }
}
