import { createActionGroup, props } from '@ngrx/store';

/** What the customer may be asked about afterwards. */
export const SurveyEvent = {
  SendMoney: 'SendMoney',
  SpottedBills: 'SpottedBills',
  CardControls: 'CardControls',
  SplitIncome: 'SplitIncome',
} as const;
export type SurveyEvent = (typeof SurveyEvent)[keyof typeof SurveyEvent];

export const CommonActions = createActionGroup({
  source: 'Common',
  events: {
    /** `delay` is the milliseconds until the survey opens. */
    TriggerSurvey: props<{ payload: { event: SurveyEvent; delay?: number } }>(),
  },
});
