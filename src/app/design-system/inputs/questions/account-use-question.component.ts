/*
 * Asks what the accounts are for, with one dropdown that allows several answers and works on the
 * parent's form group. The answers are read from the store as a signal, so the list follows when
 * they arrive late.
 */
import { Component, inject, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { selectAccountUseOptions } from '../../../data/reference-data/answer-options';
import { SelectComponent } from '../select/select.component';

/** Adds `natureAndPurposeOfRelationship` to the form, a list of ids. The page before it loads the answers. */
@Component({
  selector: 'mb-account-use-question',
  imports: [SelectComponent],
  template: `
    <zt-select
      id="natureAndPurposeOfRelationship"
      label="How will you use your Moravel accounts?"
      subLabel="E.g. To receive wages"
      labelForError="account use"
      placeholder="Account use"
      subTitle="Select multiple if it applies to you"
      submitTitle="Save"
      [multiSelect]="true"
      [options]="options()"
      [controlGroup]="controlGroup()"
    />
  `,
})
export class AccountUseQuestionComponent {
  readonly controlGroup = input.required<FormGroup>();

  /**
   * Only reads the store: if the answers were not loaded before, this component does not ask for
   * them.
   */
  protected readonly options = inject(Store).selectSignal(selectAccountUseOptions);
}
