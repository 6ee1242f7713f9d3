/** Events that the attribution service hears of too. */
export const TrackingEventName = {
  AccountCreated: 'account_created',
  ConnectAccount: 'connect_account',
  DeviceAdded: 'device_added',
  DeviceRegistered: 'device_registered',
  DvsUnavailable: 'dvs_unavailable',
  DigitalWallet: 'digital_wallet',
  FirstLogin: 'first_login',
  FraudFail: 'fraud_fail',
  IdVerificationFail: 'id_verification_fail',
  IdvSuccess: 'idv_success',
  Login: 'login',
  MaxAttemptsFail: 'max_attempts_fail',
  MobileAndEmail: 'mobile_and_email',
  Over18ID: 'over18_ID',
  Payid: 'payid',
  ProgressBeforeWeStart: 'progress_before_we_start',
  ProgressId: 'progress_id',
  ProgressTax: 'progress_tax',
  ReviewScreen: 'review_screen',
  SendMoney: 'send_money',
  StartOnboarding: 'start_onboarding',
  Test: 'test',
  UnableToJoinVevo: 'vevo_fail_ineligible',
  Under18ID: 'under18_ID',
  UserCreationFailed: 'user_creation_failed',
  UserCreationSuccess: 'user_creation_success',
  VibeCheck: 'quick_vibe_check',
} as const;
/**
 * The type shares its name with the constant, so one import serves for both the values and the
 * annotation. It is the union of the texts, not of the keys: 'vevo_fail_ineligible' fits,
 * 'UnableToJoinVevo' does not. A text cannot be worked out from its key, as `VibeCheck` stands for
 * 'quick_vibe_check' and `Over18ID` keeps its capitals in 'over18_ID'. Renaming a key leaves the
 * event name alone; editing a text changes it.
 */
export type TrackingEventName = (typeof TrackingEventName)[keyof typeof TrackingEventName];

/** Value of the parameter `contentId` of an attributed event. */
export const TrackingContentId = {
  Customer: 'customer',
  Onboarding: 'onboarding',
  User: 'user',
} as const;
/**
 * Comes to 'customer' | 'onboarding' | 'user'. Without `as const` above, it would widen to string
 * and let any text through. The check is made at compile time and is gone at run time.
 */
export type TrackingContentId = (typeof TrackingContentId)[keyof typeof TrackingContentId];

/**
 * What `trackAnonymousEvent` counts under. The files beside this one hold the other texts, by area:
 * `...AnalyticsAction` and `...AnalyticsLabel` go with a category.
 */
export const AnalyticsCategory = {
  accountsList: 'Accounts List',
  accountsOrder: 'Accounts Order',
  boundDevicePushNotification: 'Bound device push notification',
  callUs: 'Call Us',
  cardDetails: 'Card Details',
  cashFlow: 'Cash Flow',
  closeAccount: 'Close Account',
  comingUp: 'Coming Up',
  customerDetails: 'Customer Details',
  energySwitch: 'Energy Switch',
  expectedAccountActivity: 'Expected account activity',
  externalAccount: 'External Account',
  externalLink: 'External Links',
  fincrime: 'Financial Crime',
  inOut: 'In Out',
  insightsAndOffers: 'Insights and offers',
  interestTiers: 'Interest Tiers',
  internalAccount: 'Internal Account',
  login: 'Login',
  logout: 'Logout',
  lwc: "Look Who's Charging",
  manageDevice: 'Manage Login Access',
  managePayee: 'Manage payee',
  marketingPreferences: 'Marketing preferences',
  mfaLogin: 'Mfa Login',
  minimumBalanceAlerts: 'Low Balance Alerts',
  onboarding: 'Onboarding',
  onboardingCompliance: 'Onboarding Compliance',
  onboardingV2: 'OnboardingV2',
  openBanking: 'Open banking',
  payCycle: 'Payday Tracker',
  payTo: 'PayTo',
  postSignup: 'Post Signup',
  primaryAccountTile: 'Primary account tile',
  promotion: 'Promotion',
  pushNotification: 'Push notification',
  rateUs: 'Rate our app',
  repeatTransaction: 'Repeat transaction',
  savingGraph: 'Saving graph',
  savingsGoal: 'Savings goal',
  scheduledPayment: 'Scheduled payment',
  scheduledTransfer: 'Scheduled transfer',
  settingsPage: 'Settings Page',
  shareTransaction: 'Share Payment Details',
  sourceOfFunds: 'Source of funds',
  spendingFootprint: 'Spending footprint',
  statements: 'Statements',
  toDoTiles: 'To do tiles',
  transactionsSearch: 'Transactions search',
  travelNotifications: 'Travel notifications',
} as const;
/**
 * Grows by itself when an entry is added above. Some keys and texts have drifted apart:
 * `manageDevice` counts as 'Manage Login Access', `payCycle` as 'Payday Tracker' and
 * `minimumBalanceAlerts` as 'Low Balance Alerts', so search for both when tracing a category. The
 * capitals follow no single pattern either ('Open banking', 'Cash Flow'), and `onboarding` and
 * `onboardingV2` are separate categories.
 */
export type AnalyticsCategory = (typeof AnalyticsCategory)[keyof typeof AnalyticsCategory];

/** The label where a screen or flow has none of its own. */
export const AnalyticsDefaultLabel = 'init';

/** First argument of `trackAnonymousEventV2`; `...AnalyticsName` and `...AnalyticsDetails` fill its record. */
export const AnalyticsEventType = {
  SelectOption: 'Select option',
  TileClick: 'Tile clicked',
  actionFailure: 'Action failed',
  actionSuccess: 'Action successful',
  backdropTap: 'Backdrop tapped',
  buttonClick: 'Button clicked',
  deeplinkClick: 'Deeplink clicked',
  linkClicked: 'Link clicked',
  pageView: 'Page viewed',
  toggle: 'Toggle',
} as const;
/**
 * Holds the texts, such as 'Tile clicked', so pass `AnalyticsEventType.TileClick` and not the key
 * as a string. `SelectOption` and `TileClick` begin with a capital, unlike the other keys, and
 * have to be written that way.
 */
export type AnalyticsEventType = (typeof AnalyticsEventType)[keyof typeof AnalyticsEventType];
