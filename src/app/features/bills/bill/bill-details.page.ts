/*
 * Shows the bill selected in the store, with its next due dates, and offers to edit it or to stop
 * tracking it. The bill feeds the dates, and the dates feed both the due text and the timeline, so
 * these parts agree with one another. Untracking runs from a question over a loading page, during
 * which the bill is deleted, to a short confirmation on the page before.
 */
import { Component, computed, DestroyRef, inject, linkedSignal } from '@angular/core';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Bill } from '../../../data/bills/bill';
import { getNextDueDates } from '../../../data/bills/bill-dates';
import { BillType } from '../../../data/bills/bills';
import { BillActions } from '../../../data/bills/bills.actions';
import { selectSelectedBill } from '../../../data/bills/bills.selectors';
import { splitCents } from '../../../design-system/display/money';
import { TransactionTilesComponent } from '../../../design-system/display/transaction-tiles/transaction-tiles.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { BillAmountPipe } from '../bill-amount.pipe';
import { BillsAnalyticsDetails, BillsAnalyticsName } from '../bills-analytics';
import { BillPictureComponent } from '../bill-picture.component';
import { getFrequencyLabel } from '../bill-texts';
import { formatBillDueText } from '../due-text';
import { BillTimelineComponent } from '../timeline/bill-timeline.component';

/** One tracked bill. Whoever opens the page selects the bill first. */
@Component({
  selector: 'page-bill-details',
  imports: [
    BillPictureComponent,
    BillTimelineComponent,
    ButtonComponent,
    BillAmountPipe,
    ElasticPageComponent,
    TransactionTilesComponent,
  ],
  template: `
    @if (bill(); as bill) {
      @let amount = splitCents(bill.amount | billAmount);
      <zt-elastic-page
        fadeHeader
        [heading]="bill.name"
        [hasElasticHeader]="false"
        [hasPullToRefresh]="false"
      >
        <header>
          <mb-bill-picture isLarge [iconUrl]="bill.iconUrl" />
          <h1>{{ bill.name }}</h1>
          <p class="amount amount--hero">
            <span [textContent]="amount.dollars"></span>
            <small [textContent]="amount.cents"></small>
          </p>
          @if (dueText()) {
            <p class="font-secondary">{{ dueText() }}</p>
          }
          <div>
            <zt-button isSecondary isSmall [isBlock]="false" (buttonClick)="edit()">
              Edit bill
            </zt-button>
            <zt-button isSecondary isSmall [isBlock]="false" (buttonClick)="untrackBill(bill)">
              Untrack bill
            </zt-button>
          </div>
        </header>
        <zt-transaction-tiles [options]="options()" />
        @if (upcoming().length) {
          <section>
            <h2>Upcoming bills</h2>
            <div class="zt-envelope--featured">
              <mb-bill-timeline [isClickable]="false" [days]="upcoming()" />
            </div>
            <p class="font-secondary">
              These details are estimated, check your bill to see the exact amount and due date
            </p>
          </section>
        }
      </zt-elastic-page>
    }
  `,
  styleUrl: './bill-details.page.scss',
})
export class BillDetailsPage {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);

  /**
   * Templates see members of the class only, so the imported function is made one.
   */
  protected readonly splitCents = splitCents;
  private readonly selected = this.store.selectSignal(selectSelectedBill);
  /** Stays in the picture while the page slides away. */
  protected readonly bill = linkedSignal<Bill | null, Bill | null>({
    source: this.selected,
    // Prefers the selection and falls back on its own last value: after bill A and then null it
    // still gives A. It is null only until a first bill has been selected, and the template then
    // draws nothing.
    computation: (selected, previous) => selected ?? previous?.value ?? null,
  });
  /**
   * Asks for three dates at once. The first gives the due text, and the whole list goes to the
   * timeline.
   */
  private readonly dates = computed(() => {
    const bill = this.bill();
    return bill ? getNextDueDates(bill, 3) : [];
  });
  protected readonly dueText = computed(() => {
    // An empty list leaves `next` undefined, and the template then omits the paragraph.
    const [next] = this.dates();
    return next && formatBillDueText(next);
  });
  protected readonly options = computed(() => {
    // The empty object lets this run without a bill. An empty or missing description gets no tile,
    // while "Repeats" is always there, with "Missing" for a frequency the app does not know.
    const { frequency, description } = this.bill() ?? {};
    return [
      { title: 'Repeats', description: getFrequencyLabel(frequency) },
      ...(description ? [{ title: 'Description', description }] : []),
    ];
  });
  /**
   * Makes one day per date, each holding a copy of the same bill. The new `nextDate` must come
   * after the spread, or all the days would carry the bill's own next date: three dates give three
   * copies with three different ones.
   */
  protected readonly upcoming = computed(() => {
    const bill = this.bill();
    return this.dates().map((date) => ({
      date,
      items: bill ? [{ ...bill, nextDate: date, billType: bill.type }] : [],
    }));
  });

  constructor() {
    // Whichever way the page is left, unless that was to another bill.
    inject(DestroyRef).onDestroy(() => {
      if (this.selected() === this.bill()) {
        this.store.dispatch(BillActions.selectBill({ payload: null }));
      }
    });
  }

  protected edit(): void {
    void this.routingService.navigateForward(PageKey.ManageBillPage);
  }

  protected async untrackBill(bill: Bill): Promise<void> {
    // Serves as button text and as the answer to compare with, so the wording can change in one
    // place without breaking the check.
    const untrack = 'Untrack bill';
    const answer = await this.dialogService.query({
      type: 'error',
      title: 'Are you sure you want to stop tracking this bill?',
      message: 'This stops tracking of the bill in the planner, not payment.',
      buttonsStacked: true,
      buttons: [{ text: untrack }, { text: 'Go back', secondary: true }],
    });
    // Any answer but the confirming button keeps the bill, and nothing is tracked.
    if (answer !== untrack) {
      return;
    }
    // Counts the confirmed wish, before it is known whether the deletion succeeds.
    this.trackingService.trackButton(BillsAnalyticsName.UntrackButton, kindOf(bill));
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      // A function, so the deletion belongs to the loading page and does not start while these
      // options are built. Both outcome actions are named so that a failure ends the waiting too.
      load: () =>
        this.successOf(
          BillActions.deleteBill({ payload: bill }),
          BillActions.deleteBillSuccess,
          BillActions.deleteBillError,
        ),
      // Leaves the page by way of `finish`, which is not called from `untrackBill` itself.
      loadedAction: () => this.finish(),
    });
  }

  /** Back to where the bill was opened. */
  private async finish(): Promise<void> {
    this.routingService.removePreviousPages();
    // Awaited, so that the confirmation opens after the change of page and not during it.
    await this.routingService.navigateBackward();
    await this.dialogService.show({ title: 'Bill untracked', withButtons: false });
  }
}

/**
 * A manual bill with a transaction id counts as linked, one without as manual. Whatever type is
 * neither manual nor from a transaction is reported as spotted, including types added later.
 */
function kindOf({ type, transactionId }: Bill): BillsAnalyticsDetails {
  switch (type) {
    case BillType.MANUAL:
      return transactionId ? BillsAnalyticsDetails.LinkedBill : BillsAnalyticsDetails.ManualBill;
    case BillType.TRANSACTION:
      return BillsAnalyticsDetails.TransactionBill;
    default:
      return BillsAnalyticsDetails.SpottedBill;
  }
}
