/*
 * Posts a text to the back end and hands on the verdict; a failed request is left to the caller.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';

@Service()
export class ProfanityService {
  private readonly api = inject(ApiClient);

  isProfane(body: { text: string }): Observable<{ isProfane: boolean }> {
    return this.api.post('profanity', body);
  }
}
