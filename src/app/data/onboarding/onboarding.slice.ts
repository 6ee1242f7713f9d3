/*
 * Holds the sign-up and decides how each action changes it. Single answers go through the answer
 * helper, groups of answers are spread in as they come, and the two calls with outcome flags, the
 * identity check and the creation, take ready-made patches from idCheck and creation. Age is
 * worked out when the date of birth is set: somebody born on 2008-05-10 is under age on 2026-05-09
 * and no longer on the next day. Logging out or resetting puts initialState back, while resuming
 * lays saved answers over the present state.
 */
import { createFeature, createReducer, on } from '@ngrx/store';
import { differenceInYears } from 'date-fns/differenceInYears';
import { parseISO } from 'date-fns/parseISO';
import { AppActions } from '../../core/store/app.actions';
import { AuthActions } from '../../core/store/auth.actions';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import { maxKycAttempts } from '../identity-documents/identity-check';
import { OnboardingActions } from './onboarding.actions';
import {
  creation,
  idCheck,
  initialBaseState,
  initialState,
  OnboardingState,
} from './onboarding.state';

/**
 * Picks the field names that end in FailCount, at present one for each of the four kinds of
 * document. A misspelled name in raise or useUp therefore fails to compile. A new field with this
 * ending joins by itself and has to be a number, or the addition in raise no longer compiles.
 */
type FailCount = Extract<keyof OnboardingState, `${string}FailCount`>;

/** An answer that is one field of the slice. */
const answer =
  <Field extends keyof OnboardingState>(field: Field) =>
  (state: OnboardingState, { payload }: { payload: OnboardingState[Field] }): OnboardingState => ({
    ...state,
    [field]: payload,
  });

/**
 * Takes the field name first and returns the reducer for it, so that each document needs one line
 * below. A count of 1 becomes 2, and the other documents keep theirs. There is no upper limit
 * here: a count raised after useUp stands at maxKycAttempts + 1. clearFailCount sets all four back
 * to 0, including those that useUp had filled.
 */
const raise =
  (count: FailCount) =>
  (state: OnboardingState): OnboardingState => ({ ...state, [count]: state[count] + 1 });

/** As if its attempts were used up: the document is not offered again. */
const useUp =
  (count: FailCount) =>
  (state: OnboardingState): OnboardingState => ({ ...state, [count]: maxKycAttempts });

/** What a saved sign-up doesn't bring back: no call of that time is still under way. */
const notResumed: (keyof OnboardingState)[] = [
  'applicationId',
  'creating',
  'customerIdValidating',
  'onboardingCurrentStep',
  'onboardingTypeRequestError',
  'onboardingTypeRequested',
  'onboardingTypeRequesting',
];

/** A person's application to join, page by page. It is also what the bank keeps while they pause. */
export const onboardingSlice = createFeature({
  name: StoreFeatureKey.onboarding,
  reducer: createReducer(
    initialState,
    on(AppActions.resumeState, (state, { payload }): OnboardingState => {
      // Starts from the keys of initialState, so whatever else the saved data holds is dropped. A
      // saved value counts only if it is truthy: null, false, 0 and an empty text leave the
      // present value alone, while an empty list replaces it. With progressStep 2 in the state and
      // 0 in the saved data, 2 stays. Fields in notResumed are skipped even when they are set,
      // since a saved creating: true would show a call that nobody will ever finish. Outcomes such
      // as customerIdValidated do come back.
      const saved = Object.keys(initialState).filter(
        (field) => payload[field] && !notResumed.includes(field as keyof OnboardingState),
      );
      // The present state is spread first, so that a saved field wins and a field without a saved
      // value survives. Values go in as they were stored, without conversion. If no field passed
      // the filter, the result is a copy with the same content.
      return { ...state, ...Object.fromEntries(saved.map((field) => [field, payload[field]])) };
    }),
    on(
      OnboardingActions.resetOnboardingState,
      AuthActions.logout,
      (): OnboardingState => initialState,
    ),
    on(OnboardingActions.resetOnboardingBaseState, (state): OnboardingState => ({
      ...state,
      ...initialBaseState,
    })),

    on(OnboardingActions.setCurrentPage, answer('currentPage')),
    on(OnboardingActions.setProgressStep, answer('progressStep')),
    on(OnboardingActions.setOnboardingCurrentStep, answer('onboardingCurrentStep')),
    on(OnboardingActions.setUserIdentity, answer('userId')),
    on(OnboardingActions.setApplicationId, answer('applicationId')),
    on(OnboardingActions.setIsHomeloanApplicant, answer('isHomeloanApplicant')),
    on(OnboardingActions.setReferralCode, answer('referralCode')),
    on(OnboardingActions.setCreditBureauConsent, answer('creditBureauConsent')),
    on(OnboardingActions.setValidIdentityDetails, answer('validIdentityDetails')),
    on(OnboardingActions.setValidIdentityType, answer('validIdTypes')),
    on(OnboardingActions.setInvalidIdentityTypes, answer('invalidIdTypes')),
    on(OnboardingActions.setCitizenship, answer('citizenship')),
    on(OnboardingActions.setOtherCitizenship, answer('otherCitizenship')),
    on(OnboardingActions.setemploymentStatus, answer('employmentStatus')),
    on(
      OnboardingActions.setNatureAndPurposeOfRelationship,
      answer('natureAndPurposeOfRelationship'),
    ),
    on(OnboardingActions.setSourceOfWealth, answer('sourceOfWealth')),
    on(OnboardingActions.setSourceOfFunds, answer('sourceOfFunds')),
    on(
      OnboardingActions.setMobileNumberAndEmail,
      OnboardingActions.setAboutYouData,
      OnboardingActions.setAddresses,
      OnboardingActions.setYourIdData,
      OnboardingActions.setYourSecondIdData,
      OnboardingActions.setTaxResidency,
      OnboardingActions.setOccupation,
      OnboardingActions.setAccountActivity,
      OnboardingActions.setTfnData,
      (state, { payload }): OnboardingState => ({ ...state, ...payload }),
    ),
    on(OnboardingActions.setDateOfBirth, (state, { payload: dateOfBirth }): OnboardingState => ({
      ...state,
      dateOfBirth,
      isUnderAge: differenceInYears(new Date(), parseISO(dateOfBirth)) < 18,
    })),

    on(OnboardingActions.getOnboardType, (state): OnboardingState => ({
      ...state,
      onboardingTypeRequesting: true,
      onboardingTypeRequested: null,
      onboardingTypeRequestError: null,
    })),
    on(OnboardingActions.getOnboardTypeError, (state, { payload }): OnboardingState => ({
      ...state,
      onboardingTypeRequesting: false,
      onboardingTypeRequested: null,
      onboardingTypeRequestError: payload,
    })),
    on(OnboardingActions.getOnboardTypeSuccess, (state, { payload }): OnboardingState => ({
      ...state,
      onboardingTypeRequesting: false,
      onboardingTypeRequested: payload,
      onboardingTypeRequestError: null,
      additionalNames: payload.otherName ?? [],
      dateOfBirth: payload.dateOfBirth ?? null,
      firstName: payload.firstName ?? null,
      gender: payload.gender ?? null,
      lastName: payload.lastName ?? null,
      middleName: payload.middleName ?? null,
      residentialAddress: { ...payload.residentialAddress, addressString: '', manualMode: false },
    })),

    on(OnboardingActions.validateCustomerIdV2, (state): OnboardingState => ({
      ...state,
      ...idCheck.running,
    })),
    on(OnboardingActions.validateCustomerIdSuccess, (state, { payload }): OnboardingState => ({
      ...state,
      ...idCheck.succeeded,
      customerIdValidateResult: payload,
    })),
    on(OnboardingActions.validateCustomerIdError, (state, { payload }): OnboardingState => ({
      ...state,
      ...idCheck.failed(payload),
    })),
    on(OnboardingActions.validateCustomerIdErrorReset, (state): OnboardingState => ({
      ...state,
      ...idCheck.idle,
    })),
    on(OnboardingActions.increaseDriverLicenseFailCount, raise('customerIdDriverLicenceFailCount')),
    on(OnboardingActions.increasePassportFailCount, raise('customerIdPassportFailCount')),
    on(OnboardingActions.increaseMedicareFailCount, raise('customerIdMedicareFailCount')),
    on(
      OnboardingActions.increaseBirthCertificateFailCount,
      raise('customerIdBirthCertificateFailCount'),
    ),
    on(
      OnboardingActions.removeDriverLicenseFromIdTypeList,
      useUp('customerIdDriverLicenceFailCount'),
    ),
    on(OnboardingActions.removePassportFromIdTypeList, useUp('customerIdPassportFailCount')),
    on(OnboardingActions.removeMedicareFromIdTypeList, useUp('customerIdMedicareFailCount')),
    on(
      OnboardingActions.removeBirthCertificateIdTypeList,
      useUp('customerIdBirthCertificateFailCount'),
    ),
    on(OnboardingActions.clearFailCount, (state): OnboardingState => ({
      ...state,
      customerIdBirthCertificateFailCount: 0,
      customerIdDriverLicenceFailCount: 0,
      customerIdMedicareFailCount: 0,
      customerIdPassportFailCount: 0,
    })),

    on(OnboardingActions.createCustomerV3, (state): OnboardingState => ({
      ...state,
      ...creation.running,
    })),
    on(OnboardingActions.createCustomerSuccess, (state): OnboardingState => ({
      ...state,
      ...creation.succeeded,
    })),
    on(OnboardingActions.createCustomerError, (state, { payload }): OnboardingState => ({
      ...state,
      ...creation.failed(payload),
    })),
    on(OnboardingActions.createCustomerErrorReset, (state): OnboardingState => ({
      ...state,
      ...creation.idle,
    })),
  ),
});
