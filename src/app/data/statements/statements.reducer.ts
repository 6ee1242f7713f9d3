/*
 * Holds the state of six kinds of statement request: two account lists, one statement file, a bulk
 * download, the financial years with interest and one year's interest statement. Each kind has a
 * start, a success and an error action, and each case copies the state and lays over it the flags
 * that its `operation` gives for that phase. Data fields are set beside those flags, so one kind
 * of request leaves the fields of the others as they were.
 */
import { createReducer, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import type { InterestYears, Statement } from './statement';
import { statementActions } from './statements.actions';

/**
 * Names the state fields that hold the progress of this request. The cases below spread `idle`,
 * `running`, `succeeded` or `failed(error)` from it, so a field renamed here must be renamed in
 * the selectors that read it too.
 */
const list = operation(
  { loading: 'statementsLoading', done: 'statementsLoaded', error: 'statementsError' },
  null,
);
const earlierList = operation(
  {
    loading: 'statementsMoravel1Loading',
    done: 'statementsMoravel1Loaded',
    error: 'statementsMoravel1Error',
  },
  null,
);
const bulk = operation(
  { loading: 'bulkStatementsLoading', done: 'bulkStatementsLoaded', error: 'bulkStatementsError' },
  null,
);
const years = operation(
  {
    loading: 'statementInterestFinancialYearsLoading',
    done: 'statementInterestFinancialYearsLoaded',
    error: 'statementInterestFinancialYearsError',
  },
  null,
);
/**
 * No error field is named here, nor for `yearFile`. Their error cases therefore go back to `idle`
 * and write the failure to a field of their own, which the next start sets to null again.
 */
const file = operation({ loading: 'statementLoading', done: 'statementLoaded' });
const yearFile = operation({
  loading: 'interestStatementByYearLoading',
  done: 'interestStatementByYearLoaded',
});

/**
 * The casts matter because the state type is derived from this object: without them an empty array
 * or a null would not describe the values that arrive later. The `idle` spreads supply the
 * starting flags, so each operation has to be spread here for its fields to exist in the type.
 */
export const statementsState = {
  statements: [] as Statement[],
  ...list.idle,
  statementsMoravel1: [] as Statement[],
  ...earlierList.idle,
  statement: null as unknown,
  ...file.idle,
  /** The failure itself, as that of the interest statement. */
  statementError: null as unknown,
  ...bulk.idle,
  bulkStatementsMissing: 0,
  statementInterestFinancialYears: null as InterestYears | null,
  ...years.idle,
  interestStatementByYear: '' as unknown,
  ...yearFile.idle,
  interestStatementByYearError: null as unknown,
};
type StatementsState = typeof statementsState;

/**
 * Within a case the order counts: `statementsLoaded: true` has to follow `list.failed(error)`, as
 * the later property wins. What happens to old data differs by kind. The two lists are emptied at
 * the start and on failure, the years stay during a new request and become null on failure, and
 * `bulkStatementsMissing` changes only on success, so after a failed download it still holds the
 * count of an earlier one.
 */
export const statementsReducer = createReducer(
  statementsState,

  // A failed list counts as loaded: the page shows what went wrong in its place.
  on(statementActions.getAccountStatements, (state): StatementsState => ({
    ...state,
    ...list.running,
    statements: [],
  })),
  on(statementActions.getAccountStatementsSuccess, (state, { statements }): StatementsState => ({
    ...state,
    ...list.succeeded,
    statements,
  })),
  on(statementActions.getAccountStatementsError, (state, { error }): StatementsState => ({
    ...state,
    ...list.failed(error),
    statementsLoaded: true,
    statements: [],
  })),
  on(statementActions.getAccountStatementsMoravel1, (state): StatementsState => ({
    ...state,
    ...earlierList.running,
    statementsMoravel1: [],
  })),
  on(
    statementActions.getAccountStatementsMoravel1Success,
    (state, { statements }): StatementsState => ({
      ...state,
      ...earlierList.succeeded,
      statementsMoravel1: statements,
    }),
  ),
  on(statementActions.getAccountStatementsMoravel1Error, (state, { error }): StatementsState => ({
    ...state,
    ...earlierList.failed(error),
    statementsMoravel1Loaded: true,
    statementsMoravel1: [],
  })),

  on(statementActions.getAccountStatement, (state): StatementsState => ({
    ...state,
    ...file.running,
    statement: null,
    statementError: null,
  })),
  on(statementActions.getAccountStatementSuccess, (state, { payload }): StatementsState => ({
    ...state,
    ...file.succeeded,
    statement: payload,
  })),
  on(statementActions.getAccountStatementError, (state, { error }): StatementsState => ({
    ...state,
    ...file.idle,
    statementError: error,
  })),

  on(statementActions.getMultipleAccountStatements, (state): StatementsState => ({
    ...state,
    ...bulk.running,
  })),
  on(statementActions.getBulkAccountStatementsSuccess, (state, { missing }): StatementsState => ({
    ...state,
    ...bulk.succeeded,
    bulkStatementsMissing: missing,
  })),
  on(statementActions.getMultipleAccountStatementsError, (state, { error }): StatementsState => ({
    ...state,
    ...bulk.failed(error),
  })),

  on(statementActions.getStatementInterestFinancialYears, (state): StatementsState => ({
    ...state,
    ...years.running,
  })),
  on(
    statementActions.getStatementInterestFinancialYearsSuccess,
    (state, { payload }): StatementsState => ({
      ...state,
      ...years.succeeded,
      statementInterestFinancialYears: payload,
    }),
  ),
  on(
    statementActions.getStatementInterestFinancialYearsError,
    (state, { error }): StatementsState => ({
      ...state,
      ...years.failed(error),
      statementInterestFinancialYears: null,
    }),
  ),
  on(statementActions.getInterestStatementByYear, (state): StatementsState => ({
    ...state,
    ...yearFile.running,
    interestStatementByYear: null,
    interestStatementByYearError: null,
  })),
  on(statementActions.getInterestStatementByYearSuccess, (state, { payload }): StatementsState => ({
    ...state,
    ...yearFile.succeeded,
    interestStatementByYear: payload,
  })),
  on(statementActions.getInterestStatementByYearError, (state, { error }): StatementsState => ({
    ...state,
    ...yearFile.idle,
    interestStatementByYearError: error,
  })),
);
