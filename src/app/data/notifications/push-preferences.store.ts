import { inject } from '@angular/core';
import { patchState, signalStore, withMethods, withProps, withState } from '@ngrx/signals';
import { rxMethod } from '@ngrx/signals/rxjs-interop';
import { catchError, EMPTY, map, Observable, of, switchMap, tap, throwError } from 'rxjs';
import { SessionAwareApiClient } from '../../core/api/session-aware-api-client';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { optimisticRecord } from '../../core/store/optimistic-record';
import { withReset } from '../../core/store/with-reset';
import { CustomerIdService } from '../customer/customer-id.service';

/** What the customer wants to be told beside push messages, by preference id. Most are the bank's affair. */
export type CustomerNotificationPreferences = Record<string, boolean>;

export const NotificationPreferenceId = { marketingEmails: 'marketingOptIn' } as const;

const initialState = { loaded: false, errorMessage: '' };

/**
 * The customer's document of notification preferences, the same on all devices. The bank replaces it whole
 * with each save: so nothing is saved that does not lie over the loaded one.
 */
export const PushPreferencesStore = signalStore(
  { providedIn: 'root' },
  withState(initialState),
  withReset(),
  withProps((store) => {
    const api = inject(SessionAwareApiClient);
    const customerIdService = inject(CustomerIdService);
    const path = (customerId: string) => `customer/${customerId}/notification-preferences`;
    const failed = (error: unknown) => {
      patchState(store, { errorMessage: httpErrorHelpers.getErrorMessage(error) });
      return throwError(() => error);
    };
    const load = (): Observable<CustomerNotificationPreferences> =>
      customerIdService
        .withId((id) => api.get<CustomerNotificationPreferences>(path(id)))
        .pipe(tap(() => patchState(store, { loaded: true })));

    const choices = optimisticRecord<CustomerNotificationPreferences>(
      { [NotificationPreferenceId.marketingEmails]: false },
      (record, changes) =>
        (store.loaded()
          ? of(record)
          : load().pipe(
              map((loaded) => ({ ...loaded, ...(changes as CustomerNotificationPreferences) })),
            )
        ).pipe(
          switchMap((document) =>
            customerIdService.withId((id) => api.put(path(id), document)).pipe(map(() => document)),
          ),
          tap(() => patchState(store, { errorMessage: '' })),
          catchError(failed),
        ),
    );
    return {
      _choices: choices,
      _load: load,
      _failed: failed,
      currentPushPreferences: choices.current,
    };
  }),
  withMethods((store) => ({
    /** Once for each customer. */
    getPushNotificationPreferences: rxMethod<void>(
      switchMap(() =>
        store.loaded()
          ? EMPTY
          : store._load().pipe(
              tap((document) => store._choices.confirm(document)),
              catchError((error: unknown) => store._failed(error).pipe(catchError(() => EMPTY))),
            ),
      ),
    ),

    updatePushPreferences({ id, value }: { id: string; value: boolean }): void {
      store._choices.change({ [id]: value });
    },
  })),
);
