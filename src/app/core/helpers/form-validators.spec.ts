/*
 * Runs validators on a bare FormControl, without a form or a template. One table holds, for a
 * rule, the values it must pass and those it must refuse under its own error key. The asynchronous
 * check of a PIN follows separately, with prepared answers in place of the back end.
 */
import { FormControl, type ValidatorFn } from '@angular/forms';
import { firstValueFrom, type Observable, of } from 'rxjs';
import { emailValidator, formValidators } from './form-validators';

/**
 * Joins the error keys: a pass gives '', and a second, unexpected key would show as well.
 */
const failed = (rule: ValidatorFn, value: unknown) =>
  Object.keys(rule(new FormControl(value)) ?? {}).join();

// minAmount refuses '' and null because Number makes both 0, which is below 0.01; amountZero
// passes '' and '.' because parseFloat gives NaN. A PIN of another length than the given size
// passes, so '111' isn't repeated yet. 7890 and 0987 count as sequences because the rows run on
// past 9 and 0.
it.each([
  ['amount', formValidators.amount, ['', '12', '12.', '.5', '1.25'], ['.', '1.255', '1,000', '-1']],
  ['amountZero', formValidators.amountZero, ['', '0.01', '.'], ['0', '0.', '0.00']],
  ['maxAmount', formValidators.maxAmount(20), ['', '20', '20.00'], ['20.01', '100']],
  ['minAmount', formValidators.minAmount(0.01), ['0.01', '1'], ['', '0', null]],
  [
    'mobileNumber',
    formValidators.mobileNumber,
    ['', '0400 000 001', '+61 (400) 000-001'],
    ['0300 000 001', '400000001', '04000000011'],
  ],
  [
    'emailMobileNumber',
    formValidators.emailMobileNumber,
    ['a@b.com', '0400000001'],
    ['a@b', '0400'],
  ],
  [
    'email',
    emailValidator,
    ['', "o'neil.j+1@mail.example.org", '"a\\ b"@c.com'],
    ['a..b@c.com', 'a@b', 'a b@c.com', 'a@-c.com'],
  ],
  ['name', formValidators.name, ["Mary-Anne O'Neil"], ['Zoë', 'R2']],
  ['nonAsciiCharacters', formValidators.nonAsciiCharacters, ['', 'Rent May'], ['Rent ✓']],
  ['pinRepeated', formValidators.pinRepeated(4), ['111', '1112'], ['1111']],
  ['pinSequence', formValidators.pinSequence(4), ['123', '1357'], ['7890', '0987', '4321']],
])('%s passes and refuses the right values', (key, rule, right, wrong) => {
  expect(right.map((value) => failed(rule, value))).toEqual(right.map(() => ''));
  expect(wrong.map((value) => failed(rule, value))).toEqual(wrong.map(() => key));
});

it('refuses a PIN that the bank knows as the date of birth, and says when the check failed', async () => {
  // `of` answers on subscription, so nothing has to be awaited from `check`. The cast is needed
  // because an AsyncValidatorFn may also return a promise.
  const judge = (answer: object) =>
    firstValueFrom(
      formValidators.dateOfBirth(
        () => true,
        () => undefined,
        of(answer),
      )(new FormControl('1203')) as Observable<unknown>,
    );
  expect(await judge({ isDob: true })).toEqual({ dateOfBirth: { value: '1203' } });
  expect(await judge({ error: 'No connection' })).toEqual({ asyncError: true });
  expect(await judge({ isDob: false })).toBeNull();
});
