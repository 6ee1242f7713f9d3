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
import { MerchantsActions } from './merchants.slice';
import { SpendingFootprintActions } from './spending-footprint.slice';

/** Changes the period of the spending footprint, and brings the figures of the new one. */
@Service()
export class SpendingFootprintFacade {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly trackingService = inject(TrackingService);
  private readonly carryOut = injectOutcome();

  async setSpendingFootprintNewPreferences(
    spendingFootprint: PeriodPreferences,
    merchantGuid?: string,
  ): Promise<void> {
    const isStillHere = this.whereabouts.note();
    // No old sums under the new heading.
    this.store.dispatch(SpendingFootprintActions.resetSpendingFootprint());
    this.store.dispatch(MerchantsActions.resetMerchants());
    this.store.dispatch(
      ClientStorageActions.deleteClientStorageItems({
        payload: [ClientStorageKey.insightsSpendingFootprintStartDay],
      }),
    );
    this.trackingService.trackAnonymousEventV2(AnalyticsEventType.SelectOption, {
      moravel_name: 'Spending footprint frequency preference',
      moravel_value: spendingFootprint.frequencyPreferenceIsPayCycle
        ? payCycleLabel
        : spendingFootprint.frequency,
    });
    const { type } = await this.carryOut(
      CustomerPreferencesActions.setPartialAppPreferences({ payload: { spendingFootprint } }),
      CustomerPreferencesActions.syncCustomerPreferencesSuccess,
      CustomerPreferencesActions.syncCustomerPreferencesError,
    );
    if (type === CustomerPreferencesActions.syncCustomerPreferencesError.type && isStillHere()) {
      void this.dialogService.show(DefaultErrorDialog);
    }
    this.store.dispatch(SpendingFootprintActions.getSpendingFootprint());
    this.store.dispatch(MerchantsActions.getMerchantsFootprint());
    if (merchantGuid) {
      this.store.dispatch(MerchantsActions.getSelectedMerchant({ payload: { merchantGuid } }));
    }
  }
}
