/*
 * Carries out the password challenge, the code that may follow it, and the setting of a password.
 * A password reply either opens the session at once or leaves challenge details in the auth slice,
 * from which the code step and the resend read them again; the code step therefore relies on the
 * password step before it. Each effect here runs inside attempt, so its answer is dropped once the
 * log-in attempt ends. The two ways to set a password share one pair of outcome actions.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { catchError, concat, map, Observable, of, switchMap } from 'rxjs';
import { IdentityApiService } from '../../../core/api/identity/identity-api.service';
import type { SecurityCodeSent, SessionReply } from '../../../core/api/identity/login-replies';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { httpErrorHelpers, toCallError } from '../../../core/errors/http-error-helpers';
import { orAsk } from '../../../core/errors/or-ask';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import {
  ElementEngagementKey,
  ElementEngagementService,
} from '../../../core/storage/element-engagement.service';
import { AuthActions } from '../../../core/store/auth.actions';
import { authSlice } from '../../../core/store/auth.slice';
import { TokensActions } from '../../../core/store/tokens.slice';
import { LoginSteps } from '../../../data/login/login-steps.service';
import { attempt } from './login-attempt';

/** The log-in by password on a device that the bank knows, and setting a new password. */
@Service()
export class LoginChallengeEffects {
  private readonly actions$ = inject(Actions);
  private readonly universalAuthService = inject(IdentityApiService);
  private readonly elementEngagementService = inject(ElementEngagementService);
  private readonly dialogService = inject(DialogService);
  private readonly steps = inject(LoginSteps);

  /**
   * The details of the open challenge, written by the action from askForCode and read by
   * challengeDetails.
   */
  private readonly auth = inject(Store).selectSignal(authSlice.selectAuthState);

  /**
   * pingSetup supplies the payload of the phone and runs the call with it. The reply decides the
   * rest: a session is finished, anything else asks for the code.
   */
  readonly authChallengePassword$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.authChallengePassword),
      attempt(this.actions$, ({ payload }) =>
        this.steps.pingSetup((mobilePayload) =>
          this.universalAuthService.challengePassword(payload, mobilePayload).pipe(
            switchMap((reply) => (isLoggedIn(reply) ? this.finish(reply) : askForCode(reply))),
            catchError((error: unknown) => {
              const code = httpErrorHelpers.getErrorCode(error) || 'UNKNOWN_ERROR';
              return of(AuthActions.authChallengePasswordError({ payload: code }));
            }),
          ),
        ),
      ),
    ),
  );

  readonly authChallengeOtp$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.authChallengeOtp),
      attempt(this.actions$, ({ payload: otpValue }) => {
        // The device id is split off because it is not part of what the bank gets with the code;
        // it is kept for finishWithCode. The details are read before the call, so a later change
        // of the state does not affect this step.
        const { deviceId, ...details } = this.challengeDetails();
        // The order is fixed: the bank accepts the code, the device is paired, and only then is
        // the session opened. An error in the code check or the pairing skips what follows and
        // ends in the same error action.
        return this.steps.pingGenerateMobilePayload((mobilePayload) =>
          this.universalAuthService.challengeOtp(details, { otpValue, mobilePayload }).pipe(
            switchMap((reply) => this.steps.pairDevice(reply, () => this.showPairingSuccess())),
            switchMap((reply) => this.finishWithCode(reply, deviceId)),
            catchError((error: unknown) => {
              const errorCode = httpErrorHelpers.getErrorCode(error);
              const text = httpErrorHelpers.getErrorMessageByCode(error);
              // The helper returns either a plain text or an object that holds one; the error
              // action takes a string.
              const errorMessage = typeof text === 'string' ? text : text.message;
              return of(
                AuthActions.authChallengeOtpError({ payload: { errorCode, errorMessage } }),
              );
            }),
          ),
        );
      }),
    ),
  );

  /** Where no code was sent, nobody has to wait before they ask again. */
  readonly resendPingSmsOtp$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.authResendSmsOtp),
      attempt(this.actions$, () => {
        // The device id comes from storage, the flow id from the open challenge. The reply carries
        // a flow id too, which is passed on with the success.
        const deviceId = this.steps.storage().deviceUuid ?? '';
        const { flowId } = this.challengeDetails();
        return this.universalAuthService.deviceSession({ deviceId, flowId }).pipe(
          map((reply) => AuthActions.authResendSmsOtpSuccess({ payload: reply.flowId })),
          catchError((error: unknown) => {
            const { message } = toCallError(error);
            // Not awaited, so the reset goes out at once and does not depend on when the dialog is
            // closed.
            void this.dialogService.show({ ...DefaultErrorDialog, message });
            return of(AuthActions.authResendSmsOtpReset());
          }),
        );
      }),
    ),
  );

  /** Only who has no password sets one: where no answer comes, the bank's list tells whether it counts. */
  readonly setPassword$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.setPassword),
      attempt(this.actions$, ({ payload: password }) =>
        password
          ? settle(
              this.universalAuthService
                .setPassword(password)
                .pipe(
                  orAsk(this.universalAuthService.getChallenges(), (kinds) =>
                    kinds.includes('password'),
                  ),
                ),
            )
          : of(
              AuthActions.setPasswordError({
                errorMessage: 'missing password',
                errorCode: 'error',
              }),
            ),
      ),
    ),
  );

  /**
   * Reports through the same actions as setPassword$, so a page can treat both alike. Here a
   * failed call counts as a failure at once, with no second question to the bank.
   */
  readonly setPasswordMigration$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.setPasswordMigration),
      attempt(this.actions$, ({ payload: password }) =>
        settle(this.universalAuthService.completeUserMigrationToPing('password', { password })),
      ),
    ),
  );

  /**
   * Begins the move that setPasswordMigration$ completes. The reply is passed on whole as the
   * payload of the success action.
   */
  readonly prepareAuthMigration$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthActions.prepareAuthMigration),
      attempt(this.actions$, ({ identityMigrationChallenge, deviceName }) =>
        this.universalAuthService
          .startUserMigrationToPing(identityMigrationChallenge, deviceName)
          .pipe(
            map((payload) => AuthActions.prepareAuthMigrationSuccess({ payload })),
            catchError((error: unknown) =>
              of(AuthActions.prepareAuthMigrationError(messageAndCode(error))),
            ),
          ),
      ),
    ),
  );

  /**
   * Ends a password log-in that needed no code. A device id in the reply is handed on for storing;
   * without one the object stays empty, so no undefined id is passed to openSession.
   */
  private finish(reply: SessionReply): Observable<Action> {
    const { deviceId } = reply;
    return concat(
      this.steps.openSession(reply, deviceId ? { deviceUuid: deviceId } : {}),
      of(this.steps.countLogin(), AuthActions.authChallengePasswordWithMobilePayloadSuccess()),
    );
  }

  /** The device takes its new id only if that was asked for. */
  private finishWithCode(reply: SessionReply, deviceId: string | null): Observable<Action> {
    // Has to be read here, as the first action below deletes the mark. With the mark set and the
    // id d1, openSession gets d1 as deviceUuid; without the mark it gets no device id at all.
    const { resetDeviceId } = this.steps.storage();
    return concat(
      of(ClientStorageActions.deleteClientStorageItems({ payload: ['resetDeviceId'] })),
      this.steps.openSession(reply, resetDeviceId ? { deviceUuid: deviceId } : {}),
      of(this.steps.countLogin(), AuthActions.authChallengeOtpSuccess()),
    );
  }

  /** The next page tells the customer once that the phone is paired. */
  private showPairingSuccess(): void {
    // Given to pairDevice as a callback, so it is up to the pairing step whether this runs.
    this.elementEngagementService.removeElementByElementName(
      ElementEngagementKey.PASSWORD_DEVICE_PAIRING_SUCCESS_DIALOG,
    );
  }

  /**
   * Missing values become empty strings because the call expects strings. The device id may stay
   * null, since it does not go into that call.
   */
  private challengeDetails() {
    const { deviceId, flowId, nonce, session, state } = this.auth();
    return {
      deviceId,
      flowId: flowId ?? '',
      nonce: nonce ?? '',
      session: session ?? '',
      state: state ?? '',
    };
  }
}

/**
 * Tells the two replies apart by the presence of a key, not by its value: a reply with
 * mobileNumber goes to finish, one that has only maskedMobileNumber goes to askForCode.
 */
function isLoggedIn(reply: SecurityCodeSent | SessionReply): reply is SessionReply {
  return 'mobileNumber' in reply; // while a code is still due, the number comes masked
}

/**
 * The tokens are set before the action that announces the code, so the next step finds them. No
 * session is opened and nothing is counted yet; that waits for finishWithCode.
 */
function askForCode(reply: SecurityCodeSent): Action[] {
  const { accessToken, sessionToken } = reply;
  const { deviceId, flowId, maskedMobileNumber, nonce, session, state } = reply;
  return [
    TokensActions.setTokens({ payload: { accessToken, sessionToken } }),
    AuthActions.authChallengePasswordWithMobilePayloadOtpSent({
      payload: { deviceId, flowId, maskedMobileNumber, nonce, session, state },
    }),
  ];
}

/**
 * The value of the call is ignored: any answer without an error means success. The error becomes
 * an action here, so that the calling effect does not end with it.
 */
function settle(call: Observable<unknown>): Observable<Action> {
  return call.pipe(
    map(() => AuthActions.setPasswordSuccess()),
    catchError((error: unknown) => of(AuthActions.setPasswordError(messageAndCode(error)))),
  );
}

/**
 * Renames the fields of a call error to those that the error actions of this class use.
 */
function messageAndCode(error: unknown) {
  const { message, code } = toCallError(error);
  return { errorMessage: message, errorCode: code };
}
