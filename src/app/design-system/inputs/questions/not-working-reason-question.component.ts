import { Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { notWorkingReasonOptions } from '../../../core/model/question-options';
import { RadioTileGroupComponent } from '../../display/radio-tile-group/radio-tile-group.component';

/** Adds `occupationId` to the form, a `NotWorkingReason`. */
@Component({
  selector: 'mb-not-working-reason-question',
  imports: [RadioTileGroupComponent],
  template: `
    <zt-radio-tile-group
      label="Which best describes you?"
      labelForError="the option that best describes you"
      [id]="controlName()"
      [options]="options"
      [selectDefaultValue]="false"
      [controlGroup]="controlGroup()"
    />
  `,
})
export class NotWorkingReasonQuestionComponent {
  readonly controlGroup = input.required<FormGroup>();
  readonly controlName = input('occupationId');

  protected readonly options = notWorkingReasonOptions;
}
