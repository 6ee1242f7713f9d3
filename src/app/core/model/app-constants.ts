/** The `name` of the error raised when a wait runs out of time. */
export const TimeoutErrorName = 'TimeoutError';

export const DevicePlatform = { android: 'android', ios: 'ios' } as const;
export type DevicePlatform = (typeof DevicePlatform)[keyof typeof DevicePlatform];

/** Defaults of the feature flags that carry a value. */
export const FeatureFlagDefaultValue = {
  /** For the flag that lists the banks without a logo: every bank. */
  hideAllBankLogos: '*',
  showAllBankLogos: '',
} as const;

/** The link that leads nowhere; the link widget stops the browser from following it. */
export const EmptyLinkHref = '#';
