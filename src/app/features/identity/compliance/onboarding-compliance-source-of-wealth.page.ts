/*
 * Asks for the sources of a person's wealth, country by country, and turns the answers into the
 * codes and ids that the orchestrator sends. The sources on offer are loaded by the guard of the
 * route before this page opens.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { OnboardingOrchestratorService } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.service';
import type { SourceOfWealthEntry } from '../../../data/reference-data/reference-data';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { SourceOfWealthQuestionComponent } from '../../../design-system/inputs/questions/source-of-wealth-question.component';

@Component({
  selector: 'mb-page-onboarding-compliance-source-of-wealth',
  imports: [ActionPageComponent, SourceOfWealthQuestionComponent],
  template: `
    <zt-action-page heading="The legal bit" hideBackButton [controlGroup]="form" (action)="next()">
      <mb-source-of-wealth-question [controlGroup]="form" />
    </zt-action-page>
  `,
})
export class OnboardingComplianceSourceOfWealthPage {
  private readonly orchestrator = inject(OnboardingOrchestratorService);

  protected readonly form = new FormGroup({});

  protected next(): void {
    const { sourceOfWealth } = this.form.value as { sourceOfWealth: SourceOfWealthEntry[] };
    // Keeps one entry per country and drops everything but code and ids: NZL with the sources 1
    // and 4 becomes jurisdictionCode "NZL" with sourceOfWealthIds [1, 4]. A country without
    // sources stays in, with an empty list.
    void this.orchestrator.patchDataAndNavigate({
      jurisdictionSourceOfWealth: sourceOfWealth.map(({ country, sources }) => ({
        jurisdictionCode: country.code,
        sourceOfWealthIds: sources.map(({ value }) => value),
      })),
    });
  }
}
