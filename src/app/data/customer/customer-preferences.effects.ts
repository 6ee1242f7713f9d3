/*
 * Loads the customer's preferences, takes in changes and saves them, with the store as the shared
 * state between the steps. A partial change is merged onto the current document and put in the
 * store by setCustomerPreferences; that leads to syncCustomerPreferences, which starts the save. A
 * new nickname goes straight to the save. Both kinds of save pass through one queue, load the
 * document anew, apply the change and send the whole. The bank's document is also copied to the
 * device, and the age of that copy decides whether a later load asks at all.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { differenceInHours } from 'date-fns';
import { concatMap, map, Observable, of, switchMap, tap } from 'rxjs';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { callEffect } from '../../core/store/call-effect';
import { answerTo } from '../../core/store/outcome';
import { saveChange } from '../../core/store/save-change';
import type { CachedCustomerPreferences, CustomerPreferences } from './customer-preferences';
import {
  defaultCustomerPreferences,
  mergeCustomerPreferences,
} from './customer-preferences-document';
import { CustomerPreferencesActions } from './customer-preferences.actions';
import { selectCustomerPreferences, selectHeldPreferences } from './customer-preferences.selectors';
import { CustomerPreferencesService } from './customer-preferences.service';

/**
 * The back end keeps the document whole, so each save sends all of it: one save after the other, and each asks first
 * what the document holds by now, since another device may have changed it.
 */
@Service()
export class CustomerPreferencesEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly customerPreferencesService = inject(CustomerPreferencesService);

  private readonly current = this.store.selectSignal(selectCustomerPreferences);
  /**
   * Null until a load has reached the slice, which is how a change knows that it must load first.
   */
  private readonly held = this.store.selectSignal(selectHeldPreferences);
  private readonly cached = this.store.selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('cachedCustomerPreferences'),
  );

  readonly getCustomerPreferences$ = callEffect(
    CustomerPreferencesActions.getCustomerPreferences,
    switchMap,
    ({ options }) => {
      const cached = this.cached();
      // A copy used here is not written back to the device: that would set its time to now and
      // restart its 24 hours.
      return cached && !options?.forceGet && isFresh(cached)
        ? of([CustomerPreferencesActions.getCustomerPreferencesSuccess({ payload: cached })])
        : this.ask().pipe(map(loaded));
    },
    {
      success: (outcome) => outcome,
      failure: ({ message }) =>
        CustomerPreferencesActions.getCustomerPreferencesError({ payload: message }),
      outdatedBy: [
        CustomerPreferencesActions.syncCustomerPreferences,
        CustomerPreferencesActions.syncCustomerPreferencesSuccess,
        CustomerPreferencesActions.updateCustomerNickname,
        CustomerPreferencesActions.updateCustomerNicknameSuccess,
      ],
    },
  );

  /**
   * With concatMap a second change waits for the load of the first; once that has succeeded the
   * document is held, and no further load is needed.
   */
  readonly setPartialPreferences$ = callEffect(
    [
      CustomerPreferencesActions.setPartialAppPreferences,
      CustomerPreferencesActions.setPartialCustomerPreferences,
    ],
    concatMap,
    () => (this.held() ? of(null) : this.load()),
    {
      success: (_, action) => {
        const changes =
          action.type === CustomerPreferencesActions.setPartialAppPreferences.type
            ? { appPreferences: action.payload }
            : action.payload;
        // The current document is read only now, after the load, so the change lands on the bank's
        // document and not on the bare defaults.
        const payload = mergeCustomerPreferences(this.current(), changes);
        return CustomerPreferencesActions.setCustomerPreferences({ payload });
      },
      // Without a loaded document the change is dropped before it reaches the store, so that
      // defaults are not saved over what the bank has.
      failure: ({ message }) =>
        CustomerPreferencesActions.syncCustomerPreferencesError({ payload: message }),
    },
  );

  readonly setCustomerPreferences$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CustomerPreferencesActions.setCustomerPreferences),
      map((action) => {
        // The reducer has merged the payload by the time an effect sees the action, so the store
        // already has the whole document.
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
        ? this.save(() => this.current())
        : this.save((held) => ({ ...held, name: action.payload })),
    {
      // The copy gets the present time again, after the save had marked it as old.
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

  private save(
    change: (held: CustomerPreferences) => CustomerPreferences,
  ): Observable<CustomerPreferences> {
    // The change is applied to what the load brings. For a sync it ignores its argument, since the
    // load has by then put the bank's document under the unsaved changes in the store. A nickname
    // goes onto the held document alone, and so sends no other unsaved change along.
    return saveChange(this.load(), {
      change,
      save: (changed) => {
        // Who logs out before the answer finds an old copy: the next log-in asks the bank.
        this.store.dispatch(keepCopy(changed, new Date(0)));
        return this.customerPreferencesService.setCustomerPreferences(changed);
      },
    });
  }

  /** The customer's unsaved changes stay on top of what the bank has. */
  private load(): Observable<CustomerPreferences> {
    return this.ask().pipe(
      tap((held) => loaded(held).forEach((action) => this.store.dispatch(action))),
    );
  }

  /** With defaults for what the customer never set. */
  private ask(): Observable<CustomerPreferences> {
    return this.customerPreferencesService
      .getCustomerPreferences()
      .pipe(map((reply) => mergeCustomerPreferences(defaultCustomerPreferences, reply)));
  }
}

const loaded = (payload: CustomerPreferences): Action[] => [
  CustomerPreferencesActions.getCustomerPreferencesSuccess({ payload }),
  keepCopy(payload),
];

function keepCopy({ appPreferences, name }: CustomerPreferences, updated = new Date()): Action {
  const cachedCustomerPreferences = { appPreferences, name, updated: updated.toISOString() };
  return ClientStorageActions.setClientStorageItems({ payload: { cachedCustomerPreferences } });
}

function isFresh({ updated }: CachedCustomerPreferences): boolean {
  // Whole hours, rounded down: 23 hours and 59 minutes count as 23 and are fresh, 24 hours are
  // not.
  return differenceInHours(new Date(), updated) < 24;
}
