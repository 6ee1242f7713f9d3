/*
 * Presets the text field for a name of 2 to 80 letters.
 */
import { Component } from '@angular/core';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { BaseNameInputComponent } from './base-name-input.component';

/** The whole name of somebody else, in one field. */
@Component({
  selector: 'zt-fullname-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class FullnameInputComponent extends BaseNameInputComponent {
  constructor() {
    super();
    // On top of the inherited name check, the pattern limits the value to A to Z, blanks, hyphens,
    // straight apostrophes and round brackets.
    this.preset({
      label: 'Name',
      id: 'fullName',
      minLength: 2,
      maxLength: 80,
      pattern: "^[-'A-Za-z)( ]+$",
    });
  }
}
