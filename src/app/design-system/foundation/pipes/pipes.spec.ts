/*
 * Tests the pipes as plain objects, without Angular's test bed, mostly through tables of input and
 * expected text. The clock is fixed before each test, since several pipes measure against the
 * present.
 */
import { AbbreviateNumberPipe } from './abbreviate-number.pipe';
import {
  CurrencyWithSymbolPipe,
  getRemoveTrailingZerosDigitsInfo,
} from './currency-with-symbol.pipe';
import { DateCountdownPipe } from './date-countdown.pipe';
import { DateWithTodayPipe } from './date-with-today.pipe';
import { HideMobileNumberPipe } from './hide-mobile-number.pipe';
import { ImageNamePipe } from './image-name.pipe';
import { LastUpdatedPipe } from './last-updated.pipe';
import { PeriodPipe } from './period.pipe';
import { PossessivePipe } from './possessive.pipe';
import { TruncateWordsPipe } from './truncate-words.pipe';
import { TruncatePipe } from './truncate.pipe';

beforeEach(() => {
  // Only Date is faked; timers keep running for real.
  vi.useFakeTimers({ toFake: ['Date'] });
  // Months count from 0, so this is 5 March 2024, a Tuesday, at 15:07 local time.
  vi.setSystemTime(new Date(2024, 2, 5, 15, 7));
});
afterEach(() => void vi.useRealTimers());

const minute = 60;
const day = 24 * 60 * minute;

// The rows sit on the limits between wordings: 2 and 3 seconds, 10 seconds, a minute, and the last
// second before a full day. The negative age is a moment one minute ahead.
it.each([
  [-minute, 'Updated just now'],
  [2, 'Updated just now'],
  [3, 'Updated a few seconds ago'],
  [10, 'Updated 10 seconds ago'],
  [minute, 'Updated 1 minute ago'],
  [day - 1, 'Updated 23 hours ago'],
  [day, 'Updated 4 Mar 2024'],
  [400 * day, ''],
])('tells an age of %d seconds as "%s"', (age, text) => {
  expect(new LastUpdatedPipe().transform(new Date(Date.now() - age * 1000))).toBe(text);
});

// The empty prefix brings out the capital. The second date is over two years old and shows only
// because the last argument allows it.
it('begins with a capital where no word stands before it, and dates the old on request', () => {
  const pipe = new LastUpdatedPipe();
  expect(pipe.transform(new Date(), '')).toBe('Just now');
  expect(pipe.transform('2022-01-31T09:05:00', '', true, true)).toBe('31 Jan 2022 9:05 am');
});

// One value feeds both pipes, from the day before the fixed date to three days after it. The
// countdown has no word for yesterday, only that the date has passed.
it.each([
  ['2024-03-04', 'Yesterday, 4 Mar 2024', 'Due date has passed'],
  ['2024-03-05', 'Today, 5 Mar 2024', 'Today'],
  ['2024-03-06', 'Tomorrow, 6 Mar 2024', 'Tomorrow'],
  ['2024-03-08', 'Fri, 8 Mar 2024', 'In 3 days'],
  ['', '', ''],
])('names the day %s "%s", and as a due date "%s"', (value, name, countdown) => {
  const named = new DateWithTodayPipe();
  expect(named.transform(value, 'EEE', 'd MMM y')).toBe(name);
  expect(new DateCountdownPipe().transform(value)).toBe(countdown);
});

// The null end takes the fixed date, 5 March.
it('writes a period, up to today where it is open', () => {
  const period = { startDate: '2024-03-01', endDate: null };
  expect(new PeriodPipe().transform(period)).toBe('1 Mar - 5 Mar 2024');
});

// 999,999 stays at 999.9k because decimals are cut, and reaches 1m only with ceil. Zero gets no
// sign even when one is asked for, and null stays null.
it.each([
  [1500, {}, '1.5k'],
  [-1500, {}, '1.5k'],
  [-1500, { withSign: true }, '-1.5k'],
  [999_999, {}, '999.9k'],
  [999_999, { ceil: true }, '1m'],
  [1_234_567, { decimalPlace: 2 }, '1.23m'],
  [1_150_000, { decimalPlace: 2 }, '1.15m'],
  [100, { withSign: true }, '+100'],
  [0, { withSign: true }, '0'],
  [null, {}, null],
])('abbreviates %s with %o to %s', (value, settings, text) => {
  expect(new AbbreviateNumberPipe().transform(value, settings)).toBe(text);
});

// The last setting may be a sign rule or a digits pattern. Without a rule the sign follows the
// value, plus included; "none" drops it, and "-" forces a minus except on zero.
it.each([
  [1234.5, [], '+$1,234.50'],
  [-1234.5, [], '-$1,234.50'],
  [0, ['-'], '$0.00'],
  [-12, ['none'], '$12.00'],
  [12, ['-'], '-$12.00'],
  ['50', ['1.0-2'], '+$50'],
  ['', [], ''],
])('writes the amount %s with %o as %s', (value, settings, text) => {
  const pipe = new CurrencyWithSymbolPipe();
  expect(pipe.transform(value, 'AUD', 'symbol-narrow', ...settings)).toBe(text);
});

// 12.50 is not whole, so it keeps two decimals; text that is no number is treated like null.
it.each([
  [12, '1.0-2'],
  ['12.50', '1.2'],
  [null, '1.0-3'],
  ['soon', '1.0-3'],
])('shows the cents of %s with the digits %s', (value, digits) => {
  expect(getRemoveTrailingZerosDigitsInfo(value)).toBe(digits);
});

// The part before the first hyphen stays readable as the country. Without a hyphen everything but
// the last three digits is masked, and spaces become hyphens in both cases.
it.each([
  ['+61-412 345 678', '+61-XXX-XXX-678'],
  ['0412 345 678', 'XXXX-XXX-678'],
])('hides the mobile number %s as %s', (number, hidden) => {
  expect(new HideMobileNumberPipe().transform(number)).toBe(hidden);
});

// The default length is 25 before the dots. With the third argument the cut falls back to a whole
// word: 12 characters would end in "Fr", so "Friday" goes entirely. Cutting by words drops the
// comma left at the end, and a text of exactly two words stays whole.
it('shortens texts', () => {
  const truncate = new TruncatePipe();
  expect(truncate.transform('a'.repeat(30))).toBe('a'.repeat(25) + '...');
  expect(truncate.transform('Dinner on Friday', 12, true)).toBe('Dinner on...');
  const truncateWords = new TruncateWordsPipe();
  expect(truncateWords.transform('Cafes, bars, pubs', 2)).toBe('Cafes, bars...');
  expect(truncateWords.transform('Cafes, bars', 2)).toBe('Cafes, bars');
});

// A name ending in s takes the apostrophe alone, and brackets leave no trace in the file name.
it('makes names into what stands beside them', () => {
  expect(new PossessivePipe().transform('James')).toBe("James'");
  expect(new PossessivePipe().transform('Ruby')).toBe("Ruby's");
  expect(new ImageNamePipe().transform('Corner Store (North)')).toBe('corner-store-north.png');
});
