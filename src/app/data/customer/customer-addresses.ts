import { addressHelpers } from '../addresses/address-helpers';
import { type AustralianState, AddressType, PostalDeliveryTypes } from '../addresses/addresses';
import type { ChosenAddress, CustomerAddress } from './customer-details';

/** The chosen address as the bank keeps it. */
export function buildCustomerAddress(chosen: ChosenAddress): CustomerAddress {
  const { addressString, addressType, poBoxNumber, unitNumber, propertyName, ...parts } = chosen;
  const { postcode, state, streetName, streetNumber, streetType, suburb } = parts;
  return {
    addressFormat: addressString ?? undefined,
    addressType,
    postcode: postcode ?? undefined,
    state: state ?? undefined,
    streetName: streetName ?? undefined,
    streetNumber: streetNumber ?? undefined,
    streetType: streetType ?? undefined,
    suburb: suburb ?? undefined,
    ...(poBoxNumber && { flatOrBoxNumber: poBoxNumber, flatOrBoxType: 'PO BOX' }),
    ...(unitNumber && { flatOrBoxNumber: unitNumber, flatOrBoxType: 'Unit' }),
    ...(propertyName && { propertyName }),
  };
}

/** The customer's addresses once the chosen one is saved: it takes the place of the one of its type. */
export function updateAddress(
  addresses: CustomerAddress[],
  chosen: ChosenAddress,
): CustomerAddress[] {
  const changed = buildCustomerAddress(chosen);
  return addresses.length
    ? addresses.map((address) => (address.addressType === chosen.addressType ? changed : address))
    : [changed];
}

/** On one line, as the customer knows it. */
export function formatCustomerAddress(address: CustomerAddress | null | undefined): string {
  if (!address) {
    return '';
  }
  const { flatOrBoxNumber, flatOrBoxType = '', state, ...parts } = address;
  const isBox = PostalDeliveryTypes.includes(flatOrBoxType);
  return addressHelpers.formatAddress({
    ...parts,
    state: state as AustralianState,
    ...(isBox ? { poBoxNumber: flatOrBoxNumber } : { unitNumber: flatOrBoxNumber }),
  });
}

/** Only mail can go to a PO box. */
export function canUpdateAddress({ addressType, poBoxNumber }: ChosenAddress): boolean {
  return !poBoxNumber || addressType === AddressType.Primary;
}
