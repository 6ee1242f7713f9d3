import type { Country } from '../../core/content/country-table';
import type { Address } from '../addresses/address';
import type { SourceOfWealthEntry } from '../reference-data/reference-data';

type AnswerId = string | number;

/** What the customer confirms or changes. Ids are those of the bank's lists. */
export interface ComplianceAnswers {
  citizenship: Country[];
  otherCitizenship: boolean | null;
  /** The bank may look the customer up at a credit bureau. */
  creditBureauConsent: boolean;
  /** A job, or a `NotWorkingReason`. */
  occupationId: number | null;
  occupationDescription: string | null;
  residentialAddress: Address | null;
  /** The mailing address. */
  primaryAddress: Address | null;
  sameAddress: boolean;
  natureAndPurposeOfRelationship: AnswerId[] | null;
  sourceOfWealth: SourceOfWealthEntry[];
  sourceOfFunds: AnswerId[] | null;
  moneyIn: AnswerId | null;
  moneyOut: AnswerId | null;
}

/** Null where nothing is known. */
export function hasForeignCitizenship(codes: readonly string[] | null | undefined): boolean | null {
  return codes?.length ? codes.length > 1 || codes[0] !== 'AUS' : null;
}
