/*
 * Presets the text field for a last name of up to 40 letters.
 */
import { Component } from '@angular/core';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { BaseNameInputComponent } from './base-name-input.component';

@Component({
  selector: 'zt-last-name-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class LastNameInputComponent extends BaseNameInputComponent {
  constructor() {
    super();
    // With a minimum of 1 a last name such as "X" passes, which the first name's minimum of 2
    // would refuse.
    this.preset({
      label: 'Last name',
      hintText: '(as shown on your ID)',
      id: 'lastName',
      minLength: 1,
      maxLength: 40,
    });
  }
}
