/*
 * Sets up a text field for the number and adds a check once the country is known.
 */
import { Component, input } from '@angular/core';
import { InputType } from '../../../core/model/input-kinds';
import { invalidTin } from '../../../data/identity-documents/identity-validators';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

/** The tax identification number of another country. */
@Component({
  selector: 'zt-tin-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class TinInputComponent extends InputComponent {
  /** ISO 3166, three letters. Only some countries have a check. */
  readonly country = input<string | null>();

  constructor() {
    super();
    this.preset({
      label: 'Tax identification number (TIN)',
      labelForError: 'TIN',
      id: 'identifier',
      displayOptional: true,
      inputType: InputType.text,
      maxLength: 100,
    });
  }

  /**
   * Called with the name of the setting that changed, so the string below must match the name of
   * the input. No check is added while the country is null or empty.
   */
  protected override settingChanged(name: string): void {
    super.settingChanged(name);
    const country = this.country();
    if (name === 'country' && country) {
      // The validator is built for one country, so each new country needs another: 12-345-678
      // fails for USA but passes for FRA.
      this.addValidator('invalidTin', invalidTin(country), 'Please enter a valid TIN');
    }
  }
}
