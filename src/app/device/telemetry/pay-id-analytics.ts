export const PayIdAnalyticsName = {
  Link: 'Link payId settings action',
  Unlink: 'Unlink payId settings action',
} as const;

/** Which step failed. */
export const PayIdAnalyticsDetails = {
  OtpGeneration: 'Otp generation',
  OtpValidation: 'Otp validation',
} as const;
