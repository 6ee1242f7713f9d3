/*
 * Carries a customer through the proof of identity, and changes the means of it: password, devices
 * and the login's migration. The password, card PIN and call centre challenges can answer with
 * challenge details, which the caller must keep and hand to `challengeOtp` to get a session.
 * Nothing is remembered here between calls. Checks and origin look-ups that could throw are
 * deferred, so they surface as errors of the observable.
 */
import { inject, Service } from '@angular/core';
import { defer, Observable } from 'rxjs';
import { originOf } from '../../helpers/encoded-json';
import { ApiClient } from '../api-client';
import type {
  ChallengeDetails,
  SecurityCodeSent,
  SessionReply,
  WelcomeReply,
} from './login-replies';
import { withQuery } from './with-query';

/** How customers prove who they are, and how they will do so from now on. */
@Service()
export class IdentityApiService {
  private readonly api = inject(ApiClient);

  welcome(body: { identity: string }): Observable<WelcomeReply> {
    return this.api.post('welcome', body);
  }

  /** A paired phone that sends its payload needs no security code. */
  challengePassword(
    body: { deviceName: string; password: string },
    mobilePayload?: string,
  ): Observable<SecurityCodeSent | SessionReply> {
    // The payload travels in the query, apart from the body; without one the path stays plain
    // `challenge/password`.
    return this.api.post(withQuery('challenge/password', { mobilePayload }), body);
  }

  challengeCardPin(body: {
    cardLastFourDigits: string;
    cardPin: string;
    deviceName: string;
  }): Observable<SecurityCodeSent> {
    return this.api.post('challenge/card-pin', body);
  }

  challengeCallCentreOtp(body: {
    deviceName: string;
    otp: string;
    deviceId?: string;
  }): Observable<SecurityCodeSent> {
    return this.api.post('challenge/call-center-code', body);
  }

  challengeOtp(
    { flowId, nonce, state, session }: ChallengeDetails,
    body: { otpValue: string; mobilePayload?: string },
  ): Observable<SessionReply> {
    // Only these three go into the query; `flowId` is sent in the body beside the code.
    const path = withQuery('challenge/otp', { nonce, state, session });
    return this.api.post(path, { flowId, ...body });
  }

  /** Sends the security code again. */
  deviceSession({ deviceId, flowId }: { deviceId: string; flowId: string }): Observable<{
    deviceId: string;
    flowId: string;
  }> {
    // Encoding keeps the id a single path segment: `a/b` would become `a%2Fb` and not add a level
    // to the path.
    return this.api.post(`session/device/${encodeURIComponent(deviceId)}`, { flowId });
  }

  /** The ways to log in that the customer has, such as "password". */
  getChallenges(scope = 'identity:authentication:login'): Observable<string[]> {
    // An empty reply or one that isn't a list fails, so a subscriber that gets a value can go
    // through it; null entries are taken out first.
    return this.api.getList('challenge', { scope });
  }

  setPassword(newPassword: string): Observable<unknown> {
    // A POST without a reply body normally counts as a failure, so this option is what lets an
    // empty answer mean success.
    return this.api.post('identity/self/password', { newPassword }, { mayBeEmpty: true });
  }

  v2ActivateDevice({
    attestation,
    deviceId,
  }: {
    attestation: string;
    deviceId: string;
  }): Observable<unknown> {
    // The origin is read from the attestation once somebody subscribes, and again for each new
    // subscription.
    return defer(() =>
      this.api.post(
        `v2/device/${encodeURIComponent(deviceId)}/activate`,
        { attestation, origin: originOf(attestation), type: 'FIDO2' },
        { mayBeEmpty: true },
      ),
    );
  }

  /** Makes the back end forget a device. */
  deregisterDevice(deviceId: string): Observable<unknown> {
    return this.api.delete(`device/${encodeURIComponent(deviceId)}`);
  }

  /** Moves a login from the earlier identity provider to today's. */
  startUserMigrationToPing(
    challenge: 'passkey' | 'password',
    deviceName?: string,
  ): Observable<{ mfaOptions: string[] }> {
    return defer(() => {
      // An empty name counts as missing too. The error goes to the subscriber, and no request is
      // sent.
      if (challenge === 'passkey' && !deviceName) {
        throw new Error('A passkey needs the name of its device.');
      }
      // With `password`, a device name is ignored even if given, and the body is an empty object.
      const body = challenge === 'passkey' ? { deviceName } : {};
      return this.api.post<{ mfaOptions: string[] }>(
        withQuery('identity/migration', { challenge }),
        body,
      );
    });
  }

  completeUserMigrationToPing(
    challenge: 'passkey' | 'password',
    { password }: { password?: string } = {},
  ): Observable<unknown> {
    // A password is sent only for the `password` challenge and only if it isn't empty; otherwise
    // the body is `{}` and the back end learns just the kind of challenge from the query.
    const body = challenge === 'password' && password ? { password } : {};
    return this.api.post(withQuery('identity/migration/complete', { challenge }), body, {
      mayBeEmpty: true,
    });
  }
}
