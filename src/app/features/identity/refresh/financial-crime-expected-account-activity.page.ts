/*
 * Asks how much money is expected to move through the account and stores it. The base page
 * restores an earlier answer by control name, so the controls of the question must be named like
 * the stored fields.
 */
import { Component } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import type { AccountActivity } from '../../../data/accounts/own-accounts';
import { FinancialCrimeActions } from '../../../data/financial-crime/financial-crime.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AccountActivityQuestionComponent } from '../../../design-system/inputs/questions/account-activity-question.component';
import { FinancialCrimeBasePage } from './financial-crime-base-page';

@Component({
  selector: 'page-financial-crime-expected-account-activity',
  imports: [AccountActivityQuestionComponent, ActionPageComponent],
  template: `
    <zt-action-page heading="Your money" [controlGroup]="form" (action)="next()">
      <mb-account-activity-question
        moneyInLabel="How much goes into your account monthly?"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
})
export class FinancialCrimeExpectedAccountActivityPage extends FinancialCrimeBasePage {
  protected next(): void {
    const payload = this.form.value as AccountActivity;
    this.store.dispatch(FinancialCrimeActions.setFinancialCrimeAccountActivity({ payload }));
    // The review comes next either way: an edit goes back to the one in the history, a first pass
    // opens it as a new page.
    void this.goToNextPageOrBackToReview(PageKey.FinancialCrimeIdentityReviewPage);
  }
}
