/*
 * Chooses the greeting for home and keeps it steady for a while. greet() takes the list that fits
 * the customer's setting, has getAvailableGreetings narrow it to the moment, and stores one pick
 * with its time. The state holds the raw message, and the name goes in only when `greeting` is
 * read, so a changed name shows without a new pick. As the store is provided in root, its callers
 * share one greeting.
 */
import { computed, inject } from '@angular/core';
import { patchState, signalStore, withComputed, withMethods, withState } from '@ngrx/signals';
import { Store } from '@ngrx/store';
import { differenceInMinutes, isSameDay } from 'date-fns';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { dateHelpers } from '../../../core/helpers/date-helpers';
import { withReset } from '../../../core/store/with-reset';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { selectCustomerDetails } from '../../../data/customer/customer-details.selectors';
import {
  selectCustomerNickname,
  selectDashboardPreferences,
} from '../../../data/customer/customer-preferences.selectors';
import { HomeAnalyticsName } from '../home-analytics';
import { getAvailableGreetings } from './available-greetings';
import {
  anniversaryGreeting,
  birthdayGreeting,
  type GreetingEntry,
  plainGreetings,
  surpriseGreetings,
} from './greetings';

/** Minutes for which a greeting stays while the customer looks around. */
const steadyFor = 30;

const initialState = {
  /** Without the name, which may come later or change. */
  message: null as string | null,
  emoji: '',
  pickedAt: null as Date | null,
};

/**
 * Math.random() stays below 1, so the index never reaches the length. An empty list gives
 * undefined, which greet() allows for.
 */
const oneOf = <T>(list: readonly T[]): T | undefined =>
  list[Math.floor(Math.random() * list.length)];

/** How the home page says hello. */
export const GreetingStore = signalStore(
  { providedIn: 'root' },
  withState(initialState),
  withComputed(
    (
      { message, emoji },
      store = inject(Store),
      featureFlagService = inject(FeatureFlagService),
    ) => {
      const nickname = store.selectSignal(selectCustomerNickname);
      const details = store.selectSignal(selectCustomerDetails);
      const preferences = store.selectSignal(selectDashboardPreferences);
      const name = computed(() => nickname() || details().firstName || details().lastName || '');
      // While the flag is off the customer's choice does not count: even a stored false gives
      // surprises.
      const wantsSurprises = computed(
        () =>
          preferences().surpriseGreetings !== false ||
          !featureFlagService.isFeatureEnabled('surpriseGreetings', true),
      );
      return {
        isCustomerKnown: computed(() => !!name()),
        /** Null until the customer's name is known. */
        greeting: computed(() =>
          message() !== null && name()
            ? { message: message()!.replace('<NAME>', name()), emoji: emoji() }
            : null,
        ),
        wantsSurprises,
        isBirthday: computed(() => isAnniversary(details().dateOfBirth)),
        isMemberAnniversary: computed(() => {
          const { dateCreated } = details();
          // The day of joining itself is no anniversary. isAnniversary has ruled out a missing
          // date by then, which is why the assertion holds.
          return isAnniversary(dateCreated) && !isSameDay(dateCreated!, new Date());
        }),
      };
    },
  ),
  withReset(),
  withMethods((store) => ({
    /** Picks a greeting for the moment and the customer; `force` a different one. */
    greet(force = false): void {
      const now = new Date();
      const pickedAt = store.pickedAt();
      const isFresh =
        pickedAt && isSameDay(pickedAt, now) && differenceInMinutes(now, pickedAt) <= steadyFor;
      // differenceInMinutes drops the seconds: a pick at 10:00:00 is fresh until 10:30:59 and
      // gives way at 10:31:00. One from 23:50 gives way at midnight, so a greeting for the day
      // does not linger. Without a name nothing is stored, and a later call tries again.
      if (!store.isCustomerKnown() || (isFresh && !force)) {
        return;
      }
      // Turns birthday and anniversary into dated entries, which can stand alone. They come after
      // surpriseGreetings, so on 25 December a birthday gives way to Merry Christmas unless force
      // lets all of them in.
      const today = [now.getDate(), now.getMonth() + 1] as [number, number];
      const entries: GreetingEntry[] = store.wantsSurprises()
        ? [
            ...surpriseGreetings,
            ...(store.isBirthday() ? [{ ...birthdayGreeting, date: today }] : []),
            ...(store.isMemberAnniversary() ? [{ ...anniversaryGreeting, date: today }] : []),
          ]
        : plainGreetings;
      const others = getAvailableGreetings(entries, force && store.wantsSurprises(), now).filter(
        ({ message }) => message !== store.message(),
      );
      const picked = oneOf(others);
      // On a day with a greeting of its own, a later call without force finds that one alone and
      // filters it out as the current message. picked is then undefined: the greeting stays and
      // only pickedAt moves on.
      patchState(store, {
        pickedAt: now,
        ...(picked && { message: picked.message, emoji: oneOf(picked.emojis ?? []) ?? '' }),
      });
    },
  })),
  withMethods((store, trackingService = inject(TrackingService)) => ({
    /** The customer taps the greeting for another one. */
    change(): void {
      trackingService.trackButton(HomeAnalyticsName.changeGreeting);
      // Reachable because an earlier withMethods block added greet(); methods of the same block
      // are not on `store` yet.
      store.greet(true);
    },
  })),
);

function isAnniversary(date: string | null | undefined): boolean {
  return !!date && dateHelpers.isDayAndMonthAnniversary(date);
}
