export const AccountsListAnalyticsAction = {
  externalAccountTile: 'Click on connect external account tile',
  groupByAccountType: 'Group by account type',
  internalAccountTile: 'Click on add internal account tile',
  reorderAccounts: 'Reorder accounts',
  totalCashInfoTooltip: 'Click on total cash info tooltip',
} as const;

export const AccountsListAnalyticsLabel = {
  accountOrder: 'Account order',
  accountType: 'Account type',
  bank: 'Bank',
} as const;

export const InternalAccountAnalyticsLabel = {
  accepted: 'accepted/created',
  accountTresholdInvitee: 'account threshold reached invitee',
  accountTresholdInviter: 'account threshold reached inviter',
  addAccountLabel: 'Click on add account tile',
  blocked: 'blocked',
  declined: 'declined',
  errorOpening: 'Error opening account',
  zodiFixedHomeLoan: 'Voda fixed home loan',
  zodiVariableHomeLoan: 'Voda variable home loan',
  generalTerms: 'General terms',
  interestRate: 'Interest rates',
  invitationSent: 'Invitation sent',
  voruVariableHomeLoan: 'Ruva variable home loan',
  nextMobileNumber: 'Mobile (next)',
  nextNameAccount: 'Name account (next)',
  openAccount: 'Click on open account',
  referralCode: 'Not a customer yet → referral code',
  saveAccount: 'Click on save account',
  sharedPayAccount: 'Shared spend account',
  sharedSaveAccount: 'Shared save account',
  success: 'Account was successfully opened',
  tryAgain: 'Try again - shared spend account',
  tryAgainSaveAccount: 'Try again - shared save account',
} as const;

export const AccountDetailsAnalyticsName = {
  accountDetails: 'Account details',
  interestRateTile: 'Interest rate tile',
  sendMoneyButton: 'Send Money button',
  transferMoneyButton: 'Transfer Money button',
} as const;

export const AccountDetailsAnalyticsDetails = {
  animationReplayed: 'Animation replayed',
  navigateToRateBreakdown: 'Navigate to rate breakdown',
  navigateToSendMoneyFlow: 'Navigate to send money',
} as const;
