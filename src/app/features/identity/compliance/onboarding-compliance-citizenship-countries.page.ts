/*
 * Lets a person pick the countries they are citizens of, starting from those the bank already
 * knows, and sends the choice on together with the known ones. The known codes come from the store
 * once, when the page is created, and feed both the preselection and the entries that cannot be
 * removed. Nothing here loads them, so they must be in the store beforehand; otherwise Australia
 * is the starting choice.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { Country, CountryTable } from '../../../core/content/country-table';
import { RoutingService } from '../../../core/routing/routing.service';
import { OnboardingOrchestratorService } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.service';
import { onboardingOrchestratorSelectors } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { CountryMultiSelectComponent } from '../../../design-system/inputs/countries/country-multi-select.component';

@Component({
  selector: 'page-onboarding-compliance-citizenship-countries',
  imports: [ActionPageComponent, CountryMultiSelectComponent],
  template: `
    <zt-action-page
      heading="All about you"
      [hideBackButton]="!showBackButton"
      [controlGroup]="form"
      (action)="next()"
    >
      <zt-country-multi-select
        id="citizenship"
        label="I am a citizen of..."
        [minLength]="1"
        [defaultValue]="known.length ? known : [australia]"
        [preFilledNotEditableCodes]="knownCodes"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
})
export class OnboardingComplianceCitizenshipCountriesPage {
  private readonly orchestrator = inject(OnboardingOrchestratorService);

  /** Only whoever said "Yes" on the page before has one to return to. */
  protected readonly showBackButton = inject(RoutingService).getCurrentNavigationStateValue(
    'showBackButton',
    false,
  );
  /** The bank has seen the papers: these stay. */
  protected readonly knownCodes =
    inject(Store).selectSignal(onboardingOrchestratorSelectors.selectPreFilledCountries)() ?? [];
  /**
   * Needs knownCodes, so it must stay below it: fields are initialised in order. The result
   * follows the order of the table, and a code that the table lacks drops out.
   */
  protected readonly known = CountryTable.filter(({ code }) => this.knownCodes.includes(code));
  protected readonly australia = { code: 'AUS', name: 'Australia' };
  /**
   * Starts empty; the select adds its control under its id, "citizenship", which is the key that
   * next() reads.
   */
  protected readonly form = new FormGroup({});

  protected next(): void {
    const { citizenship } = this.form.value as { citizenship: Country[] };
    const codesOf = (countries: Country[]) => countries.map(({ code }) => code);
    // With NZL known and AUS added, countries holds both codes and prefilledCountries only NZL.
    void this.orchestrator.patchDataAndNavigate({
      countriesOfCitizenship: {
        countries: codesOf(citizenship),
        prefilledCountries: codesOf(this.known),
      },
    });
  }
}
