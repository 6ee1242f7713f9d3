/*
 * Opens the rate breakdown as a modal for a given account and reports the tap that led there.
 */
import { inject, Service } from '@angular/core';
import { ModalService } from '../../../core/overlays/modal.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Account } from '../../../data/accounts/account';

@Service()
export class RateBreakdownService {
  private readonly modalService = inject(ModalService);
  private readonly trackingService = inject(TrackingService);

  /** Shows how a Save account earns bonus interest. `from` names the place for the analytics. */
  async open(account: Account, from: string): Promise<void> {
    // Tracked before the page is loaded, so the tap counts even if loading fails.
    this.trackingService.trackButton(from, 'Navigate to rate breakdown');
    // Imported on demand, which keeps the page out of the code of the places that link to it.
    const { InterestRateBreakdownPage } = await import('./interest-rate-breakdown.page');
    await this.modalService.show({
      modalComponent: InterestRateBreakdownPage,
      data: { account },
      options: { showBackdrop: false },
    });
  }
}
