/*
 * Shows the coming due days as a row of tiles that ends with a way to the planner, or an
 * invitation to start when there are none. The parent supplies the due days; the store supplies
 * the tracked bills behind them and the spotted bills counted in the header's badge. The header,
 * the last tile and the "Get started" button share one method for opening the planner. A press on
 * a due day looks up its bill, selects it in the store and opens the details.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { TimelineItem } from '../../../data/bills/bill';
import { BillActions } from '../../../data/bills/bills.actions';
import { selectBills } from '../../../data/bills/bills.selectors';
import { selectSpottedBillsOfKnownAccounts } from '../../../data/bills/spotted-bills.slice';
import { InsightModuleHeaderComponent } from '../../../design-system/display/insight-module/insight-module-header.component';
import { BillTileComponent } from '../../../design-system/display/product-tile/bill-tile.component';
import { ProductTileComponent } from '../../../design-system/display/product-tile/product-tile.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ScrollerComponent } from '../../../design-system/foundation/scroller/scroller.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { BillsAnalyticsDetails, BillsAnalyticsName } from '../bills-analytics';

/** The next bills at a glance, and the way to the planner. */
@Component({
  selector: 'mb-bill-planner-tile',
  imports: [
    BillTileComponent,
    ButtonComponent,
    ImgComponent,
    InsightModuleHeaderComponent,
    ProductTileComponent,
    ScrollerComponent,
  ],
  template: `
    <zt-insight-module-header
      heading="Bill Planner"
      zt-automation-id="mb-bill-planner-tile-header"
      [badgeLabels]="badges()"
      (headerClick)="openPlanner(details.BillsHeader)"
    />
    @if (bills().length) {
      <zt-scroller hideHorizontalScrollBar zt-automation-id="mb-bill-planner-tile-scroller">
        @for (bill of bills(); track $index) {
          <zt-bill-tile [bill]="bill" (tileClick)="openBill(bill)" />
        }
        <zt-product-tile
          icon="bills"
          title="View all bills"
          zt-automation-id="mb-bill-scroller-last-card"
          (tileClick)="openPlanner(details.BillsScroll)"
        />
      </zt-scroller>
    } @else {
      <div class="empty" zt-automation-id="mb-bill-planner-tile-empty">
        <div>
          <p>Start tracking bills to see what's coming up here in your Bill Planner</p>
          <zt-button
            isLink
            noPadding
            [isBlock]="false"
            (buttonClick)="openPlanner(details.BillsGetStarted)"
          >
            Get started
          </zt-button>
        </div>
        <zt-img image="billPlanner" />
      </div>
    }
  `,
  styles: `
    .empty {
      display: flex;
      gap: var(--zt-space-4);
      align-items: center;
      justify-content: space-between;
      padding: var(--zt-space-4);
      border: 1.5px dashed var(--zt-line-control);
      border-radius: var(--zt-radius-tile);
    }

    zt-img {
      flex: none;
      width: 90px;
    }
  `,
})
export class BillPlannerTileComponent {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  /** The next due days of all bills. */
  readonly bills = input.required<TimelineItem[]>();

  /**
   * A due day carries only the id of its bill, while selecting needs the bill itself; openBill
   * finds it here.
   */
  private readonly tracked = this.store.selectSignal(selectBills);
  private readonly spotted = this.store.selectSignal(selectSpottedBillsOfKnownAccounts);
  /**
   * A template can reach only members of its class, so the enum is exposed as one.
   */
  protected readonly details = BillsAnalyticsDetails;
  /**
   * With nothing spotted the list is empty, so the header gets no badge instead of one that counts
   * 0. Otherwise there is a single badge, whatever the count.
   */
  protected readonly badges = computed(() => {
    const count = this.spotted().length;
    return count ? [{ label: `${count} ${stringHelpers.makePlural('bill', count)} spotted` }] : [];
  });

  /**
   * The tracked button name is the same for all three ways in; only the details tell them apart.
   */
  protected openPlanner(details: BillsAnalyticsDetails): void {
    this.trackingService.trackButton(BillsAnalyticsName.DashboardViewAllBillsButton, details);
    void this.routingService.navigateForward(PageKey.BillPlannerPage);
  }

  protected openBill({ id }: TimelineItem): void {
    // Tracked before the lookup, so a press counts even if no bill is found.
    this.trackingService.trackButton(BillsAnalyticsName.DashboardBillItem);
    const payload = this.tracked().find(({ billId }) => billId === id);
    // The due days and the tracked bills come from different sources. A due day without a matching
    // bill opens nothing.
    if (payload) {
      // The selection has to be in the store before the navigation starts, because the guard of
      // the details route is given it to check.
      this.store.dispatch(BillActions.selectBill({ payload }));
      void this.routingService.navigateForward(PageKey.BillDetailsPage);
    }
  }
}
