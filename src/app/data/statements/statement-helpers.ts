/*
 * Names the files of statements and arranges statements into groups by year. The grouping collects
 * rows in a map, the interim one first, then sorts the years and puts the proof of balance on top.
 * It reads the clock once, and that moment dates both the interim and the proof row.
 */
import { format, isValid, parseISO } from 'date-fns';
import { dateHelpers } from '../../core/helpers/date-helpers';
import { stringHelpers } from '../../core/helpers/string-helpers';
import { AccountStatus, AccountType } from '../accounts/accounts';
import type { ExportFormat } from '../transactions/transactions';
import { type Statement, StatementType } from './statement';

/** A row of the statements page. */
export interface StatementOption {
  id: string;
  text: string;
  iconRight: 'external-link';
  data: { statementDate: string; statementType?: StatementType };
}

export interface StatementGroup {
  /** The year; empty for the proof of balance. */
  heading: string;
  options: StatementOption[];
}

const { sanitizeFileName, removeEverythingExceptAz, mergeStringAndCapitalize } = stringHelpers;

/** The name of a statement's file. */
function getStatementName(
  accountNumber: string | undefined,
  accountLabel: string | undefined,
  statementDate: Date | undefined,
  exportFormat: ExportFormat,
  type?: StatementType,
): string {
  // Comes before the checks below, since the year's interest belongs to no account and needs
  // neither number nor date.
  if (type === StatementType.INTEREST) {
    return `EOFY_interest_statement.${exportFormat}`;
  }
  // format throws on an invalid date, so such a date gets the general name too.
  if (!accountNumber || !accountLabel || !statementDate || !isValid(statementDate)) {
    return `Moravel_statement.${exportFormat}`;
  }
  const account = mergeStringAndCapitalize(
    removeEverythingExceptAz(sanitizeFileName(accountLabel)),
  );
  const month = format(statementDate, 'yyyy-MM');
  const prefix = type === StatementType.INTERIM ? 'Interim_' : '';
  // A number ending in 5678 and a date in March 2024 make a PDF's name end in -5678_2024-03.pdf.
  return `${prefix}${account}-${accountNumber.slice(-4)}_${month}.${exportFormat}`;
}

/**
 * By year, the newest first. An open account that is no loan also has a statement of this month so far, where
 * that is switched on, and a proof of its balance.
 */
function groupStatements(
  statements: Statement[],
  earlierPlatform: boolean,
  withInterim: boolean,
  accountType?: AccountType,
  accountStatus?: string,
): StatementGroup[] {
  // A missing status counts as open, and capitals or small letters make no difference.
  const isOpen =
    !earlierPlatform &&
    accountType !== AccountType.Loan &&
    accountStatus?.toUpperCase() !== AccountStatus.CLOSED;
  if (!statements.length && !(withInterim && !earlierPlatform)) {
    return [];
  }
  const now = new Date();
  const row = (id: string, text: string, statementDate: string, statementType?: StatementType) =>
    ({ id, text, iconRight: 'external-link', data: { statementDate, statementType } }) as const;

  const years = new Map<string, StatementOption[]>();
  const add = (date: Date, option: StatementOption) => {
    const year = format(date, 'yyyy');
    years.set(year, [...(years.get(year) ?? []), option]);
  };
  // Added before the monthly rows, so it leads those of the current year.
  if (isOpen && withInterim) {
    const text = `${format(now, 'MMMM')} (Interim)`;
    add(now, row('interim', text, now.toISOString(), StatementType.INTERIM));
  }
  // toSorted copies, so the caller's array keeps its order. Rows are appended, so this order is
  // also the one within a year.
  for (const { statementId, statementDate } of statements.toSorted((a, b) =>
    dateHelpers.compareISODates(a.statementDate, b.statementDate),
  )) {
    const date = parseISO(statementDate);
    add(date, row(statementId, format(date, 'MMMM'), statementDate));
  }
  // The map keeps the order in which years were first added, hence the sort by number, 2025 before
  // 2024.
  const groups = [...years]
    .map(([heading, options]) => ({ heading, options }))
    .sort((a, b) => Number(b.heading) - Number(a.heading));
  const proof = row(
    'proofOfBalance',
    'Proof of balance',
    now.toISOString(),
    StatementType.PROOF_OF_BALANCE,
  );
  return isOpen ? [{ heading: '', options: [proof] }, ...groups] : groups;
}

export const statementHelpers = { getStatementName, groupStatements };
