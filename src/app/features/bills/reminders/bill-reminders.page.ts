/*
 * Lists the tracked bills, each with a switch for its reminder. A change first has to pass
 * BillReminderService, then goes to the bank as an update of the whole bill, and the page waits
 * for success or error. The switch is bound to the bill in the store, not to a local copy, so a
 * refused or failed change leaves the stored value as it was. Meanwhile the bill's id sits in a
 * list that puts its switch into the loading state, which lets several bills change independently.
 */
import { Component, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { injectOutcome } from '../../../core/store/outcome';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Bill } from '../../../data/bills/bill';
import { BillActions } from '../../../data/bills/bills.actions';
import { selectBills } from '../../../data/bills/bills.selectors';
import { SwitchButtonComponent } from '../../../design-system/display/switch-button/switch-button.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { BillAmountPipe } from '../bill-amount.pipe';
import { BillsAnalyticsName } from '../bills-analytics';
import { getBillDescription } from '../bill-texts';
import { BillRowComponent } from '../bill/bill-row.component';
import { NoBillsComponent } from '../bill/no-bills.component';
import { BillsFrameComponent } from '../bills-frame.component';
import { BillReminderService } from './bill-reminder.service';

/**
 * A single instance created by hand, because the amount is formatted in class code and not through
 * a pipe in the template.
 */
const currency = new BillAmountPipe();

/** Of which bills the bank reminds. Each switch is saved at once, and shows what the bank has. */
@Component({
  selector: 'bill-reminders',
  imports: [
    BillRowComponent,
    BillsFrameComponent,
    ElasticPageComponent,
    NoBillsComponent,
    SwitchButtonComponent,
  ],
  template: `
    <zt-elastic-page
      fadeHeader
      heading="Bill reminders"
      subText="Get reminders on bills the day before they're due."
      [hasPullToRefresh]="false"
    >
      <mb-bills-frame>
        @if (bills().length) {
          <ul class="zt-envelope--featured">
            @for (bill of bills(); track bill.billId) {
              <li>
                <mb-bill-row [bill]="bill" [description]="descriptionOf(bill)">
                  <zt-switch-button
                    [label]="'Remind me of ' + bill.name"
                    [checked]="!!bill.notify"
                    [loading]="changing().includes(bill.billId!)"
                    (toggledSwitch)="toggle(bill, $event)"
                  />
                </mb-bill-row>
              </li>
            }
          </ul>
        } @else {
          <mb-no-bills (trackNewBill)="trackNewBill()" />
        }
      </mb-bills-frame>
    </zt-elastic-page>
  `,
  styleUrl: '../bill/bill-rows.scss',
})
export class BillRemindersPage {
  private readonly store = inject(Store);
  private readonly outcomeOf = injectOutcome();
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly billReminderService = inject(BillReminderService);
  private readonly trackingService = inject(TrackingService);

  protected readonly bills = this.store.selectSignal(selectBills);
  /** Ids of the bills whose switch the bank has not answered yet. */
  protected readonly changing = signal<string[]>([]);

  /**
   * Takes only the id from the row's bill, because that object may be out of date once the consent
   * question has been answered.
   */
  protected async toggle({ billId }: Bill, notify: boolean): Promise<void> {
    // Noted before any waiting, so a failure can be reported according to whether the customer is
    // still on this page.
    const isStillHere = this.whereabouts.note();
    const isAccepted = await this.billReminderService.accepts(notify);
    // Looks the bill up again after the await. If it has gone from the list in the meantime, the
    // change is dropped, and otherwise the update starts from its latest data and not from what
    // the row held.
    const bill = this.bills().find((other) => other.billId === billId);
    if (!isAccepted || !bill) {
      return;
    }
    // Builds a new array because a signal compares by reference, and pushing into the old one
    // would notify nobody. Switching bills a and then b gives [a], then [a, b], and [b] once a is
    // answered. The id is added only after consent, so nothing shows as loading while the question
    // is open.
    this.changing.update((ids) => [...ids, billId!]);
    this.trackingService.trackNamedEvent(
      AnalyticsEventType.toggle,
      BillsAnalyticsName.BillReminderToggledOn,
    );
    // Sends the changed bill together with the unchanged one as before, and continues when either
    // the success or the error action arrives.
    const { type } = await this.outcomeOf(
      BillActions.updateBill({ payload: { ...bill, notify }, before: bill }),
      BillActions.updateBillSuccess,
      BillActions.updateBillError,
    );
    // Runs for both outcomes and ahead of the failure message, so the switch is released before
    // the customer has to read anything.
    this.changing.update((ids) => ids.filter((id) => id !== billId));
    if (type === BillActions.updateBillError.type) {
      await this.whereabouts.tellFailure(
        isStillHere(),
        `We couldn't change the reminder for “${plainTextToHtml(bill.name)}”.`,
      );
    }
  }

  /**
   * A missing amount and an amount of 0 are both falsy, so either yields a description built
   * without an amount.
   */
  protected descriptionOf(bill: Bill): string {
    return getBillDescription(bill, bill.amount ? currency.transform(bill.amount) : undefined);
  }

  protected trackNewBill(): void {
    void this.routingService.navigateForward(PageKey.BillTransactionSearchPage);
  }
}
