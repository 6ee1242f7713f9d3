import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { ExternalLink } from '../../../core/content/external-link';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import type { FeatureFlagKey } from '../../../core/flags/feature-flag-key';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { AnalyticsParameterKey } from '../../../core/model/analytics';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { SessionManagerService } from '../../../core/session/session-manager.service';
import { ShowTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { PayIdService } from '../../../data/pay-id/pay-id.service';
import { PayToActions } from '../../../data/pay-to/pay-to.actions';
import { payToSelectors } from '../../../data/pay-to/pay-to.selectors';
import { TravelNotificationService } from '../../../data/travel-notifications/travel-notification.service';
import { DeviceManagementService } from '../../../data/login-devices/device-management.service';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import {
  ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { InAppBrowserService } from '../../../design-system/foundation/links/in-app-browser.service';
import { AnalyticsCategory, AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { LogoutAnalyticsAction } from '../../../device/telemetry/login-analytics';
import { PaymentLimitsAnalytics } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';

interface SettingsOption extends ListOption {
  open: () => unknown;
}

interface SettingsGroup {
  heading: string;
  automationId: string;
  options: SettingsOption[];
}

/** The customer's menu, and the way out of the app. */
@Component({
  selector: 'page-settings',
  hostDirectives: [ShowTabBarDirective],
  imports: [ButtonComponent, ElasticPageComponent, GroupComponent, ListOptionsComponent],
  template: `
    <zt-elastic-page hideBackButton pageTitle="Settings" [hasPullToRefresh]="false">
      <zt-button
        zt-page-header-right
        isSecondary
        isSmall
        zt-automation-id="settings-page__log-out-button"
        [isBlock]="false"
        (buttonClick)="signOut($event)"
      >
        Log out
      </zt-button>
      @for (group of groups; track group.heading) {
        <zt-group
          [groupHeading]="group.heading"
          [stickyHeading]="false"
          [attr.zt-automation-id]="group.automationId"
        >
          <zt-list-options [listOptions]="group.options" (optionSelected)="$event.open()" />
        </zt-group>
      }
      <p class="font-secondary">
        Version
        <span zt-automation-id="app-version">{{ version }}</span>
      </p>
    </zt-elastic-page>
  `,
  styles: `
    p {
      margin-top: var(--zt-space-6);
      text-align: center;
    }
  `,
})
export class SettingsPage {
  private readonly sessionManagerService = inject(SessionManagerService);
  private readonly inAppBrowserService = inject(InAppBrowserService);
  private readonly deviceManagementService = inject(DeviceManagementService);
  private readonly trackingService = inject(TrackingService);
  private readonly payIdService = inject(PayIdService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly travelNotificationService = inject(TravelNotificationService);
  private readonly store = inject(Store);

  protected readonly version = inject(AppMetadataService).metadata.version;
  protected readonly groups: SettingsGroup[] = [
    {
      heading: 'App settings',
      automationId: 'app-settings-group',
      options: [
        {
          id: 'appearance',
          text: 'Appearance',
          icon: 'dark-theme',
          open: () => this.routingService.navigateForward(PageKey.SettingsAppearancePage),
        },
      ],
    },
    {
      heading: 'Permissions',
      automationId: 'permissions-group',
      options: [
        {
          id: 'security',
          text: 'Security & login',
          icon: 'shield-check',
          open: () => this.deviceManagementService.openSecurityHub(),
        },
        ...(inject(FeatureFlagService).isFeatureEnabled('pushNotification', true)
          ? [
              {
                id: 'notifications',
                text: 'Notifications & comms',
                icon: 'bell',
                open: () =>
                  this.routingService.navigateForward(PageKey.PushNotificationsSettingsPage),
              },
            ]
          : []),
      ],
    },
    {
      heading: 'Payment settings',
      automationId: 'payment-settings-group',
      options: [
        ...this.ifEnabled('viewPaymentLimits', {
          id: 'payment-limits',
          text: 'Payment limits',
          icon: 'payment-limits',
          open: () => this.openPaymentLimits(),
        }),
        {
          id: 'create-payid',
          text: 'Create and view PayIDs',
          icon: 'payid-logo',
          open: () => this.payIdService.navigateToPayIdDashboard(),
        },
        ...this.ifEnabled('payTo', {
          id: 'pay-to',
          text: 'PayTo agreements',
          icon: 'payto-logo',
          open: () => this.goToPayTo(),
        }),
      ],
    },
    {
      heading: 'Travel',
      automationId: 'travel-group',
      options: [
        {
          id: 'create-travel-notification',
          text: 'Travelling overseas',
          icon: 'plane',
          open: () => this.travelNotificationService.navigate(),
        },
      ],
    },
    {
      heading: 'Help and feedback',
      automationId: 'help-group',
      options: [
        {
          id: 'view-system-status',
          text: 'View system status',
          subText: 'See any current issues or planned outages',
          icon: 'alert',
          iconRight: 'external-link',
          open: () => this.inAppBrowserService.createLink(ExternalLink.servicesStatus),
        },
      ],
    },
    {
      heading: 'More information',
      automationId: 'information-group',
      options: [
        {
          id: 'visit-moravel-website',
          text: `Visit ${new URL(ExternalLink.homepage).host}`,
          icon: 'browser',
          iconRight: 'external-link',
          open: () => this.inAppBrowserService.createLink(ExternalLink.homepage),
        },
      ],
    },
  ];

  private ifEnabled(flag: FeatureFlagKey, option: SettingsOption): SettingsOption[] {
    return this.featureFlagService.isFeatureEnabled(flag, true) ? [option] : [];
  }

  private openPaymentLimits(): void {
    this.trackingService.trackAnonymousEventV2(AnalyticsEventType.buttonClick, {
      [AnalyticsParameterKey.Name]: PaymentLimitsAnalytics.ViewPaymentLimitsButton,
      [AnalyticsParameterKey.Details]: PaymentLimitsAnalytics.navigateToPaymentLimitsFromSettings,
    });
    void this.routingService.navigateForward(PageKey.PaymentLimitsPage);
  }

  /** The page opens with its list. */
  private goToPayTo(): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      loading$: this.store.select(payToSelectors.selectPayToAgreementsLoading),
      loaded$: this.store.select(payToSelectors.selectPayToAgreementsLoaded),
      error$: this.store.select(payToSelectors.selectPayToAgreementsHasError),
      loadingAction: () => this.store.dispatch(PayToActions.getPayToAgreements()),
      loadedAction: () => {
        this.trackingService.trackAnonymousEvent(
          AnalyticsCategory.payTo,
          'Settings: PayTo Agreements',
          'init',
        );
        void this.routingService.navigateForward(PageKey.PayToPage);
      },
      errorAction: () => {
        void this.routingService.navigateBackward();
        void this.dialogService.show(DefaultErrorDialog);
      },
    });
  }

  protected signOut(tap: Event): void {
    tap.stopPropagation();
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.logout,
      LogoutAnalyticsAction.logoutButton,
      'init',
    );
    void this.sessionManagerService.logoutAndRedirect();
  }
}
