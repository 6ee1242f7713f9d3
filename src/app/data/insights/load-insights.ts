import { inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { combineLatest, filter, map, merge, type Observable, take, takeUntil, timer } from 'rxjs';
import { AuthActions } from '../../core/store/auth.actions';
import { selectAllAccountsResponded } from '../accounts/accounts.selectors';
import { selectCustomerPreferencesResponded } from '../customer/customer-preferences.selectors';
import { AnnouncementsActions, selectAnnouncementsResponded } from './announcements.slice';
import { InsightsActions } from './insights.actions';
import { selectInsightsGottenOrError } from './insights.selectors';

/** What the home page shows, once per log-in. */
export function loadInsights(): void {
  const store = inject(Store);
  store.dispatch(InsightsActions.getInsights());
  store.dispatch(InsightsActions.getInsightsInterest());
  store.dispatch(AnnouncementsActions.getAnnouncements());
  // For the accounts and periods that the customer chose: the copy on the device may name others.
  store
    .select(selectCustomerPreferencesResponded)
    .pipe(filter(Boolean), take(1), takeUntil(inject(Actions).pipe(ofType(AuthActions.logout))))
    .subscribe(() => {
      store.dispatch(InsightsActions.getInOut(1));
      store.dispatch(InsightsActions.getPeriodicBalances());
    });
}

/** Milliseconds for which the log-in waits for what would push down the rest of the home page. */
const patience = 1000;

export function homeCanStand$(): Observable<boolean> {
  const store = inject(Store);
  const responses = [
    selectAllAccountsResponded,
    selectAnnouncementsResponded,
    selectInsightsGottenOrError,
  ].map((responded) => store.select(responded));
  return merge(
    combineLatest(responses).pipe(filter((all) => all.every(Boolean))),
    timer(patience),
  ).pipe(map(() => true));
}
