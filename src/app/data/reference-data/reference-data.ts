import type { Country } from '../../core/content/country-table';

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

/** Wealth that comes from one country. */
export interface SourceOfWealthEntry {
  country: Country;
  sources: AnswerOption[];
}

/** An answer to choose; the value is its id at the bank. */
export interface AnswerOption {
  text: string;
  value: string | number;
}
