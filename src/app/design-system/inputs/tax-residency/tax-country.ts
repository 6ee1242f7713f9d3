import type { TaxCountry } from '../../../data/customer/tax-residency';

/** A country of the list, with the name to show. */
export interface NamedTaxCountry extends TaxCountry {
  name: string;
}

export const taxExemptionReasons = [
  "This country doesn't issue TINs",
  "I'm unable to provide one at this time",
  "I'm not required to disclose it",
];

export const maxAllowedCountries = 5;
