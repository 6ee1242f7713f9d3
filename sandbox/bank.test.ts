/*
 * Drives the sandbox bank from end to end through Hono's in-process `request`, so no server or
 * port is involved. Each test builds its own phone, and with it its own bank, then walks through
 * calls in the order the app would make them: log in or sign up first, read or pay after. The
 * phone carries the tokens from one reply to the next, which is why the order of calls within a
 * test matters. Refusals are checked by status: 401 without a login, 403 for a login that is no
 * customer yet, and 286 for a wrong code or a second joining.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { AccountListReply } from '../src/app/data/accounts/account.ts';
import type { Bill } from '../src/app/data/bills/bill.ts';
import type { CashFlowCategoryTotals, CashFlowItem } from '../src/app/data/cash-flow/cash-flow.ts';
import type { InOutPeriodTotals } from '../src/app/data/insights/insights.ts';
import type {
  AccountTransactionsReply,
  TransactionSearchResponse,
} from '../src/app/data/transactions/transaction.ts';
import { createBank } from './bank.ts';

/** A phone that sends what the app sends. */
function usePhone() {
  // One bank for each phone, so a locked password, a planned failure or a payment in one test
  // can't show up in another.
  const bank = createBank();
  let tokens: Record<string, string> = {};
  // Sends the tokens kept so far but never changes them. `T` is only a cast: nothing checks that
  // the reply has that shape.
  const ask = async <T>(method: string, path: string, body?: object) => {
    const reply = await bank.request(`/api/${path}`, {
      method,
      body: body && JSON.stringify(body),
      headers: {
        'x-api-version': '33',
        'x-device-id': '',
        'x-hardware-id': '',
        'x-request-id': '1',
        'x-request-context': '/',
        'x-device-meta':
          '{"appVersion":"1","binaryVersion":"1","deviceName":"","environment":"test","instance":"","native":false,"platform":"web"}',
        ...(tokens['accessToken'] && {
          'x-access-token': tokens['accessToken'],
          'x-auth-token': tokens['sessionToken'],
        }),
      },
    });
    // Read as text first because a reply may have no body, such as the 204 to a changed bill, and
    // `JSON.parse('')` would throw.
    const text = await reply.text();
    return { status: reply.status, body: (text ? JSON.parse(text) : undefined) as T };
  };
  // Like `ask`, but merges the reply into the tokens for later calls. It needs a reply with a JSON
  // body. The access token doubles as session token unless the reply brings a `sessionToken` of
  // its own, which wins because the reply is spread last.
  const keep = async (method: string, path: string, body?: object) => {
    const reply = await ask<Record<string, string>>(method, path, body);
    tokens = { ...tokens, sessionToken: reply.body['accessToken']!, ...reply.body };
    return reply.status;
  };
  // Goes through `ask`, so a refused password leaves the tokens of the flow as they were. Gives
  // undefined when the reply holds no `stackError`.
  const typePassword = async (password: string) =>
    (await ask<{ stackError?: { code: string } }>('POST', 'challenge/password', { password })).body
      .stackError?.code;
  // Needs earlier `keep` calls to have stored `nonce`, `state`, `session` and `flowId`; the first
  // three travel in the query, the last in the body.
  const typeCode = (otpValue: string) => {
    const { nonce, state, session, flowId } = tokens;
    const query = new URLSearchParams({ nonce: nonce!, state: state!, session: session! });
    return keep('POST', `challenge/otp?${query}`, { flowId, otpValue });
  };
  return {
    ask,
    keep,
    typePassword,
    typeCode,
    // A function, since `keep` replaces the object: a plain property would go on showing the
    // first, empty one.
    tokens: () => tokens,
    async logIn(identity: string) {
      await keep('POST', 'welcome', { identity });
      await keep('POST', 'challenge/password', { password: 'Sandbox-1' });
      assert.equal(await typeCode('123456'), 200);
    },
  };
}

test('a password alone opens nothing, the code opens the data, a logout closes it', async () => {
  const phone = usePhone();
  await phone.keep('POST', 'welcome', { identity: '+61 400 000 001' });
  await phone.keep('POST', 'challenge/password', { password: 'Sandbox-1' });
  assert.equal((await phone.ask('GET', 'accounts')).status, 401);
  // A wrong code is answered with 286, which counts as a success in HTTP, so the test compares the
  // exact number and then asks for the accounts again.
  assert.equal(await phone.typeCode('111111'), 286);
  assert.equal((await phone.ask('GET', 'accounts')).status, 401);

  await phone.logIn('alex@example.com');
  assert.equal((await phone.ask('GET', 'accounts')).status, 200);
  // Ends the login from the bank's side. The phone still sends the same tokens afterwards, and now
  // gets 401 for them.
  await phone.ask('POST', '_sandbox/tokens', { expired: true });
  assert.equal((await phone.ask('GET', 'accounts')).status, 401);
});

test('the fifth wrong password locks it, a log-in by card unlocks it', async () => {
  const phone = usePhone();
  await phone.keep('POST', 'welcome', { identity: '0400000001' });
  const codes = [];
  for (let i = 0; i < 5; i++) {
    codes.push(await phone.typePassword('wrong'));
  }
  // The fourth and fifth answers: the fourth wrong password is still merely wrong, the fifth
  // already reports the lock.
  assert.deepEqual(codes.slice(3), [
    'IDENTITY-INVALID_PASSWORD',
    'IDENTITY-PASSWORD_TOO_MANY_ATTEMPTS',
  ]);
  // Even the right password is refused while the lock holds.
  assert.equal(await phone.typePassword('Sandbox-1'), 'IDENTITY-PASSWORD_TOO_MANY_ATTEMPTS');

  await phone.keep('POST', 'challenge/card-pin', { cardLastFourDigits: '4242', cardPin: '2580' });
  assert.equal(await phone.typeCode('123456'), 200);
  await phone.logIn('0400000001');
});

test('the pages of an account hold each transaction once', async () => {
  const phone = usePhone();
  await phone.logIn('0400000001');
  const { linkedBanks } = (await phone.ask<AccountListReply>('GET', 'accounts?type=all')).body;
  const spend = linkedBanks![0]!.accounts![0]!;
  const { customerId } = (await phone.ask<{ customerId: string }>('GET', 'customer-details')).body;
  const ids: string[] = [];
  // An empty id asks for the first page. As it is falsy, the loop has to test after the first
  // round, not before it.
  let pageId: string | undefined = '';
  do {
    const query = `limit=50&pageId=${pageId}&query=&customerId=${customerId}`;
    const page: AccountTransactionsReply = (
      await phone.ask<AccountTransactionsReply>(
        'GET',
        `accounts/${spend.id}/bank/1/transactions?${query}`,
      )
    ).body;
    ids.push(...page.transactions!.map(({ id }) => id));
    pageId = page.nextPageId;
  } while (pageId);
  // At 50 a page, more than 300 ids cross several page borders, and the check below can't pass on
  // an empty list.
  assert.ok(ids.length > 300);
  assert.equal(new Set(ids).size, ids.length);
});

test('what is paid into a home loan is no longer owed', async () => {
  const phone = usePhone();
  await phone.logIn('0400000008');
  // Fetches the list anew on each call, so the balances read after the payment are the changed
  // ones.
  const account = async (name: string) => {
    const { body } = await phone.ask<AccountListReply>('GET', 'accounts?type=all');
    return body.linkedBanks![0]!.accounts!.find(({ label }) => label === name)!;
  };
  const fromAccountId = (await account('Spend')).id;
  await phone.ask('POST', `accounts/${fromAccountId}/bank/1/transactions/payment`, {
    amount: 10,
    fromAccountId,
    toAccountId: (await account('Family home')).id,
    paymentRequestId: '1',
  });
  // 3120.40 less 10 on one side, 612,300.75 less 10 on the other: a loan's `current` is what is
  // owed, so money paid in lowers it.
  assert.equal((await account('Spend')).balance?.current, 3110.4);
  assert.equal((await account('Family home')).balance?.current, 612_290.75);
});

test('a planned failure happens once, to its own path', async () => {
  const phone = usePhone();
  await phone.ask('POST', '_sandbox/next', { path: 'cms', status: 500 });
  // Another path neither fails nor uses up the failure planned for `cms`.
  assert.equal((await phone.ask('GET', 'health')).status, 200);
  assert.equal((await phone.ask('GET', 'cms')).status, 500);
  assert.equal((await phone.ask('GET', 'cms')).status, 200);
});

test('in and out are the sums of what a search for the same days finds', async () => {
  const phone = usePhone();
  await phone.logIn('alex@example.com');
  // The `en-CA` locale writes yyyy-MM-dd, and the time zone makes it the day in Sydney, whatever
  // the machine's own zone.
  const today = new Date().toLocaleDateString('en-CA', { timeZone: 'Australia/Sydney' });
  const { linkedBanks } = (await phone.ask<AccountListReply>('GET', 'accounts?type=all')).body;
  const { id } = linkedBanks![0]!.accounts![0]!;
  const days = `accountIds=${id}&fromDate=2020-01-31&period=month&timezone=Australia/Sydney`;
  const { body: periods } = await phone.ask<InOutPeriodTotals[]>(
    'GET',
    `insights/in-out?${days}&toDate=${today}`,
  );
  // Months counted from the 31st: February 2020 has none, so the second period begins on the 29th.
  // It ends on 30 March because the third begins on the 31st again, not on the 29th.
  assert.deepEqual([periods[1]!.periodStart, periods[1]!.periodEnd], ['2020-02-29', '2020-03-30']);
  const lastWithMoney = periods.findLast((period) => period.out > 0)!;
  const { body: found } = await phone.ask<TransactionSearchResponse>(
    'POST',
    'accounts/transactions/search',
    {
      accountId: [id],
      direction: 'DR',
      excludeTransactionType: ['Pending', 'Internal', 'MiscellaneousNarration'],
      fromDate: lastWithMoney.periodStart,
      toDate: lastWithMoney.periodEnd,
      timezone: 'Australia/Sydney',
      limit: 1,
    },
  );
  // The search returns one transaction at most, yet its total has to cover each match. Debits add
  // up to a negative amount, hence the minus.
  assert.equal(lastWithMoney.out, -Number(found.totalAmount));
});

test('whoever joins is nobody until the bank has made them a customer, and then only once', async () => {
  const phone = usePhone();
  const mobileNumber = '+61-400111222';
  await phone.keep('POST', 'onboarding/signup', { mobileNumber });
  const { otpUuid, authProviderUserId } = phone.tokens();
  const activation = { mobileNumber, otpUuid, authProviderUserId };
  const wrong = { ...activation, activationToken: '111111' };
  assert.equal((await phone.ask('POST', 'onboarding/activate', wrong)).status, 286);
  const right = { ...activation, activationToken: '123456' };
  assert.equal(await phone.keep('POST', 'onboarding/activate', right), 200);
  // 403 and not 401: the login counts, but there is no customer behind it. After the request
  // below, the same tokens open the accounts.
  assert.equal((await phone.ask('GET', 'accounts')).status, 403);

  const address = { postcode: '2042' };
  const request = {
    account: {
      incomingExpectedAccountActivityId: 1,
      outgoingExpectedAccountActivityId: 1,
      sourceOfFunds: [1],
    },
    customer: {
      firstName: 'Kim',
      lastName: 'Ng',
      dateOfBirth: '1990-01-01',
      email: 'kim.ng@example.com',
      userId: authProviderUserId,
      customerAddress: [address, address],
      kycEnquiryId: 'e1',
      natureAndPurposeOfRelationship: [1],
      jurisdictionSourceOfWealth: [{}],
    },
  };
  assert.equal((await phone.ask('POST', 'onboarding/v3/customer', request)).status, 200);
  assert.equal((await phone.ask<AccountListReply>('GET', 'accounts')).status, 200);
  assert.equal((await phone.ask('POST', 'onboarding/v3/customer', request)).status, 286);
});

test('what each category and merchant got adds up to the money out of a period', async () => {
  const phone = usePhone();
  await phone.logIn('sam@example.com');
  const days = 'accountIds=&fromDate=2026-01-31&toDate=2030-01-31&period=monthly&baseType=debit';
  const get = async <T>(path: string) =>
    (await phone.ask<T>('GET', `insights/cash-flow${path}?${days}`)).body;
  const items = await get<CashFlowItem[]>('');
  // The index is used in the second list too, so both replies must hold the same periods in the
  // same order.
  const current = items.findLastIndex(({ out }) => out !== 0);
  const { categoryGroups } = (await get<CashFlowCategoryTotals[]>('/category-totals'))[current]!;
  const total = categoryGroups.reduce((sum, { amount }) => sum + amount, 0);
  // Compared to the cent, since adding fractions can leave a tiny remainder, as 0.1 + 0.2 does.
  assert.equal(total.toFixed(2), items[current]!.out.toFixed(2));
});

test('the cash flow of a pay cycle is asked for until its last day, others until the day after it', async () => {
  const phone = usePhone();
  await phone.logIn('sam@example.com');
  // In the first two rows `toDate` is the day after: 1 January begins no period of its own. In the
  // last two it is the last day: 14 days from 24 December end on 6 January, and the month from 30
  // November ends on 30 December. Those periods begin on the cycle's own dates, not on `fromDate`.
  for (const [period, fromDate, toDate, begins] of [
    ['monthly', '2026-12-01', '2027-01-01', '2026-12-01'],
    ['weekly', '2026-12-14', '2026-12-28', '2026-12-14 2026-12-21'],
    ['fortnightly', '2026-12-23', '2027-01-06', '2026-12-24'],
    ['monthly', '2026-10-30', '2026-12-30', '2026-10-31 2026-11-30'],
  ]) {
    const query = `accountIds=&period=${period}&fromDate=${fromDate}&toDate=${toDate}`;
    const { body } = await phone.ask<CashFlowItem[]>('GET', `insights/cash-flow?${query}`);
    assert.equal(body.map(({ date }) => date).join(' '), begins);
  }
});

test('the bank takes back each of its own bills', async () => {
  const phone = usePhone();
  await phone.logIn('0400000001');
  const { customerId } = (await phone.ask<{ customerId: string }>('GET', 'customer-details')).body;
  const bills = `customer/${customerId}/bills`;
  // Sends each bill back just as it came, including the one whose frequency the app doesn't know.
  // The name in the assertion tells which bill was refused.
  for (const bill of (await phone.ask<Bill[]>('GET', bills)).body) {
    const { status } = await phone.ask('PUT', `${bills}/${bill.billId}`, bill);
    assert.equal(status, 204, bill.name);
  }
});
