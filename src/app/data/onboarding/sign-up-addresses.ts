/*
 * Builds the bank's two address entries in a fixed order, with partsOf supplying the fields that
 * both share. A missing address still yields its entry, with street, suburb, state and postcode
 * undefined.
 */
import type { Address } from '../addresses/address';
import { numbersOf } from '../addresses/address-helpers';
import type { CustomerAddress } from '../customer/customer-details';

/** Both addresses of a person who joins, as the bank takes them: the one for letters first. */
export function signUpAddresses(
  primary: Address | null,
  residential: Address | null,
): CustomerAddress[] {
  // Spreading a null adds no keys, so a plain street address gets no box fields. With both numbers
  // given, the unit wins, as its spread comes later.
  const { poBoxNumber, unitNumber } = numbersOf(primary ?? {});
  return [
    {
      addressFormat: 'AUS',
      addressType: 'Primary',
      ...partsOf(primary),
      ...(poBoxNumber && { flatOrBoxNumber: poBoxNumber, flatOrBoxType: 'PO BOX' }),
      ...(unitNumber && { flatOrBoxNumber: unitNumber, flatOrBoxType: 'Unit' }),
    },
    {
      addressFormat: 'AUS',
      addressType: 'Residential',
      ...partsOf(residential),
      flatOrBoxNumber: numbersOf(residential ?? {}).unitNumber ?? undefined,
    },
  ];
}

function partsOf(address: Address | null) {
  // Null becomes undefined, which JSON leaves out.
  const { postcode, state, streetName, streetNumber, streetType, suburb } = address ?? {};
  return {
    postcode: postcode ?? undefined,
    state: state ?? undefined,
    streetName: streetName ?? undefined,
    streetNumber: streetNumber ?? undefined,
    streetType: streetType ?? undefined,
    suburb: suburb ?? undefined,
  };
}
