/*
 * Defines three separate route lists, for achievements, the referral campaign and promotion
 * information, with paths relative to wherever a list is mounted. The pages come through dynamic
 * imports when their route is opened, while the guards are imported statically and so arrive
 * together with the lists.
 */
import { Routes } from '@angular/router';
import { achievementTasksGuard } from './achievements/achievement-tasks.guard';
import { referralCampaignGuard } from './referral/referral-campaign.guard';

// Each list lies under the address of another area.

export const rewardsHomeRoutes: Routes = [
  {
    path: 'achievements/achievements-category',
    loadComponent: () =>
      import('./achievements/achievements-category.page').then((m) => m.AchievementsCategoryPage),
  },
  {
    path: 'achievements/achievement-tasks',
    canActivate: [achievementTasksGuard],
    loadComponent: () =>
      import('./achievements/achievement-tasks.page').then((m) => m.AchievementTasksPage),
  },
];

/**
 * The guard sees to it that the page opens with a campaign and a code.
 */
export const rewardsSettingsRoutes: Routes = [
  {
    path: 'referral-campaign',
    canActivate: [referralCampaignGuard],
    loadComponent: () =>
      import('./referral/referral-campaign.page').then((m) => m.ReferralCampaignPage),
  },
];

export const promotionRoutes: Routes = [
  {
    path: 'info',
    loadComponent: () =>
      import('./promotions/promotion-info.page').then((m) => m.PromotionInfoPage),
  },
];
