/*
 * Presets the text field for a middle name of up to 40 letters.
 */
import { Component } from '@angular/core';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { BaseNameInputComponent } from './base-name-input.component';

@Component({
  selector: 'zt-middle-name-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class MiddleNameInputComponent extends BaseNameInputComponent {
  constructor() {
    super();
    // No `minLength`, so a single initial will do. `required` is left to the page.
    this.preset({
      label: 'Middle name',
      id: 'middleName',
      maxLength: 40,
    });
  }
}
