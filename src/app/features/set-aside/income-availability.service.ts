/*
 * Checks a transaction against the balances in the store before its money is split, and shows an
 * error dialog when they don't suffice.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DialogService } from '../../core/overlays/dialog.service';
import { accountsFeature } from '../../data/accounts/accounts.slice';
import { hasSufficientBalance } from '../../data/set-aside/income-shares';
import type { Transaction } from '../../data/transactions/transaction';

/** Only money that is still where it landed can be split. */
@Service()
export class IncomeAvailabilityService {
  private readonly dialogService = inject(DialogService);
  /**
   * A signal, so each check uses the accounts as the store holds them at that moment.
   */
  private readonly accounts = inject(Store).selectSignal(accountsFeature.selectInternalAccounts);

  /** Tells the customer when it is gone. */
  check(transaction: Transaction): boolean {
    const isThere = hasSufficientBalance(this.accounts(), transaction);
    if (!isThere) {
      // Not awaited: the caller gets its answer while the dialog is still open.
      void this.dialogService.show({
        type: 'error',
        title: 'Looks like those funds are no longer available',
        message:
          "It looks like some or all the money you're trying to split has been moved or spent. Try to split your income on payday when it lands in your account.",
        buttons: [{ text: 'OK, got it', role: 'cancel' }],
      });
    }
    return isThere;
  }
}
