import { HttpErrorResponse } from '@angular/common/http';
import { DefaultErrorMessage } from './default-texts';
import { httpErrorHelpers } from './http-error-helpers';

it.each([
  ['the bank’s answer', { status: 400, error: { message: 'No such payee.' } }, 'No such payee.'],
  [
    'a lost connection',
    { status: 0, error: new TypeError('Failed to fetch') },
    DefaultErrorMessage,
  ],
])('has a text for customers after %s', (_, failure, text) => {
  expect(httpErrorHelpers.getErrorMessageByCode(new HttpErrorResponse(failure))).toBe(text);
});
