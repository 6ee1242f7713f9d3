import { Component, input, OnInit } from '@angular/core';
import { FormControl, type FormGroup } from '@angular/forms';
import { notWorkingReasonOptions } from '../../../core/model/question-options';
import { RadioTileGroupComponent } from '../../display/radio-tile-group/radio-tile-group.component';
import { isWorking } from './reviewed-answers';

/** Adds `occupationId` to the form, a `NotWorkingReason`. */
@Component({
  selector: 'mb-not-working-reason-question',
  imports: [RadioTileGroupComponent],
  template: `
    <zt-radio-tile-group
      label="Which best describes you?"
      labelForError="the option that best describes you"
      id="occupationId"
      [options]="options"
      [selectDefaultValue]="false"
      [controlGroup]="controlGroup()"
    />
  `,
})
export class NotWorkingReasonQuestionComponent implements OnInit {
  readonly controlGroup = input.required<FormGroup>();

  protected readonly options = notWorkingReasonOptions;

  ngOnInit(): void {
    const reason = new FormControl<number | null>(null);
    this.controlGroup().addControl('occupationId', reason);
    // The job of people who worked until now is kept in the same field: it is no answer here.
    reason.valueChanges.subscribe((id) => id && isWorking(id) && reason.reset());
  }
}
