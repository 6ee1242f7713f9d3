/*
 * Reaches the bank's travel notices, to add a trip and to ask whether the day's limit is used up.
 * Both calls are made for the customer whose id the caller supplies.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';

/** Days are "yyyy-MM-dd". What the customer left open is left out. */
export interface TravelNotificationRequest {
  /** Three-letter codes. */
  countries: string[];
  startDate: string;
  contactEmail?: string;
  contactPhoneNumber?: string;
  endDate?: string;
}

export interface TravelNotificationCountResponse {
  /**
   * May be missing from the answer; the store then takes it as false.
   */
  dailyLimitReached?: boolean;
}

@Service()
export class TravelNotificationApiService {
  private readonly api = inject(ApiClient);

  createTravelNotification(
    customerId: string,
    trip: TravelNotificationRequest,
  ): Observable<unknown> {
    // The reply may come without a body, and its type is unknown, so callers go by success or
    // failure alone.
    return this.api.post(`customer/${customerId}/travel-notifications`, trip, { mayBeEmpty: true });
  }

  getTravelNotificationCount(customerId: string): Observable<TravelNotificationCountResponse> {
    return this.api.get(`customer/${customerId}/travel-notifications/count`);
  }
}
