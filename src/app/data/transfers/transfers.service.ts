/*
 * Remembers the latest amounts per receiving account, so that they can be suggested again. Reads
 * come straight from local storage, while a new amount goes out as a store action that carries the
 * whole map.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppErrorCode } from '../../core/errors/error-codes';
import { ClientLogErrorsService } from '../../core/errors/client-log-errors.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { LocalStorageService } from '../../core/storage/local-storage.service';
import { contactHelpers } from '../contacts/contact-helpers';

type SuggestedAmounts = Record<string, number[]>;

/** Money between the customer's own accounts. */
@Service()
export class TransfersService {
  private readonly store = inject(Store);
  private readonly localStorageService = inject(LocalStorageService);
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);

  /** What was last transferred into an account, oldest first, at most three amounts. */
  getInternalSuggestedAmounts(accountId: string): number[] {
    return this.read()[accountId] ?? [];
  }

  /** Never fails: the money has moved already. */
  pushInternalSuggestedAmount(accountId: string | undefined, amount: number | undefined): void {
    // A zero amount and an empty id are dropped as well as undefined ones.
    if (!accountId || !amount) {
      return;
    }
    try {
      const known = this.read();
      // Undefined for the first transfer into an account, so the helper has to start a list then.
      const amounts = contactHelpers.createPaymentHistory(amount, known[accountId]);
      // The other accounts are copied along, or the payload would lose them: with { a: [5] }
      // known, a push for b sends both a and b.
      const internalSuggestedAmounts = { ...known, [accountId]: amounts };
      this.store.dispatch(
        ClientStorageActions.setClientStorageItems({ payload: { internalSuggestedAmounts } }),
      );
    } catch (error) {
      this.clientLogErrorsService.reportError({
        code: AppErrorCode.TransferServiceError,
        message: `TransfersService.pushInternalSuggestedAmount() - ${(error as Error).message ?? error}`,
      });
    }
  }

  /**
   * Falls back to an empty map, so that callers can look up an id before anything was stored.
   */
  private read(): SuggestedAmounts {
    return this.localStorageService.getItem<SuggestedAmounts>('internalSuggestedAmounts') ?? {};
  }
}
