/*
 * Wraps the two device requests, listing and deleting, as observables. Errors are not handled
 * here; they reach the caller. A deletion's reply is left untyped.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type { LoginDevice } from './login-device';

@Service()
export class DevicesApiService {
  private readonly api = inject(ApiClient);

  /** Tells the bank from which device it is asked. */
  getDevicesV2(deviceUuid: string): Observable<LoginDevice[]> {
    return this.api.getList('v2/devices', { deviceUuid });
  }

  deleteDevice(deviceUuid: string): Observable<unknown> {
    return this.api.delete(`device/${deviceUuid}`);
  }
}
