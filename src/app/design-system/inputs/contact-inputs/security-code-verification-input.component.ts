import { Component } from '@angular/core';
import { AutocompleteValue, InputType } from '../../../core/model/input-kinds';
import { InputComponent } from '../input/input.component';
import { inputTemplate, InputViewComponent } from '../input/input-view.component';

/** The six-digit code that the customer receives on the phone, which can fill it in by itself. */
@Component({
  selector: 'zt-security-code-verification-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class SecurityCodeVerificationInputComponent extends InputComponent {
  constructor() {
    super();
    this.preset({
      label: 'Security code',
      id: 'activationToken',
      inputType: InputType.numberOnly,
      minLength: 6,
      maxLength: 6,
      pattern: '[0-9]*',
      autocomplete: AutocompleteValue.oneTimeCode,
    });
  }
}
