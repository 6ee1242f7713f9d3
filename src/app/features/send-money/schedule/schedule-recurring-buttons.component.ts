/*
 * Leads the customer through the questions of a schedule: the day, then how often, then when it
 * ends. Each answer is merged into a local copy of the options and sent to the host straight away,
 * so stopping halfway keeps what was answered so far. The later steps read that local copy and
 * need not wait for the host to pass the new options back. Repeats are offered only once there is
 * a day.
 */
import { Component, computed, inject, input, linkedSignal, output } from '@angular/core';
import { ScheduledFrequency, ScheduleEndOption } from '../../../core/model/dates';
import { DialogService } from '../../../core/overlays/dialog.service';
import { SendMoneyAnalyticsLabel } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ScheduleButtonsComponent } from '../../../design-system/display/schedule/schedule-buttons.component';
import { ScheduleChooserService } from '../../../design-system/display/schedule/schedule-chooser.service';
import { notScheduled, scheduleUpdates } from './schedule-updates';
import type { ScheduledOptions } from './scheduled-options';

/** Turns a payment that goes out now into one for another day, or for many. Each answer counts at once. */
@Component({
  selector: 'zt-send-money-schedule-recurring-buttons',
  imports: [ScheduleButtonsComponent],
  template: `
    <zt-schedule-buttons
      [schedule]="options()"
      [showRepeats]="showRepeats()"
      (whenClick)="onSelectTransferStart()"
      (repeatsClick)="selectRecurring()"
    />
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class SendMoneyScheduleRecurringButtonsComponent {
  private readonly chooser = inject(ScheduleChooserService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);

  readonly scheduledOptions = input<ScheduledOptions | null>();
  readonly allowRecurring = input(true);
  /** The payment has two texts, and a scheduled one carries only the reference. */
  readonly descriptionReferenceClash = input(false);
  readonly restrictFrequenciesForSavingsGoals = input(false);

  readonly selectedOptions = output<ScheduledOptions>();

  /**
   * Follows the input, so new options from the host replace the local copy, yet it can also be set
   * here between two updates. No options at all count as not scheduled.
   */
  protected readonly options = linkedSignal(() => this.scheduledOptions() ?? notScheduled);
  protected readonly showRepeats = computed(
    () => this.allowRecurring() && !!this.options().transferDate,
  );

  /**
   * Public because the review page calls it too, when a payment has no usable date.
   */
  async onSelectTransferStart(): Promise<void> {
    this.trackingService.trackButton(SendMoneyAnalyticsLabel.reviewScheduled);
    // The notice is awaited, so the date chooser opens only after it has been dealt with.
    if (this.descriptionReferenceClash()) {
      await this.dialogService.query({
        message:
          "We've removed your description since you can only send 1 reference with scheduled payments",
        type: 'info',
        buttons: [{ text: 'OK' }],
      });
    }
    const date = await this.chooser.chooseTransferDate(
      this.options().transferDate,
      this.restrictFrequenciesForSavingsGoals(),
    );
    // No date from the chooser puts the payment back to not scheduled, which drops the frequency
    // and the ending as well. showRepeats then turns false, and the questions stop here.
    this.update(date ? scheduleUpdates.setTransferDate(this.options(), date) : notScheduled);
    // Read after the update, so it already reflects the new day. Where recurring payments are not
    // allowed, the day is the only question.
    if (this.showRepeats()) {
      await this.selectFrequency();
    }
  }

  protected async selectRecurring(): Promise<void> {
    this.trackingService.trackButton(SendMoneyAnalyticsLabel.reviewRecurring);
    await this.selectFrequency();
  }

  private async selectFrequency(): Promise<void> {
    const frequency = await this.chooser.chooseFrequency(
      this.options().frequency,
      this.restrictFrequenciesForSavingsGoals(),
    );
    // No answer leaves the earlier frequency and ending as they were. An answer of Never is
    // stored, but needs no ending.
    if (frequency) {
      this.update(scheduleUpdates.setFrequency(this.options(), frequency));
      if (frequency !== ScheduledFrequency.Never) {
        await this.selectEnding(frequency);
      }
    }
  }

  /** Closing one of the two pickers leads back to the question. */
  private async selectEnding(frequency: ScheduledFrequency): Promise<void> {
    // Taken after the frequency has been stored, so the ending is added to options that already
    // hold it.
    const options = this.options();
    switch (await this.chooser.chooseEnding()) {
      case ScheduleEndOption.ChooseDate: {
        const { endDate, transferDate } = options;
        // The assertion relies on the day having been set first, as the repeats are offered only
        // with one.
        const date = await this.chooser.chooseEndDate(transferDate!, frequency, endDate);
        return date
          ? this.update(scheduleUpdates.setEndDate(options, date))
          : this.selectEnding(frequency);
      }
      case ScheduleEndOption.NumberOfPayments: {
        const count = await this.chooser.chooseNumberOfPayments();
        // Zero is treated like a closed picker and leads back to the question, so a schedule of no
        // payments cannot be stored.
        return count
          ? this.update(scheduleUpdates.setNumberOfPayments(options, count))
          : this.selectEnding(frequency);
      }
      // Every answer other than the two above ends up here and makes the schedule open-ended.
      default:
        return this.update(scheduleUpdates.setNoEndDate(options));
    }
  }

  private update(options: ScheduledOptions): void {
    // Compares by content, because the updates may build a new object with the same values.
    // Choosing the same day twice then sends nothing to the host. The order of the keys counts
    // too, so equal values in another order pass as a change.
    if (JSON.stringify(options) !== JSON.stringify(this.options())) {
      this.options.set(options);
      this.selectedOptions.emit(options);
    }
  }
}
