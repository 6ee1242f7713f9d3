/** How an identity check can end other than well. The first three are the app's own. */
export const OnboardingErrorCode = {
  rejected: 'rejected',
  acceptedButSanctionsInProgress: 'acceptedButSanctionsInProgress',
  acceptedButSanctionsFailed: 'acceptedButSanctionsFailed',
  /** Another customer has proven their identity with the same documents. */
  customerKYCFailed: 'CXE-CUSTOMER_KYC-ID-REUSE',
  customerUserAlreadyRegistered: 'CXE_CUSTOMER-USER_ALREADY_REGISTERED',
  kycUnavailable: 'CXE_ONBOARDING-KYC_UNAVAILABLE',
} as const;
export type OnboardingErrorCode = (typeof OnboardingErrorCode)[keyof typeof OnboardingErrorCode];

/** Where a person began to join: in this app, or on the home-loan platform. */
export const OnboardingVersion = { app: 'version1', Tarvoe: 'version2' } as const;
export type OnboardingVersion = (typeof OnboardingVersion)[keyof typeof OnboardingVersion];

export const OnboardingStep = {
  EntryPoint: 0,
  ProductInfo: 1,
  CustomerDetails: 2,
  SetPin: 3,
  VerifyMobile: 4,
  TFN: 5,
  KYC: 6,
} as const;
export type OnboardingStep = (typeof OnboardingStep)[keyof typeof OnboardingStep];

/** The part of the sign-up that the progress page opens next. */
export const OnboardingProgressSection = {
  Start: 0,
  Login: 1,
  AboutYou: 2,
  BusinessStuff: 3,
  LegalBit: 4,
} as const;
export type OnboardingProgressSection =
  (typeof OnboardingProgressSection)[keyof typeof OnboardingProgressSection];

/** The kind of customer that analytics hears of. */
export const OnboardingProduct = { EveryDayBanking: 'EDB', DirectHomeLoan: 'DHL' } as const;
export type OnboardingProduct = (typeof OnboardingProduct)[keyof typeof OnboardingProduct];

/** In whole years. */
export const minimumOnboardingAge = 16;
