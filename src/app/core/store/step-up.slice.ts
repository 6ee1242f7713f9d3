/*
 * Keeps two strings for a step-up, each set by an action of its own that leaves the other as it
 * was, and one reset for both.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { StoreFeatureKey } from './store-feature-key';

/** The security code that the back end asked for before it goes on. */
interface StepUpState {
  otpUuid: string;
  otpAction: string;
}

/**
 * The reset hands back this same object, so a reset of a state that was never set changes no
 * reference.
 */
const initialState: StepUpState = { otpUuid: '', otpAction: '' };

export const StepUpActions = createActionGroup({
  source: 'Step Up',
  events: {
    SetStepUpOtpUuid: props<{ payload: string }>(),
    SetStepUpOtpAction: props<{ payload: string }>(),
    ResetStepUpState: emptyProps(),
  },
});

export const stepUpSlice = createFeature({
  name: StoreFeatureKey.stepUp,
  reducer: createReducer(
    initialState,
    on(StepUpActions.setStepUpOtpUuid, (state, { payload }): StepUpState => ({
      ...state,
      otpUuid: payload,
    })),
    on(StepUpActions.setStepUpOtpAction, (state, { payload }): StepUpState => ({
      ...state,
      otpAction: payload,
    })),
    on(StepUpActions.resetStepUpState, (): StepUpState => initialState),
  ),
});
