/*
 * Asks the questions of a schedule one at a time and turns each overlay's callbacks into a
 * promise. Days go through `chooseDate` and lists through `pick`, while the number of payments
 * comes from a picker. The service keeps no answers, so the caller passes in what was chosen
 * before. What it does keep is a count of open sheets, by which the backdrop stays up from one
 * sheet to the next.
 */
import { inject, Service } from '@angular/core';
import { addDays, format, parseISO } from 'date-fns';
import { ApiDateFormat, ScheduledFrequency, ScheduleEndOption } from '../../../core/model/dates';
import { BackdropService } from '../../../core/overlays/backdrop.service';
import {
  scheduleDateHelpers,
  scheduledFrequencyOptions,
} from '../../../data/payments/schedule-date-helpers';
import type { ActionSheetItem } from '../../foundation/action-sheet/action-sheet-data';
import { ActionSheetV2Service } from '../../foundation/action-sheet/action-sheet-v2.service';
import { DatepickerService } from '../date-picker/datepicker.service';
import { PickerService } from '../date-picker/picker.service';

/**
 * The frequencies that a savings goal may repeat at; the others are filtered out of the list.
 */
const savingsGoalFrequencies: readonly string[] = [
  ScheduledFrequency.Weekly,
  ScheduledFrequency.Fortnightly,
  ScheduledFrequency.Monthly,
];

const endings: ActionSheetItem[] = [
  { text: 'Choose date', value: ScheduleEndOption.ChooseDate },
  { text: 'Number of payments', value: ScheduleEndOption.NumberOfPayments },
  { text: 'No end date', value: ScheduleEndOption.NoEndDate },
];

/**
 * The questions by which a payment is scheduled. Each answers with the choice, or with null when the
 * customer closed it without one. Days are "yyyy-MM-dd".
 */
@Service()
export class ScheduleChooserService {
  private readonly datepickerService = inject(DatepickerService);
  private readonly pickerService = inject(PickerService);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly backdropService = inject(BackdropService);
  /**
   * Counts the questions that go through `pick`. Dates and the number of payments do not touch it.
   */
  private openSheets = 0;

  /** Today or later; towards a savings goal tomorrow or later. */
  chooseTransferDate(
    selected: string | null | undefined,
    isForSavingsGoal = false,
  ): Promise<string | null> {
    const first = format(addDays(new Date(), isForSavingsGoal ? 1 : 0), ApiDateFormat);
    return this.chooseDate('Schedule payment on', first, selected);
  }

  /** The second payment or later. */
  chooseEndDate(
    transferDate: string,
    frequency: ScheduledFrequency,
    selected?: string | null,
  ): Promise<string | null> {
    // The count includes the first payment, so 2 gives the day of the one after it.
    const second = scheduleDateHelpers.calculateLastTransferDate(transferDate, frequency, 2);
    return this.chooseDate('End by', second, selected);
  }

  chooseFrequency(
    selected: ScheduledFrequency | null | undefined,
    isForSavingsGoal = false,
  ): Promise<ScheduledFrequency | null> {
    const items = scheduledFrequencyOptions
      .filter(({ value }) => !isForSavingsGoal || savingsGoalFrequencies.includes(value))
      .map(({ label, value }) => ({ text: label, value }));
    return this.pick('select-schedule-frequency-options', 'Repeats...', items, selected);
  }

  chooseEnding(): Promise<ScheduleEndOption | null> {
    return this.pick('select-schedule-ending-options', 'Ending...', endings);
  }

  async chooseNumberOfPayments(): Promise<number | null> {
    // Whatever is not a number counts as closed without a choice.
    const chosen = await this.pickerService.openPicker({}, 1);
    return typeof chosen === 'number' ? chosen : null;
  }

  private chooseDate(
    title: string,
    first: string,
    selected: string | null | undefined,
  ): Promise<string | null> {
    // Settles through one of the two callbacks, or fails if the datepicker can't be shown.
    return new Promise((resolve, reject) => {
      // Days compare correctly as strings, since year, month and day have fixed widths. With
      // "2030-01-10" as the first day, a selected "2030-01-05" opens on the 10th, and the days up
      // to the 9th are disabled. `parseISO` reads such a day as local midnight, so formatting it
      // again does not shift it.
      this.datepickerService
        .show({
          title,
          // A day that can't be picked must not stand there ready to be confirmed.
          datepickerDate: parseISO(selected && selected > first ? selected : first),
          disableFromTo: { toDate: addDays(parseISO(first), -1) },
          onDateSelected: (date) => resolve(format(date, ApiDateFormat)),
          onCancel: () => resolve(null),
        })
        .catch(reject);
    });
  }

  private async pick<Value extends string>(
    actionSheetId: string,
    title: string,
    items: ActionSheetItem[],
    selectedValue?: Value | null,
  ): Promise<Value | null> {
    // Raised before the first `await`, so that a timeout left over from the question before
    // already sees it.
    this.openSheets++;
    await this.backdropService.show();
    try {
      // The sheet reports its end through `didDismiss`; a dismissal without an item becomes null.
      // The cast is unchecked: `items` must hold values of the type the caller expects. If
      // `create` fails, the promise rejects and the `finally` block still runs.
      return await new Promise<Value | null>((resolve, reject) => {
        this.actionSheetService
          .create(
            { actionSheetId, title, items, selectedValue: selectedValue ?? undefined },
            { didDismiss: (result) => resolve((result?.item?.value as Value) ?? null) },
          )
          .catch(reject);
      });
    } finally {
      this.openSheets--;
      // The next question may follow at once: the screen stays dim until then.
      setTimeout(() => {
        // The caller goes on in a microtask, before this timeout. If it asks again at once, the
        // count has gone from 0 back to 1 and the backdrop stays; if not, it is 0 and the backdrop
        // goes.
        if (this.openSheets === 0) {
          this.backdropService.hide();
        }
      });
    }
  }
}
