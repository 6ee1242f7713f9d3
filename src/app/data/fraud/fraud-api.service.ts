/*
 * Posts to the bank which customer session goes with an onboarding application, along with whether
 * that application was saved or continued and an id for the request.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';

export const FraudApplicationActivityType = {
  SAVE_APPLICATION: 'saveApplication',
  CONTINUE_APPLICATION: 'continueApplication',
} as const;
export type FraudApplicationActivityType =
  (typeof FraudApplicationActivityType)[keyof typeof FraudApplicationActivityType];

@Service()
export class FraudApiService {
  private readonly api = inject(ApiClient);

  /** Tells the bank which session of the fraud controls belongs to an application to join. */
  updateApplication(
    applicationId: string,
    customerSessionId: string,
    body: { activityType: FraudApplicationActivityType; requestId: string },
  ): Observable<unknown> {
    // Encoding keeps a slash or question mark in the id from changing the path: "a/b" travels as
    // "a%2Fb".
    const id = encodeURIComponent(applicationId);
    return this.api.post(`onboarding/application/${id}/csid/${customerSessionId}`, body, {
      mayBeEmpty: true,
    });
  }
}
