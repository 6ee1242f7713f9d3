/*
 * Lists the tracked bills with their total and leads to the search for a new one. Rows and total
 * come straight from store selectors, so the page requests nothing itself and follows changes made
 * elsewhere. Opening a bill passes it through the store: the page selects it there, and the
 * details page reads the selection.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Bill } from '../../../data/bills/bill';
import { BillActions } from '../../../data/bills/bills.actions';
import { selectBills, selectBillsCount } from '../../../data/bills/bills.selectors';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { BillAmountPipe } from '../bill-amount.pipe';
import { BillsAnalyticsName } from '../bills-analytics';
import { getBillDescription } from '../bill-texts';
import { BillsFrameComponent } from '../bills-frame.component';
import { BillRowComponent } from './bill-row.component';
import { NoBillsComponent } from './no-bills.component';

/** All tracked bills. */
@Component({
  selector: 'bill-list',
  imports: [
    BillRowComponent,
    BillsFrameComponent,
    ButtonComponent,
    BillAmountPipe,
    ElasticPageComponent,
    IconComponent,
    NoBillsComponent,
  ],
  template: `
    <zt-elastic-page
      fadeHeader
      heading="Tracked bills"
      [subText]="total()"
      [hasPullToRefresh]="false"
    >
      <mb-bills-frame>
        @if (bills().length) {
          <zt-button isSmall iconLeft [isBlock]="false" (buttonClick)="trackNewBill()">
            <zt-icon iconName="plus" />
            Track new bill
          </zt-button>
          <ul class="zt-envelope--featured">
            @for (bill of bills(); track bill.billId) {
              <li>
                <button type="button" zt-tap-state (click)="openBill(bill)">
                  <mb-bill-row [bill]="bill" [description]="descriptionOf(bill, bill.description)">
                    <span class="amount">{{ bill.amount | billAmount }}</span>
                  </mb-bill-row>
                </button>
              </li>
            }
            <li>
              <button type="button" zt-tap-state class="new" (click)="trackNewBill()">
                <zt-icon isBlock iconName="plus" />
                Track new bill
              </button>
            </li>
          </ul>
        } @else {
          <mb-no-bills (trackNewBill)="trackNewBill()" />
        }
      </mb-bills-frame>
    </zt-elastic-page>
  `,
  styleUrl: './bill-rows.scss',
})
export class BillListPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  protected readonly bills = this.store.selectSignal(selectBills);
  private readonly count = this.store.selectSignal(selectBillsCount);
  /**
   * With a count of 0 the text is empty, as the list then gives way to the page's empty state. A
   * count of 3 gives "Total of 3 … tracked", with the noun in the form that `makePlural` chooses.
   */
  protected readonly total = computed(() =>
    this.count()
      ? `Total of ${this.count()} ${stringHelpers.makePlural('bill', this.count())} tracked`
      : '',
  );
  /**
   * A member so that the template can call it. Each row passes the bill's own description as the
   * second part; if that is empty, the frequency stands alone without a bullet.
   */
  protected readonly descriptionOf = getBillDescription;

  /**
   * Runs once per instance of the page, so a view is counted when the page is created and not when
   * the list changes.
   */
  constructor() {
    this.trackingService.trackNamedEvent(
      AnalyticsEventType.pageView,
      BillsAnalyticsName.BillListPage,
    );
  }

  /**
   * Serves the button on top, the last row and the empty state, which analytics therefore cannot
   * tell apart.
   */
  protected trackNewBill(): void {
    this.trackingService.trackButton(BillsAnalyticsName.BillListTrackNewBill);
    void this.routingService.navigateForward(PageKey.BillTransactionSearchPage);
  }

  /**
   * The selection has to come before the navigation, because the route carries no bill and the
   * details page stays blank until one is selected. The parameter is called `payload` to fit the
   * action's property.
   */
  protected openBill(payload: Bill): void {
    this.trackingService.trackButton(BillsAnalyticsName.BillListBillItem);
    this.store.dispatch(BillActions.selectBill({ payload }));
    void this.routingService.navigateForward(PageKey.BillDetailsPage);
  }
}
