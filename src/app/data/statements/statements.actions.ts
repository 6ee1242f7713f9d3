import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { InterestYears, Statement, StatementOfAccount, StatementRequest } from './statement';

const account = props<{ accountId: string }>;
const statements = props<{ statements: Statement[] }>;
const failure = props<{ error: string }>;
/** What went wrong with a file: a failed call, or a text of the file service. */
const fileFailure = props<{ error: unknown }>;

export const statementActions = createActionGroup({
  source: 'Accounts',
  events: {
    GetAccountStatements: account(),
    GetAccountStatementsSuccess: statements(),
    GetAccountStatementsError: failure(),
    // Of the earlier platform
    GetAccountStatementsMoravel1: account(),
    GetAccountStatementsMoravel1Success: statements(),
    GetAccountStatementsMoravel1Error: failure(),

    GetAccountStatement: props<{ payload: StatementRequest }>(),
    GetAccountStatementSuccess: props<{ payload: unknown }>(),
    GetAccountStatementError: fileFailure(),

    /** The months are "yyyy-MM" texts. */
    getMultipleAccountStatements: props<{ accountIds: string[]; dates: string[] }>(),
    GetBulkAccountStatements: props<{ accountIds: string[]; statements: StatementOfAccount[] }>(),
    /** `statements` names their folder, `missing` counts those that could not be saved. */
    GetBulkAccountStatementsSuccess: props<{ statements: string; missing: number }>(),
    getMultipleAccountStatementsError: failure(),

    GetStatementInterestFinancialYears: emptyProps(),
    GetStatementInterestFinancialYearsSuccess: props<{ payload: InterestYears }>(),
    GetStatementInterestFinancialYearsError: failure(),
    GetInterestStatementByYear: props<{ year: number }>(),
    GetInterestStatementByYearSuccess: props<{ payload: unknown }>(),
    GetInterestStatementByYearError: fileFailure(),
  },
});
