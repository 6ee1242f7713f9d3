/*
 * Pages through a customer's PayTo agreements, lists the accounts that can pay for them and
 * changes single agreements. The routes that name an agreement share one helper, which finds it,
 * asks a callback for the fields to change and merges them into the stored object. A callback that
 * returns undefined turns the request into a refusal and leaves the agreement as it was.
 */
import { Hono } from 'hono';
import type {
  PayToAgreement,
  PayToAgreementsPage,
  PayToAgreementUpdate,
  PayToEligibleAccount,
} from '../../src/app/data/pay-to/pay-to-agreement.ts';
import type { Customer } from '../data/customers.ts';
import { seedAgreements } from '../data/pay-to.ts';
import { perCustomer } from '../per-customer.ts';
import { fail, refuse } from '../replies.ts';
import type { BankContext, BankEnv } from '../state.ts';

const agreementsOf = perCustomer(seedAgreements);
const pageSize = 50;

/** What merchants may take from the customer's accounts. */
export function payTo(): Hono<BankEnv> {
  // An empty object counts as a change, which is how the GET route answers with the agreement as
  // it stands. The agreement is looked up by the `:id` of the route, so a route that uses this
  // needs that parameter.
  const change = async (
    c: BankContext,
    apply: (agreement: PayToAgreement) => Partial<PayToAgreement> | undefined,
  ) => {
    const agreement = agreementsOf(c.var.customer).find(({ id }) => id === c.req.param('id'));
    if (!agreement) {
      return fail(c, 404, 'No such agreement.');
    }
    const changed = apply(agreement);
    return changed
      ? c.json(Object.assign(agreement, changed))
      : refuse(c, 'PAY-TO-STATUS', 'This is no longer possible.');
  };

  return new Hono<BankEnv>()
    .post('/pay-to/agreements', async (c) => {
      const { page = 1 } = await c.req.json<{ page?: number }>();
      const all = agreementsOf(c.var.customer);
      // Pages count from 1: with 120 agreements, page 2 holds indexes 50 to 99 and page 3 the last
      // 20. A page past the end is an empty list.
      const reply: PayToAgreementsPage = {
        agreements: all.slice((page - 1) * pageSize, page * pageSize),
        totalAgreements: all.length,
      };
      return c.json(reply);
    })
    .post('/pay-to/accounts', (c) => c.json(eligibleAccounts(c.var.customer)))
    .get('/pay-to/agreements/:id', (c) => change(c, () => ({})))
    .post('/pay-to/agreements/:id', async (c) => {
      const update = await c.req.json<PayToAgreementUpdate>();
      // Alias and account exclude each other, so setting one nulls the other. The presence of the
      // `alias` key decides, whatever its value.
      return change(c, () =>
        'alias' in update
          ? { debtorAlias: { alias: update.alias }, debtorAccount: null }
          : { debtorAlias: null, debtorAccount: update.account },
      );
    })
    .post('/pay-to/agreements/:id/status', async (c) => {
      const wanted = (await c.req.json<{ change: string }>()).change;
      return change(c, ({ displayStatus, status }) => {
        // Cancelling is final, so this comes before any wish is looked at.
        if (status === 'Cancelled') {
          return undefined;
        }
        switch (wanted) {
          case 'Cancel':
            return { status: 'Cancelled', displayStatus: 'Cancelled' };
          case 'Pause':
            return displayStatus === 'Active' ? { displayStatus: 'Paused by Customer' } : undefined;
          default:
            return displayStatus === 'Paused by Customer' ? { displayStatus: 'Active' } : undefined;
        }
      });
    })
    .post('/pay-to/agreements/:id/action/:actionId', async (c) => {
      const { resolution } = await c.req.json<{ resolution: string }>();
      return change(c, ({ pendingActions }) => {
        // Just the first action can be answered. Its new status is stored, so a second answer no
        // longer finds it "Pending" and is refused.
        const [action] = pendingActions ?? [];
        if (action?.actionId !== c.req.param('actionId') || action?.status !== 'Pending') {
          return undefined;
        }
        const isConfirmed = resolution === 'Confirm';
        const isNew = action.type === 'Create';
        // The amended terms are spread first, so that the statuses and `pendingActions` below win
        // over keys of the same name. Declining a new agreement cancels it, while declining an
        // amendment keeps the old terms and leaves the agreement active.
        return {
          ...(isConfirmed && action.amendmentDetails),
          ...(isNew && !isConfirmed
            ? { status: 'Cancelled', displayStatus: 'Cancelled' as const }
            : { displayStatus: 'Active' as const }),
          pendingActions: [{ ...action, status: isConfirmed ? 'Completed' : 'Declined' }],
        };
      });
    });
}

const eligibleAccounts = ({ accounts, details }: Customer): PayToEligibleAccount[] => {
  const name = `${details.firstName} ${details.lastName}`;
  const rows = accounts
    .filter(({ status, type }) => status === 'ACTIVE' && type !== 'LOAN')
    .map(({ balance, number }) => ({
      account: { accountNumber: number!, name },
      balance: balance?.available,
    }));
  const alias = { identifier: details.mobileNumber, name };
  // The alias row repeats the first eligible account, so two accounts give three rows. Without an
  // eligible account there is nothing for an alias to pay from, and the list is empty.
  return rows[0] ? [...rows, { ...rows[0], alias }] : [];
};
