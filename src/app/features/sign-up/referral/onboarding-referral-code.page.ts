/*
 * Asks for a referral code with the shared component, filled from the answers kept so far, and
 * then leads on. keep runs for a code found valid: it stores the code, saves the progress and ends
 * in goOn. Skip goes to goOn directly, without storing or saving. The store, answers, origin,
 * routingService and saveProgress come from OnboardingBasePage.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { TealiumService } from '../../../device/tealium.service';
import {
  onboardingEvent,
  TealiumOnboardingPageName,
} from '../../../device/telemetry/onboarding-data-layer';
import { OnboardingProduct } from '../../../data/onboarding/onboarding-codes';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { OnboardingBasePage } from '../../../design-system/foundation/page/onboarding-base.page';
import { ReferralCodeComponent } from './referral-code.component';

/** The first question to somebody who has just made their login. */
@Component({
  selector: 'page-onboarding-referral-code',
  imports: [ReferralCodeComponent],
  template: `
    <mb-referral-code
      [storedCode]="answers().referralCode"
      (applied)="keep($event)"
      (skipped)="goOn($event)"
    />
  `,
})
export class OnboardingReferralCodePage extends OnboardingBasePage {
  private readonly tealiumService = inject(TealiumService);

  protected keep(code: string): void {
    // Comes before saveProgress, so the code has already been sent to the store when the progress
    // is saved.
    this.store.dispatch(OnboardingActions.setReferralCode({ payload: code }));
    this.saveProgress(PageKey.OnboardingReferralCodePage, this.origin);
    this.goOn(code);
  }

  protected goOn(code: string): void {
    // Read once for both uses below, so that the product tracked and the page opened agree:
    // DirectHomeLoan goes with the address page, EveryDayBanking with the progress page.
    const { isHomeloanApplicant } = this.answers();
    this.tealiumService.track(
      onboardingEvent(TealiumOnboardingPageName.ReferralCodePage, {
        edb_referral_code: code,
        edb_customer_type: isHomeloanApplicant
          ? OnboardingProduct.DirectHomeLoan
          : OnboardingProduct.EveryDayBanking,
      }),
    );
    void this.routingService.navigateForward(
      isHomeloanApplicant ? PageKey.OnboardingYourAddressPage : PageKey.OnboardingProgressPage,
    );
  }
}
