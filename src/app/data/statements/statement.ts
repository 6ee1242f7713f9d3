import type { ExportFormat } from '../transactions/transactions';

/** A monthly statement has none. */
export const StatementType = {
  INTEREST: 'interest',
  INTEREST_V2: 'interest-v2',
  /** The current month so far. */
  INTERIM: 'interim',
  PROOF_OF_BALANCE: 'proofOfBalance',
} as const;
export type StatementType = (typeof StatementType)[keyof typeof StatementType];

export interface Statement {
  statementId: string;
  /** ISO 8601, a day of the statement's month. */
  statementDate: string;
}

export interface StatementOfAccount extends Statement {
  accountId: string;
}

/** One statement file to fetch, save and open. That of the year's interest belongs to no account. */
export interface StatementRequest {
  accountId?: string;
  exportType: ExportFormat;
  statementDate?: Date;
  statementId?: string;
  statementType?: StatementType;
}

/** The financial years for which the bank has a statement of interest. */
export interface InterestYears {
  years: { year: number; title: string; description: string }[];
}
