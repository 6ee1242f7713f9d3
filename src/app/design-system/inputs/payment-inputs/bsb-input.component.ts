/*
 * Presets the shared input for a BSB of exactly six digits.
 */
import { Component } from '@angular/core';
import { InputType, NumberMaskKind } from '../../../core/model/input-kinds';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

/** A BSB. The page sets `invalidBsb` when it finds no bank for it. */
@Component({
  selector: 'zt-bsb-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class BsbInputComponent extends InputComponent {
  constructor() {
    super();
    // maxLength is one above the pattern's six digits, so 1234567 gets the pattern's message and
    // not one about length. With no minLength, a number that is too short is left to the pattern
    // as well.
    this.preset({
      additionalErrorMessages: { invalidBsb: "This isn't a valid BSB" },
      label: 'BSB',
      id: 'bsb',
      mask: NumberMaskKind.BSB,
      inputType: InputType.numberOnly,
      maxLength: 7,
      pattern: '[0-9]{6}',
      labelForError: 'BSB',
    });
  }
}
