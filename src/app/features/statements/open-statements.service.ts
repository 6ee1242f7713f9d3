import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorMessage } from '../../core/errors/default-texts';
import { DialogService } from '../../core/overlays/dialog.service';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { AccountsActions } from '../../data/accounts/accounts.actions';
import { isSelectedAccountMoravel1 } from '../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../data/accounts/accounts.slice';
import {
  selectStatementsAndStatementsMoravel1Error,
  selectStatementsAndStatementsMoravel1Loaded,
  selectStatementsLoadedWithoutError,
  selectStatementsOrStatementsMoravel1Loading,
} from '../../data/statements/statements.selectors';

@Service()
export class OpenStatementsService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly isEarlier = this.store.selectSignal(isSelectedAccountMoravel1);

  /** Loads the statements of the selected account, then shows them. Only then `loaded` is called. */
  open(accountId: string, loaded?: () => void): void {
    const isEarlier = this.isEarlier();
    void this.routingService.navigateToLoading({
      loadingText: 'Crunching numbers...',
      loading$: this.store.select(
        isEarlier
          ? selectStatementsOrStatementsMoravel1Loading
          : accountsFeature.selectStatementsLoading,
      ),
      loaded$: this.store.select(
        isEarlier
          ? selectStatementsAndStatementsMoravel1Loaded
          : selectStatementsLoadedWithoutError,
      ),
      error$: isEarlier
        ? this.store.select(selectStatementsAndStatementsMoravel1Error)
        : this.store.select(accountsFeature.selectStatementsError),
      loadingAction: () => {
        this.store.dispatch(AccountsActions.getAccountStatements({ accountId }));
        if (isEarlier) {
          this.store.dispatch(AccountsActions.getAccountStatementsMoravel1({ accountId }));
        }
      },
      loadedAction: () => {
        loaded?.();
        void this.routingService.navigateForward(PageKey.AccountStatementsPage);
      },
      errorAction: () => void this.explain(),
    });
  }

  private async explain(): Promise<void> {
    await this.routingService.navigateBackward();
    await this.dialogService.show({
      type: 'error',
      message: DefaultErrorMessage,
      buttons: [{ text: 'OK', role: 'cancel' }],
    });
  }
}
