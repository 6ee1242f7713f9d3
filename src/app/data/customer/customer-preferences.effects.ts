import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { differenceInHours } from 'date-fns';
import { catchError, concatMap, map, mergeMap, Observable, of, switchMap, tap } from 'rxjs';
import type { CachedCustomerPreferences, CustomerPreferences } from './customer-preferences';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { orAsk } from '../../core/errors/or-ask';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { callEffect } from '../../core/store/call-effect';
import { answerTo } from '../../core/store/outcome';
import { mergeCustomerPreferences } from './customer-preferences-document';
import { CustomerPreferencesActions } from './customer-preferences.actions';
import {
  selectCustomerPreferences,
  selectCustomerPreferencesGotten,
} from './customer-preferences.selectors';
import { CustomerPreferencesService } from './customer-preferences.service';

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
  private readonly isLoaded = this.store.selectSignal(selectCustomerPreferencesGotten);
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

  readonly setPartialPreferences$ = callEffect(
    [
      CustomerPreferencesActions.setPartialAppPreferences,
      CustomerPreferencesActions.setPartialCustomerPreferences,
    ],
    concatMap,
    () => this.whole(),
    {
      success: (preferences, action) => {
        const changes =
          action.type === CustomerPreferencesActions.setPartialAppPreferences.type
            ? { appPreferences: action.payload }
            : action.payload;
        const payload = mergeCustomerPreferences(preferences, changes);
        return CustomerPreferencesActions.setCustomerPreferences({ payload });
      },
      failure: ({ message }) =>
        CustomerPreferencesActions.syncCustomerPreferencesError({ payload: message }),
    },
  );

  readonly setCustomerPreferences$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CustomerPreferencesActions.setCustomerPreferences),
      map((action) => {
        const payload = this.current();
        return answerTo(action, CustomerPreferencesActions.syncCustomerPreferences({ payload }));
      }),
    ),
  );

  /** In turn, since each holds all of the document: the later one must not bring back what the other has changed. */
  readonly save$ = callEffect(
    [
      CustomerPreferencesActions.syncCustomerPreferences,
      CustomerPreferencesActions.updateCustomerNickname,
    ],
    concatMap,
    (action) =>
      action.type === CustomerPreferencesActions.syncCustomerPreferences.type
        ? this.save({ ...action.payload, name: this.current().name }) // which may have been saved since
        : this.rename(action.payload),
    {
      success: (saved, action) => [
        keepCopy(saved),
        action.type === CustomerPreferencesActions.syncCustomerPreferences.type
          ? CustomerPreferencesActions.syncCustomerPreferencesSuccess({ payload: saved })
          : CustomerPreferencesActions.updateCustomerNicknameSuccess({ payload: action.payload }),
      ],
      failure: ({ message: payload }, { type }) =>
        type === CustomerPreferencesActions.syncCustomerPreferences.type
          ? CustomerPreferencesActions.syncCustomerPreferencesError({ payload })
          : CustomerPreferencesActions.updateCustomerNicknameError({ payload }),
    },
  );

  private save(preferences: CustomerPreferences): Observable<CustomerPreferences> {
    const cached = this.cached();
    if (cached) {
      // Who logs out before the answer finds an old copy: the next log-in asks the bank.
      this.store.dispatch(keepCopy(cached, new Date(0)));
    }
    return this.customerPreferencesService
      .setCustomerPreferences(preferences)
      .pipe(map(() => preferences));
  }

  private rename(name: string): Observable<CustomerPreferences> {
    return this.whole().pipe(
      switchMap((preferences) => {
        const renamed = { ...preferences, name };
        return this.save(renamed).pipe(
          orAsk(this.customerPreferencesService.getCustomerPreferences(), (held) =>
            held.name === name ? renamed : undefined,
          ),
        );
      }),
    );
  }

  /**
   * For a change: the load after the log-in may still run, or have failed. The copy on the device does not do, since
   * another one may have changed the document.
   */
  private whole(): Observable<CustomerPreferences> {
    return this.isLoaded()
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

function keepCopy({ appPreferences, name }: CustomerPreferences, updated = new Date()): Action {
  const cachedCustomerPreferences = { appPreferences, name, updated: updated.toISOString() };
  return ClientStorageActions.setClientStorageItems({ payload: { cachedCustomerPreferences } });
}

function isFresh({ updated }: CachedCustomerPreferences): boolean {
  return differenceInHours(new Date(), updated) < 24;
}
