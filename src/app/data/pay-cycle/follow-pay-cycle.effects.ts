import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { concatMap, EMPTY, map, merge, of, take } from 'rxjs';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { selectAppPreferences } from '../customer/customer-preferences.selectors';
import { syncPreferencesWithPayCycle } from '../insights/pay-day';

/** The views of income and spending can follow the paydays: a changed pay cycle changes their periods. */
@Service()
export class FollowPayCycleEffects {
  private readonly actions$ = inject(Actions);
  private readonly preferences = inject(Store).selectSignal(selectAppPreferences);

  readonly syncPreferences$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CustomerPreferencesActions.syncAppFeatureFrequencyWithPayCycle),
      concatMap(({ payload }) => {
        const before = this.preferences();
        const { inOut, spendingFootprint } = syncPreferencesWithPayCycle(payload, before);
        if (inOut === before.inOut && spendingFootprint === before.spendingFootprint) {
          return EMPTY;
        }
        // The figures are asked for when the new periods are in the store.
        const changed$ = this.actions$.pipe(
          ofType(
            CustomerPreferencesActions.setCustomerPreferences,
            CustomerPreferencesActions.syncCustomerPreferencesError,
          ),
          take(1),
          map(() => CustomerPreferencesActions.syncInOutAndSpendingFootprintWithPayCycle()),
        );
        const change = CustomerPreferencesActions.setPartialAppPreferences({
          payload: { inOut, spendingFootprint },
        });
        return merge(changed$, of(change));
      }),
    ),
  );
}
