/** What a person who joins has told so far, in the newer way to join. */
export interface Application {
  id: string;
  /** By group of fields, as the pages send them. */
  details: Record<string, unknown>;
  /** What the identity service holds; the application takes it over only when it is told to. */
  identity?: IdentityRecord;
  identityTaken: boolean;
}

export interface IdentityRecord {
  lastStatus: string;
  person: Record<string, unknown>;
  /** Of the passport that was shown. */
  citizenship?: string;
}

/** Each answer that the bank needs, by the group of fields that holds it. */
const milestoneOf: Record<string, string> = {
  termsAndConditionsAccepted: 'consents',
  referralCodeProvided: 'campaignCode',
  foreignCitizenshipDeclared: 'countriesOfCitizenship',
  foreignTaxResidencyDeclared: 'nonResidentTaxDetails',
  occupationDeclared: 'occupationId',
  natureAndPurposeOfRelationshipDeclared: 'natureAndPurposeOfRelationship',
  taxDetailsProvided: 'taxDetails',
  jurisdictionSourceOfWealthDeclared: 'jurisdictionSourceOfWealth',
  accountSourceOfFundsDeclared: 'sourceOfFunds',
  incomingExpectedAccountActivityDeclared: 'incomingExpectedAccountActivityId',
  outgoingExpectedAccountActivityDeclared: 'outgoingExpectedAccountActivityId',
};

export function milestonesOf({ details, identityTaken }: Application): Record<string, boolean> {
  return {
    aboutYouCompleted: identityTaken,
    addressProvided: identityTaken,
    kycCompleted: identityTaken,
    ...Object.fromEntries(
      Object.entries(milestoneOf).map(([milestone, group]) => [milestone, group in details]),
    ),
  };
}
