/**
 * Fixed analytics texts for connecting outside accounts, grouped by the part of the journey. Some
 * pass 40 characters, such as the 48 of the get started button; `TrackingService.trackNamedEvent`
 * takes them as a name, since it measures just the event type.
 */
export const ConnectedAccountsAnalyticsName = {
  ActionTile: { ConnectAccountTile: 'Connected accounts connect account action tile' },
  FastLink: { AddExternalAccount: 'Connected accounts fast link add external account' },
  Onboarding: {
    OnboardingGetStartedButton: 'Connected accounts onboarding get started button',
    OnboardingLearnMoreButton: 'Connected accounts onboarding learn more button',
    OnboardingNextButton: 'Connected accounts onboarding next button',
    OnboardingTermsButton: 'Connected accounts onboarding terms button',
  },
  SelectExternalBank: {
    ExternalBank: 'Connected accounts external bank',
    FinancialInstitution: 'Connected accounts financial institution',
  },
} as const;

export const ConnectedAccountsAnalyticsDetails = {
  AddFromBillPlanner: 'add from bill planner',
  AddMoreAccounts: 'Add more accounts',
  Onboarding: 'Onboarding',
} as const;
