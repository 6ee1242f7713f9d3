/** The bank's lists of answers to its questions about customers and their accounts. */

export interface ExpectedAccountActivity {
  expectedAccountActivityId: string | number;
  description: string;
}

export interface SourceOfWealth {
  sourceOfWealthId: string | number;
  description: string;
}

export interface RelationshipNatureAndPurpose {
  relationshipNatureAndPurposeId: string | number;
  description: string;
}

export interface Occupation {
  id: number;
  description: string;
}
