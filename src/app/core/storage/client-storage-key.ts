import type { DashboardModules, ThemePreference } from '../model/widgets';

/**
 * What the app keeps on the device, by entry. A topic in data/ whose own records are stored adds their
 * entries in its `stored-entries.d.ts`.
 */
export interface ClientStorageEntries {
  /** By which the fraud controls know the sign-up on this device; it outlives every reset. */
  applicationId: string;
  /** Kept in the phone's secure storage. */
  authKey: string;
  currentTheme: ThemePreference;
  customerId: string;
  /** Id of this device's registration. */
  deviceUuid: string;
  /** Of this device, too: a passkey and a pairing are registered each. The latest is last. */
  earlierDeviceUuids: string[];
  dismissedAnnouncementTiles: string[];
  dismissedToDoTiles: string[];
  hardwareId: string;
  hasDismissedApplePayTodo: boolean;
  hasDismissedGooglePayTodo: boolean;
  hasDismissedVerifyEmailTodo: boolean;
  haveDoneGrantPushNotificationPermission: boolean;
  hideSendingFootprintCashflowComingSoon: boolean;
  /** In pixels. */
  homeModuleHeights: Partial<Record<DashboardModules, number>>;
  /** Earlier versions kept the start days of two periods; the screens that set new ones delete them. */
  insightsInAndOutStartDay: string;
  insightsSpendingFootprintStartDay: string;
  /** Amounts to offer, by id of the receiving own account. */
  internalSuggestedAmounts: Record<string, number[]>;
  isBiometricsOn: boolean;
  /** The customer prefers to log in with the paired device. */
  isBiometricsPreferred: boolean;
  isTfnSupplied: boolean;
  lastRemoteSubscriptionUpdateTimestamp: number;
  /** Start of a temporary lockout, ISO time. */
  lockoutTemporary: string;
  lockoutTooManyAttempts: boolean;
  logInCounter: number;
  loginMethod: 'passkey' | 'password' | 'pin';
  /** Kept in the phone's secure storage. */
  longLifeToken: string;
  /** Path of the page that a blocked or failed sign-up shows from now on. */
  onboardingBlocked: string;
  onboardingFailed: string;
  passkeyLogInCounter: number;
  passwordLogInCounter: number;
  primaryAccountId: string;
  primaryAccountIds: string[];
  promotionDialogDisplayed: string[];
  /** "v1" the earlier identity provider, "v2" the newer one. */
  providerAlias: string;
  pushNotificationSubscription: unknown;
  pushNotificationToken: string;
  rebrandInfoPageDisplayed: boolean;
  referralCampaignCode: string;
  /** A true or false in earlier versions. */
  referralCampaignDialogDisplayed: string[] | boolean;
  /** A scheduled payment that another one replaces, until it is cancelled. Kept in the phone's secure storage. */
  replacedSchedule: string;
  resetDeviceId: boolean;
  savingsGoalAnimationDisplayed: string[];
  savingsGoalDialogDisplayed: boolean;
  /** Epoch seconds at which the session can no longer be refreshed. */
  sessionTokenRefreshTimestamp: number;
  showAchievements: boolean;
  skeletonTodos: boolean;
  /** The registration of this device for which the bank sends push messages. */
  subscribedDeviceUuid: string;
  /** Payments that may have gone out, whoever made them. Kept in the phone's secure storage. */
  unconfirmedPayments: string;
  userDetailId: string;
  userId: string;
  username: string;
}

export type ClientStorageKey = keyof ClientStorageEntries;

/** The entries to write, or as far as they are known. A deleted entry is null. */
export type ClientStorageItems = { [Key in ClientStorageKey]?: ClientStorageEntries[Key] | null };

export const ClientStorageKey = {
  applicationId: 'applicationId',
  authKey: 'authKey',
  cachedCustomerDetails: 'cachedCustomerDetails',
  cachedCustomerPreferences: 'cachedCustomerPreferences',
  currentTheme: 'currentTheme',
  customerId: 'customerId',
  deviceUuid: 'deviceUuid',
  earlierDeviceUuids: 'earlierDeviceUuids',
  dismissedAnnouncementTiles: 'dismissedAnnouncementTiles',
  dismissedToDoTiles: 'dismissedToDoTiles',
  hardwareId: 'hardwareId',
  hasDismissedApplePayTodo: 'hasDismissedApplePayTodo',
  hasDismissedGooglePayTodo: 'hasDismissedGooglePayTodo',
  hasDismissedVerifyEmailTodo: 'hasDismissedVerifyEmailTodo',
  haveDoneGrantPushNotificationPermission: 'haveDoneGrantPushNotificationPermission',
  hideSendingFootprintCashflowComingSoon: 'hideSendingFootprintCashflowComingSoon',
  homeModuleHeights: 'homeModuleHeights',
  insightsInAndOutStartDay: 'insightsInAndOutStartDay',
  insightsSpendingFootprintStartDay: 'insightsSpendingFootprintStartDay',
  internalSuggestedAmounts: 'internalSuggestedAmounts',
  isBiometricsOn: 'isBiometricsOn',
  isBiometricsPreferred: 'isBiometricsPreferred',
  isTfnSupplied: 'isTfnSupplied',
  lastRemoteSubscriptionUpdateTimestamp: 'lastRemoteSubscriptionUpdateTimestamp',
  lockoutTemporary: 'lockoutTemporary',
  lockoutTooManyAttempts: 'lockoutTooManyAttempts',
  logInCounter: 'logInCounter',
  loginMethod: 'loginMethod',
  longLifeToken: 'longLifeToken',
  onboardingBlocked: 'onboardingBlocked',
  onboardingFailed: 'onboardingFailed',
  passkeyLogInCounter: 'passkeyLogInCounter',
  passwordLogInCounter: 'passwordLogInCounter',
  primaryAccountId: 'primaryAccountId',
  primaryAccountIds: 'primaryAccountIds',
  promotionDialogDisplayed: 'promotionDialogDisplayed',
  providerAlias: 'providerAlias',
  pushNotificationSubscription: 'pushNotificationSubscription',
  pushNotificationToken: 'pushNotificationToken',
  rebrandInfoPageDisplayed: 'rebrandInfoPageDisplayed',
  referralCampaignCode: 'referralCampaignCode',
  referralCampaignDialogDisplayed: 'referralCampaignDialogDisplayed',
  replacedSchedule: 'replacedSchedule',
  resetDeviceId: 'resetDeviceId',
  savingsGoalAnimationDisplayed: 'savingsGoalAnimationDisplayed',
  savingsGoalDialogDisplayed: 'savingsGoalDialogDisplayed',
  sessionTokenRefreshTimestamp: 'sessionTokenRefreshTimestamp',
  showAchievements: 'showAchievements',
  skeletonTodos: 'skeletonTodos',
  subscribedDeviceUuid: 'subscribedDeviceUuid',
  unconfirmedPayments: 'unconfirmedPayments',
  userDetailId: 'userDetailId',
  userId: 'userId',
  username: 'username',
} as const satisfies { [Key in ClientStorageKey]: Key };

/** What a device forgets when it is reset to a new installation. */
export const clientStorageResetKeys = Object.values(ClientStorageKey).filter(
  (key) => key !== ClientStorageKey.applicationId,
);

/** What the device keeps of its customer's data and ways to log in: another customer must not have it. */
export const customerDataKeys: ClientStorageKey[] = [
  ClientStorageKey.cachedCustomerDetails,
  ClientStorageKey.cachedCustomerPreferences,
  ClientStorageKey.customerId,
  ClientStorageKey.dismissedAnnouncementTiles,
  ClientStorageKey.dismissedToDoTiles,
  ClientStorageKey.hasDismissedApplePayTodo,
  ClientStorageKey.hasDismissedGooglePayTodo,
  ClientStorageKey.hasDismissedVerifyEmailTodo,
  ClientStorageKey.homeModuleHeights,
  ClientStorageKey.internalSuggestedAmounts,
  ClientStorageKey.isBiometricsOn,
  ClientStorageKey.isBiometricsPreferred,
  ClientStorageKey.isTfnSupplied,
  ClientStorageKey.lastRemoteSubscriptionUpdateTimestamp,
  ClientStorageKey.longLifeToken,
  ClientStorageKey.primaryAccountId,
  ClientStorageKey.primaryAccountIds,
  ClientStorageKey.promotionDialogDisplayed,
  ClientStorageKey.pushNotificationSubscription,
  ClientStorageKey.pushNotificationToken,
  ClientStorageKey.referralCampaignCode,
  ClientStorageKey.referralCampaignDialogDisplayed,
  ClientStorageKey.savingsGoalAnimationDisplayed,
  ClientStorageKey.savingsGoalDialogDisplayed,
  ClientStorageKey.showAchievements,
  ClientStorageKey.skeletonTodos,
  ClientStorageKey.subscribedDeviceUuid,
  ClientStorageKey.userDetailId,
  ClientStorageKey.userId,
];
