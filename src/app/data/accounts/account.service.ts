import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { firstValueFrom, map, Observable, race, timer } from 'rxjs';
import type { AccountListReply, AccountLists } from './account';
import { AccountListQuery, AccountsApiService } from './accounts-api.service';
import { accountHelpers } from './account-helpers';
import { AccountsType } from './accounts';
import { AccountsActions } from './accounts.actions';

/** Milliseconds. */
const listPatience = 5000;

/** The accounts as the app lists them. Closed ones go to the store by themselves. */
@Service()
export class AccountService {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly accountService = inject(AccountsApiService);

  getAccounts(query: AccountListQuery): Observable<AccountLists> {
    return this.accountService.getAccounts(query).pipe(map((reply) => this.toOpenAccounts(reply)));
  }

  getAccountsSummary(): Observable<AccountLists> {
    return this.accountService
      .getAccountsSummary()
      .pipe(map((reply) => this.toOpenAccounts(reply)));
  }

  /** For `orAsk`: the accounts as the bank has them now. An empty list tells nothing. */
  getHeldAccounts(type: AccountsType = AccountsType.internal): Observable<AccountLists> {
    return this.getAccounts({ refresh: true, type }).pipe(
      map((lists) => {
        if (lists.internalAccounts.length + lists.externalAccounts.length === 0) {
          throw new Error('No accounts.');
        }
        return lists;
      }),
    );
  }

  /** For after a change that has the list of own accounts loaded anew. What is done is told, also while that hangs. */
  listReloaded(): Promise<unknown> {
    const { getInternalAccountsSuccess, getInternalAccountsError } = AccountsActions;
    const reloaded$ = this.actions$.pipe(
      ofType(getInternalAccountsSuccess, getInternalAccountsError),
    );
    return firstValueFrom(race(reloaded$, timer(listPatience)));
  }

  private toOpenAccounts(reply: AccountListReply): AccountLists {
    const { closedAccounts, formattedNonClosedAccounts } = accountHelpers.separateClosedAccounts(
      accountHelpers.mapAccounts(reply),
    );
    this.store.dispatch(AccountsActions.setClosedInternalAccounts({ payload: closedAccounts }));
    return formattedNonClosedAccounts;
  }
}
