/*
 * Holds, for each Australian state, how long licence and card numbers may be and which characters
 * they may have, with a looser rule for when there is no state to go by.
 */
import type { InputType } from '../../core/model/input-kinds';
import type { AustralianState } from '../addresses/addresses';

export interface DocumentNumberRule {
  /** Shortest (0: no lower limit) and longest number of characters. */
  length: [shortest: number, longest: number];
  /**
   * Extract keeps these two names tied to InputType: if one were dropped there, the rules below
   * that use it would no longer compile.
   */
  format: Extract<InputType, 'numberOnly' | 'alphanumeric'>;
}

interface LicenceRules {
  licence: DocumentNumberRule;
  /** The number of the card itself, which changes with every new card. */
  card: DocumentNumberRule;
}

/**
 * Record demands an entry for each state, so a new one cannot be forgotten. Equal bounds mean an
 * exact length: an NSW card number has exactly 10 digits, while its licence number has 6 to 8
 * letters or digits.
 */
export const driverLicenceRules: Record<AustralianState, LicenceRules> = {
  ACT: {
    licence: { length: [0, 10], format: 'numberOnly' },
    card: { length: [10, 10], format: 'alphanumeric' },
  },
  NSW: {
    licence: { length: [6, 8], format: 'alphanumeric' },
    card: { length: [10, 10], format: 'numberOnly' },
  },
  NT: {
    licence: { length: [0, 10], format: 'numberOnly' },
    card: { length: [6, 8], format: 'numberOnly' },
  },
  QLD: {
    licence: { length: [8, 9], format: 'numberOnly' },
    card: { length: [10, 10], format: 'alphanumeric' },
  },
  SA: {
    licence: { length: [6, 6], format: 'alphanumeric' },
    card: { length: [9, 9], format: 'alphanumeric' },
  },
  TAS: {
    licence: { length: [6, 8], format: 'alphanumeric' },
    card: { length: [9, 9], format: 'alphanumeric' },
  },
  VIC: {
    licence: { length: [0, 10], format: 'numberOnly' },
    card: { length: [8, 8], format: 'alphanumeric' },
  },
  WA: {
    licence: { length: [7, 7], format: 'numberOnly' },
    card: { length: [8, 10], format: 'alphanumeric' },
  },
};

/** Before a state is chosen. */
export const anyDocumentNumber: DocumentNumberRule = { length: [0, 10], format: 'alphanumeric' };
