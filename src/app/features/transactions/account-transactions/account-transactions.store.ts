import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { patchState, signalStore, withHooks, withState } from '@ngrx/signals';
import { Actions, ofType } from '@ngrx/effects';
import { map, switchMap, take } from 'rxjs';
import { withReset } from '../../../core/store/with-reset';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import {
  LoadedTransactions,
  withFirstPage,
  withNextPage,
} from '../transaction-list/loaded-transactions';

interface AccountTransactionsState {
  /** By account id. */
  loaded: Record<string, LoadedTransactions>;
}

/**
 * The transactions that the customer has seen since the log-in, so that an account which is opened again
 * shows them at once. It puts the pages together that arrive in the accounts slice.
 */
export const AccountTransactionsStore = signalStore(
  { providedIn: 'root' },
  withState<AccountTransactionsState>({ loaded: {} }),
  withReset(),
  withHooks((store, actions$ = inject(Actions)) => {
    // The newest request is the one that is answered.
    const answers$ = actions$.pipe(
      ofType(
        AccountsActions.getTransactions,
        AccountsActions.refreshTransactions,
        AccountsActions.appendTransactions,
      ),
      switchMap(({ payload: request }) =>
        actions$.pipe(
          ofType(AccountsActions.getTransactionsSuccess),
          take(1),
          map(({ payload: page }) => ({ request, page })),
        ),
      ),
      takeUntilDestroyed(),
    );
    return {
      onInit: () =>
        void answers$.subscribe(({ request: { accountId, options }, page }) =>
          patchState(store, ({ loaded }) => {
            const known = loaded[accountId];
            const transactions =
              known && options.pageId ? withNextPage(known, page) : withFirstPage(known, page);
            return { loaded: { ...loaded, [accountId]: transactions } };
          }),
        ),
    };
  }),
);
