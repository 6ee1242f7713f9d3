/*
 * Sends the documents held in the onboarding state to be checked and turns the reply into store
 * actions. A reply counts as a success here even if the person was rejected; only a failed call
 * ends in validateCustomerIdError. Before the result is passed on, the findings for each document
 * are booked: attempts used, types and details verified, types failed. The next request is built
 * from that same state, so each check builds on the ones before.
 */
import { inject, Service } from '@angular/core';
import { type Action, Store } from '@ngrx/store';
import { FeatureErrorCode } from '../../core/errors/error-codes';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import {
  getIdentityDetails,
  IdSearchResult,
  KycResult,
  mapIdSearchResults,
} from '../identity-documents/identity-check';
import {
  buildValidateCustomerIdPayloadV2,
  ValidateCustomerIdResult,
} from '../identity-documents/identity-check-request';
import { IdentityDetails, IdentityType } from '../identity-documents/identity-document';
import { OnboardingErrorCode } from './onboarding-codes';
import { OnboardingActions } from './onboarding.actions';
import { onboardingSelectors } from './onboarding.selectors';
import { UserService } from './user.service';

/**
 * Being keyed by the whole IdentityType, this table and the next one stop compiling if a type is
 * added without its action.
 */
const raiseFailCount: Record<IdentityType, () => Action> = {
  [IdentityType.DriverLicence]: OnboardingActions.increaseDriverLicenseFailCount,
  [IdentityType.AustralianPassport]: OnboardingActions.increasePassportFailCount,
  [IdentityType.Medicare]: OnboardingActions.increaseMedicareFailCount,
  [IdentityType.BirthCertificate]: OnboardingActions.increaseBirthCertificateFailCount,
};

const removeFromChoice: Record<IdentityType, () => Action> = {
  [IdentityType.DriverLicence]: OnboardingActions.removeDriverLicenseFromIdTypeList,
  [IdentityType.AustralianPassport]: OnboardingActions.removePassportFromIdTypeList,
  [IdentityType.Medicare]: OnboardingActions.removeMedicareFromIdTypeList,
  [IdentityType.BirthCertificate]: OnboardingActions.removeBirthCertificateIdTypeList,
};

/** Failures after which the person can do something about it. */
const knownCodes: string[] = [
  OnboardingErrorCode.customerKYCFailed,
  OnboardingErrorCode.kycUnavailable,
  FeatureErrorCode.OnboardingSecondId,
];

/** Has the documents of a person who joins checked, and keeps book of what was found. */
@Service()
export class IdentityCheckEffects {
  private readonly userService = inject(UserService);

  private readonly state = inject(Store).selectSignal(onboardingSelectors.selectOnboardingState);

  readonly validateCustomerIdV2$ = callEffect(
    OnboardingActions.validateCustomerIdV2,
    ignoreRepeats,
    () => {
      // One snapshot serves all three arguments, so the request can't mix values from before and
      // after a change.
      const state = this.state();
      return this.userService.validateCustomerId(
        buildValidateCustomerIdPayloadV2(state, state, getIdentityDetails(state)),
      );
    },
    {
      // The result comes last: the pages that it opens read the counts of this check.
      success: (result) => [
        ...this.keepBook(result),
        OnboardingActions.validateCustomerIdSuccess({ payload: result }),
      ],
      // A known code is passed on as it is, because OnboardingKycService compares the payload with
      // these codes; any other failure carries its message and ends in the default branch there.
      failure: ({ code, message }) =>
        OnboardingActions.validateCustomerIdError({
          payload: knownCodes.includes(code) ? code : message,
        }),
    },
  );

  private keepBook(result: ValidateCustomerIdResult): Action[] {
    // Once the whole check has passed, no attempts need counting and the single documents are not
    // booked.
    if (result.overallOutcomePassed) {
      return [OnboardingActions.clearFailCount()];
    }
    const found = mapIdSearchResults(result.searchResults);
    // If the document system passed, the documents that passed leave the choice and no attempt is
    // counted, even for one that failed beside them. Otherwise each FAIL or ERROR costs an
    // attempt: a licence with PASS and a Medicare card with FAIL raise only the Medicare count.
    // Verified and failed types are booked either way, but an ERROR is not booked as failed.
    const passed = typesWith(found, KycResult.PASS);
    return [
      ...(result.documentVerificationSystemPassed
        ? passed.map((type) => removeFromChoice[type]())
        : typesWith(found, KycResult.FAIL, KycResult.ERROR).map((type) => raiseFailCount[type]())),
      ...this.keepVerified(passed),
      ...this.keepFailed(typesWith(found, KycResult.FAIL)),
    ];
  }

  /** Only what was found true goes along with later checks, where it wins over what is typed then. */
  private keepVerified(types: IdentityType[]): Action[] {
    if (!types.length) {
      return [];
    }
    const sent = getIdentityDetails(this.state());
    const { validIdentityDetails, validIdTypes } = this.state();
    // Works on a copy, since the object in the store must not be changed; details verified earlier
    // stay in it unless the same type passes again.
    const verified: IdentityDetails = { ...validIdentityDetails };
    for (const type of types) {
      verified[type] = sent[type];
    }
    // The Set drops repeats: a licence verified before and passed again is listed once.
    return [
      OnboardingActions.setValidIdentityType({
        payload: [...new Set([...validIdTypes, ...types])],
      }),
      OnboardingActions.setValidIdentityDetails({ payload: verified }),
    ];
  }

  private keepFailed(types: IdentityType[]): Action[] {
    return types.length ? [OnboardingActions.setInvalidIdentityTypes({ payload: types })] : [];
  }
}

/**
 * Keeps the order of the search results and any type that occurs twice.
 */
function typesWith(found: IdSearchResult[], ...results: KycResult[]): IdentityType[] {
  return found
    .filter(({ searchIdResult }) => results.includes(searchIdResult))
    .map(({ searchResultIdType }) => searchResultIdType);
}
