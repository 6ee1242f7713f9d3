export const LoginAnalyticsAction = {
  method: 'method',
} as const;

export const LoginMethodAnalyticsLabel = {
  callUs: 'Call Us',
  card: 'Card',
} as const;

export const LogoutAnalyticsAction = {
  logoutButton: 'Click on logout button',
} as const;

export const PasskeyAnalyticsDetails = {
  UsePassword: 'Use password',
} as const;
