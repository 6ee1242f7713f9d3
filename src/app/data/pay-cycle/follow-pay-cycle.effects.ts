import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { concatMap, EMPTY, merge, mergeMap, of } from 'rxjs';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { selectAppPreferences } from '../customer/customer-preferences.selectors';
import { injectPreferencesSettled } from '../customer/preferences-settled';
import { InsightsActions } from '../insights/insights.actions';
import { syncPreferencesWithPayCycle } from '../insights/pay-day';
import { SpendingFootprintActions } from '../merchants/spending-footprint.slice';

const inOutPeriods = 12;

/** The views of income and spending can follow the paydays: a changed pay cycle changes their periods. */
@Service()
export class FollowPayCycleEffects {
  private readonly actions$ = inject(Actions);
  private readonly settled$ = injectPreferencesSettled();
  private readonly preferences = inject(Store).selectSignal(selectAppPreferences);

  readonly syncPreferences$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CustomerPreferencesActions.syncAppFeatureFrequencyWithPayCycle),
      concatMap(({ payload }) => {
        const before = this.preferences();
        const { inOut, spendingFootprint } = syncPreferencesWithPayCycle(payload, before);
        const loads = [
          ...(inOut === before.inOut ? [] : [InsightsActions.getInOut(inOutPeriods)]),
          ...(spendingFootprint === before.spendingFootprint
            ? []
            : [SpendingFootprintActions.getSpendingFootprint()]),
        ];
        if (loads.length === 0) {
          return EMPTY;
        }
        // The figures are asked for when the new periods are in the store.
        const changed$ = this.settled$.pipe(mergeMap(() => loads));
        const change = CustomerPreferencesActions.setPartialAppPreferences({
          payload: { inOut, spendingFootprint },
        });
        return merge(changed$, of(change));
      }),
    ),
  );
}
