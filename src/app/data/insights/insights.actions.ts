import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { HomeToDo } from './home-to-dos';
import type {
  BalanceHistories,
  InOutPeriodTotals,
  InsightsDocument,
  InsightsInterest,
  PredictedPayment,
} from './insights';
import type { ScheduledTransfer } from '../scheduled-payments/scheduled-transfer';

const text = props<{ payload: string }>;

export const InsightsActions = {
  ...createActionGroup({
    source: 'Insights',
    events: {
      GetInsights: emptyProps(),
      GetInsightsSuccess: props<{ payload: InsightsDocument }>(),
      GetInsightsError: text(),
      /** After money has moved, or a schedule has changed. Loads the whole where it is missing. */
      RefreshInsights: emptyProps(),
      StartRefreshInsights: emptyProps(),
      RefreshInsightsSuccess: props<{ payload: InsightsDocument }>(),
      RefreshInsightsError: text(),
      ClearOneTimePasscode: emptyProps(),

      /** So many periods; as many as the customer chose when absent. */
      GetInOut: (payload?: number) => ({ payload }),
      GetInOutSuccess: props<{ payload: InOutPeriodTotals[] }>(),
      GetInOutError: text(),
      /** Before figures of other periods or accounts are asked for. */
      ResetInOut: emptyProps(),

      GetInsightsInterest: emptyProps(),
      GetInsightsInterestSuccess: props<{ payload: InsightsInterest }>(),
      GetInsightsInterestError: text(),

      /** After money has moved: brings today's balance, or all of them where they are missing. */
      RefreshPeriodicBalances: emptyProps(),

      AddAppBasedTodo: props<{ payload: HomeToDo }>(),
      /** Dismissed, or done: it does not come back on this device. */
      RemoveTodo: text(),
      RemoveTodoSuccess: text(),

      SelectedPredictedPayment: props<{ payload: PredictedPayment }>(),
      SelectedScheduled: props<{ payload: ScheduledTransfer }>(),

      ResetInsightsState: emptyProps(),
    },
  }),
  ...createActionGroup({
    source: 'Offers',
    events: {
      /** Of so many days until today. */
      GetPeriodicBalances: (nbDays?: number) => ({ nbDays: nbDays ?? 365 }),
      GetPeriodicBalancesSuccess: props<{ payload: BalanceHistories }>(),
      GetPeriodicBalancesError: text(),
      /** Before those of other accounts are asked for. */
      ResetPeriodicBalances: emptyProps(),
    },
  }),
};
