import { Service } from '@angular/core';
import { registerPlugin, WebPlugin } from '@capacitor/core';
import { defer, map, Observable } from 'rxjs';

interface Answer<T = unknown> {
  value: T;
}

/** The identity provider's SDK, which pairs this phone with the customer's login. */
export interface PingMfaPlugin {
  configure(): Promise<Answer>;
  generateMobilePayload(): Promise<Answer<string>>;
  manualPairing(request: { pairingKey: string }): Promise<Answer>;
  processIdToken(request: object): Promise<Answer>;
  sendLogs(): Promise<Answer<string>>;
  getInfo(): Promise<Answer>;
}

class PingMFAWeb extends WebPlugin implements PingMfaPlugin {
  async configure(): Promise<never> {
    throw this.unimplemented('Not implemented on web.');
  }

  async generateMobilePayload(): Promise<never> {
    throw this.unimplemented('Not implemented on web.');
  }

  async sendLogs(): Promise<never> {
    throw this.unimplemented('Not implemented on web.');
  }

  async manualPairing(): Promise<never> {
    throw this.unimplemented('Method not implemented on web.');
  }

  async processIdToken(): Promise<never> {
    throw this.unimplemented('Method not implemented on web.');
  }

  async getInfo(): Promise<never> {
    throw this.unimplemented('Method not implemented on web.');
  }
}

const PingMFA = registerPlugin<PingMfaPlugin>('PingMFA', { web: () => new PingMFAWeb() });

/** Pairs this phone with the customer's login and vouches for it. In a browser every call fails. */
@Service()
export class PingMfaService {
  /** Needed once before a mobile payload is asked for. */
  configure(): Observable<unknown> {
    return answerOf(() => PingMFA.configure());
  }

  /** What travels with a login to show that it comes from this phone; may be empty. */
  generateMobilePayload(): Observable<string> {
    return answerOf(() => PingMFA.generateMobilePayload());
  }

  manualPairing(pairingKey: string): Observable<unknown> {
    return answerOf(() => PingMFA.manualPairing({ pairingKey }));
  }

  processIdToken(idToken: object): Observable<unknown> {
    return answerOf(() => PingMFA.processIdToken(idToken));
  }

  sendLogs(): Observable<string> {
    return answerOf(() => PingMFA.sendLogs());
  }
}

function answerOf<T>(call: () => Promise<Answer<T>>): Observable<T> {
  return defer(call).pipe(map(({ value }) => value));
}
