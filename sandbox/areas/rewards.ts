/*
 * Serves the lists of rewards and handles referrals from both sides. A friend's claim is stored
 * with the friend's customer record, and the progress route reads it there to choose what to show.
 * The two routers share that record through `invitationOf`, so a claim made in one takes effect in
 * the other. A customer's own code is not stored but worked out from the details each time.
 */
import { Hono } from 'hono';
import type { ReferralClaim } from '../../src/app/data/referral/referral-campaign.ts';
import { achievementCategories } from '../data/achievements.ts';
import { offers, promotions } from '../data/promotions.ts';
import { campaigns, progressOfInvited, referralProgress } from '../data/referral.ts';
import { perCustomer } from '../per-customer.ts';
import { fail, refuse } from '../replies.ts';
import type { Bank, BankEnv } from '../state.ts';

/** A customer's own code: the first name and the last digits of the mobile number, "ALEX001". */
const codeOf = ({ firstName, mobileNumber }: { firstName: string; mobileNumber: string }) =>
  `${firstName.toUpperCase()}${mobileNumber.slice(-3)}`;

/**
 * Holds the code a customer has claimed from somebody else, not their own. The object around it
 * lets the claim route write to it.
 */
const invitationOf = perCustomer(() => ({ code: '' }));

/** Friends of customers enter their code while they sign up. */
export function referralCampaigns(bank: Bank): Hono<BankEnv> {
  // Customers who are still joining can't invite anybody yet. The comparison is exact, so
  // "alex001" doesn't pass for "ALEX001".
  const isCode = (code: string) =>
    bank.customers.some(({ details, isJoining }) => !isJoining && codeOf(details) === code);
  return new Hono<BankEnv>()
    .get('/campaigns', (c) => c.json(campaigns))
    .post('/campaigns/validate', async (c) => {
      const { code } = await c.req.json<{ code: string }>();
      return c.json({ status: isCode(code) ? 'valid' : 'invalid' });
    })
    .post('/campaigns/claim', async (c) => {
      const { campaignInviteCode, username } = await c.req.json<ReferralClaim>();
      // The friend is found by the username in the claim, not through `c.var.customer`.
      const invited = bank.customers.find((customer) => customer.username === username);
      if (!invited || !isCode(campaignInviteCode)) {
        return fail(c, 404, 'No such code or customer.');
      }
      invitationOf(invited).code = campaignInviteCode;
      return c.json({ campaignInviteCode });
    });
}

export function rewards(): Hono<BankEnv> {
  return new Hono<BankEnv>()
    .get('/achievements', (c) => c.json(achievementCategories))
    .get('/promotions', (c) => c.json(promotions))
    .get('/offers', (c) => c.json(offers))
    .get('/campaigns/:campaignId/code', (c) => c.json({ code: codeOf(c.var.customer.details) }))
    .get('/campaigns/progress/:userId', (c) => {
      const { userId, username } = c.var.customer;
      if (c.req.param('userId') !== userId) {
        return fail(c, 403, "Another customer's data.");
      }
      const { code } = invitationOf(c.var.customer);
      // A claimed code goes before the progress listed under the username. If neither leads to any
      // progress, the answer is a 404.
      const progress = code ? progressOfInvited(code) : referralProgress[username];
      return progress
        ? c.json(progress)
        : refuse(c, 'CXE_CAMPAIGN-CAMPAIGN_PROGRESS_NOT_FOUND', 'No referral.', 404);
    });
}
