/*
 * Turns the shared input into a phone number field with a label, a mask and one format rule. All
 * of it happens in the constructor, and `inputTemplate` draws the result.
 */
import { Component } from '@angular/core';
import { formValidators } from '../../../core/helpers/form-validators';
import { InputType, NumberMaskKind } from '../../../core/model/input-kinds';
import { InputComponent } from '../input/input.component';
import { inputTemplate, InputViewComponent } from '../input/input-view.component';

/** An Australian mobile number, with or without +61. */
@Component({
  selector: 'zt-mobile-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class MobileInputComponent extends InputComponent {
  constructor() {
    super();
    // "+61 412 345 678" is exactly 15 characters with its spaces, so a smaller `maxLength` would
    // cut it.
    this.preset({
      label: 'Mobile number',
      id: 'mobileNumber',
      inputType: InputType.tel,
      maxLength: 15,
      mask: NumberMaskKind.MobileNumber,
    });
    this.addValidator(
      'mobileNumber',
      formValidators.mobileNumber,
      'Enter in the format 04XXXXXXXX',
    );
  }
}
