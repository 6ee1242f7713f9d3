/*
 * Leads a login from a name to a full session. A session opens with or without a known customer,
 * and its challenge holds the flowId and the device. A password, card or call centre code is the
 * first factor, after which sendLoginCode takes over; the code is then checked against the
 * session's challenge and completeLogin finishes. A device that is already paired needs no code
 * and, on authorize, no first factor either. The state between requests lives in the session and
 * in the counters on the customer's login.
 */
import { Hono } from 'hono';
import { findCustomer } from '../data/customers.ts';
import type { Customer } from '../data/customers.ts';
import {
  answersChallenge,
  completeLogin,
  isPaired,
  newChallenge,
  sendLoginCode,
} from '../login-flow.ts';
import { fail, refuse } from '../replies.ts';
import { findSession, openSession } from '../sessions.ts';
import type { Bank, BankContext, BankEnv } from '../state.ts';
import {
  checkSecurityCode,
  codeRefusals,
  expiredSecurityCode,
  sendSecurityCode,
} from '../step-up.ts';
import { passkeyRequest } from './passkeys.ts';

/** What the call centre tells everybody on the phone. */
const callCentreCode = '654321';
/**
 * The fifth wrong password locks the login, and the third wrong card attempt does the same for
 * cards.
 */
const passwordTries = 5;
const cardPinTries = 3;

/** The customer says who they are, proves it with one factor and confirms it with a code by SMS. */
export function login(bank: Bank): Hono<BankEnv> {
  return new Hono<BankEnv>()
    .post('/welcome', async (c) => {
      const { identity } = await c.req.json<{ identity?: string }>();
      if (!identity) {
        return refuse(c, 'IDENTITY-MISSING', 'Enter your email or mobile number.', 400);
      }
      // An unknown identity gets a session and the same kind of answer. It fails only at the next
      // step, where it looks like a wrong password or card.
      const { tokens } = openSession(bank, 'named', findCustomer(bank.customers, identity));
      return c.json({ accessToken: tokens.accessToken, providerAlias: 'v2' });
    })
    .get('/session/authorize', (c) => {
      const username = c.req.query('username');
      // Without a username the customer comes from the session that the request already has, for
      // example the one from /welcome.
      const customer = username
        ? findCustomer(bank.customers, username)
        : findSession(bank, c)?.customer;
      const session = openSession(bank, 'named', customer);
      const challenge = newChallenge(c, customer);
      const mobilePayload = c.req.query('mobilePayload');
      // A paired device completes the login at once, so the challenge isn't stored and no passkey
      // request is made.
      if (customer && mobilePayload && isPaired(customer.login.pairingKeys, mobilePayload)) {
        return c.json(completeLogin(c, bank, session, customer, { ...challenge, mobilePayload }));
      }
      // Stored for the later steps: the device and code routes compare the flowId they receive
      // with this one.
      session.challenge = challenge;
      return c.json({
        ...challenge,
        accessToken: session.tokens.accessToken,
        publicKeyCredentialRequestOptions: passkeyRequest(c, session),
      });
    })
    .post('/challenge/password', async (c) => {
      const session = findSession(bank, c);
      if (!session) {
        return fail(c, 401, 'Please start again.');
      }
      const { password } = await c.req.json<{ password?: string }>();
      const { customer } = session;
      const no = checkPassword(c, customer, password);
      // checkPassword returns nothing only for a known customer. The second half of the test tells
      // the compiler so.
      if (no || !customer) {
        return no ?? refuseWrongPassword(c);
      }
      const mobilePayload = c.req.query('mobilePayload');
      return mobilePayload && isPaired(customer.login.pairingKeys, mobilePayload)
        ? c.json(
            completeLogin(c, bank, session, customer, {
              ...newChallenge(c, customer),
              mobilePayload,
            }),
          )
        : sendLoginCode(c, bank, session, customer);
    })
    .post('/challenge/card-pin', async (c) => {
      const session = findSession(bank, c);
      if (!session) {
        return fail(c, 401, 'Please start again.');
      }
      const card = await c.req.json<{ cardLastFourDigits?: string; cardPin?: string }>();
      const { customer } = session;
      const no = checkCard(c, customer, card);
      // The exclamation mark holds because checkCard refuses whenever there is no customer.
      return no ?? sendLoginCode(c, bank, session, customer!);
    })
    .post('/challenge/call-center-code', async (c) => {
      const session = findSession(bank, c);
      if (!session) {
        return fail(c, 401, 'Please start again.');
      }
      const { otp } = await c.req.json<{ otp?: string }>();
      const { customer } = session;
      // Tested before the code, so with a shared mobile number even the right code doesn't help.
      if (customer?.login.trouble === 'shared mobile') {
        return refuseSharedMobile(c);
      }
      if (otp === expiredSecurityCode) {
        return refuse(c, 'IDENTITY-EXPIRED_CALL_CENTER_CODE', 'That passcode has expired.');
      }
      return customer && otp === callCentreCode
        ? sendLoginCode(c, bank, session, customer)
        : refuse(c, 'IDENTITY-INVALID_CALL_CENTER_CODE', "That passcode isn't right.");
    })
    .post('/session/device/:deviceId?', async (c) => {
      const challenge = findSession(bank, c)?.challenge;
      const { flowId } = await c.req.json<{ flowId?: string }>();
      // A new code is sent only for the flow that this session began; a flowId from elsewhere gets
      // 401.
      if (!challenge || challenge.flowId !== flowId) {
        return fail(c, 401, 'Please start again.');
      }
      // The code is filed under the flowId, which is where /challenge/otp looks for it.
      sendSecurityCode(bank, 'LOGIN', flowId);
      return c.json({ deviceId: challenge.deviceId, flowId });
    })
    .post('/challenge/otp', async (c) => {
      const session = findSession(bank, c);
      const answer = await c.req.json<{
        flowId: string;
        otpValue: string;
        mobilePayload?: string;
      }>();
      const { customer, challenge } = session ?? {};
      // The code is the second factor, so it counts only once the session's step is 'proven'. The
      // answer must also fit the stored challenge, or the customer has to start again.
      if (
        session?.step !== 'proven' ||
        !customer ||
        !challenge ||
        !answersChallenge(c, answer.flowId, challenge)
      ) {
        return fail(c, 401, 'Please start again.');
      }
      const result = checkSecurityCode(bank, answer.flowId, answer.otpValue);
      if (result !== 'right') {
        return refuse(c, ...codeRefusals[result]);
      }
      // Only reported after the right code, just before the device would be added to the login.
      if (customer.login.trouble === 'too many devices') {
        return refuse(c, 'IDENTITY-PAIRED_DEVICE_LIMIT_EXCEEDED', 'Too many devices.');
      }
      const { deviceId } = challenge;
      const { mobilePayload } = answer;
      return c.json(completeLogin(c, bank, session, customer, { deviceId, mobilePayload }));
    });
}

const refuseWrongPassword = (c: BankContext) =>
  refuse(c, 'IDENTITY-INVALID_PASSWORD', "That password isn't right.");

const refuseSharedMobile = (c: BankContext) =>
  refuse(c, 'FEA-427', 'Several customers share this mobile number.');

/** The refusal, or nothing when the customer may go on. */
function checkPassword(c: BankContext, customer?: Customer, password?: string) {
  // Without a customer the answer is that of a wrong password. Shared and disabled logins are
  // refused before the password is looked at, and these refusals don't count as tries.
  const login = customer?.login;
  if (!login) {
    return refuseWrongPassword(c);
  }
  if (login.trouble === 'shared mobile') {
    return refuseSharedMobile(c);
  }
  if (login.trouble === 'disabled') {
    return refuse(c, 'IDENTITY-USER_DISABLED', 'This login is disabled.');
  }
  // Once five tries were wrong, the right password is refused too. The fifth wrong one raises the
  // counter from 4 to 5 and already gets the refusal for too many attempts.
  const locked = login.wrongPasswords >= passwordTries;
  if (!locked && password && login.password === password) {
    // Only somebody who knows the old password learns that it has expired.
    return login.trouble === 'password expired'
      ? refuse(c, 'IDENTITY-PASSWORD_CHANGE_REQUIRED', 'Please change your password.')
      : undefined;
  }
  login.wrongPasswords++;
  return login.wrongPasswords < passwordTries
    ? refuseWrongPassword(c)
    : refuse(c, 'IDENTITY-PASSWORD_TOO_MANY_ATTEMPTS', 'Too many wrong passwords.');
}

/**
 * Returns nothing when the card proves the customer. Digits and PIN must both fit one of the
 * customer's cards.
 */
function checkCard(
  c: BankContext,
  customer: Customer | undefined,
  { cardLastFourDigits, cardPin }: { cardLastFourDigits?: string; cardPin?: string },
) {
  const login = customer?.login;
  const held = customer?.cards.find(({ card }) => card.cardNumber.slice(-4) === cardLastFourDigits);
  if (login && login.wrongCardPins < cardPinTries && held && held.pin === cardPin) {
    // The details were right but the card is locked or not in normal status, so this refusal
    // leaves the counter as it is.
    return held.card.cardStatus === 'normal' && !held.card.locked
      ? undefined
      : refuse(c, 'IDENTITY-CARD_INCORRECT_STATUS', "You can't log in with this card.");
  }
  // Counts before comparing: the third wrong try makes 2 into 3 and is refused as too many. From
  // then on the right details fail the test above and end here as well. Without a customer nothing
  // is counted.
  if (login && ++login.wrongCardPins >= cardPinTries) {
    return refuse(c, 'IDENTITY-CARD_TOO_MANY_ATTEMPTS', 'Too many wrong card details.');
  }
  return refuse(c, 'IDENTITY-INVALID_CARD', "Those card details don't match. Please try again.");
}
