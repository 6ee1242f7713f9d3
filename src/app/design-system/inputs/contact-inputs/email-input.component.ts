/*
 * Presets an e-mail input and adds the rule that checks the form of the address.
 */
import { Component } from '@angular/core';
import { emailValidator } from '../../../core/helpers/form-validators';
import { InputType } from '../../../core/model/input-kinds';
import { InputComponent } from '../input/input.component';
import { inputTemplate, InputViewComponent } from '../input/input-view.component';

/** An e-mail address, kept in lower case. */
@Component({
  selector: 'zt-email-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class EmailInputComponent extends InputComponent {
  constructor() {
    super();
    this.preset({
      id: 'email',
      label: 'Email address',
      inputType: InputType.email,
      allowUppercase: false,
    });
    this.addValidator('email', emailValidator, 'Please enter a valid email address');
  }
}
