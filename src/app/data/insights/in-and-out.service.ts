import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../core/errors/default-texts';
import { DialogService } from '../../core/overlays/dialog.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { ClientStorageKey } from '../../core/storage/client-storage-key';
import type { AppPreferences } from '../customer/customer-preferences';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { injectPreferencesSettled } from '../customer/preferences-settled';
import { InsightsActions } from './insights.actions';

/** Changes the accounts or periods of "In & Out", and brings the figures. */
@Service()
export class InAndOutService {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly settled$ = injectPreferencesSettled();

  /** The home page shows the current period alone. */
  setNewPreferences(inOut: Partial<AppPreferences['inOut']>, dashboard = false): void {
    // No old sums under the new heading.
    this.store.dispatch(InsightsActions.resetInOut());
    this.settled$.subscribe(({ type }) => {
      if (type === CustomerPreferencesActions.syncCustomerPreferencesError.type) {
        void this.dialogService.show(DefaultErrorDialog); // the old choice stays
      }
      this.store.dispatch(InsightsActions.getInOut(dashboard ? 1 : 12));
    });
    this.store.dispatch(
      ClientStorageActions.deleteClientStorageItems({
        payload: [ClientStorageKey.insightsInAndOutStartDay],
      }),
    );
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({ payload: { inOut } }),
    );
  }
}
