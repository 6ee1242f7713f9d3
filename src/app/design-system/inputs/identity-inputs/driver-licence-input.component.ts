import { Component, input } from '@angular/core';
import { driverLicenceHelpers } from '../../../core/helpers/driver-licence-helpers';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';
import { documentNumberSettings } from './document-number-rule';

/** The number of an Australian driver licence. */
@Component({
  selector: 'zt-driver-licence-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class DriverLicenceInputComponent extends InputComponent {
  /** Who issued the licence. Until it is known any number is taken. */
  readonly stateOrTerritory = input<string | null>();

  constructor() {
    super();
    this.preset({
      id: 'driverLicence',
      controlName: 'number',
      label: 'Licence number',
      labelForError: 'drivers licence number',
    });
  }

  protected override settingChanged(name: string): void {
    super.settingChanged(name);
    const state = this.stateOrTerritory();
    if (name === 'stateOrTerritory' && state) {
      this.preset(
        documentNumberSettings(
          driverLicenceHelpers.getDriversLicenceFormat(state),
          driverLicenceHelpers.getDriversLicenceLength(state),
        ),
      );
    }
  }
}
