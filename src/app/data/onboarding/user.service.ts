import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import type { PasskeyRegistration } from '../../core/store/auth.actions';
import { SessionAwareApiClient } from '../../core/api/session-aware-api-client';

/** Creates the login of a new customer, and of their devices. */
@Service()
export class UserService {
  private readonly api = inject(SessionAwareApiClient);

  /** The reply tells the phone how to make the passkey. */
  v2RegisterDevice(body: { deviceName: string; type: 'FIDO2' }): Observable<PasskeyRegistration> {
    return this.api.post('v2/device', body);
  }
}
