/*
 * Holds the campaign for inviting friends and how far the seeded customers have come with it. The
 * campaign carries its texts, reward and hurdle; a small builder makes the progress records, for
 * known customers by user name and for a newly invited one by the code entered.
 */
import type {
  ReferralCampaign,
  ReferralCampaignProgress,
  ReferralClaimStatus,
} from '../../src/app/data/referral/referral-campaign.ts';
import { at } from './days.ts';

/**
 * The reward of 20 and the count of 3 stand both in the fields and inside the texts, so they have
 * to change together. `${param_code}` sits in ordinary quotes and stays in the message as a
 * literal placeholder; backquotes would make TypeScript look for a variable.
 */
export const campaigns: ReferralCampaign[] = [
  {
    campaignId: 'invite-2026',
    name: 'Invite a friend',
    campaignType: 'refer-a-friend',
    termsAndConditions: 'https://www.moravel.example/invite-a-friend',
    content: {
      shareMessage:
        'Join me at Moravel & we both get $20. Enter my code ${param_code} when you sign up.',
      tile: { heading: 'Invite a friend', body: 'You both get $20' },
      page: {
        heading: 'Give $20, get $20',
        body: [
          "Share your code with friends who aren't with Moravel yet.",
          "When they've made <strong>3 eligible card purchases</strong> within 30 days, you both get $20.",
        ],
      },
      dialog: {
        heading: 'Good things are for sharing',
        body: ['Invite a friend to Moravel, and you both get <strong>$20</strong>.'],
      },
    },
    referrerAmount: { amount: 20 },
    referrerCreditDescription: 'Invite another friend, and you both get $20.',
    hurdle: { params: { count: 3 } },
  },
];

/**
 * The count of 3 repeats the campaign's hurdle: with `done` at 1, two purchases are still to be
 * made. The negative day puts the expiry 18 days ahead.
 */
const progress = (
  status: ReferralClaimStatus,
  done: number,
  referralCode = 'RUBY2026',
): ReferralCampaignProgress => ({
  status,
  expiryDate: at(-18, '00:00'),
  numberOfTransactionsDone: done,
  hurdles: { params: { count: 3 } },
  referralCode,
  referredAmount: { amount: 20 },
});

/** Of a new customer who has entered a friend's code. */
export const progressOfInvited = (code: string) => progress('NOT PROCESSED - TO BE PAID', 0, code);

/** By user name. Nobody invited the others. */
export const referralProgress: Record<string, ReferralCampaignProgress> = {
  'alex.ellis': progress('NOT PROCESSED - TO BE PAID', 1),
  'sam.okafor': progress('PROCESSED - PAID', 3),
  'max.busy': progress('PROCESSED - NOT ELIGIBLE', 0),
};
