/*
 * Gives readers the slice's selectors under clearer names and adds derived ones, which also draw
 * on the device's storage.
 */
import { createSelector } from '@ngrx/store';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { isReferAFriendCampaign } from './referral-campaign';
import { referralCampaignSlice } from './referral-campaign.slice';

/**
 * createFeature names a selector after its state field. The field referralCampaign holds a list,
 * hence the plural here.
 */
export const {
  selectReferralCampaign: selectReferralCampaigns,
  selectReferralCampaignError,
  selectReferralCampaignCodeError,
  selectReferralCodeValidating,
  selectReferralCodeValidateResponse,
  selectReferralCodeValidateError,
  selectReferralClaimCreatedSuccess,
  selectReferralCampaignProgress,
  selectGetReferralCampaignProgressError: selectReferralCampaignProgressError,
} = referralCampaignSlice;

/** The customer's own code. The device keeps it, so that it is asked for once. */
export const selectReferralCampaignCode = createSelector(
  clientStorageSelectors.selectGetUnsecureClientStorageByKey('referralCampaignCode'),
  referralCampaignSlice.selectReferralCampaignCode,
  (stored, loaded) => stored || loaded,
);

/** The only one that is shown. */
export const selectActiveReferralCampaign = createSelector(selectReferralCampaigns, (campaigns) =>
  campaigns.find(isReferAFriendCampaign),
);

/**
 * Counts campaigns of every type. With a list of only 'refer-a-friend-no-max-referrals' this is
 * true, while selectActiveReferralCampaign finds nothing and gives undefined.
 */
export const selectHasReferralCampaign = createSelector(
  selectReferralCampaigns,
  (campaigns) => campaigns.length > 0,
);
