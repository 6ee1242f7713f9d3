/*
 * Adds a calendar panel to the typed date field. Both ways of entry meet in the inherited control:
 * `pick` writes a text to it, and the parent's change callback then fills the day, month and year
 * fields. `minDate` and `maxDate` work twice, as bounds of the calendar and as rules for what is
 * typed. Whether the panel is open is kept in the parent's `isDatepickerOpen`.
 */
import { Component, computed, ElementRef, inject, input } from '@angular/core';
import { addDays, format, isValid, parseISO, subDays } from 'date-fns';
import { formValidators } from '../../../core/helpers/form-validators';
import { ApiDateFormat } from '../../../core/model/dates';
import { CalendarComponent } from '../../display/date-picker/calendar.component';
import { ButtonComponent } from '../../foundation/button/button.component';
import { IconComponent } from '../../foundation/icon/icon.component';
import { DateInputViewComponent } from './date-input-view.component';
import { DateInputComponent } from './date-input.component';

/** A date that can be picked in a calendar under the field, too. */
@Component({
  selector: 'zt-date-datepicker-input',
  imports: [ButtonComponent, CalendarComponent, DateInputViewComponent, IconComponent],
  host: {
    '(document:pointerdown)': 'closeFromOutside($event)',
    '(keydown.escape)': 'closeCalendar()',
  },
  template: `
    <zt-date-input-view class="zt-date-datepicker-input" [field]="this">
      <zt-button
        buttonClass="zt-date-input__calendar-button"
        [isTertiary]="true"
        [isBlock]="false"
        [disabled]="isDisabled()"
        [ariaLabel]="(isDatepickerOpen() ? 'Close' : 'Open') + ' date picker calendar'"
        (buttonClick)="toggleCalendar()"
      >
        <zt-icon class="zt-date-input__calendar-icon" iconName="calendar" />
      </zt-button>
      <div zt-date-input-panel>
        @if (isDatepickerOpen()) {
          <zt-calendar
            [begin]="datepickerModel()"
            [min]="firstDay()"
            [max]="lastDay()"
            [month]="openingMonth()"
            (dayPick)="pick($event)"
          />
        }
      </div>
    </zt-date-input-view>
  `,
  styles: `
    zt-calendar {
      position: absolute;
      z-index: 10;
      inset: calc(100% + 4px) 0 auto;
      padding-block: var(--zt-space-3);
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground-raised);
      box-shadow: var(--zt-shadow-floating);
    }
  `,
})
export class DateDatepickerInputComponent extends DateInputComponent {
  private readonly host: HTMLElement = inject(ElementRef).nativeElement;

  /** The first day that can be picked is the one after it. A text starts with "yyyy-MM-dd". */
  readonly minDate = input<Date | string | null>();
  /** The last day that can be picked is the one before it. */
  readonly maxDate = input<Date | string | null>();
  /** The calendar opens at its month, also when a date is picked. */
  readonly defaultMonthView = input<Date | null>();

  /**
   * Null while the typed text is incomplete: "2031-5" gives no date, "2031-05" gives 1 May 2031.
   */
  protected readonly datepickerModel = computed(() => toDate(this.value()));
  /**
   * A `minDate` of 10 May makes 11 May the first day on offer, in line with the rule's text
   * "after". Without a limit it stays null.
   */
  protected readonly firstDay = computed(() => {
    const minDate = toDate(this.minDate());
    return minDate && addDays(minDate, 1);
  });
  /**
   * A `maxDate` of 10 May makes 9 May the last day.
   */
  protected readonly lastDay = computed(() => {
    const maxDate = toDate(this.maxDate());
    return maxDate && subDays(maxDate, 1);
  });
  /**
   * `defaultMonthView` wins. Without it, a date in the field gives null, which leaves the month to
   * the calendar, and an empty field opens at the first day allowed.
   */
  protected readonly openingMonth = computed(
    () => this.defaultMonthView() ?? (this.datepickerModel() ? null : this.firstDay()),
  );

  constructor() {
    super();
    this.preset({ id: 'datepickerInput' });
  }

  protected toggleCalendar(): void {
    this.isDatepickerOpen.update((open) => !open);
  }

  /**
   * Escape is heard from anywhere in the field, so the check keeps it from moving the focus when
   * no panel is open. The focus returns to the button because the focused day disappears with the
   * panel.
   */
  protected closeCalendar(): void {
    if (this.isDatepickerOpen()) {
      this.isDatepickerOpen.set(false);
      this.host.querySelector<HTMLElement>('.zt-date-input__calendar-button')?.focus();
    }
  }

  /**
   * The calendar button lies inside the host and is ignored here; otherwise the press would close
   * the panel and the click that follows would open it again. The focus is left alone, as the user
   * is already going elsewhere.
   */
  protected closeFromOutside({ target }: Event): void {
    if (!this.host.contains(target as Node)) {
      this.isDatepickerOpen.set(false);
    }
  }

  /**
   * Without days, 5 March 2031 is stored as "2031-03". The parent fills the parts without an
   * event, so its `joinParts` does not run and the control has to be marked as dirty here.
   */
  protected pick(day: Date): void {
    this.control()!.setValue(format(day, this.hasDays() ? ApiDateFormat : 'yyyy-MM'));
    this.control()!.markAsDirty();
    this.closeCalendar();
  }

  /**
   * The parent's `ngOnInit` calls this once, so the text keeps the name that the field had then.
   */
  protected override requiredText(): string {
    return `${this.nameInErrors()} is required`;
  }

  /**
   * Takes the two limits itself and leaves every other setting, `hasDays` among them, to the
   * parent.
   */
  protected override settingChanged(name: string): void {
    switch (name) {
      case 'minDate':
        this.applyLimit(name, formValidators.minDate, 'after', toDate(this.minDate()));
        break;
      case 'maxDate':
        this.applyLimit(name, formValidators.maxDate, 'before', toDate(this.maxDate()));
        break;
      default:
        super.settingChanged(name);
    }
  }

  /**
   * A limit that is cleared or cannot be read as a date takes its rule away. `key` keeps the two
   * limits apart, so changing one does not touch the other.
   */
  private applyLimit(
    key: string,
    rule: typeof formValidators.minDate,
    side: string,
    limit: Date | null,
  ): void {
    if (limit) {
      this.addValidator(key, rule(limit), `Date should be ${side} ${format(limit, 'dd/MM/yyyy')}`);
    } else {
      this.removeValidator(key);
    }
  }
}

/** Of a text the day or month at its start, at midnight in the device's time zone. */
function toDate(value: Date | string | null | undefined): Date | null {
  // Cutting off the time keeps the day from shifting with the time zone: "2031-05-10T23:00:00Z"
  // stays 10 May everywhere. A text that does not match becomes an empty one, which `parseISO`
  // turns into an invalid date.
  const date =
    typeof value === 'string' ? parseISO(/^\d{4}-\d\d(-\d\d)?/.exec(value)?.[0] ?? '') : value;
  // Also catches days that do not exist: "2031-02-30" fits the pattern but gives null.
  return date && isValid(date) ? date : null;
}
