/*
 * Fetches, searches and exports transactions over HTTP and shapes the replies for display. A page
 * of an account needs the customer id first and comes back grouped by day; search results and
 * single transactions go through formatTransaction and stay ungrouped. Loading into the store only
 * dispatches an action, while the other public methods return observables to the caller. Search
 * and export share withoutNarration, so both leave out the same type.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { map, Observable, switchMap } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { takesLong } from '../../core/api/http-request.interceptor';
import { dateHelpers } from '../../core/helpers/date-helpers';
import type {
  AccountTransactionsReply,
  AccountTransactionsResult,
  GetTransactionsOptions,
  Transaction,
  TransactionExportRequest,
  TransactionSearchRequest,
  TransactionSearchResponse,
} from './transaction';
import type { Account } from '../accounts/account';
import { transactionHelpers } from './transaction-helpers';
import { ExcludedTransactionType } from './transactions';
import { AccountsActions } from '../accounts/accounts.actions';
import { CustomerIdService } from '../customer/customer-id.service';
import { formatGetAccountTransactions, formatTransaction } from './format-transactions';

/** How many transactions of an account are asked for at a time. */
export const transactionsPageSize = 50;

/** Rows of a file. */
const longestExport = 10_000;

/** Transactions as the app shows them: with their icons and, for one account, by day. */
@Service()
export class MbAccountTransactionsService {
  private readonly api = inject(ApiClient);
  private readonly store = inject(Store);
  private readonly customerIdService = inject(CustomerIdService);

  /** Starts loading an account's transactions; they arrive in the accounts slice. */
  dispatchGetAccountTransactions(
    { bankId, id }: Pick<Account, 'bankId' | 'id'>,
    pageId = '',
  ): void {
    // The payload carries accountId, bankId and options, the same three things that
    // getAccountTransactions takes.
    const payload = transactionHelpers.formatGetTransactionPayload(
      bankId,
      id,
      transactionsPageSize,
      pageId,
    );
    this.store.dispatch(AccountsActions.getTransactions({ payload }));
  }

  getAccountTransactions(
    accountId: string,
    bankId: number,
    { limit, pageId, query }: GetTransactionsOptions,
  ): Observable<AccountTransactionsResult> {
    // switchMap drops a request still under way if another customer id arrives, so a late reply
    // for the former id is not passed on.
    return this.customerIdService.getCustomerId().pipe(
      switchMap((customerId) =>
        this.api.get<AccountTransactionsReply>(
          `accounts/${accountId}/bank/${bankId}/transactions`,
          { limit, pageId, query, customerId },
        ),
      ),
      map(formatGetAccountTransactions),
    );
  }

  /** Information rows never come back from a search. */
  searchTransactions(request: TransactionSearchRequest): Observable<TransactionSearchResponse> {
    // A reply without a list gives an empty one. The mapping builds a new array, so the in-place
    // sort leaves the reply's own list alone.
    return this.api
      .post<TransactionSearchResponse>('accounts/transactions/search', withoutNarration(request))
      .pipe(
        map((reply) => ({
          ...reply,
          transactions: (reply.transactions ?? [])
            .map(formatTransaction)
            .sort((a, b) => dateHelpers.compareISODates(a.completed, b.completed)),
        })),
      );
  }

  /** The file in Base64. */
  getSearchTransactionsExport(request: TransactionExportRequest): Observable<string> {
    // The limit comes after the spread and so replaces one that the request may carry.
    const query = { ...withoutNarration(request), limit: longestExport };
    return this.api.post<string>('accounts/transactions/export', query, takesLong);
  }

  getTransactionDetails(accountId: string, transactionId: string): Observable<Transaction> {
    return this.api
      .get<Transaction>(`accounts/${accountId}/transactions/${transactionId}`)
      .pipe(map(formatTransaction));
  }
}

function withoutNarration<T extends Pick<TransactionSearchRequest, 'excludeTransactionType'>>(
  request: T,
): T {
  // An absent list gives an empty set, and a type that is already excluded is not listed twice.
  // The caller's request stays as it was.
  const excluded = new Set(request.excludeTransactionType);
  excluded.add(ExcludedTransactionType.miscellaneousNarration);
  return { ...request, excludeTransactionType: [...excluded] };
}
