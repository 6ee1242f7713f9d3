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
import { exhaustMap, map, switchMap } from 'rxjs';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { orAsk } from '../../core/errors/or-ask';
import { operation } from '../../core/store/operation';
import { withReset } from '../../core/store/with-reset';
import { AchievementActionService } from '../achievements/achievement-action.service';
import { AchievementCategoryIds, ToDoTileId } from '../achievements/achievements';
import { CustomerIdService } from '../customer/customer-id.service';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { BillPlannerTab, InsightsFrequency } from '../customer/preferences';
import {
  applyPayCycleFrequencySelection,
  getNextDateForDayOfMonth,
  getNextWeekdayIso,
  getPayCycleOrDefault,
  type PayCycle,
  type PayCycleData,
} from '../insights/pay-day';
import { PayCycleApiService } from './pay-cycle-api.service';

const load = operation({ loading: 'loading', done: 'loaded', error: 'loadError' });
const save = operation({ loading: 'saving', done: 'saved', error: 'saveError' });
const removal = operation({ loading: 'removing', done: 'removed', error: 'removeError' });

const initialState = {
  /** As the back end has them. */
  payCycles: [] as PayCycle[],
  activePayCycleIndex: 0,
  /** What the form edits: a copy of the pay cycle, or a blank one. */
  draftPayCycle: null as PayCycle | null,
  ...load.idle,
  /** Until the first answer. */
  loading: true,
  ...save.idle,
  ...removal.idle,
};

/**
 * When and how often the customer is paid. The app makes a pay cycle only while there is none, so there is
 * one at most. A save or removal that fails leaves what is known.
 */
export const PayCycleStore = signalStore(
  { providedIn: 'root' },
  withState(initialState),
  withReset(),
  withComputed(({ payCycles, activePayCycleIndex, draftPayCycle }) => ({
    activePayCycle: computed((): PayCycle | undefined => payCycles()[activePayCycleIndex()]),
    isPayCycleSet: computed(() => payCycles().length > 0),
    draftPayCycleAmount: computed(() => draftPayCycle()?.data.amount || undefined),
    draftPayCycleFrequency: computed(() => draftPayCycle()?.data.frequency),
    draftPayCycleNickname: computed(() => draftPayCycle()?.data.nickname),
    draftPayCyclePayday: computed(() => paydayOf(draftPayCycle()?.data)),
  })),
  withProps((store) => ({
    loading$: toObservable(store.loading),
    loaded$: toObservable(store.loaded),
    loadError$: toObservable(store.loadError),
    saving$: toObservable(store.saving),
    saved$: toObservable(store.saved),
    saveError$: toObservable(store.saveError),
    removing$: toObservable(store.removing),
    removed$: toObservable(store.removed),
    removeError$: toObservable(store.removeError),
  })),
  withMethods(
    (
      store,
      api = inject(PayCycleApiService),
      customerIdService = inject(CustomerIdService),
      achievementActionService = inject(AchievementActionService),
      preferences = inject(Store),
    ) => {
      const saved = (payCycle: PayCycle) => {
        patchState(store, ({ payCycles }) => ({
          payCycles: [
            ...payCycles.filter(({ payCycleId }) => payCycleId !== payCycle.payCycleId),
            payCycle,
          ],
          draftPayCycle: structuredClone(payCycle),
          ...save.succeeded,
        }));
        achievementActionService.completeAchievement(
          ToDoTileId.setUpPayCycle,
          AchievementCategoryIds.maximiseMoney,
        );
      };
      const syncViews = (payload?: PayCycle) =>
        preferences.dispatch(
          CustomerPreferencesActions.syncAppFeatureFrequencyWithPayCycle({ payload }),
        );
      /** The bank may have made it although no answer came: a second one would be one too many. */
      const create = (payCycle: PayCycle) =>
        api
          .createPayCycle(payCycle.customerId, withoutId(payCycle))
          .pipe(orAsk(api.getPayCycles(payCycle.customerId), ([made]) => made));
      const update = (payCycle: PayCycle) =>
        api
          .updatePayCycle(payCycle.customerId, payCycle)
          .pipe(
            orAsk(api.getPayCycles(payCycle.customerId), (held) =>
              held.some((one) => isSame(one, payCycle)),
            ),
          );
      const remove = (customerId: string, payCycleId: string) =>
        api
          .deletePayCycle(customerId, payCycleId)
          .pipe(
            orAsk(api.getPayCycles(customerId), (held) =>
              held.every((one) => one.payCycleId !== payCycleId),
            ),
          );

      return {
        getPayCycles: rxMethod<void>(
          switchMap(() => {
            patchState(store, load.running);
            const payCycles$ = customerIdService.withId((customerId) =>
              api.getPayCycles(customerId).pipe(map((payCycles) => ({ customerId, payCycles }))),
            );
            return payCycles$.pipe(
              tapResponse({
                next: ({ customerId, payCycles }) =>
                  patchState(store, {
                    payCycles,
                    draftPayCycle: getPayCycleOrDefault(customerId, payCycles),
                    ...load.succeeded,
                  }),
                error: (failed) =>
                  patchState(store, load.failed(httpErrorHelpers.getErrorMessage(failed))),
              }),
            );
          }),
        ),

        createPayCycle: rxMethod<PayCycle>(
          exhaustMap((payCycle) => {
            patchState(store, save.running);
            return create(payCycle).pipe(
              tapResponse({
                next: (created) => {
                  saved(created);
                  preferences.dispatch(
                    CustomerPreferencesActions.setPartialAppPreferences({
                      payload: { billPlanner: { selectedTab: BillPlannerTab.PAYCYCLE } },
                    }),
                  );
                },
                error: (failed) =>
                  patchState(store, save.failed(httpErrorHelpers.getErrorMessage(failed))),
              }),
            );
          }),
        ),

        updatePayCycle: rxMethod<PayCycle>(
          exhaustMap((payCycle) => {
            patchState(store, save.running);
            return update(payCycle).pipe(
              tapResponse({
                next: () => {
                  saved(payCycle);
                  syncViews(payCycle);
                },
                error: (failed) =>
                  patchState(store, save.failed(httpErrorHelpers.getErrorMessage(failed))),
              }),
            );
          }),
        ),

        /** The last one takes the tab of the bill planner and the money rain with it. */
        deletePayCycle: rxMethod<{ customerId: string; payCycleId: string }>(
          exhaustMap(({ customerId, payCycleId }) => {
            patchState(store, removal.running);
            return remove(customerId, payCycleId).pipe(
              tapResponse({
                next: () => {
                  patchState(store, ({ payCycles }) => ({
                    payCycles: payCycles.filter((payCycle) => payCycle.payCycleId !== payCycleId),
                    draftPayCycle: getPayCycleOrDefault(customerId, []),
                    ...removal.succeeded,
                  }));
                  syncViews(store.activePayCycle());
                  if (!store.isPayCycleSet()) {
                    preferences.dispatch(
                      CustomerPreferencesActions.setPartialAppPreferences({
                        payload: noPayCycle(),
                      }),
                    );
                  }
                },
                error: (failed) =>
                  patchState(store, removal.failed(httpErrorHelpers.getErrorMessage(failed))),
              }),
            );
          }),
        ),

        /** The form begins with what the bank has, also after a change that it did not take. */
        resetDraft(): void {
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

        setDraftPayCycleIncomeAmount(text: string): void {
          patchState(store, changeDraft({ amount: Number(text) || 0 }));
        },

        setDraftPayCycleNickname(nickname: string): void {
          patchState(store, changeDraft({ nickname }));
        },

        resetPayCycleError(): void {
          patchState(store, { loadError: null, saveError: null, removeError: null });
        },
      };
    },
  ),
  withMethods((store) => ({
    removeActivePayCycle(): void {
      const { customerId, payCycleId } = store.activePayCycle() ?? {};
      if (customerId && payCycleId) {
        store.deletePayCycle({ customerId, payCycleId });
      }
    },

    saveDraftPayCycle(): void {
      const draft = store.draftPayCycle();
      if (!draft) {
        return;
      }
      const data = { ...draft.data, startDate: draft.data.startDate ?? nextPaydayOf(draft.data) };
      const payCycle = { ...draft, data };
      if (payCycle.payCycleId) {
        store.updatePayCycle(payCycle);
      } else {
        store.createPayCycle(payCycle);
      }
    },
  })),
);

function changeDraft(change: Partial<PayCycleData>) {
  return ({ draftPayCycle }: { draftPayCycle: PayCycle | null }) => ({
    draftPayCycle: draftPayCycle && {
      ...draftPayCycle,
      data: { ...draftPayCycle.data, ...change },
    },
  });
}

const withoutId = ({ customerId, data }: PayCycle) => ({ customerId, data });

const ofTheForm = ['amount', 'day', 'frequency', 'nickname', 'startDate', 'weekday'] as const;

const isSame = (a: PayCycle, b: PayCycle): boolean =>
  a.payCycleId === b.payCycleId &&
  ofTheForm.every((field) => (a.data[field] ?? null) === (b.data[field] ?? null));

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

function nextPaydayOf({ frequency, day, weekday }: PayCycleData): string | undefined {
  if (frequency === InsightsFrequency.MONTHLY && day) {
    return getNextDateForDayOfMonth(day);
  }
  return frequency === InsightsFrequency.WEEKLY && weekday !== undefined
    ? getNextWeekdayIso(weekday)
    : undefined;
}

/** What the preferences hold when the last pay cycle is gone. */
const noPayCycle = () => ({
  billPlanner: { selectedTab: BillPlannerTab.MONTHLY },
  payCycle: { showMoneyRain: false, moneyRainLatestPayday: new Date(1970, 0, 1).toISOString() },
});
