/*
 * Turns the step number held in the store into an entry of the steps list, and takes the heading,
 * button text, tracking event and next page from that entry. progressStep feeds section, and
 * section feeds the template, the effect and next, so a new step in the store changes them
 * together. The page reads the step but doesn't alter it.
 */
import { Component, computed, effect, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { FraudActions } from '../../../core/store/fraud.actions';
import { TrackingContentId } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { OnboardingProgressSection } from '../../../data/onboarding/onboarding-codes';
import { onboardingSelectors } from '../../../data/onboarding/onboarding.selectors';
import { injectLegalQuestions } from '../../../data/reference-data/load-legal-questions';
import { SectionStepsComponent } from '../../../design-system/display/section-steps/section-steps.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { onboardingProgressSteps } from './progress-sections';

/** How far a person has come, and the way into the next section. */
@Component({
  selector: 'page-onboarding-progress',
  imports: [ActionPageComponent, SectionStepsComponent],
  template: `
    <zt-action-page
      [heading]="section()?.heading"
      [actionText]="section()?.buttonText ?? null"
      (action)="next()"
    >
      <zt-section-steps [steps]="steps" [current]="progressStep()" />
      <p class="font-secondary">
        We'll auto-save your progress if you need to come back and finish later.
      </p>
    </zt-action-page>
  `,
  styles: `
    p {
      color: var(--zt-text-secondary);
    }
  `,
})
export class OnboardingProgressPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  /**
   * Obtained while the class is being constructed, where injection works; the function itself is
   * called later, from the loading step in next.
   */
  private readonly loadLegalQuestions = injectLegalQuestions();

  protected readonly steps = onboardingProgressSteps;
  protected readonly progressStep = this.store.selectSignal(
    onboardingSelectors.selectOnboardingProgressStep,
  );
  /**
   * The step is used as an index: 2 gives "You're halfway through!". The list has four entries, so
   * 4 is past the end and gives undefined; the heading is then undefined, the action text null,
   * and next returns at once.
   */
  protected readonly section = computed(() => this.steps.at(this.progressStep()));

  constructor() {
    const trackingService = inject(TrackingService);
    // Runs once at the start and again when section changes, so the event goes out on reaching a
    // section, not on pressing the button. The first two entries have no eventName and send
    // nothing.
    effect(() => {
      const eventName = this.section()?.eventName;
      if (eventName) {
        void trackingService.trackEvent(eventName, { contentId: TrackingContentId.Onboarding });
      }
    });
  }

  protected async next(): Promise<void> {
    const page = this.section()?.page;
    if (!page) {
      return;
    }
    // Dispatched before the navigation below, and at the first step alone; later sections don't
    // repeat it from here.
    if (this.progressStep() === OnboardingProgressSection.Start) {
      this.store.dispatch(FraudActions.initializeFraudDetection());
    }
    if (page !== PageKey.OnboardingLegalBitIntroPage) {
      await this.routingService.navigateForward(page);
      return;
    }
    // The legal intro opens from loadedAction, after its questions have been loaded. Going there
    // directly like the other pages would skip that load.
    await this.routingService.navigateToLoading({
      load: this.loadLegalQuestions,
      loadedAction: () => this.routingService.navigateForward(page),
    });
  }
}
