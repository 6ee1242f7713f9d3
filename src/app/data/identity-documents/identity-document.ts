import type { AustralianState } from '../addresses/addresses';
import type { MedicareCardColour } from './medicare';

/** A document that proves who somebody is. Its details travel to the bank under this name. */
export const IdentityType = {
  Medicare: 'medicare',
  AustralianPassport: 'passport',
  DriverLicence: 'driversLicense',
  BirthCertificate: 'birthCertificate',
} as const;
export type IdentityType = (typeof IdentityType)[keyof typeof IdentityType];

/** What of a birth certificate identifies it; each state prints other things on it. */
export const BirthCertificateDocumentField = {
  certificateNumber: 'Certificate number',
  registrationNumber: 'Registration number',
  registrationDate: 'Registration date',
} as const;
export type BirthCertificateDocumentField =
  (typeof BirthCertificateDocumentField)[keyof typeof BirthCertificateDocumentField];

interface DriverLicenceDetail {
  state?: AustralianState | null;
  /** Also the number of a passport. */
  number?: string | null;
  /** Also the number of a Medicare card. */
  cardNumber?: string | null;
  /** "yyyy-MM-dd"; of a green Medicare card "yyyy-MM". */
  expiryDate?: string | null;
}

interface MedicareDetail {
  cardColour?: MedicareCardColour | null;
  /** The whole printed name. */
  nameOnCard?: string | null;
  /** The printed middle name or its initial. */
  middleNameOnCard?: string | null;
  /** The person's position on the card. */
  referenceNumber?: string | null;
}

interface BirthCertificateDetail {
  registrationState?: AustralianState | null;
  birthCertificateDocumentField?: BirthCertificateDocumentField | null;
  certificateNumber?: string | null;
  registrationNumber?: string | null;
  registrationDate?: string | null;
  registrationDistrict?: string | null;
}

/** What the customer typed of one document. The kind of the document says which fields it has. */
export type IdentityDetail = DriverLicenceDetail & {
  /** Of a passport: always "AUS". */
  country?: string | null;
} & MedicareDetail &
  BirthCertificateDetail;

export type IdentityDetails = Partial<Record<IdentityType, IdentityDetail>>;
