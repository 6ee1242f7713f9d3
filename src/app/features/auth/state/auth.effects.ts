/*
 * Turns session actions into calls to the bank, and the answers into actions that fill client
 * storage and the token state. The log-ins by passcode and by long-life token share
 * openEarlierSession, which stores the reply before it reports success and watches for a change of
 * provider. Steps wrapped in attempt are called off when the log-in attempt ends; logout, sync and
 * the care of the long-life token are not wrapped and go on. Errors are caught inside the inner
 * streams, so the effects keep listening.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { Action, Store } from '@ngrx/store';
import {
  catchError,
  concat,
  concatWith,
  EMPTY,
  exhaustMap,
  filter,
  map,
  mergeMap,
  Observable,
  of,
  switchMap,
} from 'rxjs';
import { AuthService } from '../../../core/api/identity/auth.service';
import { IdentityApiService } from '../../../core/api/identity/identity-api.service';
import { EarlierSessionReply, isSession } from '../../../core/api/identity/login-replies';
import { toCallError } from '../../../core/errors/http-error-helpers';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { usernameOf } from '../../../core/helpers/encoded-json';
import { formatters } from '../../../core/helpers/formatters';
import { ProviderAlias } from '../../../core/model/login';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import type { ClientStorageItems } from '../../../core/storage/client-storage-key';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import { AppActions } from '../../../core/store/app.actions';
import { AuthActions } from '../../../core/store/auth.actions';
import { selectTokensState, TokensActions, TokensState } from '../../../core/store/tokens.slice';
import { LoginSteps } from '../../../data/login/login-steps.service';
import { attempt } from './login-attempt';

/** Sessions: the log-ins of a device that the bank knows, and the logout. */
@Service()
export class AuthEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly authService = inject(AuthService);
  private readonly universalAuthService = inject(IdentityApiService);
  private readonly dialogService = inject(DialogService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly routingService = inject(RoutingService);
  private readonly steps = inject(LoginSteps);

  /**
   * A signal: each call reads the storage of that moment, so a value needed from before a write
   * must be taken before it.
   */
  private readonly storage = this.steps.storage;
  private readonly tokens = this.store.selectSignal(selectTokensState);

  /** Its token serves to prove who the customer is, by password or another way. */
  readonly requestAccessToken$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.requestAccessToken),
      attempt(this.actions$, ({ payload }) => {
        // Taken before the call, since the provider of the reply is written to storage further
        // down and the comparison needs the old one.
        const before = this.storage();
        // Only a payload of exactly ten characters counts as a mobile number and is formatted.
        // With nine characters, or with no payload, the stored username is used instead.
        const identity =
          payload?.length === 10 ? formatters.formatMobileNumber(payload) : before.username;
        // The order of the actions matters: the device id goes first if the provider has changed,
        // then the tokens and the provider are set, and success comes last, so whoever waits for
        // it finds the tokens in place. The one token serves as access token and as session token.
        return this.universalAuthService.welcome({ identity: identity ?? '' }).pipe(
          mergeMap(({ accessToken, providerAlias }) => [
            ...(loginRequiresReset({ providerAlias }, before)
              ? [ClientStorageActions.deleteClientStorageItems({ payload: ['deviceUuid'] })]
              : []),
            TokensActions.setTokens({ payload: { accessToken, sessionToken: accessToken } }),
            ClientStorageActions.setClientStorageItems({ payload: { providerAlias } }),
            AuthActions.requestAccessTokenSuccess({ payload: providerAlias }),
          ]),
          catchError((error: unknown) =>
            of(AuthActions.requestAccessTokenError({ payload: toCallError(error).message })),
          ),
        );
      }),
    ),
  );

  /** The phone itself vouches for its customer. */
  readonly loginWithMobilePayload$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.loginWithMobilePayload),
      attempt(this.actions$, () =>
        this.steps.mobilePayload().pipe(
          switchMap((payload) =>
            this.authService.authorizeSession(this.storage().username ?? '', payload),
          ),
          switchMap((reply) => {
            // This answer is no failed call, so catchError would not see it; it has to be turned
            // into the error action here.
            if (!isSession(reply)) {
              return of(AuthActions.loginWithMobilePayloadError()); // the bank wants a passkey
            }
            // The name comes from the new token and not from storage, and is remembered together
            // with the device id of the reply.
            const username = usernameOf(reply.accessToken);
            // Success waits until openSession has completed. If that fails, neither the count nor
            // the success goes out, and catchError reports the error.
            return concat(
              this.steps.openSession(reply, { username, deviceUuid: reply.deviceId }),
              of(this.steps.countLogin(), AuthActions.loginWithMobilePayloadSuccess()),
            );
          }),
          catchError(() => of(AuthActions.loginWithMobilePayloadError())),
        ),
      ),
    ),
  );

  /**
   * Must not be wrapped in attempt: revokeAccess and resetAuthState are among the actions that end
   * an attempt, so the logout would cancel its own call.
   */
  readonly logout$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.logout),
      mergeMap(() => {
        this.featureFlagService.stopFeatureFlagSubject(true);
        // Both arguments are evaluated before concat emits anything. The tokens are therefore read
        // while they are still in the store, and only then does revokeAccess go out. Reading them
        // later, in a deferred call, could find them gone.
        return concat(
          of(AuthActions.revokeAccess(), AuthActions.resetAuthState()),
          this.endSession(this.tokens()),
        );
      }),
    ),
  );

  /**
   * Dispatched by storeLoginResponse after the tokens are set. A newer sync takes the place of one
   * under way, whose answer is then ignored.
   */
  readonly sync$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.sync),
      switchMap(({ payload }) =>
        this.authService.sync(payload).pipe(
          mapResponse({
            next: () => AuthActions.syncSuccess(),
            error: (error) => AuthActions.syncError({ payload: toCallError(error) }),
          }),
        ),
      ),
    ),
  );

  /**
   * The device data come from storage, the hashed PIN from the action. The general postLoginAction
   * goes out before the success of this log-in.
   */
  readonly login$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.login),
      attempt(this.actions$, ({ hashedPin, customerDetails }) =>
        this.openEarlierSession(
          this.authService.login({ ...this.knownDevice(), hashedPin, customerDetails }),
          ({ authKeyUuid }) => [
            AppActions.postLoginAction(),
            AuthActions.loginSuccess({ authKeyUuid }),
          ],
          (error) => AuthActions.loginError(error),
        ),
      ),
    ),
  );

  /**
   * Makes the same call as login$ but leaves out postLoginAction, and asks for the customer
   * details in every case. The reply is stored like that of a log-in, so new tokens are set and it
   * is counted too.
   */
  readonly confirmPasscode$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.confirmPasscode),
      attempt(this.actions$, ({ hashedPin }) =>
        this.openEarlierSession(
          this.authService.login({ ...this.knownDevice(), hashedPin, customerDetails: true }),
          ({ authKeyUuid }) => [AuthActions.confirmPasscodeSuccess({ authKeyUuid })],
          (error) => AuthActions.confirmPasscodeError(error),
        ),
      ),
    ),
  );

  /**
   * Needs two halves: the secret from the action and the long-life token from storage, read when
   * the step is carried out.
   */
  readonly loginWithLongLifeToken$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.loginWithLongLifeToken),
      attempt(this.actions$, ({ payload: secret }) =>
        this.openEarlierSession(
          this.authService.loginWithLongLifeToken({
            ...this.knownDevice(),
            secret,
            token: this.storage().longLifeToken,
          }),
          ({ authKeyUuid }) => [
            AppActions.postLoginAction(),
            AuthActions.loginWithLongLifeTokenSuccess({ payload: authKeyUuid }),
          ],
          (payload) => AuthActions.loginWithLongLifeTokenError({ payload }),
        ),
      ),
    ),
  );

  /**
   * While one call is under way further requests are ignored, so two new tokens cannot compete for
   * the same place in storage. The token and the biometrics switch are written in one action,
   * before success is reported.
   */
  readonly generateLongLifeToken$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.generateLongLifeToken),
      exhaustMap(({ payload }) =>
        this.authService.generateLongLifeToken(payload).pipe(
          mergeMap(({ token }) => [
            ClientStorageActions.setClientStorageItems({
              payload: { longLifeToken: token, isBiometricsOn: true },
            }),
            AuthActions.generateLongLifeTokenSuccess({ payload: token }),
          ]),
          catchError((error: unknown) =>
            of(AuthActions.generateLongLifeTokenError({ payload: toCallError(error) })),
          ),
        ),
      ),
    ),
  );

  /**
   * Without a stored token nothing is called and nothing is emitted. A renewed token is reported
   * with the success action of generateLongLifeToken$, but the biometrics switch is left as it is.
   */
  readonly refreshLongLifeToken$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.refreshLongLifeToken),
      map(() => this.storage().longLifeToken),
      filter((token) => !!token),
      exhaustMap((token) =>
        this.authService.refreshLongLifeToken({ token: token! }).pipe(
          mergeMap(({ token: longLifeToken }) => [
            ClientStorageActions.setClientStorageItems({ payload: { longLifeToken } }),
            AuthActions.generateLongLifeTokenSuccess({ payload: longLifeToken }),
          ]),
          catchError(() => EMPTY), // the old token still holds
        ),
      ),
    ),
  );

  /**
   * Without both an access token and a session token there is nothing to end at the bank, and
   * success is reported at once. After a failed call no logoutSuccess follows, so nothing may
   * depend on it; the local reset has gone out before.
   */
  private endSession({ accessToken, refreshToken, sessionToken }: TokensState): Observable<Action> {
    if (!accessToken || !sessionToken) {
      return of(AuthActions.logoutSuccess());
    }
    return this.authService.logout({ accessToken, refreshToken, sessionToken }).pipe(
      map(() => AuthActions.logoutSuccess()),
      catchError(() => EMPTY), // the session ends by itself soon
    );
  }

  /**
   * Common path of the three log-ins that differ only in their call and their final actions. The
   * callers give succeed and fail to build these; fail gets the error in the shape that the error
   * actions share.
   */
  private openEarlierSession(
    call: Observable<EarlierSessionReply>,
    succeed: (reply: EarlierSessionReply) => Action[],
    fail: (error: { errorMessage: string; errorCode: string }) => Action,
  ): Observable<Action> {
    // Must be read before the reply is stored. Afterwards storage would already hold the new
    // provider, and old and new would look alike: ping against ping asks for no reset.
    const before = this.storage();
    return call.pipe(
      switchMap((reply) =>
        this.storeLoginResponse(reply).pipe(
          concatWith(
            loginRequiresReset(reply, before)
              ? this.regressToOnboardingWelcomePage()
              : succeed(reply),
          ),
        ),
      ),
      catchError((error: unknown) => {
        const { message, code } = toCallError(error);
        return of(fail({ errorMessage: message, errorCode: code }));
      }),
    );
  }

  /**
   * Writes the reply to storage first, then sets the tokens, and only then asks for the sync, so
   * that its request can already use them.
   */
  private storeLoginResponse(reply: EarlierSessionReply): Observable<Action> {
    const { authKey, authKeyUuid, providerAlias } = reply;
    // Spreading an absent provider adds no key, so a reply without one leaves the stored provider
    // untouched instead of overwriting it with undefined.
    const entries: ClientStorageItems = {
      sessionTokenRefreshTimestamp: this.steps.expiryOf(reply),
      authKey,
      ...(providerAlias && { providerAlias }),
    };
    // The action that remember yields is passed on as the first of the list, ahead of those that
    // build on the stored values.
    return this.steps
      .remember(entries)
      .pipe(
        mergeMap((stored) => [
          stored,
          TokensActions.setTokens({ payload: reply }),
          AuthActions.sync({ payload: authKeyUuid }),
          ...this.steps.resumeSignUp(),
          this.steps.countLogin(),
        ]),
      );
  }

  /** The customer's login has moved to another provider, which does not know this device yet. */
  private regressToOnboardingWelcomePage(): Observable<Action> {
    void this.routingService.navigateForward(PageKey.OnboardingWelcomePage, { routeAsRoot: true });
    void this.dialogService.show({
      type: 'info',
      title: 'New login method',
      message: 'Recently you changed your login method. Log in again on this device.',
      buttons: [{ text: 'OK', role: 'cancel' }],
    });
    // These actions go straight to the store and not through the returned stream. clearTokens and
    // resetAuthState end the running attempt, and what its stream would emit after that is cut off
    // by takeUntil.
    this.store.dispatch(
      ClientStorageActions.deleteClientStorageItems({ payload: ['deviceUuid', 'providerAlias'] }),
    );
    this.store.dispatch(TokensActions.clearTokens());
    this.store.dispatch(AuthActions.resetAuthState());
    // Neither success nor error is reported, because the customer is already on the way to another
    // page.
    return EMPTY;
  }

  /**
   * Read anew for each call, so a log-in uses the device data that are stored at that time.
   */
  private knownDevice() {
    const { authKey, deviceUuid, username } = this.storage();
    return { authKey, deviceUuid, username };
  }
}

function loginRequiresReset(
  reply: { providerAlias?: string },
  { providerAlias }: ClientStorageItems,
): boolean {
  // True only for a move to ping. Stored ping and ping in the reply give false; no stored provider
  // and ping give true; a reply without a provider gives false whatever is stored.
  return providerAlias !== ProviderAlias.ping && reply.providerAlias === ProviderAlias.ping;
}
