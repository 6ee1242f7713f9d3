/*
 * Shows a schedule on two buttons, one for the day and one for the repetition, and emits a click
 * for either. The texts are computed from the `schedule` input: the end date is settled first, and
 * both the repetition and the ending line build on it. Nothing is changed here, so a new choice
 * shows once the parent passes a new schedule.
 */
import { Component, computed, input, output } from '@angular/core';
import { differenceInCalendarDays, parseISO } from 'date-fns';
import { ScheduledFrequency } from '../../../core/model/dates';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import {
  getFrequencyLabel,
  scheduleDateHelpers,
} from '../../../data/payments/schedule-date-helpers';
import type { ScheduledRecurringOptions } from '../../../data/scheduled-payments/scheduled-transfer';
import { ButtonComponent } from '../../foundation/button/button.component';
import { IconComponent } from '../../foundation/icon/icon.component';
import { DateWithTodayPipe } from '../../foundation/pipes/date-with-today.pipe';

/**
 * Any part may be missing or null, so a half-answered schedule fits as well.
 */
type Schedule = {
  [Key in keyof ScheduledRecurringOptions]?: ScheduledRecurringOptions[Key] | null;
};

/** Says when a payment goes out and how it repeats. What a tap changes is up to whoever uses it. */
@Component({
  selector: 'zt-schedule-buttons',
  imports: [ButtonComponent, DateWithTodayPipe, IconComponent],
  template: `
    <zt-button [isBlock]="false" isSmall isSecondary iconLeft (buttonClick)="whenClick.emit()">
      <zt-icon iconName="calendar" />
      When
      <strong>
        {{ (schedule().transferDate | dateWithToday: 'EEE' : 'd MMM y' : false) || 'Now' }}
      </strong>
    </zt-button>
    @if (showRepeats()) {
      <zt-button [isBlock]="false" isSmall isSecondary iconLeft (buttonClick)="repeatsClick.emit()">
        <zt-icon iconName="clock-recurring" />
        <span class="repeats">
          Repeats
          <strong>{{ repeats() }}</strong>
          &ngsp;
          @if (ending(); as ending) {
            <strong class="ending">{{ ending }}</strong>
          }
        </span>
      </zt-button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--zt-space-2);
    }
    .repeats {
      text-align: start;
    }
    .ending {
      display: block;
    }
  `,
})
export class ScheduleButtonsComponent {
  readonly schedule = input.required<Schedule>();
  readonly showRepeats = input(false);

  readonly whenClick = output<void>();
  readonly repeatsClick = output<void>();

  /** The bank may give only the count. */
  private readonly endDate = computed(() => {
    // A given end date wins. Otherwise it takes a count, a first day and a frequency together to
    // work one out: a weekly payment with a count of 3 ends on the day of its third. If one of
    // them is missing, there is no end.
    const { endDate, frequency, numberOfTransfers, transferDate } = this.schedule();
    return !endDate && numberOfTransfers && transferDate && frequency
      ? scheduleDateHelpers.calculateLastTransferDate(transferDate, frequency, numberOfTransfers)
      : endDate;
  });
  protected readonly repeats = computed(() => {
    // With a label "Monthly" and a count of 3 this reads "Monthly, 3 payments". With an end date
    // but no count it is "Monthly," and the comma leads over to the ending below. Without an end
    // it is the bare label.
    const { frequency, numberOfTransfers: count } = this.schedule();
    const label = getFrequencyLabel(frequency) || ScheduledFrequency.Never;
    const payments = count ? ` ${count} ${stringHelpers.makePlural('payment', count)}` : '';
    return this.endDate() ? `${label},${payments}` : label;
  });
  protected readonly ending = computed(() => {
    const endDate = this.endDate();
    if (!endDate) {
      return '';
    }
    // Today or tomorrow. Calendar days are compared, so the hour does not matter.
    const isNamed = [0, 1].includes(differenceInCalendarDays(parseISO(endDate), new Date()));
    // A count makes the end the exact day of the last payment, hence "on". A mere end date is a
    // limit that the last payment may fall short of, hence "by". Today and tomorrow take neither.
    const word = isNamed ? '' : this.schedule().numberOfTransfers ? 'on ' : 'by ';
    return `ending ${word}${new DateWithTodayPipe().transform(endDate, 'EEE', 'd MMM y', false)}`;
  });
}
