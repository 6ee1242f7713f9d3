import { Component, computed, inject, signal } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PageKey } from '../../../core/routing/page-key';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import { ClientStorageKey } from '../../../core/storage/client-storage-key';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { identityTypeOption } from '../../../data/identity-documents/identity-check';
import type { IdentityType } from '../../../data/identity-documents/identity-document';
import { offeredDocuments } from '../../../data/onboarding/identity-check-outcome';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OnboardingBasePage } from '../../../design-system/foundation/page/onboarding-base.page';
import { DocumentChoiceComponent, TypedDocument } from './document-choice.component';
import { documentOf } from './document-form';
import { DocumentAnswer, documentLabels, returnToReview } from './document-pages';

const failedPage = clientStorageSelectors.selectGetUnsecureClientStorageByKey('onboardingFailed');

/** For people under 18, and for those whose first document does not prove enough. */
@Component({
  selector: 'page-onboarding-your-second-id',
  imports: [ActionPageComponent, DocumentChoiceComponent],
  template: `
    <zt-action-page
      heading="All about you"
      stickyAction
      [actionText]="wasAskedFor() ? 'Next' : actionText('Next, your citizenship')"
      [controlGroup]="form"
      (action)="next()"
    >
      <p zt-intro-text>Your ID lets us verify your identity</p>
      <mb-document-choice
        [controlGroup]="form"
        [options]="options()"
        [customerName]="answers()"
        [typed]="typed()"
        [(type)]="type"
      />
    </zt-action-page>
  `,
})
export class OnboardingYourSecondIdPage extends OnboardingBasePage {
  private readonly trackingService = inject(TrackingService);

  /** Set when a check has asked for this page and the person left the app here. */
  private readonly failedPage = this.store.selectSignal(failedPage);

  protected readonly form = new FormGroup({});
  protected readonly typed = signal<TypedDocument | null>(null);
  protected readonly type = signal<IdentityType | null>(null);

  protected readonly options = computed(() =>
    offeredDocuments(this.answers())
      .filter((type) => type !== this.answers().identityType)
      .map(identityTypeOption),
  );

  protected readonly wasAskedFor = signal(false);

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    this.wasAskedFor.set(
      this.failedPage() === PageKey.OnboardingYourSecondIdPage ||
        this.routingService.getCurrentNavigationStateValue('customerIdValidationFailed', false),
    );
    const { secondIdentityDetail: detail, secondIdentityType } = this.answers();
    const isOpen = detail && this.options().some(({ value }) => value === secondIdentityType);
    const type = isOpen ? secondIdentityType : (this.options()[0]?.value ?? null);
    this.typed.set({ type: secondIdentityType, detail });
    this.type.set(type);
    this.form.patchValue({ type });
  }

  protected async next(): Promise<void> {
    const { type, document } = this.form.value as DocumentAnswer;
    const secondIdentityDetail = documentOf(type, document, this.answers());
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.onboarding,
      'Your Second ID',
      documentLabels[type],
    );
    this.store.dispatch(
      OnboardingActions.setYourSecondIdData({
        payload: { secondIdentityDetail, secondIdentityType: type },
      }),
    );
    if (this.failedPage() === PageKey.OnboardingYourSecondIdPage) {
      this.store.dispatch(
        ClientStorageActions.deleteClientStorageItems({
          payload: [ClientStorageKey.onboardingFailed],
        }),
      );
    }
    if (this.wasAskedFor()) {
      await returnToReview(this.routingService);
      this.saveProgress(PageKey.OnboardingIdentityReviewPage);
    } else {
      await this.goToNextPageOrBackToReview(PageKey.OnboardingCitizenshipPage);
      this.saveProgress(PageKey.OnboardingYourSecondIdPage, this.origin);
    }
  }
}
