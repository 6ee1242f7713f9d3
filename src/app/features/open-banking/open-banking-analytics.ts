/**
 * Names the events that the dashboard and the stop-sharing page report, with each text kept as a
 * literal type.
 */
export const OpenBankingAnalyticsAction = {
  dataSharingIdCopy: 'Click on copy data sharing id',
  revokeConsentSelected: 'Click on stop sharing selected',
} as const;
