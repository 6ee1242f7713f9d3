/*
 * Collects the trip over several steps and talks to the bank about it. The update methods each
 * write their part of the state, `travelDetails` gathers the parts, and `createTravelNotification`
 * turns them into a request once the customer id is there. The count request keeps its progress
 * and answer in the state, whereas creating a trip changes no state, so its caller has to act on
 * the outcome. Both requests go through `onceAtATime`.
 */
import { computed, inject } from '@angular/core';
import { patchState, signalStore, withComputed, withMethods, withState } from '@ngrx/signals';
import { tap } from 'rxjs';
import type { Country } from '../../core/content/country-table';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { onceAtATime } from '../../core/store/once-at-a-time';
import { operation } from '../../core/store/operation';
import { withReset } from '../../core/store/with-reset';
import { CustomerIdService } from '../customer/customer-id.service';
import {
  TravelNotificationApiService,
  TravelNotificationRequest,
} from './travel-notifications-api.service';

/**
 * Names the three state fields that the count request goes through; its patches are spread into
 * the initial state and into each step of the request.
 */
const count = operation({
  loading: 'travelNotificationCountLoading',
  done: 'travelNotificationCountSuccess',
  error: 'travelNotificationCountError',
});

/**
 * Serves twice, as the start of the store and as the patch that clears it, so a field added here
 * is reset without further work.
 */
export const travelNotificationInitialState = {
  travelNotificationDestinations: [] as Country[],
  /** "yyyy-MM-dd", as the next one. */
  travelNotificationDepartureDate: null as string | null,
  travelNotificationReturnDate: null as string | null,
  travelNotificationAlternateEmail: null as string | null,
  travelNotificationAlternateMobileNumber: null as string | null,
  ...count.idle,
  travelNotificationCountLimitExceeded: false,
};

/** The trip that the customer is telling the bank of, so that payments abroad are no surprise. */
export const TravelNotificationStore = signalStore(
  { providedIn: 'root' },
  withState(travelNotificationInitialState),
  withComputed((store) => ({
    travelDetails: computed(() => ({
      countries: store.travelNotificationDestinations(),
      departureDate: store.travelNotificationDepartureDate(),
      returnDate: store.travelNotificationReturnDate(),
      email: store.travelNotificationAlternateEmail(),
      phoneNumber: store.travelNotificationAlternateMobileNumber(),
    })),
    /** A failure counts, too. */
    travelNotificationCountFetched: computed(
      () => store.travelNotificationCountSuccess() || !!store.travelNotificationCountError(),
    ),
  })),
  withReset(),
  withMethods((store, api = inject(TravelNotificationApiService)) => {
    // Injected while the store is being set up, since `inject` throws when it is called later from
    // within a method.
    const customerIdService = inject(CustomerIdService);
    return {
      // Replaces the whole list; a caller that adds a country passes the earlier ones as well.
      updateTravelDestinations(travelNotificationDestinations: Country[]): void {
        patchState(store, { travelNotificationDestinations });
      },
      // Both dates are written at once, so a null return date wipes one that was entered before.
      updateTravelDates(dates: { departureDate: string | null; returnDate: string | null }): void {
        patchState(store, {
          travelNotificationDepartureDate: dates.departureDate,
          travelNotificationReturnDate: dates.returnDate,
        });
      },
      // As with the dates, null clears the earlier entry, and `toRequest` then leaves the field
      // out.
      updateContactDetails(contact: {
        alternateEmail: string | null;
        alternateMobileNumber: string | null;
      }): void {
        patchState(store, {
          travelNotificationAlternateEmail: contact.alternateEmail,
          travelNotificationAlternateMobileNumber: contact.alternateMobileNumber,
        });
      },
      /** Forgets the count, too: the next trip asks for it anew. */
      resetTravelDetails(): void {
        // The patch names every field of the initial state, so no part of the previous trip stays
        // behind.
        patchState(store, travelNotificationInitialState);
      },

      /** Whether the bank takes another trip today. */
      getTravelNotificationCount: onceAtATime<void, unknown>(() => {
        // Set before the customer id is asked for, so the loading state covers that wait too.
        patchState(store, count.running);
        return customerIdService
          .withId((id) => api.getTravelNotificationCount(id))
          .pipe(
            tap({
              // An answer without the field counts as limit not reached: {} gives false. The flag
              // and the success go into one patch, so nobody sees the success beside an outdated
              // flag.
              next: ({ dailyLimitReached = false }) =>
                patchState(store, {
                  travelNotificationCountLimitExceeded: dailyLimitReached,
                  ...count.succeeded,
                }),
              // Leaves the limit flag as it was. `tap` only watches, so the failure also reaches
              // whoever subscribed.
              error: (failed) =>
                patchState(store, count.failed(httpErrorHelpers.getErrorMessage(failed))),
            }),
          );
      }),

      createTravelNotification: onceAtATime<void, unknown>(() =>
        customerIdService.withId((id) =>
          api.createTravelNotification(id, toRequest(store.travelDetails())),
        ),
      ),
    };
  }),
);

/**
 * Spreading null adds no key: a trip with one country, a departure date and nothing else becomes
 * `countries` and `startDate` alone, with no empty contact fields. The country objects shrink to
 * their codes.
 */
function toRequest(trip: {
  countries: Country[];
  departureDate: string | null;
  returnDate: string | null;
  email: string | null;
  phoneNumber: string | null;
}): TravelNotificationRequest {
  return {
    countries: trip.countries.map(({ code }) => code),
    startDate: trip.departureDate ?? '',
    ...(trip.email && { contactEmail: trip.email }),
    ...(trip.phoneNumber && { contactPhoneNumber: trip.phoneNumber }),
    ...(trip.returnDate && { endDate: trip.returnDate }),
  };
}
