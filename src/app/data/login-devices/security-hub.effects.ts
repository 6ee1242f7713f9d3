/*
 * Turns the security hub's actions into calls to the bank and the results into success or error
 * actions. Loading the list and checking a doubtful deletion share one request method.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, switchMap } from 'rxjs';
import { orAsk } from '../../core/errors/or-ask';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { DevicesApiService } from './devices-api.service';
import type { LoginDevice } from './login-device';
import { SecurityHubActions } from './security-hub.slice';

@Service()
export class SecurityHubEffects {
  private readonly deviceService = inject(DevicesApiService);
  /**
   * Kept as a signal and read for each request, so a uuid that is stored later is still picked up.
   */
  private readonly deviceUuid = inject(Store).selectSignal(clientStorageSelectors.selectDeviceUuid);

  /**
   * With switchMap a newer request for the list replaces the one still running.
   */
  readonly getDevices$ = callEffect(
    SecurityHubActions.getDevicesV2,
    switchMap,
    () => this.getDevices(),
    {
      success: (devices) => SecurityHubActions.getDevicesV2Success({ devices }),
      failure: ({ message }) => SecurityHubActions.getDevicesV2Error({ errorMessage: message }),
      outdatedBy: [SecurityHubActions.deleteDeviceSuccess, SecurityHubActions.addDevice],
    },
  );

  readonly deleteDevice$ = callEffect(
    SecurityHubActions.deleteDevice,
    ignoreRepeats,
    ({ deviceUuid }) => this.delete(deviceUuid),
    {
      // The uuid comes from the original action, since the reply to a deletion is ignored.
      success: (_, { deviceUuid }) => SecurityHubActions.deleteDeviceSuccess({ deviceUuid }),
      failure: ({ message }) => SecurityHubActions.deleteDeviceError({ errorMessage: message }),
      reload: () => SecurityHubActions.getDevicesV2(),
    },
  );

  private getDevices(): Observable<LoginDevice[]> {
    return this.deviceService.getDevicesV2(this.deviceUuid() ?? '');
  }

  /** Where no answer comes, the bank's list tells whether the device still logs in. */
  private delete(deviceUuid: string): Observable<unknown> {
    // The deletion counts as done when no device in the list has this uuid. If the list holds "a"
    // and "b", deleting "c" passes and deleting "a" does not; an empty list passes too.
    return this.deviceService
      .deleteDevice(deviceUuid)
      .pipe(
        orAsk(
          this.getDevices(),
          (devices) => devices.every((device) => device.deviceUuid !== deviceUuid),
          { evenIfRefused: true },
        ),
      );
  }
}
