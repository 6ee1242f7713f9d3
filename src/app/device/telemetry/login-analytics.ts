/**
 * Fixed analytics texts for logging in and out, biometrics and passkeys.
 */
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

export const BiometricsLoginAnalyticsDetails = {
  DismissUseBiometricsLogin: 'Dismiss Use Biometrics Login action sheet',
  UseBiometricsLogin: 'Use Biometrics Login',
} as const;

/**
 * The same text stands in the details below; name and details are separate parameters, so the two
 * do not clash.
 */
export const PasskeyAnalyticsName = {
  CreatePasskey: 'Create passkey',
} as const;

export const PasskeyAnalyticsDetails = {
  CreatePasskey: 'Create passkey',
  DismissPasswordToPasskeyConversion: 'Dismiss password to passkey conversion action sheet',
  UsePassword: 'Use password',
} as const;
