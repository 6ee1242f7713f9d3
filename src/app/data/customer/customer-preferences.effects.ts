import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { differenceInHours } from 'date-fns';
import { catchError, concatMap, filter, map, mergeMap, Observable, of, switchMap, tap } from 'rxjs';
import type {
  CachedCustomerPreferences,
  CustomerPreferences,
  PartialCustomerPreferences,
} from './customer-preferences';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { orAsk } from '../../core/errors/or-ask';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { mergeCustomerPreferences } from './customer-preferences-document';
import { CustomerPreferencesActions } from './customer-preferences.actions';
import {
  selectCustomerPreferences,
  selectCustomerPreferencesKnown,
} from './customer-preferences.selectors';
import { CustomerPreferencesService } from './customer-preferences.service';
import { customerPreferencesSlice } from './customer-preferences.slice';

/**
 * The back end keeps the document whole, so each save sends all of it: never one that was not loaded first,
 * and one save after the other.
 */
@Service()
export class CustomerPreferencesEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly customerPreferencesService = inject(CustomerPreferencesService);

  private readonly current = this.store.selectSignal(selectCustomerPreferences);
  private readonly isKnown = this.store.selectSignal(selectCustomerPreferencesKnown);
  private readonly saving = this.store.selectSignal(
    customerPreferencesSlice.selectCustomerPreferencesSyncDisabled,
  );
  private readonly cached = this.store.selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('cachedCustomerPreferences'),
  );

  readonly getCustomerPreferences$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CustomerPreferencesActions.getCustomerPreferences),
      switchMap(({ options }) => {
        const cached = this.cached();
        if (cached && !options?.forceGet && isFresh(cached)) {
          return of(CustomerPreferencesActions.getCustomerPreferencesSuccess({ payload: cached }));
        }
        const before = this.current();
        return this.customerPreferencesService.getCustomerPreferences().pipe(
          mergeMap((reply) => {
            // What the customer changed meanwhile is newer.
            const payload =
              this.current() === before ? mergeCustomerPreferences(before, reply) : this.current();
            return [
              CustomerPreferencesActions.getCustomerPreferencesSuccess({ payload }),
              keepCopy(payload),
            ];
          }),
          catchError((error: unknown) =>
            of(
              CustomerPreferencesActions.getCustomerPreferencesError({
                payload: httpErrorHelpers.getErrorMessage(error),
              }),
            ),
          ),
        );
      }),
    ),
  );

  readonly setPartialPreferences$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        CustomerPreferencesActions.setPartialAppPreferences,
        CustomerPreferencesActions.setPartialCustomerPreferences,
      ),
      map((action) =>
        action.type === CustomerPreferencesActions.setPartialAppPreferences.type
          ? { appPreferences: action.payload }
          : action.payload,
      ),
      concatMap((changes) =>
        this.whole().pipe(
          map((preferences) => changeTo(preferences, changes)),
          catchError((error: unknown) =>
            of(
              CustomerPreferencesActions.syncCustomerPreferencesError({
                payload: httpErrorHelpers.getErrorMessage(error),
              }),
            ),
          ),
        ),
      ),
    ),
  );

  readonly setCustomerPreferences$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CustomerPreferencesActions.setCustomerPreferences),
      filter(() => !this.saving()),
      map(() => CustomerPreferencesActions.syncCustomerPreferences({ payload: this.current() })),
    ),
  );

  /** In turn, since each holds all of the document: the later one must not bring back what the other has changed. */
  readonly save$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        CustomerPreferencesActions.syncCustomerPreferences,
        CustomerPreferencesActions.updateCustomerNickname,
      ),
      concatMap((action) =>
        action.type === CustomerPreferencesActions.syncCustomerPreferences.type
          ? this.sync(action.payload)
          : this.rename(action.payload),
      ),
    ),
  );

  /** Changes that were made during a save. */
  readonly saveTheRest$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CustomerPreferencesActions.syncCustomerPreferencesSuccess),
      filter(({ payload }) => payload !== this.current()),
      map(() => CustomerPreferencesActions.syncCustomerPreferences({ payload: this.current() })),
    ),
  );

  private sync(payload: CustomerPreferences): Observable<Action> {
    const { name } = this.current(); // which may have been saved since
    return this.customerPreferencesService.setCustomerPreferences({ ...payload, name }).pipe(
      mergeMap(() => [
        keepCopy({ ...payload, name }),
        CustomerPreferencesActions.syncCustomerPreferencesSuccess({ payload }),
      ]),
      catchError((error: unknown) =>
        of(
          CustomerPreferencesActions.syncCustomerPreferencesError({
            payload: httpErrorHelpers.getErrorMessage(error),
          }),
        ),
      ),
    );
  }

  private rename(name: string): Observable<Action> {
    return this.whole().pipe(
      map((preferences) => ({ ...preferences, name })),
      switchMap((renamed) =>
        this.customerPreferencesService.setCustomerPreferences(renamed).pipe(
          orAsk(
            this.customerPreferencesService.getCustomerPreferences(),
            (held) => held.name === name,
          ),
          mergeMap(() => [
            keepCopy(renamed),
            CustomerPreferencesActions.updateCustomerNicknameSuccess({ payload: name }),
          ]),
        ),
      ),
      catchError((error: unknown) =>
        of(
          CustomerPreferencesActions.updateCustomerNicknameError({
            payload: httpErrorHelpers.getErrorMessage(error),
          }),
        ),
      ),
    );
  }

  /** For a change: after the log-in the load may have failed. */
  private whole(): Observable<CustomerPreferences> {
    return this.isKnown()
      ? of(this.current())
      : this.customerPreferencesService.getCustomerPreferences().pipe(
          map((reply) => mergeCustomerPreferences(this.current(), reply)),
          tap((payload) =>
            this.store.dispatch(
              CustomerPreferencesActions.getCustomerPreferencesSuccess({ payload }),
            ),
          ),
        );
  }
}

function changeTo(current: CustomerPreferences, changes: PartialCustomerPreferences): Action {
  const payload = mergeCustomerPreferences(current, changes);
  return CustomerPreferencesActions.setCustomerPreferences({ payload });
}

function keepCopy(preferences: CustomerPreferences): Action {
  const { appPreferences, name } = preferences;
  const cachedCustomerPreferences = { appPreferences, name, updated: new Date().toISOString() };
  return ClientStorageActions.setClientStorageItems({ payload: { cachedCustomerPreferences } });
}

function isFresh({ updated }: CachedCustomerPreferences): boolean {
  return differenceInHours(new Date(), updated) < 24;
}
