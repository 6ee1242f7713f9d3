/*
 * Lets working customers choose their job and closes the section about their business. A saved job
 * can be shown once its name is known, which comes either from the stored answer or from the list
 * of occupations, so an effect fills the form again when that list arrives. On submit the job and
 * the progress step are both stored before the page is left.
 */
import { Component, effect } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { FinancialCrimeActions } from '../../../data/financial-crime/financial-crime.actions';
import { FinancialCrimeProgressSection } from '../../../data/financial-crime/financial-crime.slice';
import { selectOccupations } from '../../../data/reference-data/occupation.slice';
import type { Occupation } from '../../../data/reference-data/reference-data';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OccupationComponent } from '../../../design-system/inputs/occupation/occupation.component';
import { isWorking } from '../../../design-system/inputs/questions/reviewed-answers';
import { ConfirmationLineComponent } from './confirmation-line.component';
import { FinancialCrimeBasePage } from './financial-crime-base-page';

@Component({
  selector: 'mb-page-financial-crime-occupation',
  imports: [ActionPageComponent, ConfirmationLineComponent, OccupationComponent],
  template: `
    <zt-action-page heading="The business stuff" [controlGroup]="form" (action)="next()">
      <zt-occupation [controlGroup]="form" />
      <mb-confirmation-line zt-pre-action />
    </zt-action-page>
  `,
})
export class FinancialCrimeOccupationPage extends FinancialCrimeBasePage {
  private readonly occupations = this.store.selectSignal(selectOccupations);

  constructor() {
    super();
    // The effect runs again when a signal it has read changes, including those read inside
    // savedAnswer. The form's pristine flag is not a signal: it is just checked on each run, so
    // that a late list cannot overwrite what the customer has already entered.
    effect(() => {
      // The names of the jobs may arrive after the page has opened.
      if (this.occupations().length && this.form.pristine) {
        this.form.patchValue(this.savedAnswer());
      }
    });
  }

  /** Only a job: of customers who did not work the reason is kept in its place. */
  protected override savedAnswer(): object {
    const { occupationId: id, occupationDescription } = this.answers();
    // A stored description wins; the list is searched by id when the description is null or
    // undefined.
    const description =
      occupationDescription ?? this.occupations().find((job) => job.id === id)?.description;
    // An id without a name gives an empty object. For example, with a stored id, a null
    // description and a list still empty, nothing is filled in; when the list brings that id, the
    // effect patches both id and description.
    return id && description && isWorking(id) ? { occupation: { id, description } } : {};
  }

  protected next(): void {
    const { occupation } = this.form.value as { occupation: Occupation };
    const section = FinancialCrimeProgressSection.BusinessStuff;
    this.store.dispatch(FinancialCrimeActions.setFinancialCrimeOccupation({ payload: occupation }));
    this.store.dispatch(FinancialCrimeActions.setFinancialCrimeProgressStep({ payload: section }));
    void this.goToNextPageOrBackToReview(PageKey.FinancialCrimeProgressPage);
  }
}
