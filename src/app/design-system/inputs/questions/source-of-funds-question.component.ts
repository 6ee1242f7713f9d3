/*
 * Shows a hint and a multiple choice list for where the money going into the accounts comes from.
 * The select writes into the caller's form group, while its options come from the store as a
 * signal, so the list follows the store when reference data changes.
 */
import { Component, inject, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { selectSourceOfWealthOptions } from '../../../data/reference-data/answer-options';
import { InfoBoxComponent } from '../../display/info-box/info-box.component';
import { SelectComponent } from '../select/select.component';

/** Adds `sourceOfFunds` to the form, a list of ids. */
@Component({
  selector: 'mb-source-of-funds-question',
  imports: [InfoBoxComponent, SelectComponent],
  template: `
    <zt-info-box
      zt-automation-id="source-of-funds__info-box"
      title="Cheat sheet"
      message="Your source of funds is how and where the money going into your accounts comes from. This money could be salary or investments."
    />
    <zt-select
      id="sourceOfFunds"
      labelForError="source of funds"
      placeholder="Source of funds"
      subTitle="Select multiple if there is more than one"
      submitTitle="Save"
      [label]="label()"
      [multiSelect]="true"
      [options]="options()"
      [controlGroup]="controlGroup()"
    />
  `,
  styleUrl: './question.scss',
})
export class SourceOfFundsQuestionComponent {
  readonly controlGroup = input.required<FormGroup>();
  /**
   * Required, because the wording of the question is left to the page.
   */
  readonly label = input.required<string>();

  /**
   * The same selector feeds the source of wealth question, so a change to it alters both lists.
   */
  protected readonly options = inject(Store).selectSignal(selectSourceOfWealthOptions);
}
