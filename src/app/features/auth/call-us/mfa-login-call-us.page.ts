/*
 * Asks for a six-digit passcode given over the phone and sends it, with the device name, as a
 * log-in challenge. The page's action leads to next(), which hands the loading page one request
 * and two follow-ups: askForCode after success, explain after failure. The error code and message
 * come back through the log-in state in the store, not through the callback. The call button, the
 * FAQ link and the page's action are each tracked.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { SupportNumbers } from '../../../core/config/support-numbers';
import { ExternalLink } from '../../../core/content/external-link';
import { DefaultErrorMessage } from '../../../core/errors/default-texts';
import { FeatureErrorCode } from '../../../core/errors/error-codes';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { MfaLoginActions } from '../../../core/store/mfa-login.actions';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import {
  OnboardingAnalyticsAction,
  OnboardingAnalyticsLabel,
} from '../../../device/telemetry/onboarding-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { InputComponent } from '../../../design-system/inputs/input/input.component';
import { CallUsButtonComponent } from '../../settings/public-widgets';
import { LoginDialogsService } from '../state/login-dialogs.service';
import { mfaLoginSlice } from '../state/mfa-login.slice';

/** The passcode that the call centre gives, as the first factor. */
@Component({
  selector: 'page-mfa-login-call-us',
  imports: [ActionPageComponent, CallUsButtonComponent, InputComponent, LinkExternalComponent],
  template: `
    <zt-action-page heading="Call us" [controlGroup]="form" (action)="next()">
      <p zt-intro-text>
        Give us a ring on the number below and we'll send you a temporary passcode.
      </p>
      <zt-call-us-button
        color="secondary"
        [buttonText]="'Call ' + phoneNumber"
        (click)="track(labels.callClicked)"
      />
      <p>Enter your temporary passcode here.</p>
      <zt-input
        id="oneTimePasscode"
        label="Passcode"
        inputType="numberOnly"
        autocomplete="one-time-code"
        [minLength]="6"
        [maxLength]="6"
        [controlGroup]="form"
      />
      <p class="font-secondary">
        Got a question for us? Have a look through
        <zt-link-external
          [hasIcon]="false"
          [linkHref]="faqLink"
          (linkClick)="track(labels.faqClicked)"
        >
          our FAQs.
        </zt-link-external>
      </p>
    </zt-action-page>
  `,
  styles: `
    zt-call-us-button {
      margin-bottom: var(--zt-space-8);
    }

    zt-input {
      display: block;
      margin-top: var(--zt-space-4);
    }
  `,
})
export class MfaLoginCallUsPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly criticalErrorService = inject(CriticalErrorService);
  private readonly loginDialogsService = inject(LoginDialogsService);
  private readonly trackingService = inject(TrackingService);
  /**
   * Set up in a field, as it needs the injection context of construction; next() uses it later.
   */
  private readonly successOf = injectSuccess();

  protected readonly form = new FormGroup({ oneTimePasscode: new FormControl('') });
  protected readonly phoneNumber = SupportNumbers.domesticDisplay;
  protected readonly faqLink = ExternalLink.faqEveryDayBanking;
  protected readonly labels = OnboardingAnalyticsLabel;
  /**
   * A signal, so explain() reads the state as it is at that moment, after the request has failed.
   */
  private readonly state = this.store.selectSignal(mfaLoginSlice.selectMfaLoginState);

  protected next(): void {
    // reset() sets the control to null, which is why the value needs a fallback.
    const otp = this.form.value.oneTimePasscode ?? '';
    const { deviceName } = this.appMetadataService.metadata;
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      // The request and the two actions that can end it: success leads to loadedAction, an error
      // to errorAction.
      load: () =>
        this.successOf(
          MfaLoginActions.challengeCallCentreOtp({ payload: { deviceName, otp } }),
          MfaLoginActions.challengeCallCentreOtpSuccess,
          MfaLoginActions.challengeCallCentreOtpError,
        ),
      loadedAction: () => this.askForCode(),
      errorAction: () => this.explain(),
    });
    // Tracked once the loading navigation has been started, whatever the answer to the passcode
    // turns out to be.
    this.track(OnboardingAnalyticsLabel.nextClicked);
  }

  /**
   * Only the label varies between events. The passcode is never part of one.
   */
  protected track(label: string): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.onboarding,
      OnboardingAnalyticsAction.callUs,
      label,
    );
  }

  private async askForCode(): Promise<void> {
    await this.routingService.navigateForward(PageKey.MfaLoginSecurityCodePage);
    // Cleared after moving on, so the digits do not vanish while the page is still in view, yet
    // are gone if the customer comes back to it. After a failure nothing is cleared, and they can
    // be corrected.
    this.form.reset();
  }

  private async explain(): Promise<void> {
    // Leaves the loading page first, so that the dialog opens over the page with the form.
    await this.routingService.navigateBackward();
    const { challengeCallUsOtpErrorCode: code, challengeCallUsOtpErrorMessage: message } =
      this.state();
    // This code has a dialog of its own and ends here, so the general error below is not shown as
    // well.
    if (code === FeatureErrorCode.SharedMobileNumber) {
      await this.loginDialogsService.showCheckUsername();
      return;
    }
    await this.criticalErrorService.show({
      error: message || DefaultErrorMessage,
      // Dispatched when the dialog is closed, not when it opens.
      closed: () => this.store.dispatch(MfaLoginActions.challengeCallCentreOtpReset()),
    });
  }
}
