/*
 * Sets up a text field for a code and adds no validator of its own.
 */
import { Component } from '@angular/core';
import { InputType } from '../../../core/model/input-kinds';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

/** A bonus, promo or referral code. */
@Component({
  selector: 'zt-referral-campaign-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class ReferralCampaignInputComponent extends InputComponent {
  constructor() {
    super();
    // There is no labelForError, so the label serves in the texts: an empty field says "Enter your
    // referral code."
    this.preset({
      label: 'Referral code',
      id: 'referralCode',
      inputType: InputType.text,
      maxLength: 40,
    });
  }
}
