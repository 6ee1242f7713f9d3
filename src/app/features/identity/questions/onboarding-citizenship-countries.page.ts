import { Component } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { Country } from '../../../core/content/country-table';
import { PageKey } from '../../../core/routing/page-key';
import { OnboardingProgressSection } from '../../../data/onboarding/onboarding-codes';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OnboardingBasePage } from '../../../design-system/foundation/page/onboarding-base.page';
import { CountryMultiSelectComponent } from '../../../design-system/inputs/countries/country-multi-select.component';

@Component({
  selector: 'page-onboarding-citizenship-countries',
  imports: [ActionPageComponent, CountryMultiSelectComponent],
  template: `
    <zt-action-page
      heading="All about you"
      [actionText]="actionText('Next section')"
      [controlGroup]="controlGroup"
      (action)="submit()"
    >
      <zt-country-multi-select
        id="citizenship"
        label="I am a citizen of..."
        [minLength]="1"
        [controlGroup]="controlGroup"
      />
    </zt-action-page>
  `,
})
export class OnboardingCitizenshipCountriesPage extends OnboardingBasePage {
  protected override readonly controlGroup = new FormGroup({});

  protected submit(): void {
    const { citizenship } = this.controlGroup.value as { citizenship: Country[] };
    const section = OnboardingProgressSection.AboutYou;
    this.store.dispatch(OnboardingActions.setCitizenship({ payload: citizenship }));
    this.store.dispatch(OnboardingActions.setProgressStep({ payload: section }));
    void this.goToNextPageOrBackToReview(PageKey.OnboardingProgressPage);
  }
}
