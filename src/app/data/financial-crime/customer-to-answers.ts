/*
 * Maps the customer's record at the bank to the answers of the compliance refresh. Codes become
 * countries, addresses gain the fields that the form edits, and the two addresses are compared. A
 * missing list, occupation or address comes out as null or undefined, which the reducer skips when
 * it fills in the answers. The addresses can also be mapped alone, for a change made elsewhere.
 */
import { Country, CountryTable } from '../../core/content/country-table';
import type { Address } from '../addresses/address';
import { addressHelpers } from '../addresses/address-helpers';
import { AddressType } from '../addresses/addresses';
import type { CustomerAddress, CustomerDetails } from '../customer/customer-details';
import { ComplianceAnswers, hasForeignCitizenship } from './compliance-answers';

/** What the bank knows already, so that the customer only has to confirm it. */
export function mapCustomerToComplianceAnswers(customer: CustomerDetails) {
  const { addresses = [], countriesOfCitizenship, natureAndPurposeOfRelationship } = customer;
  return {
    citizenship: countriesOfCitizenship?.map(toCountry),
    natureAndPurposeOfRelationship: natureAndPurposeOfRelationship?.length
      ? natureAndPurposeOfRelationship
      : null,
    occupationId: parseOccupationId(customer.occupationId),
    otherCitizenship: hasForeignCitizenship(countriesOfCitizenship),
    ...mapAddressesToAnswers(addresses),
    sourceOfWealth: customer.jurisdictionSourceOfWealth?.map(
      ({ jurisdictionCode, sourceOfWealthIds }) => ({
        country: toCountry(jurisdictionCode),
        // The page that shows them has the texts.
        sources: sourceOfWealthIds.map((value) => ({ text: '', value })),
      }),
    ),
  } satisfies Partial<ComplianceAnswers>;
}

export function mapAddressesToAnswers(addresses: CustomerAddress[]) {
  const ofType = (type: AddressType) => addresses.find(({ addressType }) => addressType === type);
  const primary = ofType(AddressType.Primary);
  const residential = ofType(AddressType.Residential);
  return {
    primaryAddress: toAddress(primary),
    residentialAddress: toAddress(residential),
    sameAddress: isSameAddress(primary, residential),
  } satisfies Partial<ComplianceAnswers>;
}

function toCountry(code: string): Country {
  // A code that the table lacks serves as its own name, so the country is not lost and its code
  // can be sent back.
  return CountryTable.find((country) => country.code === code) ?? { code, name: code };
}

/** With the unit or box where the address form has it. */
function toAddress(kept: CustomerAddress | undefined): Address | null {
  if (!kept) {
    return null;
  }
  const { flatOrBoxType, flatOrBoxNumber } = kept;
  // The type is compared without regard to case and rewritten in one spelling: PO Box 12 becomes
  // PO BOX with poBoxNumber 12. Unit 5 gives unitNumber 5.
  const isPoBox = flatOrBoxType?.toUpperCase() === 'PO BOX';
  const address = {
    ...kept,
    state: kept.state as Address['state'],
    ...(isPoBox && { flatOrBoxType: 'PO BOX', poBoxNumber: flatOrBoxNumber }),
    ...(flatOrBoxType === 'Unit' && { unitNumber: flatOrBoxNumber }),
  };
  return { ...address, addressString: addressHelpers.formatAddress(address), manualMode: false };
}

/** Also where only one of them names a flat, mail goes elsewhere. */
function isSameAddress(one?: CustomerAddress, other?: CustomerAddress): boolean {
  // Names come from both addresses, so a field that one of them lacks still counts. Missing and
  // empty values are equal, but flat 5 against no flat makes the addresses differ.
  const names = Object.keys({ ...one, ...other, addressType: null }) as (keyof CustomerAddress)[];
  return (
    !!one &&
    !!other &&
    names.every((name) => name === 'addressType' || (one[name] || null) === (other[name] || null))
  );
}

function parseOccupationId(id: string | number | null | undefined): number | null {
  // The text '123' becomes 123. Null and undefined turn into words that do not parse, so they end
  // up as null.
  const parsed = parseInt(String(id), 10);
  return Number.isNaN(parsed) ? null : parsed;
}
