/**
 * Fixed wordings for analytics events of the accounts list: the actions and the labels, with `as
 * const` keeping each as a literal type.
 */
export const AccountsListAnalyticsAction = {
  internalAccountTile: 'Click on add internal account tile',
  groupByAccountType: 'Group by account type',
  reorderAccounts: 'Reorder accounts',
  totalCashInfoTooltip: 'Click on total cash info tooltip',
} as const;

export const AccountsListAnalyticsLabel = {
  accountOrder: 'Account order',
  accountType: 'Account type',
  addAccount: 'Click on add account tile',
  bank: 'Bank',
} as const;
