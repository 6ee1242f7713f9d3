/*
 * Shows a login form whose fields share one form group with the form around them. The group starts
 * without controls and is passed to each field. When the form reports a submit, a signal turns
 * true and a status line appears at the form's end.
 */
import { Component, signal } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { EmailInputComponent } from '../../design-system/inputs/contact-inputs/email-input.component';
import { MobileInputComponent } from '../../design-system/inputs/contact-inputs/mobile-input.component';
import { FormComponent } from '../../design-system/inputs/form/form.component';
import { RepeatingTextInputComponent } from '../../design-system/inputs/repeating-text-input/repeating-text-input.component';

@Component({
  selector: 'story-form',
  imports: [EmailInputComponent, FormComponent, MobileInputComponent, RepeatingTextInputComponent],
  template: `
    <zt-form
      title="Create your login"
      submitButtonText="Next, security code"
      [formGroup]="form"
      (formSubmit)="sent.set(true)"
    >
      <zt-mobile-input
        subLabel="We'll send a security code to this mobile to check we've got the right digits"
        [hasClear]="true"
        [controlGroup]="form"
      />
      <zt-email-input
        subLabel="This is your contact email and backup login"
        [hasClear]="true"
        [controlGroup]="form"
      />
      <zt-repeating-text-input
        label="Other name"
        subLabel="This is any other name you are known by"
        controlName="additionalNames"
        [controlGroup]="form"
      />
      @if (sent()) {
        <p zt-form-end role="status">Sent</p>
      }
    </zt-form>
  `,
})
export class FormStory {
  protected readonly form = new FormGroup({});
  /**
   * Stays true after the first submit, so later edits do not take the status line away.
   */
  protected readonly sent = signal(false);
}
