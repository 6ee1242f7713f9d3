/*
 * Declares the NgRx actions for searching transactions and for exporting what a search finds. Each
 * operation has a request, a success and an error event, and the searches also have a reset and a
 * separate set for appending further pages. The reducer for search state listens to these to track
 * progress and store results.
 */
import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type {
  AccountTransactionsResult,
  GetTransactionsPayload,
  TransactionDayGroup,
  TransactionExportRequest,
  TransactionSearchRequest,
  TransactionSearchResponse,
} from './transaction';

/** The device's time zone when it names none. */
export type TransactionSearch = Omit<TransactionSearchRequest, 'timezone'> &
  Partial<Pick<TransactionSearchRequest, 'timezone'>>;

/**
 * Takes only two fields from the export request, so the time zone stays optional here although the
 * request itself requires it.
 */
export type TransactionExport = TransactionSearch &
  Pick<TransactionExportRequest, 'exportFormat' | 'fileName'>;

/**
 * These four are uncalled `props` factories; calling one inside the group below gives that event
 * its payload type.
 */
const page = props<{ payload: GetTransactionsPayload }>;
const search = props<{ payload: TransactionSearch }>;
const found = props<{ payload: TransactionSearchResponse }>;
const failure = props<{ error: string }>;

export const transactionSearchActions = createActionGroup({
  source: 'Accounts',
  events: {
    // In one account
    SearchAccountTransactions: page(),
    SearchAccountTransactionsSuccess: props<{
      /**
       * Pending refunds, the remaining field of the result, are not carried by a search.
       */
      payload: Pick<AccountTransactionsResult, 'transactions' | 'nextPageId'>;
    }>(),
    SearchAccountTransactionsError: failure(),
    SearchAccountTransactionsReset: emptyProps(),
    AppendSearchAccountTransactions: page(),
    /** Carries the earlier pages too. */
    AppendSearchAccountTransactionsSuccess: props<{
      transactions: TransactionDayGroup[];
      nextPageId?: string;
    }>(),
    AppendSearchAccountTransactionsError: failure(),

    // In several accounts
    SearchAccountsTransactions: search(),
    SearchAccountsTransactionsSuccess: found(),
    SearchAccountsTransactionsError: failure(),
    SearchAccountsTransactionsReset: emptyProps(),
    AppendSearchAccountsTransactions: search(),
    AppendSearchAccountsTransactionsSuccess: found(),
    AppendSearchAccountsTransactionsError: failure(),

    /** What a search in several accounts finds, as a file. */
    GetSearchTransactionsExport: props<{ payload: TransactionExport }>(),
    GetSearchTransactionsExportSuccess: emptyProps(),
    GetSearchTransactionsExportError: failure(),
  },
});
