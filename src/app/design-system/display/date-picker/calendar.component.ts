import {
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  ElementRef,
  input,
  output,
  viewChild,
} from '@angular/core';
import 'cally';
import type { CalendarDate } from 'cally';
import { format, parseISO } from 'date-fns';
import { ApiDateFormat } from '../../../core/model/dates';
import { IconComponent } from '../../foundation/icon/icon.component';

/** The days of one month. It reports taps; whoever uses it decides what they select. */
@Component({
  selector: 'zt-calendar',
  imports: [IconComponent],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: './calendar.component.html',
  styleUrl: './calendar.component.scss',
})
export class CalendarComponent {
  readonly isRange = input(false);
  /** The selected day, or the first one. */
  readonly begin = input<Date | null>();
  readonly end = input<Date | null>();
  /** The end follows from the begin: it is not marked as a day that was picked. */
  readonly endIsFixed = input(false);
  readonly min = input<Date | null>();
  readonly max = input<Date | null>();
  /** A day between `min` and `max` that cannot be picked. */
  readonly disabledDay = input<Date | null>();
  /** A day of the month to open at, if not that of the selected day. */
  readonly month = input<Date | null>();

  /** The day at midnight, in the device's time zone. */
  readonly dayPick = output<Date>();

  protected readonly text = dayText;
  protected readonly dayParts = computed(() => {
    const begin = dayText(this.begin());
    const end = dayText(this.end());
    return (date: Date) => {
      const day = utcDayText(date);
      if (!this.isRange() || !begin || day < begin || day > (end || begin)) {
        return '';
      }
      return [
        'in-range',
        day === begin && (end ? 'first' : 'only'),
        day === end && 'last',
        day === end && this.endIsFixed() && 'fixed',
      ]
        .filter(Boolean)
        .join(' ');
    };
  });
  protected readonly isDisabled = computed(() => {
    const disabled = dayText(this.disabledDay());
    return (date: Date) => utcDayText(date) === disabled;
  });

  private readonly calendar =
    viewChild.required<ElementRef<InstanceType<typeof CalendarDate>>>('calendar');

  focusDay(): void {
    this.calendar().nativeElement.focus();
  }

  protected pick(): void {
    this.dayPick.emit(parseISO(this.calendar().nativeElement.value));
  }
}

function dayText(date: Date | null | undefined): string {
  return date ? format(date, ApiDateFormat) : '';
}

/** The calendar names its days by their midnight in UTC. */
function utcDayText(date: Date): string {
  return date.toISOString().slice(0, 10);
}
