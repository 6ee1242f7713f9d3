import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../core/errors/default-texts';
import { DialogService } from '../../core/overlays/dialog.service';
import { WhereaboutsService } from '../../core/routing/whereabouts.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { ClientStorageKey } from '../../core/storage/client-storage-key';
import { injectOutcome } from '../../core/store/outcome';
import type { AppPreferences } from '../customer/customer-preferences';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { InsightsActions } from './insights.actions';

/** Changes the accounts or periods of "In & Out", and brings the figures. */
@Service()
export class InAndOutService {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly dialogService = inject(DialogService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly carryOut = injectOutcome();

  /** The home page shows the current period alone, unless the page that compares them opens during the change. */
  async setNewPreferences(
    inOut: Partial<AppPreferences['inOut']>,
    dashboard = false,
  ): Promise<void> {
    const isStillHere = this.whereabouts.note();
    // No old sums under the new heading.
    this.store.dispatch(InsightsActions.resetInOut());
    this.store.dispatch(
      ClientStorageActions.deleteClientStorageItems({
        payload: [ClientStorageKey.insightsInAndOutStartDay],
      }),
    );
    let isCompared = !dashboard;
    const others = this.actions$
      .pipe(ofType(InsightsActions.getInOut))
      .subscribe(() => (isCompared = true));
    const { type } = await this.carryOut(
      CustomerPreferencesActions.setPartialAppPreferences({ payload: { inOut } }),
      CustomerPreferencesActions.syncCustomerPreferencesSuccess,
      CustomerPreferencesActions.syncCustomerPreferencesError,
    );
    others.unsubscribe();
    if (type === CustomerPreferencesActions.syncCustomerPreferencesError.type && isStillHere()) {
      void this.dialogService.show(DefaultErrorDialog);
    }
    this.store.dispatch(InsightsActions.getInOut(isCompared ? 12 : 1));
  }
}
