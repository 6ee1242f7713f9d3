/*
 * Presets the shared input for an optional reference of up to 35 characters and adds an ASCII
 * check, so an empty field passes and "café" does not.
 */
import { Component } from '@angular/core';
import { formValidators } from '../../../core/helpers/form-validators';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

/** A reference that travels with a payment to its receiver. */
@Component({
  selector: 'zt-end-to-end-id-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class EndToEndIdInputComponent extends InputComponent {
  constructor() {
    super();
    this.preset({
      label: 'Reference',
      id: 'endToEndId',
      required: false,
      displayOptional: true,
      straightApostrophes: true,
      maxLength: 35,
    });
    // Added whatever the payment, unlike the description's ASCII check, which depends on the
    // settlement system.
    this.addValidator(
      'nonAsciiCharacters',
      formValidators.nonAsciiCharacters,
      'Please use normal keyboard characters',
    );
  }
}
