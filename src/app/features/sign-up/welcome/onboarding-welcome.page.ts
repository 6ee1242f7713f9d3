/*
 * Offers sign-up and log-in, and holds a tap back until the bank's health check has succeeded.
 * Each button hands a function to one queue, set up in the constructor, which waits and then runs
 * it. That function first asks whether this kind of sign-on is blocked, then clears what an
 * earlier attempt left in the store, and only then navigates.
 */
import { Component, ErrorHandler, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { ViewDidEnter, ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { Store } from '@ngrx/store';
import {
  catchError,
  delayWhen,
  EMPTY,
  exhaustMap,
  first,
  from,
  of,
  Subject,
  switchMap,
} from 'rxjs';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { ThemePreference } from '../../../core/model/widgets';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import {
  AppUnavailableActions,
  AppUnavailableReason,
} from '../../../core/store/app-unavailable.slice';
import { AuthActions } from '../../../core/store/auth.actions';
import { HealthActions, healthCheckSlice } from '../../../core/store/health-check.slice';
import { UiActions } from '../../../core/store/ui.slice';
import {
  AnalyticsCategory,
  TrackingContentId,
  TrackingEventName,
} from '../../../device/telemetry/analytics-names';
import { OnboardingAnalyticsAction } from '../../../device/telemetry/onboarding-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AppThemeService } from '../../../design-system/foundation/theme/app-theme.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import {
  AppVersionComponent,
  arrival,
  LandingBrandComponent,
  WelcomeArtComponent,
} from '../../auth/public-widgets';
import { CompatibilityBlockLevel, SignOnType } from '../../upgrade/public-widgets';
import { ForceUpgradeService } from '../../upgrade/public-widgets';

/** The first screen on a new phone: join the bank, or log in as its customer. */
@Component({
  selector: 'page-onboarding-welcome',
  imports: [
    AppVersionComponent,
    ButtonComponent,
    IonContent,
    LandingBrandComponent,
    WelcomeArtComponent,
  ],
  host: { class: 'ion-page on-lit' },
  templateUrl: './onboarding-welcome.page.html',
  styleUrl: './onboarding-welcome.page.scss',
})
export class OnboardingWelcomePage implements ViewDidEnter, ViewWillEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly forceUpgradeService = inject(ForceUpgradeService);
  private readonly trackingService = inject(TrackingService);
  private readonly errorHandler = inject(ErrorHandler);

  /**
   * Read at the moment of a tap to decide whether to ask again; the queue waits on the same
   * selector as a stream.
   */
  private readonly bankAnswered = this.store.selectSignal(healthCheckSlice.selectHealthGotten);
  private readonly arrival = arrival();
  /**
   * Carries functions, not running promises, so a choice that is replaced while waiting has done
   * nothing yet.
   */
  private readonly choices = new Subject<() => Promise<void>>();

  constructor() {
    const theme = ThemePreference.dark;
    this.store.dispatch(
      ClientStorageActions.setClientStorageItems({ payload: { currentTheme: theme } }),
    );
    inject(AppThemeService).setTheme(theme);

    // A store selection starts with its current value, so once the bank has answered, later
    // choices pass without delay.
    const bankAnswered$ = this.store
      .select(healthCheckSlice.selectHealthGotten)
      .pipe(first(Boolean));
    // The bank must have answered first. The last choice counts, and a second tap on it changes nothing.
    this.choices
      .pipe(
        switchMap((open) => of(open).pipe(delayWhen(() => bankAnswered$))),
        exhaustMap((open) =>
          from(open()).pipe(
            catchError((error) => {
              // Caught inside the inner stream, so a failed opening ends only itself. An error
              // that reached the outer stream would end the subscription, and later taps would do
              // nothing.
              this.errorHandler.handleError(error);
              return EMPTY;
            }),
          ),
        ),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  ionViewWillEnter(): void {
    // Ionic calls this on every entry, also on a return to a page it kept alive, so the counter
    // starts again from 0 each time.
    this.store.dispatch(UiActions.logInCounter({ payload: 0 }));
  }

  ionViewDidEnter(): void {
    this.arrival.announce();
  }

  protected signUp(): void {
    // Checked at the tap, without waiting for the bank. Returning here keeps the choice out of the
    // queue; log-in is not affected by this flag.
    if (this.featureFlagService.isFeatureEnabled('onboardingOnlyKillSwitch')) {
      // This also opens the page that says so.
      const reason = AppUnavailableReason.DisableOnboarding;
      this.store.dispatch(AppUnavailableActions.setAppUnavailable({ reason }));
      this.store.dispatch(AuthActions.revokeAccess());
      return;
    }
    this.choose(() => this.openSignUp());
  }

  protected logIn(): void {
    this.choose(() => this.openLogin());
  }

  private choose(open: () => Promise<void>): void {
    if (!this.bankAnswered()) {
      // It replaces the earlier question, which may never be answered.
      this.store.dispatch(HealthActions.getHealth());
    }
    // With sign-up, log-in, log-in tapped before the answer, switchMap drops the first two waits
    // and only the last function runs. Once one is running, exhaustMap ignores further choices
    // until it ends.
    this.choices.next(open);
  }

  private async openSignUp(): Promise<void> {
    // Comes before the clearing, so a person who is turned back keeps the earlier sign-up's state.
    if (await this.isBlocked(SignOnType.ONBOARDING)) {
      return;
    }
    await this.forgetEarlierSignUp();
    // Sign-up is tracked only when the navigation succeeded, whereas openLogin tracks before it
    // navigates.
    if (await this.routingService.navigateForward(PageKey.OnboardingProductOffering)) {
      void this.trackingService.trackEvent(TrackingEventName.StartOnboarding, {
        contentId: TrackingContentId.Onboarding,
      });
      this.track(OnboardingAnalyticsAction.signUp);
    }
  }

  /** Its answers, and how far it came, belong to somebody who may be another person. */
  private async forgetEarlierSignUp(): Promise<void> {
    // Imported on demand to keep this code out of the first load. The caller waits, so the reset
    // is made before the next page opens.
    const { startNewSignUp } = await import('../../../data/onboarding/start-new-sign-up');
    startNewSignUp(this.store);
  }

  private async openLogin(): Promise<void> {
    if (await this.isBlocked(SignOnType.LOGIN)) {
      return;
    }
    this.track(OnboardingAnalyticsAction.login);
    // What the log-in needs arrives with its first page, not with this one.
    const { MfaLoginActions } = await import('../../../core/store/mfa-login.actions');
    // Both resets go before the navigation, so the first log-in page does not open on the state of
    // an earlier attempt.
    this.store.dispatch(AuthActions.resetAuthState());
    this.store.dispatch(MfaLoginActions.resetMfaLoginState());
    await this.routingService.navigateForward(PageKey.MfaLoginEnterIdentityPage);
  }

  private async isBlocked(signOnType: SignOnType): Promise<boolean> {
    const level = this.forceUpgradeService.checkCompatibilities(signOnType);
    // Only a hard block stops the person; every other level lets them through.
    if (level !== CompatibilityBlockLevel.HARDBLOCK) {
      return false;
    }
    // The choice counts as running until this promise settles, so taps made meanwhile are ignored.
    await this.forceUpgradeService.showHardBlockDialog(signOnType === SignOnType.LOGIN);
    return true;
  }

  private track(action: string): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.onboarding, action, 'init');
  }
}
