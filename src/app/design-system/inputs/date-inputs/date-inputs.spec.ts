/*
 * Checks which error text each date field gives after a submit, and how separate day, month and
 * year boxes become one ISO-style string in the form group. The table covers the texts, with the
 * clock held on one day so that ages and expiry dates stay put. The later tests type into the
 * boxes or set the group's value, then compare both sides. Those that type first attach the field
 * to the document, since focus only works there.
 */
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { FormGroup } from '@angular/forms';
import userEvent from '@testing-library/user-event';
import { submittedField } from '../testing';
import { DateDatepickerInputComponent } from './date-datepicker-input.component';
import { DateExpiryInputComponent } from './date-expiry-input.component';
import { DateInputComponent } from './date-input.component';
import { DatePassportExpiryInputComponent } from './date-passport-expiry-input.component';
import { DobInputComponent } from './dob-input.component';

// Month 4 is May, so today is 10 May 2026, at noon. Only Date is faked: the timers that the
// typing, the waiting and the setTimeout below rely on still run.
beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 4, 10, 12), toFake: ['Date'] }));
afterEach(() => vi.useRealTimers());

/**
 * Reads the boxes in the order day, month, year, anew on each call.
 */
const parts = (fixture: ComponentFixture<unknown>) =>
  [...fixture.nativeElement.querySelectorAll('input')] as HTMLInputElement[];
const texts = (fixture: ComponentFixture<unknown>) => parts(fixture).map(({ value }) => value);

// The dates lie on either side of a limit. Somebody born on 2010-05-10 turns 16 today, one born a
// day later is still 15. An Australian passport of 2024-05-11 plus two years lasts until tomorrow,
// while 2024-05-10 plus two years is today and counts as expired, as does an international one of
// today, which gets no extra years. A month without a day, 2026-05, is still good during May, and
// minDate itself is refused.
it.each([
  [DateInputComponent, '', {}, 'Enter your date.'],
  [DateInputComponent, '2028-02-29', {}, ''],
  [DateInputComponent, '2027-02-29', {}, 'Not a valid Day for entered Date (DD/MM/YYYY).'],
  [DateInputComponent, '2030-13-10', {}, 'Not a valid Month for entered Date (DD/MM/YYYY).'],
  [DateInputComponent, '2031-03', {}, 'Must be in the format (DD/MM/YYYY).'],
  [DateInputComponent, '2031', { hasDays: false }, 'Must be in the format (MM/YYYY).'],
  [DobInputComponent, '2010-05-10', {}, ''],
  [DobInputComponent, '2010-05-11', {}, 'You need to be 16 and over to register.'],
  [DateExpiryInputComponent, '', {}, 'Enter date.'],
  [DateExpiryInputComponent, '2026-05-09', {}, 'Date has expired.'],
  [DateExpiryInputComponent, '2026-05', { hasDays: false }, ''],
  [DatePassportExpiryInputComponent, '', {}, 'Enter your passport expiry date.'],
  [DatePassportExpiryInputComponent, '2024-05-11', {}, ''],
  [DatePassportExpiryInputComponent, '2024-05-10', {}, 'Date has expired.'],
  [
    DatePassportExpiryInputComponent,
    '2026-05-10',
    { isInternationalPassport: true },
    'Date has expired.',
  ],
  [DateDatepickerInputComponent, '', {}, 'Date is required.'],
  [
    DateDatepickerInputComponent,
    '2026-05-10',
    { minDate: '2026-05-10' },
    'Date should be after 10/05/2026.',
  ],
  [DateDatepickerInputComponent, '2026-05-09', { maxDate: '2026-05-10' }, ''],
])('%o with "%s" and %o says "%s"', async (type, value, inputs, text) => {
  const { error } = await submittedField<DateInputComponent>(type, value, inputs);

  expect(error()).toBe(text);
});

it('joins what is typed, moves on after two digits and waits with its error until all fields are left', async () => {
  const group = new FormGroup({});
  const fixture = TestBed.createComponent(DateInputComponent);
  fixture.componentRef.setInput('controlGroup', group);
  await fixture.whenStable();
  document.body.append(fixture.nativeElement);
  const [day, month, year] = parts(fixture);

  await userEvent.type(day, '05');
  expect(month).toHaveFocus();
  // One digit doesn't move the cursor on, hence the click on the year; leaving the box then pads 3
  // to 03.
  await userEvent.type(month, '3');
  await userEvent.click(year);
  expect(month).toHaveValue('03');
  // Lets work that was put off until after the blur run first, or the next check could pass too
  // early.
  await new Promise((resolve) => setTimeout(resolve));
  expect(group.touched).toBe(false);

  await userEvent.type(year, '2031');
  expect(group.value).toEqual({ dateInput: '2031-03-05' });

  // An empty year leaves the date incomplete, but the error may only show once the cursor has left
  // all three boxes.
  await userEvent.clear(year);
  await userEvent.click(document.body);
  await vi.waitFor(() => expect(fixture.nativeElement.textContent).toContain('Must be in the'));
  // The incomplete date must not wipe the boxes that are still filled.
  expect(texts(fixture)).toEqual(['05', '03', '']);
});

it('takes a date typed with strokes, and another one typed over it', async () => {
  const { fixture, group } = await submittedField(DateInputComponent, null);
  document.body.append(fixture.nativeElement);

  await userEvent.click(parts(fixture)[0]);
  // A stroke ends a box early: 5 becomes 05 and 3 becomes 03, and the cursor moves on each time.
  await userEvent.keyboard('5/3/2031');

  expect(texts(fixture)).toEqual(['05', '03', '2031']);
  expect(group.value).toEqual({ dateInput: '2031-03-05' });

  await userEvent.click(parts(fixture)[0]);
  // The backspaces empty only the day. Month and year still hold 03 and 2031, and the digits 12,
  // 04 and 2032 must replace them, not be added to them.
  await userEvent.keyboard('{Backspace}{Backspace}12042032');
  expect(group.value).toEqual({ dateInput: '2032-04-12' });
});

it('shows dates that the page sets, also an expired or an empty one, and drops the day without days', async () => {
  const { fixture, group } = await submittedField(DateExpiryInputComponent, '2020-01-02');
  expect(texts(fixture)).toEqual(['02', '01', '2020']);

  // A text that is no date leaves the boxes as they were, whereas the null below empties them.
  group.setValue({ expiryDate: 'soon' });
  await fixture.whenStable();
  expect(texts(fixture)).toEqual(['02', '01', '2020']);

  group.setValue({ expiryDate: null });
  await fixture.whenStable();
  expect(texts(fixture)).toEqual(['', '', '']);

  group.setValue({ expiryDate: '2031-03-05' });
  // Switching the days off also rewrites the value in the group, from 2031-03-05 to 2031-03.
  fixture.componentRef.setInput('hasDays', false);
  await fixture.whenStable();
  expect(group.value).toEqual({ expiryDate: '2031-03' });

  group.disable();
  await fixture.whenStable();
  expect(parts(fixture).every((part) => part.disabled)).toBe(true);
  expect(group.getRawValue()).toEqual({ expiryDate: '2031-03' });
});
