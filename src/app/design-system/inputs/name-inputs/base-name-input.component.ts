/*
 * Adds to the text field what the name fields share: a validator for names, and curly apostrophes
 * turned straight when the value is tidied.
 */
import { Component, OnInit } from '@angular/core';
import { formValidators } from '../../../core/helpers/form-validators';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

/** The base of the fields for names as they stand on identity documents. */
@Component({
  selector: 'zt-base-name-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class BaseNameInputComponent extends InputComponent implements OnInit {
  constructor() {
    super();
    this.preset({ straightApostrophes: true });
  }

  override ngOnInit(): void {
    super.ngOnInit();
    // Waits for `ngOnInit` because subclasses preset `label` after this constructor has run; built
    // there, the text would miss it.
    this.addValidator('name', formValidators.name, `Please enter a valid ${this.label()}.`);
  }
}
