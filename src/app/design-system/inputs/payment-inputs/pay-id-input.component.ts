/*
 * Presets the shared input for a PayID without a length or pattern, as phone numbers and email
 * addresses both count.
 */
import { Component } from '@angular/core';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

/** Any kind of PayID. The page sets `payIdNotFound`. */
@Component({
  selector: 'zt-pay-id-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class PayIdInputComponent extends InputComponent {
  constructor() {
    super();
    // Phone keyboards tend to capitalise a first letter, which is unwanted in an email address.
    this.preset({
      additionalErrorMessages: { payIdNotFound: "Couldn't find the PayID" },
      label: 'Enter PayID',
      id: 'payId',
      autocapitalize: 'off',
      labelForError: 'PayID',
    });
  }
}
