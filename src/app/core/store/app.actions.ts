import { createActionGroup, emptyProps, props } from '@ngrx/store';

export const AppActions = createActionGroup({
  source: 'App',
  events: {
    /** Forgets the customer: every slice starts anew, but for the health check and the sign-up's id. */
    ResetState: emptyProps(),
    FullResetState: emptyProps(),
    /** Gives a saved sign-up back to its slice. */
    ResumeState: props<{ payload: Record<string, unknown> }>(),
    /** After a log-in by PIN or with the phone's biometrics. */
    PostLoginAction: emptyProps(),
  },
});
