/*
 * Logs customers in with a passkey and lets them manage passkeys, passwords and devices. Signing
 * in and enrolling both take two requests, joined by `session.passkeyChallenge`: `passkeyRequest`
 * or `passkeyCreation` draws the challenge and puts it into the options for the phone, and
 * `answers` later compares it with what comes back. A session holds one such challenge, so drawing
 * a new one makes an answer to the former one useless. `passkeyLogin` looks up the session itself,
 * while `loginMethods` expects customer and session in the context.
 */
import { Hono } from 'hono';
import { randomBytes, randomUUID } from 'node:crypto';
import type { Customer } from '../data/customers.ts';
import { forgetDevice, loginDevicesOf, rememberDevice } from '../login-devices.ts';
import { answersChallenge, completeLogin } from '../login-flow.ts';
import { fail, refuse } from '../replies.ts';
import { findSession } from '../sessions.ts';
import type { Session } from '../sessions.ts';
import type { Bank, BankContext, BankEnv } from '../state.ts';

const maxPasskeys = 5;

/** The parts of a public-key credential that the bank reads. */
interface Credential {
  id: string;
  response: { clientDataJSON: string };
}

/**
 * Credentials arrive as JSON text or as an object already parsed. The cast checks nothing, so a
 * missing field only shows up where it is read.
 */
const parse = (credential: unknown): Credential =>
  (typeof credential === 'string' ? JSON.parse(credential) : credential) as Credential;

/**
 * A phone has signed this session's challenge on the page that it names. The sandbox takes the
 * signature itself on trust: it keeps no public keys.
 */
function answers({ response }: Credential, origin: string, challenge?: string): boolean {
  // Node's `base64` decoder also takes the URL-safe alphabet. The challenge inside is base64url
  // text, the same form in which the session keeps it, so the two can be compared as strings.
  const data = JSON.parse(Buffer.from(response.clientDataJSON, 'base64').toString()) as {
    challenge: string;
    origin: string;
  };
  // Without a challenge in the session the answer is false, whatever the phone sent.
  return !!challenge && data.challenge === challenge && data.origin === origin;
}

/** What the phone is asked to sign. A customer without a passkey gets none. */
export function passkeyRequest(c: BankContext, session: Session): string | undefined {
  const passkeys = session.customer?.login.passkeys ?? [];
  // Returns before a challenge is drawn, so the session stays as it was.
  if (passkeys.length === 0) {
    return undefined;
  }
  session.passkeyChallenge = randomBytes(32).toString('base64url');
  return JSON.stringify({
    challenge: session.passkeyChallenge,
    rpId: new URL(c.req.url).hostname,
    allowCredentials: passkeys.map((id) => ({ type: 'public-key', id })),
    timeout: 60_000,
    userVerification: 'required',
  });
}

function passkeyCreation(c: BankContext, { customer, session }: BankEnv['Variables']) {
  session.passkeyChallenge = randomBytes(32).toString('base64url');
  const name = customer.details.mobileNumber;
  // A passkey is bound to its `rp.id`, so this host name must be formed as in `passkeyRequest`, or
  // enrolled passkeys won't be offered at login. `excludeCredentials` keeps an authenticator from
  // enrolling a second time for the same customer.
  return JSON.stringify({
    challenge: session.passkeyChallenge,
    rp: { id: new URL(c.req.url).hostname, name: 'Moravel' },
    user: {
      id: Buffer.from(customer.userId).toString('base64url'),
      name,
      displayName: `${customer.details.firstName} ${customer.details.lastName}`,
    },
    pubKeyCredParams: [-7, -257].map((alg) => ({ type: 'public-key', alg })),
    excludeCredentials: customer.login.passkeys.map((id) => ({ type: 'public-key', id })),
    authenticatorSelection: { residentKey: 'required', userVerification: 'required' },
    timeout: 60_000,
  });
}

/** Logging in with a passkey. */
export function passkeyLogin(bank: Bank): Hono<BankEnv> {
  return new Hono<BankEnv>().post('/challenge/fido2-assertion', async (c) => {
    const session = findSession(bank, c);
    const { assertion, flowId, origin, mobilePayload } = await c.req.json<{
      assertion: string;
      flowId: string;
      origin: string;
      mobilePayload?: string;
    }>();
    // The empty fallback lets a missing session run into the same refusal as the other failures.
    // `challenge` belongs to the login flow, `passkeyChallenge` to the passkey; both have to
    // match.
    const { customer, challenge, passkeyChallenge } = session ?? {};
    const credential = parse(assertion);
    // The order matters: `answers` parses the client data only once the session, the credential id
    // and the flow have passed.
    if (
      !session ||
      !customer?.login.passkeys.includes(credential.id) ||
      !answersChallenge(c, flowId, challenge) ||
      !answers(credential, origin, passkeyChallenge)
    ) {
      return refuse(c, 'IDENTITY-INVALID_PASSKEY', "We couldn't check your passkey.");
    }
    // The `!` relies on `answersChallenge` turning down a login that has no challenge.
    const { deviceId } = challenge!;
    return c.json(completeLogin(c, bank, session, customer, { deviceId, mobilePayload }));
  });
}

/**
 * Lists the ways to log in that are set up, the password first. The list is empty if there are
 * none.
 */
const challengeKinds = ({ login }: Customer) => [
  ...(login.password ? ['password'] : []),
  ...(login.passkeys.length > 0 ? ['passkey'] : []),
];

/** How a logged-in customer will log in from now on. */
export function loginMethods(bank: Bank): Hono<BankEnv> {
  return new Hono<BankEnv>()
    .get('/challenge', (c) => c.json(challengeKinds(c.var.customer)))
    .post('/identity/self/password', async (c) => {
      const { newPassword } = await c.req.json<{ newPassword?: string }>();
      return setPassword(c, newPassword);
    })
    .post('/v2/device', (c) => {
      // Checked before a challenge is drawn: a customer with 4 passkeys gets options for another,
      // one with 5 is refused.
      if (c.var.customer.login.passkeys.length >= maxPasskeys) {
        return refuse(
          c,
          'IDENTITY-FIDO2_DEVICE_LIMIT_EXCEEDED',
          'Maximum number of passkeys reached.',
        );
      }
      // The device id isn't stored yet. The activation request brings it back in its path.
      return c.json({
        deviceId: randomUUID(),
        publicKeyCredentialCreationOptions: passkeyCreation(c, c.var),
      });
    })
    .post('/v2/device/:deviceId/activate', async (c) => {
      const { attestation, origin } = await c.req.json<{ attestation: unknown; origin: string }>();
      const credential = parse(attestation);
      const { customer, session } = c.var;
      if (!answers(credential, origin, session.passkeyChallenge)) {
        return refuse(c, 'IDENTITY-INVALID_PASSKEY', "We couldn't check your passkey.");
      }
      const deviceUuid = c.req.param('deviceId');
      // The credential id is what login compares, while the device id is what the device list and
      // its removal use. `rememberDevice` gets both, which ties the passkey to its device.
      customer.login.passkeys.push(credential.id);
      customer.login.devices.push(deviceUuid);
      rememberDevice(c, customer, { deviceUuid, type: 'FIDO2', passkey: credential.id });
      return c.json({ deviceId: deviceUuid });
    })
    .get('/v2/devices', (c) => {
      const asking = c.req.query('deviceUuid');
      // Fields set to `undefined` are left out of the JSON, so `passkey` and `pairingKey` don't
      // reach the phone. They must come after the spread to have this effect. The device that asks
      // sees itself as not editable.
      return c.json(
        loginDevicesOf(c.var.customer).map((device) => ({
          ...device,
          passkey: undefined,
          pairingKey: undefined,
          isEditable: device.isEditable && device.deviceUuid !== asking,
        })),
      );
    })
    .delete('/device/:deviceId', (c) =>
      forgetDevice(bank, c.var.customer, c.req.param('deviceId'))
        ? c.body(null, 204)
        : fail(c, 403, 'This device stays.'),
    )
    .post('/identity/migration', (c) => {
      const mfaOptions = challengeKinds(c.var.customer);
      // Only a request for a passkey draws a challenge. Otherwise the reply just names the ways to
      // log in, and the session is left alone.
      return c.req.query('challenge') === 'passkey'
        ? c.json({
            mfaOptions,
            deviceId: randomUUID(),
            publicKeyCredentialCreationOptions: passkeyCreation(c, c.var),
          })
        : c.json({ mfaOptions });
    })
    .post('/identity/migration/complete', async (c) => {
      const { password } = await c.req.json<{ password?: string }>();
      // A password is optional here, and without one nothing changes. `/identity/self/password`
      // answers the same gap with a 400.
      return password ? setPassword(c, password) : c.body(null, 204);
    });
}

/**
 * Shared by the password route and the end of the migration. An empty password is refused like a
 * missing one, so a password once set can't be blanked here.
 */
function setPassword(c: BankContext, password?: string) {
  if (!password) {
    return fail(c, 400, 'Which password?');
  }
  c.var.customer.login.password = password;
  return c.body(null, 204);
}
