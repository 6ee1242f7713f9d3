import { inject } from '@angular/core';
import { patchState, signalStore, withMethods, withProps, withState } from '@ngrx/signals';
import { rxMethod } from '@ngrx/signals/rxjs-interop';
import { catchError, EMPTY, filter, Observable, switchMap, tap, throwError } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { hasNoAnswer, httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { saveChange } from '../../core/store/save-change';
import { withReset } from '../../core/store/with-reset';
import { optimisticRecord } from './optimistic-record';
import { CustomerIdService } from '../customer/customer-id.service';

/** What the customer wants to be told beside push messages, by preference id. Most are the bank's affair. */
export type CustomerNotificationPreferences = Record<string, boolean>;

export const NotificationPreferenceId = { marketingEmails: 'marketingOptIn' } as const;

const initialState = { loaded: false, errorMessage: '' };

/**
 * The customer's document of notification preferences, the same on all devices. The bank replaces it whole
 * with each save: so each is laid over what the bank has then.
 */
export const PushPreferencesStore = signalStore(
  { providedIn: 'root' },
  withState(initialState),
  withReset(),
  withProps((store) => {
    const api = inject(ApiClient);
    const customerIdService = inject(CustomerIdService);
    const path = (customerId: string) => `customer/${customerId}/notification-preferences`;
    const failed = (error: unknown) => {
      patchState(store, {
        errorMessage: httpErrorHelpers.getErrorMessage(error),
        // Where nobody could say what became of a save, the document is no longer known.
        ...(hasNoAnswer(error) && { loaded: false }),
      });
      return throwError(() => error);
    };
    const read = (): Observable<CustomerNotificationPreferences> =>
      customerIdService.withId((id) => api.get(path(id)));
    const keep = (document: CustomerNotificationPreferences) => {
      choices.confirm(document);
      patchState(store, { loaded: true });
    };
    const choices = optimisticRecord<CustomerNotificationPreferences>(
      { [NotificationPreferenceId.marketingEmails]: false },
      (_, changes) =>
        saveChange(read().pipe(tap(keep)), {
          change: (held) => ({ ...held, ...(changes as CustomerNotificationPreferences) }),
          save: (document) => customerIdService.withId((id) => api.put(path(id), document)),
        }).pipe(
          tap(() => patchState(store, { errorMessage: '' })),
          catchError(failed),
        ),
    );
    return {
      _choices: choices,
      _read: read,
      _keep: keep,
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
          : store._read().pipe(
              // A save that overtook this answer knows better.
              filter(() => !store.loaded()),
              tap(store._keep),
              catchError((error: unknown) => store._failed(error).pipe(catchError(() => EMPTY))),
            ),
      ),
    ),

    updatePushPreferences({ id, value }: { id: string; value: boolean }): void {
      store._choices.change({ [id]: value });
    },
  })),
);
