/*
 * Records the progress and outcome of logging in, logging out, passkeys, passwords, one-time codes
 * and migration in a single AuthState. A request mostly goes through four field sets from
 * auth.state: its start action spreads running, its answer succeeded or failed(...), and its reset
 * idle. Reducers with fixed results use set, while those that need the payload spread the state
 * themselves. Spreads apply from left to right, so a field named later wins over the same field in
 * an earlier set. Passkey, password and one-time code challenges share fields such as flowId and
 * session, so they overwrite each other's details.
 */
import { createFeature, createReducer, on } from '@ngrx/store';
import { AuthActions, PasskeyChallenge } from './auth.actions';
import {
  AuthState,
  longLifeLogin,
  accessRequest,
  passkeyLogin,
  registration,
  activation,
  passwordChallenge,
  otpChallenge,
  otpResend,
  passwordSetting,
  migration,
  noPasskeyChallenge,
  noPasswordChallenge,
  noLoginError,
  noPasskeyLoginError,
  noLongLifeTokenError,
  noRegistrationError,
  initialState,
} from './auth.state';
import { StoreFeatureKey } from './store-feature-key';

/**
 * Makes a reducer for an action whose payload does not matter. The fields are evaluated once,
 * while the slice is being built, so they can hold neither payload values nor anything read from
 * the current state; such cases need a reducer of their own. That is also why this constant must
 * stand above authSlice. Fields that are not named keep their values: logout sets unauthenticating
 * to true but leaves authenticated as it was, and revokeAccess later makes that false. The state
 * is copied, not changed in place, as NgRx needs a new object to notice a change.
 */
const set =
  (fields: Partial<AuthState>) =>
  (state: AuthState): AuthState => ({ ...state, ...fields });

/**
 * Renames an error's fields to those passed to the failed(...) helpers: { errorMessage: 'Wrong
 * code', errorCode: 'E1' } becomes { message: 'Wrong code', code: 'E1' }. Some callers hand over a
 * nested payload, as for authChallengeOtpError, others the action itself, as for setPasswordError.
 * Picking two fields by name keeps the action's type out of the state in the second case. Passkey
 * registration does not need this, since its error action already carries message and code, and
 * the log-in and activation of passkeys pass a plain message and keep the title apart.
 */
const failure = ({ errorMessage, errorCode }: { errorMessage: string; errorCode: string }) => ({
  message: errorMessage,
  code: errorCode,
});

/**
 * The login action clears authKeyUuid and authenticated before any answer, so a failed attempt
 * leaves both cleared. loginSuccess and authorizeAccess share a reducer, which means
 * authorizeAccess() without an argument sets authenticated to true with a null key. In
 * authChallengePasswordSuccess the payload is spread before the status fields, so the status wins,
 * and a key missing from the partial payload keeps its former value. Starting a passkey
 * registration also resets the previous activation, while starting an activation clears the
 * registration error. For the migration, mfaOptions of ['password'] make hasPassword true and an
 * empty list makes it false.
 */
export const authSlice = createFeature({
  name: StoreFeatureKey.auth,
  reducer: createReducer(
    initialState,

    on(
      AuthActions.login,
      set({ authKeyUuid: null, authenticated: false, authenticating: true, ...noLoginError }),
    ),
    on(
      AuthActions.loginSuccess,
      AuthActions.authorizeAccess,
      (state, { authKeyUuid }): AuthState => ({
        ...state,
        authKeyUuid,
        authenticated: true,
        authenticating: false,
        unauthenticated: false,
        ...noLoginError,
      }),
    ),
    on(AuthActions.loginError, (state, { errorMessage: error, errorCode }): AuthState => ({
      ...state,
      authenticating: false,
      error,
      errorCode,
    })),
    on(AuthActions.loginErrorReset, set(noLoginError)),
    on(AuthActions.confirmPasscode, set({ confirmingPasscode: true })),
    on(AuthActions.confirmPasscodeSuccess, (state, { authKeyUuid }): AuthState => ({
      ...state,
      authKeyUuid,
      confirmedPasscode: true,
      confirmingPasscode: false,
      ...noLoginError,
    })),
    on(
      AuthActions.confirmPasscodeError,
      (state, { errorMessage: error, errorCode }): AuthState => ({
        ...state,
        confirmingPasscode: false,
        error,
        errorCode,
      }),
    ),
    on(
      AuthActions.confirmPasscodeReset,
      set({ confirmedPasscode: false, confirmingPasscode: false, ...noLoginError }),
    ),

    on(
      AuthActions.logout,
      set({ authKeyUuid: null, error: null, unauthenticated: false, unauthenticating: true }),
    ),
    on(
      AuthActions.revokeAccess,
      set({
        authKeyUuid: null,
        authenticated: false,
        authenticating: false,
        error: null,
        loginWithLongLifeTokenLoading: false,
        loginWithLongLifeTokenSuccess: false,
        unauthenticated: true,
        unauthenticating: false,
      }),
    ),
    on(AuthActions.resetAuthState, (): AuthState => initialState),

    on(
      AuthActions.generateLongLifeToken,
      set({
        generateLongLifeTokenError: null,
        generateLongLifeTokenLoading: true,
        generatedLongLifeToken: null,
      }),
    ),
    on(AuthActions.generateLongLifeTokenSuccess, (state, { payload }): AuthState => ({
      ...state,
      generateLongLifeTokenError: null,
      generateLongLifeTokenLoading: false,
      generatedLongLifeToken: payload,
    })),
    on(AuthActions.generateLongLifeTokenError, (state, { payload }): AuthState => ({
      ...state,
      generateLongLifeTokenError: payload,
      generateLongLifeTokenLoading: false,
      generatedLongLifeToken: null,
    })),
    on(
      AuthActions.generateLongLifeTokenReset,
      set({
        generateLongLifeTokenError: null,
        generateLongLifeTokenLoading: false,
        generatedLongLifeToken: null,
      }),
    ),
    on(AuthActions.loginWithLongLifeToken, set(longLifeLogin.running)),
    on(AuthActions.loginWithLongLifeTokenSuccess, (state, { payload }): AuthState => ({
      ...state,
      ...longLifeLogin.succeeded,
      authKeyUuid: payload,
    })),
    on(AuthActions.loginWithLongLifeTokenError, (state, { payload }): AuthState => ({
      ...state,
      ...longLifeLogin.failed(failure(payload)),
    })),
    on(AuthActions.loginWithLongLifeTokenErrorReset, set(noLongLifeTokenError)),

    on(AuthActions.requestAccessToken, set({ ...accessRequest.running, providerAlias: null })),
    on(AuthActions.requestAccessTokenSuccess, (state, { payload }): AuthState => ({
      ...state,
      ...accessRequest.succeeded,
      providerAlias: payload,
    })),
    on(AuthActions.requestAccessTokenError, (state, { payload }): AuthState => ({
      ...state,
      ...accessRequest.failed(payload),
      providerAlias: null,
    })),
    on(AuthActions.requestAccessTokenReset, set({ ...accessRequest.idle, providerAlias: null })),

    on(
      AuthActions.getPasskeyChallenge,
      AuthActions.getPasskeyChallengeWithMobilePayload,
      set({ ...noPasskeyChallenge, ...passkeyLogin.running, loginWithPasskeyErrorTitle: null }),
    ),
    on(AuthActions.getPasskeyChallengeSuccess, (state, { payload }): AuthState => ({
      ...state,
      ...challengeOf(payload),
    })),
    on(
      AuthActions.getPasskeyChallengeWithoutVerifying,
      AuthActions.getPasskeyChallengeWithoutVerifyingWithMobilePayload,
      set({ ...noPasskeyChallenge, getPasskeyChallengeWithoutVerifyingSuccess: false }),
    ),
    on(AuthActions.getPasskeyChallengeWithoutVerifyingSuccess, (state, { payload }): AuthState => ({
      ...state,
      ...challengeOf(payload),
      getPasskeyChallengeWithoutVerifyingSuccess: true,
    })),
    on(
      AuthActions.loginWithPasskey,
      AuthActions.verifyPasskeyChallenge,
      set({ ...passkeyLogin.running, loginWithPasskeyErrorTitle: null }),
    ),
    on(AuthActions.verifyPasskeyChallengeSuccess, (state, { payload }): AuthState => ({
      ...state,
      assertion: payload,
      verifyingPasskey: false,
    })),
    on(
      AuthActions.verifyPasskeyChallengeWithoutSending,
      set({ verifyPasskeyWithoutSendingSuccess: false, verifyingPasskey: true }),
    ),
    on(
      AuthActions.verifyPasskeyChallengeWithoutSendingSuccess,
      (state, { payload }): AuthState => ({
        ...state,
        assertion: payload,
        verifyPasskeyWithoutSendingSuccess: true,
        verifyingPasskey: false,
      }),
    ),
    on(
      AuthActions.verifyPasskeyChallengeError,
      (state, { payload: { message, title } }): AuthState => ({
        ...state,
        ...passkeyLogin.failed(message),
        loginWithPasskeyErrorTitle: title,
      }),
    ),
    on(
      AuthActions.sendPasskeyChallengeSuccess,
      set({ ...passkeyLogin.succeeded, loginWithPasskeyErrorTitle: null }),
    ),
    on(
      AuthActions.resetLoginWithPasskey,
      set({
        ...passkeyLogin.idle,
        ...noPasskeyLoginError,
        getPasskeyChallengeWithoutVerifyingSuccess: false,
        publicKeyCredentialRequestOptions: null,
        verifyPasskeyWithoutSendingSuccess: false,
      }),
    ),

    on(
      AuthActions.registerPasskey,
      AuthActions.registerPasskeyAndPair,
      set({ ...activation.idle, activatePasskeyErrorTitle: null, ...registration.running }),
    ),
    on(AuthActions.registerPasskeySuccess, (state, { payload }): AuthState => ({
      ...state,
      ...registration.succeeded,
      registerDevice: payload,
    })),
    on(AuthActions.registerPasskeyError, (state, { message, code }): AuthState => ({
      ...state,
      ...registration.failed({ message, code }),
    })),
    on(AuthActions.resetRegisterPasskey, set(registration.idle)),
    on(
      AuthActions.pairPasskey,
      AuthActions.activatePasskey,
      set({ ...activation.running, activatePasskeyErrorTitle: null, ...noRegistrationError }),
    ),
    on(
      AuthActions.activatePasskeySuccess,
      set({ activatePasskeySuccess: true, activatingPasskey: false, ...noRegistrationError }),
    ),
    on(AuthActions.activatePasskeyError, (state, { payload: { message, title } }): AuthState => ({
      ...state,
      ...activation.failed(message),
      activatePasskeyErrorTitle: title,
    })),
    on(AuthActions.setDeviceId, (state, { payload }): AuthState => ({
      ...state,
      deviceId: payload,
    })),
    on(
      AuthActions.setAuthIdentity,
      (state, { payload: { email, mobile, userUuid, username } }): AuthState => ({
        ...state,
        email: email || null,
        mobile: mobile || null,
        userId: userUuid,
        username,
      }),
    ),
    on(AuthActions.setCreateUserOTPTimeout, (state, { payload }): AuthState => ({
      ...state,
      createUserOTPTimeout: payload,
    })),

    on(
      AuthActions.authChallengePassword,
      set({ ...passwordChallenge.running, ...noPasswordChallenge }),
    ),
    on(AuthActions.authChallengePasswordSuccess, (state, { payload }): AuthState => ({
      ...state,
      ...payload,
      ...passwordChallenge.succeeded,
    })),
    on(AuthActions.authChallengePasswordError, (state, { payload }): AuthState => ({
      ...state,
      ...passwordChallenge.failed(payload),
      ...noPasswordChallenge,
    })),
    on(
      AuthActions.authChallengePasswordWithMobilePayloadSuccess,
      set({
        challengePasswordErrorCode: null,
        challengePasswordWithMobilePayloadSuccess: true,
        challengingPassword: false,
      }),
    ),
    on(
      AuthActions.authChallengePasswordWithMobilePayloadOtpSent,
      (state, { payload }): AuthState => ({
        ...state,
        ...payload,
        challengePasswordWithMobilePayloadOtpSent: true,
        challengingPassword: false,
      }),
    ),
    on(AuthActions.authResetChallengePassword, set(passwordChallenge.idle)),
    on(AuthActions.authChallengeOtp, set(otpChallenge.running)),
    on(AuthActions.authChallengeOtpSuccess, set(otpChallenge.succeeded)),
    on(AuthActions.authChallengeOtpError, (state, { payload }): AuthState => ({
      ...state,
      ...otpChallenge.failed(failure(payload)),
    })),
    on(AuthActions.authResetChallengeOtp, set(otpChallenge.idle)),
    on(AuthActions.authResendSmsOtp, set(otpResend.running)),
    on(AuthActions.authResendSmsOtpSuccess, (state, { payload }): AuthState => ({
      ...state,
      ...otpResend.succeeded,
      flowId: payload || state.flowId, // the new code answers the flow in which it was sent
    })),
    on(AuthActions.authResendSmsOtpReset, set(otpResend.idle)),

    on(AuthActions.setPassword, set(passwordSetting.running)),
    on(AuthActions.setPasswordSuccess, set(passwordSetting.succeeded)),
    on(AuthActions.setPasswordError, (state, error): AuthState => ({
      ...state,
      ...passwordSetting.failed(failure(error)),
    })),
    on(AuthActions.resetSetPassword, set(passwordSetting.idle)),
    on(AuthActions.prepareAuthMigration, set(migration.running)),
    on(AuthActions.prepareAuthMigrationSuccess, (state, { payload }): AuthState => ({
      ...state,
      ...migration.succeeded,
      hasPassword: payload.mfaOptions.includes('password'),
    })),
    on(AuthActions.prepareAuthMigrationError, (state, error): AuthState => ({
      ...state,
      ...migration.failed(failure(error)),
    })),
    on(AuthActions.resetPrepareAuthMigration, set(migration.idle)),

    on(
      AuthActions.loginWithMobilePayload,
      set({
        loginWithMobilePayload: true,
        loginWithMobilePayloadError: false,
        loginWithMobilePayloadSuccess: false,
      }),
    ),
    on(
      AuthActions.loginWithMobilePayloadError,
      set({
        loginWithMobilePayload: false,
        loginWithMobilePayloadError: true,
        loginWithMobilePayloadSuccess: false,
      }),
    ),
    on(
      AuthActions.loginWithMobilePayloadSuccess,
      set({
        loginWithMobilePayload: false,
        loginWithMobilePayloadError: false,
        loginWithMobilePayloadSuccess: true,
      }),
    ),
    on(AuthActions.devicePairingFailed, (state, { payload }): AuthState => ({
      ...state,
      devicePairingFailed: payload,
    })),
  ),
});

/** The challenge's own fields: a reply also holds tokens, which do not belong here. */
function challengeOf(reply: PasskeyChallenge): PasskeyChallenge {
  // Types are gone at run time, so spreading the reply itself would copy each extra key it holds
  // into the store, although PasskeyChallenge does not name it. Picking the fields by name
  // prevents that. A field added to PasskeyChallenge must therefore be added here and in the
  // returned object as well; if it is required, the compiler reports its absence from the result.
  // The name state means the challenge's own text, not the slice's state, which this function
  // never sees.
  const { deviceId, flowId, nonce, session, state, publicKeyCredentialRequestOptions } = reply;
  // All six keys are present in the result, so both success reducers replace the whole challenge
  // and a null in the reply overwrites an older value. With a flowId of 'f1' in the state, a reply
  // whose flowId is null leaves null, not 'f1'. This differs from authResendSmsOtpSuccess, which
  // keeps the old flowId when its payload is empty. The request options stay JSON text here, so
  // whoever uses them has to parse them. Both reducers spread this result after the state, since
  // the other order would let the old values win.
  return { deviceId, flowId, nonce, session, state, publicKeyCredentialRequestOptions };
}
