/*
 * Turns the bank's list of achievement categories into what the app shows. The first mapping drops
 * categories and tasks that this app cannot display, marks the finished tasks and adds icons and
 * images. The referral category takes its own path, where counts of purchases replace the tasks.
 * The second mapping reduces the result to tile data with step counts, and is also how other code
 * can tell whether anything is left to do. Both are pure functions, so all they need to know is
 * passed in.
 */
import { format, parseISO } from 'date-fns';
import { VersionHelper } from '../../core/helpers/version-helper';
import type { CompletedAchievement } from '../customer/customer-preferences';
import { type ReferralCampaignProgress, ReferralClaimStatus } from '../referral/referral-campaign';
import {
  type Achievement,
  type AchievementCategory,
  type AchievementCategoryTileData,
  achievementIcons,
  categoryImages,
} from './achievement';
import { AchievementCategoryIds, ToDoTileId } from './achievements';

interface Known {
  completed: CompletedAchievement[];
  /** Of the invited customer, while its outcome is not among the completed ones. */
  referralProgress: ReferralCampaignProgress | null;
  /** Empty in a browser, which shows everything. */
  binaryVersion: string;
  hasLowBalanceAlerts: boolean;
}

/** The categories of the bank's reply that this version of the app has, with what the customer has done. */
export function mapAchievementsResponse(
  reply: AchievementCategory[] | null,
  known: Known,
): AchievementCategory[] {
  // Without a minimum version an entry is shown in every app.
  const isSupported = ({ minimumAppVersion }: { minimumAppVersion?: string }) =>
    !minimumAppVersion || !VersionHelper.isOlderVersion(known.binaryVersion, minimumAppVersion);
  // Ids without an image here are dropped, so a category that the bank adds later stays hidden
  // until the app knows it.
  return (reply ?? [])
    .filter((category) => isSupported(category) && category.categoryId in categoryImages)
    .flatMap((category) => {
      // The list may be missing and may hold empty entries; both are passed over before a field is
      // read.
      const achievements = (category.achievements ?? [])
        .filter((task) => task && isSupported(task) && task.achievementId in achievementIcons)
        .filter(
          ({ achievementId }) =>
            known.hasLowBalanceAlerts || achievementId !== ToDoTileId.setUpLowBalanceAlert,
        )
        .map((task) => withStatus(task, known.completed));
      const mapped = { ...category, achievements, imageName: categoryImages[category.categoryId] };
      // Decided before the check for an empty list, because this category counts purchases and may
      // have no tasks at all.
      if (category.categoryId === AchievementCategoryIds.campaignReferral) {
        return withReferral(mapped, known);
      }
      // A category that lost all its tasks to the filters disappears, rather than showing 0 of 0
      // steps.
      return achievements.length > 0 ? [mapped] : [];
    });
}

export function mapAchievementCategoryData(
  categories: AchievementCategory[] | null | undefined,
): AchievementCategoryTileData[] {
  // The overrides win even when they are 0: with 0 of 5 purchases made, `??` keeps the 0, where
  // `||` would count tasks instead.
  return (categories ?? []).map((category) => ({
    categoryId: category.categoryId,
    imageName: category.imageName,
    priority: category.priority,
    tileHeader: category.tileHeader,
    tileSubtitle: category.tileSubtitle,
    completedStepCount:
      category.completedStepCountOverride ??
      category.achievements.filter(({ hasBeenAchieved }) => hasBeenAchieved).length,
    totalStepCount: category.totalStepCountOverride ?? category.achievements.length,
    isExpired: category.isExpired ?? false,
  }));
}

/**
 * Uses the same partial match on entry names as `isAchievementCompleted`, so the two must change
 * together.
 */
const withStatus = (task: Achievement, completed: CompletedAchievement[]): Achievement => ({
  ...task,
  hasBeenAchieved: completed.some(({ id }) => id.includes(task.achievementId)),
  iconName: achievementIcons[task.achievementId],
});

/**
 * Typed as strings so that `includes` accepts any status text.
 */
const lostStatuses: string[] = [
  ReferralClaimStatus.PROCESSED_NOT_ELIGIBLE,
  ReferralClaimStatus.PROCESSED_ACCOUNT_NOT_VALID,
  ReferralClaimStatus.PROCESSED_LOCKED_ACCOUNTS,
];

/** Its steps are the purchases that earn the bonus. Nothing, for a customer whom nobody invited. */
function withReferral(
  category: AchievementCategory,
  { completed, referralProgress }: Known,
): AchievementCategory[] {
  // Each value comes from the kept outcome if it has one, and otherwise from the running progress.
  const outcome = completed.find(({ id }) => id === category.categoryId)?.details;
  const status = outcome?.status ?? referralProgress?.status;
  const amount = outcome?.referredAmount ?? referralProgress?.referredAmount?.amount;
  const hurdle = outcome?.numberOfTransactionsHurdle ?? referralProgress?.hurdles?.params?.count;
  const expiryDate = outcome?.expiryDate ?? referralProgress?.expiryDate;
  const done = outcome?.numberOfTransactionsDone ?? referralProgress?.numberOfTransactionsDone ?? 0;
  // An amount or hurdle of 0 counts as missing and hides the category. Purchases done may be
  // missing, and are then 0.
  if (!status || status === ReferralClaimStatus.UNKNOWN || !amount || !hurdle || !expiryDate) {
    return [];
  }
  const purchases = `${hurdle} eligible purchase${hurdle === 1 ? '' : 's'}`;
  const lastDay = format(parseISO(expiryDate), 'do MMMM yyyy');
  // The count never exceeds the hurdle: with a hurdle of 5, 2 purchases show as 2 of 5 and 7 as 5
  // of 5. Once paid it is 5 of 5, whatever was counted.
  return [
    {
      ...category,
      tileHeader: `Earn $${amount} bonus`,
      tileSubtitle: `Make ${purchases} with your card by ${lastDay}`,
      totalStepCountOverride: hurdle,
      completedStepCountOverride:
        status === ReferralClaimStatus.PROCESSED_PAID ? hurdle : Math.min(done, hurdle),
      isExpired: lostStatuses.includes(status),
    },
  ];
}
