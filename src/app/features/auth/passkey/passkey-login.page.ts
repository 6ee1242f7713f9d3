/*
 * Runs the passkey log-in as a chain of store actions so that the phone's prompt can come before
 * the page is usable. On entry a challenge is fetched, its success flag in the auth slice starts
 * the verification, and the flag of that one opens the loading page, which sends the result. The
 * button takes a shorter way and starts everything from the loading page with one action. Failure
 * texts also arrive through the store: they uncover the page, offer another way to log in and,
 * unless the customer cancelled, open a dialog.
 */
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { ViewDidEnter, ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { filter, takeUntil } from 'rxjs';
import { UserCancelledErrorMessage } from '../../../core/errors/default-texts';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AuthActions } from '../../../core/store/auth.actions';
import { authSlice } from '../../../core/store/auth.slice';
import { injectSuccess } from '../../../core/store/outcome';
import { TokensActions } from '../../../core/store/tokens.slice';
import { MfaLoginActions } from '../../../core/store/mfa-login.actions';
import { AnimationComponent } from '../../../design-system/foundation/animation/animation.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { AppVersionComponent } from '../landing/app-version.component';
import { arrival } from '../landing/arrival';
import { LandingBrandComponent } from '../landing/landing-brand.component';
import { DashboardNavigationService } from '../after-login/dashboard-navigation.service';
import { MfaLoginConstants } from '../state/mfa-login-constants';
import { forgetLoginAttempt } from '../state/forget-login-attempt';

/** Milliseconds after which the page shows behind the phone's own prompt. */
const pageInDelay = 500;

/** Where a customer with a passkey logs in. The phone asks for it at once, unless they have just logged out. */
@Component({
  selector: 'page-passkey-login',
  imports: [
    AnimationComponent,
    AppVersionComponent,
    ButtonComponent,
    LandingBrandComponent,
    PageComponent,
  ],
  template: `
    <zt-page [showHeader]="false" contentStretch largePadding [inert]="!pageIn()">
      <mb-landing-brand />
      <ng-container ngProjectAs="[zt-page-bottom]">
        <zt-button zt-automation-id="login" (buttonClick)="logIn()">Log in with Passkey</zt-button>
        @if (showAnotherWay()) {
          <zt-button
            isSecondary
            zt-automation-id="login-recovery"
            (buttonClick)="navigateToRecovery()"
          >
            Log in a different way
          </zt-button>
        }
        <mb-app-version />
      </ng-container>
    </zt-page>
    @if (!pageIn()) {
      <div class="cover">
        <zt-animation
          file="logo-slide"
          loop
          startOn="didEnter"
          zt-automation-id="customer-login-animation"
          [playSegmentOptions]="logoMoves"
        />
      </div>
    }
  `,
  styles: `
    mb-landing-brand {
      margin-block: auto;
    }

    .cover {
      position: absolute;
      inset: 0;
      z-index: 1;
      display: grid;
      place-items: center;
      background: var(--zt-background);
    }

    zt-animation {
      width: 220px;
    }
  `,
})
export class PasskeyLoginPage implements ViewWillEnter, ViewDidEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly dashboardNavigationService = inject(DashboardNavigationService);
  private readonly successOf = injectSuccess();
  private readonly arrival = arrival();

  /**
   * While this is false the cover with the logo lies over the page and the page is inert. It
   * starts as true after a log-out, which also keeps ionViewWillEnter from asking for the passkey
   * at once. It is only ever set to true later, so the cover does not come back on this instance.
   */
  protected readonly pageIn = signal(this.arrival.afterLogout());
  protected readonly showAnotherWay = signal(false);
  /**
   * The second segment has its start above its end, from 74 down to 21, and so stops at the frame
   * where the first one stopped.
   */
  protected readonly logoMoves = [
    { frameStart: 0, frameEnd: 21, forceFlag: true },
    { frameStart: 74, frameEnd: 21, forceFlag: false },
  ];
  private readonly errorTitle = this.store.selectSignal(authSlice.selectLoginWithPasskeyErrorTitle);

  constructor() {
    // Comes before the subscriptions because a store selection emits its current value as soon as
    // it is subscribed to. A success flag left by an earlier attempt would start the chain again.
    this.clearState();
    // Listening ends at the first route change as well as on destroy, so a challenge that arrives
    // after the customer has moved on does not start a verification. Calling takeUntilDestroyed
    // without an argument needs an injection context, which is why the subscriptions are made in
    // the constructor.
    this.store
      .select(authSlice.selectGetPasskeyChallengeWithoutVerifyingSuccess)
      .pipe(filter(Boolean), takeUntil(this.routingService.routeChanged()), takeUntilDestroyed())
      .subscribe(() => {
        this.store.dispatch(AuthActions.verifyPasskeyChallengeWithoutSending());
        // The delay counts from the start of the verification, not from its end, so the page is
        // uncovered after 500 ms even if the customer has not answered yet.
        setTimeout(() => this.pageIn.set(true), pageInDelay);
      });
    // The passkey is already verified here, so the loading page only has to send it. Unlike logIn,
    // this callback does not clear the state first.
    this.store
      .select(authSlice.selectVerifyPasskeyWithoutSendingSuccess)
      .pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe(() => this.navigateToLoading(() => AuthActions.sendPasskeyChallenge()));
    // A store selection emits only when its value changes. The same message twice in a row reaches
    // explain only if the state was reset in between, so attempts should keep clearing it.
    this.store
      .select(authSlice.selectLoginWithPasskeyErrorMessage)
      .pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe((message) => this.explain(message));
  }

  /**
   * Ionic calls this on each entry, also when a kept page is returned to. After a failed attempt
   * pageIn is already true, so coming back does not open the prompt again.
   */
  ionViewWillEnter(): void {
    this.clearState();
    if (!this.pageIn()) {
      this.store.dispatch(AuthActions.getPasskeyChallengeWithoutVerifying());
    }
  }

  ionViewDidEnter(): void {
    this.arrival.announce("Unable to log in. Let's try your passkey.");
  }

  protected logIn(): void {
    this.navigateToLoading(() => {
      // The callback is evaluated as the first argument of successOf, so the old state is cleared
      // before the new action is handed over.
      this.clearState();
      return AuthActions.getPasskeyChallenge();
    });
  }

  /** With the stored user name the log-in that works on any device can begin at its second page. */
  protected navigateToRecovery(): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Loading...',
      load: () =>
        this.successOf(
          AuthActions.requestAccessToken({}),
          AuthActions.requestAccessTokenSuccess,
          AuthActions.requestAccessTokenError,
        ),
      loadedAction: () => {
        // What the passkey attempt and the token request left in the store is reset before the
        // next page opens, and the log-in flag is set by then too.
        this.store.dispatch(AuthActions.resetLoginWithPasskey());
        this.store.dispatch(AuthActions.requestAccessTokenReset());
        this.store.dispatch(MfaLoginActions.setIsLoginFlow({ payload: true }));
        return this.routingService.navigateForward(PageKey.MfaLoginMethodPage);
      },
      errorAction: () => {
        // The dialog is not awaited, so going back starts without waiting for the customer to
        // close it.
        void this.dialogService.show({
          ...MfaLoginConstants.somethingWentWrongDialog,
          type: 'error',
          withButtons: true,
        });
        return this.routingService.navigateBackward();
      },
    });
  }

  /**
   * Shared by the automatic and the manual way, which differ only in the action that starts the
   * load. It is passed as a function so that it is created when the load runs.
   */
  private navigateToLoading(
    action: () => ReturnType<
      typeof AuthActions.getPasskeyChallenge | typeof AuthActions.sendPasskeyChallenge
    >,
  ): void {
    void this.routingService.navigateToLoading(
      {
        loadingText: 'Logging you in securely',
        // Both starting actions are expected to end in the same success. Cleared tokens count as a
        // failure too, otherwise an abandoned attempt would leave the loading page waiting.
        load: () =>
          this.successOf(
            action(),
            AuthActions.sendPasskeyChallengeSuccess,
            AuthActions.verifyPasskeyChallengeError,
            TokensActions.clearTokens, // the attempt was given up
          ),
        loadedAction: () => {
          this.store.dispatch(AuthActions.requestAccessTokenReset());
          return this.dashboardNavigationService.navigateAfterAuthentication();
        },
        errorAction: () => {
          // No dialog is opened here, because the subscription to the error message already calls
          // explain.
          this.clearState();
          return this.routingService.navigateBackward(false);
        },
      },
      PageKey.AuthenticationLoadingPage,
    );
  }

  /**
   * Both signals are set before the check for a cancelled prompt. A customer who cancels therefore
   * gets the uncovered page with both buttons, but no dialog.
   */
  private explain(message: string): void {
    this.pageIn.set(true);
    this.showAnotherWay.set(true);
    if (message === UserCancelledErrorMessage) {
      return;
    }
    void this.dialogService.show({
      type: 'error',
      title: this.errorTitle() || MfaLoginConstants.somethingWentWrongDialog.title,
      message,
      withButtons: true,
      buttons: [
        {
          text: 'OK',
          role: 'cancel',
          // The auth state is reset when OK is pressed, not when the dialog opens.
          handler: () => this.store.dispatch(AuthActions.resetAuthState()),
        },
      ],
    });
  }

  private clearState(): void {
    forgetLoginAttempt(this.store);
  }
}
