/*
 * Leads through the date, the frequency and the ending of a payment and keeps the result in one
 * local `schedule` signal. A new date goes through `updateTransferDate`, which decides whether the
 * repeats stay, get a new end or must be asked for again by way of `recurringClicked` and
 * `chooseEnding`. Answers to be reported go through `change`, which merges them into the signal
 * and emits the whole. Dates are compared as text, which works because year, month and day stand
 * in that order.
 */
import {
  booleanAttribute,
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { format } from 'date-fns';
import { ApiDateFormat, ScheduledFrequency, ScheduleEndOption } from '../../../core/model/dates';
import { DialogService } from '../../../core/overlays/dialog.service';
import {
  isRecurringSchedule,
  scheduleDateHelpers,
} from '../../../data/payments/schedule-date-helpers';
import type { ScheduledRecurringOptions } from '../../../data/scheduled-payments/scheduled-transfer';
import { ScheduleButtonsComponent } from './schedule-buttons.component';
import { ScheduleChooserService } from './schedule-chooser.service';

const { calculateLastTransferDate } = scheduleDateHelpers;

/**
 * Worked out at each call, so the day may change while the component stays open. It is the local
 * day of the device.
 */
const today = () => format(new Date(), ApiDateFormat);

/**
 * Where the customer has settled the question, `isFrequencySelected: true` must come after this
 * spread, as the later field wins.
 */
const notRepeating = {
  frequency: ScheduledFrequency.Never,
  isFrequencySelected: false,
  numberOfTransfers: null,
  endDate: null,
};

/**
 * Sets when a payment goes out and how it repeats, one question after the other. It emits the whole
 * schedule whenever the customer is through; `scheduleClicked` asks for the date from outside.
 */
@Component({
  selector: 'zt-schedule-recurring-buttons',
  imports: [ScheduleButtonsComponent],
  template: `
    <zt-schedule-buttons
      [schedule]="schedule()"
      [showRepeats]="showRepeats()"
      (whenClick)="scheduleClicked()"
      (repeatsClick)="recurringClicked()"
    />
  `,
})
export class ScheduleRecurringButtonsComponent {
  private readonly chooser = inject(ScheduleChooserService);
  private readonly dialogService = inject(DialogService);

  readonly data = input<ScheduledRecurringOptions | null>();
  readonly withRecurring = input(true);
  /** A transfer towards a savings goal starts tomorrow and repeats weekly, fortnightly or monthly. */
  readonly restrictFrequenciesForSavingsGoals = input(false, { transform: booleanAttribute });

  readonly selectedOptions = output<ScheduledRecurringOptions>();

  /**
   * Answers are written here and leave the input alone; a new value of `data` replaces them.
   */
  protected readonly schedule = linkedSignal<ScheduledRecurringOptions>(
    () => this.data() ?? { transferDate: today(), ...notRepeating },
  );
  /**
   * A payment that goes out today without repeating hides the row. A monthly one dated today shows
   * it, and so does a single payment on another day.
   */
  protected readonly showRepeats = computed(() => {
    const { frequency, transferDate } = this.schedule();
    const repeats = !!frequency && frequency !== ScheduledFrequency.Never;
    return this.withRecurring() && !!transferDate && (repeats || transferDate !== today());
  });

  async scheduleClicked(): Promise<void> {
    const { transferDate } = this.schedule();
    const date = await this.chooser.chooseTransferDate(
      transferDate,
      this.restrictFrequenciesForSavingsGoals(),
    );
    // Closing the chooser keeps a date that was already there and emits nothing; only a missing
    // date falls back to today.
    if (date) {
      await this.updateTransferDate(date);
    } else if (!transferDate) {
      this.change({ transferDate: today() });
    }
  }

  protected async recurringClicked(): Promise<void> {
    const { frequency } = this.schedule();
    const chosen = await this.chooser.chooseFrequency(
      frequency,
      this.restrictFrequenciesForSavingsGoals(),
    );
    if (!chosen) {
      // Closed without an answer it stays as it is, and so does a new date.
      this.change({ frequency: frequency || ScheduledFrequency.Never, isFrequencySelected: true });
    } else if (chosen === ScheduledFrequency.Never) {
      this.change({ ...notRepeating, isFrequencySelected: true });
    } else {
      await this.chooseEnding(chosen);
    }
  }

  /**
   * The order of the checks matters: an unchanged day ends it first, then the customer may refuse
   * to lose the repeats, and only after that is anything written.
   */
  private async updateTransferDate(transferDate: string): Promise<void> {
    const { endDate, frequency, isFrequencySelected, numberOfTransfers, ...before } =
      this.schedule();
    const isToday = transferDate === today();
    // The same day is done with once the frequency is settled, or when it is today, where none is
    // asked for. Otherwise the flow goes on to ask about repeats.
    if (transferDate === before.transferDate && (isFrequencySelected || isToday)) {
      return;
    }
    const repeats = isRecurringSchedule(frequency, numberOfTransfers);
    // Asked before any write, so "Go back" leaves the schedule as it was and emits nothing.
    if (isToday && repeats && !(await this.agreesToPayOnce())) {
      return;
    }
    if (!this.withRecurring() || isToday) {
      this.change({ transferDate, ...notRepeating });
      return;
    }
    // With a count the end moves along, so only a chosen end date can be overtaken. The end day
    // itself still fits: with an end on 20 August, 21 August is the first date that drops the
    // repeats.
    if (!numberOfTransfers && endDate && transferDate > endDate) {
      this.change({ transferDate, ...notRepeating, isFrequencySelected: true });
      await this.recurringClicked();
      return;
    }
    // A count is kept and its end worked out anew: two monthly payments moved to 31 August end on
    // 30 September. Without a count the end date stays.
    const moved = {
      transferDate,
      endDate: numberOfTransfers
        ? calculateLastTransferDate(transferDate, frequency, numberOfTransfers)
        : endDate,
    };
    if (isFrequencySelected) {
      this.change(moved);
    } else {
      this.schedule.update((schedule) => ({ ...schedule, ...moved }));
      await this.recurringClicked();
    }
  }

  private async agreesToPayOnce(): Promise<boolean> {
    const payOnce = 'Pay once, today';
    const answer = await this.dialogService.query({
      type: 'info',
      title: "This payment won't repeat any more",
      message: 'What goes out today is paid once. To keep the repeats, choose a later date.',
      buttonsStacked: true,
      buttons: [{ text: payOnce }, { text: 'Go back', secondary: true }],
    });
    // The button's text is the answer itself, hence one constant for both places. Anything else,
    // such as "Go back", counts as no.
    return answer === payOnce;
  }

  /**
   * Calls itself again when the date or the count isn't given, so the customer can pick another
   * kind of ending.
   */
  private async chooseEnding(frequency: ScheduledFrequency): Promise<void> {
    const transferDate = this.schedule().transferDate ?? today();
    const repeating = { transferDate, frequency, isFrequencySelected: true };
    switch (await this.chooser.chooseEnding()) {
      case ScheduleEndOption.ChooseDate: {
        const { endDate: selected } = this.schedule();
        const endDate = await this.chooser.chooseEndDate(transferDate, frequency, selected);
        // The count must be cleared with a chosen date, or the next move of the transfer date
        // would work out a new end from it.
        return endDate
          ? this.change({ ...repeating, endDate, numberOfTransfers: null })
          : this.chooseEnding(frequency);
      }
      case ScheduleEndOption.NumberOfPayments: {
        const count = await this.chooser.chooseNumberOfPayments();
        if (!count) {
          return this.chooseEnding(frequency);
        }
        const endDate = calculateLastTransferDate(transferDate, frequency, count);
        return this.change({ ...repeating, endDate, numberOfTransfers: count });
      }
      case ScheduleEndOption.NoEndDate:
        return this.change({ ...repeating, endDate: null, numberOfTransfers: null });
      // The new frequency has not been written yet and is dropped here: Weekly picked over Monthly
      // leaves Monthly.
      default:
        // A schedule that repeated before goes on as it did.
        return this.change({ isFrequencySelected: true });
    }
  }

  private change(changed: Partial<ScheduledRecurringOptions>): void {
    this.schedule.update((current) => ({ ...current, ...changed }));
    // Read after the update, so listeners get the merged schedule and not just the changed fields.
    this.selectedOptions.emit(this.schedule());
  }
}
