/*
 * Reloads the insights figures whose chosen periods or accounts differ once preferences have
 * arrived. At each of three preference actions the effect notes the current choices, then compares
 * the notes of two successive actions. Only an arrival from the back end leads to a reload; the
 * other two actions merely renew the note that the next arrival is compared with.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { filter, map, mergeMap, pairwise, startWith } from 'rxjs';
import { isSameJson } from '../../core/helpers/with-changes';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import {
  selectInOutPreferences,
  selectSavingsGraphAccounts,
  selectSpendingFootprintPreferences,
} from '../customer/customer-preferences.selectors';
import { MerchantsActions } from '../merchants/merchants.slice';
import {
  selectSpendingFootprintCategories,
  SpendingFootprintActions,
} from '../merchants/spending-footprint.slice';
import { InsightsActions } from './insights.actions';
import { selectInOut, selectSavingAccountDailyBalances } from './insights.selectors';

const inOutPeriods = 12;

/**
 * The phone hears of the periods and accounts that were chosen on another device when it saves something itself. The
 * figures that it shows would then stand under a heading that is not theirs: it asks for others.
 */
@Service()
export class FollowPreferencesEffects {
  /**
   * Fields are set in order, and `createEffect` runs its function at once: `actions$`, `store` and
   * `figures` must stay above the effect.
   */
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  /**
   * The place in this list links a choice to its earlier value, so both notes have to follow the
   * same order. Within `load` the reset comes first, so that the old figures are gone before new
   * ones are requested.
   */
  private readonly figures = [
    {
      choice: this.store.selectSignal(selectInOutPreferences),
      shown: this.store.selectSignal(selectInOut),
      load: [InsightsActions.resetInOut(), InsightsActions.getInOut(inOutPeriods)],
    },
    {
      choice: this.store.selectSignal(selectSpendingFootprintPreferences),
      shown: this.store.selectSignal(selectSpendingFootprintCategories),
      load: [
        SpendingFootprintActions.resetSpendingFootprint(),
        SpendingFootprintActions.getSpendingFootprint(),
        MerchantsActions.getMerchantsFootprint(),
      ],
    },
    {
      choice: this.store.selectSignal(selectSavingsGraphAccounts),
      shown: this.store.selectSignal(selectSavingAccountDailyBalances),
      load: [InsightsActions.resetPeriodicBalances(), InsightsActions.getPeriodicBalances()],
    },
  ];

  /**
   * The store has already reduced an action when it arrives here, so the note holds the choices
   * after it. If the last note had account A and an arrival brings B, the figures are loaded
   * again; if it brings A, nothing happens. `startWith` gives the first action a partner, without
   * which `pairwise` would swallow it. Figures that are not yet shown are skipped, as no heading
   * can be wrong.
   */
  readonly loadOthers$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        CustomerPreferencesActions.getCustomerPreferencesSuccess,
        // What is chosen here brings its figures itself.
        CustomerPreferencesActions.setCustomerPreferences,
        CustomerPreferencesActions.resetCustomerPreferencesState,
      ),
      map(({ type }) => ({ type, choices: this.figures.map(({ choice }) => choice()) })),
      startWith({ type: '', choices: [] }),
      pairwise(),
      filter(
        ([, { type }]) => type === CustomerPreferencesActions.getCustomerPreferencesSuccess.type,
      ),
      mergeMap(([before, now]) =>
        this.figures.flatMap(({ shown, load }, index): Action[] =>
          shown() && !isSameJson(before.choices[index], now.choices[index]) ? load : [],
        ),
      ),
    ),
  );
}
