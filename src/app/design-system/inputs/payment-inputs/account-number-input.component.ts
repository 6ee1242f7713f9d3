/*
 * Presets the shared input for an account number of 6 to 10 digits and words the two errors that
 * the page sets.
 */
import { Component } from '@angular/core';
import { InputType, NumberMaskKind } from '../../../core/model/input-kinds';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

/** An account number at any bank. The page sets `internalAccountMatch` and `invalidAccountNumber`. */
@Component({
  selector: 'zt-account-number-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class AccountNumberInputComponent extends InputComponent {
  constructor() {
    super();
    // maxLength admits 12 characters while the pattern stops at 10 digits, so 123456789012 gets
    // past the length check and is refused by the pattern; 12345 already fails minLength.
    this.preset({
      additionalErrorMessages: {
        internalAccountMatch:
          "The account details you've entered match the details of one of your own accounts.",
        invalidAccountNumber: 'The account number is too long.',
      },
      label: 'Account number',
      id: 'accountNumber',
      mask: NumberMaskKind.Generic,
      inputType: InputType.numberOnly,
      minLength: 6,
      maxLength: 12,
      pattern: '[0-9]{6,10}',
    });
  }
}
