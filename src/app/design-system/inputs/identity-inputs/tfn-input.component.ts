/*
 * Combines a pattern for the form of the number with a separate validator for the number itself.
 */
import { Component } from '@angular/core';
import { InputType, NumberMaskKind } from '../../../core/model/input-kinds';
import { invalidTfn } from '../../../data/identity-documents/identity-validators';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

/** An Australian tax file number. */
@Component({
  selector: 'zt-tfn-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class TfnInputComponent extends InputComponent {
  constructor() {
    super();
    this.preset({
      label: 'Tax file number',
      labelForError: 'tax file number',
      id: 'taxFileNumber',
      displayOptional: true,
      inputType: InputType.numberOnly,
      mask: NumberMaskKind.ThreeDigits,
      pattern: '[0-9]{9}',
      maxLength: 11,
    });
    // Catches what the pattern lets through: 12345678 is a digit short and fails there, while
    // 123456789 has nine digits and is refused only here.
    this.addValidator('invalidTfn', invalidTfn, 'Please enter a valid Tax file number');
  }
}
