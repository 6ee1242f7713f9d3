/*
 * Leads to the pages for devices and passkeys and switches biometric login on or off. Each entry
 * in the two option lists carries a page key, and selecting it navigates there. The toggle shows
 * the preference held by BiometricsPreferenceService: turning it on goes straight to that service,
 * while turning it off asks first. Both directions are reported through the track method.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ExternalLink } from '../../../core/content/external-link';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { authSlice } from '../../../core/store/auth.slice';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { BiometricsLoginAnalyticsDetails } from '../../../device/telemetry/login-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { ListOptionsComponent } from '../../../design-system/display/list-options/list-options.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { ToggleTileComponent } from '../../../design-system/foundation/toggle-tile/toggle-tile.component';
import { CallUsService } from '../help/call-us.service';
import { BiometricsPreferenceService } from './biometrics-preference.service';
import { passkeyInfoOpener } from './passkey-info-opener';

/** What logs the customer in, and on which devices. */
@Component({
  selector: 'page-security-and-login',
  hostDirectives: [HideTabBarDirective],
  imports: [
    GroupComponent,
    LinkComponent,
    LinkExternalComponent,
    ListOptionsComponent,
    PageComponent,
    ToggleTileComponent,
  ],
  template: `
    <zt-page
      bigHeading
      heading="Security & login"
      showInfoButton
      (pageInfoButtonClick)="openInfo()"
    >
      <zt-group groupHeading="Device management" [stickyHeading]="false">
        <zt-list-options
          zt-automation-id="mb-security-and-login-device-management"
          [listOptions]="registerDevices"
          (optionSelected)="routingService.navigateForward($event.page)"
        />
      </zt-group>
      <zt-group groupHeading="Ways to log in" [stickyHeading]="false">
        <div class="ways">
          <zt-list-options
            zt-automation-id="mb-security-and-login-options"
            [listOptions]="loginOptions"
            (optionSelected)="routingService.navigateForward($event.page)"
          />
          @if (!pairingFailed()) {
            <zt-toggle-tile
              iconInBox
              whiteBackground
              alignTop
              zt-automation-id="mb-security-and-login-biometrics-toggle"
              title="Biometrics"
              subText="Log in with just your face or fingerprint."
              iconName="fingerprint"
              [checked]="biometricsPreferenceService.isPreferred()"
              (toggleEvent)="$event ? turnOnBiometrics() : turnOffBiometrics()"
            />
          }
        </div>
      </zt-group>
      <p>
        Read our
        <zt-link-external [hasIcon]="false" [linkHref]="faqLink">FAQs</zt-link-external>
        on passkeys and biometrics.
      </p>
      <p>
        Need help?
        <zt-link [hasIcon]="false" (linkClick)="callUsService.openActionSheet()">Call us</zt-link>
      </p>
    </zt-page>
  `,
  styles: `
    // One tile, with the line between its rows where their text starts.
    .ways {
      position: relative;
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
    }

    .ways > * {
      --zt-shadow-tile: none;
    }

    zt-toggle-tile::before {
      position: absolute;
      inset-inline: 70px 0;
      z-index: 1;
      border-top: 1px solid var(--zt-line);
      content: '';
    }

    p {
      margin-top: var(--zt-space-3);
    }

    zt-group + p {
      margin-top: var(--zt-space-6);
    }
  `,
})
export class SecurityAndLoginPage {
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);
  /**
   * The template uses this service and the next two, which is why they are protected while the two
   * above are private.
   */
  protected readonly routingService = inject(RoutingService);
  protected readonly callUsService = inject(CallUsService);
  protected readonly biometricsPreferenceService = inject(BiometricsPreferenceService);

  /**
   * While this is true the biometrics toggle is left out of the page. As it is a signal, the
   * toggle comes back by itself once the store says otherwise.
   */
  protected readonly pairingFailed = inject(Store).selectSignal(
    authSlice.selectDevicePairingFailed,
  );
  /**
   * Called while the page is being built, because passkeyInfoOpener injects ModalService. The
   * information page is imported only when the button is tapped.
   */
  protected readonly openInfo = passkeyInfoOpener();
  protected readonly faqLink = ExternalLink.faqPasskeys;
  /**
   * The selected option comes back as $event and its page goes to navigateForward, so an entry
   * added here needs a PageKey but no handler of its own.
   */
  protected readonly registerDevices = [
    {
      id: 'register-device',
      icon: 'device-mobile',
      bigIconWithBg: true,
      text: 'Registered devices',
      subText: 'Manage the devices you use to log in.',
      page: PageKey.PairedDeviceManagementPage,
    },
  ];
  /**
   * Works like registerDevices. The route of the passkey page has a guard, so this tap can also
   * end on the settings page when the devices can't be loaded.
   */
  protected readonly loginOptions = [
    {
      id: 'passkey-option',
      icon: 'passkey',
      bigIconWithBg: true,
      text: 'Passkeys',
      subText:
        'Log in with passkey, using your device credential manager, screen lock, face, or fingerprint.',
      page: PageKey.PasskeyManagementPage,
    },
  ];

  /**
   * The tracking call is handed over and not made here, so the tap alone doesn't record 'on'. When
   * to run it is left to the service.
   */
  protected turnOnBiometrics(): void {
    void this.biometricsPreferenceService.turnOn(() => this.track('on'));
  }

  /**
   * Only opens the question. The preference changes in the handler of the confirming button, so
   * Cancel doesn't touch it. otherMethod() is asked as the dialog opens: if it returns 'Passkey',
   * the message begins 'Passkey will become your primary login method.'
   */
  protected turnOffBiometrics(): void {
    void this.dialogService.show({
      type: 'error',
      title: 'Are you sure you want to disable biometric login?',
      message: `${this.biometricsPreferenceService.otherMethod()} will become your primary login method. You can change your login anytime in Settings.`,
      buttonsStacked: true,
      buttons: [
        {
          text: 'Yes, disable biometric',
          role: 'cancel',
          // Tracks first, then switches off, so 'off' is recorded only for a confirmed choice and
          // not for each tap on the toggle.
          handler: () => {
            this.track('off');
            this.biometricsPreferenceService.turnOff();
            // A second dialog, without buttons, opened after the call to turnOff has returned.
            void this.dialogService.show({ title: 'Biometrics disabled', withButtons: false });
          },
        },
        { text: 'Cancel', role: 'cancel', secondary: true },
      ],
    });
  }

  /**
   * The type admits just 'on' and 'off', so a misspelt position fails to compile. Both are sent
   * with the same event type and details, and only the position tells them apart.
   */
  private track(position: 'on' | 'off'): void {
    this.trackingService.trackNamedEvent(
      AnalyticsEventType.toggle,
      position,
      BiometricsLoginAnalyticsDetails.UseBiometricsLogin,
    );
  }
}
