/*
 * Runs two chains of actions, in which one effect ends by dispatching the action that starts the
 * next. Logging in goes from `getPasskeyChallenge` over `verifyPasskeyChallenge` to
 * `sendPasskeyChallenge`; making a passkey goes from `registerPasskeyAndPair` over `pairPasskey`
 * to `activatePasskey`. The challenge, the assertion and the registration travel through the auth
 * state, so the action that brings them must come before the action whose effect reads them.
 * Failed requests are caught inside the inner streams and become error actions, which leaves the
 * effect listening for the next attempt.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { catchError, concat, defer, map, mergeMap, Observable, of, switchMap } from 'rxjs';
import { AuthService } from '../../../core/api/identity/auth.service';
import type { PasskeyChallengeReply } from '../../../core/api/identity/login-replies';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { SomethingWentWrongDialog } from '../../../core/errors/default-texts';
import { httpErrorHelpers, toCallError } from '../../../core/errors/http-error-helpers';
import { usernameOf } from '../../../core/helpers/encoded-json';
import { formatters } from '../../../core/helpers/formatters';
import { LoginMethod } from '../../../core/model/login';
import { AuthActions, PasskeyRegistration } from '../../../core/store/auth.actions';
import { authSlice } from '../../../core/store/auth.slice';
import { selectAccessToken, TokensActions } from '../../../core/store/tokens.slice';
import { UiActions } from '../../../core/store/ui.slice';
import { PasskeyFailure, PasskeyService } from '../../../device/passkey.service';
import { UserService } from '../../../data/onboarding/user.service';
import { PasskeyActivation } from '../../../data/login/passkey-activation.service';
import { PasskeyFailures } from '../../../data/login/passkey-failures.service';
import { LoginSteps } from '../../../data/login/login-steps.service';
import { attempt } from './login-attempt';
import { mfaLoginSlice } from './mfa-login.slice';
import { toIdentity } from './typed-identity';

const defaultTitle = SomethingWentWrongDialog.title;

/** Passkeys: log in with one, and make one for this device. */
@Service()
export class PasskeyEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly authService = inject(AuthService);
  private readonly userService = inject(UserService);
  private readonly passkeyService = inject(PasskeyService);
  private readonly passkeyActivation = inject(PasskeyActivation);
  private readonly passkeyFailures = inject(PasskeyFailures);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly steps = inject(LoginSteps);

  /**
   * Read inside the callbacks, so that a step sees the state as it is when the step runs, not as
   * it was when the effect was created.
   */
  private readonly auth = this.store.selectSignal(authSlice.selectAuthState);
  private readonly accessToken = this.store.selectSignal(selectAccessToken);
  private readonly typedIdentity = this.store.selectSignal(mfaLoginSlice.selectIdentity);

  /**
   * The success action goes first because signing takes the request options from the auth state.
   * In the other order it would find none, or those of an earlier challenge.
   */
  readonly getPasskeyChallenge$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.getPasskeyChallenge),
      attempt(this.actions$, () =>
        this.requestChallenge((payload) => [
          AuthActions.getPasskeyChallengeSuccess({ payload }),
          AuthActions.verifyPasskeyChallenge(),
        ]),
      ),
    ),
  );

  /**
   * Stops once the challenge is in; signing waits for an action of its own.
   */
  readonly getPasskeyChallengeWithoutVerifying$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.getPasskeyChallengeWithoutVerifying),
      attempt(this.actions$, () =>
        this.requestChallenge((payload) => [
          AuthActions.getPasskeyChallengeWithoutVerifyingSuccess({ payload }),
        ]),
      ),
    ),
  );

  /**
   * `sendPasskeyChallenge` carries no payload: its effect finds the assertion in the auth state,
   * so the success action has to precede it.
   */
  readonly verifyPasskeyChallenge$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.verifyPasskeyChallenge),
      attempt(this.actions$, () =>
        this.signChallenge('AuthEffects.verifyPasskeyChallenge$', (payload) => [
          AuthActions.verifyPasskeyChallengeSuccess({ payload }),
          AuthActions.sendPasskeyChallenge(),
        ]),
      ),
    ),
  );

  /**
   * Signs like the effect above but ends with the assertion, without sending it to the back end.
   */
  readonly verifyPasskeyChallengeWithoutSending$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.verifyPasskeyChallengeWithoutSending),
      attempt(this.actions$, () =>
        this.signChallenge('AuthEffects.verifyPasskeyChallengeWithoutSending$', (payload) => [
          AuthActions.verifyPasskeyChallengeWithoutSendingSuccess({ payload }),
        ]),
      ),
    ),
  );

  /**
   * Sends the signed challenge, pairs the device with the reply, then opens the session. `concat`
   * holds the closing actions back until `openSession` has completed, so
   * `sendPasskeyChallengeSuccess` is not dispatched before the session is there.
   */
  readonly sendPasskeyChallenge$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.sendPasskeyChallenge),
      attempt(this.actions$, () => {
        // Taken once, before the first call: the device id stored at the end belongs to the
        // challenge that was sent, even if the state changes meanwhile.
        const { assertion, deviceId, flowId, nonce, session, state } = this.auth();
        if (!assertion) {
          return of(loginFailed('no assertion found'));
        }
        // Missing parts are sent as empty text; a missing assertion is what stops the step.
        const details = {
          flowId: flowId ?? '',
          nonce: nonce ?? '',
          session: session ?? '',
          state: state ?? '',
        };
        // The inner catchError covers sending, pairing and opening the session alike. The
        // arguments of `of` are computed as soon as the paired reply is in, thus before the
        // session is opened, although they are emitted after it.
        return this.steps.pingSetup((mobilePayload) =>
          this.authService.sendPasskeyChallenge({ ...details, assertion, mobilePayload }).pipe(
            switchMap((reply) => this.steps.pairDevice(reply)),
            switchMap((reply) =>
              concat(
                this.steps.openSession(reply, {
                  username: usernameOf(reply.accessToken),
                  deviceUuid: deviceId,
                  // By it the start page knows a customer: who goes on with a sign-up is none yet.
                  ...(this.isApplicant() ? {} : { loginMethod: LoginMethod.passkey }),
                }),
                of(
                  ...this.steps.resumeSignUp(),
                  this.steps.countLogin(),
                  this.countPasskeyLogin(),
                  AuthActions.sendPasskeyChallengeSuccess(),
                ),
              ),
            ),
            catchError((error: unknown) => of(loginFailed(toCallError(error).message))),
          ),
        );
      }),
    ),
  );

  /**
   * Allows for a second try. If the activation of the device in the state has already succeeded,
   * nothing is registered or paired again and the passkey is merely remembered; otherwise a device
   * is registered and `pairPasskey` follows.
   */
  readonly registerPasskeyAndPair$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.registerPasskeyAndPair),
      attempt(this.actions$, () => {
        // Undefined on a first try. The `!` below relies on `hasSucceeded` not answering true
        // without a device id.
        const { registerDevice } = this.auth();
        return this.passkeyActivation.hasSucceeded(registerDevice?.deviceId).pipe(
          switchMap((succeeded) =>
            succeeded
              ? concat(
                  of(AuthActions.registerPasskeySuccess({ payload: registerDevice! })),
                  this.rememberPasskey(registerDevice!.deviceId),
                )
              : this.registerDevice(AuthActions.pairPasskey()),
          ),
          catchError((error: unknown) => {
            // A failed registration is already turned into this action within `registerDevice`;
            // what arrives here comes from the check or from remembering the passkey.
            const { message, code } = toCallError(error);
            return of(AuthActions.registerPasskeyError({ message, code }));
          }),
        );
      }),
    ),
  );

  /**
   * Passes no follow-up action, so the chain ends with the registration and pairing has to be
   * started separately.
   */
  readonly registerPasskey$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.registerPasskey),
      attempt(this.actions$, () => this.registerDevice()),
    ),
  );

  /**
   * Has the device create the passkey for the registration in the state, and hands the attestation
   * on as the payload of `activatePasskey`.
   */
  readonly pairPasskey$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.pairPasskey),
      attempt(this.actions$, () => {
        // Filled by an earlier registration; without it there is nothing to pair, and the device
        // is not asked.
        const { registerDevice, mobile } = this.auth();
        if (!registerDevice) {
          return of(pairingFailed('no passkeyPairPayload found'));
        }
        const customer = this.steps.storage().cachedCustomerDetails;
        // `||` rather than `??`, so that an empty number also gives way to the cached one. With
        // neither, the passkey is made with an empty identity.
        const identity = mobile || customer?.mobileNumber || '';
        return this.passkeyService
          .passkeyPair(registerDevice, formatters.unformatMobileNumber(identity))
          .pipe(
            map(({ attestation }) => AuthActions.activatePasskey({ payload: attestation })),
            catchError((error: PasskeyFailure) => {
              // Failures on the device are put into words by PasskeyFailures, whereas failed calls
              // to the back end go through `toCallError` and `pairingFailed`.
              const payload = this.passkeyFailures.explain(error, 'AuthEffects.passkeyPair$');
              return of(AuthActions.activatePasskeyError({ payload }));
            }),
          );
      }),
    ),
  );

  readonly activatePasskey$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.activatePasskey),
      attempt(this.actions$, ({ payload: attestation }) => {
        // The id that `registerDevice` put into the state. Reading it once makes sure that the
        // device activated and the device remembered are the same.
        const deviceId = this.auth().deviceId ?? '';
        return this.passkeyActivation.activate(attestation, deviceId).pipe(
          switchMap(() => this.rememberPasskey(deviceId)),
          catchError((error: unknown) => of(pairingFailed(toCallError(error).message))),
        );
      }),
    ),
  );

  /**
   * Ends like `rememberPasskey` but passes on just the user name, with neither a device nor a
   * log-in method. `remember` yields an action, which is dispatched ahead of the two that report
   * success.
   */
  readonly authoriseUser$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.authoriseUser),
      switchMap(() => this.steps.remember({ username: usernameOf(this.accessToken()) })),
      mergeMap((stored) => [
        stored,
        AuthActions.authorizeAccess(),
        AuthActions.activatePasskeySuccess(),
      ]),
    ),
  );

  /** For whoever has just typed who they are; else for the customer that this device knows. */
  private requestChallenge(succeed: (reply: PasskeyChallengeReply) => Action[]) {
    // Text that `toIdentity` turns down counts as not typed: "two words" becomes '' and the stored
    // user name is used. With neither, the request goes out with an empty name.
    const username = toIdentity(this.typedIdentity()) || this.steps.storage().username || '';
    return this.authService.authorizeSession(username).pipe(
      mergeMap((reply) => {
        // A reply may come without a token, and then the tokens in the store are left alone. If
        // there is one, it serves as access and session token, and is set before the success
        // actions so that the steps they start can use it.
        const { accessToken } = reply;
        return [
          ...(accessToken
            ? [TokensActions.setTokens({ payload: { accessToken, sessionToken: accessToken } })]
            : []),
          ...succeed(reply as PasskeyChallengeReply),
        ];
      }),
      catchError((error: unknown) => of(loginFailed(toCallError(error).message))),
    );
  }

  /**
   * Shared by the two verifying effects, which differ in the actions they build from the assertion
   * and in the name passed on to explain a failure.
   */
  private signChallenge(
    method: string,
    succeed: (assertion: string) => Action[],
  ): Observable<Action> {
    // Deferred, so that the request options are read on subscription and not when the stream is
    // built.
    return defer(() => {
      const { publicKeyCredentialRequestOptions } = this.auth();
      if (!publicKeyCredentialRequestOptions) {
        return of(loginFailed('no passkeys found'));
      }
      return this.passkeyService.passkeyAuthenticate(publicKeyCredentialRequestOptions).pipe(
        mergeMap(({ assertion }) => succeed(assertion)),
        catchError((error: PasskeyFailure) => {
          const payload = this.passkeyFailures.explain(error, method);
          return of(AuthActions.verifyPasskeyChallengeError({ payload }));
        }),
      );
    });
  }

  /** From now on it logs the customer in on this device. */
  private rememberPasskey(deviceUuid: string): Observable<Action> {
    // All three values are stored together, so the device, the customer and the method belong to
    // one another. Access is authorised after that, and `activatePasskeySuccess` closes the chain.
    return this.steps
      .remember({
        deviceUuid,
        username: usernameOf(this.accessToken()),
        loginMethod: LoginMethod.passkey,
      })
      .pipe(
        mergeMap((stored) => [
          stored,
          AuthActions.authorizeAccess(),
          AuthActions.activatePasskeySuccess(),
        ]),
      );
  }

  /**
   * Emits the device id and the registration before `next`, because pairing reads the one and
   * activation the other from the auth state. Called with `pairPasskey` it yields three actions,
   * called without arguments two.
   */
  private registerDevice(...next: Action[]): Observable<Action> {
    const { deviceName } = this.appMetadataService.metadata;
    return this.userService.v2RegisterDevice({ deviceName, type: 'FIDO2' }).pipe(
      mergeMap((payload: PasskeyRegistration) => [
        AuthActions.setDeviceId({ payload: payload.deviceId }),
        AuthActions.registerPasskeySuccess({ payload }),
        ...next,
      ]),
      catchError((error: unknown) => {
        const message = httpErrorHelpers.getTextErrorMessageByCode(error);
        const code = httpErrorHelpers.getErrorCode(error);
        return of(AuthActions.registerPasskeyError({ message, code }));
      }),
    );
  }

  /** A sign-up was begun on this device, and nobody has said that they are a customer. */
  private isApplicant(): boolean {
    // The raw text counts here, not the result of `toIdentity`: even input that it turns down
    // makes this false. With a stored device id, no customer id, no log-in method and nothing
    // typed it is true, and the passkey is not stored as log-in method.
    const { customerId, loginMethod, deviceUuid } = this.steps.storage();
    return !!deviceUuid && !customerId && !loginMethod && !this.typedIdentity();
  }

  /**
   * A missing counter counts as 0, so the first passkey log-in reports 1.
   */
  private countPasskeyLogin(): Action {
    const count = this.steps.storage().passkeyLogInCounter ?? 0;
    return UiActions.passkeyLogInCounter({ payload: count + 1 });
  }
}

/**
 * Failures of requesting, signing and sending end in the same error action, so listeners need just
 * one. As a const below the class it can be used there, since the effects call it only after the
 * module has loaded.
 */
const loginFailed = (message: string) =>
  AuthActions.verifyPasskeyChallengeError({ payload: { message, title: defaultTitle } });

/**
 * The counterpart for making a passkey: a missing registration and a failed activation share one
 * error action.
 */
const pairingFailed = (message: string) =>
  AuthActions.activatePasskeyError({ payload: { message, title: defaultTitle } });
