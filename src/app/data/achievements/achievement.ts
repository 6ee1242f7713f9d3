import { AchievementCategoryIds, ToDoTileId } from './achievements';

/** A small task of setting up the app. */
export interface Achievement {
  achievementId: ToDoTileId;
  /** The smallest comes first. */
  priority: number;
  tileHeader: string;
  tileSubtitle: string;
  /** Older apps leave it out. */
  minimumAppVersion?: string;
  /** The customer cannot tick it off by hand. */
  autoCompleteOnly?: boolean;
  // The app adds the rest.
  hasBeenAchieved?: boolean;
  iconName?: string;
}

export interface AchievementCategory {
  categoryId: AchievementCategoryIds;
  priority: number;
  tileHeader: string;
  tileSubtitle: string;
  minimumAppVersion?: string;
  achievements: Achievement[];
  // The app adds the rest.
  imageName?: CategoryImage;
  /** The steps of the referral campaign are purchases, not tasks. */
  completedStepCountOverride?: number;
  totalStepCountOverride?: number;
  isExpired?: boolean;
}

/** What the tile of a category shows. */
export interface AchievementCategoryTileData {
  categoryId: AchievementCategoryIds;
  imageName?: CategoryImage;
  priority: number;
  tileHeader: string;
  tileSubtitle: string;
  completedStepCount: number;
  totalStepCount: number;
  isExpired: boolean;
}

export const categoryImages = {
  [AchievementCategoryIds.security]: 'isometricLockButton',
  [AchievementCategoryIds.essentials]: 'isometricCreditCard',
  [AchievementCategoryIds.kickstartSavings]: 'isometricDollarSign',
  [AchievementCategoryIds.maximiseMoney]: 'isometricBarPieChart',
  [AchievementCategoryIds.campaignReferral]: 'isometricGiftBox',
} as const;
export type CategoryImage = (typeof categoryImages)[AchievementCategoryIds];

export const achievementIcons: Record<ToDoTileId, string> = {
  [ToDoTileId.turnOnNotifications]: 'bell',
  [ToDoTileId.verifyEmail]: 'email',
  [ToDoTileId.setUpDigitalWallet]: 'shopping',
  [ToDoTileId.setUpPayId]: 'dollar',
  [ToDoTileId.activateCard]: 'card',
  [ToDoTileId.connectExternalAccounts]: 'bank',
  [ToDoTileId.reorderAccounts]: 'reorder',
  [ToDoTileId.customiseHomeScreen]: 'category',
  [ToDoTileId.depositIntoSaveAccount]: 'percentage',
  [ToDoTileId.setSavingsTarget]: 'target',
  [ToDoTileId.renameSaveAccount]: 'edit',
  [ToDoTileId.trackBills]: 'bills',
  [ToDoTileId.setUpPayCycle]: 'payday',
  [ToDoTileId.setUpLowBalanceAlert]: 'bell',
};
