/**
 * Labels for settings analytics events; `as const` keeps each one a literal type.
 */
export const SettingsAnalytics = {
  CreatedInDialog: 'Click on App version - created in dialog',
  PersonalDetailsButton: 'Click personal details button',
  Statements: 'Navigate to statements',
  StatementsFromSettings: 'Navigate to statements from settings',
} as const;
