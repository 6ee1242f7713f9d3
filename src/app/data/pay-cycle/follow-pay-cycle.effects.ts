/*
 * On a request to sync, loads the customer's preferences anew, runs them through
 * syncPreferencesWithPayCycle together with the given pay cycle, and saves the two affected parts
 * when the result differs.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { mergeMap } from 'rxjs';
import { injectOutcome } from '../../core/store/outcome';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { selectAppPreferences } from '../customer/customer-preferences.selectors';
import { syncPreferencesWithPayCycle } from '../insights/pay-day';

/** The views of income and spending can follow the paydays: a changed pay cycle changes their periods. */
@Service()
export class FollowPayCycleEffects {
  private readonly actions$ = inject(Actions);
  private readonly outcomeOf = injectOutcome();
  private readonly preferences = inject(Store).selectSignal(selectAppPreferences);

  readonly syncPreferences$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CustomerPreferencesActions.syncAppFeatureFrequencyWithPayCycle),
      mergeMap(async ({ payload }) => {
        // Another device may have chosen since that they follow.
        await this.outcomeOf(
          CustomerPreferencesActions.getCustomerPreferences({ forceGet: true }),
          CustomerPreferencesActions.getCustomerPreferencesSuccess,
          CustomerPreferencesActions.getCustomerPreferencesError,
        );
        // A load that fails also ends the wait, so the sync then goes on with the preferences that
        // the store already has.
        const before = this.preferences();
        const after = syncPreferencesWithPayCycle(payload, before);
        const { inOut, spendingFootprint } = after;
        // Compared by identity: the same object back means that there is nothing to save, and the
        // empty array makes the mergeMap below emit no action.
        return after === before
          ? []
          : [
              CustomerPreferencesActions.setPartialAppPreferences({
                payload: { inOut, spendingFootprint },
              }),
            ];
      }),
      mergeMap((saves) => saves),
    ),
  );
}
