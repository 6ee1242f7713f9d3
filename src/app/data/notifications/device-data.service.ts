/*
 * Sends the bank one whole picture of this phone: the push choices, the token and what the app's
 * metadata says of the hardware and software. The metadata is read at each call, so a change there
 * shows in the next update.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { isLostInTime, onceMore } from '../../core/errors/or-ask';
import type { PushPreferences } from './push-preferences';

/** What the bank knows of this device: how to reach it, and what about. */
@Service()
export class DeviceDataService {
  private readonly api = inject(ApiClient);
  private readonly appMetadataService = inject(AppMetadataService);

  update(deviceUuid: string, token: string, notification: PushPreferences): Observable<unknown> {
    const { binaryVersion, version, manufacturer, model, platform, deviceVersion } =
      this.appMetadataService.metadata;
    // An empty text becomes 'Unknown' here just as a missing one does.
    const update$ = this.api.put(`device/${deviceUuid}/data`, {
      preferences: { notification },
      push: { token, tokenType: 'fcm' },
      app: { binaryVersion: binaryVersion || 'Unknown', version: version || 'Unknown' },
      meta: {
        hardware: manufacturer || 'Unknown',
        model: model || 'Unknown',
        software: platform || 'Unknown',
        softwareVersion: deviceVersion || 'Unknown',
      },
    });
    // A repeat carries the same whole record, so it does no harm where the first one did arrive.
    return onceMore(update$, isLostInTime); // the bank doesn't say what it knows
  }
}
