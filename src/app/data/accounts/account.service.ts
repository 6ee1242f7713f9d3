import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { catchError, map, mergeMap, Observable, of, throwError } from 'rxjs';
import type { AccountListReply, AccountLists } from './account';
import { AccountListQuery, AccountsApiService } from './accounts-api.service';
import { accountHelpers } from './account-helpers';
import { AccountsType } from './accounts';
import { AccountsActions } from './accounts.actions';

/** The accounts as the app lists them. Closed ones go to the store by themselves. */
@Service()
export class AccountService {
  private readonly store = inject(Store);
  private readonly accountService = inject(AccountsApiService);

  getAccounts(query: AccountListQuery): Observable<AccountLists> {
    return this.accountService.getAccounts(query).pipe(map((reply) => this.toOpenAccounts(reply)));
  }

  getAccountsSummary(): Observable<AccountLists> {
    return this.accountService
      .getAccountsSummary()
      .pipe(map((reply) => this.toOpenAccounts(reply)));
  }

  /**
   * A change has failed only if the list of accounts does not show its work: its answer can get lost, and then the
   * next try is refused because the first was carried out. An empty list tells nothing.
   */
  orFindDone(
    change: Observable<unknown>,
    isDone: (lists: AccountLists) => boolean,
    type: AccountsType = AccountsType.internal,
  ): Observable<unknown> {
    return change.pipe(
      catchError((failed: unknown) =>
        this.getAccounts({ refresh: true, type }).pipe(
          map(
            (lists) =>
              lists.internalAccounts.length + lists.externalAccounts.length > 0 && isDone(lists),
          ),
          catchError(() => of(false)),
          mergeMap((done) => (done ? of(null) : throwError(() => failed))),
        ),
      ),
    );
  }

  private toOpenAccounts(reply: AccountListReply): AccountLists {
    const { closedAccounts, formattedNonClosedAccounts } = accountHelpers.separateClosedAccounts(
      accountHelpers.mapAccounts(reply),
    );
    this.store.dispatch(AccountsActions.setClosedInternalAccounts({ payload: closedAccounts }));
    return formattedNonClosedAccounts;
  }
}
