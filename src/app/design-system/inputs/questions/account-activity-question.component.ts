/*
 * Asks for monthly money in and money out with two dropdowns that share one list of answers from
 * the store and work on the parent's form group. Nothing here loads that list, so other code must
 * put it in the store.
 */
import { Component, inject, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { selectAccountActivityOptions } from '../../../data/reference-data/answer-options';
import { SelectComponent } from '../select/select.component';

/** How much comes in and goes out each month. Adds `moneyIn` and `moneyOut` to the form, ids both. */
@Component({
  selector: 'mb-account-activity-question',
  imports: [SelectComponent],
  template: `
    <zt-select
      id="moneyIn"
      labelForError="expected money-in"
      placeholder="Money-in"
      [label]="moneyInLabel()"
      [options]="options()"
      [controlGroup]="controlGroup()"
    />
    <zt-select
      id="moneyOut"
      label="How much do you typically spend monthly?"
      labelForError="expected money-out"
      placeholder="Money-out"
      [options]="options()"
      [controlGroup]="controlGroup()"
    />
  `,
})
export class AccountActivityQuestionComponent {
  readonly controlGroup = input.required<FormGroup>();
  /**
   * The page can reword this first question; the wording of the second is fixed in the template.
   */
  readonly moneyInLabel = input('How much do you expect going in your account monthly?');

  protected readonly options = inject(Store).selectSignal(selectAccountActivityOptions);
}
