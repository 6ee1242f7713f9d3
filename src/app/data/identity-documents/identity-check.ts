import { IdentityType } from './identity-document';
import type { IdentityDetail, IdentityDetails } from './identity-document';
import { medicareNoMiddleName } from './medicare';

/** What a source said about one document or register. */
export const KycResult = {
  ACCEPT: 'ACCEPT',
  PASS: 'PASS',
  FAIL: 'FAIL',
  /** No search was made. */
  NULL: 'NULL-NS',
  ERROR: 'ERROR',
} as const;
export type KycResult = (typeof KycResult)[keyof typeof KycResult];

/** The name of a source contains the code of the document that it looked at. */
export const KycDocumentCode = {
  driversLicense: 'DL',
  passport: 'AP',
  medicare: 'MEDICARE-CARD',
  birthCertificate: 'BDM-BCVS',
} as const;

export interface SourceResult {
  name: string;
  result: KycResult;
}

export interface IdSearchResult {
  searchIdResult: KycResult;
  searchResultIdType: IdentityType;
}

/** Failed checks of each kind of document. */
export interface KycFailCounts {
  customerIdDriverLicenceFailCount: number;
  customerIdPassportFailCount: number;
  customerIdMedicareFailCount: number;
  customerIdBirthCertificateFailCount: number;
}

/** So often a document may fail before another is asked for. Verified ones are set to it, too. */
export const maxKycAttempts = 3;

const failCountOf: Record<IdentityType, keyof KycFailCounts> = {
  [IdentityType.DriverLicence]: 'customerIdDriverLicenceFailCount',
  [IdentityType.AustralianPassport]: 'customerIdPassportFailCount',
  [IdentityType.Medicare]: 'customerIdMedicareFailCount',
  [IdentityType.BirthCertificate]: 'customerIdBirthCertificateFailCount',
};

export function maxKYCAttemptsReached(
  type: IdentityType | null | undefined,
  counts: KycFailCounts,
): boolean {
  return !type || counts[failCountOf[type]] >= maxKycAttempts;
}

/** `plain` is without mark-up. */
export function getIdentityTypeLabel(type: IdentityType, { short = false, plain = false } = {}) {
  switch (type) {
    case IdentityType.DriverLicence:
      return 'Driver licence';
    case IdentityType.Medicare:
      return short ? 'Medicare' : 'Medicare card';
    case IdentityType.AustralianPassport:
      return short ? 'Passport' : 'Australian passport';
    case IdentityType.BirthCertificate:
      return plain ? 'Birth certificate' : 'Birth<br>certificate';
  }
}

/** The documents that can still be offered. Adults begin with a licence or passport. */
export function getIdentityTypeOptions(
  counts: KycFailCounts,
  isUnderAge: boolean,
): { text: string; value: IdentityType }[] {
  const types: IdentityType[] = [IdentityType.DriverLicence, IdentityType.AustralianPassport];
  if (isUnderAge) {
    types.push(IdentityType.Medicare, IdentityType.BirthCertificate);
  }
  return types.filter((type) => !maxKYCAttemptsReached(type, counts)).map(identityTypeOption);
}

/** As the choice of a document offers it. */
export const identityTypeOption = (value: IdentityType) => ({
  text:
    value === IdentityType.DriverLicence
      ? 'Driver licence (recommended)'
      : getIdentityTypeLabel(value, { plain: true }),
  value,
});

/** What the sources said about the documents; other registers are left out. */
export function mapIdSearchResults(results: SourceResult[] | null | undefined): IdSearchResult[] {
  return (results ?? []).flatMap(({ name, result }) => {
    const type = documentOf(name);
    const unsearched = type === IdentityType.Medicare && result === KycResult.NULL;
    return type && !unsearched ? [{ searchIdResult: result, searchResultIdType: type }] : [];
  });
}

function documentOf(source: string): IdentityType | undefined {
  const types = Object.keys(KycDocumentCode) as IdentityType[];
  return types.find((type) => source.includes(KycDocumentCode[type]));
}

/** One document as the bank takes it, with those that it has verified before. */
export function buildValidIdentityDetails(
  type: IdentityType | null | undefined,
  detail: IdentityDetail | null | undefined,
  verified: IdentityDetails,
): IdentityDetails {
  // Somebody who has chosen another document has not typed it yet.
  if (!type || !detail || !Object.keys(detail).length) {
    return { ...verified };
  }
  return { [type]: type === IdentityType.Medicare ? medicareCard(detail) : detail, ...verified };
}

function medicareCard(detail: IdentityDetail): IdentityDetail {
  const { cardColour, cardNumber, expiryDate, middleNameOnCard, referenceNumber } = detail;
  const hasMiddleName = middleNameOnCard && middleNameOnCard !== medicareNoMiddleName;
  return {
    cardColour,
    cardNumber,
    expiryDate,
    ...(hasMiddleName && { middleNameOnCard }),
    referenceNumber,
  };
}

export interface DocumentsOfSignUp {
  identityType?: IdentityType | null;
  identityDetail?: IdentityDetail | null;
  secondIdentityType?: IdentityType | null;
  secondIdentityDetail?: IdentityDetail | null;
  validIdentityDetails: IdentityDetails;
}

/** All documents that the next check sends. */
export function getIdentityDetails(documents: DocumentsOfSignUp): IdentityDetails {
  const { identityType, secondIdentityType, validIdentityDetails } = documents;
  return {
    ...buildValidIdentityDetails(
      secondIdentityType,
      documents.secondIdentityDetail,
      validIdentityDetails,
    ),
    ...buildValidIdentityDetails(identityType, documents.identityDetail, validIdentityDetails),
  };
}
