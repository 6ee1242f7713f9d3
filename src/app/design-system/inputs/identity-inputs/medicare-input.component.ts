import { Component } from '@angular/core';
import { InputType } from '../../../core/model/input-kinds';
import { medicareNumberValidator } from '../../../data/identity-documents/identity-validators';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

/** The ten digits of a Medicare card. The position of the person on it is a field of the page. */
@Component({
  selector: 'zt-medicare-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class MedicareInputComponent extends InputComponent {
  constructor() {
    super();
    this.preset({
      id: 'cardNumber',
      label: 'Card number',
      labelForError: 'medicare card number',
      inputType: InputType.numberOnly,
    });
    this.addValidator(
      'medicareNumber',
      medicareNumberValidator,
      'Please enter a valid medicare number',
    );
  }
}
