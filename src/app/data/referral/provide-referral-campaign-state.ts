import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { ReferralCampaignEffects } from './referral-campaign.effects';
import { referralCampaignSlice } from './referral-campaign.slice';

/** For customers who invite friends, and for the sign-up of those friends. */
export function provideReferralCampaignState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(referralCampaignSlice),
    provideEffects(ReferralCampaignEffects),
  ]);
}
