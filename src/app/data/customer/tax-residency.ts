import type { TaxResidency } from './customer-details';

/** A country as the tax questions ask for it. */
export interface TaxCountry {
  country: string;
  identifier?: string | null;
  /** There is no number; the reason says why. */
  taxExemption?: boolean;
  taxExemptionReason?: string | null;
}

/** What the bank is told: nothing for a customer who pays taxes only here. */
export function formatTaxResidency(
  countries: TaxCountry[],
  isTaxResidentElsewhere: string,
): TaxResidency[] {
  return isTaxResidentElsewhere === 'no'
    ? []
    : countries.map(({ country, identifier, taxExemption, taxExemptionReason }) => ({
        country,
        identifier: taxExemption ? null : (identifier ?? null),
        taxExemptionReason: taxExemption ? (taxExemptionReason ?? null) : null,
      }));
}
