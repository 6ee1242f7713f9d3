import type { RoutingService } from '../../../core/routing/routing.service';
import type { IdentityDetail } from '../../../data/identity-documents/identity-document';
import { IdentityType } from '../../../data/identity-documents/identity-document';
import { onboardingReviewStack } from '../../../data/onboarding/onboarding-page-sequence';

export const documentLabels: Record<IdentityType, string> = {
  [IdentityType.DriverLicence]: 'Driver licence',
  [IdentityType.AustralianPassport]: 'Passport',
  [IdentityType.Medicare]: 'Medicare',
  [IdentityType.BirthCertificate]: 'Birth certificate',
};

/** What the pages with a choice of documents ask. */
export interface DocumentAnswer {
  type: IdentityType;
  document: IdentityDetail;
}

/** After a check that failed, the review is the next page; all questions are its way back. */
export function returnToReview(routingService: RoutingService): Promise<boolean> {
  return routingService.setNavigationStackAndNavigate([
    ...onboardingReviewStack.slice(0, -1),
    { ...onboardingReviewStack.at(-1)!, navigationOptions: { animationDirection: 'back' } },
  ]);
}
