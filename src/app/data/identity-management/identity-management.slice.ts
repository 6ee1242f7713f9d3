/*
 * Holds what the sign-up knows so far: contact data, the identity behind the code request, the
 * device registration, and how the two longer operations are going. The effects dispatch the
 * actions, the reducer folds them into one flat state, and the selectors derive from it what
 * depends on several fields or on the raw registration data. codeRequest and passkeyCreation each
 * supply their own three fields, while the errors of activation and registration are kept by hand.
 * A log-out empties the state just as resetIdentityManagement does.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  createSelector,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { Capacitor } from '@capacitor/core';
import { environment } from '../../core/config/environment';
import type { ErrorText } from '../../core/errors/error-code-message';
import type { PasskeyRegistration } from '../../core/store/auth.actions';
import { AuthActions } from '../../core/store/auth.actions';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { ActivateUserRequest } from '../onboarding/user.service';

/**
 * The props type without the call: an event that carries one string writes text() and gets its own
 * props.
 */
const text = props<{ payload: string }>;

/**
 * These four names are also fields of the state. setAuthIdentity spreads its payload straight into
 * it, so a field renamed here has to be renamed in the reply handling of the effects too.
 */
interface AuthIdentity {
  /**
   * Names the code request that is open. It is null from createUser until setAuthIdentity brings a
   * new one, and again after setUserIdentity.
   */
  otpUuid: string | null;
  providerAlias: string | null;
  userUuid: string | null;
  username: string | null;
}

/** Creating the login of a person who joins: mobile number, code, passkey. */
export const IdentityManagementActions = createActionGroup({
  source: 'Identity Management',
  events: {
    SetMobileNumberAndEmail: props<{ payload: { email: string; mobileNumber: string } }>(),
    CreateUser: props<{ payload: { mobileNumber: string } }>(),
    CreateUserSuccess: emptyProps(),
    CreateUserError: text(),
    RequestSecurityCodeErrorReset: emptyProps(),
    SetAuthIdentity: props<{ payload: AuthIdentity }>(),
    ActivateUser: props<{ payload: ActivateUserRequest }>(),
    ActivateUserError: props<{
      /**
       * The reducer keeps the message and drops the code, so whoever needs errorCode has to listen
       * to the action.
       */
      payload: { errorCode: string; errorMessage: string | ErrorText };
    }>(),
    ActivateUserErrorReset: emptyProps(),
    SetUserIdentity: text(),
    SetApplicationId: text(),
    RegisterDeviceV2: props<{ payload: { deviceName: string; type: 'FIDO2' } }>(),
    SetRegisterDeviceV2: props<{ payload: PasskeyRegistration }>(),
    RegisterDeviceV2Error: text(),
    PasskeyPair: emptyProps(),
    /** The payload is what the phone answered when it made the passkey. */
    ActivateDeviceV2: text(),
    ActivateDeviceV2Success: emptyProps(),
    ActivateDeviceV2Error: props<{ payload: { message: string; title: string } }>(),
    ResetIdentityManagement: emptyProps(),
  },
});

/** So the bank says it. */
const maxPasskeysReached = 'Maximum number of passkeys reached.';

/**
 * Gives the idle, running, succeeded and failed values of these three fields, which keeps them
 * from contradicting each other. The names must match fields of IdentityManagementState.
 */
const codeRequest = operation({
  loading: 'securityCodeRequesting',
  done: 'securityCodeRequested',
  error: 'securityCodeRequestError',
});

/**
 * Runs from passkeyPair to activateDeviceV2Success or activateDeviceV2Error, across two effects.
 * The title of the error is not among its fields, so the reducer cases set that beside it.
 */
const passkeyCreation = operation({
  loading: 'passkeyCreating',
  done: 'passkeyCreated',
  error: 'passkeyCreateErrorMessage',
});

export interface IdentityManagementState extends AuthIdentity {
  activateUserError: string | ErrorText | null;
  /**
   * The username read from the session token when the code was accepted.
   */
  applicationId: string | null;
  email: string | null;
  /** As it was typed. */
  mobileNumber: string | null;
  passkeyCreateErrorMessage: string | null;
  /**
   * Has to change together with passkeyCreateErrorMessage: a new try or a success clears it, or an
   * old title would stay behind.
   */
  passkeyCreateErrorTitle: string | null;
  passkeyCreated: boolean;
  passkeyCreating: boolean;
  /**
   * Also holds the message about a full list of passkeys, which selectActivationError doesn't
   * count as an error.
   */
  registerDeviceError: string | null;
  /**
   * Kept after the registration because makePasskey builds the passkey from it and
   * selectPasskeyCount counts in it.
   */
  registerDeviceResponse: PasskeyRegistration | null;
  securityCodeRequestError: string | null;
  securityCodeRequested: boolean;
  securityCodeRequesting: boolean;
  /** The code was right, and the bank is ready for this phone's passkey. */
  securityCodeVerified: boolean;
  /**
   * Worked out once, when the module loads, and no action changes it. A browser with the
   * environment 'production' gets false, one with another environment gets true, and a native app
   * gets false in both. When it is true, activateUser stores a random deviceUuid with the login.
   */
  skipPasskey: boolean;
  userId: string | null;
}

/**
 * The two idle spreads supply the six fields that aren't listed below them. A reset returns this
 * very object, so email and mobile number are gone as well.
 */
const initialState: IdentityManagementState = {
  ...codeRequest.idle,
  ...passkeyCreation.idle,
  activateUserError: null,
  applicationId: null,
  email: null,
  mobileNumber: null,
  otpUuid: null,
  passkeyCreateErrorTitle: null,
  providerAlias: null,
  registerDeviceError: null,
  registerDeviceResponse: null,
  securityCodeVerified: false,
  // A browser has none to offer. The bank's own environments want one from everybody.
  skipPasskey: environment.environment !== 'production' && !Capacitor.isNativePlatform(),
  userId: null,
  userUuid: null,
  username: null,
};

/**
 * For cases that write the same fields whatever the action carries. Cases that need the payload
 * are written out, since this function never sees the action.
 */
const set =
  (fields: Partial<IdentityManagementState>) =>
  (state: IdentityManagementState): IdentityManagementState => ({ ...state, ...fields });

/**
 * securityCodeVerified turns true in setRegisterDeviceV2 alone: an accepted code is not enough,
 * the device registration must be answered too. Both activateUser and registerDeviceV2 take it
 * back and clear the two errors, so a retry of the registration alone starts afresh as well.
 * createUser drops otpUuid and userId but leaves the contact data, so another code can be asked
 * for without typing the number again.
 */
export const identityManagementSlice = createFeature({
  name: StoreFeatureKey.identityManagement,
  reducer: createReducer(
    initialState,
    on(
      IdentityManagementActions.resetIdentityManagement,
      AuthActions.logout,
      (): IdentityManagementState => initialState,
    ),
    on(
      IdentityManagementActions.setMobileNumberAndEmail,
      IdentityManagementActions.setAuthIdentity,
      (state, { payload }): IdentityManagementState => ({ ...state, ...payload }),
    ),
    // Until the bank has sent another code, there is none that could be typed.
    on(
      IdentityManagementActions.createUser,
      set({ ...codeRequest.running, otpUuid: null, userId: null }),
    ),
    on(IdentityManagementActions.createUserSuccess, set(codeRequest.succeeded)),
    on(
      IdentityManagementActions.createUserError,
      (state, { payload }): IdentityManagementState => ({
        ...state,
        ...codeRequest.failed(payload),
      }),
    ),
    on(IdentityManagementActions.requestSecurityCodeErrorReset, set(codeRequest.idle)),
    // A second try must not end by what came of the first.
    on(
      IdentityManagementActions.activateUser,
      IdentityManagementActions.registerDeviceV2,
      set({ securityCodeVerified: false, activateUserError: null, registerDeviceError: null }),
    ),
    on(
      IdentityManagementActions.activateUserError,
      (state, { payload }): IdentityManagementState => ({
        ...state,
        activateUserError: payload.errorMessage,
      }),
    ),
    on(IdentityManagementActions.activateUserErrorReset, set({ activateUserError: null })),
    on(
      IdentityManagementActions.setUserIdentity,
      // The code is used up.
      (state, { payload: userId }): IdentityManagementState => ({
        ...state,
        userId,
        otpUuid: null,
      }),
    ),
    on(
      IdentityManagementActions.setApplicationId,
      (state, { payload: applicationId }): IdentityManagementState => ({ ...state, applicationId }),
    ),
    on(
      IdentityManagementActions.setRegisterDeviceV2,
      (state, { payload }): IdentityManagementState => ({
        ...state,
        registerDeviceResponse: payload,
        securityCodeVerified: true,
      }),
    ),
    on(
      IdentityManagementActions.registerDeviceV2Error,
      (state, { payload: registerDeviceError }): IdentityManagementState => ({
        ...state,
        registerDeviceError,
      }),
    ),
    on(
      IdentityManagementActions.passkeyPair,
      set({ ...passkeyCreation.running, passkeyCreateErrorTitle: null }),
    ),
    on(
      IdentityManagementActions.activateDeviceV2Success,
      set({ ...passkeyCreation.succeeded, passkeyCreateErrorTitle: null }),
    ),
    on(
      IdentityManagementActions.activateDeviceV2Error,
      (state, { payload: { message, title } }): IdentityManagementState => ({
        ...state,
        ...passkeyCreation.failed(message),
        passkeyCreateErrorTitle: title,
      }),
    ),
  ),
  // An activation error goes before a registration error. With no activation error, a
  // registerDeviceError equal to maxPasskeysReached gives null from selectActivationError and true
  // from selectMaxPasskeysReached; another text is handed on as the error. The comparison is
  // exact, so a single changed character in the bank's sentence would turn the full list into an
  // ordinary error. selectAuthIdentity builds a new object when one of its four parts changes, and
  // otherwise returns the last one.
  extraSelectors: ({
    selectOtpUuid,
    selectProviderAlias,
    selectUserUuid,
    selectUsername,
    selectEmail,
    selectMobileNumber,
    selectActivateUserError,
    selectRegisterDeviceError,
    selectRegisterDeviceResponse,
  }) => ({
    selectAuthIdentity: createSelector(
      selectOtpUuid,
      selectProviderAlias,
      selectUserUuid,
      selectUsername,
      (otpUuid, providerAlias, userUuid, username) => ({
        otpUuid,
        providerAlias,
        userUuid,
        username,
      }),
    ),
    /** The login is there, but this phone can't get a passkey of its own. */
    selectMaxPasskeysReached: createSelector(
      selectRegisterDeviceError,
      (error) => error === maxPasskeysReached,
    ),
    /** A full list of passkeys keeps nobody from going on. */
    selectActivationError: createSelector(
      selectActivateUserError,
      selectRegisterDeviceError,
      (activation, registration) =>
        activation ?? (registration === maxPasskeysReached ? null : registration),
    ),
    /** How many passkeys the person has already; null when the bank didn't tell. */
    selectPasskeyCount: createSelector(selectRegisterDeviceResponse, countPasskeys),
    selectIdentityManagementEmail: selectEmail,
    selectIdentityManagementMobileNumber: selectMobileNumber,
    selectOnboardingProviderAlias: selectProviderAlias,
  }),
});

/**
 * In WebAuthn creation options, excludeCredentials lists the credentials that exist already, so
 * its length is the count. Two entries give 2 and an empty list gives 0, which is an answer; a
 * missing list gives null, which means unknown.
 */
function countPasskeys(registration: PasskeyRegistration | null): number | null {
  try {
    // The cast checks nothing at run time, so the list is still treated as optional below.
    const options = JSON.parse(registration?.publicKeyCredentialCreationOptions ?? '') as {
      excludeCredentials?: unknown[];
    };
    return options.excludeCredentials?.length ?? null;
  } catch {
    // Text that can't be parsed ends here. A selector that threw would pass the error to whoever
    // reads it.
    return null;
  }
}
