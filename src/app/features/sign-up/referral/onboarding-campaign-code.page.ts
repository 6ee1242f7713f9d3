/*
 * Wraps the shared referral code component and hands its result to the orchestrator service. An
 * applied code goes through keep, which puts it in the store and then calls send; a skipped one
 * goes to send directly. Both ways track and patch, and the store entry is the one difference.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TealiumService } from '../../../device/tealium.service';
import {
  onboardingEvent,
  TealiumOnboardingPageName,
} from '../../../device/telemetry/onboarding-data-layer';
import { OnboardingOrchestratorActions } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.actions';
import { OnboardingOrchestratorService } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.service';
import { OnboardingProduct } from '../../../data/onboarding/onboarding-codes';
import { ReferralCodeComponent } from './referral-code.component';

/** The same question, when the bank asks it and keeps the answer. */
@Component({
  selector: 'page-onboarding-campaign-code',
  imports: [ReferralCodeComponent],
  template: `
    <mb-referral-code (applied)="keep($event)" (skipped)="send($event)" />
  `,
})
export class OnboardingCampaignCodePage {
  private readonly store = inject(Store);
  private readonly onboardingOrchestratorService = inject(OnboardingOrchestratorService);
  private readonly tealiumService = inject(TealiumService);

  protected keep(campaignCode: string): void {
    this.store.dispatch(OnboardingOrchestratorActions.setCampaignCode({ campaignCode }));
    this.send(campaignCode);
  }

  /**
   * Gets the typed text on a skip too, which is empty if nothing was entered. Typing 'abc' and
   * pressing Skip therefore tracks and patches 'abc', though setCampaignCode isn't dispatched.
   */
  protected send(campaignCode: string): void {
    this.tealiumService.track(
      onboardingEvent(TealiumOnboardingPageName.ReferralCodePage, {
        edb_referral_code: campaignCode,
        edb_customer_type: OnboardingProduct.EveryDayBanking,
      }),
    );
    // One call saves the code and moves on; the next page isn't named here, and nothing waits for
    // the result.
    void this.onboardingOrchestratorService.patchDataAndNavigate({ campaignCode });
  }
}
