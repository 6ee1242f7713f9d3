/*
 * Asks for the tax file number or an exemption, with a way to read more and a way to put the
 * question off. Answering and skipping both end in send(), which reports the choice to analytics
 * and then patches the tax details, so either one moves the person on through the orchestrator.
 * Reading more opens a modal and leaves the form as it is.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { ModalService } from '../../../core/overlays/modal.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { OnboardingOrchestratorService } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.service';
import { processTaxInfo } from '../../../data/onboarding/account-creation.service';
import { CallOutTileComponent } from '../../../design-system/display/call-out-tile/call-out-tile.component';
import { aboutTaxDetails } from '../../../design-system/display/faq/about-tax-details';
import { FaqPage } from '../../../design-system/display/faq/faq.page';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { TaxNumberQuestionComponent } from '../../../design-system/inputs/questions/tax-number-question.component';

@Component({
  selector: 'page-onboarding-compliance-tax-details',
  imports: [ActionPageComponent, ButtonComponent, CallOutTileComponent, TaxNumberQuestionComponent],
  template: `
    <zt-action-page
      heading="Serious business stuff"
      hideBackButton
      [controlGroup]="form"
      (action)="next()"
    >
      <zt-call-out-tile
        theme="blue"
        image="lightBulb"
        title="Cheat sheet"
        description="Your tax file number is a unique number given by the Australian Tax Office. An exemption might be for you if you receive certain government benefits or allowances."
        buttonText="Learn more"
        (buttonClick)="explain()"
      />
      <mb-tax-number-question [controlGroup]="form" />
      <zt-button
        zt-post-action
        isSecondary
        zt-automation-id="add-it-later-button"
        (buttonClick)="skip()"
      >
        Skip for now
      </zt-button>
    </zt-action-page>
  `,
  styles: `
    mb-tax-number-question {
      display: block;
      margin-top: var(--zt-space-6);
    }
  `,
})
export class OnboardingComplianceTaxDetailsPage {
  private readonly modalService = inject(ModalService);
  private readonly orchestrator = inject(OnboardingOrchestratorService);
  private readonly trackingService = inject(TrackingService);

  protected readonly form = new FormGroup({});

  /**
   * Shown over the page instead of navigating to it, so whatever has been typed is still there
   * when the modal closes.
   */
  protected explain(): void {
    void this.modalService.show({
      modalComponent: FaqPage,
      data: aboutTaxDetails,
      options: { cssClass: 'full-height-modal', showBackdrop: true },
    });
  }

  protected next(): void {
    this.send('Next', this.form.value);
  }

  /**
   * Sends an empty answer instead of the form, so a number that was typed before skipping does not
   * go out.
   */
  protected skip(): void {
    this.send('Click Later', {});
  }

  /**
   * Takes its answer type from processTaxInfo, so a change to that function's parameter shows up
   * here at compile time.
   */
  private send(label: string, answer: Parameters<typeof processTaxInfo>[0]): void {
    // Only the label of the button is tracked; the number itself must stay out of analytics.
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.onboarding, 'TFN', label);
    // A skipped question goes through the same conversion and is patched as well. The type comes
    // after the spread, so it replaces any taxNumberType that processTaxInfo might return.
    void this.orchestrator.patchDataAndNavigate({
      taxDetails: { ...processTaxInfo(answer), taxNumberType: 'Tax File Number' },
    });
  }
}
