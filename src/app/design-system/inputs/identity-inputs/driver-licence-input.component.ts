/*
 * Supplies the state rules for licence numbers to the shared licence field, and names the field in
 * its error texts.
 */
import { Component } from '@angular/core';
import { driverLicenceHelpers } from '../../../data/identity-documents/driver-licence-helpers';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { LicenceNumberInput } from './licence-number-input';

/** The number of an Australian driver licence. */
@Component({
  selector: 'zt-driver-licence-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class DriverLicenceInputComponent extends LicenceNumberInput {
  /**
   * Subclass fields are set only after the base constructor has finished, so the base can use both
   * functions in settingChanged but not while it is being constructed.
   */
  protected readonly formatIn = driverLicenceHelpers.getDriversLicenceFormat;
  protected readonly lengthIn = driverLicenceHelpers.getDriversLicenceLength;

  constructor() {
    super();
    this.preset({
      id: 'driverLicence',
      controlName: 'number',
      label: 'Licence number',
      labelForError: 'drivers licence number',
    });
  }
}
