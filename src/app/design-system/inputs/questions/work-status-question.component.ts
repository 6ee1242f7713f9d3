/*
 * Offers the employment statuses as radio tiles and passes the caller's form group on to them. The
 * class neither creates the control nor reacts to the choice.
 */
import { Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { employmentStatusOptions } from '../../../core/model/question-options';
import { RadioTileGroupComponent } from '../../display/radio-tile-group/radio-tile-group.component';

/** Adds `employmentStatus` to the form, an `EmploymentStatus`. It decides which question follows. */
@Component({
  selector: 'mb-work-status-question',
  imports: [RadioTileGroupComponent],
  template: `
    <zt-radio-tile-group
      id="employmentStatus"
      label="Tell us where you're at with work"
      labelForError="where you're at with work"
      [options]="options"
      [selectDefaultValue]="false"
      [controlGroup]="controlGroup()"
    />
  `,
})
export class WorkStatusQuestionComponent {
  readonly controlGroup = input.required<FormGroup>();

  /**
   * A fixed list shared through the model, so changes to it belong there.
   */
  protected readonly options = employmentStatusOptions;
}
