import { Component, inject } from '@angular/core';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { ExternalLink } from '../../../core/content/external-link';
import { SessionManagerService } from '../../../core/session/session-manager.service';
import { ShowTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { PayIdService } from '../../../data/pay-id/pay-id.service';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import {
  ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { InAppBrowserService } from '../../../design-system/foundation/links/in-app-browser.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { LogoutAnalyticsAction } from '../../../device/telemetry/login-analytics';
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
  private readonly trackingService = inject(TrackingService);
  private readonly payIdService = inject(PayIdService);

  protected readonly version = inject(AppMetadataService).metadata.version;
  protected readonly groups: SettingsGroup[] = [
    {
      heading: 'Payment settings',
      automationId: 'payment-settings-group',
      options: [
        {
          id: 'create-payid',
          text: 'Create and view PayIDs',
          icon: 'payid-logo',
          open: () => this.payIdService.navigateToPayIdDashboard(),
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
