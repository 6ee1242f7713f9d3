/*
 * Asks where the money in the customer's accounts comes from, as a list of numeric ids taken from
 * the form shared with the question component. The answer is dispatched to the store before the
 * base page chooses between the account activity page and the review.
 */
import { Component } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { FinancialCrimeActions } from '../../../data/financial-crime/financial-crime.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { SourceOfFundsQuestionComponent } from '../../../design-system/inputs/questions/source-of-funds-question.component';
import { FinancialCrimeBasePage } from './financial-crime-base-page';

@Component({
  selector: 'page-financial-crime-source-of-funds',
  imports: [ActionPageComponent, SourceOfFundsQuestionComponent],
  template: `
    <zt-action-page heading="Your money" [controlGroup]="form" (action)="next()">
      <mb-source-of-funds-question
        label="What is the source of funds for your Moravel accounts?"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
})
export class FinancialCrimeSourceOfFundsPage extends FinancialCrimeBasePage {
  protected next(): void {
    const { sourceOfFunds: payload } = this.form.value as { sourceOfFunds: number[] };
    // The payload is the bare array of ids, not the form's value object, which is why the field is
    // renamed on the line above.
    this.store.dispatch(FinancialCrimeActions.setFinancialCrimeSourceOfFunds({ payload }));
    void this.goToNextPageOrBackToReview(PageKey.FinancialCrimeExpectedAccountActivityPage);
  }
}
