import { Location } from '@angular/common';
import {
  HttpContext,
  HttpContextToken,
  HttpErrorResponse,
  HttpEvent,
  HttpHandlerFn,
  HttpInterceptorFn,
  HttpRequest,
  HttpResponse,
} from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { ScannedActionsSubject, Store } from '@ngrx/store';
import {
  catchError,
  EMPTY,
  filter,
  map,
  Observable,
  of,
  switchMap,
  throwError,
  timeout,
} from 'rxjs';
import { AppMetadataService } from '../config/app-metadata.service';
import { environment } from '../config/environment';
import { CmsActions, CmsDialog } from '../content/cms.actions';
import { FeatureErrorCode } from '../errors/error-codes';
import type { ErrorBody } from '../errors/http-error-helpers';
import { clientStorageSelectors } from '../storage/client-storage.selectors';
import { AppActions } from '../store/app.actions';
import { AppUnavailableActions, AppUnavailableReason } from '../store/app-unavailable.slice';
import { AuthActions } from '../store/auth.actions';
import { authSlice } from '../store/auth.slice';
import { HttpInterceptorActions } from '../store/http-interceptor.slice';
import { StepUpActions } from '../store/step-up.slice';
import { selectTokensState, TokensState } from '../store/tokens.slice';
import { TokenRefreshGate } from './token-refresh-gate.service';

/** Milliseconds until a request without a reply fails with a `TimeoutError`. */
export const TIME_LIMIT = new HttpContextToken(() => 30_000);
/** For what takes the bank a while: to open accounts, ask other banks or write a long file. */
export const takesLong = { context: new HttpContext().set(TIME_LIMIT, 90_000) };
/** For the token refresh itself, which the other requests wait for. */
export const PASSES_REFRESH = new HttpContextToken(() => false);

interface ReplyBody extends ErrorBody {
  dialog?: CmsDialog;
}

const apiVersion = '33';
/** The back end's "no" for a reason of the business. */
const refusedStatus = 286;

/** Sends the app's headers with each request to the bank, and acts on the statuses of its replies. */
@Service()
export class HttpRequestInterceptor {
  private readonly store = inject(Store);
  private readonly location = inject(Location);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly refreshGate = inject(TokenRefreshGate);

  private readonly tokens = this.store.selectSignal(selectTokensState);
  private readonly authenticated = this.store.selectSignal(authSlice.selectAuthenticated);
  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);
  /** Since the app started. */
  private endedSessions = 0;

  constructor() {
    const ends: string[] = [
      AuthActions.logout.type,
      AuthActions.revokeAccess.type,
      AppActions.resetState.type,
    ];
    inject(ScannedActionsSubject).subscribe(({ type }) => {
      if (ends.includes(type)) {
        this.endedSessions++;
      }
    });
  }

  intercept(request: HttpRequest<unknown>, next: HttpHandlerFn): Observable<HttpEvent<unknown>> {
    const isLogout = request.method === 'DELETE' && request.url === `${environment.api}/sessions`;
    const waits =
      this.tokens().sessionToken !== null && !isLogout && !request.context.get(PASSES_REFRESH);
    const { endedSessions } = this;
    // Whoever logs in next must not see what was loaded for the last customer.
    const isWanted =
      this.authenticated() && !isLogout ? () => endedSessions === this.endedSessions : () => true;
    return (waits ? this.refreshGate.passed() : of(true)).pipe(
      filter(isWanted),
      switchMap(() => {
        const { accessToken } = this.tokens();
        return next(request.clone({ setHeaders: this.currentHeaders() })).pipe(
          timeout(request.context.get(TIME_LIMIT)),
          map(refuse),
          filter(isWanted),
          catchError((error: unknown) => {
            // A log-in or a renewal may have brought other tokens since: those still hold.
            const speaksOfSession = !isLogout && accessToken === this.tokens().accessToken;
            const failed =
              error instanceof HttpErrorResponse && isWanted()
                ? this.react(error, speaksOfSession)
                : error;
            // The failure itself may have ended the session: then nobody is left to hear of it.
            return isWanted() ? throwError(() => failed) : EMPTY;
          }),
        );
      }),
    );
  }

  generateRequestHeaders(
    tokens: Pick<TokensState, 'accessToken' | 'sessionToken'>,
    deviceId?: string | null,
    hardwareId?: string | null,
  ): Record<string, string> {
    const metadata = this.appMetadataService.metadata;
    const headers: Record<string, string> = {
      'x-api-version': apiVersion,
      'x-device-id': deviceId ?? '',
      'x-device-meta': JSON.stringify({
        appVersion: metadata.version,
        binaryVersion: metadata.binaryVersion,
        deviceName: metadata.deviceName,
        environment: metadata.environment,
        instance: metadata.instance,
        native: metadata.isAndroidNative || metadata.isIosNative,
        platform: metadata.platform,
      }),
      'x-hardware-id': hardwareId ?? '',
      'x-request-context': decoded(this.location.path().split('?')[0]) || '/',
      'x-request-id': crypto.randomUUID(),
      ...(tokens.accessToken && { 'x-access-token': tokens.accessToken }),
      ...(tokens.sessionToken && { 'x-auth-token': tokens.sessionToken }),
    };
    return Object.fromEntries(Object.entries(headers).map(([name, text]) => [name, toAscii(text)]));
  }

  private currentHeaders(): Record<string, string> {
    const { deviceUuid, hardwareId } = this.storage();
    return this.generateRequestHeaders(this.tokens(), deviceUuid, hardwareId);
  }

  /** Does what the reply asks of the app, and gives back the failure for the caller. */
  private react(failed: HttpErrorResponse, speaksOfSession: boolean): HttpErrorResponse {
    const body = failed.error as ReplyBody | null;
    switch (body?.stackError?.code) {
      case FeatureErrorCode.AuthenticationKillSwitch:
        this.setUnavailable(AppUnavailableReason.DisableAuthentication);
        break;
      case FeatureErrorCode.OnboardingKillSwitch:
        this.setUnavailable(AppUnavailableReason.DisableOnboarding);
        break;
    }
    switch (failed.status) {
      case 401:
        if (this.authenticated() && speaksOfSession) {
          this.store.dispatch(HttpInterceptorActions.setHttpInterceptorUnauthorized());
        }
        return failed;
      case 466: {
        const shown = isShown(body?.dialog) && Boolean(body?.message);
        if (shown && body?.dialog && body.message) {
          const { action, otpUuid } = parseStepUpMessage(body.message);
          this.store.dispatch(StepUpActions.setStepUpOtpUuid({ payload: otpUuid }));
          this.store.dispatch(StepUpActions.setStepUpOtpAction({ payload: action }));
          this.store.dispatch(CmsActions.showCmsDialog({ payload: body.dialog }));
        }
        return withoutDialog(failed, shown);
      }
      case 468:
        if (body?.dialog) {
          this.store.dispatch(CmsActions.showCmsDialog({ payload: body.dialog }));
        }
        return withoutDialog(failed, isShown(body?.dialog));
      default:
        return failed;
    }
  }

  private setUnavailable(reason: AppUnavailableReason): void {
    this.store.dispatch(AppUnavailableActions.setAppUnavailable({ reason }));
  }
}

export const httpRequestInterceptor: HttpInterceptorFn = (request, next) =>
  request.url.startsWith(`${environment.api}/`)
    ? inject(HttpRequestInterceptor).intercept(request, next)
    : next(request);

/** The message of a reply that asks for a security code: "action:id of the code". */
export function parseStepUpMessage(text: string): { action: string; otpUuid: string } {
  const [action, ...otpUuid] = text.split(':');
  return { action, otpUuid: otpUuid.join(':') };
}

/** Turns a reply that only looks like a success into the failure that it stands for. */
function refuse(event: HttpEvent<unknown>): HttpEvent<unknown> {
  if (event instanceof HttpResponse) {
    const body = event.body as ReplyBody | null;
    if (
      event.status === refusedStatus ||
      body?.stackError?.code === FeatureErrorCode.AuthenticationKillSwitch
    ) {
      throw new HttpErrorResponse({
        error: body,
        headers: event.headers,
        status: body?.originalStatusCode ?? event.status,
        url: event.url ?? undefined,
      });
    }
  }
  return event;
}

/** Callers wait for what the customer does in the dialog: never for one of a kind that this app doesn't know. */
const isShown = (dialog?: CmsDialog): boolean =>
  dialog?.type === 'Simple' || dialog?.type === 'StepUp';

function withoutDialog(failed: HttpErrorResponse, hasShownCmsDialog: boolean): HttpErrorResponse {
  const error = { ...failed.error, hasShownCmsDialog };
  delete error.dialog;
  const { headers, status, url } = failed;
  return new HttpErrorResponse({ error, headers, status, url: url ?? undefined });
}

function decoded(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}

/** The browser refuses other signs in a header. In JSON text the result still means the same. */
function toAscii(text: string): string {
  return text.replace(
    /[^\x20-\x7e]/g,
    (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );
}
