/*
 * Puts the bill planner tile into the home page's module frame and feeds both from the bills in
 * the store. The frame chooses between skeleton, tile and error from the status, loading and error
 * signals, and asks for a new load through its retry event. This component dispatches no load of
 * its own accord.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { getUpcomingBills } from '../../../data/bills/bill-timeline';
import { BillActions, SpottedBillsActions } from '../../../data/bills/bills.actions';
import {
  selectBills,
  selectBillsLoading,
  selectBillsStatus,
} from '../../../data/bills/bills.selectors';
import { BillPlannerTileComponent } from '../../bills/public-widgets';
import { HomeModuleFrameComponent } from '../dashboard/home-module-frame.component';

@Component({
  selector: 'mb-bill-planner-module',
  imports: [BillPlannerTileComponent, HomeModuleFrameComponent],
  template: `
    <mb-home-module-frame
      type="BillPlanner"
      heading="Bill Planner"
      errorText="Sorry, we're unable to show your bill planner right now."
      [hasContent]="status() === 'loaded'"
      [loading]="loading()"
      [error]="error()"
      (retry)="load()"
    >
      <mb-bill-planner-tile [bills]="bills()" />
    </mb-home-module-frame>
  `,
})
export class BillPlannerModuleComponent {
  private readonly store = inject(Store);

  private readonly tracked = this.store.selectSignal(selectBills);
  /**
   * Recomputed when the tracked bills change; the tile gets just the upcoming ones.
   */
  protected readonly bills = computed(() => getUpcomingBills(this.tracked()));
  protected readonly status = this.store.selectSignal(selectBillsStatus);
  protected readonly loading = this.store.selectSignal(selectBillsLoading);
  /**
   * The frame wants an error text or null, so the failed status is turned into one; the customer
   * reads errorText instead.
   */
  protected readonly error = computed(() => (this.status() === 'failed' ? 'failed' : null));

  /**
   * Requests both tracked and spotted bills. Besides a tap on retry, the frame triggers it when it
   * is created or its page is entered again while the error is set.
   */
  protected load(): void {
    this.store.dispatch(BillActions.getBills());
    this.store.dispatch(SpottedBillsActions.getSpottedBills());
  }
}
