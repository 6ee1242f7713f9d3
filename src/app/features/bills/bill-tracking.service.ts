/*
 * Wraps bill events in the payload that analytics expects and sends them as anonymous events;
 * `button` is `event` with the type already chosen.
 */
import { inject, Service } from '@angular/core';
import { AnalyticsEventType } from '../../device/telemetry/analytics-names';
import type {
  BillsAnalyticsDetails,
  BillsAnalyticsName,
} from '../../device/telemetry/bills-analytics';
import { TrackingService } from '../../device/telemetry/tracking.service';

/** Tells analytics what customers do with their bills. */
@Service()
export class BillTrackingService {
  private readonly trackingService = inject(TrackingService);

  button(name: BillsAnalyticsName, details?: BillsAnalyticsDetails): void {
    this.event(AnalyticsEventType.buttonClick, name, details);
  }

  /** With a text that is not from a list. */
  value(event: AnalyticsEventType, name: BillsAnalyticsName, value: string): void {
    // Free text goes under a key of its own, apart from the listed details.
    this.trackingService.trackAnonymousEventV2(event, { moravel_name: name, moravel_value: value });
  }

  event(
    event: AnalyticsEventType,
    name: BillsAnalyticsName,
    details?: BillsAnalyticsDetails,
  ): void {
    // Without details the key is left out altogether instead of being sent as undefined.
    this.trackingService.trackAnonymousEventV2(event, {
      moravel_name: name,
      ...(details && { moravel_details: details }),
    });
  }
}
