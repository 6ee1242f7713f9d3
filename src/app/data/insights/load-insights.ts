import { computed, inject } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import {
  combineLatest,
  filter,
  forkJoin,
  map,
  merge,
  type Observable,
  take,
  takeUntil,
  timer,
} from 'rxjs';
import { AuthActions } from '../../core/store/auth.actions';
import { selectAllAccountsResponded } from '../accounts/accounts.selectors';
import { selectAchievementsResponded } from '../achievements/achievements.slice';
import { selectCustomerPreferencesResponded } from '../customer/customer-preferences.selectors';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { SpendingFootprintActions } from '../merchants/spending-footprint.slice';
import { AnnouncementsActions, selectAnnouncementsResponded } from './announcements.slice';
import { InsightsActions } from './insights.actions';
import { selectInOut, selectInOutGetting, selectInsightsGottenOrError } from './insights.selectors';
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

/** The figures of its tiles, for the accounts and periods that the customer chose: the device's copy may name others. */
export function loadPeriods(): void {
  const store = inject(Store);
  const inOut = store.selectSignal(selectInOut);
  const inOutGetting = store.selectSignal(selectInOutGetting);
  const loggedOut$ = inject(Actions).pipe(ofType(AuthActions.logout));
  const preferences$ = store
    .select(selectCustomerPreferencesResponded)
    .pipe(filter(Boolean), take(1), takeUntil(loggedOut$));
  preferences$.subscribe(() => store.dispatch(InsightsActions.getPeriodicBalances()));
  forkJoin([preferences$, isCashFlowAvailable$().pipe(takeUntil(loggedOut$))]).subscribe(
    ([, isAvailable]) => {
      if (!isAvailable) {
        // A link may have opened the page that compares them, before it was known which ones.
        const isCompared = inOut() !== null || inOutGetting();
        store.dispatch(InsightsActions.getInOut(isCompared ? 12 : 1));
        store.dispatch(SpendingFootprintActions.getSpendingFootprint());
      }
    },
  );
}

/** The bank's answer, once it is there. */
function isCashFlowAvailable$(): Observable<boolean> {
  const enrichment = inject(TransactionEnrichmentStore);
  const answer = computed(() =>
    enrichment.isCashFlowAvailableLoading() ? null : enrichment.isCashFlowAvailable(),
  );
  return toObservable(answer).pipe(
    filter((isAvailable) => isAvailable !== null),
    take(1),
  );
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
