/*
 * Defines the actions by which the app's log-in flows talk to each other, with the shapes of their
 * payloads. Most flows run as a set: one action starts the request, a Success or Error action
 * brings its answer, and a Reset action clears the outcome. The auth slice records many of them in
 * its state, but some, such as sync and logoutSuccess, change nothing there. Error payloads differ
 * in shape from flow to flow, so a reducer has to read the one declared for its own action.
 */
import { createAction, createActionGroup, emptyProps, props } from '@ngrx/store';
import type { CallError } from '../errors/call-error';

/** What a passkey has to sign, and where its signature belongs. */
export interface PasskeyChallenge {
  /**
   * Null is a real value here: the auth slice copies it over whatever an earlier challenge left.
   */
  deviceId: string | null;
  flowId: string | null;
  nonce: string | null;
  session: string | null;
  state: string | null;
  /** JSON text, as the back end sent it. */
  publicKeyCredentialRequestOptions: string | null;
}

/** Where the answer to a one-time code belongs. */
export interface OtpChallenge {
  /**
   * Shares five names with PasskeyChallenge, and the auth slice stores both kinds under the same
   * keys, so a later challenge overwrites an earlier one.
   */
  deviceId: string | null;
  flowId: string | null;
  maskedMobileNumber: string | null;
  nonce: string | null;
  session: string | null;
  state: string | null;
}

/**
 * The auth slice keeps this object whole as registerDevice. The options may be absent, so whoever
 * makes the passkey must allow for undefined.
 */
export interface PasskeyRegistration {
  deviceId: string;
  /** JSON text from which the phone makes the passkey. */
  publicKeyCredentialCreationOptions?: string;
}

/**
 * For passkey failures: the auth slice stores the title in a field of its own, apart from the
 * message.
 */
export interface MessageAndTitle {
  message: string;
  title: string;
}

/**
 * Travels in two ways: directly on the action, as in loginError, or nested under payload, as in
 * authChallengeOtpError. Changing one into the other breaks the reducer that reads it.
 */
interface MessageAndCode {
  errorMessage: string;
  errorCode: string;
}

/**
 * Not called yet: each event calls it to get its own props, so authKey() stands for the full
 * declaration.
 */
const authKey = props<{ authKeyUuid: string | null }>;
const text = props<{ payload: string }>;

/**
 * The group derives creator and type from one name: LoginSuccess gives loginSuccess with the type
 * '[Auth] LoginSuccess'. The last entry is made separately because its creator's name,
 * sendPasskeyChallenge, differs from its type, '[Auth] PasskeyChallenge'.
 */
export const AuthActions = {
  ...createActionGroup({
    source: 'Auth',
    events: {
      Login: props<{ hashedPin: string; customerDetails: boolean }>(),
      LoginSuccess: authKey(),
      LoginError: props<MessageAndCode>(),
      LoginErrorReset: emptyProps(),
      // A function instead of props, so that the argument can be left out: authorizeAccess()
      // carries a null authKeyUuid.
      AuthorizeAccess: (authKeyUuid: string | null = null) => ({ authKeyUuid }),
      ConfirmPasscode: props<{ hashedPin: string }>(),
      ConfirmPasscodeSuccess: authKey(),
      ConfirmPasscodeError: props<MessageAndCode>(),
      ConfirmPasscodeReset: emptyProps(),

      Sync: props<{ payload: string | null }>(),
      SyncSuccess: emptyProps(),
      SyncError: props<{ payload: CallError }>(),
      SyncErrorReset: emptyProps(),
      Logout: emptyProps(),
      LogoutSuccess: emptyProps(),
      RevokeAccess: emptyProps(),
      ResetAuthState: emptyProps(),

      GenerateLongLifeToken: props<{ payload: Record<string, unknown> }>(),
      GenerateLongLifeTokenSuccess: text(),
      GenerateLongLifeTokenError: props<{ payload: CallError }>(),
      GenerateLongLifeTokenReset: emptyProps(),
      RefreshLongLifeToken: emptyProps(),
      LoginWithLongLifeToken: text(),
      LoginWithLongLifeTokenSuccess: props<{ payload: string | null }>(),
      LoginWithLongLifeTokenError: props<{ payload: MessageAndCode }>(),
      LoginWithLongLifeTokenErrorReset: emptyProps(),

      /** A 10-digit mobile number, or nothing for the stored user name. */
      RequestAccessToken: props<{ payload?: string }>(),
      RequestAccessTokenSuccess: text(),
      RequestAccessTokenError: text(),
      RequestAccessTokenReset: emptyProps(),

      GetPasskeyChallenge: emptyProps(),
      GetPasskeyChallengeWithMobilePayload: emptyProps(),
      GetPasskeyChallengeSuccess: props<{ payload: PasskeyChallenge }>(),
      GetPasskeyChallengeWithoutVerifying: emptyProps(),
      GetPasskeyChallengeWithoutVerifyingWithMobilePayload: emptyProps(),
      GetPasskeyChallengeWithoutVerifyingSuccess: props<{ payload: PasskeyChallenge }>(),
      VerifyPasskeyChallenge: emptyProps(),
      VerifyPasskeyChallengeSuccess: text(),
      VerifyPasskeyChallengeError: props<{ payload: MessageAndTitle }>(),
      VerifyPasskeyChallengeWithoutSending: emptyProps(),
      VerifyPasskeyChallengeWithoutSendingSuccess: text(),
      SendPasskeyChallengeSuccess: emptyProps(),
      LoginWithPasskey: emptyProps(),
      ResetLoginWithPasskey: emptyProps(),
      AuthenticatePasskey: emptyProps(),

      RegisterPasskey: emptyProps(),
      RegisterPasskeyAndPair: emptyProps(),
      RegisterPasskeySuccess: props<{ payload: PasskeyRegistration }>(),
      RegisterPasskeyError: props<{ message: string; code: string }>(),
      RegisterPasskeyAndPairError: emptyProps(),
      ResetRegisterPasskey: emptyProps(),
      SetDeviceId: text(),
      PairPasskey: emptyProps(),
      ActivatePasskey: text(),
      ActivatePasskeySuccess: emptyProps(),
      ActivatePasskeyError: props<{ payload: MessageAndTitle }>(),
      AuthoriseUser: emptyProps(),

      SetAuthIdentity: props<{
        /**
         * The auth slice turns an absent or empty email or mobile into null, and stores userUuid
         * as userId.
         */
        payload: { email?: string; mobile?: string; userUuid: string; username: string };
      }>(),
      SetCreateUserOTPTimeout: text(),

      AuthChallengePassword: props<{ payload: { deviceName: string; password: string } }>(),
      AuthChallengePasswordSuccess: props<{ payload: Partial<OtpChallenge & { scope: string }> }>(),
      AuthChallengePasswordError: text(),
      AuthChallengePasswordWithMobilePayload: emptyProps(),
      AuthChallengePasswordWithMobilePayloadSuccess: emptyProps(),
      AuthChallengePasswordWithMobilePayloadOtpSent: props<{ payload: OtpChallenge }>(),
      AuthResetChallengePassword: emptyProps(),
      AuthChallengeOtp: text(),
      AuthChallengeOtpSuccess: emptyProps(),
      AuthChallengeOtpError: props<{ payload: MessageAndCode }>(),
      AuthResetChallengeOtp: emptyProps(),
      AuthResendSmsOtp: emptyProps(),
      AuthResendSmsOtpSuccess: text(),
      AuthResendSmsOtpReset: emptyProps(),

      SetPassword: text(),
      SetPasswordMigration: props<{ payload?: string }>(),
      SetPasswordSuccess: emptyProps(),
      SetPasswordError: props<MessageAndCode>(),
      ResetSetPassword: emptyProps(),
      PrepareAuthMigration: props<{
        identityMigrationChallenge: 'passkey' | 'password';
        deviceName?: string;
      }>(),
      PrepareAuthMigrationSuccess: props<{ payload: { mfaOptions: string[] } }>(),
      PrepareAuthMigrationError: props<MessageAndCode>(),
      ResetPrepareAuthMigration: emptyProps(),

      LoginWithMobilePayload: emptyProps(),
      LoginWithMobilePayloadSuccess: emptyProps(),
      LoginWithMobilePayloadError: emptyProps(),
      DevicePairingFailed: props<{ payload: boolean }>(),
    },
  }),
  sendPasskeyChallenge: createAction('[Auth] PasskeyChallenge'),
};
