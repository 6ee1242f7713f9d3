import { PageKey } from '../../core/routing/page-key';
import type { OnboardingState } from './onboarding.state';

interface OnboardingPageStep {
  appPage: PageKey;
  /** Left out for people whom the home-loan platform has identified. */
  optional?: boolean;
}

/** The way back that a person finds when they go on with a saved sign-up. */
export const onboardingPageSequence: OnboardingPageStep[] = [
  { appPage: PageKey.OnboardingReferralCodePage },
  { appPage: PageKey.OnboardingProgressPage },
  { appPage: PageKey.OnboardingYourIdPage, optional: true },
  { appPage: PageKey.OnboardingYourSecondIdPage, optional: true },
  { appPage: PageKey.OnboardingAboutYouPage, optional: true },
  { appPage: PageKey.OnboardingYourAddressPage },
  { appPage: PageKey.OnboardingCitizenshipPage },
  { appPage: PageKey.OnboardingProgressPage },
  { appPage: PageKey.OnboardingYourTaxResidencyPage },
  { appPage: PageKey.OnboardingEmploymentStatusPage },
  { appPage: PageKey.OnboardingProgressPage },
  { appPage: PageKey.OnboardingLegalBitIntroPage },
  { appPage: PageKey.OnboardingNatureAndPurposeOfRelationshipPage },
  { appPage: PageKey.OnboardingSourceOfWealthPage },
  { appPage: PageKey.OnboardingSpendSaveIntroPage },
  { appPage: PageKey.OnboardingSourceOfFundsPage },
  { appPage: PageKey.OnboardingExpectedAccountActivityPage },
  { appPage: PageKey.OnboardingIdentityReviewPage },
];

export function filterOptionalResumableStep(
  { optional }: OnboardingPageStep,
  { isHomeloanApplicant }: Partial<OnboardingState>,
): boolean {
  return !optional || isHomeloanApplicant === false;
}

/** For `setNavigationStackAndNavigate`: the review, with all questions as its way back. */
export const onboardingReviewStack = onboardingPageSequence.map(({ appPage }) => ({
  url: appPage,
  isRoot: false,
  navigationOptions: {},
}));
