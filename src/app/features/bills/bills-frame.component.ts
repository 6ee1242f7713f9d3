/*
 * Holds back content that needs the bills until their status in the store is 'loaded'. A failed
 * load shows an alert whose retry dispatches the load action again, and any other status shows six
 * skeleton rows.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { BillActions } from '../../data/bills/bills.actions';
import { selectBillsStatus } from '../../data/bills/bills.selectors';
import { AlertTileComponent } from '../../design-system/display/alert-tile/alert-tile.component';
import { SkeletonComponent } from '../../design-system/foundation/skeleton/skeleton.component';

/** What stands in the place of bills until they have been loaded: "none" is said only when it is true. */
@Component({
  selector: 'mb-bills-frame',
  imports: [AlertTileComponent, SkeletonComponent],
  template: `
    @switch (status()) {
      @case ('loaded') {
        <ng-content />
      }
      @case ('failed') {
        <zt-alert-tile
          retryable
          isIconOutlined
          description="Sorry, we're unable to display your bills right now"
          zt-automation-id="mb-bill-planner-alert"
          (retry)="load()"
        />
      }
      @default {
        <zt-skeleton type="TransactionItem" [repeat]="6" />
      }
    }
  `,
})
export class BillsFrameComponent {
  private readonly store = inject(Store);

  /**
   * Decides only what is displayed. Angular creates projected content with the parent's view in
   * any case, so that content must cope with bills that aren't there yet.
   */
  protected readonly status = this.store.selectSignal(selectBillsStatus);

  protected load(): void {
    // The alert goes only when the status in the store changes.
    this.store.dispatch(BillActions.getBills());
  }
}
