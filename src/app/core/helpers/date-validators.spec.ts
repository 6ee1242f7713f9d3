/*
 * Runs each validator on a bare form control and compares the error keys, with the clock frozen at
 * 15 March 2026. The first table covers the form of a date, the second the days on either side of
 * each limit.
 */
import { FormControl, type ValidatorFn } from '@angular/forms';
import {
  domesticPassportExpiry,
  expiryDate,
  internationalPassportExpiry,
  maxDate,
  minAgeValidator,
  minDate,
  yearMonthDateValidator,
} from './date-validators';

/**
 * No error gives the empty text.
 */
const failed = (rule: ValidatorFn, value: string) =>
  Object.keys(rule(new FormControl(value)) ?? {}).join();

// The afternoon matters: an expiry date of today means midnight, which would already have passed
// if `expiryDate` compared it with the present moment.
beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 2, 15, 16, 30) }));
afterEach(() => vi.useRealTimers());

// "01-02-2026" has the right length and three parts, so it gets past the format check and fails on
// "2026" as its day.
it.each([
  ['', ''],
  ['2024-02-29', ''],
  ['2026-02-29', 'invalidDay'],
  ['2026-04-31', 'invalidDay'],
  ['2026-13-01', 'invalidMonth'],
  ['2026-1-01', 'invalidFormat'],
  ['01-02-2026', 'invalidDay'],
  ['2026/02/01', 'invalidFormat'],
])('tells what is wrong with the date "%s": "%s"', (value, key) => {
  expect(failed(yearMonthDateValidator(true), value)).toBe(key);
});

// "2008-02-30" passes the age rule because it is no date at all, which is left to
// `yearMonthDateValidator`.
it.each([
  ['minAge', minAgeValidator(18), ['2008-03-15', '2008-02-30'], ['2008-03-16', '2030-01-01']],
  ['minDate', minDate('2026-03-10'), ['2026-03-11'], ['2026-03-10', '2026-03-09']],
  ['maxDate', maxDate('2026-03-10'), ['2026-03-09'], ['2026-03-10', '2026-03-11']],
  ['expired', expiryDate, ['2026-03-15', '2026-03'], ['2026-03-14', '2026-02']],
  ['expired', domesticPassportExpiry, ['2024-03-16', '2030-01-01'], ['2024-03-15', '2010-01']],
  ['expired', internationalPassportExpiry, ['2026-03-16'], ['2026-03-15', '2026-03']],
])('%s passes and refuses the right days', (key, rule, right, wrong) => {
  expect(right.map((value) => failed(rule, value))).toEqual(right.map(() => ''));
  expect(wrong.map((value) => failed(rule, value))).toEqual(wrong.map(() => key));
});
