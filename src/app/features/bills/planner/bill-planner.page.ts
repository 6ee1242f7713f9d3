/*
 * Shows upcoming bills grouped by month or by pay cycle and leads on to adding, opening and
 * configuring bills. Everything on display comes from store signals, and the page keeps no state
 * of its own. The view in force is derived from the stored preference and the active pay cycle,
 * and an effect sends each change of the two back to the store as planner preferences. Choosing
 * another view only writes the preference, and the new value returns through the selector to
 * update labels and timeline settings. Taps go to the routing service, most of them with a
 * tracking event.
 */
import { Component, computed, effect, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { TimelineItem } from '../../../data/bills/bill';
import { getUpcomingDateKey } from '../../../data/bills/bill-timeline';
import { BillType } from '../../../data/bills/bills';
import { BillActions } from '../../../data/bills/bills.actions';
import {
  selectBills,
  selectBillTimeline,
  selectHasMoreBillPeriods,
} from '../../../data/bills/bills.selectors';
import { CustomerPreferencesActions } from '../../../data/customer/customer-preferences.actions';
import { selectBillPlannerPreferences } from '../../../data/customer/customer-preferences.selectors';
import { BillPlannerTab, payCycleLabel } from '../../../data/customer/preference-values';
import { PayCycleStore } from '../../../data/pay-cycle/pay-cycle.store';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { BillsAnalyticsDetails, BillsAnalyticsName } from '../bills-analytics';
import { BillsFrameComponent } from '../bills-frame.component';
import { BillTimelinePeriodComponent } from '../timeline/bill-timeline-period.component';
import { PlannerTilesComponent } from './planner-tiles.component';

/**
 * Typed as a Record over the enum, so a new tab without a label fails to compile. The labels serve
 * both the current view's name and the choices in the action sheet.
 */
const viewLabels: Record<BillPlannerTab, string> = {
  [BillPlannerTab.MONTHLY]: 'Monthly',
  [BillPlannerTab.PAYCYCLE]: payCycleLabel,
};

/** What is to pay in the next months or pay cycles. */
@Component({
  selector: 'bill-planner',
  imports: [
    BillsFrameComponent,
    BillTimelinePeriodComponent,
    ButtonComponent,
    ElasticPageComponent,
    IconComponent,
    LinkComponent,
    PlannerTilesComponent,
  ],
  templateUrl: './bill-planner.page.html',
  styleUrl: './bill-planner.page.scss',
})
export class BillPlannerPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly trackingService = inject(TrackingService);
  protected readonly payCycleStore = inject(PayCycleStore);

  /**
   * The selectedTab in here is the stored choice, which may differ from what is shown when no pay
   * cycle is active. Code that needs the view in force should read tab() instead.
   */
  private readonly preferences = this.store.selectSignal(selectBillPlannerPreferences);
  private readonly bills = this.store.selectSignal(selectBills);
  protected readonly periods = this.store.selectSignal(selectBillTimeline);
  protected readonly hasMore = this.store.selectSignal(selectHasMoreBillPeriods);
  /**
   * Recomputed only when the periods change, and it works on the whole timeline, not on one
   * period.
   */
  protected readonly upcomingDate = computed(() => getUpcomingDateKey(this.periods()));

  /** Without a pay cycle everything is monthly. */
  protected readonly tab = computed(() =>
    this.payCycleStore.activePayCycle() ? this.preferences().selectedTab : BillPlannerTab.MONTHLY,
  );
  protected readonly viewLabel = computed(() => viewLabels[this.tab()]);
  /**
   * The 3 is fixed text. The action behind the button carries no count, so this wording has to be
   * kept in step with the number of periods the store adds.
   */
  protected readonly moreText = computed(
    () => `Show next 3 ${this.tab() === BillPlannerTab.MONTHLY ? 'months' : 'pay cycles'}`,
  );

  /**
   * An effect needs an injection context, which the constructor provides. It also runs once at the
   * start, so the store receives the tab and pay cycle without any change by the customer.
   */
  constructor() {
    effect(() => {
      // Both signals are read inside the effect and so both trigger it. If the active pay cycle is
      // removed while the pay cycle tab is shown, tab() turns to MONTHLY in the same step, and one
      // dispatch carries the two new values together.
      const payload = {
        selectedTab: this.tab(),
        selectedPayCycle: this.payCycleStore.activePayCycle(),
      };
      this.store.dispatch(BillActions.updateBillPlannerPreferences({ payload }));
    });
  }

  protected trackNewBill(): void {
    void this.routingService.navigateForward(PageKey.BillTransactionSearchPage);
    this.trackingService.trackButton(BillsAnalyticsName.TrackNewBillButton);
  }

  /**
   * Leads to the same page as trackNewBill and differs only in what is tracked: here the tap
   * counts as one on a timeline item, with the detail of a new bill.
   */
  protected trackFirstBill(): void {
    void this.routingService.navigateForward(PageKey.BillTransactionSearchPage);
    this.trackingService.trackButton(
      BillsAnalyticsName.TimelinePeriodBillItem,
      BillsAnalyticsDetails.NewBill,
    );
  }

  protected openSettings(): void {
    void this.routingService.navigateForward(PageKey.BillSettingsPage);
  }

  protected showNextPeriods(): void {
    this.store.dispatch(BillActions.addNextBillPeriods());
    this.trackingService.trackButton(BillsAnalyticsName.NextPeriodButton);
  }

  /**
   * A timeline item carries only an id, so the full bill is looked up among the tracked bills. If
   * none matches, nothing is selected and the page stays, but the tap is still tracked.
   */
  protected openBill({ id, billType }: TimelineItem): void {
    const payload = this.bills().find(({ billId }) => billId === id);
    if (payload) {
      // Selecting comes before navigating, so that the choice is already in the store when the
      // details page opens.
      this.store.dispatch(BillActions.selectBill({ payload }));
      void this.routingService.navigateForward(PageKey.BillDetailsPage);
    }
    // Only two types have a detail of their own; any other type falls through the ?? below to
    // ManualBill.
    const details: Partial<Record<BillType, BillsAnalyticsDetails>> = {
      [BillType.SPOTTED]: BillsAnalyticsDetails.SpottedBill,
      [BillType.TRANSACTION]: BillsAnalyticsDetails.TransactionBill,
    };
    this.trackingService.trackButton(
      BillsAnalyticsName.TimelinePeriodBillItem,
      details[billType] ?? BillsAnalyticsDetails.ManualBill,
    );
  }

  protected async chooseView(): Promise<void> {
    // The items are built from the enum itself, so a new tab appears in the sheet without a change
    // here. The promise covers the call that creates the sheet; the choice arrives later in
    // didDismiss.
    await this.actionSheetService.create(
      {
        actionSheetId: 'frequency-selector',
        title: 'Frequency',
        selectedValue: this.tab(),
        items: Object.values(BillPlannerTab).map((value) => ({ text: viewLabels[value], value })),
      },
      {
        didDismiss: (result) => {
          // Closing the sheet without a choice leaves this undefined, and picking the current view
          // changes nothing, so neither case dispatches.
          const selectedTab = result?.item?.value as BillPlannerTab | undefined;
          if (selectedTab && selectedTab !== this.tab()) {
            this.store.dispatch(
              CustomerPreferencesActions.setPartialAppPreferences({
                payload: { billPlanner: { selectedTab } },
              }),
            );
          }
        },
      },
    );
  }
}
