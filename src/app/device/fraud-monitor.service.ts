import { inject, Service } from '@angular/core';
import { Capacitor, registerPlugin } from '@capacitor/core';
import type { Subscription } from 'rxjs';
import { environment } from '../core/config/environment';
import { ClientLogErrorsService } from '../core/errors/client-log-errors.service';
import { AppErrorCode } from '../core/errors/error-codes';
import { RoutingService } from '../core/routing/routing.service';

interface FraudMonitorPlugin {
  start(request: {
    customerId: string;
    customerSessionId: string;
    wupUrl: string;
  }): Promise<unknown>;
  updateCustomerSessionId(request: { customerSessionId: string }): Promise<unknown>;
  changeContext(request: { contextName: string }): Promise<unknown>;
  stop(): Promise<unknown>;
}

const pluginName = 'BioCatchPlugin';
const plugin = registerPlugin<FraudMonitorPlugin>(pluginName);

/**
 * The collector that tells people from fraudsters by how they use the app. Phones only. It never fails:
 * nobody's sign-up depends on it.
 */
@Service()
export class FraudMonitorService {
  private readonly routingService = inject(RoutingService);
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);

  private monitoringActive = false;
  private routes?: Subscription;

  async start(customerSessionId: string): Promise<void> {
    const { fraudMonitorCustomerId: customerId, fraudMonitorUrl: wupUrl } = environment;
    if (!Capacitor.isNativePlatform() || !wupUrl) {
      return;
    }
    if (this.monitoringActive) {
      await this.call('updateCustomerSessionId', () =>
        plugin.updateCustomerSessionId({ customerSessionId }),
      );
      return;
    }
    const started = await this.call('start', () =>
      plugin.start({ customerId, customerSessionId, wupUrl }),
    );
    if (started) {
      this.monitoringActive = true;
      this.routes ??= this.routingService
        .routeChanged()
        .subscribe(({ url }) => void this.changeContext(url));
    }
  }

  async stop(): Promise<void> {
    if (this.monitoringActive) {
      await this.call('stop', () => plugin.stop());
    }
    this.monitoringActive = false;
    this.routes?.unsubscribe();
    this.routes = undefined;
  }

  /** Names the screen that the customer is on. */
  async changeContext(url: string): Promise<void> {
    if (url && this.monitoringActive) {
      const contextName = decoded(url).replace(/\/{2,}/g, '/');
      await this.call('changeContext', () => plugin.changeContext({ contextName }));
    }
  }

  private async call(operation: string, carryOut: () => Promise<unknown>): Promise<boolean> {
    try {
      await carryOut();
      return true;
    } catch (error) {
      const { message } = error as { message?: string };
      this.clientLogErrorsService.reportError({
        code: AppErrorCode.FraudMonitorError,
        message: `${pluginName}.${operation}: ${message}`,
      });
      return false;
    }
  }
}

function decoded(url: string): string {
  try {
    return decodeURIComponent(url);
  } catch {
    return url;
  }
}
