import { Component, input } from '@angular/core';
import { driverLicenceHelpers } from '../../../core/helpers/driver-licence-helpers';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';
import { documentNumberSettings } from './document-number-rule';

/** The number of the licence card itself, which changes with every new card. */
@Component({
  selector: 'zt-driver-card-number-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class DriverCardNumberInputComponent extends InputComponent {
  /** Who issued the licence. Until it is known any number is taken. */
  readonly stateOrTerritory = input<string | null>();

  constructor() {
    super();
    this.preset({
      id: 'driverCardNumber',
      controlName: 'cardNumber',
      label: 'Card number',
      labelForError: 'drivers licence card number',
    });
  }

  protected override settingChanged(name: string): void {
    super.settingChanged(name);
    const state = this.stateOrTerritory();
    if (name === 'stateOrTerritory' && state) {
      this.preset(
        documentNumberSettings(
          driverLicenceHelpers.getDriversCardNumberFormat(state),
          driverLicenceHelpers.getDriversCardNumberLength(state),
        ),
      );
    }
  }
}
