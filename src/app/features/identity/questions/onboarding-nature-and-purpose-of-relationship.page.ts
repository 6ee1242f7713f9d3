import { Component } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PageKey } from '../../../core/routing/page-key';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OnboardingBasePage } from '../../../design-system/foundation/page/onboarding-base.page';
import { AccountUseQuestionComponent } from '../../../design-system/inputs/questions/account-use-question.component';

@Component({
  selector: 'page-primary-use-of-account',
  imports: [AccountUseQuestionComponent, ActionPageComponent],
  template: `
    <zt-action-page
      heading="The legal bit"
      [actionText]="actionText('Next, source of wealth')"
      [controlGroup]="controlGroup"
      (action)="next()"
    >
      <mb-account-use-question [controlGroup]="controlGroup" />
    </zt-action-page>
  `,
})
export class OnboardingNatureAndPurposeOfRelationshipPage extends OnboardingBasePage {
  protected override readonly controlGroup = new FormGroup({});

  protected next(): void {
    const { natureAndPurposeOfRelationship: payload } = this.controlGroup.value as {
      natureAndPurposeOfRelationship: number[];
    };
    this.store.dispatch(OnboardingActions.setNatureAndPurposeOfRelationship({ payload }));
    void this.goToNextPageOrBackToReview(PageKey.OnboardingSourceOfWealthPage);
  }
}
