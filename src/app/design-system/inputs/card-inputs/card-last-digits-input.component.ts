/*
 * Presets a numeric input that takes exactly four digits.
 */
import { Component } from '@angular/core';
import { InputType } from '../../../core/model/input-kinds';
import { InputComponent } from '../input/input.component';
import { inputTemplate, InputViewComponent } from '../input/input-view.component';

/** The last four digits of a debit card. */
@Component({
  selector: 'zt-card-last-digits-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class CardLastDigitsInputComponent extends InputComponent {
  constructor() {
    super();
    // Order counts: label and type stand before `minLength`, whose text is made from them, as in
    // "Card Last Digits requires at least 4 digits."
    this.preset({
      label: 'Card Last Digits',
      id: 'cardLastFourDigits',
      inputType: InputType.numberOnly,
      minLength: 4,
      maxLength: 4,
      pattern: '[0-9]*',
      labelForError: 'last 4 digits of your card',
    });
  }
}
