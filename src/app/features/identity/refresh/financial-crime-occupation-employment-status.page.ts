/*
 * Splits customers into those who work and those who do not, and sends each group to its own
 * follow-up question. The answer runs both ways: a stored occupation id is turned back into a
 * choice for the form, and a new choice is stored before the page moves on.
 */
import { Component } from '@angular/core';
import { EmploymentStatus } from '../../../core/model/question-options';
import { PageKey } from '../../../core/routing/page-key';
import { FinancialCrimeActions } from '../../../data/financial-crime/financial-crime.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { WorkStatusQuestionComponent } from '../../../design-system/inputs/questions/work-status-question.component';
import { isWorking } from '../../../design-system/inputs/questions/reviewed-answers';
import { ConfirmationLineComponent } from './confirmation-line.component';
import { FinancialCrimeBasePage } from './financial-crime-base-page';

@Component({
  selector: 'mb-page-financial-crime-occupation-employment-status',
  imports: [ActionPageComponent, ConfirmationLineComponent, WorkStatusQuestionComponent],
  template: `
    <zt-action-page heading="The business stuff" [controlGroup]="form" (action)="next()">
      <mb-work-status-question
        zt-automation-id="financial-crime-employment-status-radio-group"
        [controlGroup]="form"
      />
      <mb-confirmation-line zt-pre-action />
    </zt-action-page>
  `,
})
export class FinancialCrimeOccupationEmploymentStatusPage extends FinancialCrimeBasePage {
  protected override savedAnswer(): object {
    const { occupationId } = this.answers();
    // A choice that the next page has not completed yet stays.
    if (occupationId === null || this.form.dirty) {
      return {};
    }
    // The status is worked out from the occupation id. The reason for not working is stored in
    // that same field, so an id that fails isWorking still yields an answer, NotWorking, instead
    // of an empty form.
    return {
      employmentStatus: isWorking(occupationId)
        ? EmploymentStatus.Working
        : EmploymentStatus.NotWorking,
    };
  }

  protected next(): void {
    const { employmentStatus } = this.form.value as { employmentStatus: EmploymentStatus };
    this.store.dispatch(
      FinancialCrimeActions.setFinancialCrimeEmploymentStatus({ payload: employmentStatus }),
    );
    // The occupation id is set by the page that follows, so the status alone does not finish this
    // answer. Both branches therefore lead to a page that dispatches setFinancialCrimeOccupation.
    void this.goToNextPageOrBackToReview(
      employmentStatus === EmploymentStatus.Working
        ? PageKey.FinancialCrimeOccupationPage
        : PageKey.FinancialCrimeOccupationNotWorkingReasonPage,
      true,
    );
  }
}
