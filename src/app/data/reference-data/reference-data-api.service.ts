/*
 * Offers three reference lists, each fetched at most once successfully for the life of this
 * service. The methods hand out streams built beforehand; the request starts on subscription, not
 * when a method is called.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { askOnce } from './ask-once';
import type {
  ExpectedAccountActivity,
  RelationshipNatureAndPurpose,
  SourceOfWealth,
} from './reference-data';

@Service()
export class ReferenceDataApiService {
  private readonly api = inject(ApiClient);

  /**
   * Each list has its own `askOnce`, so one may be remembered while another is still to be
   * fetched. A failure is not remembered: the next subscription calls again. Two subscriptions
   * before the first reply make two calls.
   */
  private readonly expectedAccountActivities$ = askOnce(() =>
    this.api.getList<ExpectedAccountActivity>('reference-data/expected-account-activities'),
  );
  private readonly sourcesOfWealth$ = askOnce(() =>
    this.api.getList<SourceOfWealth>('reference-data/sources-of-wealth'),
  );
  private readonly relationshipNatureAndPurposes$ = askOnce(() =>
    this.api.getList<RelationshipNatureAndPurpose>(
      'reference-data/relationship-nature-and-purposes',
    ),
  );

  getExpectedAccountActivities(): Observable<ExpectedAccountActivity[]> {
    return this.expectedAccountActivities$;
  }

  getSourcesOfWealth(): Observable<SourceOfWealth[]> {
    return this.sourcesOfWealth$;
  }

  getRelationshipNatureAndPurposes(): Observable<RelationshipNatureAndPurpose[]> {
    return this.relationshipNatureAndPurposes$;
  }
}
