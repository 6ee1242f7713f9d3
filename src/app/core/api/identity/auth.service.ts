/*
 * Turns each step of a session's life into one `ApiClient` call: opening it by PIN, long-life
 * token or passkey, updating it and ending it. It keeps no tokens or challenge details itself, so
 * callers pass in what an earlier reply gave them. For a passkey, `authorizeSession` may return a
 * challenge, whose details go back with the assertion in `sendPasskeyChallenge`.
 */
import { inject, Service } from '@angular/core';
import { defer, Observable } from 'rxjs';
import { originOf } from '../../helpers/encoded-json';
import type { TokensState } from '../../store/tokens.slice';
import { ApiClient } from '../api-client';
import type {
  ChallengeDetails,
  EarlierSessionReply,
  PasskeyChallengeReply,
  SessionReply,
} from './login-replies';
import { withQuery } from './with-query';

interface KnownDevice {
  authKey?: string | null;
  deviceUuid?: string | null;
  username?: string | null;
}

/** Sessions, and the log-in with a passkey. */
@Service()
export class AuthService {
  private readonly api = inject(ApiClient);

  login(
    body: KnownDevice & { customerDetails: boolean; hashedPin: string },
  ): Observable<EarlierSessionReply> {
    return this.api.post('sessions', body);
  }

  logout(
    tokens: Pick<TokensState, 'accessToken' | 'refreshToken' | 'sessionToken'>,
  ): Observable<unknown> {
    // The interceptor recognises the logout by this method and path. It then skips the wait for a
    // token refresh, and a 401 doesn't end the session a second time.
    return this.api.delete('sessions', tokens);
  }

  sync(authKeyUuid: string | null): Observable<unknown> {
    return this.api.patch('sessions', { authKeyUuid });
  }

  generateLongLifeToken(request: Record<string, unknown>): Observable<{ token: string }> {
    return this.api.post('long-life-token/generate', request);
  }

  refreshLongLifeToken(request: { token: string }): Observable<{ token: string }> {
    return this.api.post('long-life-token/refresh', request);
  }

  loginWithLongLifeToken(
    request: KnownDevice & { secret: string; token?: string | null },
  ): Observable<EarlierSessionReply> {
    return this.api.post('long-life-token/login', request);
  }

  /** A paired phone that sends its payload is logged in at once; others get a passkey challenge. */
  authorizeSession(
    username: string,
    mobilePayload?: string,
  ): Observable<PasskeyChallengeReply | SessionReply> {
    // Without a payload the parameter is dropped from the query. Callers can tell the two kinds of
    // reply apart with `isSession`.
    return this.api.get('session/authorize', { username, mobilePayload });
  }

  /** The assertion is the passkey's answer, as JSON text. */
  sendPasskeyChallenge({
    assertion,
    flowId,
    mobilePayload,
    state,
    nonce,
    session,
  }: ChallengeDetails & { assertion: string; mobilePayload?: string }): Observable<SessionReply> {
    // `defer` runs `originOf` on subscription, so anything it throws arrives as an error of the
    // observable and not at the call itself.
    return defer(() =>
      this.api.post<SessionReply>(
        withQuery('challenge/fido2-assertion', { state, nonce, session }),
        { assertion, flowId, mobilePayload, origin: originOf(assertion) },
      ),
    );
  }
}
