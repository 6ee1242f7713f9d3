import { PageKey } from '../../core/routing/page-key';
import {
  getIdentityTypeOptions,
  maxKYCAttemptsReached,
} from '../identity-documents/identity-check';
import type { ValidateCustomerIdResult } from '../identity-documents/identity-check-request';
import { IdentityType } from '../identity-documents/identity-document';
import { OnboardingErrorCode } from './onboarding-codes';
import type { OnboardingState } from './onboarding.state';

/** Empty when the person may join. */
export function checkFailure({
  overallOutcomePassed,
  sanctionsInProgress,
  sanctionsPassed,
}: ValidateCustomerIdResult): OnboardingErrorCode | '' {
  if (!overallOutcomePassed) {
    return OnboardingErrorCode.rejected;
  }
  if (sanctionsPassed) {
    return '';
  }
  return sanctionsInProgress
    ? OnboardingErrorCode.acceptedButSanctionsInProgress
    : OnboardingErrorCode.acceptedButSanctionsFailed;
}

/** Where a person goes on whose documents did not do. There is always a way, until none is left to offer. */
export function pageAfterRejection(state: OnboardingState): PageKey {
  if (hasCustomerUsedUpAllIds(state)) {
    return PageKey.OnboardingIdentityCheckFailurePage;
  }
  return state.customerIdValidateResult?.documentVerificationSystemPassed ||
    maxKYCAttemptsReached(state.identityType, state)
    ? PageKey.OnboardingVerifyIdFailurePage
    : PageKey.OnboardingIncorrectIdDetailsPage;
}

function hasCustomerUsedUpAllIds(state: OnboardingState): boolean {
  const offered = offeredDocuments(state);
  return isSecondWrong(state)
    ? !offered.some((type) => type !== state.identityType)
    : offered.length === 0;
}

/** The first document did, the one beside it did not. */
function isSecondWrong(state: OnboardingState): boolean {
  const { identityType, invalidIdTypes, secondIdentityDetail, secondIdentityType } = state;
  return (
    !!secondIdentityDetail &&
    invalidIdTypes.includes(secondIdentityType) &&
    !invalidIdTypes.includes(identityType)
  );
}

/** What can take the place of a document that did not do, or stand beside one that did. */
export function offeredDocuments(state: OnboardingState): IdentityType[] {
  const { isUnderAge, validIdTypes } = state;
  const types = getIdentityTypeOptions(state, isUnderAge).map(({ value }) => value);
  // For adults a Medicare card proves something only beside another document.
  if (!isUnderAge && validIdTypes.length && !maxKYCAttemptsReached(IdentityType.Medicare, state)) {
    types.push(IdentityType.Medicare);
  }
  return types.filter((type) => !validIdTypes.includes(type));
}

const pageOf: Record<IdentityType, PageKey> = {
  [IdentityType.DriverLicence]: PageKey.OnboardingYourIdDriverLicencePage,
  [IdentityType.AustralianPassport]: PageKey.OnboardingYourIdPassportPage,
  [IdentityType.Medicare]: PageKey.OnboardingYourIdMedicarePage,
  [IdentityType.BirthCertificate]: PageKey.OnboardingYourIdBirthCertificate,
};

export const pageOfDocument = (type: IdentityType): PageKey => pageOf[type];

/** To correct a mistyped document. */
export const pageOfCorrection = (state: OnboardingState): PageKey =>
  isSecondWrong(state) ? PageKey.OnboardingYourSecondIdPage : PageKey.OnboardingYourIdPage;
