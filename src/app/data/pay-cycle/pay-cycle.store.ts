/*
 * Keeps the customer's pay cycles, the active one and the draft of the form in step with the bank.
 * A load fills the list and the draft, and the setters then touch the draft alone. A save first
 * asks the bank what it holds, merges the draft into that or creates a pay cycle, and changes the
 * list only once this has succeeded. After that the preferences are told, so that the views can
 * follow. The methods that save the draft and remove the active one stand in a second group
 * because they call those of the first.
 */
import { computed, inject } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { tapResponse } from '@ngrx/operators';
import {
  patchState,
  signalStore,
  withComputed,
  withMethods,
  withProps,
  withState,
} from '@ngrx/signals';
import { rxMethod } from '@ngrx/signals/rxjs-interop';
import { Store } from '@ngrx/store';
import { identity, map, Observable, switchMap, tap } from 'rxjs';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { orAsk } from '../../core/errors/or-ask';
import { isSameJson, withChanges } from '../../core/helpers/with-changes';
import { onceAtATime } from '../../core/store/once-at-a-time';
import { operation } from '../../core/store/operation';
import { withReset } from '../../core/store/with-reset';
import { AchievementActionService } from '../achievements/achievement-action.service';
import { AchievementCategoryIds, ToDoTileId } from '../achievements/achievements';
import { CustomerIdService } from '../customer/customer-id.service';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { BillPlannerTab, InsightsFrequency } from '../customer/preference-values';
import {
  applyPayCycleFrequencySelection,
  getNextDateForDayOfMonth,
  getNextPayday,
  getNextWeekdayIso,
  getPayCycleOrDefault,
  type PayCycle,
  type PayCycleData,
} from '../insights/pay-day';
import { PayCycleApiService } from './pay-cycle-api.service';

/**
 * Names the three state fields that its idle, running, succeeded and failed values write.
 */
const load = operation({ loading: 'loading', done: 'loaded', error: 'loadError' });

/**
 * The order matters at the end: loading comes after the spread of load.idle and overrides it, so
 * that a list not yet answered does not pass for an empty one.
 */
const initialState = {
  /** As the back end has them. */
  payCycles: [] as PayCycle[],
  activePayCycleIndex: 0,
  /** What the form edits: a copy of the pay cycle, or a blank one. */
  draftPayCycle: null as PayCycle | null,
  ...load.idle,
  /** Until the first answer. */
  loading: true,
};

/**
 * When and how often the customer is paid. The app makes a pay cycle only while there is none, so there is
 * one at most. A save or removal that fails leaves what is known.
 */
export const PayCycleStore = signalStore(
  { providedIn: 'root' },
  withState(initialState),
  withComputed(({ payCycles, activePayCycleIndex, draftPayCycle }) => ({
    activePayCycle: computed((): PayCycle | undefined => payCycles()[activePayCycleIndex()]),
    isPayCycleSet: computed(() => payCycles().length > 0),
    draftPayCycleAmount: computed(() => draftPayCycle()?.data.amount || undefined),
    draftPayCycleFrequency: computed(() => draftPayCycle()?.data.frequency),
    draftPayCycleNickname: computed(() => draftPayCycle()?.data.nickname),
    draftPayCyclePayday: computed(() => paydayOf(draftPayCycle()?.data)),
  })),
  withReset(),
  withProps(({ loadError }) => ({ loadError$: toObservable(loadError) })),
  withMethods(
    (
      store,
      api = inject(PayCycleApiService),
      customerIdService = inject(CustomerIdService),
      achievementActionService = inject(AchievementActionService),
      preferences = inject(Store),
    ) => {
      // Runs only after the bank has the change. The draft gets a deep copy, so that the list and
      // the form share no object.
      const saved = (payCycle: PayCycle) => {
        // It takes the place of the one that was known, which another device may have replaced.
        patchState(store, {
          payCycles: [payCycle],
          draftPayCycle: structuredClone(payCycle),
        });
        // Reached after an update too, not just after the first save.
        achievementActionService.completeAchievement(
          ToDoTileId.setUpPayCycle,
          AchievementCategoryIds.maximiseMoney,
        );
      };
      // Without a payload it says that no pay cycle is left. The effect that listens works on its
      // own; nobody here waits for it.
      const syncViews = (payload?: PayCycle) =>
        preferences.dispatch(
          CustomerPreferencesActions.syncAppFeatureFrequencyWithPayCycle({ payload }),
        );
      /** Another device may have made the customer's pay cycle, or changed it, since this one last asked. */
      const save = (payCycle: PayCycle): Observable<PayCycle> => {
        const { customerId, payCycleId } = payCycle;
        // What this device knew before the edit, the base for the merge. It is undefined for a
        // blank draft.
        const before = store.payCycles().find((known) => known.payCycleId === payCycleId);
        // Looks for the same id first, then takes the first in the list, and gives undefined for
        // an empty one. Each subscription asks the bank again, so the same observable also serves
        // for the check after a failed call.
        const held$ = api
          .getPayCycles(customerId)
          .pipe(map((held) => held.find((one) => one.payCycleId === payCycleId) ?? held.at(0)));
        return held$.pipe(
          switchMap((held) => {
            if (!held) {
              // If the reply is lost, a pay cycle found in the list is taken as the one created.
              // With none there, the failure stands.
              return api
                .createPayCycle(customerId, withoutId(payCycle))
                .pipe(orAsk(held$, identity));
            }
            // The id comes from the held one and can differ from the draft's: with p1 known here
            // and p2 at the bank, the PUT goes to p2.
            const changed = { ...held, data: changeData(held, before, payCycle) };
            // The reply to the PUT is not used; what was sent becomes the known state. After a
            // lost reply that holds only if the bank now lists the same values.
            return api.updatePayCycle(customerId, changed).pipe(
              map(() => changed),
              orAsk(held$, (now) => (now && isSame(now, changed) ? changed : undefined)),
            );
          }),
        );
      };
      // A refused DELETE is checked against the list as well, since the pay cycle may already be
      // gone. For an empty list the test with every is true, so that counts as removed.
      const remove = (customerId: string, payCycleId: string) =>
        api
          .deletePayCycle(customerId, payCycleId)
          .pipe(
            orAsk(
              api.getPayCycles(customerId),
              (held) => held.every((one) => one.payCycleId !== payCycleId),
              { evenIfRefused: true },
            ),
          );

      return {
        getPayCycles: rxMethod<void>(
          switchMap(() => {
            patchState(store, load.running);
            // Kept for a comparison by identity: a save or removal puts a new array in its place,
            // which shows that this load has been overtaken.
            const before = store.payCycles();
            const payCycles$ = customerIdService.withId((customerId) =>
              api.getPayCycles(customerId).pipe(map((payCycles) => ({ customerId, payCycles }))),
            );
            // Errors are handled inside the switchMap. One that got out would end the stream, and
            // later calls of getPayCycles would do nothing.
            return payCycles$.pipe(
              tapResponse({
                next: ({ customerId, payCycles: loaded }) => {
                  // What was changed meanwhile is newer than this answer.
                  const payCycles = store.payCycles() === before ? loaded : store.payCycles();
                  // The draft is taken from the list that won, or is a default one when that list
                  // is empty.
                  patchState(store, {
                    payCycles,
                    draftPayCycle: getPayCycleOrDefault(customerId, payCycles),
                    ...load.succeeded,
                  });
                },
                // The list and the draft stay as they were.
                error: (failed) =>
                  patchState(store, load.failed(httpErrorHelpers.getErrorMessage(failed))),
              }),
            );
          }),
        ),

        createPayCycle: onceAtATime((payCycle: PayCycle) =>
          save(payCycle).pipe(
            tap((created) => {
              saved(created);
              syncViews(created);
              // Only a creation moves the bill planner to this tab; an update leaves the tab as it
              // is.
              preferences.dispatch(
                CustomerPreferencesActions.setPartialAppPreferences({
                  payload: { billPlanner: { selectedTab: BillPlannerTab.PAYCYCLE } },
                }),
              );
            }),
          ),
        ),

        updatePayCycle: onceAtATime((payCycle: PayCycle) =>
          save(payCycle).pipe(
            tap((updated) => {
              saved(updated);
              syncViews(updated);
            }),
          ),
        ),

        /** The last one takes the tab of the bill planner and the money rain with it. */
        deletePayCycle: onceAtATime((one: { customerId: string; payCycleId: string }) =>
          remove(one.customerId, one.payCycleId).pipe(
            tap(() => {
              // The draft becomes a blank one, so that the next save does not carry the id of the
              // removed pay cycle.
              patchState(store, ({ payCycles }) => ({
                payCycles: payCycles.filter(({ payCycleId }) => payCycleId !== one.payCycleId),
                draftPayCycle: getPayCycleOrDefault(one.customerId, []),
              }));
              // Must follow the patch: read earlier, it would still give the removed pay cycle,
              // and the views would go on following it.
              syncViews(store.activePayCycle());
              if (!store.isPayCycleSet()) {
                preferences.dispatch(
                  CustomerPreferencesActions.setPartialAppPreferences({ payload: noPayCycle() }),
                );
              }
            }),
          ),
        ),

        /** The form begins with what the bank has, also after a change that it did not take. */
        resetDraft(): void {
          // Before the first load the draft is null, and stays so.
          patchState(store, ({ draftPayCycle, payCycles }) => ({
            draftPayCycle:
              draftPayCycle && getPayCycleOrDefault(draftPayCycle.customerId, payCycles),
          }));
        },

        /** The value is the ISO text of a payday. */
        setDraftPayCycleFrequency(selection: {
          frequency: InsightsFrequency;
          value: string;
        }): void {
          patchState(store, ({ draftPayCycle }) => ({
            draftPayCycle: applyPayCycleFrequencySelection(draftPayCycle, selection),
          }));
        },

        // Text that is no number becomes 0, which draftPayCycleAmount gives as undefined: "950" is
        // stored as 950, "abc" as 0.
        setDraftPayCycleIncomeAmount(text: string): void {
          patchState(store, changeDraft({ amount: Number(text) || 0 }));
        },

        setDraftPayCycleNickname(nickname: string): void {
          patchState(store, changeDraft({ nickname }));
        },
      };
    },
  ),
  withMethods((store) => ({
    async removeActivePayCycle(): Promise<void> {
      // The empty object lets the destructuring work without an active pay cycle; the check below
      // then throws before any request is sent.
      const { customerId, payCycleId } = store.activePayCycle() ?? {};
      if (!customerId || !payCycleId) {
        throw new Error('There is no pay cycle.');
      }
      await store.deletePayCycle({ customerId, payCycleId });
    },

    // Fills in a missing start date, then creates or updates. A failure rejects, and the draft
    // keeps the edits, so the caller can try again or call resetDraft.
    async saveDraftPayCycle(): Promise<void> {
      const draft = store.draftPayCycle();
      if (!draft) {
        throw new Error('There is no draft.');
      }
      // A start date already set is kept. Otherwise it is derived: weekly with weekday 5 gets the
      // next Friday, while fortnightly without a date stays undefined.
      const data = { ...draft.data, startDate: draft.data.startDate ?? nextPaydayOf(draft.data) };
      const payCycle = { ...draft, data };
      // Both ways lead through the same save, which decides between PUT and POST by what the bank
      // lists, not by this id.
      await (payCycle.payCycleId ? store.updatePayCycle(payCycle) : store.createPayCycle(payCycle));
    },
  })),
);

/**
 * Gives an updater for patchState that copies the draft and its data instead of changing them in
 * place. A null draft stays null.
 */
function changeDraft(change: Partial<PayCycleData>) {
  return ({ draftPayCycle }: { draftPayCycle: PayCycle | null }) => ({
    draftPayCycle: draftPayCycle && {
      ...draftPayCycle,
      data: { ...draftPayCycle.data, ...change },
    },
  });
}

const withoutId = ({ customerId, data }: PayCycle) => ({ customerId, data });

/**
 * The fields that isSame compares; others that the bank may add do not make a difference.
 */
const ofTheForm = ['amount', 'day', 'frequency', 'nickname', 'startDate', 'weekday'] as const;

/**
 * Null and missing count as equal, so a field that the bank returns as null matches one that was
 * never sent.
 */
const isSame = (a: PayCycle, b: PayCycle): boolean =>
  a.payCycleId === b.payCycleId &&
  ofTheForm.every((field) => (a.data[field] ?? null) === (b.data[field] ?? null));

/** What was changed of it, on top of what the bank holds. The payday is one thing, in several fields. */
function changeData(held: PayCycle, before: PayCycle | undefined, wanted: PayCycle): PayCycleData {
  // With no earlier state to compare, or with the bank still holding that state, the draft can go
  // out whole.
  if (!before || isSameJson(held.data, before.data)) {
    return wanted.data;
  }
  // Merged field by field: with 900 known, 1000 at the bank and only the name changed here, the
  // result is 1000 with the new name.
  const { amount, nickname } = withChanges(held.data, before.data, wanted.data);
  // The form names the next payday, so that the fields differ from the earlier ones though it was not moved.
  const [next, earlier] = [wanted, before].map((one) => getNextPayday(one)?.daysUntilPayday);
  // The frequency is compared too, because a weekly and a monthly payday can both be, say, 3 days
  // away.
  const isMoved = next !== earlier || wanted.data.frequency !== before.data.frequency;
  // The payday fields come all from one side, as a mix could pair a weekday with a monthly
  // frequency. The merged amount and name go last, to override that side's own.
  return { ...(isMoved ? wanted.data : held.data), amount, nickname };
}

/** The day of the month, an ISO text, or the number of the weekday. */
function paydayOf(data: PayCycleData | undefined): number | string | undefined {
  switch (data?.frequency) {
    case InsightsFrequency.MONTHLY:
      return data.day;
    case InsightsFrequency.FORTNIGHTLY:
      return data.startDate;
    case InsightsFrequency.WEEKLY:
      return data.weekday;
    default:
      return undefined;
  }
}

/**
 * Fortnightly gives undefined, since neither the day nor the weekday tells which of the two weeks
 * is meant.
 */
function nextPaydayOf({ frequency, day, weekday }: PayCycleData): string | undefined {
  if (frequency === InsightsFrequency.MONTHLY && day) {
    return getNextDateForDayOfMonth(day);
  }
  // Compared with undefined and not by truthiness, so that a weekday of 0 still gets its date.
  return frequency === InsightsFrequency.WEEKLY && weekday !== undefined
    ? getNextWeekdayIso(weekday)
    : undefined;
}

/** What the preferences hold when the last pay cycle is gone. */
const noPayCycle = () => ({
  billPlanner: { selectedTab: BillPlannerTab.MONTHLY },
  payCycle: { showMoneyRain: false, moneyRainLatestPayday: new Date(1970, 0, 1).toISOString() },
});
