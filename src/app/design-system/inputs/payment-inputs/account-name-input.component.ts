/*
 * Presets the shared text input for an account name of 1 to 30 letters, digits, spaces, hyphens,
 * brackets and apostrophes.
 */
import { Component } from '@angular/core';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

/** The name of an account at any bank. */
@Component({
  selector: 'zt-account-name-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class AccountNameInputComponent extends InputComponent {
  constructor() {
    super();
    // The pattern knows only the straight apostrophe, so a name typed with a curly one would fail
    // if straightApostrophes were dropped.
    this.preset({
      label: 'Account name',
      id: 'accountName',
      minLength: 1,
      straightApostrophes: true,
      maxLength: 30,
      pattern: "^[-'A-Za-z0-9)( ]+$",
      additionalErrorMessages: {
        pattern: "You can't use special characters like !?:;/ in the account name.",
      },
    });
  }
}
