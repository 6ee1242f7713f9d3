/**
 * Keeps the texts that home uses for tracking in one place, with literal types, so that callers
 * need not repeat the strings.
 */
export const HomeAnalyticsAction = {
  accountPreferences: 'Click on account preferences',
  accountSelected: 'Account selected',
  accountSheetOpened: 'Account selection action sheet opened',
  dismissToDo: 'Todo dismiss tile',
  setPeriod: 'Set period',
  setPreference: 'Set new preference',
} as const;

export const HomeAnalyticsName = {
  changeGreeting: 'Change greeting',
  inOutPage: 'In & Out Dashboard Navigate to In and Out',
} as const;
