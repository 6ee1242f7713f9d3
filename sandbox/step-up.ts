import type { Context } from 'hono';
import { randomUUID } from 'node:crypto';
import { refuse, reply } from './replies.ts';
import type { Bank } from './state.ts';

/** The code of every message that this bank would send. */
export const securityCode = '123456';
/** Plays a code that came too late. */
export const expiredSecurityCode = '000000';

const minutesValid = 5;
const triesAllowed = 5;

export interface SecurityCode {
  otpUuid: string;
  /** What the code confirms, such as "PAYMENT". */
  action: string;
  expiresAt: number;
  tries: number;
}

/** Sending again under the same id replaces the code; the wrong tries count on. */
export function sendSecurityCode(
  bank: Bank,
  action: string,
  otpUuid: string = randomUUID(),
): SecurityCode {
  const earlier = bank.securityCodes.find((code) => code.otpUuid === otpUuid);
  const expiresAt = Date.now() + minutesValid * 60_000;
  const sent = { otpUuid, action, expiresAt, tries: earlier?.tries ?? 0 };
  bank.securityCodes = [...bank.securityCodes.filter((code) => code !== earlier), sent];
  return sent;
}

/** Status 466: the app asks for the code and sends the request again with it. */
export function askForSecurityCode(c: Context, bank: Bank, action: string) {
  const { otpUuid } = sendSecurityCode(bank, action);
  return reply(c, 466, {
    message: `${action}:${otpUuid}`,
    stackError: { code: 'STEP_UP' },
    dialog: {
      type: 'StepUp',
      data: {
        title: 'Enter security code',
        message: "We've sent a code to your mobile to check it's you.",
        type: 'none',
      },
      buttons: [],
    },
  });
}

/** A code counts once, for the message it came with. */
export function checkSecurityCode(
  bank: Bank,
  otpUuid: string,
  typed: string,
): 'right' | 'wrong' | 'expired' | 'blocked' {
  const sent = bank.securityCodes.find((code) => code.otpUuid === otpUuid);
  if (!sent || sent.expiresAt < Date.now() || typed === expiredSecurityCode) {
    return 'expired';
  }
  if (sent.tries >= triesAllowed) {
    return 'blocked';
  }
  if (typed !== securityCode) {
    sent.tries++;
    return 'wrong';
  }
  bank.securityCodes.splice(bank.securityCodes.indexOf(sent), 1);
  return 'right';
}

/** Codes with which the identity service refuses one. */
export const codeRefusals: Record<
  'wrong' | 'expired' | 'blocked',
  [code: string, message: string]
> = {
  wrong: ['AUTH-30011', "That security code isn't right."],
  expired: ['AUTH-30012', 'That security code has expired. Ask for a new one.'],
  blocked: ['AUTH-25000', 'Too many wrong codes. Please start again.'],
};

/** What a request carries that repeats a refused one. */
export interface TypedCode {
  action: string;
  otp: string;
  otpUuid: string;
}

/** The "no" to a request with a wrong or missing code, or nothing if the code is right. */
export function refuseWrongCode(c: Context, bank: Bank, typed?: TypedCode): Response | undefined {
  return checkSecurityCode(bank, typed?.otpUuid ?? '', typed?.otp ?? '') === 'right'
    ? undefined
    : refuse(c, 'FEA-424', "That security code isn't right. Please try again.");
}
