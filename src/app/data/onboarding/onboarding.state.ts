/*
 * Defines the shape and the starting values of the sign-up. The state is one flat object made of
 * two parts, the answers about the person and the state of the questions, kept apart so that the
 * second can be reset alone. The operation helpers turn three field names into the patches that
 * the reducer spreads as a call starts, succeeds or fails. The initial values also serve as the
 * list of fields that a resumed sign-up may fill.
 */
import { operation } from '../../core/store/operation';
import type { PageKey } from '../../core/routing/page-key';
import type { Address } from '../addresses/address';
import type { TaxCountry } from '../customer/tax-residency';
import type { ValidateCustomerIdResult } from '../identity-documents/identity-check-request';
import { IdentityType } from '../identity-documents/identity-document';
import type { IdentityDetail, IdentityDetails } from '../identity-documents/identity-document';
import type { SourceOfWealthEntry } from '../reference-data/reference-data';
import type { OnboardingStep } from './onboarding-codes';
import { OnboardingProgressSection, OnboardingVersion } from './onboarding-codes';

export interface Country {
  /** ISO 3166, three letters. */
  code: string;
  name: string;
}

/**
 * An id from a list of choices. It is kept as number or text, just as it came: moneyIn 7 is sent
 * as 7.
 */
type ReferenceId = string | number;

/**
 * Everything is optional. The reducer turns a missing name, gender or date into null and a missing
 * otherName into an empty list, so a reply overwrites what was typed before, even where it has
 * nothing to offer.
 */
export interface OnboardTypeReply {
  origin?: OnboardingVersion;
  /** The home-loan platform knows who they are. */
  kycVerified?: boolean;
  firstName?: string;
  middleName?: string;
  lastName?: string;
  otherName?: string[];
  gender?: string;
  dateOfBirth?: string;
  /**
   * If this is missing, the state still gets an address object, holding just addressString and
   * manualMode, and not null.
   */
  residentialAddress?: Address;
}

/** What a person who joins tells of themselves. */
export interface OnboardingCustomerState {
  additionalNames: string[];
  /**
   * Not brought back with a saved sign-up. The application id selector reads client storage
   * instead of this field.
   */
  applicationId: string | null;
  citizenship: Country[];
  createError: string | null;
  created: boolean;
  creating: boolean;
  /** "1992-04-17" */
  dateOfBirth: string | null;
  email: string | null;
  employmentStatus: string | null;
  firstName: string | null;
  gender: string | null;
  hasReferralCode: boolean;
  isMiddleNameOptional: boolean | null;
  /** Younger than 18. */
  isUnderAge: boolean;
  lastName: string | null;
  middleName: string | null;
  /** As it was typed. */
  mobileNumber: string | null;
  moneyIn: ReferenceId | null;
  moneyOut: ReferenceId | null;
  natureAndPurposeOfRelationship: ReferenceId[] | null;
  occupationDescription: string | null;
  occupationId: ReferenceId | null;
  otherCitizenship: boolean | null;
  /** The address for letters. */
  primaryAddress: Address | null;
  referralCode: string | null;
  residentialAddress: Address | null;
  sameAddress: boolean;
  sourceOfFunds: ReferenceId[] | null;
  sourceOfWealth: SourceOfWealthEntry[];
  userId: string | null;
}

export interface OnboardingBaseState {
  creditBureauConsent: boolean | null;
  /** The page on which a saved sign-up goes on. */
  currentPage: PageKey | null;
  /**
   * The four counts go up by one for each failed check that is reported, jump to maxKycAttempts
   * when a document is withdrawn, and come back with a saved sign-up if they are above 0.
   */
  customerIdBirthCertificateFailCount: number;
  customerIdDriverLicenceFailCount: number;
  customerIdMedicareFailCount: number;
  customerIdPassportFailCount: number;
  /** A code where the pages act on it, otherwise a text. */
  customerIdValidateError: string | null;
  customerIdValidateResult: ValidateCustomerIdResult | null;
  customerIdValidated: boolean;
  customerIdValidating: boolean;
  /** Whether the customer pays taxes in another country, too. */
  fatcaNotApplicable: 'yes' | 'no';
  identityDetail: IdentityDetail | null;
  identityType: IdentityType;
  invalidIdTypes: IdentityType[];
  isHomeloanApplicant: boolean;
  onboardingCurrentStep: OnboardingStep | null;
  onboardingTypeRequestError: string | null;
  /**
   * The reply itself, not a flag. It is null before the call, while it runs and after it has
   * failed.
   */
  onboardingTypeRequested: OnboardTypeReply | null;
  onboardingTypeRequesting: boolean;
  progressStep: OnboardingProgressSection;
  secondIdentityDetail: IdentityDetail | null;
  secondIdentityType: IdentityType;
  taxCountries: (TaxCountry & { name: string })[];
  taxExemptionReason: string | null;
  taxNumber: string | null;
  taxNumberType: string | null;
  validIdTypes: IdentityType[];
  /** Documents that the bank has verified: they go along with each further check. */
  validIdentityDetails: IdentityDetails;
}

/**
 * Both parts share one level, so a field name must not occur in both: a reset of the base state
 * would then wipe a customer's answer.
 */
export type OnboardingState = OnboardingBaseState & OnboardingCustomerState;

/**
 * Names the fields for a running, a finished and a failed call. The reducer spreads idle, running,
 * succeeded or failed(message) from it, so these three fields change together.
 */
export const creation = operation({ loading: 'creating', done: 'created', error: 'createError' });

export const idCheck = operation({
  loading: 'customerIdValidating',
  done: 'customerIdValidated',
  error: 'customerIdValidateError',
});

/**
 * Citizenship starts as Australia and not empty, so a request built without an answer to that
 * question names AUS.
 */
export const initialCustomerState: OnboardingCustomerState = {
  ...creation.idle,
  additionalNames: [],
  applicationId: null,
  citizenship: [{ code: 'AUS', name: 'Australia' }],
  dateOfBirth: null,
  email: null,
  employmentStatus: null,
  firstName: null,
  gender: null,
  hasReferralCode: false,
  isMiddleNameOptional: null,
  isUnderAge: false,
  lastName: null,
  middleName: null,
  mobileNumber: null,
  moneyIn: null,
  moneyOut: null,
  natureAndPurposeOfRelationship: null,
  occupationDescription: null,
  occupationId: null,
  otherCitizenship: null,
  primaryAddress: null,
  referralCode: null,
  residentialAddress: null,
  sameAddress: false,
  sourceOfFunds: null,
  sourceOfWealth: [],
  userId: null,
};

/**
 * Also what resetOnboardingBaseState spreads over the state. That clears the fail counts, the
 * verified documents, currentPage and isHomeloanApplicant, while names, addresses and the creation
 * flags stay.
 */
export const initialBaseState: OnboardingBaseState = {
  ...idCheck.idle,
  creditBureauConsent: null,
  currentPage: null,
  customerIdBirthCertificateFailCount: 0,
  customerIdDriverLicenceFailCount: 0,
  customerIdMedicareFailCount: 0,
  customerIdPassportFailCount: 0,
  customerIdValidateResult: null,
  fatcaNotApplicable: 'no',
  identityDetail: null,
  identityType: IdentityType.DriverLicence,
  invalidIdTypes: [],
  isHomeloanApplicant: false,
  onboardingCurrentStep: null,
  onboardingTypeRequestError: null,
  onboardingTypeRequested: null,
  onboardingTypeRequesting: false,
  progressStep: OnboardingProgressSection.Start,
  secondIdentityDetail: null,
  secondIdentityType: IdentityType.DriverLicence,
  taxCountries: [],
  taxExemptionReason: null,
  taxNumber: null,
  taxNumberType: null,
  validIdTypes: [],
  validIdentityDetails: {},
};

/**
 * Resuming goes through the keys of this object, so each field needs a starting value, even if it
 * is null: a field without one would be dropped from a saved sign-up.
 */
export const initialState: OnboardingState = { ...initialBaseState, ...initialCustomerState };
