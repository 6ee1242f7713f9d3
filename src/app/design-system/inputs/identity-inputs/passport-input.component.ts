/*
 * Sets up the passport field in two steps: the constructor presets what both kinds share, and the
 * init hook adds the rules for one kind.
 */
import { Component, input, OnInit } from '@angular/core';
import { Validators } from '@angular/forms';
import { passportValidator } from '../../../data/identity-documents/identity-validators';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

const wrongNumber = 'Please enter a valid document number';
/**
 * The two lookaheads demand at least one letter and one digit, in either case and any order:
 * AB12345 passes, 1234567 has no letter.
 */
const lettersAndDigits = /^(?=.*[a-z])(?=.*\d)[a-z\d]+$/i;

/** The number of an Australian passport, or of one from elsewhere. */
@Component({
  selector: 'zt-passport-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class PassportInputComponent extends InputComponent implements OnInit {
  readonly internationalPassport = input(false);
  readonly internationalPassportConfig = input({ maxLength: 15, minLength: 7 });

  constructor() {
    super();
    this.preset({
      id: 'passport',
      controlName: 'number',
      label: 'Document number',
      labelForError: 'passport document number',
      additionalErrorMessages: { pattern: wrongNumber },
    });
  }

  override ngOnInit(): void {
    super.ngOnInit();
    // Decided once, so a later change of the input doesn't swap the rules.
    if (this.internationalPassport()) {
      const { maxLength, minLength } = this.internationalPassportConfig();
      this.preset({ maxLength, minLength });
      // Angular's validator reports its error under "pattern", whatever name is given here, so the
      // text comes from additionalErrorMessages.
      this.addValidator('alphaNumeric', Validators.pattern(lettersAndDigits));
    } else {
      this.addValidator('passport', passportValidator, wrongNumber);
    }
  }
}
