/*
 * Presets the typed date field for an expiry date and, once the parent has set up the control,
 * adds the rule that refuses a date gone by.
 */
import { Component, OnInit } from '@angular/core';
import { formValidators } from '../../../core/helpers/form-validators';
import { dateInputTemplate, DateInputViewComponent } from './date-input-view.component';
import { DateInputComponent } from './date-input.component';

/** Until when a document is good: today, or this month, is still good. */
@Component({
  selector: 'zt-date-expiry-input',
  imports: [DateInputViewComponent],
  template: dateInputTemplate,
})
export class DateExpiryInputComponent extends DateInputComponent implements OnInit {
  constructor() {
    super();
    // `labelForError` takes precedence over the label, so an empty field says "Enter date", not
    // "Enter your expiry".
    this.preset({ id: 'expiryDate', label: 'Expiry', labelForError: 'date' });
  }

  override ngOnInit(): void {
    super.ngOnInit();
    this.addValidator('expired', formValidators.expiryDate, 'Date has expired');
  }
}
