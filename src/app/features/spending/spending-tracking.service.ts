/*
 * Gives pages one method for each kind of press, and all of them send through `track`, which alone
 * knows the shape of the event.
 */
import { inject, Service } from '@angular/core';
import { AnalyticsEventType } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';

/** Tells analytics what was pressed on the pages of this area. */
@Service()
export class SpendingTrackingService {
  private readonly trackingService = inject(TrackingService);

  pressed(name: string, details?: string): void {
    this.track(AnalyticsEventType.buttonClick, name, details);
  }

  openedTile(name: string): void {
    this.track(AnalyticsEventType.TileClick, name);
  }

  chose(name: string, details?: string): void {
    this.track(AnalyticsEventType.SelectOption, name, details);
  }

  /**
   * Missing or empty details leave the key `moravel_details` out of the event altogether, rather
   * than sending it without a value.
   */
  private track(event: AnalyticsEventType, name: string, details?: string): void {
    this.trackingService.trackAnonymousEventV2(event, {
      moravel_name: name,
      ...(details && { moravel_details: details }),
    });
  }
}
