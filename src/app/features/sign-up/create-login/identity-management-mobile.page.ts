/*
 * Takes the mobile number and email of a new customer and has a security code sent to that number.
 * Next stores both values and tracks the step, then takes one of two paths. If a code is already
 * waiting for the same number, the code page opens directly. Otherwise a loading page clears the
 * tokens and creates the user, and then opens the code page or returns here with an error. The
 * otpUuid in the identity management slice is what marks a waiting code.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { environment } from '../../../core/config/environment';
import { formatters } from '../../../core/helpers/formatters';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { TokensActions } from '../../../core/store/tokens.slice';
import { TealiumService } from '../../../device/tealium.service';
import { TrackingContentId, TrackingEventName } from '../../../device/telemetry/analytics-names';
import {
  onboardingEvent,
  TealiumOnboardingPageName,
} from '../../../device/telemetry/onboarding-data-layer';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import {
  IdentityManagementActions,
  identityManagementSlice,
} from '../../../data/identity-management/identity-management.slice';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { EmailInputComponent } from '../../../design-system/inputs/contact-inputs/email-input.component';
import { MobileInputComponent } from '../../../design-system/inputs/contact-inputs/mobile-input.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';

/** How the bank reaches the person, and a code that proves that the number is theirs. */
@Component({
  selector: 'page-identity-management-mobile',
  imports: [
    ActionPageComponent,
    EmailInputComponent,
    InputAutofocusDirective,
    MobileInputComponent,
  ],
  template: `
    <zt-action-page
      heading="Create your login"
      actionText="Next, security code"
      [controlGroup]="form"
      (action)="next()"
    >
      <zt-mobile-input
        #field
        subLabel="We'll send a security code to this mobile to check we've got the right digits"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
      />
      <zt-email-input
        subLabel="This is your contact email and backup login"
        [maxLength]="40"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
})
export class IdentityManagementMobilePage implements ViewWillEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly criticalErrorService = inject(CriticalErrorService);
  private readonly tealiumService = inject(TealiumService);
  private readonly trackingService = inject(TrackingService);
  private readonly successOf = injectSuccess();

  protected readonly form = new FormGroup({});
  private readonly state = this.store.selectSignal(
    identityManagementSlice.selectIdentityManagementState,
  );

  /**
   * Ionic calls this each time the page is about to show, also when the customer comes back to a
   * page kept in the stack, where a constructor would not run again.
   */
  ionViewWillEnter(): void {
    // With a code that was not typed yet, the person only corrects their address.
    if (!this.state().otpUuid) {
      this.store.dispatch(TokensActions.clearTokens());
    }
  }

  protected next(): void {
    const { mobileNumber, email } = this.form.value as { mobileNumber: string; email: string };
    const formatted = formatters.formatMobileNumber(mobileNumber);
    // Read before the dispatches below. They send the new number to the same slice, and a
    // comparison made after that could match the new number with itself and skip a code that is
    // needed.
    const { mobileNumber: sentTo, otpUuid } = this.state();
    // Both numbers pass through the same formatter, so a mere difference in typing does not count
    // as a change. With an otpUuid and the same number this is true; a different number, or no
    // otpUuid, gives false and requests a new code.
    const hasCode = !!otpUuid && formatters.formatMobileNumber(sentTo ?? '') === formatted;

    const payload = { email, mobileNumber };
    // Two slices keep their own copy: onboarding for the application, identity management for the
    // login. Both get the number as typed, while createUser and the tracking get the formatted
    // one.
    this.store.dispatch(OnboardingActions.setMobileNumberAndEmail({ payload }));
    this.store.dispatch(IdentityManagementActions.setMobileNumberAndEmail({ payload }));
    this.track(email, formatted);

    // No second message is sent when just the email was corrected. The new address has been
    // dispatched above, and the code sent earlier is still the one to enter.
    if (hasCode) {
      void this.openCodePage();
      return;
    }
    void this.routingService.navigateToLoading({
      loadingText: 'Securing your app...',
      // The tokens are cleared here as well, because ionViewWillEnter() leaves them alone while a
      // code is waiting. A customer who returns and changes the number gets here with them still
      // in place. The clearing comes before createUser, so that the request starts without them.
      load: () => {
        this.store.dispatch(TokensActions.clearTokens());
        return this.successOf(
          IdentityManagementActions.createUser({ payload: { mobileNumber: formatted } }),
          IdentityManagementActions.createUserSuccess,
          IdentityManagementActions.createUserError,
        );
      },
      loadedAction: () => this.openCodePage(),
      errorAction: (error) => this.explain(error as string),
    });
  }

  private openCodePage(): Promise<boolean> {
    return this.routingService.navigateForward(PageKey.IdentityManagementEnterOtpPage);
  }

  /**
   * Leaves the loading page before the dialog opens, so the message stands over the form. The
   * failed request is reset in the store in between, ready for another try.
   */
  private async explain(error: string): Promise<void> {
    await this.routingService.navigateBackward();
    this.store.dispatch(IdentityManagementActions.requestSecurityCodeErrorReset());
    await this.criticalErrorService.show({ error });
  }

  /**
   * Called before the two paths part, so the step is counted whether or not a new code is sent,
   * and again on each further press. The tracking promise is not awaited and cannot hold up the
   * navigation.
   */
  private track(email: string, mobileNumber: string): void {
    void this.trackingService.trackEvent(TrackingEventName.MobileAndEmail, {
      contentId: TrackingContentId.Onboarding,
    });
    this.tealiumService.track(
      onboardingEvent(TealiumOnboardingPageName.EmailMobilePage, {
        _dc_ttl_: environment.tealiumSessionTimeout,
        customer_primary_email: email,
        customer_primary_mobile: mobileNumber,
      }),
    );
  }
}
