/**
 * Fixed texts for the analytics of the accounts list, kept as literal types by `as const`.
 */
export const AccountsListAnalyticsAction = {
  groupByAccountType: 'Group by account type',
  reorderAccounts: 'Reorder accounts',
  totalCashInfoTooltip: 'Click on total cash info tooltip',
} as const;

export const AccountsListAnalyticsLabel = {
  accountOrder: 'Account order',
  accountType: 'Account type',
  bank: 'Bank',
} as const;
