/*
 * Checks which text a customer gets for a failed call, and whether a failure counts as a definite
 * no or leaves the outcome open.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { DefaultErrorMessage } from './default-texts';
import { hasNoAnswer, httpErrorHelpers } from './http-error-helpers';

it.each([
  ['the bank’s answer', { status: 400, error: { message: 'No such payee.' } }, 'No such payee.'],
  [
    'a lost connection',
    { status: 0, error: new TypeError('Failed to fetch') },
    DefaultErrorMessage,
  ],
])('has a text for customers after %s', (_, failure, text) => {
  // Neither body has a code, so the table doesn't decide: status 400 lets the bank's message
  // through, while status 0 discards "Failed to fetch".
  expect(httpErrorHelpers.getErrorMessageByCode(new HttpErrorResponse(failure))).toBe(text);
});

// The rows pair statuses with and without a code: 200 is open without one but a refusal with one,
// whereas 408 and 500 stay open despite a code.
it.each([
  ['no connection', { status: 0 }, true],
  ['an error of the app itself', { error: { stackError: { code: 'OBP-20022' } } }, true],
  ['a gateway that gave up', { status: 504 }, true],
  ['a fault of the bank, with a code', coded(500), true],
  ['a request that took too long, with a code', coded(408), true],
  ['a success that broke off', { status: 200 }, true],
  ['a refusal', coded(422), false],
  ['a refusal without a code', { status: 404 }, false],
  ['a feature that the bank has switched off', coded(200), false],
])('knows whether the bank has said no: %s', (_, failure, unknown) => {
  expect(hasNoAnswer(failure)).toBe(unknown);
});

/**
 * Uses the same code for each status, so that only the status differs between the coded rows.
 */
function coded(status: number) {
  return { status, error: { stackError: { code: 'OBP-20022' } } };
}
