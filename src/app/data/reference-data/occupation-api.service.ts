/*
 * Fetches the occupations and takes them out of the object that wraps them in the reply.
 */
import { inject, Service } from '@angular/core';
import { map, Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { askOnce } from './ask-once';
import type { Occupation } from './reference-data';

@Service()
export class OccupationApiService {
  private readonly api = inject(ApiClient);

  /**
   * Shared by all callers of this service, so later subscriptions get the remembered list.
   */
  private readonly occupations$ = askOnce(() =>
    this.api
      .get<{ occupations: Occupation[] }>('occupations')
      .pipe(map(({ occupations }) => occupations)),
  );

  getOccupations(): Observable<Occupation[]> {
    return this.occupations$;
  }
}
