/*
 * Lets the customer pick one day or a range and closes the dialog with the answer. `selection` is
 * the central state: it starts from the inputs, each tap replaces it through `pick`, and the
 * heading and the selectable days are computed from it. A range passes through a stage with a
 * begin but no end, during which the length limit applies. Submitting dismisses the dialog with
 * data, closing it dismisses without.
 */
import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  viewChild,
} from '@angular/core';
import { add, addDays, format, min, subDays } from 'date-fns';
import { DatepickerCloseButtonText } from '../../../core/model/dates';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ButtonComponent } from '../../foundation/button/button.component';
import { DateWithTodayPipe } from '../../foundation/pipes/date-with-today.pipe';
import { CalendarComponent } from './calendar.component';
import type {
  DatepickerDateRange,
  DisableFromTo,
  RangeLimit,
  RangeTitle,
} from './datepicker-options';

const defaultTitle = 'Select date';

interface Selection {
  begin: Date | null;
  /** Of a range. */
  end: Date | null;
}

const nothing: Selection = { begin: null, end: null };

/** The dialog of DatepickerService; its inputs are told there. */
@Component({
  selector: 'zt-datepicker',
  imports: [ButtonComponent, CalendarComponent, DateWithTodayPipe],
  templateUrl: './datepicker.component.html',
  styleUrl: './datepicker.component.scss',
})
export class DatepickerComponent {
  private readonly dialogService = inject(DialogService);

  /**
   * An undefined or empty title becomes the default, which `heading` later compares against to see
   * whether the opener gave a title of its own.
   */
  readonly title = input(defaultTitle, { transform: (title?: string) => title || defaultTitle });
  readonly isRange = input(false);
  readonly datepickerDate = input<Date | DatepickerDateRange | null>();
  readonly disableFromTo = input<DisableFromTo | null>();
  readonly rangeTitle = input<RangeTitle | null>();
  readonly rangeLimit = input<RangeLimit | null>();
  readonly autoSelectRangePeriod = input<number | null>();
  readonly cancelDefaultSingleDate = input(false);
  readonly hasBackButton = input(false);

  /**
   * Taps overwrite this, but a change to an input that `preselected` reads sets it afresh. It is
   * evaluated lazily, so it may use `firstDay`, which is declared further down.
   */
  protected readonly selection = linkedSignal(() => this.preselected());
  protected readonly dateRangeFullySelected = computed(() => !!this.selection().end);
  protected readonly shownDate = (date: Date | null, pattern: string) =>
    date ? format(date, pattern) : '';
  private readonly isEndMissing = computed(
    () => this.isRange() && !!this.selection().begin && !this.dateRangeFullySelected(),
  );

  protected readonly heading = computed(() => {
    const { fromTitle, toTitle } = (this.isRange() && this.rangeTitle()) || {};
    if (fromTitle && !this.selection().begin) {
      return fromTitle;
    }
    // Once the range is complete, the to-title stays only if there is no title of the opener's own
    // to return to.
    const showToTitle =
      this.isEndMissing() || (this.dateRangeFullySelected() && this.title() === defaultTitle);
    return (showToTitle && toTitle) || this.title();
  });
  protected readonly closeButtonText = computed(() =>
    this.hasBackButton() ? DatepickerCloseButtonText.back : DatepickerCloseButtonText.cancel,
  );

  protected readonly firstDay = computed(() => {
    const toDate = this.disableFromTo()?.toDate;
    return toDate ? addDays(toDate, 1) : null;
  });
  /**
   * Both bounds are exclusive, so the earlier one minus a day is the last that can be picked. With
   * begin 10 March, a limit of 10 days and `fromDate` 15 March, the bounds are the 20th and the
   * 15th, which gives the 14th.
   */
  protected readonly lastDay = computed(() => {
    const limit = this.rangeLimit();
    const { begin } = this.selection();
    const ends = [
      this.disableFromTo()?.fromDate,
      limit && this.isEndMissing() && add(begin!, { [limit.typeOfAmount]: limit.amount }),
    ].filter((date) => !!date);
    return ends.length ? subDays(min(ends), 1) : null;
  });
  /** A range has two days or more. */
  protected readonly disabledDay = computed(() =>
    this.isEndMissing() ? this.selection().begin : null,
  );

  private readonly calendar = viewChild.required(CalendarComponent);

  constructor() {
    const host: HTMLElement = inject(ElementRef).nativeElement;
    // Focus waits until the popover has been presented. Outside an `ion-popover` no listener is
    // added.
    afterNextRender(() =>
      host
        .closest('ion-popover')
        ?.addEventListener('ionPopoverDidPresent', () => this.calendar().focusDay()),
    );
  }

  protected pick(day: Date): void {
    const period = this.autoSelectRangePeriod();
    const { begin } = this.selection();
    if (this.isRange() && period) {
      // The tapped day is included: 14 days from 3 March end on the 16th.
      this.selection.set({ begin: day, end: addDays(day, period - 1) });
    } else if (this.isEndMissing() && day > begin!) {
      this.selection.set({ begin, end: day });
    } else {
      // Covers a single date, the first tap of a range, a tap after a complete range, and a tap on
      // or before an open begin, which moves the begin.
      this.selection.set({ begin: day, end: null });
    }
  }

  protected submitDatepicker(): void {
    const { begin, end } = this.selection();
    void this.dialogService.dismiss(this.isRange() ? { beginDate: begin, endDate: end } : begin);
  }

  protected closeDatepicker(): void {
    void this.dialogService.dismiss();
  }

  /**
   * A preset range counts only with both ends; half of one opens empty. A single date falls back
   * from the preset to the first allowed day, then to today.
   */
  private preselected(): Selection {
    const preset = this.datepickerDate();
    if (this.isRange()) {
      const { beginDate, endDate } = (preset ?? {}) as Partial<DatepickerDateRange>;
      return beginDate && endDate ? { begin: beginDate, end: endDate } : nothing;
    }
    return this.cancelDefaultSingleDate()
      ? nothing
      : { begin: (preset as Date | null) ?? this.firstDay() ?? new Date(), end: null };
  }
}
