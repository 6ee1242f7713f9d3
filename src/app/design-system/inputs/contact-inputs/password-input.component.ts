/*
 * Turns the shared input into a password field and, unless `strongPassword` is off, adds a minimum
 * length and four character rules. Label and type are preset in the constructor, but the rules
 * wait for `ngOnInit`, because a bound input has no value from the page before that.
 */
import { Component, input, OnInit } from '@angular/core';
import {
  lowercaseValidator,
  numberValidator,
  specialCharacterValidator,
  uppercaseValidator,
} from '../../../core/helpers/form-validators';
import { InputType } from '../../../core/model/input-kinds';
import { InputComponent } from '../input/input.component';
import { inputTemplate, InputViewComponent } from '../input/input-view.component';

/** A password. A new one must be strong; where an old one is typed, turn `strongPassword` off. */
@Component({
  selector: 'zt-password-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class PasswordInputComponent extends InputComponent implements OnInit {
  readonly strongPassword = input(true);

  constructor() {
    super();
    this.preset({ id: 'password', label: 'Password', inputType: InputType.password });
  }

  /**
   * Reads `strongPassword` once, so a later change of it neither adds nor removes rules.
   */
  override ngOnInit(): void {
    super.ngOnInit();
    if (!this.strongPassword()) {
      return;
    }
    this.preset({ minLength: 8 });
    // Each rule has a key and a text of its own, so the message can name what is lacking.
    this.addValidators(
      ['lowercase', lowercaseValidator, 'Password requires a lower case character'],
      ['uppercase', uppercaseValidator, 'Password requires an upper case character'],
      ['number', numberValidator, 'Password requires a number'],
      ['specialcharacter', specialCharacterValidator, 'Password requires a special character'],
    );
  }
}
