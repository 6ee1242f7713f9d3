import { Component } from '@angular/core';
import { formValidators } from '../../../core/helpers/form-validators';
import { AutocompleteValue, InputType } from '../../../core/model/input-kinds';
import { InputComponent } from '../input/input.component';
import { inputTemplate, InputViewComponent } from '../input/input-view.component';

/** An e-mail address or a mobile number: the name that a customer logs in with. */
@Component({
  selector: 'zt-email-phone-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class EmailPhoneInputComponent extends InputComponent {
  constructor() {
    super();
    this.preset({
      label: 'Email or mobile number',
      id: 'mobileOrEmail',
      inputType: InputType.text,
      allowUppercase: false,
      autocomplete: AutocompleteValue.username,
      autocapitalize: 'off',
    });
    this.addValidator(
      'emailMobileNumber',
      formValidators.emailMobileNumber,
      'Please enter a valid email or mobile number.',
    );
  }

  override onBlur(event: Event): void {
    super.onBlur(event);
    const value: unknown = this.value();
    if (typeof value === 'string' && value.includes(' ')) {
      // The customer goes on seeing the groups in which they typed the number.
      const quietly = { emitEvent: false, emitModelToViewChange: false };
      this.control()!.setValue(value.replace(/\s/g, ''), quietly);
    }
  }
}
