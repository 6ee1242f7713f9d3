/*
 * Fills a form from a copy of the bill taken out of the store when the page opens, and saves it as
 * a new bill or as a change. Choosing a frequency can fill in an empty due date, and the typed
 * date and the calendar share the same two bounds. Saving lays the form's values over the copy,
 * hands the dispatch to a loading step and waits for the outcome. Success and failure both
 * navigate first and show a dialog afterwards.
 */
import { afterNextRender, Component, inject, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { addMonths, format, parseISO, startOfDay, subDays } from 'date-fns';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { ApiDateFormat } from '../../../core/model/dates';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Bill } from '../../../data/bills/bill';
import { getNextDueDates } from '../../../data/bills/bill-dates';
import {
  billDescriptionMaxLength,
  BillFrequency,
  billFrequencyOptions,
  billNameMaxLength,
  isBillFrequency,
} from '../../../data/bills/bills';
import { BillActions } from '../../../data/bills/bills.actions';
import {
  selectBillFormValue,
  selectBills,
  selectHasBillFromTransaction,
  selectHasSelectedBill,
  selectIsNewManualBill,
} from '../../../data/bills/bills.selectors';
import { DatepickerService } from '../../../design-system/display/date-picker/datepicker.service';
import { CallOutTileComponent } from '../../../design-system/display/call-out-tile/call-out-tile.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { DateWithTodayPipe } from '../../../design-system/foundation/pipes/date-with-today.pipe';
import { ToggleTileComponent } from '../../../design-system/foundation/toggle-tile/toggle-tile.component';
import { DateInputComponent } from '../../../design-system/inputs/date-inputs/date-input.component';
import { InputComponent } from '../../../design-system/inputs/input/input.component';
import { AmountInputComponent } from '../../../design-system/inputs/payment-inputs/amount-input.component';
import { SelectComponent } from '../../../design-system/inputs/select/select.component';
import { BillsAnalyticsDetails, BillsAnalyticsName } from '../bills-analytics';
import { BillPictureComponent } from '../bill-picture.component';
import { BillReminderService } from '../reminders/bill-reminder.service';
import { dateToSend, suggestDueDate } from './due-date-suggestion';

/** Tracks a new bill, from a payment or from nothing, or changes the one that is selected. */
@Component({
  selector: 'page-manage-bill',
  imports: [
    ActionPageComponent,
    AmountInputComponent,
    BillPictureComponent,
    CallOutTileComponent,
    DateInputComponent,
    DateWithTodayPipe,
    InputComponent,
    SelectComponent,
    ToggleTileComponent,
  ],
  templateUrl: './manage-bill.page.html',
  styleUrl: './manage-bill.page.scss',
})
export class ManageBillPage {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly datepickerService = inject(DatepickerService);
  private readonly billReminderService = inject(BillReminderService);
  private readonly trackingService = inject(TrackingService);

  /**
   * Stays a live signal, unlike the copies below: after a failed save, apologise has to see
   * whether the bill is still in the list.
   */
  private readonly bills = this.store.selectSignal(selectBills);
  // As they are when the page opens: each try to save begins with them.
  protected readonly bill = this.store.selectSignal(selectBillFormValue)();
  /**
   * Read once, so a selection that changes while the page is open can't turn an update into a
   * create.
   */
  protected readonly isEdit = this.store.selectSignal(selectHasSelectedBill)();
  protected readonly isFromPayment = this.store.selectSignal(selectHasBillFromTransaction)();
  protected readonly isNew = this.store.selectSignal(selectIsNewManualBill)();

  protected readonly nameMaxLength = billNameMaxLength;
  protected readonly descriptionMaxLength = billDescriptionMaxLength;
  protected readonly frequencies = billFrequencyOptions;
  /**
   * The validator rejects both bounds themselves. If the page opens on 10 February 2025, they are
   * 9 February 2025 and 10 February 2026, so the days from 10 February 2025 to 9 February 2026
   * pass.
   */
  private readonly yesterday = subDays(startOfDay(new Date()), 1);
  private readonly nextYear = addMonths(startOfDay(new Date()), 12);
  /**
   * The keys are names of validation errors. 'dateMoreThanYear' must match the name registered in
   * the constructor, and it also stands for days that have passed.
   */
  protected readonly dateErrors = {
    required: 'Enter your next due date',
    invalidFormat: 'Enter in the date format DD/MM/YYYY',
    invalidMonth: 'Month can only be a number between 1 - 12',
    invalidDay: 'Check the due date is correct',
    dateMoreThanYear: 'Enter a date in the next 12 months',
  };

  /**
   * Has to come after the bill and before the form, as fields are initialised in order. It is kept
   * beside the form so that save can tell whether the customer changed the date.
   */
  private readonly shownDueDate = this.dueDateOf(this.bill);
  /**
   * An amount that is missing or 0 starts as an empty field, and a frequency that isn't one of the
   * known ones starts as no choice.
   */
  protected readonly form = new FormGroup({
    name: new FormControl(this.bill.name, { nonNullable: true }),
    description: new FormControl(this.bill.description ?? '', { nonNullable: true }),
    amount: new FormControl(
      this.bill.amount ? currencyHelpers.setAmountDecimalValue(this.bill.amount) : '',
      { nonNullable: true },
    ),
    frequency: new FormControl<BillFrequency | null>(
      isBillFrequency(this.bill.frequency) ? this.bill.frequency : null,
    ),
    nextDueDate: new FormControl(this.shownDueDate, { nonNullable: true }),
  });
  private readonly dateField = viewChild.required(DateInputComponent);
  /**
   * Serves analytics only. Typing a date after picking one doesn't set it back.
   */
  private isDatePicked = false;
  /**
   * The control emits nothing until the first change, so the signal needs the name as its starting
   * value.
   */
  protected readonly name = toSignal(this.form.controls.name.valueChanges, {
    initialValue: this.bill.name,
  });
  /**
   * Kept out of the form because a switch counts only after the reminder service has accepted it;
   * save adds it to the payload.
   */
  protected readonly notify = signal(!!this.bill.notify);
  /** The customer is being asked, or the bank is, whether it may remind. */
  protected readonly isAsking = signal(false);
  protected readonly heading = this.isEdit ? 'Bill details' : 'Track new bill';

  constructor() {
    // The required view child can't be read before the view exists, so the validator is added
    // after the first render.
    afterNextRender(() =>
      this.dateField().addValidator('dateMoreThanYear', ({ value }) => {
        // Empty text parses to an invalid date, for which both comparisons are false, so an empty
        // field gets no error from this validator.
        const day = parseISO(value ?? '');
        return day <= this.yesterday || day >= this.nextYear ? { dateMoreThanYear: true } : null;
      }),
    );
    this.form.controls.frequency.valueChanges.pipe(takeUntilDestroyed()).subscribe((frequency) => {
      const { nextDueDate } = this.form.controls;
      // Only an empty field is filled, so a date that the customer typed or picked is never
      // overwritten by a new frequency.
      if (frequency && this.bill.date && !nextDueDate.value) {
        // For a payment, the bill's date is the day it was paid, so the first repeat after it is
        // wanted: paid on 10 January 2025 and opened on 10 February, MONTHLY gives 2025-02-10.
        // Otherwise the next due date is worked out from the bill's own date with the new
        // frequency.
        nextDueDate.setValue(
          this.isFromPayment
            ? suggestDueDate(this.bill.date, frequency)
            : this.dueDateOf({ ...this.bill, frequency }),
        );
      }
    });
  }

  protected openCalendar(): void {
    const { nextDueDate } = this.form.controls;
    // Opens on the day in the field, or on today while the field isn't valid.
    void this.datepickerService.show({
      title: 'Next due date',
      datepickerDate: nextDueDate.valid ? parseISO(nextDueDate.value) : new Date(),
      disableFromTo: { toDate: this.yesterday, fromDate: this.nextYear },
      onDateSelected: (date) => {
        // Must be the format that parseISO reads back in save and that the shown date was written
        // in, because dateToSend compares the two as texts.
        nextDueDate.setValue(format(date, ApiDateFormat));
        this.isDatePicked = true;
      },
    });
  }

  protected async remind(isOn: boolean): Promise<void> {
    this.isAsking.set(true);
    // A refusal leaves the switch as it was. The flag around the wait tells the page that an
    // answer is still due.
    if (await this.billReminderService.accepts(isOn)) {
      this.notify.set(isOn);
    }
    this.isAsking.set(false);
  }

  protected save(): void {
    this.trackSave();
    const { frequency, nextDueDate, amount, name, description } = this.form.getRawValue();
    // Needs a form with a frequency and a readable date: the exclamation mark satisfies the type
    // checker but checks nothing at run time.
    const chosen = { frequency: frequency!, nextDueDate };
    // The spread keeps what the form doesn't cover, such as the bill's id. A description that was
    // cleared is sent as an empty text if the bill had one; if it had none, the missing value is
    // kept. The date is the stored one unless the date or frequency was changed: stored 2025-01-31
    // and shown as 2025-02-28, an untouched form sends 2025-01-31.
    const payload = {
      ...this.bill,
      name,
      amount: parseFloat(amount),
      frequency,
      date: dateToSend(this.bill, this.shownDueDate, chosen),
      description: description || (this.bill.description && ''),
      notify: this.notify(),
    };
    void this.routingService.navigateToLoading<unknown>({
      loadingText: 'Just a sec...',
      // An update also carries the bill as it was before the change; a new bill has no such state.
      load: () =>
        this.isEdit
          ? this.successOf(
              BillActions.updateBill({ payload, before: this.bill }),
              BillActions.updateBillSuccess,
              BillActions.updateBillError,
            )
          : this.successOf(
              BillActions.createBill({ payload }),
              BillActions.createBillSuccess,
              BillActions.createBillError,
            ),
      loadedAction: () => this.finish(),
      errorAction: () => this.apologise(),
    });
  }

  /**
   * Gives an empty text when the frequency is unknown or no due date comes back. The field then
   * starts empty, which lets the frequency subscription fill it.
   */
  private dueDateOf(bill: Bill): string {
    const [next] = isBillFrequency(bill.frequency) ? getNextDueDates(bill, 1) : [];
    return next ? format(next, ApiDateFormat) : '';
  }

  /**
   * Runs before the payload is built, so it counts tries to save, including those that fail later.
   */
  private trackSave(): void {
    const details = this.isEdit ? BillsAnalyticsDetails.EditBill : BillsAnalyticsDetails.CreateBill;
    this.trackingService.trackButton(BillsAnalyticsName.SaveButton, details);
    this.trackingService.trackNamedEvent(
      AnalyticsEventType.SelectOption,
      BillsAnalyticsName.ManageBillDate,
      this.isDatePicked ? BillsAnalyticsDetails.DatePicker : BillsAnalyticsDetails.DateField,
    );
    // Reports that the reminder is on at the time of saving, whether or not it was switched during
    // this visit.
    if (this.notify()) {
      this.trackingService.trackButton(BillsAnalyticsName.BillReminderBillManageToggle, details);
    }
  }

  private async finish(): Promise<void> {
    // Read before going back, because that navigation changes which page is the previous one.
    const isFromTransaction =
      this.routingService.getPreviousPage()?.url === PageKey.AccountTransactionDetailsPage;
    await this.routingService.navigateBackToPageInHistory(
      isFromTransaction ? PageKey.AccountTransactionDetailsPage : PageKey.BillPlannerPage,
    );
    // Waits for the navigation, so that the dialog opens over the page the customer returns to.
    await this.dialogService.show({
      title: this.isEdit ? 'Bill updated' : 'Bill tracked',
      withButtons: false,
    });
  }

  private async apologise(): Promise<void> {
    const { billId } = this.bill;
    // An update can fail because the bill has gone in the meantime. If the store's current list no
    // longer holds its id, another try is pointless, so the customer is taken to the planner. A
    // failed create skips this check, since a new bill isn't in the list anyway.
    if (this.isEdit && !this.bills().some((bill) => bill.billId === billId)) {
      await this.routingService.navigateBackToPageInHistory(PageKey.BillPlannerPage);
      await this.dialogService.show({
        type: 'info',
        title: 'Bill untracked',
        message: "This bill isn't tracked any more.",
      });
      return;
    }
    // Any other failure goes back a single step and not to the planner.
    await this.routingService.navigateBackward();
    await this.dialogService.show(DefaultErrorDialog);
  }
}
