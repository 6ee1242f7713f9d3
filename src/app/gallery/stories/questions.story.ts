/*
 * Shows eleven questions in one form, already marked as if somebody had tried to submit it. The
 * constructor first sets up the address and reference data state, then dispatches the actions that
 * request three reference lists, and after the first render marks the controls. That order
 * matters: the state has to be there before the actions, and the controls before the marking.
 */
import {
  afterNextRender,
  Component,
  createEnvironmentInjector,
  EnvironmentInjector,
  inject,
} from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { provideAddressState } from '../../data/addresses/provide-address-state';
import { provideReferenceDataState } from '../../data/reference-data/provide-reference-data-state';
import { ReferenceDataActions } from '../../data/reference-data/reference-data.slice';
import { OccupationComponent } from '../../design-system/inputs/occupation/occupation.component';
import { AccountActivityQuestionComponent } from '../../design-system/inputs/questions/account-activity-question.component';
import { AccountUseQuestionComponent } from '../../design-system/inputs/questions/account-use-question.component';
import { AddressQuestionComponent } from '../../design-system/inputs/questions/address-question.component';
import { CitizenshipQuestionComponent } from '../../design-system/inputs/questions/citizenship-question.component';
import { NotWorkingReasonQuestionComponent } from '../../design-system/inputs/questions/not-working-reason-question.component';
import { SourceOfFundsQuestionComponent } from '../../design-system/inputs/questions/source-of-funds-question.component';
import { SourceOfWealthQuestionComponent } from '../../design-system/inputs/questions/source-of-wealth-question.component';
import { TaxNumberQuestionComponent } from '../../design-system/inputs/questions/tax-number-question.component';
import { TaxResidencyQuestionComponent } from '../../design-system/inputs/questions/tax-residency-question.component';
import { WorkStatusQuestionComponent } from '../../design-system/inputs/questions/work-status-question.component';

@Component({
  selector: 'story-questions',
  imports: [
    AccountActivityQuestionComponent,
    AccountUseQuestionComponent,
    AddressQuestionComponent,
    CitizenshipQuestionComponent,
    NotWorkingReasonQuestionComponent,
    OccupationComponent,
    SourceOfFundsQuestionComponent,
    SourceOfWealthQuestionComponent,
    TaxNumberQuestionComponent,
    TaxResidencyQuestionComponent,
    WorkStatusQuestionComponent,
  ],
  template: `
    <mb-address-question [controlGroup]="form" />
    <mb-citizenship-question [controlGroup]="form" />
    <mb-tax-residency-question [controlGroup]="form" />
    <mb-tax-number-question [controlGroup]="form" />
    <mb-work-status-question [controlGroup]="form" />
    <zt-occupation [controlGroup]="form" />
    <mb-not-working-reason-question [controlGroup]="form" />
    <mb-account-use-question [controlGroup]="form" />
    <mb-source-of-wealth-question [controlGroup]="form" />
    <mb-source-of-funds-question label="What is your source of funds?" [controlGroup]="form" />
    <mb-account-activity-question [controlGroup]="form" />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-10);
    }
  `,
})
export class QuestionsStory {
  /**
   * Starts empty and is handed to all the questions, so they share one group.
   */
  protected readonly form = new FormGroup({});

  constructor() {
    // Creating an environment injector runs the environment initialisers of its providers at once.
    // The result is not kept, as only that effect is wanted. This must stay in the constructor,
    // because inject needs an injection context.
    createEnvironmentInjector(
      [provideAddressState(), provideReferenceDataState()],
      inject(EnvironmentInjector),
    );
    // Taken from the component's own injector and not from the one created above, so the actions
    // go to the store that the questions inject as well.
    const store = inject(Store);
    store.dispatch(ReferenceDataActions.getExpectedAccountActivities());
    store.dispatch(ReferenceDataActions.getSourcesOfWealth());
    store.dispatch(ReferenceDataActions.getRelationshipNatureAndPurposes());
    // Submitted already, so that the questions show what they miss.
    afterNextRender(() => {
      // Marking reaches only the controls that are in the group at that moment. In the constructor
      // the group is still empty, so the marks would reach no field. Dirty and touched are
      // separate flags, hence both calls.
      this.form.markAllAsDirty();
      this.form.markAllAsTouched();
    });
  }
}
