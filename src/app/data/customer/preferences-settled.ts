import { inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import { type Observable, take } from 'rxjs';
import { CustomerPreferencesActions } from './customer-preferences.actions';

/**
 * Emits when the change that is dispatched next is in the store: saving may first have to load the
 * preferences, and until then the store holds the earlier ones. Ask for it before you dispatch.
 */
export function injectPreferencesSettled(): Observable<Action> {
  return inject(Actions).pipe(
    ofType(
      CustomerPreferencesActions.setCustomerPreferences,
      CustomerPreferencesActions.syncCustomerPreferencesError,
    ),
    take(1),
  );
}
