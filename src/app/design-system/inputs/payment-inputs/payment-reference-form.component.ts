/*
 * Puts one optional reference field on an action page with a Save button. The parent owns the form
 * group and says through an input when there is nothing to save, which disables the button; this
 * component compares no values itself.
 */
import { Component, input, output } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { ActionPageComponent } from '../../foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../input-autofocus/input-autofocus.directive';
import { EndToEndIdInputComponent } from './end-to-end-id-input.component';

/** A whole page that asks for the reference which the receiver of a payment sees. */
@Component({
  selector: 'zt-payment-reference-form',
  imports: [ActionPageComponent, EndToEndIdInputComponent, InputAutofocusDirective],
  template: `
    <zt-action-page
      theme="v2"
      heading="Enter reference"
      actionText="Save"
      [controlGroup]="controlGroup()"
      [actionButtonDisabled]="unchanged()"
      (action)="save.emit()"
    >
      <zt-end-to-end-id-input
        #field
        theme="v2"
        [zt-input-autofocus]="field"
        [controlGroup]="controlGroup()"
      />
      <p class="font-secondary">
        Add a reference to make this payment unique to the person or business receiving this
        payment.
      </p>
    </zt-action-page>
  `,
  styles: `
    :host {
      display: contents;
    }

    p {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class PaymentReferenceFormComponent {
  /** Holds `endToEndId`. */
  readonly controlGroup = input.required<FormGroup>();
  /** Nothing to save yet. */
  readonly unchanged = input(false);

  /**
   * Carries no text: the parent reads endToEndId from the group it passed in. The field is
   * optional, so the parent must be ready for an empty reference.
   */
  readonly save = output<void>();
}
