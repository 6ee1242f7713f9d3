/*
 * Fetches an account's statements behind the loading page and then moves on to the statements
 * page. One or two requests run side by side, depending on the selected account, and the step
 * counts as failed when none of them succeeds. A failure leads back and shows the default error.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorMessage } from '../../core/errors/default-texts';
import { DialogService } from '../../core/overlays/dialog.service';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { injectSuccess } from '../../core/store/outcome';
import { AccountsActions } from '../../data/accounts/accounts.actions';
import { isSelectedAccountMoravel1 } from '../../data/accounts/accounts.selectors';

@Service()
export class OpenStatementsService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly successOf = injectSuccess();
  /**
   * Looks at the selected account, not at the id given to open(), so callers must select that
   * account first.
   */
  private readonly isEarlier = this.store.selectSignal(isSelectedAccountMoravel1);

  /** Loads the statements of the selected account, then shows them. Only then `loaded` is called. */
  open(accountId: string, loaded?: () => void): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Crunching numbers...',
      load: () => this.load(accountId),
      loadedAction: () => {
        // Runs before the navigation, so whatever the caller does here is done by the time the
        // statements page opens.
        loaded?.();
        return this.routingService.navigateForward(PageKey.AccountStatementsPage);
      },
      errorAction: () => this.explain(),
    });
  }

  /** Accounts from the earlier platform have two lists: one of them is enough to show. */
  private async load(accountId: string): Promise<void> {
    const lists: Promise<unknown>[] = [
      this.successOf(
        AccountsActions.getAccountStatements({ accountId }),
        AccountsActions.getAccountStatementsSuccess,
        AccountsActions.getAccountStatementsError,
      ),
    ];
    if (this.isEarlier()) {
      lists.push(
        this.successOf(
          AccountsActions.getAccountStatementsMoravel1({ accountId }),
          AccountsActions.getAccountStatementsMoravel1Success,
          AccountsActions.getAccountStatementsMoravel1Error,
        ),
      );
    }
    // Waits for both lists even if one fails early, where Promise.all would reject at the first
    // failure.
    const results = await Promise.allSettled(lists);
    if (results.every(({ status }) => status === 'rejected')) {
      // This promise has already been rejected, so awaiting it throws its error and sends the
      // loading page to errorAction.
      await lists[0];
    }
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
