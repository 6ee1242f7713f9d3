/*
 * Decides whether a route may open by waiting until the store holds both a campaign and a code, or
 * shows that one is missing. Errors from an earlier load trigger a fresh one first. The first
 * conclusive state settles the answer, and a refusal also sends the customer to the root.
 */
import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { Store } from '@ngrx/store';
import { filter, map, take, timeout } from 'rxjs';
import { RoutingService } from '../../../core/routing/routing.service';
import { loadReferralCampaign } from '../../../data/referral/load-referral-campaign';
import {
  selectActiveReferralCampaign,
  selectReferralCampaignCode,
} from '../../../data/referral/referral-campaign.selectors';
import { referralCampaignSlice } from '../../../data/referral/referral-campaign.slice';

/** Without a campaign, or a code to share, there is nothing to show. */
export const referralCampaignGuard: CanActivateFn = () => {
  const store = inject(Store);
  const routingService = inject(RoutingService);
  const campaign = store.selectSignal(selectActiveReferralCampaign);
  const code = store.selectSignal(selectReferralCampaignCode);
  const { referralCampaignError, referralCampaignCodeError } = store.selectSignal(
    referralCampaignSlice.selectReferralCampaignState,
  )();
  // The errors are judged again below, so the reload has to clear them before the router
  // subscribes; a leftover error would count as missing at once.
  if (referralCampaignError || referralCampaignCodeError) {
    loadReferralCampaign(); // what failed at the log-in may work now
  }
  // A loaded campaign with neither a code nor an error is not ready and not missing, so the guard
  // waits; after 10 seconds without a verdict the answer is false.
  return store.select(referralCampaignSlice.selectReferralCampaignState).pipe(
    map((state) => ({
      isReady: !!campaign() && !!code(),
      isMissing:
        !!state.referralCampaignError ||
        !!state.referralCampaignCodeError ||
        (state.referralCampaignLoaded && !campaign()),
    })),
    filter(({ isMissing, isReady }) => isReady || isMissing),
    map(({ isReady }) => isReady),
    take(1),
    timeout({ first: 10_000, with: () => [false] }),
    map((isReady) => {
      if (!isReady) {
        void routingService.navigateToRoot();
      }
      return isReady;
    }),
  );
};
