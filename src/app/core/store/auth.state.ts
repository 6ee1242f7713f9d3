import type { CallError } from '../errors/call-error';
import type { PasskeyChallenge, PasskeyRegistration } from './auth.actions';
import { operation } from './operation';

export const longLifeLogin = operation({
  loading: 'loginWithLongLifeTokenLoading',
  done: 'loginWithLongLifeTokenSuccess',
  error: 'loginWithLongLifeTokenError',
  errorCode: 'loginWithLongLifeTokenErrorCode',
});
export const accessRequest = operation({
  loading: 'requestingAccessToken',
  done: 'requestingAccessTokenSuccess',
  error: 'requestingAccessTokenError',
});
export const passkeyLogin = operation({
  loading: 'loginWithPasskeyLoading',
  done: 'loginWithPasskeySuccess',
  error: 'loginWithPasskeyErrorMessage',
});
export const registration = operation(
  {
    loading: 'registeringPasskey',
    done: 'registerPasskeySuccess',
    error: 'registerPasskeyError',
    errorCode: 'registerPasskeyErrorCode',
  },
  '',
);
export const activation = operation({
  loading: 'activatingPasskey',
  done: 'activatePasskeySuccess',
  error: 'activatePasskeyErrorMessage',
});
export const passwordChallenge = operation({
  loading: 'challengingPassword',
  done: 'challengePasswordSuccess',
  error: 'challengePasswordErrorCode',
});
export const otpChallenge = operation(
  {
    loading: 'challengingOtp',
    done: 'challengeOtpSuccess',
    error: 'challengeOtpErrorMessage',
    errorCode: 'challengeOtpErrorCode',
  },
  '',
);
export const otpResend = operation({ loading: 'resendingOtp', done: 'resendOtpSuccess' });
export const passwordSetting = operation({
  loading: 'setPasswordLoading',
  done: 'setPasswordSuccess',
  error: 'setPasswordErrorMessage',
  errorCode: 'setPasswordErrorCode',
});
export const migration = operation({
  loading: 'prepareAuthMigrationLoading',
  done: 'prepareAuthMigrationSuccess',
  error: 'prepareAuthMigrationErrorMessage',
  errorCode: 'prepareAuthMigrationErrorCode',
});

export const noPasskeyChallenge: PasskeyChallenge = {
  deviceId: null,
  flowId: null,
  nonce: null,
  session: null,
  state: null,
  publicKeyCredentialRequestOptions: null,
};
export const noPasswordChallenge = {
  flowId: null,
  maskedMobileNumber: null,
  nonce: null,
  scope: null,
  session: null,
  state: null,
};
export const noLoginError = { error: null, errorCode: null };
export const noPasskeyLoginError = {
  loginWithPasskeyErrorMessage: null,
  loginWithPasskeyErrorTitle: null,
};
export const noLongLifeTokenError = {
  loginWithLongLifeTokenError: null,
  loginWithLongLifeTokenErrorCode: null,
};
export const noRegistrationError = { registerPasskeyError: '', registerPasskeyErrorCode: '' };

export const initialState = {
  /** Key of the authenticated session; the newer log-ins have none. */
  authKeyUuid: null as string | null,
  authenticated: false,
  authenticating: false,
  unauthenticated: true,
  unauthenticating: false,
  error: null as string | null,
  errorCode: null as string | null,
  confirmedPasscode: false,
  confirmingPasscode: false,

  generatedLongLifeToken: null as string | null,
  generateLongLifeTokenLoading: false,
  generateLongLifeTokenError: null as CallError | null,
  ...longLifeLogin.idle,

  /** "v1" the earlier identity provider, "v2" the newer one. */
  providerAlias: null as string | null,
  ...accessRequest.idle,

  ...noPasskeyChallenge,
  getPasskeyChallengeWithoutVerifyingSuccess: false,
  ...passkeyLogin.idle,
  loginWithPasskeyErrorTitle: null as string | null,
  /** The signed challenge, JSON text. */
  assertion: null as string | null,
  verifyingPasskey: false,
  verifyPasskeyWithoutSendingSuccess: false,

  registerDevice: null as PasskeyRegistration | null,
  ...registration.idle,
  ...activation.idle,
  activatePasskeyErrorTitle: null as string | null,

  email: null as string | null,
  mobile: null as string | null,
  userId: null as string | null,
  username: null as string | null,
  /** ISO time at which the create-login flow sent its code. */
  createUserOTPTimeout: null as string | null,

  maskedMobileNumber: null as string | null,
  scope: null as string | null,
  ...passwordChallenge.idle,
  challengePasswordWithMobilePayloadSuccess: false,
  challengePasswordWithMobilePayloadOtpSent: false,
  ...otpChallenge.idle,
  ...otpResend.idle,

  ...passwordSetting.idle,
  ...migration.idle,
  hasPassword: false,

  loginWithMobilePayload: false,
  loginWithMobilePayloadSuccess: false,
  loginWithMobilePayloadError: false,
  /** Null until this log-in has tried to pair the device. */
  devicePairingFailed: null as boolean | null,
};

export type AuthState = typeof initialState;
