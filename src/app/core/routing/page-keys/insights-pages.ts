/** The home dashboard and what the money does. */
export const insightsPages = {
  InsightsDashboardPage: '/home/tabs/insights',
  AchievementTasksPage: '/home/tabs/insights/achievements/achievement-tasks',
  AchievementsCategoryPage: '/home/tabs/insights/achievements/achievements-category',
  InsightsCashFlowTrendPage: '/home/tabs/insights/cash-flow',
  InsightsCashFlowDetailsPage: '/home/tabs/insights/cash-flow/details',
  CashFlowFeatureIntro: '/home/tabs/insights/cash-flow/feature-intro',
  InsightsCashFlowMerchantDetailsPage: '/home/tabs/insights/cash-flow/merchant-details',
  InsightsDashboardPreferencesPage: '/home/tabs/insights/dashboard-preference',
  InsightsEditScheduledPayment: '/home/tabs/insights/edit-scheduled-payment',
  InsightsEditScheduledPaymentAmountAndFrom:
    '/home/tabs/insights/edit-scheduled-payment/edit-amount-and-from',
  InsightsEditScheduledPaymentDescription:
    '/home/tabs/insights/edit-scheduled-payment/edit-scheduled-payment-description',
  InsightsEditScheduledReference: '/home/tabs/insights/edit-scheduled-payment/reference',
  InsightsInAndOutTrendPage: '/home/tabs/insights/in-and-out-trend',
  InsightsInAndOutDetailsPage: '/home/tabs/insights/in-and-out-trend/in-and-out-details',
  PayCycleFeatureIntroPage: '/home/tabs/insights/pay-cycle/feature-intro',
  PayCycleManagePage: 'home/tabs/insights/pay-cycle/manage',
  InsightsRebrandInfoPage: '/home/tabs/insights/rebrand-info',
  InsightsScheduledPaymentDetails: '/home/tabs/insights/scheduled-payment-details',
  InsightsSearchTransactionsPage: '/home/tabs/insights/search-transactions',
  InsightsSpendingFootprint: '/home/tabs/insights/spending-footprint',
  MerchantFootprintMerchantDetails: '/home/tabs/insights/spending-footprint/merchant-details',
  InsightsToDoSeeAllPage: '/home/tabs/insights/todo-see-all',
  InsightsUpcomingPredictedDetailsPage: '/home/tabs/insights/upcoming-predicted-details',
} as const;
