/*
 * Supplies the state rules for card numbers to the shared licence field, which looks them up when
 * the state is set.
 */
import { Component } from '@angular/core';
import { driverLicenceHelpers } from '../../../data/identity-documents/driver-licence-helpers';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { LicenceNumberInput } from './licence-number-input';

/** The number of the licence card itself, which changes with every new card. */
@Component({
  selector: 'zt-driver-card-number-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class DriverCardNumberInputComponent extends LicenceNumberInput {
  /**
   * These are the functions themselves, not their results: the base calls them with each new state
   * and turns the answers into pattern and lengths.
   */
  protected readonly formatIn = driverLicenceHelpers.getDriversCardNumberFormat;
  protected readonly lengthIn = driverLicenceHelpers.getDriversCardNumberLength;

  constructor() {
    super();
    this.preset({
      id: 'driverCardNumber',
      controlName: 'cardNumber',
      label: 'Card number',
      labelForError: 'drivers licence card number',
    });
  }
}
