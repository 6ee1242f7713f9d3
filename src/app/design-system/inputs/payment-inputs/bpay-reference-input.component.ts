/*
 * Presets the shared input for a bill's reference of 2 to 20 digits.
 */
import { Component } from '@angular/core';
import { InputType, NumberMaskKind } from '../../../core/model/input-kinds';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

/** The reference number of a BPAY bill. */
@Component({
  selector: 'zt-bpay-reference-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class BpayReferenceInputComponent extends InputComponent {
  constructor() {
    super();
    // minLength and the pattern share the lower bound and must move together; 21 to 24 digits fit
    // maxLength, yet the pattern refuses them.
    this.preset({
      label: 'Ref number',
      id: 'refNumber',
      mask: NumberMaskKind.Generic,
      inputType: InputType.numberOnly,
      minLength: 2,
      maxLength: 24,
      pattern: '[0-9]{2,20}',
    });
  }
}
