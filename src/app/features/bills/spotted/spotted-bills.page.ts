/*
 * Walks the customer through the spotted bills and keeps the answers in a signal of the page until
 * they are sent in one action. The list on show is the store's bills with these answers laid over
 * them, so writing an answer updates the tracker, the frequency and the header together. An answer
 * also starts a timer that moves on to the next bill; steps that must stay on the current bill
 * stop it first. Saving goes through a loading page and ends in a dialog, either with the result
 * or with an apology.
 */
import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { HapticsService } from '../../../device/haptics.service';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { SpottedBill } from '../../../data/bills/bill';
import { billFrequencyOptions, isBillFrequency } from '../../../data/bills/bills';
import { SpottedBillsActions } from '../../../data/bills/bills.actions';
import { selectSpottedBillsOfKnownAccounts } from '../../../data/bills/spotted-bills.slice';
import { CustomerPreferencesActions } from '../../../data/customer/customer-preferences.actions';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { BillsAnalyticsName } from '../bills-analytics';
import { SpottedBillTrackerComponent } from './spotted-bill-tracker.component';
import { SpottedBillsViewFinderComponent } from './spotted-bills-view-finder.component';

/**
 * Either field may be missing: a frequency can be chosen before the bill is tracked, and a bill
 * can be turned down without one.
 */
type Answer = Pick<SpottedBill, 'track' | 'frequency'>;

/**
 * In milliseconds, as setTimeout takes it.
 */
const autoAdvanceDelay = 1500;

/** The customer decides of each spotted bill whether to track it. The answers are sent together. */
@Component({
  selector: 'page-spotted-bills',
  imports: [
    ButtonComponent,
    ElasticPageComponent,
    SpottedBillsViewFinderComponent,
    SpottedBillTrackerComponent,
  ],
  template: `
    <zt-elastic-page
      hideBackButton
      showCancelButton
      [hasElasticHeader]="false"
      [hasPullToRefresh]="false"
      (cancelEvent)="leave()"
    >
      <h1 zt-page-header-center class="h4">
        {{ number() }} of {{ spottedBills().length }} spotted bills
      </h1>
      <zt-button
        zt-page-header-right-sticky
        isLink
        noPadding
        [isBlock]="false"
        (buttonClick)="save()"
      >
        {{ actionText() }}
      </zt-button>
      <mb-spotted-bills-view-finder
        [spottedBills]="spottedBills()"
        [activeSpottedBillNumber]="number()"
        (nextClick)="show(number())"
        (prevClick)="show(number() - 2)"
        (frequencyEditClick)="chooseFrequency(false)"
      >
        @if (current(); as bill) {
          <mb-spotted-bill-tracker [bill]="bill" (answered)="answer(bill, $event)" />
        }
      </mb-spotted-bills-view-finder>
    </zt-elastic-page>
  `,
})
export class SpottedBillsPage {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly hapticsService = inject(HapticsService);
  private readonly trackingService = inject(TrackingService);

  private readonly known = this.store.selectSignal(selectSpottedBillsOfKnownAccounts);
  /** By bill, so that a reload of the accounts doesn't lose them. */
  private readonly answers = signal<Record<string, Answer>>({});
  /**
   * The order of the spreads matters. Track is first set to null, so a bill without an entry in
   * answers is open whatever the store holds; then the entry, if there is one, overrides track and
   * frequency. Spreading the undefined of a missing entry adds nothing.
   */
  protected readonly spottedBills = computed(() =>
    this.known().map((bill) => ({ ...bill, track: null, ...this.answers()[bill.spottedBillId] })),
  );
  /**
   * Counted from 0, while number, which the template and the view finder use, is counted from 1.
   */
  private readonly index = signal(0);
  protected readonly number = computed(() => this.index() + 1);
  /**
   * Undefined while there are no bills, in which case the template leaves out the tracker.
   */
  protected readonly current = computed(() => this.spottedBills().at(this.index()));
  /**
   * With 3 bills it reads "Save" at 1 and 2 and "Done" at 3. The comparison is >= and not ===, so
   * that an empty list, where number is 1 and the length 0, reads "Done" too.
   */
  protected readonly actionText = computed(() =>
    this.number() >= this.spottedBills().length ? 'Done' : 'Save',
  );
  /**
   * The one pending move to the next bill.
   */
  private advance?: ReturnType<typeof setTimeout>;

  constructor() {
    // A timer that outlives the page would still call show on it.
    inject(DestroyRef).onDestroy(() => clearTimeout(this.advance));
    // Opening the page is enough to set this preference; it doesn't wait for an answer or a save.
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({
        payload: { billPlanner: { spottedBillsFirstLanding: false } },
      }),
    );
  }

  /**
   * Takes an index from 0 and holds it within the list. The template passes number() for next,
   * which is index + 1, and number() - 2 for previous. With 3 bills, previous on the first asks
   * for -1 and gets 0, next on the last asks for 3 and gets 2.
   */
  protected show(index: number): void {
    // A move by hand replaces the pending one; otherwise the page would jump a second time.
    clearTimeout(this.advance);
    this.index.set(Math.min(Math.max(index, 0), this.spottedBills().length - 1));
  }

  /**
   * Null undoes, false turns down, true tracks. The bill passed in is the merged one, so a
   * frequency chosen earlier on this page counts and the sheet doesn't open again.
   */
  protected answer({ frequency }: SpottedBill, track: boolean | null): void {
    if (track === null) {
      // Otherwise the page would leave the question that was just reopened. The undo sets track
      // alone, so a chosen frequency is kept.
      clearTimeout(this.advance);
      this.change({ track });
      this.trackingService.trackButton(BillsAnalyticsName.SpottedBillsUndoButton);
    } else if (!track) {
      this.change({ track });
      this.goOn();
      void this.hapticsService.light();
    } else if (isBillFrequency(frequency)) {
      this.track();
    } else {
      // A tracked bill needs one.
      void this.chooseFrequency(true);
    }
  }

  /**
   * With andTrack the choice completes a "Yes"; without it only the frequency changes and the page
   * stays on the bill.
   */
  protected async chooseFrequency(andTrack: boolean): Promise<void> {
    // The choice is written to whichever bill is current when the sheet closes. A timer firing in
    // the meantime would give it to the next bill.
    clearTimeout(this.advance);
    await this.actionSheetService.create(
      {
        actionSheetId: 'spotted-bills-manage-frequency',
        title: 'How often does this bill repeat?',
        selectedValue: this.current()?.frequency,
        items: billFrequencyOptions,
      },
      {
        didDismiss: (result) => {
          // The result or its item can be missing. Unless the value passes isBillFrequency nothing
          // is written, so a "Yes" that led here leaves the bill as it was.
          const frequency = result?.item?.value;
          if (isBillFrequency(frequency)) {
            this.change({ frequency });
            if (andTrack) {
              this.track();
            }
          }
        },
      },
    );
  }

  /**
   * Sends what has been answered so far, from any position in the list. Of four bills answered
   * yes, no, yes and not at all, two go into accept, one into reject, the open one into neither,
   * and finish gets 2.
   */
  protected save(): void {
    clearTimeout(this.advance);
    const accept = this.spottedBills().filter(({ track }) => track === true);
    const reject = this.spottedBills().filter(({ track }) => track === false);
    // With no answers there is nothing to send, so the loading page is skipped.
    if (!accept.length && !reject.length) {
      void this.finish(0);
      return;
    }
    const payload = { accept, reject };
    // Read now, because the label is computed from live state that can change while the request
    // runs.
    const actionText = this.actionText().toLowerCase();
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      load: () =>
        this.successOf(
          SpottedBillsActions.processSpottedBills({ payload }),
          SpottedBillsActions.processSpottedBillsSuccess,
          SpottedBillsActions.processSpottedBillsError,
        ),
      loadedAction: () => {
        this.routingService.removePreviousPages();
        this.trackingService.trackAnonymousEventV2(AnalyticsEventType.actionSuccess, {
          moravel_name: BillsAnalyticsName.SpottedBillsSavingAction,
          moravel_value: actionText,
        });
        // Only accepted bills count, so a save of nothing but rejections ends with "No bills
        // tracked".
        return this.finish(accept.length);
      },
      errorAction: () => this.apologise(),
    });
  }

  protected async leave(): Promise<void> {
    // Serves as the button's text and as the value compared with the dialog's answer, so the two
    // can't drift apart. Any other answer keeps the page and its answers.
    const leave = 'Leave';
    const answer = await this.dialogService.query({
      type: 'info',
      title: 'Are you sure you want to leave reviewing bills?',
      message: "Your bills won't be saved, but you can review them again later",
      buttonsStacked: true,
      buttons: [{ text: 'Keep reviewing' }, { text: leave, secondary: true }],
    });
    if (answer === leave) {
      this.trackingService.trackButton(BillsAnalyticsName.LeaveButton);
      await this.routingService.navigateBackward(false);
    } else {
      this.trackingService.trackButton(BillsAnalyticsName.KeepReviewingButton);
    }
  }

  private track(): void {
    this.change({ track: true });
    this.goOn();
    void this.hapticsService.vibrate(300);
  }

  /**
   * Needs a current bill. The new fields are laid over the earlier entry, so { track: true } after
   * { frequency } keeps both. New objects are built because a signal doesn't notify when its value
   * is the same object, changed in place.
   */
  private change(answer: Answer): void {
    const { spottedBillId } = this.current()!;
    this.answers.update((answers) => ({
      ...answers,
      [spottedBillId]: { ...answers[spottedBillId], ...answer },
    }));
  }

  /** Leaves the customer the time to read the answer, and to undo it. */
  private goOn(): void {
    // A quick second answer restarts the wait instead of adding another timer.
    clearTimeout(this.advance);
    // The index is read when the timer fires. On the last bill show holds it in range, so the page
    // stays there.
    this.advance = setTimeout(() => this.show(this.index() + 1), autoAdvanceDelay);
  }

  private async finish(acceptedCount: number): Promise<void> {
    await this.routingService.navigateBackward();
    // The count is used as an index: 0 and 1 have titles of their own, while 2 or more finds
    // undefined and falls back to the plural.
    const title = ['No bills tracked', 'Bill tracked'][acceptedCount] ?? 'Bills tracked';
    await this.dialogService.show({ title, withButtons: false });
  }

  private async apologise(): Promise<void> {
    this.trackingService.trackNamedEvent(
      AnalyticsEventType.actionFailure,
      BillsAnalyticsName.SpottedBillsSavingAction,
    );
    // Awaited, so that the dialog opens after the way back is done and not over the loading page.
    await this.routingService.navigateBackward();
    await this.dialogService.show({
      type: 'error',
      title: 'There was an issue tracking your bills',
      message: 'Try saving again or come back later.',
      buttons: [{ text: 'OK', role: 'cancel' }],
    });
  }
}
