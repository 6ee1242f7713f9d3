/*
 * Holds how the resending of the verification email stands, in three fields that one `operation`
 * names and fills. The actions move it from idle to running and on to succeeded or failed, and the
 * reset leads back to idle. As the state has no other fields, the outcomes replace it whole.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';

export const EmailVerificationActions = createActionGroup({
  source: 'EmailVerification',
  events: {
    ResendVerificationEmail: emptyProps(),
    ResendVerificationEmailSuccess: emptyProps(),
    ResendVerificationEmailError: props<{ payload: string }>(),
    ResendVerificationEmailReset: emptyProps(),
  },
});

const resend = operation({
  loading: 'verificationEmailResending',
  done: 'verificationEmailResent',
  error: 'verificationEmailResendError',
});
/**
 * Derived from the idle value, so it follows the names above. A repeated request keeps
 * `verificationEmailResent`: after one success it stays set while the second email is on its way.
 */
type EmailVerificationState = typeof resend.idle;

/** The email whose link shows the bank that an address is the customer's. */
export const emailVerificationSlice = createFeature({
  name: StoreFeatureKey.emailVerification,
  reducer: createReducer(
    resend.idle,
    on(EmailVerificationActions.resendVerificationEmail, (state): EmailVerificationState => ({
      ...resend.running,
      verificationEmailResent: state.verificationEmailResent,
    })),
    on(
      EmailVerificationActions.resendVerificationEmailSuccess,
      (): EmailVerificationState => resend.succeeded,
    ),
    on(
      EmailVerificationActions.resendVerificationEmailError,
      (_, { payload }): EmailVerificationState => resend.failed(payload),
    ),
    on(
      EmailVerificationActions.resendVerificationEmailReset,
      (): EmailVerificationState => resend.idle,
    ),
  ),
});

/**
 * `createFeature` builds these names from the state's keys, so renaming a field of `resend`
 * renames its selector.
 */
export const {
  selectVerificationEmailResending,
  selectVerificationEmailResent,
  selectVerificationEmailResendError,
} = emailVerificationSlice;
