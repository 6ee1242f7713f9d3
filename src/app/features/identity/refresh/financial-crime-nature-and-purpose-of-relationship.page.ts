/*
 * Asks what the customer uses the accounts for and puts the chosen ids in the store. The question
 * component and the page frame work on one form inherited from the base page, so the answer is
 * read from that form when the page's action fires. The store is updated first, then the base page
 * decides between the source of wealth page and the review.
 */
import { Component } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { FinancialCrimeActions } from '../../../data/financial-crime/financial-crime.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AccountUseQuestionComponent } from '../../../design-system/inputs/questions/account-use-question.component';
import { FinancialCrimeBasePage } from './financial-crime-base-page';

@Component({
  selector: 'page-financial-crime-nature-and-purpose-of-relationship',
  imports: [AccountUseQuestionComponent, ActionPageComponent],
  template: `
    <zt-action-page heading="Your money" [controlGroup]="form" (action)="next()">
      <mb-account-use-question [controlGroup]="form" />
    </zt-action-page>
  `,
})
export class FinancialCrimeNatureAndPurposeOfRelationshipPage extends FinancialCrimeBasePage {
  protected next(): void {
    const { natureAndPurposeOfRelationship: payload } = this.form.value as {
      natureAndPurposeOfRelationship: number[];
    };
    this.store.dispatch(
      FinancialCrimeActions.setFinancialCrimeNatureAndPurposeOfRelationship({ payload }),
    );
    void this.goToNextPageOrBackToReview(PageKey.FinancialCrimeSourceOfWealthPage);
  }
}
