/*
 * Sends the PIN of the chosen card as an MFA challenge and moves on to the security code. The
 * digits of the card come from the log-in state, the PIN from the keypad, and one action carries
 * both while a loading page is up. A failure is handled twice: the loading page empties the keypad
 * and goes back, and the message in the store opens a critical error whose closing leads to
 * another stack of pages.
 */
import { Component, inject, viewChild } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { filter, takeUntil } from 'rxjs';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { DefaultErrorMessage } from '../../../core/errors/default-texts';
import { IdentityErrorCode } from '../../../core/errors/error-codes';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { MfaLoginActions } from '../../../core/store/mfa-login.actions';
import { PasscodeComponent } from '../../../design-system/display/passcode/passcode.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { MfaLoginConstants } from '../state/mfa-login-constants';
import { mfaLoginSlice } from '../state/mfa-login.slice';

/** With a card blocked or tried too often only a call helps. */
const codesForCall: (string | null)[] = [
  IdentityErrorCode.cardTooManyAttempts,
  IdentityErrorCode.cardIncorrectStatus,
];

/** The PIN of the card that the customer named. */
@Component({
  selector: 'page-mfa-login-enter-card-pin',
  imports: [PageComponent, PasscodeComponent],
  template: `
    <zt-page largePadding contentStretch>
      <zt-passcode
        id="pin"
        label="Enter card PIN"
        description="The PIN you use at the ATM."
        [size]="4"
        [controlGroup]="form"
        (completed)="logIn($event)"
      />
    </zt-page>
  `,
})
export class MfaLoginEnterCardPinPage implements ViewWillEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly criticalErrorService = inject(CriticalErrorService);
  private readonly successOf = injectSuccess();
  /**
   * Reading a required view child throws until the view exists; the one read is in errorAction,
   * after the keypad has delivered a PIN.
   */
  private readonly keypad = viewChild.required(PasscodeComponent);

  protected readonly form = new FormGroup({});
  private readonly state = this.store.selectSignal(mfaLoginSlice.selectMfaLoginState);

  /**
   * The subscription ends with the next route change, so it is made anew on each entry. The store
   * hands out its current message on subscribing, so an error that came up during loading is still
   * seen.
   */
  ionViewWillEnter(): void {
    this.store
      .select(mfaLoginSlice.selectChallengeCardDetailsErrorMessage)
      .pipe(
        filter((message) => message !== null),
        takeUntil(this.routingService.routeChanged()),
      )
      .subscribe((message) => {
        // Null was filtered out above, but an empty message passes and gets the default text here;
        // with ?? it would be shown empty.
        const error = message || DefaultErrorMessage;
        void this.criticalErrorService.show({ error, closed: () => void this.startAgain() });
      });
  }

  protected logIn(cardPin: string): void {
    const { cardLastFourDigits } = this.state();
    const { deviceName } = this.appMetadataService.metadata;
    const payload = { cardLastFourDigits, cardPin, deviceName };
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      load: () =>
        this.successOf(
          MfaLoginActions.challengeCardPin({ payload }),
          MfaLoginActions.challengeCardPinSuccess,
          MfaLoginActions.challengeCardDetailsError,
        ),
      loadedAction: () => this.routingService.navigateForward(PageKey.MfaLoginSecurityCodePage),
      errorAction: () => {
        this.keypad().clear();
        return this.routingService.navigateBackward();
      },
    });
  }

  /** Back to the choice of the method: the digits of the card may have been the wrong ones. */
  private async startAgain(): Promise<void> {
    // Read before the reset below, so that the error code of this failure decides where to go.
    const { challengeCardDetailsErrorCode: errorCode, isLoginFlow } = this.state();
    const { passkeyLoginStack, passkeyLoginToCallUsStack, welcomeStack, welcomeToCallUsStack } =
      MfaLoginConstants;
    const [stack, stackToCallUs] = isLoginFlow
      ? [passkeyLoginStack, passkeyLoginToCallUsStack]
      : [welcomeStack, welcomeToCallUsStack];
    // A log-in flow with cardIncorrectStatus opens passkeyLoginToCallUsStack; outside that flow, a
    // code that is null or not listed opens welcomeStack.
    const pages = codesForCall.includes(errorCode) ? stackToCallUs : stack;
    await this.routingService.setNavigationStackAndNavigate(pages);
    this.store.dispatch(MfaLoginActions.challengeCardDetailsReset());
  }
}
