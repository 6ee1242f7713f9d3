/*
 * Shows how far the customer has come through three sections and opens the next one. The progress
 * step in the store is the shared state: it selects the entry whose heading is shown and whose
 * page the button leads to. Before the first section the button goes through a loading screen that
 * fetches what later pages need; after that it navigates directly.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { selectFinancialCrimeProgressStep } from '../../../data/financial-crime/financial-crime.slice';
import { injectLegalQuestions } from '../../../data/reference-data/load-legal-questions';
import { OccupationActions } from '../../../data/reference-data/occupation.slice';
import { SectionStepsComponent } from '../../../design-system/display/section-steps/section-steps.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';

/** Between the sections: what is done, and what comes next. */
@Component({
  selector: 'page-financial-crime-progress',
  imports: [ActionPageComponent, SectionStepsComponent],
  template: `
    <zt-action-page
      [heading]="step()?.heading"
      [actionText]="step() ? 'Next' : null"
      (action)="onNext()"
    >
      <zt-section-steps [steps]="steps" [current]="progressStep()" />
    </zt-action-page>
  `,
})
export class FinancialCrimeProgressPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly loadLegalQuestions = injectLegalQuestions();
  private readonly successOf = injectSuccess();

  protected readonly progressStep = this.store.selectSignal(selectFinancialCrimeProgressStep);
  /**
   * The position in this array is the progress step, so the order must stay in line with the step
   * values that the section pages dispatch.
   */
  protected readonly steps = [
    {
      heading: "We'll update your details in 3 sections",
      text: 'All about you',
      subText: 'Your name, address etc',
      icon: 'id-card',
      page: PageKey.FinancialCrimeAboutYouPage,
    },
    {
      heading: 'Nice! One section down',
      text: 'The business stuff',
      subText: 'Tax declaration and your job',
      icon: 'cash',
      page: PageKey.FinancialCrimeOccupationEmploymentStatusPage,
    },
    {
      heading: 'Just one last section!',
      text: 'Your money',
      subText: 'Questions to help us get to know you and how you use your accounts',
      icon: 'shield-check',
      page: PageKey.FinancialCrimeNatureAndPurposeOfRelationshipPage,
    },
  ];
  /**
   * Step 0 gives the first entry and step 2 the last. Step 3 is past the end and gives undefined,
   * which leaves the page without a heading and sets the action text to null.
   */
  protected readonly step = computed(() => this.steps.at(this.progressStep()));

  protected onNext(): void {
    // The assertion relies on the template, which passes an action text just when there is a step.
    const page = this.step()!.page;
    if (this.progressStep() > 0) {
      void this.routingService.navigateForward(page);
      return;
    }
    void this.routingService.navigateToLoading({
      load: () => this.getRequiredData(),
      loadedAction: () => this.routingService.navigateForward(page),
    });
  }

  /** The lists of answers, and the accounts to ask about. */
  private async getRequiredData(): Promise<void> {
    // Dispatched without waiting, so loading can finish before the occupations are there. The
    // occupation page copes with this by filling its form again when they arrive.
    this.store.dispatch(OccupationActions.getOccupations());
    // Both requests run at the same time, and a failure of either one rejects the whole load. The
    // source of wealth page later reads the accounts to choose where to go next.
    await Promise.all([
      this.loadLegalQuestions(),
      this.successOf(
        AccountsActions.getAccountsMissingEaaSof(),
        AccountsActions.getAccountsMissingEaaSofSuccess,
        AccountsActions.getAccountsMissingEaaSofError,
      ),
    ]);
  }
}
