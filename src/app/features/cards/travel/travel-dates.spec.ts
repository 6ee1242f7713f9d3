/*
 * Checks the date rules on both sides of their limits, with the clock held still.
 */
import { FormControl } from '@angular/forms';
import {
  afterDepartureDateValidator,
  departureDateMoreThanYearValidator,
  moreThanFiveYearsValidator,
} from './travel-dates';

// A date without a time is parsed as midnight, so at noon 2025-03-10 is already more than a year
// back and 2025-03-11 is the first day taken.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-10T12:00') }));
afterEach(() => void vi.useRealTimers());

const departure = new FormControl('2026-04-01');

it.each([
  ['departure', departureDateMoreThanYearValidator, '2025-03-11', '2025-03-10'],
  ['departure', departureDateMoreThanYearValidator, '2027-03-10', '2027-03-11'],
  ['return', afterDepartureDateValidator(departure), '2026-04-01', '2026-03-31'],
  ['return', moreThanFiveYearsValidator, '2031-03-10', '2031-03-11'],
])('the last %s that the bank takes', (_, rule, right, wrong) => {
  expect(rule(new FormControl(right))).toBeNull();
  expect(rule(new FormControl(wrong))).not.toBeNull();
  expect(rule(new FormControl('2026-0'))).toBeNull(); // the field itself refuses it
});
