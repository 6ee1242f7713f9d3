/*
 * Asks whether the customer holds another citizenship and passes the caller's form group on to a
 * pair of horizontal radio tiles. No control is created in this class: the tile group receives the
 * group together with the id `otherCitizenship`.
 */
import { Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { yesNoBooleanOptions } from '../../../core/model/question-options';
import { RadioTileGroupComponent } from '../../display/radio-tile-group/radio-tile-group.component';

/** Adds `otherCitizenship` to the form, a boolean. Which countries these are is asked next. */
@Component({
  selector: 'mb-citizenship-question',
  imports: [RadioTileGroupComponent],
  template: `
    <zt-radio-tile-group
      theme="v2"
      direction="horizontal"
      id="otherCitizenship"
      label="Are you a citizen of a country other than Australia?"
      labelForError="yes or no for your citizenship"
      [options]="options"
      [selectDefaultValue]="false"
      [controlGroup]="controlGroup()"
    />
  `,
})
export class CitizenshipQuestionComponent {
  readonly controlGroup = input.required<FormGroup>();

  /**
   * With `selectDefaultValue` off in the template, an untouched question isn't answered on the
   * customer's behalf.
   */
  protected readonly options = yesNoBooleanOptions;
}
