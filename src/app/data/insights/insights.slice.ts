/*
 * Holds the insights state and changes it in answer to the insights actions. Four operations each
 * keep a loading flag, a done flag and an error beside their data: the insights themselves, the in
 * and out totals, the interest and the balances. A start action sets the flags, then success
 * stores the payload or failure stores the message. The effects read these flags to choose between
 * a whole load and a refresh, so a change to them here also changes which calls are made.
 */
import { createFeature, createReducer, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { HomeToDo } from './home-to-dos';
import type {
  BalanceHistory,
  InOutPeriodTotals,
  InsightsInterest,
  PredictedPayment,
  ScheduledTransfers,
} from './insights';
import type { ScheduledTransfer } from '../scheduled-payments/scheduled-transfer';
import { InsightsActions } from './insights.actions';

/**
 * Shared by the whole load and the refresh. The refresh sets its flags by hand, with
 * insightsGetting false, because that is how the effects tell the two apart while one runs. In the
 * reducers these flags must be spread after the state, or the old values would win.
 */
const insights = operation({
  loading: 'insightsGetting',
  done: 'insightsGotten',
  error: 'insightsError',
});
/**
 * A failure clears the totals as well, unlike the interest and the balances, which keep their last
 * figures beside the error.
 */
const inOut = operation({ loading: 'inOutGetting', done: 'inOutGotten', error: 'inOutError' });
const interest = operation({
  loading: 'insightsInterestGetting',
  done: 'insightsInterestGotten',
  error: 'insightsInterestError',
});
/**
 * The histories stay while a call runs or after it fails. The merge of today's balance depends on
 * this: it needs the stored points when the reply comes.
 */
const balances = operation({
  loading: 'periodicBalancesGetting',
  done: 'periodicBalancesGotten',
  error: 'periodicBalancesError',
});

/**
 * Null means that nothing has been brought yet, which an empty list cannot say. The to-dos start
 * as an empty list, so it is upcomingPayments turning from null to a list that shows a whole load
 * has come.
 */
const initialState = {
  ...insights.idle,
  /** A load or a refresh runs. */
  insightsRefreshing: false,
  todos: [] as HomeToDo[],
  appBasedTodos: [] as HomeToDo[],
  oneTimePasscode: null as string | null,
  scheduledTransfers: null as ScheduledTransfers | null,
  upcomingPayments: null as PredictedPayment[] | null,

  /** The newest period comes first. */
  inOut: null as InOutPeriodTotals[] | null,
  ...inOut.idle,

  insightsInterest: null as InsightsInterest | null,
  ...interest.idle,

  savingAccountDailyBalances: null as BalanceHistory | null,
  savingAccountWeeklyBalances: null as BalanceHistory | null,
  ...balances.idle,

  /** What the customer has opened. */
  selectedPredictedPayment: null as PredictedPayment | null,
  selectedScheduled: null as ScheduledTransfer | null,
};
/**
 * Taken from the initial value, so the casts above matter: without them, a field that starts as
 * null would accept nothing else.
 */
type InsightsState = typeof initialState;

/**
 * Only a whole load writes to-dos and upcoming payments; a refresh reply lacks them, and writing
 * them there would empty both. The one-time passcode is cleared as soon as either starts, so an
 * old code does not stay on show and a failure leaves none. The two resets of figures drop the
 * data and set the running flags but start no call: the matching get action must follow, or the
 * state goes on saying that figures are loading. A removed to-do is looked for in both lists, as
 * its id does not tell which one holds it.
 */
export const insightsSlice = createFeature({
  name: StoreFeatureKey.insights,
  reducer: createReducer(
    initialState,

    on(InsightsActions.getInsights, (state): InsightsState => ({
      ...state,
      ...insights.running,
      insightsRefreshing: true,
      oneTimePasscode: null,
    })),
    on(InsightsActions.startRefreshInsights, (state): InsightsState => ({
      ...state,
      insightsGetting: false,
      insightsGotten: false,
      insightsRefreshing: true,
      oneTimePasscode: null,
    })),
    on(InsightsActions.getInsightsSuccess, (state, { payload }): InsightsState => ({
      ...state,
      ...insights.succeeded,
      insightsRefreshing: false,
      oneTimePasscode: payload.oneTimePasscode ?? null,
      scheduledTransfers: payload.scheduledTransfers ?? null,
      todos: payload.todos ?? [],
      upcomingPayments: payload.upcomingPayments ?? null,
    })),
    on(InsightsActions.refreshInsightsSuccess, (state, { payload }): InsightsState => ({
      ...state,
      ...insights.succeeded,
      insightsRefreshing: false,
      oneTimePasscode: payload.oneTimePasscode ?? null,
      scheduledTransfers: payload.scheduledTransfers ?? null,
    })),
    on(
      InsightsActions.getInsightsError,
      InsightsActions.refreshInsightsError,
      (state, { payload }): InsightsState => ({
        ...state,
        ...insights.failed(payload),
        insightsRefreshing: false,
      }),
    ),
    on(InsightsActions.clearOneTimePasscode, (state): InsightsState => ({
      ...state,
      oneTimePasscode: null,
    })),

    on(InsightsActions.getInOut, (state): InsightsState => ({ ...state, ...inOut.running })),
    on(InsightsActions.getInOutSuccess, (state, { payload }): InsightsState => ({
      ...state,
      ...inOut.succeeded,
      inOut: payload,
    })),
    on(InsightsActions.getInOutError, (state, { payload }): InsightsState => ({
      ...state,
      ...inOut.failed(payload),
      inOut: null,
    })),
    // Others are on their way.
    on(InsightsActions.resetInOut, (state): InsightsState => ({
      ...state,
      ...inOut.running,
      inOut: null,
    })),

    on(InsightsActions.getInsightsInterest, (state): InsightsState => ({
      ...state,
      ...interest.running,
    })),
    on(InsightsActions.getInsightsInterestSuccess, (state, { payload }): InsightsState => ({
      ...state,
      ...interest.succeeded,
      insightsInterest: payload,
    })),
    on(InsightsActions.getInsightsInterestError, (state, { payload }): InsightsState => ({
      ...state,
      ...interest.failed(payload),
    })),

    on(InsightsActions.getPeriodicBalances, (state): InsightsState => ({
      ...state,
      ...balances.running,
    })),
    on(InsightsActions.getPeriodicBalancesSuccess, (state, { payload }): InsightsState => ({
      ...state,
      ...balances.succeeded,
      savingAccountDailyBalances: payload.dailyBalances ?? null,
      savingAccountWeeklyBalances: payload.weeklyBalances ?? null,
    })),
    on(InsightsActions.getPeriodicBalancesError, (state, { payload }): InsightsState => ({
      ...state,
      ...balances.failed(payload),
    })),

    on(InsightsActions.resetPeriodicBalances, (state): InsightsState => ({
      ...state,
      ...balances.running,
      savingAccountDailyBalances: null,
      savingAccountWeeklyBalances: null,
    })),

    on(InsightsActions.addAppBasedTodo, (state, { payload }): InsightsState => ({
      ...state,
      appBasedTodos: [...state.appBasedTodos, payload],
    })),
    on(InsightsActions.removeTodoSuccess, (state, { payload }): InsightsState => ({
      ...state,
      appBasedTodos: state.appBasedTodos.filter(({ actionId }) => actionId !== payload),
      todos: state.todos.filter(({ actionId }) => actionId !== payload),
    })),

    on(InsightsActions.selectedPredictedPayment, (state, { payload }): InsightsState => ({
      ...state,
      selectedPredictedPayment: payload,
    })),
    on(InsightsActions.selectedScheduled, (state, { payload }): InsightsState => ({
      ...state,
      selectedScheduled: payload,
    })),

    on(InsightsActions.resetInsightsState, (): InsightsState => initialState),
  ),
});
