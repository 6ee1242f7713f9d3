/*
 * Lets the customer choose between creating a passkey and staying with a password. The passkey is
 * left to a service, which is given the way home as a callback. The password way first loads the
 * challenges of the customer: if a password is among them, the choice is stored on the device and
 * the home page opens, otherwise the page for creating one does. The log-in is already complete,
 * so failures on the password way lead home too.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ExternalLink } from '../../../core/content/external-link';
import { LoginMethod } from '../../../core/model/login';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import { injectSuccess } from '../../../core/store/outcome';
import { MfaLoginActions } from '../../../core/store/mfa-login.actions';
import { PasskeyAnalyticsDetails } from '../../../device/telemetry/login-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ImageListComponent } from '../../../design-system/display/image-list/image-list.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { PasskeyCreationService } from '../../settings/public-widgets';
import { DashboardNavigationService } from '../after-login/dashboard-navigation.service';
import { mfaLoginSlice } from '../state/mfa-login.slice';

/** The end of a log-in on a new device: next time a passkey will do. */
@Component({
  selector: 'page-mfa-login-passkey-intro',
  imports: [
    ButtonComponent,
    ImageListComponent,
    ImgComponent,
    LinkExternalComponent,
    PageComponent,
  ],
  template: `
    <zt-page [showHeader]="false" largePadding>
      <zt-img isBlock image="passkey" />
      <h1>Enable your login</h1>
      <p>Passkeys are simple and secure</p>
      <zt-image-list [imageList]="reasons" />
      <zt-link-external [linkHref]="learnMoreLink">Learn more about passkeys</zt-link-external>
      <ng-container ngProjectAs="[zt-page-bottom]">
        <zt-button (buttonClick)="createPasskey()">Use passkey</zt-button>
        <zt-button isTertiary (buttonClick)="keepPassword()">Use password and SMS OTP</zt-button>
      </ng-container>
    </zt-page>
  `,
  styles: `
    zt-img {
      width: 120px;
      height: 120px; // the heading does not move when the picture arrives
      margin: var(--zt-space-10) auto var(--zt-space-6);
    }

    // Both ways to log in show without scrolling.
    @media (height <= 700px) {
      zt-img {
        display: none;
      }

      h1 {
        margin-top: var(--zt-space-10);
      }
    }

    p {
      margin: var(--zt-space-2) 0 var(--zt-space-6);
      color: var(--zt-text-secondary);
    }

    zt-link-external {
      display: block;
      margin-top: var(--zt-space-5);
    }
  `,
})
export class MfaLoginPasskeyIntroPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly passkeyCreationService = inject(PasskeyCreationService);
  private readonly dashboardNavigationService = inject(DashboardNavigationService);
  private readonly trackingService = inject(TrackingService);
  private readonly successOf = injectSuccess();

  protected readonly learnMoreLink = ExternalLink.faqAppAndOnlineBanking;
  protected readonly reasons = [
    {
      iconName: 'bolt',
      description:
        'Seamlessly log in the way you unlock your device, such as fingerprint, face, passcode, or pattern.',
    },
    {
      iconName: 'shield-check',
      description:
        "Passkeys are encrypted on your device. Don't set up passkeys on shared devices.",
    },
  ];
  /**
   * Filled by the request in keepPassword, so goOnWithPassword may rely on it only as the
   * loadedAction of that request.
   */
  private readonly challenges = this.store.selectSignal(mfaLoginSlice.selectChallenges);

  /**
   * Navigation happens only through the callback; when it is called is up to the service.
   */
  protected createPasskey(): void {
    this.passkeyCreationService.create(() => this.openHome());
  }

  /**
   * The choice is tracked before anything is loaded, so it counts even if the request fails. The
   * stored log-in method is not touched until the challenges are known.
   */
  protected keepPassword(): void {
    this.trackingService.trackButton(PasskeyAnalyticsDetails.UsePassword);
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      // Success and error both settle this load: the first goes on to the check for a password,
      // the second opens the home page.
      load: () =>
        this.successOf(
          MfaLoginActions.getChallenges(),
          MfaLoginActions.getChallengesSuccess,
          MfaLoginActions.getChallengesError,
        ),
      loadedAction: () => this.goOnWithPassword(),
      // The customer has logged in: that nobody can say whether they have a password keeps them from nothing.
      errorAction: () => this.openHome(),
    });
  }

  /** Whoever has no password yet chooses one first. */
  private async goOnWithPassword(): Promise<void> {
    // With challenges such as password and another one, the device remembers the password and goes
    // home. With an empty list, the page for creating a password opens, and loginMethod is not
    // stored here.
    if (this.challenges().includes('password')) {
      const payload = { loginMethod: LoginMethod.password };
      // The log-in by biometrics reads this value when it fails: with password stored, it falls
      // back to the password page instead of the passkey page.
      this.store.dispatch(ClientStorageActions.setClientStorageItems({ payload }));
      await this.openHome();
    } else if (!(await this.routingService.navigateForward(PageKey.SecurityPasswordCreatePage))) {
      // Reached when the navigation resolves to false, that is, when the page for creating a
      // password did not open; the customer then goes home instead of being held up here.
      await this.openHome();
    }
  }

  /**
   * The shared end of both choices. It goes through the dashboard navigation service, which
   * decides between the root page and the blocked page, so this page needs no check of its own.
   */
  private openHome(): Promise<boolean> {
    return this.dashboardNavigationService.navigateToRootOrFinCrimeBlockedPage();
  }
}
