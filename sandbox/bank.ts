/*
 * Assembles the sandbox's API as one Hono app under `/api`, out of a router for each area. A
 * request passes the entries in the order they are registered and stops at the first that answers,
 * so the position of a router decides which checks stand before it. The checks narrow step by
 * step: the app's headers, then a login, then being a customer, then asking for one's own data.
 * Routers that are handed `bank` work on one shared state object.
 */
import { Hono } from 'hono';
import { accounts } from './areas/accounts.ts';
import { aggregator } from './areas/aggregator.ts';
import { bills } from './areas/bills.ts';
import { cards } from './areas/cards.ts';
import { cashFlow } from './areas/cash-flow.ts';
import { contacts } from './areas/contacts.ts';
import { addressRegister, customer } from './areas/customer.ts';
import { externalBanks } from './areas/external-banks.ts';
import { financialClaimsScheme } from './areas/financial-claims-scheme.ts';
import { identityChecks } from './areas/identity-checks.ts';
import { identityCheckPage, identityService } from './areas/identity-service.ts';
import { insights } from './areas/insights.ts';
import { customersOnly, joining, signUp } from './areas/joining.ts';
import { login } from './areas/login.ts';
import { merchantLogos } from './areas/logos.ts';
import { moneySystem } from './areas/money-system.ts';
import { notifications } from './areas/notifications.ts';
import { openBanking } from './areas/open-banking.ts';
import { ownAccounts } from './areas/own-accounts.ts';
import { loginMethods, passkeyLogin } from './areas/passkeys.ts';
import { payCycles } from './areas/pay-cycles.ts';
import { payId } from './areas/pay-id.ts';
import { payTo } from './areas/pay-to.ts';
import { paymentLimits } from './areas/payment-limits.ts';
import { payments } from './areas/payments.ts';
import { referenceData } from './areas/reference-data.ts';
import { refresh } from './areas/refresh.ts';
import { referralCampaigns, rewards } from './areas/rewards.ts';
import { savingsGoals } from './areas/savings-goals.ts';
import { scheduledPayments } from './areas/scheduled-payments.ts';
import { session } from './areas/session.ts';
import { sharedAccounts } from './areas/shared-accounts.ts';
import { spending } from './areas/spending.ts';
import { startUp } from './areas/start-up.ts';
import { statements } from './areas/statements.ts';
import { playFailures, switches } from './areas/switches.ts';
import { taxFileNumber } from './areas/tax-file-number.ts';
import { transactions } from './areas/transactions.ts';
import { travelNotices } from './areas/travel.ts';
import { userDetails } from './areas/user-details.ts';
import { checkHeaders } from './headers.ts';
import { ownDataOnly } from './own-data.ts';
import { fail } from './replies.ts';
import { requireLogin } from './sessions.ts';
import { newBank } from './state.ts';
import type { BankEnv } from './state.ts';

/** A bank of its own, with fresh data: the journeys take one for each test. */
export function createBank(): Hono<BankEnv> {
  // The same object goes to the guards and to the routers that take it, so a login made in one is
  // known to the others. A second call of `createBank` starts from another `newBank()`.
  const bank = newBank();
  // The order is the access rule. The `/_sandbox` routes come before `playFailures`, so a planned
  // failure can't block the switches. `identityService` stands before `checkHeaders` and can be
  // called without the app's headers. `joining` sits between `requireLogin` and `customersOnly`:
  // someone who has signed up holds a login but is no customer yet, and gets 403 from anything
  // further down. A router moved above a guard loses that guard. The guards also run for unknown
  // paths under `/api`, so `notFound` answers only what has passed them.
  return (
    new Hono<BankEnv>()
      .basePath('/api')
      .route('/_sandbox', switches(bank))
      .route('/_sandbox/logos', merchantLogos())
      .route('/_sandbox', identityCheckPage(bank))
      .route('/_sandbox', aggregator(bank))
      .use(playFailures(bank))
      .route('/', identityService(bank))
      .use(checkHeaders)
      .route('/', startUp(bank))
      .route('/', session(bank))
      .route('/', login(bank))
      .route('/', passkeyLogin(bank))
      .route('/', addressRegister())
      .route('/', referenceData())
      .route('/', referralCampaigns(bank))
      .route('/', signUp(bank))
      .route('/', identityChecks(bank))
      .route('/', userDetails(bank))
      // From here on only who is logged in.
      .use(requireLogin(bank))
      .get('/feature-flags/identity', (c) => c.json(bank.flags))
      .route('/', loginMethods(bank))
      .route('/', joining(bank))
      .use(customersOnly)
      .use('/customer/:customerId/*', ownDataOnly)
      .route('/', customer(bank))
      .route('/', refresh())
      .route('/', accounts())
      .route('/', ownAccounts())
      .route('/', savingsGoals())
      .route('/', sharedAccounts(bank))
      .route('/', taxFileNumber())
      .route('/', statements())
      .route('/', transactions())
      .route('/', cards())
      .route('/', travelNotices())
      .route('/', paymentLimits())
      .route('/', contacts(bank))
      .route('/', payCycles())
      .route('/', moneySystem())
      .route('/', rewards())
      .route('/', bills())
      .route('/', openBanking())
      .route('/', financialClaimsScheme(bank))
      .route('/', externalBanks())
      .route('/', notifications())
      .route('/', spending())
      .route('/', cashFlow())
      .route('/', payments(bank))
      .route('/', scheduledPayments(bank))
      .route('/', insights(bank))
      .route('/', payId(bank))
      .route('/', payTo())
      .onError((error, c) => {
        // The message may quote what was sent; where it happened is enough.
        console.error(error.name, error.stack?.match(/\n\s+at .*/)?.[0]);
        // Whatever a handler throws ends here as the same 500 with a fixed text, so the reply says
        // nothing about the error. Only its name and the first line of its stack trace go to the
        // console.
        return fail(c, 500, 'The sandbox stumbled over this request.');
      })
      .notFound((c) => fail(c, 404, `The sandbox has no ${c.req.method} ${c.req.path}`))
  );
}
