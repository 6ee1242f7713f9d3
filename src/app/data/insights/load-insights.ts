import { inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, take, takeUntil } from 'rxjs';
import { AuthActions } from '../../core/store/auth.actions';
import { selectCustomerPreferencesResponded } from '../customer/customer-preferences.selectors';
import { AnnouncementsActions } from './announcements.slice';
import { InsightsActions } from './insights.actions';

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
