import { Component, input, OnInit } from '@angular/core';
import { formValidators } from '../../../core/helpers/form-validators';
import { dateInputTemplate, DateInputViewComponent } from './date-input-view.component';
import { DateInputComponent } from './date-input.component';

/** The expiry date of a passport. An Australian one still proves who somebody is for two years after it. */
@Component({
  selector: 'zt-date-passport-expiry-input',
  imports: [DateInputViewComponent],
  template: dateInputTemplate,
})
export class DatePassportExpiryInputComponent extends DateInputComponent implements OnInit {
  /** Read once. */
  readonly isInternationalPassport = input(false);

  constructor() {
    super();
    this.preset({
      id: 'expiryDate',
      label: 'Expiry date',
      labelForError: 'your passport expiry date',
    });
  }

  override ngOnInit(): void {
    super.ngOnInit();
    this.addValidator(
      'expired',
      this.isInternationalPassport()
        ? formValidators.internationalPassportExpiry
        : formValidators.domesticPassportExpiry,
      'Date has expired',
    );
  }
}
