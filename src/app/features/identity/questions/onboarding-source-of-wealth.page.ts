import { Component } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PageKey } from '../../../core/routing/page-key';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import type { SourceOfWealthEntry } from '../../../data/reference-data/reference-data';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OnboardingBasePage } from '../../../design-system/foundation/page/onboarding-base.page';
import { SourceOfWealthQuestionComponent } from '../../../design-system/inputs/questions/source-of-wealth-question.component';

@Component({
  selector: 'mb-page-onboarding-source-of-wealth',
  imports: [ActionPageComponent, SourceOfWealthQuestionComponent],
  template: `
    <zt-action-page heading="The legal bit" [controlGroup]="controlGroup" (action)="submit()">
      <mb-source-of-wealth-question [controlGroup]="controlGroup" />
    </zt-action-page>
  `,
})
export class OnboardingSourceOfWealthPage extends OnboardingBasePage {
  protected override readonly controlGroup = new FormGroup({});

  protected submit(): void {
    const { sourceOfWealth: payload } = this.controlGroup.value as {
      sourceOfWealth: SourceOfWealthEntry[];
    };
    this.store.dispatch(OnboardingActions.setSourceOfWealth({ payload }));
    void this.goToNextPageOrBackToReview(PageKey.OnboardingSpendSaveIntroPage);
    this.saveProgress(PageKey.OnboardingSourceOfWealthPage);
  }
}
