/*
 * Declares a phone number field by handing fixed settings to the shared input, which brings the
 * template and the behaviour.
 */
import { Component } from '@angular/core';
import { InputType } from '../../../core/model/input-kinds';
import { InputComponent } from '../../../design-system/inputs/input/input.component';
import {
  inputTemplate,
  InputViewComponent,
} from '../../../design-system/inputs/input/input-view.component';

/** A phone number of any country. */
@Component({
  selector: 'zt-phone-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class PhoneInputComponent extends InputComponent {
  constructor() {
    super();
    // The pattern takes a plus or a digit and then 6 to 14 digits, so 7 to 15 characters in all,
    // the same bounds as the two lengths.
    this.preset({
      label: 'Phone number',
      id: 'phoneNumber',
      inputType: InputType.tel,
      minLength: 7,
      maxLength: 15,
      pattern: '[+\\d]\\d{6,14}',
    });
  }
}
