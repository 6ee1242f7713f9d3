/*
 * Presets the shared input for a biller code of 2 to 10 digits and words the error for a biller
 * that was not found.
 */
import { Component } from '@angular/core';
import { InputType, NumberMaskKind } from '../../../core/model/input-kinds';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

/** A BPAY biller code. The page sets `billerNameNotFound`. */
@Component({
  selector: 'zt-bpay-biller-code-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class BpayBillerCodeInputComponent extends InputComponent {
  constructor() {
    super();
    // A code of 11 or 12 digits is within maxLength, so it is the pattern that refuses it.
    this.preset({
      additionalErrorMessages: { billerNameNotFound: "We couldn't find that biller" },
      label: 'Biller code',
      id: 'billerCode',
      mask: NumberMaskKind.Generic,
      inputType: InputType.numberOnly,
      minLength: 2,
      maxLength: 12,
      pattern: '[0-9]{2,10}',
    });
  }
}
