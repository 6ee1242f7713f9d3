import { Component } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PageKey } from '../../../core/routing/page-key';
import type { AccountActivity } from '../../../data/accounts/own-accounts';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OnboardingBasePage } from '../../../design-system/foundation/page/onboarding-base.page';
import { AccountActivityQuestionComponent } from '../../../design-system/inputs/questions/account-activity-question.component';

@Component({
  selector: 'page-onboarding-expected-account-activity',
  imports: [AccountActivityQuestionComponent, ActionPageComponent],
  template: `
    <zt-action-page heading="The legal bit" [controlGroup]="controlGroup" (action)="next()">
      <mb-account-activity-question [controlGroup]="controlGroup" />
    </zt-action-page>
  `,
})
export class OnboardingExpectedAccountActivityPage extends OnboardingBasePage {
  protected override readonly controlGroup = new FormGroup({});

  protected async next(): Promise<void> {
    const payload = this.controlGroup.value as AccountActivity;
    this.store.dispatch(OnboardingActions.setAccountActivity({ payload }));
    await this.goToNextPageOrBackToReview(PageKey.OnboardingIdentityReviewPage);
    this.saveProgress(PageKey.OnboardingExpectedAccountActivityPage);
  }
}
