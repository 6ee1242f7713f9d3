import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { environment } from '../../core/config/environment';
import { HttpInterceptorActions } from '../../core/store/http-interceptor.slice';
import { selectAccessToken } from '../../core/store/tokens.slice';
import type { IdvRecord } from './identity-verification';
import type { IdvFlowConfig } from './idv-messages';
import { MoravelIdvSdk, unauthorized } from './moravel-idv-sdk';

/** The kind of check that this app asks for. */
export const idvFlowType = 'edb-onboarding';

/** The checks that run in a frame, one at a time. */
@Service()
export class IdentityVerificationService {
  private readonly store = inject(Store);
  private readonly accessToken = this.store.selectSignal(selectAccessToken);

  private client?: MoravelIdvSdk;
  private running?: IdvFlowConfig;

  /** Whatever comes of it reaches the callbacks of the flow. */
  async open(flow: IdvFlowConfig, session: object): Promise<void> {
    this.destroy();
    this.running = flow;
    await this.moravelIdv.open(flow, this.accessToken() ?? '', session);
  }

  /** Takes the frame away. */
  destroy(): void {
    if (this.running?.selector) {
      this.moravelIdv.destroy(this.running.selector);
    }
    this.running = undefined;
  }

  /** False when the login has ended before: then the log-out follows. */
  async callSessionEnd(userDetailId: string): Promise<boolean> {
    const ended = await this.endIfRefused(async () => {
      await this.moravelIdv.callSessionEnd(this.accessToken() ?? '', userDetailId, idvFlowType);
      return true;
    });
    return !!ended;
  }

  /** Nothing when the session has ended: then the log-out follows. */
  getIdvRecord(userDetailId: string): Promise<IdvRecord | null> {
    return this.endIfRefused(() =>
      this.moravelIdv.getIdvRecord<IdvRecord>(userDetailId, idvFlowType, this.accessToken() ?? ''),
    );
  }

  private async endIfRefused<T>(call: () => Promise<T>): Promise<T | null> {
    try {
      return await call();
    } catch (error) {
      if ((error as Error).message !== unauthorized) {
        throw error;
      }
      this.store.dispatch(HttpInterceptorActions.setHttpInterceptorUnauthorized());
      return null;
    }
  }

  private get moravelIdv(): MoravelIdvSdk {
    return (this.client ??= new MoravelIdvSdk({ baseUrl: environment.identityServiceUrl }));
  }
}
