/*
 * Shows a passcode that validates its input, with a button to shake it, and a second one with six
 * places and no letters. The completed output of the first sets done, which fills the live text
 * below it.
 */
import { Component, signal, viewChild } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PasscodeComponent } from '../../design-system/display/passcode/passcode.component';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';

@Component({
  selector: 'story-passcode',
  imports: [ButtonComponent, PasscodeComponent],
  template: `
    <zt-passcode
      label="Choose a PIN for your card"
      isValidationRequired
      [controlGroup]="group"
      (completed)="done.set(true)"
    >
      <zt-button zt-post-passcode isTertiary (buttonClick)="passcode().shake()">Shake</zt-button>
    </zt-passcode>
    <p aria-live="polite">{{ done() ? 'That PIN will do.' : '' }}</p>
    <zt-passcode
      id="large"
      label="Confirm your PIN"
      description="Enter the PIN once more."
      infoBoxContent="Never tell it to <b>anybody</b>."
      [showLetters]="false"
      [size]="6"
    />
  `,
})
export class PasscodeStory {
  protected readonly group = new FormGroup({});
  protected readonly done = signal(false);
  /**
   * The query takes the first passcode in the template, so Shake acts on that one. Reading it
   * before the view exists would throw.
   */
  protected readonly passcode = viewChild.required(PasscodeComponent);
}
