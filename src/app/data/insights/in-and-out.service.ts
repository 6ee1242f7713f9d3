/*
 * Saves a partial change of the "In & Out" preferences and waits until it has been synced or has
 * failed. The promise resolves in both cases, so a caller can't tell from it whether the change
 * was kept.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../core/errors/default-texts';
import { DialogService } from '../../core/overlays/dialog.service';
import { WhereaboutsService } from '../../core/routing/whereabouts.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { ClientStorageKey } from '../../core/storage/client-storage-key';
import { injectOutcome } from '../../core/store/outcome';
import type { AppPreferences } from '../customer/customer-preferences';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';

/** Changes the accounts or periods of "In & Out"; its figures follow (`loadPeriods`). */
@Service()
export class InAndOutService {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly outcomeOf = injectOutcome();

  async setNewPreferences(inOut: Partial<AppPreferences['inOut']>): Promise<void> {
    // Noted before the wait; afterwards it would describe the place to which the customer has
    // since moved.
    const isStillHere = this.whereabouts.note();
    // The stored start day goes at once, whether or not the saving succeeds.
    this.store.dispatch(
      ClientStorageActions.deleteClientStorageItems({
        payload: [ClientStorageKey.insightsInAndOutStartDay],
      }),
    );
    const { type } = await this.outcomeOf(
      CustomerPreferencesActions.setPartialAppPreferences({ payload: { inOut } }),
      CustomerPreferencesActions.syncCustomerPreferencesSuccess,
      CustomerPreferencesActions.syncCustomerPreferencesError,
    );
    // The error is shown only to a customer who has not moved on. The dialog is not awaited, so
    // the method ends while it is open.
    if (type === CustomerPreferencesActions.syncCustomerPreferencesError.type && isStillHere()) {
      void this.dialogService.show(DefaultErrorDialog);
    }
  }
}
