/*
 * Saves a new period for the spending footprint and tells the customer if that fails. It first
 * deletes the start day kept on the device, then tracks the choice, and then sends the preference
 * and waits for the sync to succeed or fail. The promise also resolves after a failed sync, so
 * callers don't learn of it from here.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../core/errors/default-texts';
import { DialogService } from '../../core/overlays/dialog.service';
import { WhereaboutsService } from '../../core/routing/whereabouts.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { ClientStorageKey } from '../../core/storage/client-storage-key';
import { injectOutcome } from '../../core/store/outcome';
import { AnalyticsEventType } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import type { PeriodPreferences } from '../customer/customer-preferences';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { payCycleLabel } from '../customer/preference-values';

/** Changes the period of the spending footprint; its figures follow (`loadPeriods`). */
@Service()
export class SpendingFootprintFacade {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly trackingService = inject(TrackingService);
  private readonly outcomeOf = injectOutcome();

  async setSpendingFootprintNewPreferences(spendingFootprint: PeriodPreferences): Promise<void> {
    // Must be noted before the wait, as it is the starting point for the check afterwards.
    const isStillHere = this.whereabouts.note();
    this.store.dispatch(
      ClientStorageActions.deleteClientStorageItems({
        payload: [ClientStorageKey.insightsSpendingFootprintStartDay],
      }),
    );
    // A pay cycle is tracked under its own label in place of the frequency.
    this.trackingService.trackAnonymousEventV2(AnalyticsEventType.SelectOption, {
      moravel_name: 'Spending footprint frequency preference',
      moravel_value: spendingFootprint.frequencyPreferenceIsPayCycle
        ? payCycleLabel
        : spendingFootprint.frequency,
    });
    const { type } = await this.outcomeOf(
      CustomerPreferencesActions.setPartialAppPreferences({ payload: { spendingFootprint } }),
      CustomerPreferencesActions.syncCustomerPreferencesSuccess,
      CustomerPreferencesActions.syncCustomerPreferencesError,
    );
    // No dialog appears once the customer has moved elsewhere. It isn't awaited, so the promise
    // doesn't wait for it to be closed.
    if (type === CustomerPreferencesActions.syncCustomerPreferencesError.type && isStillHere()) {
      void this.dialogService.show(DefaultErrorDialog);
    }
  }
}
