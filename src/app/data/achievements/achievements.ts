/** Small tasks that help customers to get to know the app. Preferences store them by these ids. */
export const ToDoTileId = {
  turnOnNotifications: 'turnOnNotifications',
  verifyEmail: 'verifyEmail',
  setUpDigitalWallet: 'setUpDigitalWallet',
  setUpPayId: 'setUpPayId',
  activateCard: 'activateCard',
  connectExternalAccounts: 'connectExternalAccounts',
  reorderAccounts: 'reorderAccounts',
  customiseHomeScreen: 'customiseHomeScreen',
  depositIntoSaveAccount: 'depositIntoSaveAccount',
  setSavingsTarget: 'setSavingsTarget',
  renameSaveAccount: 'renameSaveAccount',
  trackBills: 'trackBills',
  setUpPayCycle: 'setUpPayCycle',
  setUpLowBalanceAlert: 'setUpLowBalanceAlert',
} as const;
export type ToDoTileId = (typeof ToDoTileId)[keyof typeof ToDoTileId];

/**
 * These values are the categoryId of the bank's replies and the first half of stored entries such
 * as 'categorySecurity.verifyEmail', so changing one would cut the link to what customers have
 * already completed.
 */
export const AchievementCategoryIds = {
  security: 'categorySecurity',
  essentials: 'categoryEssentials',
  kickstartSavings: 'categoryKickstartSavings',
  maximiseMoney: 'categoryMaximiseMoney',
  campaignReferral: 'categoryCampaignReferral',
} as const;
/**
 * The union of the values, not of the keys: 'categorySecurity' fits, 'security' does not.
 */
export type AchievementCategoryIds =
  (typeof AchievementCategoryIds)[keyof typeof AchievementCategoryIds];
