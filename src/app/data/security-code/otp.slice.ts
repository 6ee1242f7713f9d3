import {
  createActionGroup,
  createFeature,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { AuthActions } from '../../core/store/auth.actions';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';

/** Which action the code is to confirm, and the kind of code. */
export interface OtpTokenData {
  action: string;
  type: string;
}

const generation = operation({
  loading: 'otpTokenGenerating',
  done: 'otpTokenGenerated',
  error: 'otpTokenGenerateError',
});

const initialState = {
  otpToken: null as string | null,
  /** What the customer typed. */
  otpTokenCode: null as string | null,
  otpTokenData: null as OtpTokenData | null,
  ...generation.idle,
  otpUuid: null as string | null,
};
type OtpState = typeof initialState;

export const OtpActions = createActionGroup({
  source: 'Otp',
  events: {
    SetGenerateOtpTokenData: props<{ payload: OtpTokenData }>(),
    SetOtpTokenCode: props<{ payload: string }>(),
    GenerateOtpToken: emptyProps(),
    GenerateOtpTokenSuccess: props<{ payload: string }>(),
    GenerateOtpTokenError: props<{ payload: string }>(),
    /** Keeps the last code and its id. */
    ResetGenerateOtpToken: emptyProps(),
  },
});

/** A one-time code that confirms a payment or another action of a logged-in customer. */
export const otpSlice = createFeature({
  name: StoreFeatureKey.otp,
  reducer: createReducer(
    initialState,
    // A code confirms one action: the last one's is used up.
    on(OtpActions.setGenerateOtpTokenData, (_, { payload }): OtpState => ({
      ...initialState,
      otpTokenData: payload,
    })),
    on(OtpActions.setOtpTokenCode, (state, { payload }): OtpState => ({
      ...state,
      otpTokenCode: payload,
    })),
    on(OtpActions.generateOtpToken, (state): OtpState => ({ ...state, ...generation.running })),
    on(OtpActions.generateOtpTokenSuccess, (state, { payload }): OtpState => ({
      ...state,
      ...generation.succeeded,
      otpUuid: payload,
    })),
    on(OtpActions.generateOtpTokenError, (state, { payload }): OtpState => ({
      ...state,
      ...generation.failed(payload),
    })),
    on(OtpActions.resetGenerateOtpToken, (state): OtpState => ({ ...state, ...generation.idle })),
    on(AuthActions.revokeAccess, (): OtpState => initialState),
  ),
});
