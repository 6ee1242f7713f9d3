import type { Address } from '../addresses/address';
import type { AddressType } from '../addresses/addresses';

/** How far the bank's identity-verification service has come with a person. */
export const IdvStatus = {
  ACTIVE: 'ACTIVE',
  ERROR: 'ERROR',
  FAIL: 'FAIL',
  IN_REVIEW: 'IN_REVIEW',
  NOT_ATTEMPTED: 'NOT_ATTEMPTED',
  PASS: 'PASS',
  PENDING: 'PENDING',
  RESUMABLE: 'RESUMABLE',
} as const;
export type IdvStatus = (typeof IdvStatus)[keyof typeof IdvStatus];

export interface AboutYou {
  additionalNames: string[];
  /** "1992-04-17" */
  dateOfBirth: string | null;
  firstName: string | null;
  gender: string | null;
  lastName: string | null;
  middleName: string | null;
}

/** What the service holds of a person. */
export interface IdvRecord {
  lastStatus: IdvStatus;
  idvDetail?: (Partial<AboutYou> & { addresses?: (Address & { addressType: AddressType })[] })[];
}
