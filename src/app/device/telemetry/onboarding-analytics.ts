export const OnboardingAnalyticsAction = {
  callUs: 'Call us',
  login: 'Log in',
  signUp: 'Sign up',
} as const;

export const OnboardingAnalyticsLabel = {
  callClicked: 'Call',
  faqClicked: 'Click: FAQs',
  nextClicked: 'Next',
} as const;
