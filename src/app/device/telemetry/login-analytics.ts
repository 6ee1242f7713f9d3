export const LoginAnalyticsAction = {
  method: 'method',
} as const;

export const LoginMethodAnalyticsLabel = {
  callUs: 'Call Us',
  card: 'Card',
  email: 'Email',
  mobile: 'Mobile',
  notFound: 'User not found',
  notReady: 'Not ready to migrate',
  password: 'Password',
  seceretQuestion: 'Secret Question',
} as const;

export const LogoutAnalyticsAction = {
  logoutButton: 'Click on logout button',
} as const;

export const PasskeyAnalyticsName = {
  CreatePasskey: 'Create passkey',
  EnablePasskey: 'Enable Passkey',
  GoToSecurity: 'Go to Security',
} as const;

export const PasskeyAnalyticsDetails = {
  CreatePasskey: 'Create passkey',
  DismissPasswordToPasskeyConversion: 'Dismiss password to passkey conversion action sheet',
  NavigateToSecurityHub: 'Navigate to Security Hub',
  UsePasskey: 'Use passkey',
  UsePassword: 'Use password',
} as const;

export const BiometricsLoginAnalyticsDetails = {
  DismissUseBiometricsLogin: 'Dismiss Use Biometrics Login action sheet',
  UseBiometricsLogin: 'Use Biometrics Login',
} as const;

export const OtpFailureAnalyticsDetails = {
  OtpGenerationFailure: 'Otp generation',
  OtpValidationFailure: 'Otp validation',
} as const;
