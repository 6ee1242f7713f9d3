/*
 * Wraps the bank's campaign endpoints for the effects and builds the settings entry from a
 * campaign. Only the list of campaigns is shared between callers; the other requests are made anew
 * for each call.
 */
import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { AuthActions } from '../../core/store/auth.actions';
import { askOnce } from '../reference-data/ask-once';
import type {
  ReferralCampaign,
  ReferralCampaignProgress,
  ReferralClaim,
  ReferralCodeValidity,
} from './referral-campaign';

@Service()
export class ReferralCampaignService {
  private readonly api = inject(ApiClient);
  /**
   * Not readonly, because a log-out replaces it. It must stay below api, as field initialisers run
   * in order and this one leads to api.
   */
  private campaigns$ = this.askForCampaigns();

  constructor() {
    // The new observable serves later calls of getCampaigns(); whoever subscribed to the old one
    // before the log-out keeps that one.
    inject(Actions)
      .pipe(ofType(AuthActions.logout))
      .subscribe(() => (this.campaigns$ = this.askForCampaigns()));
  }

  /** The first reply answers until the log-out. */
  getCampaigns(): Observable<ReferralCampaign[]> {
    return this.campaigns$;
  }

  getCode(campaignId: string): Observable<{ code: string }> {
    return this.api.get(`campaigns/${campaignId}/code`);
  }

  createClaim(claim: ReferralClaim): Observable<unknown> {
    // The reply may have no body, which is why callers get unknown and should not read from it.
    return this.api.post('campaigns/claim', claim, { mayBeEmpty: true });
  }

  validateReferralCampaignCode(request: {
    code: string;
  }): Observable<{ status: ReferralCodeValidity }> {
    return this.api.post('campaigns/validate', request);
  }

  getCampaignProgress(userId: string): Observable<ReferralCampaignProgress> {
    return this.api.get(`campaigns/progress/${userId}`);
  }

  /** The option of the settings menu, while there is a campaign. */
  getReferralCampaignOptions(campaign: ReferralCampaign | null | undefined) {
    // Null, undefined or a campaign without a type gives an empty list, so a menu can spread the
    // result without a check.
    return campaign?.campaignType
      ? [
          {
            id: 'campaign',
            text: campaign.content.tile.heading,
            subText: campaign.content.tile.body,
            postfixImage: 'referFriend' as const,
            postfixImageAltText: 'Refer a friend',
            hideIconRight: true,
          },
        ]
      : [];
  }

  private askForCampaigns(): Observable<ReferralCampaign[]> {
    return askOnce(() =>
      this.api.getList<ReferralCampaign>('campaigns', {}, { needs: ['content'] }),
    );
  }
}
