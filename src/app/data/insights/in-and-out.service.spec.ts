/*
 * Follows the requests for "In & Out" figures around a change of preferences, and checks how many
 * periods the last one asked for. The store has no reducers or effects here, so the test itself
 * dispatches the action that reports the saving.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, ofType } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { DialogService } from '../../core/overlays/dialog.service';
import type { CustomerPreferences } from '../customer/customer-preferences';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { InAndOutService } from './in-and-out.service';
import { InsightsActions } from './insights.actions';

it.each([
  ['stays on the home page', [], 1],
  ['opens the comparison before the change is saved', [12], 12],
])('brings the periods that are shown when the customer %s', async (_, asked, expected) => {
  TestBed.configureTestingModule({
    providers: [provideStore(), { provide: DialogService, useValue: {} }],
  });
  const store = TestBed.inject(Store);
  let periods: number | undefined;
  TestBed.inject(Actions)
    .pipe(ofType(InsightsActions.getInOut))
    .subscribe(({ payload }) => (periods = payload));

  // Not awaited yet: the promise waits for the sync action dispatched below, and awaiting it here
  // would hang.
  const change = TestBed.inject(InAndOutService).setNewPreferences({ value: '1' }, true);
  // Plays the comparison page, which asks for its own periods before the saving is done.
  asked.forEach((count) => store.dispatch(InsightsActions.getInOut(count)));
  const payload = {} as CustomerPreferences;
  store.dispatch(CustomerPreferencesActions.syncCustomerPreferencesSuccess({ payload }));
  await change;
  expect(periods).toBe(expected);
});
