import type { Address } from './address';
import { AddressType, PostalDeliveryTypes } from './addresses';

interface AddressItem {
  label: string;
  value: string;
}

export const addressHelpers = {
  /** Nobody lives in a PO box. */
  filterAddressSearchResults: (results: string[], type?: AddressType): string[] =>
    type === AddressType.Residential
      ? results.filter((result) => !result.toUpperCase().includes('PO BOX'))
      : results,

  /** As the searchable list takes them. */
  formatAddressSearchResults: (results: string[]): { label: string; items: AddressItem[] } => ({
    label: '',
    items: results.map((result) => ({ label: result, value: result })),
  }),

  /** The form has one field for name and type of the street. */
  formatAddressObjectForUI: (address: Address | null | undefined): Address | null =>
    address ? { ...address, streetName: streetOf(address) || null } : null,

  /** "5/12 Smith Street, Carlton VIC 3053" or "PO Box 12, Carlton VIC 3053". */
  formatAddress(address: Address | null | undefined): string {
    if (!address) {
      return '';
    }
    const { poBoxNumber, unitNumber } = numbersOf(address);
    const { streetNumber, suburb, state, postcode } = address;
    const number = [unitNumber, streetNumber].filter(Boolean).join('/');
    const street = poBoxNumber ? `PO Box ${poBoxNumber}` : join(' ', number, streetOf(address));
    return join(', ', address.propertyName, street, join(' ', suburb, state, postcode));
  },
};

/** The customer's own entry names the two apart, the bank tells by a type. */
export function numbersOf(address: Address): Pick<Address, 'poBoxNumber' | 'unitNumber'> {
  const { flatOrBoxNumber, flatOrBoxType, poBoxNumber, unitNumber } = address;
  if (poBoxNumber || unitNumber || !flatOrBoxNumber) {
    return { poBoxNumber, unitNumber };
  }
  return PostalDeliveryTypes.includes(flatOrBoxType ?? '')
    ? { poBoxNumber: flatOrBoxNumber }
    : { unitNumber: flatOrBoxNumber };
}

function streetOf({ streetName, streetType }: Address): string {
  return join(' ', streetName, streetType);
}

function join(separator: string, ...parts: (string | null | undefined)[]): string {
  return parts
    .map((part) => part?.trim())
    .filter(Boolean)
    .join(separator);
}
