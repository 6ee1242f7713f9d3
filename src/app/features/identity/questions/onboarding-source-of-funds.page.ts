import { Component } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PageKey } from '../../../core/routing/page-key';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OnboardingBasePage } from '../../../design-system/foundation/page/onboarding-base.page';
import { SourceOfFundsQuestionComponent } from '../../../design-system/inputs/questions/source-of-funds-question.component';

@Component({
  selector: 'page-source-of-funds',
  imports: [ActionPageComponent, SourceOfFundsQuestionComponent],
  template: `
    <zt-action-page
      heading="The legal bit"
      [actionText]="actionText('Next, account activity')"
      [controlGroup]="controlGroup"
      (action)="next()"
    >
      <mb-source-of-funds-question
        label="What is the source of funds for your new Spend, Save and Bills accounts?"
        [controlGroup]="controlGroup"
      />
    </zt-action-page>
  `,
})
export class OnboardingSourceOfFundsPage extends OnboardingBasePage {
  protected override readonly controlGroup = new FormGroup({});

  protected async next(): Promise<void> {
    const { sourceOfFunds: payload } = this.controlGroup.value as { sourceOfFunds: number[] };
    this.store.dispatch(OnboardingActions.setSourceOfFunds({ payload }));
    await this.goToNextPageOrBackToReview(PageKey.OnboardingExpectedAccountActivityPage);
    this.saveProgress(PageKey.OnboardingSourceOfFundsPage);
  }
}
