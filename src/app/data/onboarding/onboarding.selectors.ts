/*
 * Gives pages and effects their read access to the sign-up. Most entries pass on a field selector
 * that createFeature made for the slice, under a name with the Onboarding prefix. A few combine
 * fields into a new object, and two ids come from client storage and the fraud slice instead. The
 * effects read the whole slice and the customer view at the moment of saving and send both to the
 * bank side by side.
 */
import { createSelector } from '@ngrx/store';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { fraudSlice } from '../fraud/fraud.slice';
import { onboardingSlice } from './onboarding.slice';
import type { OnboardingState } from './onboarding.state';

/** The person, without the questions' own state. */
function customerOf(state: OnboardingState) {
  // A new field has to be named twice, here and in the returned object. Some answers are left out,
  // among them employmentStatus, occupationDescription and applicationId, and so are the flags of
  // the create call. They aren't lost to a saved sign-up by that, as the effects store the full
  // slice next to this view. isHomeloanApplicant is the one field taken from OnboardingBaseState.
  const { additionalNames, citizenship, dateOfBirth, email, firstName, gender } = state;
  const { hasReferralCode, isHomeloanApplicant, isMiddleNameOptional, isUnderAge } = state;
  const { lastName, middleName, mobileNumber, moneyIn, moneyOut } = state;
  const { natureAndPurposeOfRelationship, occupationId, otherCitizenship } = state;
  const { primaryAddress, referralCode, residentialAddress, sameAddress } = state;
  const { sourceOfFunds, sourceOfWealth, userId } = state;
  return {
    additionalNames,
    citizenship,
    dateOfBirth,
    email,
    firstName,
    gender,
    hasReferralCode,
    isHomeloanApplicant,
    isMiddleNameOptional,
    isUnderAge,
    lastName,
    middleName,
    mobileNumber,
    moneyIn,
    moneyOut,
    natureAndPurposeOfRelationship,
    occupationId,
    otherCitizenship,
    primaryAddress,
    referralCode,
    residentialAddress,
    sameAddress,
    sourceOfFunds,
    sourceOfWealth,
    userId,
  };
}

/**
 * Reads the id from client storage, not from the slice's own applicationId, which setApplicationId
 * fills. The selector is made once here, so that the exported entry and the fraud props use the
 * same one.
 */
const selectOnboardingApplicationId =
  clientStorageSelectors.selectGetUnsecureClientStorageByKey('applicationId');
const selectCustomerSessionId = fraudSlice.selectCustomerSessionId;

/**
 * The combined selectors return a new object whenever one of their inputs changes. For the name
 * form the input is the whole slice: a new referral code also yields a new object with the same
 * names, so compare its fields rather than the reference. The fraud props depend on two ids alone
 * and keep their reference until one of these changes.
 */
export const onboardingSelectors = {
  selectOnboardingState: onboardingSlice.selectOnboardingState,
  selectOnboardingCustomer: createSelector(onboardingSlice.selectOnboardingState, customerOf),
  selectOnboardingNameFormData: createSelector(
    onboardingSlice.selectOnboardingState,
    ({ additionalNames, firstName, isMiddleNameOptional, lastName, middleName }) => ({
      additionalNames,
      firstName,
      isMiddleNameOptional,
      lastName,
      middleName,
    }),
  ),
  selectOnboardingApplicationId,
  selectCustomerSessionId,
  /** By which the fraud controls know an application. */
  selectOnboardingFraudDetectionProps: createSelector(
    selectOnboardingApplicationId,
    selectCustomerSessionId,
    (applicationId, customerSessionId) => ({ applicationId, customerSessionId }),
  ),

  selectOnboardingIdentityType: onboardingSlice.selectIdentityType,
  selectOnboardingSecondIdentityType: onboardingSlice.selectSecondIdentityType,
  selectOnboardingIdentityDetail: onboardingSlice.selectIdentityDetail,
  selectOnboardingSecondIdentityDetail: onboardingSlice.selectSecondIdentityDetail,
  selectOnboardingValidIdTypes: onboardingSlice.selectValidIdTypes,
  selectOnboardingInvalidIdTypes: onboardingSlice.selectInvalidIdTypes,
  selectOnboardingIsUnderAge: onboardingSlice.selectIsUnderAge,
  selectOnboardingDriverLicenceFailCount: onboardingSlice.selectCustomerIdDriverLicenceFailCount,
  selectOnboardingPassportFailCount: onboardingSlice.selectCustomerIdPassportFailCount,
  selectOnboardingMedicareFailCount: onboardingSlice.selectCustomerIdMedicareFailCount,
  selectOnboardingBirthCertificateFailCount:
    onboardingSlice.selectCustomerIdBirthCertificateFailCount,
  selectOnboardingCustomerIdValidating: onboardingSlice.selectCustomerIdValidating,
  selectOnboardingCustomerIdValidated: onboardingSlice.selectCustomerIdValidated,
  selectOnboardingCustomerIdValidateError: onboardingSlice.selectCustomerIdValidateError,
  selectOnboardingCustomerIdValidateResult: onboardingSlice.selectCustomerIdValidateResult,

  selectOnboardingTaxCountries: onboardingSlice.selectTaxCountries,
  selectOnboardingFirstName: onboardingSlice.selectFirstName,
  selectOnboardingMobileNumber: onboardingSlice.selectMobileNumber,
  selectOnboardingEmail: onboardingSlice.selectEmail,
  selectOnboardingCreditBureauConsent: onboardingSlice.selectCreditBureauConsent,
  selectOnboardingProgressStep: onboardingSlice.selectProgressStep,
  selectOnboardingIsHomeloanApplicant: onboardingSlice.selectIsHomeloanApplicant,
  selectOnboardingTypeRequesting: onboardingSlice.selectOnboardingTypeRequesting,
  selectOnboardingTypeRequested: onboardingSlice.selectOnboardingTypeRequested,
  selectOnboardingTypeRequestError: onboardingSlice.selectOnboardingTypeRequestError,

  selectOnboardingCreating: onboardingSlice.selectCreating,
  selectOnboardingCreated: onboardingSlice.selectCreated,
  selectOnboardingCreateError: onboardingSlice.selectCreateError,
};
