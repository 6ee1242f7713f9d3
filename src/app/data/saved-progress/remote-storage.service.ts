import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';

/** What the bank keeps of a sign-up that was left half-way; empty once the person has joined. */
export interface SavedProgress {
  /** Parts of the store. Where two parts have the same field, the later one counts. */
  store?: Record<string, object>;
}

@Service()
export class RemoteStorageService {
  private readonly api = inject(ApiClient);

  get(deviceUuid: string): Observable<SavedProgress | null> {
    return this.api.get(pathOf(deviceUuid), {}, { mayBeEmpty: true });
  }

  set(deviceUuid: string, data: SavedProgress): Observable<unknown> {
    return this.api.put(pathOf(deviceUuid), data);
  }
}

const pathOf = (deviceUuid: string) => `onboarding/progress/${encodeURIComponent(deviceUuid)}`;
