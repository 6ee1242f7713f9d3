/*
 * Asks customers without work for the reason and closes the section about their business. The
 * reason is stored as if it were an occupation, the progress step is moved, and then the base page
 * takes over the navigation.
 */
import { Component } from '@angular/core';
import type { NotWorkingReason } from '../../../core/model/question-options';
import { PageKey } from '../../../core/routing/page-key';
import { FinancialCrimeActions } from '../../../data/financial-crime/financial-crime.actions';
import { FinancialCrimeProgressSection } from '../../../data/financial-crime/financial-crime.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { NotWorkingReasonQuestionComponent } from '../../../design-system/inputs/questions/not-working-reason-question.component';
import { ConfirmationLineComponent } from './confirmation-line.component';
import { FinancialCrimeBasePage } from './financial-crime-base-page';

@Component({
  selector: 'mb-page-financial-crime-occupation-not-working-reason',
  imports: [ActionPageComponent, ConfirmationLineComponent, NotWorkingReasonQuestionComponent],
  template: `
    <zt-action-page heading="The business stuff" [controlGroup]="form" (action)="next()">
      <mb-not-working-reason-question
        zt-automation-id="financial-crime-not-working-reason-radio-group"
        [controlGroup]="form"
      />
      <mb-confirmation-line zt-pre-action />
    </zt-action-page>
  `,
})
export class FinancialCrimeOccupationNotWorkingReasonPage extends FinancialCrimeBasePage {
  protected next(): void {
    const { occupationId: id } = this.form.value as { occupationId: NotWorkingReason };
    const section = FinancialCrimeProgressSection.BusinessStuff;
    // The reason takes the place of a job id and has no job name, hence the null description.
    // Pages that read occupationId back must test it with isWorking to tell a reason from a job.
    this.store.dispatch(
      FinancialCrimeActions.setFinancialCrimeOccupation({ payload: { description: null, id } }),
    );
    // Set before navigating, because the progress page picks its heading and its next page from
    // this step.
    this.store.dispatch(FinancialCrimeActions.setFinancialCrimeProgressStep({ payload: section }));
    void this.goToNextPageOrBackToReview(PageKey.FinancialCrimeProgressPage);
  }
}
