/*
 * Presets the text field for a first name of 2 to 40 letters.
 */
import { Component } from '@angular/core';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { BaseNameInputComponent } from './base-name-input.component';

@Component({
  selector: 'zt-first-name-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class FirstNameInputComponent extends BaseNameInputComponent {
  constructor() {
    super();
    // Must follow `super()`, and comes before `ngOnInit`, which builds "Enter your first name"
    // from this label.
    this.preset({
      label: 'First name',
      hintText: '(as shown on your ID)',
      id: 'firstName',
      minLength: 2,
      maxLength: 40,
    });
  }
}
