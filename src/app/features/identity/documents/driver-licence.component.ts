/*
 * Asks for the state, licence number, card number and expiry date of a driver licence. The state
 * select writes into the shared form group, and `state` reads it back from there. That one signal
 * steers both number inputs and the two pictures above them. Until a state is chosen, a
 * placeholder stands above the licence number and no picture above the card number.
 */
import { Component, computed, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import type { AustralianState } from '../../../data/addresses/addresses';
import { AssetImage } from '../../../design-system/foundation/assets/asset-image';
import { StateSelectComponent } from '../../../design-system/inputs/address/state-select.component';
import { DateExpiryInputComponent } from '../../../design-system/inputs/date-inputs/date-expiry-input.component';
import { DriverCardNumberInputComponent } from '../../../design-system/inputs/identity-inputs/driver-card-number-input.component';
import { DriverLicenceInputComponent } from '../../../design-system/inputs/identity-inputs/driver-licence-input.component';
import { controlValue } from './control-value';
import { DocumentImageComponent } from './document-image.component';

@Component({
  selector: 'zt-driver-licence',
  imports: [
    DateExpiryInputComponent,
    DocumentImageComponent,
    DriverCardNumberInputComponent,
    DriverLicenceInputComponent,
    StateSelectComponent,
  ],
  template: `
    <zt-state-select [controlGroup]="controlGroup()" />
    <mb-document-image [image]="licenceImage()" alt="Where the licence number stands" />
    <zt-driver-licence-input [stateOrTerritory]="state()" [controlGroup]="controlGroup()" />
    @if (state()) {
      <mb-document-image [image]="cardImage()" alt="Where the card number stands" />
    }
    <zt-driver-card-number-input [stateOrTerritory]="state()" [controlGroup]="controlGroup()" />
    <zt-date-expiry-input
      labelForError="your drivers licence expiry date"
      [controlGroup]="controlGroup()"
    />
  `,
})
export class DriverLicenceComponent {
  readonly controlGroup = input.required<FormGroup>();

  protected readonly state = controlValue<AustralianState>(this.controlGroup, 'state');
  /**
   * The key is built from the state: 'NSW' looks up `driverLicenceNSW`. Names in `AssetImage`
   * therefore have to keep this pattern, with the state's code as their ending.
   */
  protected readonly licenceImage = computed(() => {
    const state = this.state();
    return state ? AssetImage[`driverLicence${state}`] : AssetImage.driverLicencePlaceHolder;
  });
  /**
   * Works the same way with another prefix, so 'NSW' gives `driverCardNSW`. The template asks for
   * it only when a state is set.
   */
  protected readonly cardImage = computed(() => {
    const state = this.state();
    return state ? AssetImage[`driverCard${state}`] : AssetImage.driverLicencePlaceHolder;
  });
}
