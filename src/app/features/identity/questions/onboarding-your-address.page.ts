/*
 * Asks an onboarding customer for an address, in one of two forms chosen by `isHomeloanApplicant`.
 * The child component in the template is handed the page's `controlGroup`, and `submit()` reads
 * the answer back from it. The answer goes to the store first, then to analytics, and then the
 * page moves on and saves progress. The answers, the store and the navigation come from the base
 * page.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PageKey } from '../../../core/routing/page-key';
import { TealiumService } from '../../../device/tealium.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Address } from '../../../data/addresses/address';
import { AddressType } from '../../../data/addresses/addresses';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OnboardingBasePage } from '../../../design-system/foundation/page/onboarding-base.page';
import { AddressComponent } from '../../../design-system/inputs/address/address.component';
import {
  addressAnswer,
  AddressQuestionComponent,
} from '../../../design-system/inputs/questions/address-question.component';
import { personData } from '../about-you/about-you-event';
import { addressEvent } from '../about-you/address-event';

/** Of home-loan applicants the bank knows where they live. */
@Component({
  selector: 'page-onboarding-your-address',
  imports: [ActionPageComponent, AddressComponent, AddressQuestionComponent],
  template: `
    <zt-action-page
      heading="All about you"
      [actionText]="actionText(isHomeloanApplicant ? 'Next, your citizenship' : 'Next, your ID')"
      [controlGroup]="controlGroup"
      (action)="submit()"
    >
      @if (isHomeloanApplicant) {
        <zt-address
          id="mailingAddress"
          label="Mailing address"
          subLabel="We will send you a card for your account within 6 days."
          text="Mailing address"
          zt-automation-id="mb-onboarding-your-address__mailing-address"
          [config]="mailing"
          [controlGroup]="controlGroup"
        />
      } @else {
        <mb-address-question [controlGroup]="controlGroup" />
      }
    </zt-action-page>
  `,
})
export class OnboardingYourAddressPage extends OnboardingBasePage {
  private readonly tealiumService = inject(TealiumService);
  private readonly trackingService = inject(TrackingService);

  protected override readonly controlGroup = new FormGroup({});
  /**
   * Read once, when the page is created, so the template and submit() stay on the same branch even
   * if the answers change later. Base class fields are set before these, so answers() can be
   * called here.
   */
  protected readonly isHomeloanApplicant = this.answers().isHomeloanApplicant;
  protected readonly mailing = {
    addressType: AddressType.Primary,
    placeholder: 'mailing',
    showMessage: false,
  };

  protected async submit(): Promise<void> {
    // The key `mailingAddress` has to match the id of zt-address: the cast hides a mismatch from
    // the type checker. This form doesn't ask home-loan applicants where they live, so that
    // address comes from the earlier answers.
    const payload = this.isHomeloanApplicant
      ? {
          primaryAddress: (this.controlGroup.value as { mailingAddress: Address }).mailingAddress,
          residentialAddress: this.answers().residentialAddress,
          sameAddress: true,
        }
      : addressAnswer(this.controlGroup);
    this.store.dispatch(OnboardingActions.setAddresses({ payload }));
    // A missing address is tracked as an empty object, so addressEvent gets an object for both.
    this.tealiumService.track(
      addressEvent(
        payload.residentialAddress ?? {},
        payload.primaryAddress ?? {},
        // Others have told who they are on a page before.
        this.isHomeloanApplicant ? personData(this.answers()) : {},
      ),
    );
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.onboarding, 'Your address', 'Next');
    // Keep these two targets in step with the two button texts in the template, which announce
    // them.
    await this.goToNextPageOrBackToReview(
      this.isHomeloanApplicant ? PageKey.OnboardingCitizenshipPage : PageKey.OnboardingYourIdPage,
    );
    // Reached after the navigation has settled; if that promise rejects, this call is skipped.
    this.saveProgress(PageKey.OnboardingYourAddressPage, this.origin);
  }
}
