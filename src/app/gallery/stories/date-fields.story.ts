/*
 * Shows the date fields for each form from submittedForms, with defaults that include a leap day,
 * a month without a day and a locked date. The first field has a calendar button whose click the
 * story handles itself, by opening the date picker service on that field's control. The picked day
 * is written back to the same control.
 */
import { Component, inject } from '@angular/core';
import { FormControl } from '@angular/forms';
import { addYears, subDays } from 'date-fns';
import { DatepickerService } from '../../design-system/display/date-picker/datepicker.service';
import { DateDatepickerInputComponent } from '../../design-system/inputs/date-inputs/date-datepicker-input.component';
import { DateExpiryInputComponent } from '../../design-system/inputs/date-inputs/date-expiry-input.component';
import { DateInputComponent } from '../../design-system/inputs/date-inputs/date-input.component';
import { DatePassportExpiryInputComponent } from '../../design-system/inputs/date-inputs/date-passport-expiry-input.component';
import { DobInputComponent } from '../../design-system/inputs/date-inputs/dob-input.component';
import { submittedForms } from './submitted-forms';

/**
 * The #date reference is scoped to one pass of the loop, so each calendar button reaches the
 * control of its own form.
 */
@Component({
  selector: 'story-date-fields',
  imports: [
    DateDatepickerInputComponent,
    DateExpiryInputComponent,
    DateInputComponent,
    DatePassportExpiryInputComponent,
    DobInputComponent,
  ],
  template: `
    @for (form of forms; track form) {
      <h2>Theme {{ form.theme }}</h2>
      <zt-date-input
        #date
        hintText="(within a year)"
        [defaultValue]="nextYear"
        [isCalendarButtonEnabled]="true"
        [controlGroup]="form.group"
        [theme]="form.theme"
        (calendarButtonClick)="openCalendar(date.control()!)"
      />
      <zt-date-datepicker-input
        label="Date with its own calendar"
        [minDate]="today"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-dob-input defaultValue="2020-02-29" [controlGroup]="form.group" [theme]="form.theme" />
      <zt-date-expiry-input
        controlName="validTo"
        defaultValue="2024-05"
        [hasDays]="false"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-date-passport-expiry-input [controlGroup]="form.group" [theme]="form.theme" />
      <zt-date-input
        id="locked"
        label="Date that cannot be changed"
        defaultValue="2031-01-01"
        [disabled]="true"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
    }
  `,
  styles: `
    h2 {
      margin-block: var(--zt-space-6);
    }
  `,
})
export class DateFieldsStory {
  private readonly datepickerService = inject(DatepickerService);

  protected readonly forms = submittedForms();
  /**
   * Read once, so the limits and defaults built on it don't move if the story stays open past
   * midnight.
   */
  protected readonly today = new Date();
  protected readonly nextYear = `${this.today.getFullYear() + 1}-03-07`;

  protected openCalendar(control: FormControl<string>): void {
    // A valid control opens the calendar on its own date, any other on today. The added T00:00
    // makes the text parse as local midnight; a bare date is read as UTC and would fall on the day
    // before west of Greenwich. In disableFromTo, toDate is yesterday and fromDate two years
    // ahead, so the two don't bound a single span.
    void this.datepickerService.show({
      datepickerDate: control.valid ? new Date(`${control.value}T00:00`) : this.today,
      disableFromTo: { toDate: subDays(this.today, 1), fromDate: addYears(this.today, 2) },
      // The en-CA locale writes year-month-day from the local date, the same form that is parsed
      // above. Using toISOString would convert to UTC first and could shift the day.
      onDateSelected: (date) => control.setValue(date.toLocaleDateString('en-CA')),
    });
  }
}
