/*
 * Turns insight actions into API calls and the replies into success or error actions for the
 * slice. The calls run under switchMap, so a newer action of the same kind cancels the call before
 * it. The two refresh actions call nothing themselves: they look at the flags in the state and
 * dispatch either a whole load or a smaller one. Replies are reshaped before they are stored, and
 * today's balance is merged into the known history.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { format } from 'date-fns';
import { map, mergeMap, pipe, switchMap } from 'rxjs';
import { ApiDateFormat } from '../../core/model/dates';
import { callEffect } from '../../core/store/call-effect';
import { answerTo } from '../../core/store/outcome';
import { AccountsActions } from '../accounts/accounts.actions';
import { selectInternalTransactionAndSavingAccountsIds } from '../accounts/accounts.selectors';
import { keepOwnAccounts } from '../accounts/own-choice';
import {
  selectInOutPreferences,
  selectSavingsGraphAccounts,
} from '../customer/customer-preferences.selectors';
import { EditScheduledPaymentActions } from '../scheduled-payments/edit-scheduled-payment.slice';
import { ScheduledPaymentsActions } from '../scheduled-payments/scheduled-payments.actions';
import { dismissalEffect } from './dismissal-effect';
import type { BalanceHistories, BalanceHistory } from './insights';
import { InsightsApiService } from './insights-api.service';
import { getInOutComparisonDates, getInOutPeriod } from './insights-periods';
import { InsightsActions } from './insights.actions';
import { insightsSlice } from './insights.slice';
import { removePastUpcomingPayments, toScheduledTransfers } from './scheduled-transfers';

/** What is scheduled comes with the insights. */
const scheduleChanges = [
  ScheduledPaymentsActions.createScheduledPaymentSuccess,
  ScheduledPaymentsActions.createScheduledTransferSuccess,
  ScheduledPaymentsActions.cancelScheduledPaymentSuccess,
  EditScheduledPaymentActions.editScheduledPaymentSuccess,
];

@Service()
export class InsightsEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(InsightsApiService);
  /**
   * Signals, not streams: an effect reads their values when its action comes, and a later change
   * of them starts no call here.
   */
  private readonly state = inject(Store).selectSignal(insightsSlice.selectInsightsState);
  private readonly inOutPreferences = inject(Store).selectSignal(selectInOutPreferences);
  private readonly ownAccounts = inject(Store).selectSignal(
    selectInternalTransactionAndSavingAccountsIds,
  );
  private readonly savingsAccounts = inject(Store).selectSignal(selectSavingsGraphAccounts);

  readonly getInsights$ = callEffect(
    InsightsActions.getInsights,
    switchMap,
    () => this.api.getInsights(),
    {
      // The derived fields stand after the spread, so they replace those of the reply.
      success: (reply) =>
        InsightsActions.getInsightsSuccess({
          payload: {
            ...reply,
            scheduledTransfers: toScheduledTransfers(reply),
            upcomingPayments: removePastUpcomingPayments(reply.upcomingPayments ?? []),
          },
        }),
      failure: ({ message }) => InsightsActions.getInsightsError({ payload: message }),
      outdatedBy: scheduleChanges,
    },
  );

  /** The payments of a closed account are gone, and its money is on another one. */
  readonly followAccounts$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AccountsActions.closeAccountSuccess),
      mergeMap(() => [InsightsActions.getInsights(), InsightsActions.getPeriodicBalances()]),
    ),
  );

  /** A refresh brings no to-dos: it takes a whole load where there was none, or it has not ended. */
  readonly refreshInsights$ = createEffect(() =>
    this.actions$.pipe(
      ofType(InsightsActions.refreshInsights),
      map((action) => {
        // Both a load and a refresh set insightsRefreshing, but a refresh leaves insightsGetting
        // false. So a second refresh during a refresh just starts that again, while one during a
        // load starts a new load, because a refresh would cancel nothing and lack the to-dos.
        // After an error the whole is loaded too.
        const { insightsError, insightsGetting, insightsGotten, insightsRefreshing } = this.state();
        const known = insightsGotten || (insightsRefreshing && !insightsGetting);
        const load = insightsError || !known ? 'getInsights' : 'startRefreshInsights';
        return answerTo(action, InsightsActions[load]());
      }),
    ),
  );

  readonly startRefreshInsights$ = callEffect(
    InsightsActions.startRefreshInsights,
    switchMap,
    () => this.api.refreshInsights(),
    {
      // Upcoming payments are not filtered here: the reducer for this action leaves the stored
      // ones as they are.
      success: (reply) =>
        InsightsActions.refreshInsightsSuccess({
          payload: { ...reply, scheduledTransfers: toScheduledTransfers(reply) },
        }),
      failure: ({ message }) => InsightsActions.refreshInsightsError({ payload: message }),
      outdatedBy: scheduleChanges,
    },
  );

  readonly getInOut$ = callEffect(
    InsightsActions.getInOut,
    switchMap,
    ({ payload: periods }) => {
      const stored = this.inOutPreferences();
      // A count in the action wins over the stored one. With neither, or with 0, both the dates
      // and the cut below fall back to 12.
      const preferences = { ...stored, numberOfPeriods: periods ?? stored.numberOfPeriods };
      const { from, to } = getInOutComparisonDates(preferences);
      // When no own account remains, accountIds is left out of the request altogether.
      const accountIds = keepOwnAccounts(stored.accounts ?? [], this.ownAccounts());
      // The dates may span one period more than was asked for, so the reply is cut from its old
      // end. On 5 April 2026, with months from the 31st and 12 periods, both ends fall on 30
      // April; the range then starts on 31 March 2025 and holds 13 periods, of which the newest 12
      // stay.
      return this.api
        .getInOut({
          ...(accountIds.length > 0 && { accountIds }),
          fromDate: format(from, ApiDateFormat),
          toDate: format(to, ApiDateFormat),
          period: getInOutPeriod(preferences),
        })
        .pipe(map((newestFirst) => newestFirst.slice(0, preferences.numberOfPeriods || 12)));
    },
    {
      success: (payload) => InsightsActions.getInOutSuccess({ payload }),
      failure: ({ message }) => InsightsActions.getInOutError({ payload: message }),
    },
  );

  readonly getInsightsInterest$ = callEffect(
    InsightsActions.getInsightsInterest,
    switchMap,
    () => this.api.getInsightsInterest(),
    {
      success: (payload) => InsightsActions.getInsightsInterestSuccess({ payload }),
      failure: ({ message }) => InsightsActions.getInsightsInterestError({ payload: message }),
    },
  );

  /** Also while a load runs: what it brings may be older than the payment after which this comes. */
  readonly refreshPeriodicBalances$ = createEffect(() =>
    this.actions$.pipe(
      ofType(InsightsActions.refreshPeriodicBalances),
      map(() => {
        const { periodicBalancesError, periodicBalancesGetting, savingAccountDailyBalances } =
          this.state();
        // Today's balance alone is of use only if there is a history to put it in. Otherwise
        // undefined goes out, which the action creator turns into 365 days, and that call replaces
        // one still running.
        const isKnown =
          !periodicBalancesError && !periodicBalancesGetting && savingAccountDailyBalances;
        return InsightsActions.getPeriodicBalances(isKnown ? 0 : undefined);
      }),
    ),
  );

  readonly getPeriodicBalances$ = callEffect(
    InsightsActions.getPeriodicBalances,
    switchMap,
    ({ nbDays }) => this.api.getPeriodicBalances(this.savingsAccounts(), nbDays),
    {
      // Zero days marks a reply with today's balance only. Stored as it is, it would wipe out the
      // history.
      success: (reply, { nbDays }) =>
        InsightsActions.getPeriodicBalancesSuccess({
          payload: nbDays === 0 ? this.withToday(reply) : reply,
        }),
      failure: ({ message }) => InsightsActions.getPeriodicBalancesError({ payload: message }),
    },
  );

  /**
   * The to-do leaves the state on removeTodoSuccess, not on removeTodo itself.
   */
  readonly removeTodo$ = dismissalEffect(
    'dismissedToDoTiles',
    pipe(
      ofType(InsightsActions.removeTodo),
      map(({ payload }) => payload),
    ),
    (payload) => InsightsActions.removeTodoSuccess({ payload }),
  );

  /**
   * Reads the histories when the reply arrives and returns both in full, since the reducer
   * overwrites both.
   */
  private withToday({ dailyBalances, weeklyBalances }: BalanceHistories): BalanceHistories {
    const { savingAccountDailyBalances, savingAccountWeeklyBalances } = this.state();
    return {
      dailyBalances: updateLastBalanceHistory(savingAccountDailyBalances, dailyBalances),
      weeklyBalances: updateLastBalanceHistory(savingAccountWeeklyBalances, weeklyBalances),
    };
  }
}

/**
 * Replaces the last point and keeps the length: 10, 20, 30 with 35 for today gives 10, 20, 35.
 * Without a point for today, or without a history that has points, the history comes back
 * unchanged. The stored array is copied, not altered.
 */
function updateLastBalanceHistory(
  history: BalanceHistory | null,
  today: BalanceHistory | null | undefined,
): BalanceHistory | null {
  const point = today?.periodicBalances?.[0];
  return point && history?.periodicBalances.length
    ? { ...history, periodicBalances: [...history.periodicBalances.slice(0, -1), point] }
    : history;
}
