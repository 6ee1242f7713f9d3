export const PayIdAnalyticsName = {
  Link: 'Link payId settings action',
  Unlink: 'Unlink payId settings action',
  /** Offered to people who have just joined. */
  OnboardingPage: 'Link payId onboarding page',
  OnboardingLinkButton: 'Link payId onboarding button',
  OnboardingLaterButton: 'Link payId onboarding remind me later button',
  OnboardingLink: 'Link payId onboarding action',
} as const;

/** Which step failed. */
export const PayIdAnalyticsDetails = {
  OtpGeneration: 'Otp generation',
  OtpValidation: 'Otp validation',
} as const;
