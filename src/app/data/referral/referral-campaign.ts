import { htmlToPlainText } from '../../core/helpers/plain-text';

export const ReferralCampaignType = {
  ReferAFriend: 'refer-a-friend',
  ReferAFriendNoMaxReferrals: 'refer-a-friend-no-max-referrals',
} as const;
export type ReferralCampaignType = (typeof ReferralCampaignType)[keyof typeof ReferralCampaignType];

/** Customers invite friends, and both earn a bonus. */
export interface ReferralCampaign {
  campaignId: string;
  /** The device remembers by it whose introduction was closed. */
  name: string;
  campaignType: ReferralCampaignType;
  /** Address of the terms' page. */
  termsAndConditions: string;
  content: {
    /** "${param_code}" stands for the customer's code. */
    shareMessage?: string;
    tile: { heading: string; body: string };
    /** Both with mark-up, a paragraph each. */
    page: { heading: string; body: string[] };
    dialog: { heading: string; body: string[] };
  };
  /** What a customer earns for a friend. */
  referrerAmount?: { amount: number };
  referrerCreditDescription?: string;
  hurdle?: { params?: { count: number } };
}

export const ReferralCodeValidity = { valid: 'valid', invalid: 'invalid' } as const;
export type ReferralCodeValidity = (typeof ReferralCodeValidity)[keyof typeof ReferralCodeValidity];

export const ReferralClaimStatus = {
  /** The campaign is still running for the customer. */
  TO_BE_PAID: 'NOT PROCESSED - TO BE PAID',
  PROCESSED_PAID: 'PROCESSED - PAID',
  PROCESSED_NOT_ELIGIBLE: 'PROCESSED - NOT ELIGIBLE',
  PROCESSED_LOCKED_ACCOUNTS: 'PROCESSED - LOCKED ACCOUNTS',
  PROCESSED_ACCOUNT_NOT_VALID: 'PROCESSED - ACCOUNT NOT VALID',
  /** Nobody invited the customer. */
  UNKNOWN: 'UNKNOWN',
} as const;
export type ReferralClaimStatus = (typeof ReferralClaimStatus)[keyof typeof ReferralClaimStatus];

/** How far an invited customer has come with the purchases that earn the bonus. */
export interface ReferralCampaignProgress {
  status: ReferralClaimStatus;
  /** The last day for the purchases. */
  expiryDate: string;
  numberOfTransactionsDone: number;
  hurdles: { params: { count: number } };
  referralCode: string;
  /** Dollars. */
  referredAmount: { amount: number };
}

export interface ReferralClaim {
  campaignInviteCode: string;
  /** Of the new customer. */
  username: string;
}

export const isReferAFriendCampaign = (campaign: ReferralCampaign | null | undefined): boolean =>
  campaign?.campaignType === ReferralCampaignType.ReferAFriend;

/** What the customer sends to friends: plain text. */
export function renderReferralShareMessage(
  code: string,
  campaign: ReferralCampaign | null | undefined,
): string {
  const message = htmlToPlainText(campaign?.content.shareMessage ?? '');
  return message.replaceAll('${param_code}', code);
}
