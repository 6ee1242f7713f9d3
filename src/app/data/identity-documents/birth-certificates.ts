import type { AustralianState } from '../addresses/addresses';
import { BirthCertificateDocumentField } from './identity-document';

const { certificateNumber, registrationDate, registrationNumber } = BirthCertificateDocumentField;

interface BirthCertificateRule {
  /** Fewest and most characters. */
  certificateNumber: [number, number];
  registrationNumber: [number, number];
  /** By which the certificate can be found; the first is the usual one. */
  documentFields: BirthCertificateDocumentField[];
}

/** What can be typed of a birth certificate, by the state where the birth was registered. */
export const birthCertificateRules: Record<AustralianState, BirthCertificateRule> = {
  ACT: {
    certificateNumber: [1, 11],
    registrationNumber: [1, 7],
    documentFields: [certificateNumber],
  },
  NSW: {
    certificateNumber: [1, 11],
    registrationNumber: [1, 7],
    documentFields: [certificateNumber, registrationNumber],
  },
  NT: {
    certificateNumber: [1, 9],
    registrationNumber: [1, 10],
    documentFields: [certificateNumber],
  },
  QLD: {
    certificateNumber: [10, 10],
    registrationNumber: [1, 10],
    documentFields: [certificateNumber, registrationDate],
  },
  SA: {
    certificateNumber: [1, 9],
    registrationNumber: [1, 10],
    documentFields: [certificateNumber],
  },
  TAS: {
    certificateNumber: [11, 11],
    registrationNumber: [1, 8],
    documentFields: [certificateNumber, registrationDate],
  },
  VIC: {
    certificateNumber: [1, 12],
    registrationNumber: [1, 10],
    documentFields: [certificateNumber, registrationNumber],
  },
  WA: {
    certificateNumber: [11, 11],
    registrationNumber: [7, 7],
    documentFields: [certificateNumber, registrationNumber],
  },
};
