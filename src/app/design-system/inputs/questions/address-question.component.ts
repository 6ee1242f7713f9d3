/*
 * Asks for a home address and, unless a checkbox says it is the same, a separate mailing address.
 * The component adds the checkbox and mailing controls to the parent's form group; ticking the box
 * hides and disables the mailing field, unticking brings it back. A separate function then turns
 * the group into one answer for the page.
 */
import { Component, input, OnInit } from '@angular/core';
import { FormControl, type FormGroup } from '@angular/forms';
import { toSignal } from '@angular/core/rxjs-interop';
import type { Address } from '../../../data/addresses/address';
import { AddressType } from '../../../data/addresses/addresses';
import { CheckboxComponent } from '../../display/checkbox/checkbox.component';
import { AddressComponent } from '../address/address.component';

export interface AddressAnswer {
  residentialAddress: Address;
  /** The mailing address. */
  primaryAddress: Address;
  sameAddress: boolean;
}

/** Where the customer lives, and where mail goes. `addressAnswer()` reads the form. */
@Component({
  selector: 'mb-address-question',
  imports: [AddressComponent, CheckboxComponent],
  template: `
    <zt-address
      id="residentialAddress"
      label="Residential address"
      text="Residential address"
      [config]="{ addressType: type.Residential, placeholder: 'residential', showMessage: false }"
      [controlGroup]="controlGroup()"
    />
    <zt-checkbox
      id="sameAddress"
      label="My mailing address is the same as my residential address"
      [required]="false"
      [controlGroup]="controlGroup()"
    />
    <div [hidden]="same()">
      <zt-address
        id="primaryAddress"
        label="Mailing address"
        text="Mailing address"
        [config]="{ addressType: type.Primary, placeholder: 'mailing', showMessage: false }"
        [controlGroup]="controlGroup()"
      />
    </div>
  `,
  styles: `
    zt-checkbox {
      display: block;
      margin-bottom: var(--zt-space-6);
    }
  `,
})
export class AddressQuestionComponent implements OnInit {
  readonly controlGroup = input.required<FormGroup>();

  protected readonly type = AddressType;
  /**
   * Used in three places: the form group, the signal that hides the mailing field and the listener
   * that disables it.
   */
  private readonly sameAddress = new FormControl(false);
  protected readonly same = toSignal(this.sameAddress.valueChanges, { initialValue: false });

  ngOnInit(): void {
    const primaryAddress = new FormControl<Address | null>(null);
    // Done in ngOnInit, when the required group can be read and the child fields have not
    // initialised yet. addControl keeps a control that already has the name, so the group must
    // come without these two, or the listener below would act on detached controls.
    this.controlGroup().addControl('sameAddress', this.sameAddress);
    this.controlGroup().addControl('primaryAddress', primaryAddress);
    // What is hidden must not hold up the form.
    this.sameAddress.valueChanges.subscribe((same) =>
      same ? primaryAddress.disable() : primaryAddress.enable(),
    );
  }
}

export function addressAnswer(form: FormGroup): AddressAnswer {
  // getRawValue includes disabled controls, which value would leave out. With the box ticked, home
  // A and an earlier mailing B give A twice; unticked, they give A and B.
  const { residentialAddress, primaryAddress, sameAddress } = form.getRawValue() as AddressAnswer;
  return {
    residentialAddress,
    primaryAddress: sameAddress ? residentialAddress : primaryAddress,
    sameAddress: !!sameAddress,
  };
}
