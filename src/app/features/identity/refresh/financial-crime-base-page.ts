import { Directive, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { selectFinancialCrimeCustomer } from '../../../data/financial-crime/financial-crime.slice';

/** A page with one question. The review opens it again, to change the answer. */
@Directive()
export abstract class FinancialCrimeBasePage implements ViewWillEnter {
  protected readonly store = inject(Store);
  protected readonly routingService = inject(RoutingService);

  protected readonly answers = this.store.selectSignal(selectFinancialCrimeCustomer);
  protected readonly form = new FormGroup({});

  ionViewWillEnter(): void {
    this.form.patchValue(this.savedAnswer());
  }

  /** By name of the form's controls. */
  protected savedAnswer(): object {
    return this.answers();
  }

  /** `isPartOfAnswer`: the next page belongs to the same answer, so the review waits for that one too. */
  protected async goToNextPageOrBackToReview(next: string, isPartOfAnswer = false): Promise<void> {
    const review = PageKey.FinancialCrimeIdentityReviewPage;
    const isEdit = this.routingService.getCurrentNavigationStateValue('origin') === review;
    if (isEdit && !isPartOfAnswer) {
      await this.routingService.navigateBackToPageInHistory(review);
    } else {
      const state = isEdit ? { origin: review } : undefined;
      await this.routingService.navigateForward(next, { routeOptions: { state } });
    }
  }
}
