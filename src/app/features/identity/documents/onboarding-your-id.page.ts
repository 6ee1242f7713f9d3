/*
 * Collects the main identity document and decides where the customer goes from there. On entry the
 * stored answers and the navigation state fill the signals, from which the button text and the
 * route are computed. `next()` stores the answer first and then takes one of three ways: to the
 * second ID with the review to follow, straight back to the review after a failed check, or on
 * through the base class. The child component fills `form` and keeps `type` in step through a
 * two-way binding.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PageKey } from '../../../core/routing/page-key';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { identityTypeOption } from '../../../data/identity-documents/identity-check';
import { IdentityType } from '../../../data/identity-documents/identity-document';
import { offeredDocuments } from '../../../data/onboarding/identity-check-outcome';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OnboardingBasePage } from '../../../design-system/foundation/page/onboarding-base.page';
import { DocumentChoiceComponent, TypedDocument } from './document-choice.component';
import { documentOf } from './document-form';
import { DocumentAnswer, documentLabels, returnToReview } from './document-pages';

/** The document by which the bank makes sure who a person is. */
@Component({
  selector: 'page-onboarding-your-id',
  imports: [ActionPageComponent, DocumentChoiceComponent],
  template: `
    <zt-action-page
      heading="All about you"
      stickyAction
      [actionText]="buttonText()"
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
export class OnboardingYourIdPage extends OnboardingBasePage {
  private readonly trackingService = inject(TrackingService);

  protected readonly form = new FormGroup({});
  protected readonly typed = signal<TypedDocument | null>(null);
  protected readonly type = signal<IdentityType | null>(null);

  protected readonly options = computed(() =>
    offeredDocuments(this.answers()).map(identityTypeOption),
  );
  /**
   * True for anyone under age and for a Medicare card, unless another type has passed before.
   * Medicare with valid types [DriverLicence] needs no second, but with [Medicare] it does, since
   * the same type does not count twice.
   */
  protected readonly needsSecond = computed(() => {
    const { isUnderAge, validIdTypes } = this.answers();
    const provesLess = isUnderAge || this.type() === IdentityType.Medicare;
    // An earlier check may have found the other one true.
    return provesLess && !validIdTypes.some((type) => type !== this.type());
  });

  /** A check has failed because of this document. */
  private readonly hasFailed = signal(false);
  private readonly returnsToReview = computed(
    () => this.hasFailed() || this.origin === PageKey.OnboardingIdentityReviewPage,
  );
  /**
   * On the way back to the review, a second document already given is enough, unless the check has
   * failed. In a first pass it is asked for whenever it is needed.
   */
  private readonly opensSecond = computed(
    () => this.needsSecond() && (!this.returnsToReview() || this.hasFailed() || !this.hasSecond()),
  );
  protected readonly buttonText = computed(() => {
    if (this.opensSecond()) {
      return 'Next, your second ID';
    }
    return this.returnsToReview() ? 'Next' : 'Next, your citizenship';
  });

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    // Read on every entry, since Ionic can keep the page alive and the flag belongs to a single
    // navigation.
    this.hasFailed.set(
      this.routingService.getCurrentNavigationStateValue('customerIdValidationFailed', false),
    );
    const { identityDetail, identityType } = this.answers();
    const isOpen = this.options().some(({ value }) => value === identityType);
    // A stored type that is no longer offered gives way to the first option, or to null when there
    // is none. `typed` keeps the stored type, so its details do not appear under another one.
    const type = isOpen ? identityType : (this.options()[0]?.value ?? null);
    this.typed.set({ type: identityType, detail: identityDetail });
    this.type.set(type);
    // Brings a select that already exists in line with the type; before its control has joined the
    // form, `patchValue` simply skips it.
    this.form.patchValue({ type });
  }

  protected async next(): Promise<void> {
    const { type, document } = this.form.value as DocumentAnswer;
    // Turns form values into stored ones, such as adding the country to a passport or composing
    // the name on a Medicare card.
    const identityDetail = documentOf(type, document, this.answers());
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.onboarding,
      'Your ID',
      documentLabels[type],
    );
    this.store.dispatch(
      OnboardingActions.setYourIdData({ payload: { identityDetail, identityType: type } }),
    );
    // Progress is not saved on this way, as the method ends before `saveProgress`.
    if (this.returnsToReview() && this.opensSecond()) {
      // It leads on to the review as well.
      await this.routingService.navigateForward(PageKey.OnboardingYourSecondIdPage, {
        routeOptions: { state: { customerIdValidationFailed: true } },
      });
      return;
    }
    // After a failed check, this point is reached only if no second document is needed, so a
    // rejected one can be dropped. That has to happen before the review opens.
    if (this.hasFailed()) {
      this.leaveOutWrongSecond();
      await returnToReview(this.routingService);
    } else {
      await this.goToNextPageOrBackToReview(
        this.needsSecond() ? PageKey.OnboardingYourSecondIdPage : PageKey.OnboardingCitizenshipPage,
      );
    }
    this.saveProgress(PageKey.OnboardingYourIdPage, this.origin);
  }

  /** What the check did not find must not be sent again, beside the document that takes its place. */
  private leaveOutWrongSecond(): void {
    // Only the details become null and the type stays: a rejected passport remains the second type
    // but counts as not given. A second document that was not rejected is left alone.
    const { invalidIdTypes, secondIdentityType } = this.answers();
    if (invalidIdTypes.includes(secondIdentityType)) {
      this.store.dispatch(
        OnboardingActions.setYourSecondIdData({
          payload: { secondIdentityDetail: null, secondIdentityType },
        }),
      );
    }
  }

  /**
   * A stored second document of the type now chosen as the first does not count, because the two
   * have to differ.
   */
  private hasSecond(): boolean {
    const { secondIdentityDetail, secondIdentityType } = this.answers();
    return !!secondIdentityDetail && secondIdentityType !== this.type();
  }
}
