/*
 * Builds the settings menu as a signal of groups, each with rows that carry their own action.
 * Services and store signals are gathered once, when the function is called; the groups are
 * computed from them and rebuilt when the accounts, campaign, customer or achievements they read
 * change. Rows that don't apply are left out through a small helper, and groups left without rows
 * are dropped at the end. The settings page draws the result and calls a row's open when it is
 * tapped.
 */
import { computed, inject, type Signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { isAfter, parseISO } from 'date-fns';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { environmentHelpers } from '../../../core/config/environment-helpers';
import { ExternalLink } from '../../../core/content/external-link';
import type { FeatureFlagKey } from '../../../core/flags/feature-flag-key';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ModalPagesService } from '../../../core/overlays/modal-pages';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { ChatOpenButtonLabel, ChatTrackingLabel } from '../../../device/telemetry/chat-analytics';
import { PaymentLimitsAnalytics } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { selectAchievements } from '../../../data/achievements/achievements.slice';
import { ChatSourcePage } from '../../../data/chat/chat-source';
import { ChatService } from '../../../data/chat/chat.service';
import { selectCustomerDetails } from '../../../data/customer/customer-details.selectors';
import { DeviceManagementService } from '../../../data/login-devices/device-management.service';
import { PayIdService } from '../../../data/pay-id/pay-id.service';
import { selectActiveReferralCampaign } from '../../../data/referral/referral-campaign.selectors';
import { ReferralCampaignService } from '../../../data/referral/referral-campaign.service';
import { TravelNotificationService } from '../../../data/travel-notifications/travel-notification.service';
import type { ListOption } from '../../../design-system/display/list-options/list-options.component';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { InAppBrowserService } from '../../../design-system/foundation/links/in-app-browser.service';
import { SettingsAnalytics } from '../settings-analytics';
import { DeviceDeregistrationService } from './device-deregistration.service';
import { LoadedPagesService } from './loaded-pages.service';
import { StaffPerksDialogComponent } from './staff-perks-dialog.component';

/**
 * A list row joined with its own action. The list component hands the tapped row back, so the page
 * needs no lookup by id.
 */
interface SettingsOption extends ListOption {
  /**
   * Some actions return a promise and others nothing; the page ignores the result, hence unknown.
   */
  open: () => unknown;
}

export interface SettingsGroup {
  /**
   * Also the key by which the page tracks groups, so it must be unique among them. The page looks
   * for 'help-group' to place its mark for unread messages; renaming that one here alone would
   * lose the mark.
   */
  automationId: string;
  /**
   * Absent for the referral rows and for the app's own settings, which stand without a title.
   */
  heading?: string;
  options: SettingsOption[];
}

/** The rows of the settings page that are for this customer and this build. */
export function settingsMenu(): Signal<SettingsGroup[]> {
  // These inject calls need an injection context, such as a field initializer of a component. They
  // can't move into the computed below or into a row's open, which run later, outside that
  // context.
  const store = inject(Store);
  const featureFlagService = inject(FeatureFlagService);
  const routingService = inject(RoutingService);
  const trackingService = inject(TrackingService);
  const inAppBrowserService = inject(InAppBrowserService);
  const dialogService = inject(DialogService);
  const modalPages = inject(ModalPagesService);
  const actionSheetService = inject(ActionSheetService);
  const chatService = inject(ChatService);
  const payIdService = inject(PayIdService);
  const deviceManagementService = inject(DeviceManagementService);
  const travelNotificationService = inject(TravelNotificationService);
  const referralCampaignService = inject(ReferralCampaignService);
  const deviceDeregistrationService = inject(DeviceDeregistrationService);
  const loadedPages = inject(LoadedPagesService);
  // Read once, not through a signal: the metadata must be filled in before this function is
  // called, and a later change of environment doesn't alter the menu.
  const { environment } = inject(AppMetadataService).metadata;

  const customer = store.selectSignal(selectCustomerDetails);
  const achievements = store.selectSignal(selectAchievements);
  const campaign = store.selectSignal(selectActiveReferralCampaign);
  const internalAccounts = store.selectSignal(accountsFeature.selectInternalAccounts);

  // Returns a handler and doesn't navigate by itself, so openPage(...) can stand directly as a
  // row's open.
  const openPage = (page: string) => () => routingService.navigateForward(page);
  const openLink = (link: ExternalLink) => () => inAppBrowserService.createLink(link);
  // Returns its entries or an empty array, made to be spread into a list of rows, so a hidden row
  // leaves no gap or undefined behind. The entries are evaluated even when they are not shown, so
  // building one must have no side effect; work belongs in its open.
  const only = <T>(shown: boolean, ...entries: T[]): T[] => (shown ? entries : []);
  // The second argument is passed the same way for each flag, so the rows can't differ in how they
  // ask.
  const isOn = (flag: FeatureFlagKey) => featureFlagService.isFeatureEnabled(flag, true);

  /** The small tasks are for those who joined after a certain day. */
  const hasSetUpTasks = computed(() => {
    // With the flag at 2025-06-01, a customer who joined on 2025-06-01 is not after it and gets no
    // row, while one who joined on 2025-06-02 does. A flag that can't be parsed gives an invalid
    // date, and isAfter is then false, so the row stays hidden.
    const since = featureFlagService.getFeatureFlagValue('achievementsVisibilityTimestamp', '');
    // Before the details are loaded the joining date may be missing; the check on it below then
    // hides the row and keeps parseISO from being given undefined.
    const { dateCreated } = customer();
    return (
      achievements().length > 0 && !!dateCreated && isAfter(parseISO(dateCreated), parseISO(since))
    );
  });

  // The whole list is built anew on each run, with new row objects, so rows must be told apart by
  // id and groups by automationId, not by reference. Flags are asked within the computed, so each
  // run takes their current answer.
  return computed(() => {
    // Decides over both the referral rows and the payment rows. Without accounts the campaign
    // isn't even read, so a change to it then causes no new run.
    const hasAccounts = internalAccounts().length > 0;
    const groups: SettingsGroup[] = [
      {
        automationId: 'settings-page-referral-campaign-btn',
        options: hasAccounts
          ? referralCampaignService
              .getReferralCampaignOptions(campaign())
              .map((option) => ({ ...option, open: openPage(PageKey.ReferralCampaignPage) }))
          : [],
      },
      {
        automationId: 'app-settings-group',
        options: [
          {
            id: 'personal-details',
            text: 'Personal details',
            icon: 'user',
            // The navigation isn't awaited, so the event is tracked within the same tap and not
            // after the page has opened.
            open: () => {
              void routingService.navigateForward(PageKey.CustomerDetailsPage);
              trackingService.trackAnonymousEvent(
                AnalyticsCategory.settingsPage,
                SettingsAnalytics.PersonalDetailsButton,
                'init',
              );
            },
          },
          ...only(hasSetUpTasks(), {
            id: 'set-up-your-app',
            text: 'Set up your app',
            icon: 'stack',
            open: openPage(PageKey.AchievementsCategoryPage),
          }),
          {
            id: 'appearance',
            text: 'Appearance',
            icon: 'dark-theme',
            open: openPage(PageKey.SettingsAppearancePage),
          },
          {
            id: 'tax-file-number',
            text: 'Provide your tax file number',
            icon: 'edit',
            open: openPage(PageKey.SettingsProvideTaxDetailsPage),
          },
          ...only(!environmentHelpers.isProductionEnvironment(environment), {
            id: 'deregister-device',
            text: 'De-register this device',
            icon: 'device-disconnect',
            // Only asks for confirmation; the device is not disconnected by the tap itself.
            open: () => deviceDeregistrationService.showDeregisterDialog(),
          }),
        ],
      },
      {
        heading: 'Moravel Staff app',
        automationId: 'staff-settings-group',
        options: only(environmentHelpers.isStaffEnvironment(environment), {
          id: 'staff-perks',
          text: 'Team perks pass',
          icon: 'coffee',
          // Hands over the component class, not an instance, so its clock starts when the dialog
          // creates it.
          open: () => dialogService.show({ dialogComponent: StaffPerksDialogComponent }),
        }),
      },
      {
        heading: 'Permissions',
        automationId: 'customer-details-settings-group',
        options: [
          {
            id: 'security',
            text: 'Security & login',
            icon: 'shield-check',
            open: () => deviceManagementService.openSecurityHub(),
          },
          ...only(isOn('pushNotification'), {
            id: 'notifications',
            text: 'Notifications & comms',
            icon: 'bell',
            open: openPage(PageKey.PushNotificationsSettingsPage),
          }),
          ...only(isOn('openBanking'), {
            id: 'open-banking',
            text: 'Data sharing',
            icon: 'data-sharing',
            // Goes through the loading page, since the dashboard opens with its arrangements and
            // accounts already requested. A plain openPage would skip those requests.
            open: () => loadedPages.openOpenBanking(),
          }),
        ],
      },
      {
        heading: 'Payment settings',
        automationId: 'payment-settings-group',
        options: only(
          hasAccounts,
          ...only(isOn('viewPaymentLimits'), {
            id: 'payment-limits',
            text: 'Payment limits',
            icon: 'payment-limits',
            // The nested helpers combine two conditions: the outer one asks for accounts, the
            // inner one for the flag. With accounts, the limits flag off and the payTo flag on,
            // the group holds create-payid and pay-to; without accounts it is empty whatever the
            // flags say.
            open: () => {
              trackingService.trackButton(
                PaymentLimitsAnalytics.ViewPaymentLimitsButton,
                PaymentLimitsAnalytics.navigateToPaymentLimitsFromSettings,
              );
              void routingService.navigateForward(PageKey.PaymentLimitsPage);
            },
          }),
          {
            id: 'create-payid',
            text: 'Create and view PayIDs',
            icon: 'address-book',
            open: () => payIdService.navigateToPayIdDashboard(),
          },
          ...only(isOn('payTo'), {
            id: 'pay-to',
            text: 'PayTo agreements',
            icon: 'clock-recurring',
            // Like data sharing, this requests the list first and then opens the page; its
            // tracking happens there too, so none is needed here.
            open: () => loadedPages.openPayTo(),
          }),
        ),
      },
      {
        heading: 'Accounts',
        automationId: 'accounts-settings-group',
        options: [
          {
            id: 'statements',
            text: 'Statements',
            icon: 'document',
            // Tracked before the navigation starts, so the event doesn't hang on how the
            // navigation ends.
            open: () => {
              trackingService.trackButton(
                SettingsAnalytics.Statements,
                SettingsAnalytics.StatementsFromSettings,
              );
              void routingService.navigateForward(PageKey.SettingsAccountsListPage);
            },
          },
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
            open: () => travelNotificationService.navigate(),
          },
        ],
      },
      {
        heading: 'Help and feedback',
        automationId: 'help-group',
        options: [
          ...only(isOn('chat'), {
            id: 'chat',
            text: 'Message us',
            subText: 'Chat to our team about anything on your accounts',
            icon: 'chat',
            // The source tells the chat where it was opened from, so it must stay in step with the
            // page this row is on.
            open: () => {
              trackingService.trackButton(
                ChatOpenButtonLabel.OpenChatSettingsButton,
                ChatTrackingLabel.OpenChat,
              );
              chatService.openChat(ChatSourcePage.Settings);
            },
          }),
          {
            id: 'contact-us',
            text: 'Contact us',
            subText: 'Get in touch, lock your card or close your accounts.',
            icon: 'call-centre',
            open: openPage(PageKey.SettingsContactUsPage),
          },
          {
            id: 'view-system-status',
            text: 'View system status',
            subText: 'See any current issues or planned outages',
            icon: 'alert',
            iconRight: 'external-link',
            open: openLink(ExternalLink.servicesStatus),
          },
        ],
      },
      {
        heading: 'More information',
        automationId: 'information-group',
        options: [
          {
            id: 'legal-stuff',
            text: 'Read the legal stuff',
            subText: 'Our general terms, fees and limits and privacy policy',
            icon: 'scale',
            open: openPage(PageKey.SettingsLegalStuffPage),
          },
          {
            id: 'visit-moravel-website',
            text: `Visit ${new URL(ExternalLink.homepage).host}`,
            icon: 'browser',
            iconRight: 'external-link',
            open: openLink(ExternalLink.homepage),
          },
          {
            id: 'socials',
            text: 'Give us some love on socials',
            icon: 'heart',
            // The sheet is created only once the page component has been loaded, so there is a
            // wait between the tap and the sheet. If loading fails, no sheet is created.
            open: async () => actionSheetService.create({ page: await modalPages.load('Socials') }),
          },
        ],
      },
    ];
    // Done last, so a group can be written with conditions on its rows alone. A group whose rows
    // are all hidden, such as the staff group in other builds, takes its heading with it.
    return groups.filter(({ options }) => options.length > 0);
  });
}
