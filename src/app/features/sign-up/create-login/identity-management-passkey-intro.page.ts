/*
 * Lets a customer either make a new passkey or log in with one that exists, and sends them on once
 * either has worked. Both ways hand their work to the loading page as a load function, which sends
 * NgRx actions and waits through successOf for the matching success or error action. Success ends
 * in LoginCreatedService.goOn on both ways. Failure first leaves the loading page and then shows
 * the error, but only the login with an existing passkey also clears tokens and may go back to the
 * start of the sign-up.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ExternalLink } from '../../../core/content/external-link';
import { UserCancelledErrorMessage } from '../../../core/errors/default-texts';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { AuthActions, type MessageAndTitle } from '../../../core/store/auth.actions';
import { injectSuccess } from '../../../core/store/outcome';
import { TokensActions } from '../../../core/store/tokens.slice';
import {
  IdentityManagementActions,
  identityManagementSlice,
} from '../../../data/identity-management/identity-management.slice';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { CallUsButtonComponent } from '../../settings/public-widgets';
import { LoginCreatedService } from './login-created.service';

/** The way back when a passkey that the person has already does not log them in. */
const startOfSignUp = [
  PageKey.OnboardingWelcomePage,
  PageKey.OnboardingProductOffering,
  PageKey.OnboardingJoin,
  PageKey.IdentityManagementMobilePage,
].map((url, index) => ({ url, isRoot: index === 0 }));

/** From now on this phone logs the new customer in. */
@Component({
  selector: 'page-identity-management-passkey-intro',
  imports: [
    ButtonComponent,
    CallUsButtonComponent,
    ImgComponent,
    LinkExternalComponent,
    PageComponent,
  ],
  template: `
    <zt-page [showHeader]="false" largePadding>
      <zt-img isBlock image="passkeyLock" />
      <h1>Login with a passkey</h1>
      <p>
        Securely log in to the Moravel app using a passkey. A passkey uses your face, fingerprint,
        passcode or pattern that you use to unlock your device. Always keep your device secure and
        never share your device passcode or pattern with anyone.
      </p>
      <zt-link-external [linkHref]="learnMoreLink">Learn more about Passkeys</zt-link-external>
      <ng-container ngProjectAs="[zt-page-bottom]">
        @if (hasPasskey()) {
          <zt-button (buttonClick)="usePasskey()">Continue with passkey</zt-button>
        }
        @if (!isFull()) {
          <zt-button [isSecondary]="hasPasskey()" (buttonClick)="createPasskey()">
            {{ hasPasskey() ? 'Enable new passkey' : 'Enable passkey' }}
          </zt-button>
        } @else {
          <zt-call-us-button color="secondary" />
        }
      </ng-container>
    </zt-page>
  `,
  styles: `
    zt-img {
      width: 120px;
      height: 120px;
      margin: var(--zt-space-10) auto var(--zt-space-6);
    }

    p {
      margin: var(--zt-space-3) 0 var(--zt-space-5);
      color: var(--zt-text-secondary);
    }
  `,
})
export class IdentityManagementPasskeyIntroPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly loginCreated = inject(LoginCreatedService);

  protected readonly learnMoreLink = ExternalLink.faqAppAndOnlineBanking;
  /**
   * At the limit the template puts the call-us button where the create button was, and a failed
   * login goes back one page instead of to the start of the sign-up.
   */
  protected readonly isFull = this.store.selectSignal(
    identityManagementSlice.selectMaxPasskeysReached,
  );
  private readonly passkeyCount = this.store.selectSignal(
    identityManagementSlice.selectPasskeyCount,
  );
  /**
   * Reaching the limit counts as having a passkey even while the count is 0 or not there yet. With
   * a count of 2 below the limit both buttons show, and the create button turns secondary; with a
   * count of 0 below the limit only "Enable passkey" shows.
   */
  protected readonly hasPasskey = computed(() => this.isFull() || !!this.passkeyCount());
  private readonly state = this.store.selectSignal(
    identityManagementSlice.selectIdentityManagementState,
  );
  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);
  private readonly successOf = injectSuccess();

  protected createPasskey(): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Setting up your app',
      // The action sent and the actions awaited belong to different steps: passkeyPair starts the
      // work, but the load ends only when the activation of the device reports success or error.
      load: () =>
        this.successOf(
          IdentityManagementActions.passkeyPair(),
          IdentityManagementActions.activateDeviceV2Success,
          IdentityManagementActions.activateDeviceV2Error,
        ),
      loadedAction: () => this.loginCreated.goOn(),
      // The step back is awaited before the dialog opens, so that the message stands over the page
      // from which the customer can try again and not over the loading page.
      errorAction: async (error) => {
        await this.routingService.navigateBackward();
        await this.explain(error as string | MessageAndTitle);
      },
    });
  }

  protected usePasskey(): void {
    void this.routingService.navigateToLoading({
      load: async () => {
        // The order matters: the state of an earlier passkey login is reset first, then the access
        // token is requested for the mobile number, and only when that has succeeded is the
        // challenge fetched. A rejection at either await skips what follows it.
        this.store.dispatch(AuthActions.resetLoginWithPasskey());
        await this.successOf(
          AuthActions.requestAccessToken({ payload: this.state().mobileNumber ?? '' }),
          AuthActions.requestAccessTokenSuccess,
          AuthActions.requestAccessTokenError,
        );
        // Fetching the challenge is only the beginning: success is taken from the action that
        // reports the challenge as sent, and failure from the one that reports its verification as
        // failed.
        await this.successOf(
          AuthActions.getPasskeyChallenge(),
          AuthActions.sendPasskeyChallengeSuccess,
          AuthActions.verifyPasskeyChallengeError,
        );
      },
      loadedAction: () => {
        // By it the start page knows customers.
        this.store.dispatch(
          ClientStorageActions.deleteClientStorageItems({ payload: ['loginMethod'] }),
        );
        // The signal is read here, after the login, and not when the page is built, so a
        // deviceUuid stored in the meantime is seen.
        const { deviceUuid } = this.storage();
        // Progress is saved under the device's uuid. Without one this step is left out and the
        // customer still goes on.
        if (deviceUuid) {
          this.store.dispatch(OnboardingActions.saveProgress({ payload: deviceUuid }));
        }
        return this.loginCreated.goOn();
      },
      errorAction: (error) => this.returnToStart(error as string | MessageAndTitle),
    });
  }

  private async returnToStart(error: string | MessageAndTitle): Promise<void> {
    // The access token may have been granted before the challenge failed, so the tokens are
    // cleared before any navigation. Otherwise the customer would start again with tokens from a
    // login that was not completed.
    this.store.dispatch(TokensActions.clearTokens());
    // Below the limit the whole stack is replaced by the four pages of startOfSignUp: the welcome
    // page is the root and the mobile number page comes last, so going back from there still
    // works. At the limit a single step back is made instead.
    await (this.isFull()
      ? this.routingService.navigateBackward()
      : this.routingService.setNavigationStackAndNavigate(startOfSignUp));
    await this.explain(error);
  }

  private async explain(error: string | MessageAndTitle): Promise<void> {
    // Both shapes of error become an object, so one test and one dialog serve them: the string
    // "Failed" turns into { message: "Failed" } and is shown without a title of its own.
    const text = typeof error === 'string' ? { message: error } : error;
    // Customers who cancelled know that they did, so they are taken back without a dialog.
    if (text.message !== UserCancelledErrorMessage) {
      await this.dialogService.show({ type: 'error', ...text });
    }
  }
}
