/*
 * Keeps the state of a log-in in one flat object, from the typed identity to the answers of the
 * back end. Requests are described with `operation`, whose idle, running, succeeded and failed
 * parts are spread into that object, so a reducer case changes a request's flags together. The
 * password, card and call-centre challenges write their answers to the same fields, where a later
 * answer replaces an earlier one. From there `selectChallengeDetails` picks the four that go with
 * the security code.
 */
import { createFeature, createReducer, createSelector, on } from '@ngrx/store';
import type { ErrorText } from '../../../core/errors/error-code-message';
import { operation } from '../../../core/store/operation';
import { StoreFeatureKey } from '../../../core/store/store-feature-key';
import { MfaChallengeResult, MfaLoginActions } from '../../../core/store/mfa-login.actions';

/**
 * The strings become names of fields in the flat state. Two operations must not share a name, or
 * the flags of one would overwrite those of the other.
 */
const tokenRequest = operation({
  loading: 'requestingMfaToken',
  done: 'requestMfaTokenSuccess',
  error: 'requestMfaTokenError',
});
const password = operation({
  loading: 'challengingPassword',
  done: 'challengePasswordSuccess',
  error: 'challengePasswordError',
});
/**
 * With an `errorCode` field, `failed` takes a message and a code as a pair; the operations without
 * one take the payload of the error action as it is.
 */
const card = operation({
  loading: 'challengingCardDetails',
  done: 'challengeCardDetailsSuccess',
  error: 'challengeCardDetailsErrorMessage',
  errorCode: 'challengeCardDetailsErrorCode',
});
const callCentre = operation({
  loading: 'challengingCallUsOtp',
  done: 'challengeCallUsOtpSuccess',
  error: 'challengeCallUsOtpErrorMessage',
  errorCode: 'challengeCallUsOtpErrorCode',
});
const resend = operation({
  loading: 'resendingSmsOtp',
  done: 'resendSmsOtpSuccess',
  error: 'resendSmsOtpError',
});
const challengesRequest = operation({
  loading: 'getChallenges',
  done: 'getChallengesSuccess',
  error: 'getChallengesError',
});

/**
 * The fields that an accepted challenge fills, in their empty form. Starting a card challenge
 * spreads this over the state, so no nonce or session of an earlier challenge is left while the
 * new one runs. Starting a password or call-centre challenge leaves the fields as they are until
 * the success payload replaces them.
 */
const noChallenge: MfaChallengeResult = {
  deviceUuid: null,
  flowId: '',
  maskedMobileNumber: '',
  nonce: '',
  session: '',
  state: '',
};

/**
 * Spread first in the cases for starting, success and reset, so that an attempt does not inherit
 * the error of the last one. After `challengeOtp` the four fields read true, false, null, null.
 * The casts are needed because a bare null would give the fields a type that accepts no text.
 */
const securityCode = {
  challengingOtp: false,
  challengeOtpSuccess: false,
  challengeOtpErrorCode: null as string | null,
  challengeOtpErrorMessage: null as string | ErrorText | null,
};

/**
 * Being flat, this object lets a later spread win over an earlier one with the same key.
 * `resetMfaLoginState` returns this very object, so it must not be mutated.
 */
export const mfaLoginInitialState = {
  /** The email address, mobile number or user name that the customer typed. */
  identity: '',
  ...tokenRequest.idle,
  providerAlias: '',
  /** The error is the back end's code. */
  ...password.idle,
  cardLastFourDigits: '',
  ...card.idle,
  ...callCentre.idle,
  ...noChallenge,
  ...securityCode,
  ...resend.idle,
  /** The ways to log in that the customer has, such as "password". */
  challenges: [] as string[],
  ...challengesRequest.idle,
  /** Entered from the passkey login page, to which the way back then leads. */
  isLoginFlow: true,
};

/**
 * Derived from the initial value: a field added there is part of the type at once.
 */
export type MfaLoginState = typeof mfaLoginInitialState;

/**
 * Makes a reducer for cases that ignore the payload. The fields are built once, when the reducer
 * is created, and then reused for each such action.
 */
const set =
  (fields: Partial<MfaLoginState>) =>
  (state: MfaLoginState): MfaLoginState => ({ ...state, ...fields });

/**
 * NgRx runs two `on` entries for the same action one after the other, the second on the result of
 * the first. Thus `challengePassword` first marks the password request as running and further down
 * clears the flags of the resend. In the success cases of the challenges the payload is spread
 * before the flags, so that the flags win should names collide.
 */
const mfaLoginReducer = createReducer(
  mfaLoginInitialState,
  on(MfaLoginActions.resetMfaLoginState, (): MfaLoginState => mfaLoginInitialState),
  on(MfaLoginActions.setIsLoginFlow, (state, { payload }): MfaLoginState => ({
    ...state,
    isLoginFlow: payload,
  })),
  on(MfaLoginActions.setIdentity, (state, { payload }): MfaLoginState => ({
    ...state,
    identity: payload,
  })),

  on(MfaLoginActions.requestMfaTokenV2, set({ ...tokenRequest.running, providerAlias: '' })),
  on(MfaLoginActions.requestMfaTokenV2Success, (state, { payload }): MfaLoginState => ({
    ...state,
    ...tokenRequest.succeeded,
    providerAlias: payload || '',
  })),
  on(MfaLoginActions.requestMfaTokenV2Error, (state, { payload }): MfaLoginState => ({
    ...state,
    ...tokenRequest.failed(payload),
    providerAlias: '',
  })),

  on(MfaLoginActions.challengePassword, set(password.running)),
  on(MfaLoginActions.challengePasswordSuccess, (state, { payload }): MfaLoginState => ({
    ...state,
    ...payload,
    ...password.succeeded,
  })),
  on(MfaLoginActions.challengePasswordError, (state, { payload }): MfaLoginState => ({
    ...state,
    ...password.failed(payload),
  })),

  on(MfaLoginActions.addCardDetails, (state, { payload }): MfaLoginState => ({
    ...state,
    cardLastFourDigits: payload,
  })),
  on(MfaLoginActions.challengeCardPin, set({ ...card.running, ...noChallenge })),
  on(MfaLoginActions.challengeCardPinSuccess, (state, { payload }): MfaLoginState => ({
    ...state,
    ...payload,
    ...card.succeeded,
  })),
  on(MfaLoginActions.challengeCardDetailsError, (state, { payload }): MfaLoginState => ({
    ...state,
    ...card.failed({ message: payload.errorMessage, code: payload.errorCode }),
    cardLastFourDigits: '',
  })),
  on(
    MfaLoginActions.challengeCardDetailsReset,
    set({ ...card.idle, cardLastFourDigits: '', deviceUuid: null, maskedMobileNumber: '' }),
  ),

  on(MfaLoginActions.challengeCallCentreOtp, set(callCentre.running)),
  on(MfaLoginActions.challengeCallCentreOtpSuccess, (state, { payload }): MfaLoginState => ({
    ...state,
    ...payload,
    ...callCentre.succeeded,
  })),
  on(MfaLoginActions.challengeCallCentreOtpError, (state, { payload }): MfaLoginState => ({
    ...state,
    ...callCentre.failed({ message: payload.errorMessage, code: payload.errorCode }),
  })),
  on(
    MfaLoginActions.challengeCallCentreOtpReset,
    set({ ...callCentre.idle, deviceUuid: null, maskedMobileNumber: '' }),
  ),

  on(MfaLoginActions.challengeOtp, set({ ...securityCode, challengingOtp: true })),
  on(MfaLoginActions.challengeOtpSuccess, set({ ...securityCode, challengeOtpSuccess: true })),
  // The code page stays busy until it has told the customer and dispatches the reset.
  on(MfaLoginActions.challengeOtpError, (state, { payload }): MfaLoginState => ({
    ...state,
    challengeOtpErrorCode: payload.errorCode,
    challengeOtpErrorMessage: payload.errorMessage,
    challengeOtpSuccess: false,
  })),
  on(MfaLoginActions.challengeOtpReset, set(securityCode)),

  on(MfaLoginActions.resendPingSmsOtp, set(resend.running)),
  // The code that follows is another one.
  on(
    MfaLoginActions.challengePassword,
    MfaLoginActions.challengeCardPin,
    MfaLoginActions.challengeCallCentreOtp,
    set(resend.idle),
  ),
  on(MfaLoginActions.resendPingSmsOtpSuccess, (state, { payload }): MfaLoginState => ({
    ...state,
    ...resend.succeeded,
    deviceUuid: payload.deviceId,
    flowId: payload.flowId,
  })),
  on(MfaLoginActions.resendPingSmsOtpError, (state, { payload }): MfaLoginState => ({
    ...state,
    ...resend.failed(payload),
  })),
  on(MfaLoginActions.resendPingSmsOtpReset, set(resend.idle)),

  on(MfaLoginActions.getChallenges, set({ ...challengesRequest.running, challenges: [] })),
  on(MfaLoginActions.getChallengesSuccess, (state, { payload }): MfaLoginState => ({
    ...state,
    ...challengesRequest.succeeded,
    challenges: payload,
  })),
  on(MfaLoginActions.getChallengesError, (state, { payload }): MfaLoginState => ({
    ...state,
    ...challengesRequest.failed(payload),
    challenges: [],
  })),
);

/**
 * createFeature derives a selector from each field, such as `selectIdentity`, which the passkey
 * effects read. Renaming a field therefore renames its selector.
 */
export const mfaLoginSlice = createFeature({
  name: StoreFeatureKey.mfaLogin,
  reducer: mfaLoginReducer,
  // `selectState` reads the field called `state`, not the whole slice. The combined object is
  // memoised: it stays the same reference until one of the four values changes.
  extraSelectors: ({ selectFlowId, selectNonce, selectSession, selectState }) => ({
    /** What the answer to the security code must quote. */
    selectChallengeDetails: createSelector(
      selectFlowId,
      selectNonce,
      selectSession,
      selectState,
      (flowId, nonce, session, state) => ({ flowId, nonce, session, state }),
    ),
  }),
});
