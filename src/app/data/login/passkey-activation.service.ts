import { inject, Service } from '@angular/core';
import { catchError, map, Observable, of, tap, throwError } from 'rxjs';
import { IdentityApiService } from '../../core/api/identity/identity-api.service';
import { hasNoAnswer } from '../../core/errors/http-error-helpers';
import { orAsk } from '../../core/errors/or-ask';
import { DevicesApiService } from '../login-devices/devices-api.service';

/**
 * Tells the bank of a passkey that the phone has made. Where no answer comes, the bank's list of devices says
 * whether it counts, so that nobody gets a second one.
 */
@Service()
export class PasskeyActivation {
  private readonly identityApiService = inject(IdentityApiService);
  private readonly devicesApiService = inject(DevicesApiService);

  /** The device of which nobody knows yet whether its passkey counts. */
  private unanswered: string | null = null;

  activate(attestation: string, deviceId: string): Observable<unknown> {
    return this.identityApiService.v2ActivateDevice({ attestation, deviceId }).pipe(
      tap({
        error: (failed) => {
          if (hasNoAnswer(failed)) {
            this.unanswered = deviceId;
          }
        },
      }),
      orAsk(this.isActive(deviceId), Boolean),
    );
  }

  /** Before another passkey is made: whether the last one counts after all. Fails while nobody answers. */
  hasSucceeded(deviceId: string | null | undefined): Observable<boolean> {
    return deviceId && deviceId === this.unanswered
      ? this.isActive(deviceId).pipe(
          catchError((failed: unknown) =>
            hasNoAnswer(failed) ? throwError(() => failed) : of(false),
          ),
        )
      : of(false);
  }

  private isActive(deviceId: string): Observable<boolean> {
    return this.devicesApiService.getDevicesV2(deviceId).pipe(
      map((devices) => devices.some(({ deviceUuid }) => deviceUuid === deviceId)),
      tap(() => (this.unanswered = null)),
    );
  }
}
