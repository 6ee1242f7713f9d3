/*
 * Lets a person go on with a sign-up already begun, or start afresh. continue passes two gates, a
 * feature flag and the compatibility check, and then hands navigateToLoading three callbacks: one
 * to log in and load, one to open the page, one for errors. The last of these is explain, which
 * clears the tokens, goes back and, unless the person cancelled, shows a dialog. startAgain leaves
 * the work to the reset service.
 */
import { Component, inject } from '@angular/core';
import type { ViewDidEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog, UserCancelledErrorMessage } from '../../../core/errors/default-texts';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import {
  AppUnavailableActions,
  AppUnavailableReason,
} from '../../../core/store/app-unavailable.slice';
import { AuthActions } from '../../../core/store/auth.actions';
import { TokensActions } from '../../../core/store/tokens.slice';
import { ResetSignUpService } from '../../../data/onboarding/reset-sign-up.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { AppVersionComponent, arrival, LandingBrandComponent } from '../../auth/public-widgets';
import { CompatibilityBlockLevel, SignOnType } from '../../upgrade/public-widgets';
import { ForceUpgradeService } from '../../upgrade/public-widgets';
import { ResumeSignUpService } from './resume-sign-up.service';

/** Where the app starts on a phone on which somebody has begun to join the bank. */
@Component({
  selector: 'page-onboarding-welcome-back',
  imports: [AppVersionComponent, ButtonComponent, LandingBrandComponent, PageComponent],
  template: `
    <zt-page [showHeader]="false" contentStretch largePadding>
      <div class="centre">
        <mb-landing-brand>
          <span zt-automation-id="zt-onboarding-welcome-back-header">Welcome back!</span>
        </mb-landing-brand>
        <p zt-automation-id="zt-onboarding-welcome-back-content">
          You're already on your way to joining us. Do you want to save time by picking up where you
          left off?
        </p>
      </div>
      <ng-container ngProjectAs="[zt-page-bottom]">
        <zt-button zt-automation-id="action" (buttonClick)="continue()">Yes, keep going</zt-button>
        <zt-button isSecondary zt-automation-id="restart" (buttonClick)="startAgain()">
          Start again
        </zt-button>
        <mb-app-version [showInstance]="false" />
      </ng-container>
    </zt-page>
  `,
  styles: `
    .centre {
      margin-block: auto;
      text-align: center;
    }

    p {
      margin-top: var(--zt-space-3);
      color: var(--zt-text-secondary);
    }
  `,
})
export class OnboardingWelcomeBackPage implements ViewDidEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly forceUpgradeService = inject(ForceUpgradeService);
  private readonly resetSignUpService = inject(ResetSignUpService);
  private readonly resumeSignUpService = inject(ResumeSignUpService);

  /**
   * Created together with the page; announce is called on it later, once the page has come into
   * view.
   */
  private readonly arrival = arrival();

  ionViewDidEnter(): void {
    // Ionic calls this hook after the transition has ended, and again when the person returns to a
    // page it has kept, so announce can run more than once on the same object.
    this.arrival.announce();
  }

  protected continue(): void {
    // Asked before anything is loaded, so with the flag on nobody gets from here to the login. The
    // reason is dispatched ahead of revokeAccess, so it is set before access is withdrawn.
    if (this.featureFlagService.isFeatureEnabled('onboardingOnlyKillSwitch')) {
      const reason = AppUnavailableReason.DisableOnboarding;
      this.store.dispatch(AppUnavailableActions.setAppUnavailable({ reason }));
      this.store.dispatch(AuthActions.revokeAccess());
      return;
    }
    // HARDBLOCK is the one level that stops the person here; with another level the login goes
    // ahead.
    const level = this.forceUpgradeService.checkCompatibilities(SignOnType.ONBOARDING);
    if (level === CompatibilityBlockLevel.HARDBLOCK) {
      void this.forceUpgradeService.showHardBlockDialog(false);
      return;
    }
    // The arrow functions keep this bound to the page and put off the login until load is called.
    // openPage is the follow-up to a finished load, explain to a failed one.
    void this.routingService.navigateToLoading({
      load: () => this.resumeSignUpService.logInAndLoad(),
      loadedAction: () => this.resumeSignUpService.openPage(),
      // The cast serves the type checker and tests nothing at run time. An error without a message
      // gets the default dialog.
      errorAction: (error) => this.explain(error as { message?: string }),
    });
  }

  protected startAgain(): void {
    void this.resetSignUpService.resetProgress();
  }

  private async explain({ message }: { message?: string }): Promise<void> {
    // Tokens from a login that got partway are cleared before going back, so another try doesn't
    // begin with them.
    this.store.dispatch(TokensActions.clearTokens());
    // Awaited, so that the dialog appears after the loading page has been left and not on top of
    // it.
    await this.routingService.navigateBackward();
    // Somebody who broke off the login themselves knows why it ended, so they are taken back
    // without an error dialog.
    if (message !== UserCancelledErrorMessage) {
      await this.dialogService.show(DefaultErrorDialog);
    }
  }
}
