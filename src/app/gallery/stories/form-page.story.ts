/*
 * Runs two form pages from filling in to the answer after submitting. Each page owns one form
 * group and hands it to the action page and to every field, so they all work on the same state.
 * The first answers with a dialog; the second checks a value itself and either puts an error on a
 * field or changes its heading.
 */
import { Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { DialogService } from '../../core/overlays/dialog.service';
import { ActionPageComponent } from '../../design-system/foundation/action-page/action-page.component';
import { AddressComponent } from '../../design-system/inputs/address/address.component';
import { MobileInputComponent } from '../../design-system/inputs/contact-inputs/mobile-input.component';
import { DobInputComponent } from '../../design-system/inputs/date-inputs/dob-input.component';
import { FirstNameInputComponent } from '../../design-system/inputs/name-inputs/first-name-input.component';
import { AmountInputComponent } from '../../design-system/inputs/payment-inputs/amount-input.component';
import { BsbInputComponent } from '../../design-system/inputs/payment-inputs/bsb-input.component';
import { GenderSelectComponent } from '../../design-system/inputs/select/gender-select.component';

/** The whole road: submit, see and mend what is wrong, submit again. */
@Component({
  selector: 'story-form-page',
  imports: [
    ActionPageComponent,
    AddressComponent,
    DobInputComponent,
    FirstNameInputComponent,
    GenderSelectComponent,
    MobileInputComponent,
  ],
  template: `
    <zt-action-page heading="About you" [controlGroup]="group" (action)="sent()">
      <zt-first-name-input [controlGroup]="group" />
      <zt-dob-input [controlGroup]="group" />
      <zt-gender-select [controlGroup]="group" />
      <zt-mobile-input [hasClear]="true" [controlGroup]="group" />
      <zt-address
        label="Residential address"
        text="Residential address"
        [config]="{ addressType: 'Residential', placeholder: 'residential' }"
        [controlGroup]="group"
      />
    </zt-action-page>
  `,
})
export class FormPageStory {
  private readonly dialogService = inject(DialogService);

  /**
   * Starts empty: no control is declared here. The fields receive the group through controlGroup,
   * so its contents depend on which fields stand in the template.
   */
  protected readonly group = new FormGroup({});

  protected sent(): void {
    void this.dialogService.show({ title: 'Sent' });
  }
}

/** The same in the second form theme. The bank knows no BSB number that starts with 0. */
@Component({
  selector: 'story-form-page-v2',
  imports: [ActionPageComponent, AmountInputComponent, BsbInputComponent],
  template: `
    <zt-action-page
      #page
      theme="v2"
      [heading]="paid() ? 'Paid' : 'How much, and where to?'"
      [controlGroup]="group"
      (action)="pay(page)"
    >
      <zt-amount-input theme="v2" [maxAmount]="500" [controlGroup]="group" />
      <zt-bsb-input theme="v2" [controlGroup]="group" />
    </zt-action-page>
  `,
})
export class FormPageV2Story {
  /**
   * The Record type allows a control to be looked up by a name that is not declared here, as pay
   * does with 'bsb'.
   */
  protected readonly group = new FormGroup<Record<string, FormControl<string>>>({});
  /**
   * Switches the heading to 'Paid'. Nothing in this class sets it back to false.
   */
  protected readonly paid = signal(false);

  /**
   * The template passes the action page through its #page reference, so the error can be set from
   * outside the field. A value that begins with 062 gets the 'invalidBsb' error and leaves paid
   * false; one that begins with 670 sets paid. The name 'bsb' must be the same in the lookup and
   * in the error call.
   */
  protected pay(page: ActionPageComponent): void {
    if (this.group.value['bsb']?.startsWith('0')) {
      page.setFormControlError('bsb', 'invalidBsb');
    } else {
      this.paid.set(true);
    }
  }
}
