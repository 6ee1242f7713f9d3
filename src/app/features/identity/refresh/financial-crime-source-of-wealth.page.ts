/*
 * Asks for the customer's sources of wealth, grouped by country. Saved answers are completed with
 * display texts from the reference data before they go into the form, and the submitted entries
 * are stored as the form holds them. The way on depends on the accounts in the store that still
 * need an explanation.
 */
import { Component } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { FinancialCrimeActions } from '../../../data/financial-crime/financial-crime.actions';
import { selectSourceOfWealthOptions } from '../../../data/reference-data/answer-options';
import type { SourceOfWealthEntry } from '../../../data/reference-data/reference-data';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { SourceOfWealthQuestionComponent } from '../../../design-system/inputs/questions/source-of-wealth-question.component';
import { FinancialCrimeBasePage } from './financial-crime-base-page';

@Component({
  selector: 'mb-page-financial-crime-source-of-wealth',
  imports: [ActionPageComponent, SourceOfWealthQuestionComponent],
  template: `
    <zt-action-page heading="Your money" [controlGroup]="form" (action)="next()">
      <mb-source-of-wealth-question [controlGroup]="form" />
    </zt-action-page>
  `,
})
export class FinancialCrimeSourceOfWealthPage extends FinancialCrimeBasePage {
  private readonly options = this.store.selectSignal(selectSourceOfWealthOptions);
  private readonly unexplained = this.store.selectSignal(
    accountsFeature.selectAccountsMissingEaaSof,
  );

  /** What comes from the bank's record has no texts. */
  protected override savedAnswer(): object {
    // The comparison is strict, so the string '3' does not match an option with the number 3. An
    // id without a matching option gets an empty text and keeps its place in the list.
    const textOf = (id: string | number) =>
      this.options().find(({ value }) => value === id)?.text ?? '';
    // New objects are built instead of adding texts to the stored ones, since state in the store
    // must not be changed in place. Country, order and ids are kept; an empty list stays empty.
    return {
      sourceOfWealth: this.answers().sourceOfWealth.map(({ country, sources }) => ({
        country,
        sources: sources.map(({ value }) => ({ text: textOf(value), value })),
      })),
    };
  }

  protected next(): void {
    const { sourceOfWealth: payload } = this.form.value as {
      sourceOfWealth: SourceOfWealthEntry[];
    };
    this.store.dispatch(FinancialCrimeActions.setFinancialCrimeSourceOfWealth({ payload }));
    // With one or more such accounts the introduction to the account questions comes next; with
    // none, those questions are skipped and the review follows.
    void this.goToNextPageOrBackToReview(
      this.unexplained().length
        ? PageKey.FinancialCrimeAccountsIntroPage
        : PageKey.FinancialCrimeIdentityReviewPage,
    );
  }
}
