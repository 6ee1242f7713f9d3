/** Bills, set-aside money, promotions. */
export const savingsPages = {
  BillDetailsPage: '/bills/bill-details',
  BillListPage: '/bills/bill-list',
  BillPlannerPage: '/bills/bill-planner',
  BillPlannerFeatureIntroPage: '/bills/bill-planner-feature-intro',
  BillPlannerIntroPage: '/bills/bill-planner-intro',
  BillRemindersPage: '/bills/bill-reminders',
  BillSettingsPage: '/bills/bill-settings',
  BillTransactionSearchPage: '/bills/bill-transaction-search',
  ManageBillPage: '/bills/manage-bill',
  SpottedBillsPage: '/bills/spotted-bills',
  PromotionInfoPage: '/home/promotion/info',
  SetAsideConfirmationPage: '/home/transfer/set-aside/confirmation',
  SetAsideEditPage: '/home/transfer/set-aside/edit',
  SetAsideFindYourPay: '/home/transfer/set-aside/find-your-pay',
  SetAsideFeatureIntroPage: '/home/transfer/set-aside/set-aside-feature-intro',
} as const;
