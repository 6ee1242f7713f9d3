/*
 * Sets up a date field with its id and label, then adds an age check whose limit the page can
 * change.
 */
import { Component, input, OnInit } from '@angular/core';
import { minAgeValidator } from '../../../core/helpers/date-validators';
import { dateInputTemplate, DateInputViewComponent } from './date-input-view.component';
import { DateInputComponent } from './date-input.component';

/** The date of birth of somebody who is old enough to join. */
@Component({
  selector: 'zt-dob-input',
  imports: [DateInputViewComponent],
  template: dateInputTemplate,
})
export class DobInputComponent extends DateInputComponent implements OnInit {
  /** In years; read once. */
  readonly minAge = input(16);

  constructor() {
    super();
    this.preset({ id: 'dateOfBirth', label: 'Date of birth' });
  }

  /**
   * The check waits for this hook because the constructor runs before bound inputs arrive, when
   * minAge() would still give 16 whatever the page asks for.
   */
  override ngOnInit(): void {
    super.ngOnInit();
    this.addValidator(
      'minAge',
      minAgeValidator(this.minAge()),
      `You need to be ${this.minAge()} and over to register`,
    );
  }
}
