/*
 * Turns the sign-up actions into calls of the user and passkey services, and their replies into
 * further actions. createUser asks for a code, and activateUser hands the code in, stores the
 * login, then dispatches registerDeviceV2. The reply to that puts the device id and the
 * registration data into the store, where passkeyPair finds them, so it has to wait until the
 * registration is answered. From there the way leads through makePasskey and activateDeviceV2 to
 * rememberPasskey, or straight to rememberPasskey when the activation has succeeded before.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import { catchError, exhaustMap, map, mergeMap, Observable, of, switchMap, tap } from 'rxjs';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { SomethingWentWrongDialog } from '../../core/errors/default-texts';
import { httpErrorHelpers, toCallError } from '../../core/errors/http-error-helpers';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { usernameOf } from '../../core/helpers/encoded-json';
import { formatters } from '../../core/helpers/formatters';
import { ProviderAlias } from '../../core/model/login';
import { AuthActions } from '../../core/store/auth.actions';
import { authSlice } from '../../core/store/auth.slice';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { FraudActions } from '../../core/store/fraud.actions';
import { answerTo } from '../../core/store/outcome';
import { selectAccessToken, TokensActions } from '../../core/store/tokens.slice';
import { PasskeyFailure, PasskeyService } from '../../device/passkey.service';
import { TrackingContentId, TrackingEventName } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { LoginSteps } from '../login/login-steps.service';
import { DeviceType } from '../login-devices/login-device';
import { PasskeyActivation } from '../login/passkey-activation.service';
import { PasskeyFailures } from '../login/passkey-failures.service';
import { OnboardingProgressSection } from '../onboarding/onboarding-codes';
import { OnboardingActions } from '../onboarding/onboarding.actions';
import { UserService } from '../onboarding/user.service';
import { IdentityManagementActions, identityManagementSlice } from './identity-management.slice';

/**
 * Goes with failures of the activation call; when making the passkey fails, PasskeyFailures
 * supplies the title as well as the message.
 */
const { title } = SomethingWentWrongDialog;

/** Makes the login of a person who joins: a mobile number that a code has confirmed, then a passkey. */
@Service()
export class IdentityManagementEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly userService = inject(UserService);
  private readonly passkeyService = inject(PasskeyService);
  private readonly passkeyActivation = inject(PasskeyActivation);
  private readonly passkeyFailures = inject(PasskeyFailures);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly trackingService = inject(TrackingService);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly steps = inject(LoginSteps);

  /**
   * Effects get an action after the reducers have handled it, so a signal read inside an effect
   * already shows what that action changed. Read these signals at the moment of use: a value taken
   * when the class is built would miss the ids and tokens that come later.
   */
  private readonly state = this.store.selectSignal(
    identityManagementSlice.selectIdentityManagementState,
  );
  private readonly deviceId = this.store.selectSignal(authSlice.selectDeviceId);
  private readonly accessToken = this.store.selectSignal(selectAccessToken);

  /**
   * Asks for a code, the first one or another. The flattening operator is switchMap because a
   * newer request makes the older one worthless: its otpUuid must not overwrite the newer one.
   */
  readonly createUser$ = callEffect(
    IdentityManagementActions.createUser,
    switchMap,
    ({ payload }) => this.userService.onboardingCreateUser(payload),
    {
      // The order counts. The otpUuid is in the state before createUserSuccess sets
      // securityCodeRequested, so whoever waits for that flag can send the code at once. A reply
      // without an access token leaves the tokens in the store as they are; one with a token uses
      // it as the session token too.
      success: ({ accessToken, otpUuid, providerAlias, authProviderUserId, username }) => [
        ...(accessToken
          ? [TokensActions.setTokens({ payload: { accessToken, sessionToken: accessToken } })]
          : []),
        IdentityManagementActions.setAuthIdentity({
          payload: {
            otpUuid,
            providerAlias: providerAlias ?? ProviderAlias.ping,
            userUuid: authProviderUserId,
            username,
          },
        }),
        AuthActions.setCreateUserOTPTimeout({ payload: new Date().toISOString() }),
        IdentityManagementActions.createUserSuccess(),
      ],
      failure: ({ message }) => IdentityManagementActions.createUserError({ payload: message }),
      // Whoever logs in instead, while another code is asked for, has tokens of their own.
      endedBy: [TokensActions.clearTokens, AuthActions.resetAuthState],
    },
  );

  /**
   * The stream passes on the actions it hears. Without dispatch: false they would be dispatched
   * again, come back here and go round without end.
   */
  readonly trackCreation$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(
          IdentityManagementActions.createUserSuccess,
          IdentityManagementActions.createUserError,
        ),
        tap(({ type }) => {
          const { UserCreationSuccess, UserCreationFailed } = TrackingEventName;
          const succeeded = type === IdentityManagementActions.createUserSuccess.type;
          // Nothing waits for the tracking, so it can't hold up the sign-up.
          void this.trackingService.trackEvent(
            succeeded ? UserCreationSuccess : UserCreationFailed,
            { contentId: TrackingContentId.Onboarding },
          );
        }),
      ),
    { dispatch: false },
  );

  /**
   * exhaustMap ignores a second activateUser while the first is under way, so a code isn't sent
   * twice by a double tap. The catchError sits inside, on the single call: on the outer stream, an
   * error would end the handling of this and later tries. It also catches a failure to store the
   * login.
   */
  readonly activateUser$ = createEffect(() =>
    this.actions$.pipe(
      ofType(IdentityManagementActions.activateUser),
      exhaustMap((action) =>
        this.userService.onboardingActivateUser(action.payload).pipe(
          switchMap((reply) => {
            // The same name serves as the username of the stored login and as the application id
            // in both slices and in the fraud detection.
            const applicationId = usernameOf(reply.sessionToken) ?? '';
            return this.steps
              .remember({
                username: applicationId,
                userId: reply.userId,
                providerAlias: this.state().providerAlias ?? ProviderAlias.ping,
                sessionTokenRefreshTimestamp: this.steps.expiryOf(reply),
                // Without a passkey there is no device that the bank knows.
                ...(this.state().skipPasskey && { deviceUuid: crypto.randomUUID() }),
              })
              .pipe(
                mergeMap((stored) => {
                  // These go out in the order of the list. The tokens come before setUserIdentity,
                  // which starts loadFlags$ and clears the used otpUuid, and the device
                  // registration comes last, when the tokens and ids are in the store.
                  const userId = reply.userId;
                  return [
                    stored,
                    TokensActions.setTokens({ payload: reply }),
                    IdentityManagementActions.setUserIdentity({ payload: userId }),
                    OnboardingActions.setUserIdentity({ payload: userId }),
                    AuthActions.authorizeAccess(),
                    IdentityManagementActions.setApplicationId({ payload: applicationId }),
                    OnboardingActions.setApplicationId({ payload: applicationId }),
                    FraudActions.startOnboardingFraudDetection({ applicationId }),
                    OnboardingActions.setProgressStep({
                      payload: OnboardingProgressSection.Login,
                    }),
                    answerTo(action, this.registration()),
                  ];
                }),
              );
          }),
          catchError((error: unknown) =>
            of(
              IdentityManagementActions.activateUserError({
                payload: {
                  errorCode: httpErrorHelpers.getErrorCode(error),
                  errorMessage: httpErrorHelpers.getErrorMessageByCode(error),
                },
              }),
            ),
          ),
        ),
      ),
    ),
  );

  /** Which version of the sign-up the person gets depends on them. */
  readonly loadFlags$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(IdentityManagementActions.setUserIdentity),
        switchMap(() => this.featureFlagService.initialiseIdentityFeatureFlags()),
      ),
    { dispatch: false },
  );

  /**
   * The device id is set before the registration data, because setRegisterDeviceV2 also sets
   * securityCodeVerified, and the passkey steps after it read the device id. The failure message
   * goes on unchanged: the slice compares it word for word to recognise a full list of passkeys.
   */
  readonly registerDeviceV2$ = callEffect(
    IdentityManagementActions.registerDeviceV2,
    ignoreRepeats,
    ({ payload }) => this.userService.v2RegisterDevice(payload),
    {
      success: (payload) => [
        AuthActions.setDeviceId({ payload: payload.deviceId }),
        IdentityManagementActions.setRegisterDeviceV2({ payload }),
      ],
      failure: ({ message }) =>
        IdentityManagementActions.registerDeviceV2Error({ payload: message }),
    },
  );

  /**
   * Asks first whether the activation for this device id has succeeded already, for instance when
   * a person tries again after its answer got lost. Then no second passkey is made. makePasskey
   * turns failures of the passkey service into actions itself, so what arrives in the catchError
   * comes mostly from the question or from storing.
   */
  readonly passkeyPair$ = createEffect(() =>
    this.actions$.pipe(
      ofType(IdentityManagementActions.passkeyPair),
      exhaustMap(() =>
        this.passkeyActivation.hasSucceeded(this.deviceId()).pipe(
          switchMap((succeeded) => (succeeded ? this.rememberPasskey() : this.makePasskey())),
          catchError((error: unknown) => of(activationFailed(error))),
        ),
      ),
    ),
  );

  /**
   * The passkey is remembered after the activation has been answered, never before. No reducer
   * handles activateDeviceV2 itself, so passkeyCreating, set by passkeyPair, stays on until the
   * success or error action.
   */
  readonly activateDeviceV2$ = createEffect(() =>
    this.actions$.pipe(
      ofType(IdentityManagementActions.activateDeviceV2),
      exhaustMap(({ payload: attestation }) =>
        this.passkeyActivation.activate(attestation, this.deviceId() ?? '').pipe(
          switchMap(() => this.rememberPasskey()),
          catchError((error: unknown) => of(activationFailed(error))),
        ),
      ),
    ),
  );

  /**
   * Needs the registration data and mobile number from the state. Success doesn't finish the work:
   * the attestation goes on as activateDeviceV2, which a separate effect picks up.
   */
  private makePasskey(): Observable<Action> {
    const { registerDeviceResponse, mobileNumber } = this.state();
    // The state keeps the number as it was typed, so the formatting has to come off before it can
    // serve as the username.
    const username = formatters.unformatMobileNumber(mobileNumber ?? '');
    return this.passkeyService.passkeyPair(registerDeviceResponse ?? {}, username).pipe(
      map(({ attestation }) =>
        IdentityManagementActions.activateDeviceV2({ payload: attestation }),
      ),
      catchError((error: PasskeyFailure) => {
        const payload = this.passkeyFailures.explain(
          error,
          'IdentityManagementEffects.passkeyPair$',
        );
        return of(IdentityManagementActions.activateDeviceV2Error({ payload }));
      }),
    );
  }

  /**
   * Both ways to a finished passkey end here. activateDeviceV2Success comes last, so
   * passkeyCreated turns true after the login is stored and saveProgress has been dispatched.
   */
  private rememberPasskey(): Observable<Action> {
    const deviceUuid = this.deviceId() ?? '';
    return this.steps
      .remember({ username: usernameOf(this.accessToken()), deviceUuid })
      .pipe(
        mergeMap((stored) => [
          stored,
          OnboardingActions.saveProgress({ payload: deviceUuid }),
          IdentityManagementActions.activateDeviceV2Success(),
        ]),
      );
  }

  private registration() {
    const { deviceName } = this.appMetadataService.metadata;
    return IdentityManagementActions.registerDeviceV2({
      payload: { deviceName, type: DeviceType.FIDO2 },
    });
  }
}

/**
 * For errors of calls, which toCallError puts into words. It needs nothing of the class, so both
 * passkey effects can share it.
 */
function activationFailed(error: unknown): Action {
  const payload = { message: toCallError(error).message, title };
  return IdentityManagementActions.activateDeviceV2Error({ payload });
}
