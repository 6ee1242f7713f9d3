import { inject, Service } from '@angular/core';
import { Action, Store } from '@ngrx/store';
import { catchError, from, map, mergeMap, Observable, of, switchMap, tap } from 'rxjs';
import type { SessionReply } from '../../core/api/identity/login-replies';
import { ClientLogErrorsService } from '../../core/errors/client-log-errors.service';
import { AppErrorCode } from '../../core/errors/error-codes';
import { toCallError } from '../../core/errors/http-error-helpers';
import { SessionManagerService } from '../../core/session/session-manager.service';
import { usernameOf } from '../../core/helpers/encoded-json';
import { ClientStorageItems, customerDataKeys } from '../../core/storage/client-storage-key';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { ClientStorageService } from '../../core/storage/client-storage.service';
import { AuthActions } from '../../core/store/auth.actions';
import { FraudActions } from '../../core/store/fraud.actions';
import { TokensActions } from '../../core/store/tokens.slice';
import { UiActions } from '../../core/store/ui.slice';
import { PingMfaService } from '../../device/ping-mfa.service';

/** What the ways to log in have in common. */
@Service()
export class LoginSteps {
  private readonly store = inject(Store);
  private readonly pingMfaService = inject(PingMfaService);
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);
  private readonly clientStorageService = inject(ClientStorageService);
  private readonly sessionManagerService = inject(SessionManagerService);

  readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);

  /** Goes on with the payload that vouches for this phone, or without one where there is none. */
  pingSetup<T>(next: (mobilePayload?: string) => Observable<T>): Observable<T> {
    return this.configure().pipe(
      catchError(() => of(null)),
      switchMap(() => this.pingGenerateMobilePayload(next)),
    );
  }

  /** Like `pingSetup`, when the SDK has been configured already. */
  pingGenerateMobilePayload<T>(next: (mobilePayload?: string) => Observable<T>): Observable<T> {
    return this.generate().pipe(
      catchError(() => of(undefined)),
      switchMap((mobilePayload) => next(mobilePayload)),
    );
  }

  /** For the log-in that rests on the paired phone alone: fails where the SDK does. */
  mobilePayload(): Observable<string | undefined> {
    return this.configure().pipe(switchMap(() => this.generate()));
  }

  /** Pairs this phone with the login when the reply asks for it. The log-in goes on either way. */
  pairDevice(reply: SessionReply, onPaired?: () => void): Observable<SessionReply> {
    if (!reply.pairingKey) {
      return of(reply);
    }
    return this.pingMfaService.manualPairing(reply.pairingKey).pipe(
      map(() => {
        onPaired?.();
        return false;
      }),
      catchError((error: { message?: string }) => {
        this.report(AppErrorCode.DevicePairingError, error);
        return of(true);
      }),
      map((payload) => {
        this.store.dispatch(AuthActions.devicePairingFailed({ payload }));
        return reply;
      }),
    );
  }

  /**
   * Ends a log-in: the device remembers its customer, then the tokens are set, and only then the session
   * counts as open, so that nothing is loaded without the one or the other.
   */
  openSession(reply: SessionReply, remembered: ClientStorageItems): Observable<Action> {
    const sessionTokenRefreshTimestamp = this.expiryOf(reply);
    const username = usernameOf(reply.accessToken);
    return this.remember({
      ...(username && { username }),
      ...remembered,
      sessionTokenRefreshTimestamp,
    }).pipe(
      mergeMap((stored) => [
        stored,
        TokensActions.setTokens({ payload: reply }),
        AuthActions.loginSuccess({ authKeyUuid: null }),
      ]),
    );
  }

  expiryOf({ refreshExpiresIn }: { refreshExpiresIn: number }): number {
    return this.sessionManagerService.generateExpiryTimestamp(refreshExpiresIn);
  }

  /** Gives the action that tells how the writing went; a full device keeps nobody from logging in. */
  remember(items: ClientStorageItems): Observable<Action> {
    this.forgetOtherCustomer(items);
    const remembered = { ...items, ...this.keepRegistration(items) };
    return from(this.clientStorageService.setItems(remembered)).pipe(
      map((payload) => ClientStorageActions.setClientStorageItemsSuccess({ payload })),
      catchError((error: unknown) =>
        of(ClientStorageActions.setClientStorageItemsError({ payload: toCallError(error) })),
      ),
    );
  }

  /** What the device keeps of one customer is not for the next. */
  private forgetOtherCustomer({ username }: ClientStorageItems): void {
    if (username !== undefined && (!username || username !== this.storage().username)) {
      const payload = customerDataKeys;
      this.store.dispatch(ClientStorageActions.deleteClientStorageItems({ payload }));
    }
  }

  /** The one that gives way is still this device's. */
  private keepRegistration({ deviceUuid }: ClientStorageItems): ClientStorageItems {
    const { deviceUuid: before, earlierDeviceUuids: earlier } = this.storage();
    return deviceUuid && before && deviceUuid !== before
      ? { earlierDeviceUuids: [...(earlier ?? []).filter((id) => id !== before), before] }
      : {};
  }

  countLogin(): Action {
    return UiActions.logInCounter({ payload: (this.storage().logInCounter ?? 0) + 1 });
  }

  /** Lets the fraud controls follow a sign-up that was begun on this device. */
  resumeSignUp(): Action[] {
    const { applicationId } = this.storage();
    const customerSessionId = crypto.randomUUID();
    return applicationId
      ? [FraudActions.resumeOnboardingFraudDetection({ applicationId, customerSessionId })]
      : [];
  }

  private configure(): Observable<unknown> {
    return this.pingMfaService
      .configure()
      .pipe(tap({ error: (error) => this.report(AppErrorCode.ConfigurePingMfa, error) }));
  }

  private generate(): Observable<string | undefined> {
    return this.pingMfaService.generateMobilePayload().pipe(
      map((mobilePayload) => mobilePayload || undefined),
      tap({ error: (error) => this.report(AppErrorCode.GenerateMobilePayloadPingMfa, error) }),
    );
  }

  private report(code: AppErrorCode, { message }: { message?: string }): void {
    this.clientLogErrorsService.reportError({ code, message });
  }
}
