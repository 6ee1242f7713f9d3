/** Where else the customer pays taxes. */
export interface TaxCountry {
  /** ISO 3166, three letters. */
  country: string;
  name: string;
  /** The tax identification number there. */
  identifier?: string | null;
  /** There is none to give, for the reason below. */
  taxExemption?: boolean | null;
  taxExemptionReason?: string | null;
}

export const taxExemptionReasons = [
  "This country doesn't issue TINs",
  "I'm unable to provide one at this time",
  "I'm not required to disclose it",
];

export const maxAllowedCountries = 5;
