import { Component, inject, input, OnInit, signal } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { getIdentityTypeLabel } from '../../../data/identity-documents/identity-check';
import { IdentityDetail, IdentityType } from '../../../data/identity-documents/identity-document';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { onboardingSelectors } from '../../../data/onboarding/onboarding.selectors';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { DocumentComponent } from './document.component';
import { documentForm, documentOf } from './document-form';
import { returnToReview } from './document-pages';

/** The page of a document that a person has chosen, or has to correct, after a check that failed. */
@Component({
  selector: 'mb-single-document',
  imports: [ActionPageComponent, DocumentComponent],
  template: `
    @if (form(); as form) {
      <zt-action-page stickyAction [heading]="heading()" [controlGroup]="form" (action)="next()">
        <mb-document [type]="type()" [controlGroup]="form" [customerName]="answers()" />
      </zt-action-page>
    }
  `,
})
export class SingleDocumentComponent implements OnInit {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);

  readonly type = input.required<IdentityType>();

  protected readonly answers = this.store.selectSignal(onboardingSelectors.selectOnboardingState);
  protected readonly form = signal<FormGroup | null>(null);

  protected heading(): string {
    return getIdentityTypeLabel(this.type(), { plain: true });
  }

  ngOnInit(): void {
    const { identityDetail, identityType } = this.answers();
    this.form.set(documentForm(identityType === this.type() ? identityDetail : null));
  }

  protected async next(): Promise<void> {
    const identityType = this.type();
    const typed = this.form()!.value as IdentityDetail;
    const identityDetail = documentOf(identityType, typed, this.answers());
    this.store.dispatch(
      OnboardingActions.setYourIdData({ payload: { identityDetail, identityType } }),
    );
    await returnToReview(this.routingService);
    this.store.dispatch(
      OnboardingActions.setCurrentPage({ payload: PageKey.OnboardingIdentityReviewPage }),
    );
  }
}
