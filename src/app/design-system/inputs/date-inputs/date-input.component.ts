import {
  Component,
  computed,
  DestroyRef,
  inject,
  input,
  model,
  OnInit,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { yearMonthDateValidator } from '../../../core/helpers/date-validators';
import { InputType } from '../../../core/model/input-kinds';
import { BaseFormControl } from '../base-form-control/base-form-control';
import { dateInputTemplate, DateInputViewComponent } from './date-input-view.component';

type DatePart = 'day' | 'month' | 'year';

/**
 * A date, typed as day, month and year. The control holds "yyyy-MM-dd", or "yyyy-MM" without days;
 * while a part is missing it holds what there is, which its rules refuse.
 */
@Component({
  selector: 'zt-date-input',
  imports: [DateInputViewComponent],
  template: dateInputTemplate,
})
export class DateInputComponent extends BaseFormControl implements OnInit {
  private readonly destroyed = inject(DestroyRef);

  readonly hasDays = model(true);
  /** The page opens the calendar. */
  readonly isCalendarButtonEnabled = input(false);
  readonly isAutofocusOnDayRequired = input(false);

  readonly calendarButtonClick = output<void>();

  readonly inputType = InputType.numberOnly;
  readonly dateGroup = new FormGroup<Partial<Record<DatePart, FormControl<string | null>>>>({});

  readonly hasFocus = computed(() => this.partInputs().some((part) => part.hasFocus()));

  /** For the field that brings a calendar of its own. */
  readonly isDatepickerOpen = signal(false);

  private readonly view = viewChild(DateInputViewComponent);
  private readonly partInputs = computed(() => this.view()?.partInputs() ?? []);
  /** The date that stands in the fields. */
  private shown = '';
  private started = false;
  private leaving?: ReturnType<typeof setTimeout>;

  constructor() {
    super();
    this.preset({ id: 'dateInput', label: 'Date' });
    this.destroyed.onDestroy(() => clearTimeout(this.leaving));
  }

  override ngOnInit(): void {
    this.requiredErrorLabel = this.requiredText();
    super.ngOnInit();
    this.started = true;
    this.applyDays();
    this.dateGroup.addControl('month', new FormControl(''));
    this.dateGroup.addControl('year', new FormControl(''));
    this.dateGroup.valueChanges
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe(() => this.joinParts());

    const control = this.control()!;
    this.showDate(control.value);
    control.registerOnChange((date: string | null) => this.showDate(date));
    if (this.defaultValue()) {
      control.setValue(this.defaultValue());
    }
  }

  calendarClick(): void {
    this.calendarButtonClick.emit();
  }

  onPartBlur(name: DatePart): void {
    const part = this.dateGroup.controls[name];
    // Whoever types "5/3/2031" leaves the day with its stroke.
    const digits = part?.value?.replace(/\D/g, '');
    if (name !== 'year' && digits) {
      part!.setValue(digits.padStart(2, '0'));
    }
    // The next field takes the focus only after this one has lost it.
    clearTimeout(this.leaving);
    this.leaving = setTimeout(() => {
      if (!this.hasFocus()) {
        this.control()!.markAsTouched();
      }
    });
  }

  protected requiredText(): string {
    return `Enter ${this.labelForError() || `your ${this.label()?.toLowerCase()}`}`;
  }

  protected override settingChanged(name: string): void {
    if (name === 'hasDays' && this.started) {
      this.applyDays();
    } else {
      super.settingChanged(name);
    }
  }

  private applyDays(): void {
    const hasDays = this.hasDays();
    if (hasDays) {
      this.dateGroup.addControl('day', new FormControl(''));
    } else {
      this.dateGroup.removeControl('day');
    }
    const rule = yearMonthDateValidator(hasDays);
    const form = hasDays ? '(DD/MM/YYYY)' : '(MM/YYYY)';
    this.addValidators(
      ['invalidMonth', rule, `Not a valid Month for entered Date ${form}`],
      ['invalidDay', rule, `Not a valid Day for entered Date ${form}`],
      ['invalidFormat', rule, `Must be in the format ${form}`],
    );
  }

  private joinParts(): void {
    const { day, month, year } = this.dateGroup.getRawValue();
    const date = (year ?? '') + (month ? `-${month}` : '') + (day ? `-${day}` : '');
    if (date === this.shown) {
      return;
    }
    this.shown = date;
    this.control()!.setValue(date);
    this.control()!.markAsDirty();
    this.moveOn();
  }

  /** From a day or month that is complete to the field after it. */
  private moveOn(): void {
    const fields = this.partInputs();
    const current = fields.findIndex((field) => field.hasFocus());
    if (current >= 0 && current < fields.length - 1 && fields[current].value()?.length === 2) {
      fields[current + 1].focusInput();
    }
  }

  /** Shows what was set from outside, except a text that is no date. */
  private showDate(value: string | null): void {
    const date = value ?? '';
    if (date === this.shown || yearMonthDateValidator(this.hasDays())(new FormControl(date))) {
      return;
    }
    this.shown = date;
    const [year = '', month = '', day = ''] = date.split('-');
    this.dateGroup.patchValue({ day, month, year }, { emitEvent: false });
  }
}
