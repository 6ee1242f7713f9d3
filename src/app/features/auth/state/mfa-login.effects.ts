import type { HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { Action, Store } from '@ngrx/store';
import {
  catchError,
  concat,
  EMPTY,
  exhaustMap,
  ignoreElements,
  mergeMap,
  Observable,
  of,
  switchMap,
  takeUntil,
  tap,
  throwError,
} from 'rxjs';
import { IdentityApiService } from '../../../core/api/identity/identity-api.service';
import type { SecurityCodeSent, SessionReply } from '../../../core/api/identity/login-replies';
import { httpErrorHelpers, toCallError } from '../../../core/errors/http-error-helpers';
import { LoginMethod, ProviderAlias } from '../../../core/model/login';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import { AuthActions } from '../../../core/store/auth.actions';
import { selectTokensState, TokensActions } from '../../../core/store/tokens.slice';
import { MfaChallengeResult, MfaLoginActions } from '../../../core/store/mfa-login.actions';
import { LoginSteps } from '../../../data/login/login-steps.service';
import { attempt } from './login-attempt';
import { MfaLoginConstants } from './mfa-login-constants';
import { mfaLoginSlice } from './mfa-login.slice';
import { toIdentity } from './typed-identity';

const { getErrorCode, getErrorMessage, getErrorMessageByCode, getTextErrorMessageByCode } =
  httpErrorHelpers;

/** Each leads to a security code of its own. */
const firstFactors = [
  MfaLoginActions.challengePassword,
  MfaLoginActions.challengeCardPin,
  MfaLoginActions.challengeCallCentreOtp,
] as const;

/** The log-in that works on any device. */
@Service()
export class MfaLoginEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly universalAuthService = inject(IdentityApiService);
  private readonly steps = inject(LoginSteps);

  private readonly tokens = this.store.selectSignal(selectTokensState);
  private readonly mfaLogin = this.store.selectSignal(mfaLoginSlice.selectMfaLoginState);
  private readonly challengeDetails = this.store.selectSignal(mfaLoginSlice.selectChallengeDetails);

  readonly requestMfaTokenV2$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaLoginActions.requestMfaTokenV2),
      attempt(this.actions$, ({ payload: { identity } }) =>
        this.universalAuthService.welcome({ identity: toIdentity(identity) }).pipe(
          mergeMap(({ accessToken, providerAlias }) => [
            TokensActions.setTokens({ payload: { accessToken, sessionToken: accessToken } }),
            ClientStorageActions.setClientStorageItems({ payload: { providerAlias } }),
            MfaLoginActions.requestMfaTokenV2Success({ payload: providerAlias }),
          ]),
          catchError((error: unknown) =>
            of(MfaLoginActions.requestMfaTokenV2Error({ payload: getErrorMessage(error) })),
          ),
        ),
      ),
    ),
  );

  /** The three first factors in one effect: whoever changes to another one drops the call of the last. */
  readonly challengeFirstFactor$ = createEffect(() =>
    this.actions$.pipe(
      ofType(...firstFactors),
      attempt(this.actions$, (action) => {
        switch (action.type) {
          case '[MfaLogin] ChallengePassword':
            return this.renewingToken(
              this.universalAuthService.challengePassword(action.payload),
            ).pipe(
              // This log-in sends no payload of the phone, so that a code always follows.
              switchMap((reply) =>
                askForCode(reply as SecurityCodeSent, MfaLoginActions.challengePasswordSuccess),
              ),
              catchError((error: unknown) =>
                of(MfaLoginActions.challengePasswordError({ payload: getErrorCode(error) })),
              ),
            );
          case '[MfaLogin] ChallengeCardPin':
            return this.renewingToken(
              this.universalAuthService.challengeCardPin(action.payload),
            ).pipe(
              switchMap((reply) => askForCode(reply, MfaLoginActions.challengeCardPinSuccess)),
              catchError((error: unknown) => {
                const errorMessage = getTextErrorMessageByCode(
                  error,
                  MfaLoginConstants.cardErrorMessages,
                  getErrorMessage(error),
                );
                const payload = { errorCode: getErrorCode(error), errorMessage };
                return of(MfaLoginActions.challengeCardDetailsError({ payload }));
              }),
            );
          case '[MfaLogin] ChallengeCallCentreOtp': {
            const deviceId = this.steps.storage().deviceUuid ?? undefined;
            return this.renewingToken(
              this.universalAuthService.challengeCallCentreOtp({ ...action.payload, deviceId }),
            ).pipe(
              switchMap((reply) =>
                askForCode(reply, MfaLoginActions.challengeCallCentreOtpSuccess),
              ),
              catchError((error: unknown) => {
                const { message: errorMessage, code: errorCode } = toCallError(error);
                const payload = { errorCode, errorMessage };
                return of(MfaLoginActions.challengeCallCentreOtpError({ payload }));
              }),
            );
          }
        }
      }),
    ),
  );

  readonly challengeOtp$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaLoginActions.challengeOtp),
      attempt(this.actions$, ({ payload: otpValue }) =>
        this.steps.pingSetup((mobilePayload) =>
          this.universalAuthService
            .challengeOtp(this.challengeDetails(), { otpValue, mobilePayload })
            .pipe(
              switchMap((reply) => this.steps.pairDevice(reply)),
              switchMap((reply) => this.finish(reply)),
              catchError((error: unknown) => {
                const payload = {
                  errorCode: getErrorCode(error),
                  errorMessage: getErrorMessageByCode(error, undefined, getErrorMessage(error)),
                };
                return of(MfaLoginActions.challengeOtpError({ payload }));
              }),
            ),
        ),
      ),
    ),
  );

  readonly resendPingSmsOtp$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaLoginActions.resendPingSmsOtp),
      attempt(this.actions$, () => {
        const { deviceUuid, flowId } = this.mfaLogin();
        return this.universalAuthService.deviceSession({ deviceId: deviceUuid ?? '', flowId }).pipe(
          mapResponse({
            next: (reply) =>
              MfaLoginActions.resendPingSmsOtpSuccess({
                payload: { deviceId: reply.deviceId, flowId: reply.flowId },
              }),
            error: (error) =>
              MfaLoginActions.resendPingSmsOtpError({ payload: getErrorMessage(error) }),
          }),
          takeUntil(this.actions$.pipe(ofType(...firstFactors))),
        );
      }),
    ),
  );

  readonly getChallenges$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaLoginActions.getChallenges),
      switchMap(() =>
        this.universalAuthService.getChallenges().pipe(
          mapResponse({
            next: (payload) => MfaLoginActions.getChallengesSuccess({ payload }),
            error: (error) =>
              MfaLoginActions.getChallengesError({ payload: getErrorMessage(error) }),
          }),
        ),
      ),
    ),
  );

  readonly deregisterDevice$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaLoginActions.deregisterDevice),
      exhaustMap(({ payload: deviceId }) => {
        const { accessToken, sessionToken } = this.tokens();
        if (!accessToken || !sessionToken) {
          return EMPTY;
        }
        return this.universalAuthService.deregisterDevice(deviceId).pipe(
          mapResponse({
            next: () => MfaLoginActions.deregisterDeviceSuccess(),
            error: (error) =>
              MfaLoginActions.deregisterDeviceError({ payload: toCallError(error) }),
          }),
        );
      }),
    ),
  );

  /** The token that came with the customer's name ends if they take long. With another one the next try can work. */
  private renewingToken<Reply>(call: Observable<Reply>): Observable<Reply> {
    return call.pipe(
      catchError((error: HttpErrorResponse) => {
        // Nobody is asked for a name on a device that knows its customer.
        const identity = toIdentity(this.mfaLogin().identity) || this.steps.storage().username;
        const renewal =
          error.status === 401 && identity
            ? this.universalAuthService.welcome({ identity })
            : EMPTY;
        return concat(
          renewal.pipe(
            tap(({ accessToken }) =>
              this.store.dispatch(
                TokensActions.setTokens({ payload: { accessToken, sessionToken: accessToken } }),
              ),
            ),
            ignoreElements(),
            catchError(() => EMPTY),
          ),
          throwError(() => error),
        );
      }),
    );
  }

  private finish(reply: SessionReply): Observable<Action> {
    const { authKey, email, mobileNumber: mobile, userId = '', username = '' } = reply;
    const { deviceUuid, challengePasswordSuccess: hasPassword } = this.mfaLogin();
    return concat(
      of(AuthActions.setAuthIdentity({ payload: { email, mobile, userUuid: userId, username } })),
      this.steps.openSession(reply, {
        authKey,
        ...(deviceUuid && { deviceUuid }),
        // Whoever came by card or call may have no password. The next page asks how they want to log in.
        loginMethod: hasPassword ? LoginMethod.password : LoginMethod.pin,
        username,
        providerAlias: ProviderAlias.ping,
        resetDeviceId: true,
      }),
      of(this.steps.countLogin(), MfaLoginActions.challengeOtpSuccess()),
    );
  }
}

/** The first factor was right. Its tokens are for the answer to the security code. */
function askForCode(
  reply: SecurityCodeSent,
  succeed: (props: { payload: MfaChallengeResult }) => Action,
): Action[] {
  const { accessToken, sessionToken } = reply;
  const { deviceId: deviceUuid, flowId, maskedMobileNumber, nonce, session, state } = reply;
  return [
    TokensActions.setTokens({ payload: { accessToken, sessionToken } }),
    succeed({ payload: { deviceUuid, flowId, maskedMobileNumber, nonce, session, state } }),
  ];
}
