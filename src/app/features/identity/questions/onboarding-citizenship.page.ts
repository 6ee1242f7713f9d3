import { Component } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PageKey } from '../../../core/routing/page-key';
import { OnboardingProgressSection } from '../../../data/onboarding/onboarding-codes';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OnboardingBasePage } from '../../../design-system/foundation/page/onboarding-base.page';
import { CitizenshipQuestionComponent } from '../../../design-system/inputs/questions/citizenship-question.component';

@Component({
  selector: 'page-onboarding-citizenship',
  imports: [ActionPageComponent, CitizenshipQuestionComponent],
  template: `
    <zt-action-page heading="All about you" [controlGroup]="controlGroup" (action)="submit()">
      <mb-citizenship-question [controlGroup]="controlGroup" />
    </zt-action-page>
  `,
})
export class OnboardingCitizenshipPage extends OnboardingBasePage {
  protected override readonly controlGroup = new FormGroup({});

  protected submit(): void {
    const { otherCitizenship } = this.controlGroup.value as { otherCitizenship: boolean };
    this.store.dispatch(OnboardingActions.setOtherCitizenship({ payload: otherCitizenship }));
    if (otherCitizenship) {
      void this.goToNextPartOfAnswer(PageKey.OnboardingCitizenshipCountriesPage);
    } else {
      const citizenship = [{ code: 'AUS', name: 'Australia' }];
      const section = OnboardingProgressSection.AboutYou;
      this.store.dispatch(OnboardingActions.setCitizenship({ payload: citizenship }));
      this.store.dispatch(OnboardingActions.setProgressStep({ payload: section }));
      void this.goToNextPageOrBackToReview(PageKey.OnboardingProgressPage);
    }
    this.saveProgress(PageKey.OnboardingCitizenshipPage);
  }
}
