import type { Address } from '../addresses/address';
import type { AddressType } from '../addresses/addresses';

/** What the bank knows of the customer. Dates are ISO texts. */
export interface CustomerDetails {
  customerId: string;
  /** Of the login. */
  userId: string;
  firstName: string;
  middleName?: string;
  lastName: string;
  additionalNames?: string[];
  dateOfBirth: string;
  dateCreated: string;
  email: string;
  emailVerified: boolean;
  mobileNumber: string;
  addresses: CustomerAddress[];
  /** The customer may change addresses in the app. */
  editAddressEnabled: boolean;
  /** The customer number that the customer sees. */
  externalCustomerNumber: number | string;
  /** The declaration about tax residency elsewhere has been given. */
  fatcaCrsProvided: boolean | null;
  financialCrime: FinancialCrimeRefresh;
  occupationId?: string | number | null;
  countriesOfCitizenship?: string[];
  natureAndPurposeOfRelationship?: (string | number)[];
  jurisdictionSourceOfWealth?: {
    jurisdictionCode: string;
    sourceOfWealthIds: (string | number)[];
  }[];
  /** The customer's id at the engagement service. */
  growthId?: string;
  /** Proves to the chat who writes. */
  chatHmac?: string;
}

export interface CustomerAddress {
  /** "Primary" is the mailing address. */
  addressType: AddressType;
  /** The bank's name for the format; what was chosen in the app carries its one line here. */
  addressFormat?: string;
  streetNumber?: string;
  streetName?: string;
  streetType?: string;
  suburb?: string;
  state?: string;
  postcode?: string;
  flatOrBoxType?: string;
  flatOrBoxNumber?: string;
  propertyName?: string;
}

/** What the customer picked in the address search, for one of the two addresses. */
export interface ChosenAddress extends Address {
  addressType: AddressType;
}

/** A country in which the customer pays taxes: a number there, or the reason why there is none. */
export interface TaxResidency {
  country: string;
  identifier: string | null;
  taxExemptionReason: string | null;
}

/** Where the customer stands with confirming who they are, as the law asks from time to time. */
export interface FinancialCrimeRefresh {
  refreshRemainingDays: number | null;
  refreshStatus: RefreshStatus | null;
}

export type RefreshStatus = 'completed' | 'inactive' | 'in_progress' | 'failed';
