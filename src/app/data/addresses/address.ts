import type { AustralianState } from './addresses';

/** A postal address in its parts. */
export interface Address {
  /** The whole address on one line, as the customer sees it. */
  addressString?: string | null;
  unitNumber?: string | null;
  streetNumber?: string | null;
  streetName?: string | null;
  streetType?: string | null;
  suburb?: string | null;
  state?: AustralianState | null;
  postcode?: string | null;
  poBoxNumber?: string | null;
  propertyName?: string | null;
  /** "Unit", or one of `PostalDeliveryTypes`. */
  flatOrBoxType?: string | null;
  /** In addresses that the bank holds, in place of the numbers of unit and PO box. */
  flatOrBoxNumber?: string | null;
  /** The customer typed the address field by field. */
  manualMode?: boolean | null;
}

/** Texts of matching addresses, one line each. */
export interface AddressSearchReply {
  result: string[];
}

export interface AddressValidationReply {
  /** What was found wrong; see `addressNotFoundCode`. */
  resultInts?: number[];
  fullStreetNumber?: string;
  /** Street and suburb names come in capitals. */
  stName?: string;
  stType?: string;
  /** A suffix such as "North". */
  stTypeS?: string;
  locName1?: string;
  state?: AustralianState;
  postCode?: string;
  /** Flat or unit number. */
  fuNbr?: string;
  /** Number of a PO box. */
  pdNbr?: string;
}
