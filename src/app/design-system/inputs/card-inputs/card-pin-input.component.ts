/*
 * Presets a masked numeric input of exactly four digits with a switch to show them.
 */
import { Component } from '@angular/core';
import { InputType } from '../../../core/model/input-kinds';
import { InputComponent } from '../input/input.component';
import { inputTemplate, InputViewComponent } from '../input/input-view.component';

/** A four-digit card PIN, hidden until the customer asks to see it. */
@Component({
  selector: 'zt-card-pin-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class CardPinInputComponent extends InputComponent {
  constructor() {
    super();
    // The pattern also fits an empty text, so that case is left to the required rule, which is on
    // by default.
    this.preset({
      label: 'Card PIN',
      id: 'cardPin',
      inputType: InputType.numberPassword,
      minLength: 4,
      maxLength: 4,
      pattern: '[0-9]*',
      enableShowHide: true,
    });
  }
}
