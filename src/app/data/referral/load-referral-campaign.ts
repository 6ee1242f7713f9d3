/*
 * Requests the referral campaign and, once an active one is in the store, the customer's code for
 * it if none is there yet. It must be called in an injection context, since it injects the store
 * and the actions.
 */
import { inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, take, takeUntil, withLatestFrom } from 'rxjs';
import { AuthActions } from '../../core/store/auth.actions';
import {
  selectActiveReferralCampaign,
  selectReferralCampaignCode,
} from './referral-campaign.selectors';
import { ReferralCampaignActions } from './referral-campaign.slice';

/** With the customer's own code, which the device keeps. */
export function loadReferralCampaign(): void {
  const store = inject(Store);
  store.dispatch(ReferralCampaignActions.getReferralCampaign());
  // `take(1)` ends the wait at the first active campaign, and a logout ends it earlier, so no code
  // is requested after the customer has left.
  store
    .select(selectActiveReferralCampaign)
    .pipe(
      filter((campaign) => !!campaign),
      take(1),
      withLatestFrom(store.select(selectReferralCampaignCode)),
      takeUntil(inject(Actions).pipe(ofType(AuthActions.logout))),
    )
    .subscribe(([campaign, code]) => {
      // A code already in the store saves the request.
      if (!code) {
        const payload = campaign.campaignId;
        store.dispatch(ReferralCampaignActions.getReferralCampaignCode({ payload }));
      }
    });
}
