/** By flag name. `value` is a text, for some flags the text of a JSON document. */
export type FeatureFlags = Record<string, { enabled: boolean; value?: string }>;

/** Flags that are not listed take the app's own defaults. */
export function seedFlags(): FeatureFlags {
  return {
    achievementsVisibilityTimestamp: { enabled: true, value: '2020-01-01T00:00:00Z' },
    // No bank's logo is hidden.
    bankLogoHiddenIds: { enabled: true, value: '' },
    cashFlowReleased: { enabled: true },
    accountInterestTiers: { enabled: true },
    dragToTransfer: { enabled: true },
    editPaymentLimits: { enabled: true },
    emailVerification: { enabled: true },
    enableConfirmationOfPayee: { enabled: true },
    // Home has a button of its own.
    floatingChatButton: { enabled: true, value: '{"routes":["/home/tabs/settings"]}' },
    manageOffsetAccounts: { enabled: true },
    minimumBalance: { enabled: true },
    openBankingSharedData: { enabled: true },
    openBankingSharedDataNotifications: { enabled: true },
    savePayeeAsContact: { enabled: true },
    savingsGoalsScheduledTransfers: { enabled: true },
    sendMoneyPayFlow: { enabled: true },
    sendMoneyPaymentReceipt: { enabled: true },
    sendMoneyTransferFlow: { enabled: true },
    temporaryPaymentLimits: { enabled: true },
    skipPasskeyEnrolment: { enabled: false, value: '' },
  };
}
