/*
 * Declares the messages by which pages, effects and the sign-up slice talk to each other. Setters
 * carry answers that the reducer copies into the state. The calls to the bank come as a request
 * with a success and an error action, so that the reducer can show them as running, done or
 * failed. An action changes nothing by itself: its payload shape is tied to OnboardingState here,
 * and the slice relies on that when it spreads a payload or writes it to one field.
 */
import { createAction, createActionGroup, emptyProps, props } from '@ngrx/store';
import type { PageKey } from '../../core/routing/page-key';
import type { ValidateCustomerIdResult } from '../identity-documents/identity-check-request';
import type { IdentityDetails, IdentityType } from '../identity-documents/identity-document';
import type { CreateCustomerRequest } from './create-customer-request';
import type { OnboardingProgressSection, OnboardingStep } from './onboarding-codes';
import type { OnboardingState, OnboardTypeReply } from './onboarding.state';

/**
 * Props carry types and no values, so one constant can serve many events. Nothing checks a payload
 * at run time.
 */
const text = props<{ payload: string }>;
const flag = props<{ payload: boolean }>;
/**
 * For several fields that are answered together. Pick makes each named field compulsory, though
 * null passes where the state allows it: setAccountActivity takes { moneyIn: 7, moneyOut: null },
 * but not { moneyIn: 7 }. The reducer spreads the payload, so its keys must be names of state
 * fields.
 */
const answers = <Field extends keyof OnboardingState>() =>
  props<{ payload: Pick<OnboardingState, Field> }>();
/**
 * For one field, whose name the payload doesn't repeat: the reducer adds it. Null is ruled out, so
 * sourceOfFunds can't be emptied this way once it is answered, while an empty list is still
 * accepted.
 */
const answer = <Field extends keyof OnboardingState>() =>
  props<{ payload: NonNullable<OnboardingState[Field]> }>();

/**
 * The group makes creators by lowering the first letter of each event name, which is why
 * SetemploymentStatus is dispatched as setemploymentStatus. The last creator is spread in beside
 * the group because its type begins with [Customer], not [Onboarding].
 */
export const OnboardingActions = {
  ...createActionGroup({
    source: 'Onboarding',
    events: {
      ResetOnboardingState: emptyProps(),
      /** Forgets the answers that only the questions themselves needed. */
      ResetOnboardingBaseState: emptyProps(),

      /** Also saves the progress, shortly after. */
      SetCurrentPage: props<{ payload: PageKey }>(),
      SetProgressStep: props<{ payload: OnboardingProgressSection }>(),
      SetOnboardingCurrentStep: props<{ payload: OnboardingStep }>(),
      /** For the device of this id, at once. */
      SaveProgress: text(),

      SetMobileNumberAndEmail: answers<'email' | 'mobileNumber'>(),
      SetUserIdentity: text(),
      SetApplicationId: text(),
      GetOnboardType: emptyProps(),
      GetOnboardTypeSuccess: props<{ payload: OnboardTypeReply }>(),
      GetOnboardTypeError: text(),
      SetIsHomeloanApplicant: flag(),

      SetAboutYouData: answers<
        | 'additionalNames'
        | 'firstName'
        | 'gender'
        | 'isMiddleNameOptional'
        | 'lastName'
        | 'middleName'
      >(),
      /** "1992-04-17" */
      SetDateOfBirth: text(),
      SetAddresses: answers<'primaryAddress' | 'residentialAddress' | 'sameAddress'>(),
      SetReferralCode: text(),
      SetCreditBureauConsent: flag(),

      SetYourIdData: answers<'identityDetail' | 'identityType'>(),
      SetYourSecondIdData: answers<'secondIdentityDetail' | 'secondIdentityType'>(),
      /** Sends the documents and names of the slice. */
      ValidateCustomerIdV2: emptyProps(),
      ValidateCustomerIdSuccess: props<{ payload: ValidateCustomerIdResult }>(),
      ValidateCustomerIdError: text(),
      ValidateCustomerIdErrorReset: emptyProps(),
      IncreaseDriverLicenseFailCount: emptyProps(),
      IncreasePassportFailCount: emptyProps(),
      IncreaseMedicareFailCount: emptyProps(),
      IncreaseBirthCertificateFailCount: emptyProps(),
      ClearFailCount: emptyProps(),
      RemoveDriverLicenseFromIdTypeList: emptyProps(),
      RemovePassportFromIdTypeList: emptyProps(),
      RemoveMedicareFromIdTypeList: emptyProps(),
      RemoveBirthCertificateIdTypeList: emptyProps(),
      SetValidIdentityDetails: props<{ payload: IdentityDetails }>(),
      SetValidIdentityType: props<{ payload: IdentityType[] }>(),
      SetInvalidIdentityTypes: props<{ payload: IdentityType[] }>(),

      SetCitizenship: answer<'citizenship'>(),
      SetOtherCitizenship: flag(),
      SetTaxResidency: answers<'fatcaNotApplicable' | 'taxCountries'>(),
      SetemploymentStatus: text(),
      SetOccupation: answers<'occupationDescription' | 'occupationId'>(),
      SetNatureAndPurposeOfRelationship: answer<'natureAndPurposeOfRelationship'>(),
      SetSourceOfWealth: answer<'sourceOfWealth'>(),
      SetSourceOfFunds: answer<'sourceOfFunds'>(),
      SetAccountActivity: answers<'moneyIn' | 'moneyOut'>(),
      SetTfnData: answers<'taxExemptionReason' | 'taxNumber' | 'taxNumberType'>(),

      CreateCustomerV3: props<{ payload: CreateCustomerRequest }>(),
      CreateCustomerSuccess: emptyProps(),
      CreateCustomerError: text(),
    },
  }),
  createCustomerErrorReset: createAction('[Customer] CreateCustomerErrorReset'),
};
