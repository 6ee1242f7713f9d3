/*
 * Puts a start entry on the window's list when created, then one record for each `trackEvent`
 * while `available` holds. It holds from the start, until `initialise` says otherwise.
 */
import { DOCUMENT, inject, Service } from '@angular/core';
import { environment } from '../../core/config/environment';
import { environmentHelpers } from '../../core/config/environment-helpers';

type DataLayerRecord = Record<string, unknown>;

/** Feeds the tag manager's data layer, a list on the window. Without a window it does nothing. */
@Service()
export class GoogleTagManagerService {
  private readonly dataLayer: DataLayerRecord[] | undefined;
  private available = true;

  constructor() {
    const window = inject(DOCUMENT).defaultView as
      (Window & { dataLayer?: DataLayerRecord[] }) | null;
    if (window) {
      // An existing list is kept, with what it already contains.
      this.dataLayer = window.dataLayer ??= [];
      this.dataLayer.push({ 'gtm.start': Date.now(), event: 'gtm.js' });
    }
  }

  initialise(available: boolean): void {
    this.available = available;
  }

  trackEvent(record: DataLayerRecord): void {
    if (this.available) {
      const production = environmentHelpers.isProductionEnvironment(environment.environment);
      // The mark goes on a copy, so the caller's record stays unchanged.
      this.dataLayer?.push(production ? record : { ...record, debug_mode: 1 });
    }
  }
}
