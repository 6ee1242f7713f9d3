/*
 * Lets a working person choose an occupation and sends its id to the orchestrator, then reports
 * its description to analytics. The two steps run in that order, so an occupation counts as set
 * only once the patch has gone through.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { OnboardingOrchestratorService } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.service';
import type { Occupation } from '../../../data/reference-data/reference-data';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OccupationComponent } from '../../../design-system/inputs/occupation/occupation.component';

@Component({
  selector: 'mb-page-onboarding-compliance-occupation',
  imports: [ActionPageComponent, OccupationComponent],
  template: `
    <zt-action-page heading="Serious business stuff" [controlGroup]="form" (action)="next()">
      <zt-occupation [controlGroup]="form" />
    </zt-action-page>
  `,
})
export class OnboardingComplianceOccupationPage {
  private readonly orchestrator = inject(OnboardingOrchestratorService);
  private readonly trackingService = inject(TrackingService);

  protected readonly form = new FormGroup({});

  protected async next(): Promise<void> {
    // Taken from the form before the await, so the event describes the occupation that was sent
    // even if the form changes meanwhile.
    const { id, description } = (this.form.value as { occupation: Occupation }).occupation;
    // The id travels as text, for instance 12 as "12", in the field that the reasons for not
    // working use too.
    await this.orchestrator.patchDataAndNavigate({ occupationId: String(id) });
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.onboardingCompliance,
      'setEmploymentOccupation',
      description,
    );
  }
}
