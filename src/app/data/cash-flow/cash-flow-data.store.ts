/*
 * Turns what a view shows, together with the customer's preferences, into requests and keeps the
 * figures that come back. Each kind of figure has a computed request, which is null while the view
 * does not need it. `onInit` ties these requests to loaders, so a change of view, tab, merchant,
 * accounts or period starts the calls by itself. A loader records the request beside its figures,
 * and comparing the two decides whether anything is missing.
 */
import { computed, inject, type Signal } from '@angular/core';
import { tapResponse } from '@ngrx/operators';
import {
  patchState,
  signalStore,
  withComputed,
  withHooks,
  withMethods,
  withProps,
  withState,
} from '@ngrx/signals';
import { rxMethod } from '@ngrx/signals/rxjs-interop';
import { addDays, format, parseISO, subDays } from 'date-fns';
import { filter, type Observable, pipe, switchMap } from 'rxjs';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { ApiDateFormat } from '../../core/model/dates';
import { withReset } from '../../core/store/with-reset';
import {
  CashFlowBaseType,
  type CashFlowCategoryTotals,
  type CashFlowItem,
  type CashFlowMerchantStats,
  type CashFlowMerchantTotals,
  CashFlowPageView,
  CashFlowPeriod,
  type CashFlowRequestParams,
  CashFlowToggle,
} from './cash-flow';
import type { InOutPeriodTotals } from '../insights/insights';
import { CashFlowApiService } from './cash-flow-api.service';
import {
  createEmptyCashFlowItems,
  getPayCyclePeriodEndDate,
  getPeriodEnd,
  getPeriodEndDate,
  getPeriodsStartDate,
  periodsCompared,
} from './cash-flow-periods';
import { CashFlowPreferencesStore } from './cash-flow-preferences.store';

/** One kind of figure. */
interface Figures<Data> {
  data: Data | null;
  loading: boolean;
  error: string | null;
  /** What the data, or the request under way, is for. */
  params: Request | null;
}

/**
 * `merchantId` and `openedAt` tell requests apart within the store; `load` takes both out before
 * the remaining parameters go to the API.
 */
interface Request extends CashFlowRequestParams {
  merchantId?: number;
  /** When the customer opened the view: figures of an earlier visit are loaded again. */
  openedAt: number;
}

/**
 * With `params` null, an idle kind equals a request that is null, so nothing is loaded for it.
 */
const none = { data: null, loading: false, error: null, params: null };
const initialState = {
  activePageView: null as CashFlowPageView | null,
  activeDetailTabView: null as CashFlowToggle | null,
  merchantId: null as number | null,
  openedAt: 0,
  inOuts: none as Figures<CashFlowItem[]>,
  categoryTotals: none as Figures<CashFlowCategoryTotals[]>,
  merchantTotals: none as Figures<CashFlowMerchantTotals[]>,
  merchantStats: none as Figures<CashFlowMerchantStats>,
};
/**
 * Leaves the kinds of figures, which are the keys that `load` accepts. A new state field that
 * holds no figures has to be omitted here too.
 */
type FiguresOf = Omit<
  typeof initialState,
  'activePageView' | 'activeDetailTabView' | 'merchantId' | 'openedAt'
>;

/**
 * The figures of one view of the cash flow. The page says what it shows; the store asks the bank for what
 * that takes, and again when accounts or periods change. Provided by the views, not in root.
 */
export const CashFlowDataStore = signalStore(
  withState(initialState),
  withComputed((store, preferences = inject(CashFlowPreferencesStore)) => {
    const isDetail = computed(
      () =>
        store.activePageView() === CashFlowPageView.DetailIn ||
        store.activePageView() === CashFlowPageView.DetailOut,
    );
    /** Null before a view is set, and while the periods are not known. */
    const periods = computed((): Request | null => {
      const view = store.activePageView();
      if (!view || !preferences.periodsKnown()) {
        return null;
      }
      // The date of today is no signal. Reading `openedAt` makes a new opening compute the dates
      // again; otherwise the periods of an earlier day would stay cached.
      const openedAt = store.openedAt();
      // Statistics of a merchant speak of months, whatever the periods are.
      const ofMerchant = view === CashFlowPageView.MerchantDetails;
      const period = ofMerchant ? CashFlowPeriod.Monthly : preferences.period();
      const payCycle = ofMerchant ? undefined : preferences.payCycle();
      // The end comes first because the start is counted back from it. On 25 December 2026 with
      // months, `toDate` is 2027-01-01; twelve periods back give 2026-01-01, and the single one of
      // the tile gives 2026-12-01.
      const toDate = payCycle ? getPayCyclePeriodEndDate(payCycle) : getPeriodEndDate(period);
      const count = view === CashFlowPageView.Tile ? 1 : periodsCompared;
      return {
        accountIds: preferences.accountIds(),
        fromDate: getPeriodsStartDate(period, toDate, count),
        toDate,
        period,
        openedAt,
      };
    });
    const totals = (tab: CashFlowToggle) =>
      request(() => {
        // Both the page and the tab must match, so at most one of the two kinds of totals is
        // requested at a time.
        const isOpen = isDetail() && store.activeDetailTabView() === tab;
        const isIn = store.activePageView() === CashFlowPageView.DetailIn;
        const baseType = isIn ? CashFlowBaseType.Credit : CashFlowBaseType.Debit;
        return isOpen && periods() && { ...periods()!, baseType };
      });
    return {
      _inOutsRequest: request(
        () => store.activePageView() !== CashFlowPageView.MerchantDetails && periods(),
      ),
      _categoryTotalsRequest: totals(CashFlowToggle.Categories),
      _merchantTotalsRequest: totals(CashFlowToggle.Merchants),
      _merchantStatsRequest: request(() => {
        // Compared with null further down, so that an id of 0 would still count as a merchant.
        const merchantId = store.merchantId();
        const isOpen = store.activePageView() === CashFlowPageView.MerchantDetails;
        return isOpen && merchantId !== null && periods() && { ...periods()!, merchantId };
      }),
      /** The oldest first; without figures twelve that are empty. */
      periods: computed((): InOutPeriodTotals[] => {
        const { data, params } = store.inOuts();
        // A pay cycle is asked for until its last day, the others until the day after it.
        const end =
          params && preferences.payCycle()
            ? format(addDays(parseISO(params.toDate), 1), ApiDateFormat)
            : params?.toDate;
        // An empty answer is treated like none. Before the first request `end` is undefined, and
        // `createEmptyCashFlowItems` then works out the end from today.
        const items = data?.length ? data : createEmptyCashFlowItems(preferences.period(), end);
        return items.map((item, index) => {
          // A period ends the day before the next one starts: items of 2026-11-01 and 2026-12-01
          // make the first end on 2026-11-30. The last item has no successor, so its end follows
          // from the length of the period.
          const next = items[index + 1]?.date;
          return {
            periodStart: item.date,
            periodEnd: next
              ? format(subDays(parseISO(next), 1), ApiDateFormat)
              : getPeriodEnd(item.date, preferences.period()),
            in: item.in,
            out: Math.abs(item.out),
          };
        });
      }),
    };
  }),
  withReset(),
  withProps((store, api = inject(CashFlowApiService)) => {
    /** A newer request of the same kind drops the answer to the older one. */
    const load = <Key extends keyof FiguresOf>(
      key: Key,
      call: (params: CashFlowRequestParams, merchantId: number) => Observable<unknown>,
    ) => {
      // Merges into one kind only, so the other figures and the untouched fields of this one stay
      // as they are.
      const set = (change: Partial<Figures<unknown>>) =>
        patchState(store, (state) => ({ [key]: { ...state[key], ...change } }));
      // Takes a signal, which it follows, or a plain value, which runs once; `onInit` uses the
      // first and the retry methods the second. Null is filtered out before `switchMap`, so
      // leaving a view does not cancel a call under way.
      return rxMethod<Request | null>(
        pipe(
          filter((request) => request !== null),
          switchMap((request) => {
            // The fallback of 0 only satisfies the type: requests for statistics carry an id, and
            // the other calls ignore the argument.
            const { openedAt, merchantId = 0, ...params } = request;
            // Has to be read before `set` below replaces `params` with the new request.
            const before = store[key].params() as Request | null;
            // No old sums under the heading of another period.
            const isSame = before && isEqual({ ...before, openedAt }, request);
            // Opening the same periods again differs only in `openedAt`, so the old figures stay
            // visible while new ones load. Any other difference, or no earlier request, clears
            // them at once.
            set({ loading: true, error: null, params: request, ...(!isSame && { data: null }) });
            return call(params, merchantId).pipe(
              tapResponse({
                // `tapResponse` sits inside the inner pipe and deals with errors there, so a
                // failed call does not end the outer stream and later requests still run.
                next: (data) => set({ data, loading: false }),
                // `params` stays in place, so the failed request does not count as missing and is
                // not repeated in a loop.
                error: (failed) =>
                  set({
                    data: null,
                    loading: false,
                    error: httpErrorHelpers.getErrorMessage(failed),
                  }),
              }),
            );
          }),
        ),
      );
    };
    return {
      _load: {
        inOuts: load('inOuts', (params) => api.getCashFlow(params)),
        categoryTotals: load('categoryTotals', (params) => api.getCashFlowCategoryTotals(params)),
        merchantTotals: load('merchantTotals', (params) => api.getCashFlowMerchantTotals(params)),
        merchantStats: load('merchantStats', (params, merchantId) =>
          api.getCashFlowMerchantStats(merchantId, params),
        ),
      },
    };
  }),
  withMethods((store) => ({
    /** The customer comes from elsewhere: everything is loaded anew, with the periods of today. */
    open(activePageView: CashFlowPageView): void {
      // The new time makes every request differ from the one its figures were loaded for.
      // `setActivePageView` leaves the time alone, so moving between views reuses what is there.
      patchState(store, { activePageView, openedAt: Date.now() });
    },
    setActivePageView(activePageView: CashFlowPageView): void {
      patchState(store, { activePageView });
    },
    setActiveDetailTabView(activeDetailTabView: CashFlowToggle): void {
      patchState(store, { activeDetailTabView });
    },
    setMerchantId(merchantId: number): void {
      patchState(store, { merchantId });
    },

    // To try again.
    getInOuts: () => store._load.inOuts(store._inOutsRequest()),
    // Passes the current value past the comparison in `missing`, so a request that failed goes out
    // again. When the view needs no such figures the value is null and nothing happens.
    getCategoryTotals: () => store._load.categoryTotals(store._categoryTotalsRequest()),
    getMerchantTotals: () => store._load.merchantTotals(store._merchantTotalsRequest()),
  })),
  withHooks((store) => ({
    onInit(): void {
      /** What is there already is not asked for again. */
      const missing = (
        request: Signal<Request | null>,
        figures: { params: Signal<Request | null> },
      ) => computed(() => (isEqual(request(), figures.params()) ? null : request()));
      // The loader stores `params` as it starts, which turns the signal from `missing` back to
      // null; that keeps one request from being sent twice.
      store._load.inOuts(missing(store._inOutsRequest, store.inOuts));
      store._load.categoryTotals(missing(store._categoryTotalsRequest, store.categoryTotals));
      store._load.merchantTotals(missing(store._merchantTotalsRequest, store.merchantTotals));
      store._load.merchantStats(missing(store._merchantStatsRequest, store.merchantStats));
    },
  })),
);

/**
 * Computing builds a new object each time, so equality goes by content; otherwise each
 * recomputation would look like a change. False becomes null, the one value for "not needed".
 */
const request = (compute: () => Request | null | false) =>
  computed(() => compute() || null, { equal: isEqual });

/**
 * Depends on the order of keys and of array elements. The requests are built by the same spreads,
 * so their keys line up; the same accounts in another order count as a different request.
 */
const isEqual = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);
