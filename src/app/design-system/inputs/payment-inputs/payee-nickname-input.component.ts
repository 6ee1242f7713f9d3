/*
 * Presets the shared input for a contact name of 1 to 30 characters.
 */
import { Component } from '@angular/core';
import { InputType } from '../../../core/model/input-kinds';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

/** The name under which a payee is saved. */
@Component({
  selector: 'zt-payee-nickname-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class PayeeNicknameInputComponent extends InputComponent {
  constructor() {
    super();
    // The label is no noun, so labelForError completes "Enter a contact name." The length message
    // still uses the label: "Save contact as cannot be more than 30 letters."
    this.preset({
      label: 'Save contact as',
      id: 'payeeNickname',
      inputType: InputType.text,
      minLength: 1,
      maxLength: 30,
      labelForError: 'a contact name',
    });
  }
}
