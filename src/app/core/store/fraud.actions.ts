import { createActionGroup, emptyProps, props } from '@ngrx/store';

/** Tells the fraud controls how far a sign-up has come. */
export const FraudActions = createActionGroup({
  source: 'Fraud',
  events: {
    InitializeFraudDetection: emptyProps(),
    StartOnboardingFraudDetection: props<{ applicationId: string }>(),
    ResumeOnboardingFraudDetection: props<{ applicationId: string; customerSessionId: string }>(),
    CompleteOnboardingFraudDetection: emptyProps(),
    UpdateApplication: emptyProps(),
  },
});
