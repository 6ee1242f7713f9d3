/*
 * Draws the menu that settingsMenu computes and runs the open of whichever row is tapped. It also
 * logs the customer out from a button in the header, and marks the help group when chat messages
 * are unread. Taps on the version text are counted until a short pause: one opens the greeting,
 * three or more send diagnostic logs. The counter and its timer are the page's only changing state
 * of its own, and the timer is cleared when the page is destroyed.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { ClientLogErrorsService } from '../../../core/errors/client-log-errors.service';
import { AppErrorCode } from '../../../core/errors/error-codes';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { SessionManagerService } from '../../../core/session/session-manager.service';
import { ShowTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { MoEngageService } from '../../../device/mo-engage.service';
import { PingMfaService } from '../../../device/ping-mfa.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { LogoutAnalyticsAction } from '../../../device/telemetry/login-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ChatService } from '../../../data/chat/chat.service';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { ListOptionsComponent } from '../../../design-system/display/list-options/list-options.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { SettingsAnalytics } from '../settings-analytics';
import { CreatedInDialogComponent } from './created-in-dialog.component';
import { settingsMenu } from './settings-menu';

/** Taps that follow one another within so many milliseconds belong together. */
const burstTime = 300;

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
      @for (group of groups(); track group.automationId) {
        <zt-group
          [groupHeading]="group.heading"
          [stickyHeading]="false"
          [attr.zt-automation-id]="group.automationId"
        >
          @if (group.automationId === 'help-group' && hasUnreadMessages()) {
            <span zt-group-heading-end class="unread">
              <span class="sr-only">Unread chat messages</span>
            </span>
          }
          <zt-list-options [listOptions]="group.options" (optionSelected)="$event.open()" />
        </zt-group>
      }
      <!-- A greeting hides here, and a help for testers; nobody needs them. -->
      <!-- eslint-disable-next-line @angular-eslint/template/click-events-have-key-events, @angular-eslint/template/interactive-supports-focus -->
      <p class="version font-secondary" (click)="openCreatedIn()">
        Version
        <span zt-automation-id="app-version">{{ version }}</span>
      </p>
    </zt-elastic-page>
  `,
  styles: `
    zt-group:first-of-type {
      margin-top: 4px;
    }

    .unread {
      display: inline-block;
      width: 8px;
      height: 8px;
      margin-inline-start: var(--zt-space-1);
      border-radius: 50%;
      background: var(--zt-error);
      vertical-align: middle;
    }

    .version {
      margin-top: var(--zt-space-6);
      text-align: center;
    }
  `,
})
export class SettingsPage {
  private readonly sessionManagerService = inject(SessionManagerService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);
  private readonly moEngageService = inject(MoEngageService);
  private readonly pingMfaService = inject(PingMfaService);
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);

  /**
   * Called in a field initializer because the function uses inject. The result is a signal, so the
   * template follows changes without further code here.
   */
  protected readonly groups = settingsMenu();
  protected readonly version = inject(AppMetadataService).metadata.version;
  /**
   * Both branches give something that can be called without arguments, so the template needn't
   * know which it has. The flag is asked once, when the page is created; with chat off, the mark
   * never shows.
   */
  protected readonly hasUnreadMessages = inject(FeatureFlagService).isFeatureEnabled('chat', true)
    ? inject(ChatService).hasUnreadChatMessages
    : () => false;

  /**
   * Taps in the current burst; back to 0 once the burst has been dealt with.
   */
  private clickCount = 0;
  private clickTimer?: ReturnType<typeof setTimeout>;

  constructor() {
    // Without this, leaving the page within 300 ms of a tap would still open the greeting over the
    // next page. Clearing a timer that was never set does nothing.
    inject(DestroyRef).onDestroy(() => clearTimeout(this.clickTimer));
  }

  protected signOut(tap: Event): void {
    // Keeps the tap from also reaching handlers on the elements around the button.
    tap.stopPropagation();
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.logout,
      LogoutAnalyticsAction.logoutButton,
      'init',
    );
    // Neither logout waits for the other, so a slow one here doesn't hold up the end of the
    // session.
    void this.moEngageService.logout();
    void this.sessionManagerService.logoutAndRedirect();
  }

  /**
   * Each tap restarts the wait, so the burst is judged 300 ms after its last tap. Taps at 0, 200
   * and 400 ms are judged at 700 ms with a count of 3, and the logs are sent. A single tap at 0 ms
   * opens the greeting at 300 ms, a delay needed to know that no second tap follows.
   */
  protected openCreatedIn(): void {
    this.clickCount += 1;
    clearTimeout(this.clickTimer);
    this.clickTimer = setTimeout(() => {
      // Two taps match neither branch and do nothing, so a double tap opens no dialog.
      if (this.clickCount === 1) {
        this.greet();
      } else if (this.clickCount >= 3) {
        this.sendLogs();
      }
      // Reset in each case, also after two taps; otherwise a later single tap would count as the
      // third.
      this.clickCount = 0;
    }, burstTime);
  }

  private greet(): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.settingsPage,
      SettingsAnalytics.CreatedInDialog,
      'init',
    );
    void this.dialogService.show({ dialogComponent: CreatedInDialogComponent });
  }

  /** Those of the SDK that pairs this phone; the customer sees nothing of it. */
  private sendLogs(): void {
    // Answers and failures are reported under the same code, so only the message tells them apart.
    const report = (message: string) =>
      this.clientLogErrorsService.reportError({ code: AppErrorCode.PingMfaSendLogsError, message });
    this.pingMfaService.sendLogs().subscribe({
      // An empty answer is not reported.
      next: (answer) => answer && report(answer),
      // Anything can be thrown, so what is not an Error is turned into text to keep the message a
      // string.
      error: (error: unknown) => report(error instanceof Error ? error.message : String(error)),
    });
  }
}
