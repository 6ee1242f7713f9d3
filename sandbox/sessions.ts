import type { MiddlewareHandler } from 'hono';
import { randomBytes, randomUUID } from 'node:crypto';
import type { Customer } from './data/customers.ts';
import type { Challenge } from './login-flow.ts';
import { fail } from './replies.ts';
import type { Bank, BankContext, BankEnv } from './state.ts';

/**
 * How far a login has come: the customer has been named, has given a password, card or passcode, or
 * has given the security code too. Only the last opens the customer's data.
 */
export type LoginStep = 'named' | 'proven' | 'loggedIn';

export interface Tokens {
  accessToken: string;
  sessionToken: string;
  refreshToken: string;
  idToken: string;
  keycloakIdentity: string;
  keycloakSession: string;
}

export interface Session {
  /** The same for all sessions that grew out of one login. */
  loginId: string;
  step: LoginStep;
  /** Missing while somebody tries a name that the bank does not know: the bank doesn't let on. */
  customer?: Customer;
  tokens: Tokens;
  expiresAt: number;
  challenge?: Challenge;
  /** On which the customer has logged in. */
  deviceId?: string;
  /** What a passkey has to sign. */
  passkeyChallenge?: string;
}

const secret = () => randomBytes(24).toString('base64url');
const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

/** A token that the app can read the user name from. The bank knows it again by its random end. */
function readableToken(username: string, lifetime: number): string {
  const exp = Math.floor(Date.now() / 1000) + lifetime;
  return [
    encode({ alg: 'HS256', typ: 'JWT' }),
    encode({ preferred_username: username, exp }),
    secret(),
  ].join('.');
}

export function openSession(
  bank: Bank,
  step: LoginStep,
  customer: Customer | undefined,
  loginId: string = randomUUID(),
): Session {
  const accessToken = readableToken(customer?.username ?? '', bank.tokenLifetime);
  const session: Session = {
    loginId,
    step,
    customer,
    expiresAt: Date.now() + bank.tokenLifetime * 1000,
    tokens: {
      accessToken,
      // Before there is a session of its own, the app sends the access token in both headers.
      sessionToken:
        step === 'named'
          ? accessToken
          : readableToken(customer?.username ?? '', bank.tokenLifetime),
      refreshToken: secret(),
      idToken: secret(),
      keycloakIdentity: secret(),
      keycloakSession: secret(),
    },
  };
  bank.sessions.push(session);
  return session;
}

export function endLogin(bank: Bank, { loginId }: Session): void {
  bank.sessions = bank.sessions.filter((session) => session.loginId !== loginId);
}

/** The live session that the request's two tokens belong to. */
export function findSession(bank: Bank, c: BankContext): Session | undefined {
  return bank.sessions.find(
    ({ tokens, expiresAt }) =>
      tokens.accessToken === c.req.header('x-access-token') &&
      tokens.sessionToken === c.req.header('x-auth-token') &&
      expiresAt > Date.now(),
  );
}

/** Lets only logged-in customers on to the routes that are mounted after it. */
export function requireLogin(bank: Bank): MiddlewareHandler<BankEnv> {
  return async (c, next) => {
    const session = findSession(bank, c);
    if (session?.step !== 'loggedIn' || !session.customer) {
      return fail(c, 401, 'Please log in.');
    }
    c.set('session', session);
    c.set('customer', session.customer);
    return next();
  };
}

/** Lets on whoever has come so far as to hold a token, also people who are joining the bank. */
export function requireToken(bank: Bank): MiddlewareHandler<BankEnv> {
  return async (c, next) => {
    const token = c.req.header('x-access-token');
    return bank.sessions.some(
      ({ tokens, expiresAt }) => tokens.accessToken === token && expiresAt > Date.now(),
    )
      ? next()
      : fail(c, 401, 'Please log in.');
  };
}
