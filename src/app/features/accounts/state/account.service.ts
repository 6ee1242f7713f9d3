/*
 * Fetches accounts, splits off the closed ones and hands callers the rest, and opens the sheet for
 * an account's numbers. Both fetches run their reply through toOpenAccounts, which also dispatches
 * the closed accounts, so the store is updated only when a caller subscribes and a reply arrives.
 */
import { inject, Injector, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { map, Observable } from 'rxjs';
import type { Account, AccountListReply, AccountLists } from '../../../core/api/accounts/account';
import {
  AccountListQuery,
  AccountsApiService,
} from '../../../core/api/accounts/accounts-api.service';
import { accountHelpers } from '../../../core/helpers/account-helpers';
import { AccountsActions } from './accounts.actions';

/** The accounts as the app lists them. Closed ones go to the store by themselves. */
@Service()
export class AccountService {
  private readonly store = inject(Store);
  private readonly accountService = inject(AccountsApiService);
  /**
   * Kept for copyAccountDetails, which looks up a service whose class it gets only from a dynamic
   * import.
   */
  private readonly injector = inject(Injector);

  getAccounts(query: AccountListQuery): Observable<AccountLists> {
    return this.accountService.getAccounts(query).pipe(map((reply) => this.toOpenAccounts(reply)));
  }

  getAccountsSummary(): Observable<AccountLists> {
    return this.accountService
      .getAccountsSummary()
      .pipe(map((reply) => this.toOpenAccounts(reply)));
  }

  /** Opens the sheet that shares the account's numbers. An account without them has none. */
  async copyAccountDetails(account?: Partial<Account> | null): Promise<HTMLIonModalElement | null> {
    // Both are needed: a bsb without a number also ends in null, before anything is imported.
    if (!account?.bsb || !account.number) {
      return null;
    }
    const { ActionSheetV2Service } =
      await import('../../../design-system/foundation/action-sheet/action-sheet-v2.service');
    const { AccountDetailsSharePage } = await import('../share-details/account-details-share.page');
    // inject() would fail here, since the injection context is gone after an await; the stored
    // injector still works.
    return this.injector.get(ActionSheetV2Service).create({
      actionSheetId: 'account-details-share',
      page: AccountDetailsSharePage,
      account,
    });
  }

  private toOpenAccounts(reply: AccountListReply): AccountLists {
    const { closedAccounts, formattedNonClosedAccounts } = accountHelpers.separateClosedAccounts(
      accountHelpers.mapAccounts(reply),
    );
    // Unconditional, so a reply without closed accounts dispatches too.
    this.store.dispatch(AccountsActions.setClosedInternalAccounts({ payload: closedAccounts }));
    return formattedNonClosedAccounts;
  }
}
