/*
 * Lays out the fields for typing an address by hand, all working on one form group that the parent
 * passes in. Each field puts its control into that group under its own id, so the parent reads the
 * parts from the group and this component emits nothing.
 */
import { Component, input } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { Address } from '../../../data/addresses/address';
import { InputComponent } from '../input/input.component';
import { StateSelectComponent } from './state-select.component';

/** An address in its parts. The street's type is typed with its name. */
@Component({
  selector: 'zt-manual-address-form',
  imports: [InputComponent, StateSelectComponent],
  template: `
    @let group = controlGroup();
    <zt-input
      id="unitNumber"
      label="Apartment, unit, suite etc."
      [required]="false"
      [displayOptional]="true"
      [maxLength]="10"
      [defaultValue]="address()?.unitNumber"
      [controlGroup]="group"
    />
    <zt-input
      id="streetNumber"
      label="Street number"
      [maxLength]="40"
      [defaultValue]="address()?.streetNumber"
      [controlGroup]="group"
    />
    <zt-input
      id="streetName"
      label="Street name"
      [pattern]="names"
      [straightApostrophes]="true"
      [maxLength]="40"
      [defaultValue]="address()?.streetName"
      [controlGroup]="group"
    />
    <zt-input
      id="suburb"
      label="Suburb"
      [pattern]="names"
      [straightApostrophes]="true"
      [maxLength]="50"
      [defaultValue]="address()?.suburb"
      [controlGroup]="group"
    />
    <zt-state-select
      [dismissPreviousModal]="false"
      [defaultValue]="address()?.state"
      [controlGroup]="group"
    />
    <zt-input
      id="postcode"
      label="Postcode"
      inputType="numberOnly"
      pattern="[0-9]{4}"
      [maxLength]="10"
      [defaultValue]="address()?.postcode"
      [controlGroup]="group"
    />
  `,
})
export class ManualAddressFormComponent {
  /**
   * Must be bound, as reading it earlier throws. The parent owns the group; a control that is
   * already there under a field's name is used again instead of being replaced.
   */
  readonly controlGroup = input.required<FormGroup>();
  /** What the fields begin with. */
  readonly address = input<Address | null>(null);

  /**
   * Letters, blanks, straight apostrophes and hyphens: "O'Connor" fits, "St. Kilda" does not
   * because of its dot. An empty text fits too, so the required rule has to catch it.
   */
  protected readonly names = "[a-zA-Z '-]*";
}
