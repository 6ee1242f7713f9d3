import { randomBytes, randomUUID } from 'node:crypto';
import type { Customer } from './data/customers.ts';
import { rememberDevice } from './login-devices.ts';
import { openSession } from './sessions.ts';
import type { Session } from './sessions.ts';
import type { Bank, BankContext } from './state.ts';
import { sendSecurityCode } from './step-up.ts';

/** What the app must quote when it answers a challenge. */
export interface Challenge {
  deviceId: string;
  flowId: string;
  nonce: string;
  session: string;
  state: string;
}

export function newChallenge(c: BankContext, customer?: Customer): Challenge {
  const deviceId = c.req.header('x-device-id') ?? '';
  return {
    deviceId: customer?.login.devices.includes(deviceId) ? deviceId : randomUUID(),
    flowId: randomUUID(),
    nonce: randomUUID(),
    session: randomBytes(12).toString('base64url'),
    state: randomUUID(),
  };
}

/** The app repeats three values of the challenge in the query and the flow in the body. */
export function answersChallenge(c: BankContext, flowId: string, challenge?: Challenge): boolean {
  return (
    challenge?.flowId === flowId &&
    (['nonce', 'session', 'state'] as const).every((name) => c.req.query(name) === challenge[name])
  );
}

/** The first factor was right: a code goes to the customer's mobile. */
export function sendLoginCode(
  c: BankContext,
  bank: Bank,
  { loginId }: Session,
  customer: Customer,
) {
  const session = openSession(bank, 'proven', customer, loginId);
  const challenge = newChallenge(c, customer);
  session.challenge = challenge;
  sendSecurityCode(bank, 'LOGIN', challenge.flowId);
  const { accessToken, sessionToken } = session.tokens;
  return c.json({
    ...challenge,
    accessToken,
    sessionToken,
    // The app draws its mask over the digits that it gets, so the hidden ones travel as zeros.
    maskedMobileNumber: customer.details.mobileNumber.slice(-3).padStart(10, '0'),
  });
}

/** The customer is in. The reply of every completed log-in. */
export function completeLogin(
  c: BankContext,
  bank: Bank,
  { loginId }: Session,
  customer: Customer,
  { deviceId, mobilePayload }: { deviceId: string; mobilePayload?: string },
) {
  const { login } = customer;
  login.wrongPasswords = 0;
  login.wrongCardPins = 0;
  if (!login.devices.includes(deviceId)) {
    login.devices.push(deviceId);
  }
  const session = openSession(bank, 'loggedIn', customer, loginId);
  session.deviceId = deviceId;
  return {
    ...session.tokens,
    refreshExpiresIn: bank.tokenLifetime,
    authKey: randomUUID(),
    deviceId,
    username: customer.username,
    userId: customer.userId,
    email: customer.details.email,
    mobileNumber: customer.details.mobileNumber,
    providerAlias: 'v2',
    ...pairing(c, customer, deviceId, mobilePayload),
  };
}

/** A device that can send a payload, but is not paired yet, gets a key to pair with. */
function pairing(c: BankContext, customer: Customer, deviceUuid: string, mobilePayload?: string) {
  const { login } = customer;
  if (!mobilePayload || isPaired(login.pairingKeys, mobilePayload)) {
    return { type: 'authentication' };
  }
  const pairingKey = randomUUID();
  login.pairingKeys.push(pairingKey);
  rememberDevice(c, customer, { deviceUuid, type: 'DEVICE', pairingKey });
  return { type: 'authentication,pairing', pairingKey };
}

/** The sandbox reads no real payload: one that holds the key of a pairing comes from that device. */
export function isPaired(pairingKeys: string[], mobilePayload: string): boolean {
  return pairingKeys.some((key) => mobilePayload.includes(key));
}
