import { computed, inject } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { type Action, createSelector, Store } from '@ngrx/store';
import {
  combineLatest,
  distinctUntilChanged,
  filter,
  map,
  merge,
  type Observable,
  of,
  switchMap,
  take,
  takeUntil,
  timer,
} from 'rxjs';
import { isSameJson } from '../../core/helpers/with-changes';
import { AuthActions } from '../../core/store/auth.actions';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { selectAllAccountsResponded } from '../accounts/accounts.selectors';
import { selectAchievementsResponded } from '../achievements/achievements.slice';
import {
  selectCustomerPreferencesResponded,
  selectInOutPreferences,
  selectSavingsGraphAccounts,
  selectSpendingFootprintPreferences,
} from '../customer/customer-preferences.selectors';
import { MerchantsActions, merchantsSlice } from '../merchants/merchants.slice';
import { SpendingFootprintActions } from '../merchants/spending-footprint.slice';
import { AnnouncementsActions, selectAnnouncementsResponded } from './announcements.slice';
import { InsightsActions } from './insights.actions';
import { selectInsightsGottenOrError } from './insights.selectors';
import { insightsSlice } from './insights.slice';
import { TransactionEnrichmentStore } from './transaction-enrichment.store';

/** What the home page shows at once, and what decides about its tiles. */
export function loadInsights(): void {
  const store = inject(Store);
  store.dispatch(InsightsActions.getInsights());
  store.dispatch(AnnouncementsActions.getAnnouncements());
  if (inject(FeatureFlagService).isFeatureEnabled('cashFlowReleased')) {
    inject(TransactionEnrichmentStore).getEnrichmentServicesAvailable();
  }
}

const selectInOutChoice = createSelector(
  selectInOutPreferences,
  ({ accounts, frequency, value }) => ({ accounts, frequency, value }),
);
const selectFootprintChoice = createSelector(
  selectSpendingFootprintPreferences,
  ({ frequency, value }) => ({ frequency, value }),
);

/**
 * The figures of its tiles, for the accounts and periods that the customer has chosen. When the choice changes, here, on
 * another device or with the pay cycle, it brings others: no old sums stand under the new heading.
 */
export function loadPeriods(): void {
  const store = inject(Store);
  const insights = store.selectSignal(insightsSlice.selectInsightsState);
  const merchants = store.selectSignal(merchantsSlice.selectMerchantsState);
  const isCashFlowAvailable = inject(TransactionEnrichmentStore).isCashFlowAvailable;
  const cashFlow$ = isCashFlowAvailable$();
  const loggedOut$ = inject(Actions).pipe(ofType(AuthActions.logout));
  // The device's copy may name others.
  const preferences$ = store
    .select(selectCustomerPreferencesResponded)
    .pipe(filter(Boolean), take(1));

  const follow = (
    choice: (state: object) => unknown,
    other$: Observable<unknown>,
    load: () => Action[],
  ) => {
    const choice$ = store.select(choice).pipe(distinctUntilChanged(isSameJson));
    preferences$
      .pipe(
        switchMap(() => combineLatest([choice$, other$])),
        takeUntil(loggedOut$),
      )
      .subscribe(() => load().forEach((action) => store.dispatch(action)));
  };
  follow(selectSavingsGraphAccounts, of(null), () => [
    InsightsActions.resetPeriodicBalances(),
    InsightsActions.getPeriodicBalances(),
  ]);
  // With a cash flow, only where a link has opened the pages of the others.
  follow(selectInOutChoice, cashFlow$, () => {
    const { inOut, inOutError, inOutGetting } = insights();
    const isShown = !!inOut || inOutGetting || !!inOutError;
    return isShown || !isCashFlowAvailable()
      ? [InsightsActions.resetInOut(), InsightsActions.getInOut(isShown ? 12 : 1)]
      : [];
  });
  follow(selectFootprintChoice, cashFlow$, () => {
    const {
      merchantsFootprint,
      merchantsFootprintError,
      merchantsFootprintLoading,
      selectedMerchantUuid,
    } = merchants();
    const isOpened = merchantsFootprint || merchantsFootprintLoading || merchantsFootprintError;
    if (!isOpened && isCashFlowAvailable()) {
      return [];
    }
    const loads: Action[] = [
      SpendingFootprintActions.resetSpendingFootprint(),
      SpendingFootprintActions.getSpendingFootprint(),
    ];
    if (isOpened) {
      loads.push(MerchantsActions.getMerchantsFootprint());
    }
    if (selectedMerchantUuid) {
      const payload = { merchantGuid: selectedMerchantUuid };
      loads.push(MerchantsActions.getSelectedMerchant({ payload }));
    }
    return loads;
  });
}

/** The bank's answer, once it is there. The flag behind it can change during a visit. */
function isCashFlowAvailable$(): Observable<boolean> {
  const enrichment = inject(TransactionEnrichmentStore);
  const answer = computed(() =>
    enrichment.isCashFlowAvailableLoading() ? null : enrichment.isCashFlowAvailable(),
  );
  return toObservable(answer).pipe(filter((isAvailable) => isAvailable !== null));
}

/** Milliseconds for which the log-in waits for what would push down the rest of the home page. */
const patience = 1000;

export function homeCanStand$(): Observable<boolean> {
  const store = inject(Store);
  const responses = [
    selectAllAccountsResponded,
    selectAnnouncementsResponded,
    selectInsightsGottenOrError,
    selectAchievementsResponded,
  ].map((responded) => store.select(responded));
  return merge(
    combineLatest([...responses, isCashFlowAvailable$().pipe(map(() => true))]).pipe(
      filter((all) => all.every(Boolean)),
    ),
    timer(patience),
  ).pipe(map(() => true));
}
