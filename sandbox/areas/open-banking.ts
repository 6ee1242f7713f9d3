/*
 * Shows and changes what a customer shares through open banking: arrangements with their
 * authorisations, and the disclosure setting of each account. The routes work on one seeded record
 * per customer. A wish to share an account isn't settled by the route that takes it; it waits on
 * the account until `answerRequestsToShare` decides it for the other holders.
 */
import { Hono } from 'hono';
import type { DisclosureChange } from '../../src/app/data/open-banking/open-banking.ts';
import { type Arrangement, seedArrangements, seedMemberAccounts } from '../data/open-banking.ts';
import { perCustomer } from '../per-customer.ts';
import { fail } from '../replies.ts';
import type { Bank, BankEnv } from '../state.ts';

const sharingOf = perCustomer((customer) => ({
  arrangements: seedArrangements(customer),
  accounts: seedMemberAccounts(customer),
}));

/**
 * The first authorisation counts as the current one, and the revoke route relies on the same
 * order. The full list is left out here and has a route of its own.
 */
const describe = ({ authorisations, ...arrangement }: Arrangement) => ({
  ...arrangement,
  currentAuthorisation: authorisations[0],
});

export function openBanking(): Hono<BankEnv> {
  return new Hono<BankEnv>()
    .get('/open-banking/arrangements', (c) =>
      c.json({ arrangements: sharingOf(c.var.customer).arrangements.map(describe) }),
    )
    .get('/open-banking/arrangement/:arrangementId/authorisations', (c) => {
      const found = sharingOf(c.var.customer).arrangements.find(
        ({ arrangementId }) => arrangementId === c.req.param('arrangementId'),
      );
      return found
        ? c.json({ authorisations: found.authorisations })
        : fail(c, 404, 'No such arrangement.');
    })
    .post('/open-banking/consent/:authorisationId/revoke', (c) => {
      const found = sharingOf(c.var.customer)
        .arrangements.map(({ authorisations }) => authorisations[0])
        .find((current) => current?.authorisationId === c.req.param('authorisationId'));
      // An unknown authorisation and one that is no longer active get the same 409, so revoking
      // twice fails the second time.
      if (found?.status !== 'Active') {
        return fail(c, 409, 'Nothing is shared under it.');
      }
      Object.assign(found, { status: 'Withdrawn', revokeDate: new Date().toISOString() });
      return c.body(null, 204);
    })
    .get('/open-banking/my/accounts', (c) => c.json(sharingOf(c.var.customer).accounts))
    .patch('/open-banking/accounts/:accountId/disclosure', async (c) => {
      const change = await c.req.json<DisclosureChange>();
      const member = sharingOf(c.var.customer).accounts.find(
        ({ account }) => account.accountId === c.req.param('accountId'),
      );
      // The caller names the setting it last saw. If the account has another one by now, nothing
      // changes.
      if (member?.disclosure.disclosureOption !== change.currentDisclosure) {
        return fail(c, 409, 'The setting is another one.');
      }
      const isAnswer = !!change.proposedDisclosure;
      // `approvalGiven === false` marks a request by the other holder that waits for this
      // customer. A change must carry `proposedDisclosure` exactly when such a request is there.
      if (isAnswer !== (member.disclosure.proposedDisclosure?.approvalGiven === false)) {
        return fail(c, 409, isAnswer ? 'Nobody has asked.' : 'The other holder has asked.');
      }
      // Asking for `PreApproval` unprompted only records a request and leaves the option at
      // `NonDisclosure`. Any other change, and an answer to the other holder, takes effect at
      // once; the new object also drops the old proposal.
      member.disclosure =
        change.newDisclosure === 'PreApproval' && !isAnswer
          ? { disclosureOption: 'NonDisclosure', proposedDisclosure: { approvalGiven: true } }
          : { disclosureOption: change.newDisclosure };
      return c.body(null, 204);
    });
}

/** The other holders answer every request to share that waits for them. */
export function answerRequestsToShare({ customers }: Bank, approve: boolean): void {
  for (const { disclosure } of customers.flatMap((customer) => sharingOf(customer).accounts)) {
    // Only the customer's own requests are settled. Those with `approvalGiven: false` wait for the
    // customer and stay as they are.
    if (disclosure.proposedDisclosure?.approvalGiven) {
      disclosure.disclosureOption = approve ? 'PreApproval' : 'NonDisclosure';
      delete disclosure.proposedDisclosure;
    }
  }
}
