import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { mergeMap } from 'rxjs';
import { injectOutcome } from '../../core/store/outcome';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { selectAppPreferences } from '../customer/customer-preferences.selectors';
import { InsightsActions } from '../insights/insights.actions';
import { syncPreferencesWithPayCycle } from '../insights/pay-day';
import { SpendingFootprintActions } from '../merchants/spending-footprint.slice';

const inOutPeriods = 12;

/** The views of income and spending can follow the paydays: a changed pay cycle changes their periods. */
@Service()
export class FollowPayCycleEffects {
  private readonly actions$ = inject(Actions);
  private readonly carryOut = injectOutcome();
  private readonly preferences = inject(Store).selectSignal(selectAppPreferences);

  readonly syncPreferences$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CustomerPreferencesActions.syncAppFeatureFrequencyWithPayCycle),
      mergeMap(async ({ payload }) => {
        // Another device may have chosen since that they follow.
        await this.carryOut(
          CustomerPreferencesActions.getCustomerPreferences({ forceGet: true }),
          CustomerPreferencesActions.getCustomerPreferencesSuccess,
          CustomerPreferencesActions.getCustomerPreferencesError,
        );
        const before = this.preferences();
        const { inOut, spendingFootprint } = syncPreferencesWithPayCycle(payload, before);
        const loads = [
          ...(inOut === before.inOut
            ? []
            : [InsightsActions.resetInOut(), InsightsActions.getInOut(inOutPeriods)]),
          ...(spendingFootprint === before.spendingFootprint
            ? []
            : [
                SpendingFootprintActions.resetSpendingFootprint(),
                SpendingFootprintActions.getSpendingFootprint(),
              ]),
        ];
        if (loads.length > 0) {
          // The figures are asked for when the new periods are in the store; no old sums stand under those.
          await this.carryOut(
            CustomerPreferencesActions.setPartialAppPreferences({
              payload: { inOut, spendingFootprint },
            }),
            CustomerPreferencesActions.setCustomerPreferences,
            CustomerPreferencesActions.syncCustomerPreferencesError,
          );
        }
        return loads;
      }),
      mergeMap((loads) => loads),
    ),
  );
}
