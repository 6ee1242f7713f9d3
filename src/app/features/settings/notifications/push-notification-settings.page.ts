/*
 * Shows the customer's push topics as toggles and writes each change through the push store. The
 * toggles read the store's preferences directly, so the page holds no copy that could drift from
 * them. Permission is checked again whenever the page is entered and whenever the app pauses or
 * resumes, and the info box follows the store's permission signals. The store's two progress
 * signals lock the master toggle and the topic list separately. Feature flags decide at creation
 * which topics and whether the email part appear.
 */
import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { ViewDidLeave, ViewWillEnter } from '@ionic/angular';
import { Platform } from '@ionic/angular/platform';
import { Store } from '@ngrx/store';
import { AndroidSettings, IOSSettings, NativeSettings } from 'capacitor-native-settings';
import { concatMap, merge } from 'rxjs';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { RoutingService } from '../../../core/routing/routing.service';
import {
  ElementEngagementKey,
  ElementEngagementService,
} from '../../../core/storage/element-engagement.service';
import { PushMessagingService } from '../../../device/push-messaging.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { selectBills } from '../../../data/bills/bills.selectors';
import { PushNotificationStore } from '../../../data/notifications/push-notification.store';
import { PushPreferenceId } from '../../../data/notifications/push-preferences';
import { ListOptionsComponent } from '../../../design-system/display/list-options/list-options.component';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { ToggleTileComponent } from '../../../design-system/foundation/toggle-tile/toggle-tile.component';
import { PushPreferenceAnalyticsLabel } from './notifications-analytics';
import { billRemindersOption, pushOptions } from './push-options';
import { PushPreferencesComponent } from './push-preferences.component';

/** On these days the newest topics are no news any more. */
const newUntil: Partial<Record<PushPreferenceId, [ElementEngagementKey, Date]>> = {
  [PushPreferenceId.pushBankingInsights]: [
    ElementEngagementKey.FEATURES_AND_TIPS,
    new Date('2025-06-30'),
  ],
  [PushPreferenceId.pushNewsAndPromos]: [
    ElementEngagementKey.NEWS_AND_PROMOS,
    new Date('2025-08-30'),
  ],
};

/** What the bank tells the customer, by push messages to this phone and by email. */
@Component({
  selector: 'page-push-notification-settings',
  imports: [
    InfoBoxComponent,
    LinkComponent,
    ListOptionsComponent,
    PageComponent,
    PushPreferencesComponent,
    ToggleTileComponent,
  ],
  template: `
    <zt-page bigHeading heading="Notifications & comms">
      @if (push.permissionPrompted() && !push.hasPermission()) {
        <zt-info-box
          type="default"
          title="Turn on push notifications"
          message="To be notified by us, enable notifications from Moravel in your device settings."
        >
          <zt-link
            zt-automation-id="zt-push-notification-go-to-settings-page"
            [hasIcon]="false"
            (linkClick)="goToSettingsPage()"
          >
            Go to Settings
          </zt-link>
        </zt-info-box>
      }
      @if (isStaffEnvironment) {
        <p class="note" zt-automation-id="zt-push-notification-settings-staff-note">
          Push notification feature not available in STAFF.
        </p>
      } @else {
        <zt-toggle-tile
          whiteBackground
          zt-automation-id="pushEnabled-toggle-option"
          title="All push notifications"
          [class.at-rest]="push.isPushUpdateInProgress()"
          [attr.inert]="push.isPushUpdateInProgress() ? '' : null"
          [checked]="choices().pushEnabled"
          [loading]="push.isGlobalPushUpdateInProgress()"
          (toggleEvent)="toggleAllPushNotification($event)"
        />
        <ul
          class="zt-envelope--featured"
          [class.at-rest]="push.isGlobalPushUpdateInProgress()"
          [attr.inert]="push.isGlobalPushUpdateInProgress() ? '' : null"
        >
          @for (option of options; track option.id) {
            <li>
              <zt-toggle-tile
                whiteBackground
                alignTop
                [attr.zt-automation-id]="option.id + '-toggle-option'"
                [title]="option.title"
                [subText]="option.subText"
                [link]="option.link"
                [badgeLabel]="option.isNew() ? 'New' : undefined"
                [checked]="choices()[option.id]"
                (toggleEvent)="toggleSpecificFeature(option.id, $event)"
              />
              @if (option.id === payments) {
                <zt-list-options
                  zt-automation-id="zt-push-notification-settings-granular-item-bill-reminders"
                  [listOptions]="[billReminders()]"
                  (optionSelected)="openBillReminders()"
                />
              }
            </li>
          }
        </ul>
      }
      @if (offersEmails) {
        <zt-push-preferences [toggleExclusionList]="hidden" />
      }
      <p class="note font-secondary">
        You will still be notified about important service updates even if opted out here.
      </p>
    </zt-page>
  `,
  styleUrl: './push-notification-settings.page.scss',
})
export class PushNotificationSettingsPage implements ViewWillEnter, ViewDidLeave {
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly pushMessagingService = inject(PushMessagingService);
  private readonly elementEngagementService = inject(ElementEngagementService);
  private readonly featureFlagService = inject(FeatureFlagService);
  protected readonly push = inject(PushNotificationStore);

  /**
   * This is the store's own signal under a shorter name. The template looks up each topic in it by
   * option id, and the master toggle by pushEnabled.
   */
  protected readonly choices = this.push.pushNotificationPreferences;
  /**
   * In this environment a note replaces the master toggle and the topic list. The info box and the
   * email part do not depend on it.
   */
  protected readonly isStaffEnvironment =
    inject(AppMetadataService).metadata.environment === 'staff';
  protected readonly offersEmails = this.featureFlagService.isFeatureEnabled(
    'notificationPreferences',
    true,
  );
  /** Topics of features that the customer does not have. */
  protected readonly hidden: string[] = [
    ...(this.featureFlagService.isFeatureEnabled('minimumBalance')
      ? []
      : [PushPreferenceId.pushMinimumBalanceAlert]),
    ...(this.featureFlagService.isFeatureEnabled('openBankingSharedDataNotifications')
      ? []
      : [PushPreferenceId.pushDataSharing]),
  ];
  /**
   * Must stay below hidden and the injected services, because class fields are initialised in
   * order and this one reads them at once. With both feature flags off, five of the seven topics
   * remain, in their original order. Each option is copied before isNew is added, so the shared
   * pushOptions list is not changed.
   */
  protected readonly options = pushOptions
    .filter(({ id }) => !this.hidden.includes(id))
    .map((option) => ({ ...option, isNew: this.isNews(option.id) }));

  /**
   * Templates can reach class members but not imported enums, so the id is exposed here. The bill
   * reminders entry is placed under the topic that matches it.
   */
  protected readonly payments = PushPreferenceId.pushDepositWithdrawal;
  private readonly bills = inject(Store).selectSignal(selectBills);
  /**
   * Recomputed when the bills in the store change. With three bills of which two have notify set,
   * the text is "2 active"; with no bills it is "0 active".
   */
  protected readonly billReminders = computed(() => ({
    ...billRemindersOption,
    subText: `${this.bills().filter(({ notify }) => notify).length} active`,
  }));

  /**
   * The customer can change the permission in the device settings while this page stays open,
   * which does not trigger the page's enter hook. concatMap lets one check finish before the next
   * starts, so a slow older answer cannot overwrite a newer one. takeUntilDestroyed takes no
   * argument here and therefore has to be called in an injection context such as this constructor.
   */
  constructor() {
    const platform = inject(Platform);
    merge(platform.resume, platform.pause)
      .pipe(
        concatMap(() => this.checkPermission()),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  /**
   * Ionic keeps a page alive beneath the ones opened on top of it, so the constructor does not run
   * again on return. This hook does, and it also covers the first visit.
   */
  ionViewWillEnter(): void {
    void this.checkPermission();
  }

  /**
   * The badges are given up on leaving and not on entering, so that they can be seen during the
   * visit. Going on to the bill reminders counts as leaving too.
   */
  ionViewDidLeave(): void {
    Object.values(newUntil).forEach(([key]) =>
      this.elementEngagementService.setElementEngagementValue(key, false),
    );
  }

  /**
   * Only the enabling call asks for dialogs about its result; disabling passes no options.
   */
  protected toggleAllPushNotification(wanted: boolean): void {
    if (wanted) {
      this.push.enableAllPushNotifications({ showSuccessDialog: true, showErrorDialog: true });
    } else {
      void this.push.disableAllPushNotifications();
    }
  }

  /**
   * Low balance alerts and payments have store methods of their own, and the order of the branches
   * keeps them out of the general update. Other topics send a change with a single key: switching
   * pushOutages off gives a subscription that holds just that id with the value false, and no
   * other topic is mentioned.
   */
  protected toggleSpecificFeature(id: PushPreferenceId, wanted: boolean): void {
    if (id === PushPreferenceId.pushMinimumBalanceAlert) {
      void this.push.toggleMinimumBalanceSubscription(id, wanted);
    } else if (id === PushPreferenceId.pushDepositWithdrawal) {
      void this.push.toggleBillReminderSubscription(wanted);
    } else {
      this.push.updatePushNotificationPreferences({ subscription: { [id]: wanted } });
    }
  }

  protected openBillReminders(): void {
    this.trackingService.trackButton(PushPreferenceAnalyticsLabel.billReminders);
    void this.routingService.navigateForward(billRemindersOption.page);
  }

  /**
   * The tap is tracked before the app gives way to the device settings. When the customer comes
   * back, the resume event set up in the constructor checks the permission again.
   */
  protected goToSettingsPage(): void {
    this.trackingService.trackButton(PushPreferenceAnalyticsLabel.navigateToDeviceSettingsPage);
    void NativeSettings.open({
      optionAndroid: AndroidSettings.AppNotification,
      optionIOS: IOSSettings.AppNotification,
    });
  }

  /**
   * The device is asked first and its answer handed to the store, so this page keeps no permission
   * state itself.
   */
  private async checkPermission(): Promise<void> {
    await this.push.checkPermission(await this.pushMessagingService.canDisplay());
  }

  /**
   * Returns a function in both cases, because the template calls isNew() on every option; a topic
   * without an entry in newUntil gets one that returns false. The key read here is the one set to
   * false on leaving. A date-only string such as '2025-08-30' is parsed as midnight UTC, which is
   * already 10:00 in a zone ten hours ahead.
   */
  private isNews(id: PushPreferenceId) {
    const news = newUntil[id];
    return news
      ? this.elementEngagementService.getElementEngagementValue(news[0], true, news[1])
      : () => false;
  }
}
