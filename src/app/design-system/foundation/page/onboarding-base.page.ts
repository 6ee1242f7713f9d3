import { inject, signal } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { onboardingSelectors } from '../../../data/onboarding/onboarding.selectors';

/** For the questions of a sign-up, which the review of a person's answers opens again to correct them. */
export abstract class OnboardingBasePage implements ViewWillEnter {
  protected readonly store = inject(Store);
  protected readonly routingService = inject(RoutingService);

  protected readonly answers = this.store.selectSignal(onboardingSelectors.selectOnboardingState);

  /** Its fields take over the answers of the same name each time the page is shown. */
  protected readonly controlGroup?: FormGroup;
  private readonly openedBy = signal<PageKey | null>(null);

  ionViewWillEnter(): void {
    this.openedBy.set(this.routingService.getCurrentNavigationStateValue<PageKey>('origin'));
    this.controlGroup?.patchValue(this.answers());
  }

  /** The page that opened this one to have an answer corrected. */
  protected get origin(): PageKey | null {
    return this.openedBy();
  }

  /** Of the button: `next` names the page that follows, unless it is the review. */
  protected actionText(next: string): string {
    return this.origin === PageKey.OnboardingIdentityReviewPage ? 'Next' : next;
  }

  protected async goToNextPageOrBackToReview(nextPage: PageKey): Promise<void> {
    if (this.origin === PageKey.OnboardingIdentityReviewPage) {
      await this.routingService.navigateBackToPageInHistory(PageKey.OnboardingIdentityReviewPage);
    } else {
      await this.routingService.navigateForward(nextPage);
    }
  }

  /** The next page belongs to the same answer, so the review waits for that one too. */
  protected async goToNextPartOfAnswer(page: PageKey): Promise<void> {
    const state = { origin: this.origin };
    await this.routingService.navigateForward(page, { routeOptions: { state } });
  }

  /** A person who leaves now will go on with the page, or with the one given in its place. */
  protected saveProgress(page: PageKey, override: PageKey | null = null): void {
    this.store.dispatch(OnboardingActions.setCurrentPage({ payload: override ?? page }));
  }
}
