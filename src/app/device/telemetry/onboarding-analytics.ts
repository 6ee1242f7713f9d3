/**
 * Fixed analytics texts for the first screens a newcomer sees, and for common answers.
 */
export const OnboardingAnalyticsAction = {
  callUs: 'Call us',
  getNotifications: 'Get notifications',
  getStarted: 'Get started',
  login: 'Log in',
  signUp: 'Sign up',
  spendAndSaveAccounts: 'Spend and save accounts',
} as const;

export const OnboardingAnalyticsLabel = {
  callClicked: 'Call',
  faqClicked: 'Click: FAQs',
  nextClicked: 'Next',
} as const;

/**
 * Text and key can differ: `yes` goes out as 'Click Yes'.
 */
export const CommonAnalyticsLabel = {
  cancel: 'Cancel',
  yes: 'Click Yes',
} as const;
