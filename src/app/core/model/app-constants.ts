/** The `name` of the error raised when a wait runs out of time. */
export const TimeoutErrorName = 'TimeoutError';

export const DevicePlatform = { android: 'android', ios: 'ios' } as const;
export type DevicePlatform = (typeof DevicePlatform)[keyof typeof DevicePlatform];

/** Defaults of the feature flags that carry a value. */
export const FeatureFlagDefaultValue = {
  /** For the flag that lists the banks without a logo: every bank. */
  hideAllBankLogos: '*',
  showAllBankLogos: '',
  appRateUsCounter: '100',
  /** The log-in by password after which a passkey is offered. */
  enablePasswordToPasskeyRate: '3',
  /** Every how many log-ins biometrics are offered; 0: never. */
  enableBiometricActionSheetRate: '0',
} as const;

/** The link that leads nowhere; the link widget stops the browser from following it. */
export const EmptyLinkHref = '#';

/** Before the loading page of a payment's validation shows that it is at work, in milliseconds. */
export const PaymentLoadingDelay = 750;

export const MillisecondsPerSecond = 1000;
export const OneWeekInMilliseconds = 7 * 24 * 60 * 60 * MillisecondsPerSecond;

/** The phone wallets, as Android names them. */
export const WalletPackageId = {
  googlePay: 'com.google.android.apps.walletnfcrel',
  samsungPay: 'com.samsung.android.spay',
} as const;

/** The error of a feature whose plug-in this version of the app lacks. */
export const missingPackage = 'Missing package';
