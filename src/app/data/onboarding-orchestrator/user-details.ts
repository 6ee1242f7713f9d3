import type { TaxResidency } from '../customer/customer-details';

/** To what a person who joins has to agree. */
export const OnboardingConsent = {
  generalTerms: 'generalTerms',
  feesAndLimits: 'feesAndLimits',
  privacyPolicy: 'privacyPolicy',
  creditBureau: 'creditBureau',
  eKYC: 'eKYC',
} as const;
export type OnboardingConsent = (typeof OnboardingConsent)[keyof typeof OnboardingConsent];

type ReferenceId = string | number;

/** What the bank keeps of an application. Each page sends the group of fields that it asks for. */
export interface OnboardingUserDetails {
  consents?: Record<OnboardingConsent, boolean>;
  email?: string;
  /** Empty when there is none. */
  campaignCode?: string;
  countriesOfCitizenship?: { countries: string[]; prefilledCountries?: string[] | null } | null;
  nonResidentTaxDetails?: TaxResidency[];
  occupationId?: string;
  natureAndPurposeOfRelationship?: ReferenceId[];
  taxDetails?: {
    taxExemptionReason: string | null;
    taxNumber: string | null;
    taxNumberType: string | null;
  };
  jurisdictionSourceOfWealth?: { jurisdictionCode: string; sourceOfWealthIds: ReferenceId[] }[];
  sourceOfFunds?: ReferenceId[];
  incomingExpectedAccountActivityId?: ReferenceId;
  outgoingExpectedAccountActivityId?: ReferenceId;
}

export type OnboardingUserDetailsField = keyof OnboardingUserDetails;

/** What a person has to have done to become a customer, in the order in which they are asked. */
export const milestones = [
  'termsAndConditionsAccepted',
  'referralCodeProvided',
  'aboutYouCompleted',
  'addressProvided',
  'kycCompleted',
  'foreignCitizenshipDeclared',
  'foreignTaxResidencyDeclared',
  'occupationDeclared',
  'natureAndPurposeOfRelationshipDeclared',
  'taxDetailsProvided',
  'jurisdictionSourceOfWealthDeclared',
  'accountSourceOfFundsDeclared',
  'incomingExpectedAccountActivityDeclared',
  'outgoingExpectedAccountActivityDeclared',
] as const;
export type OnboardingMilestone = (typeof milestones)[number];
export type OnboardingMilestones = Partial<Record<OnboardingMilestone, boolean>>;
