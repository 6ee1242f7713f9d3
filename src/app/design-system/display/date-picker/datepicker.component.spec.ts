/*
 * Drives the date picker the way a customer does, by clicking days inside the calendar's shadow
 * DOM, and checks the heading, which days can be tapped and what the dialog is dismissed with.
 * `open` builds the component around a fake dialog service and returns the helpers that the tests
 * use.
 */
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { format } from 'date-fns';
import { DialogService } from '../../../core/overlays/dialog.service';
import { DatepickerComponent } from './datepicker.component';

const dismiss = vi.fn();
/**
 * Local midnight, as the picker emits it. A date without a time would be parsed as UTC and differ
 * from the picked day in other time zones.
 */
const day = (date: string) => new Date(`${date}T00:00`);

async function open(inputs: object): Promise<{
  fixture: ComponentFixture<DatepickerComponent>;
  heading: () => string | undefined;
  tap: (label: string) => Promise<void>;
  canTap: (label: string) => boolean;
  ok: HTMLButtonElement;
}> {
  // The mock is shared by the tests, so calls from an earlier one are dropped here.
  dismiss.mockClear();
  TestBed.configureTestingModule({
    providers: [{ provide: DialogService, useValue: { dismiss } }],
  });
  const fixture = TestBed.createComponent(DatepickerComponent);
  Object.entries(inputs).forEach(([name, value]) => fixture.componentRef.setInput(name, value));
  document.body.append(fixture.nativeElement);
  const screen: HTMLElement = fixture.nativeElement;
  // Looked up again at each use, because the calendar may have redrawn its buttons since the last
  // tap.
  const button = (label: string) =>
    screen
      .querySelector('calendar-month')!
      .shadowRoot!.querySelector<HTMLButtonElement>(`button[aria-label="${label}"]`)!;
  // Angular has to render first, then the month needs its shadow root, and only then can its
  // buttons be found.
  await fixture.whenStable();
  await vi.waitFor(() => expect(screen.querySelector('calendar-month')?.shadowRoot).toBeTruthy());
  await settled();
  return {
    fixture,
    heading: () => screen.querySelector('h2')?.textContent?.trim(),
    tap: async (label) => {
      button(label).click();
      await fixture.whenStable();
      await settled();
    },
    canTap: (label) => !button(label).disabled && !button(label).ariaDisabled,
    ok: screen.querySelector('[zt-automation-id="datepicker-submit"] button')!,
  };
}

/** The calendar draws itself some microtasks later. */
const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

it('starts on the day after the disabled ones and answers with the day that was tapped', async () => {
  const { tap, canTap, ok } = await open({ disableFromTo: { toDate: day('2025-03-10') } });
  expect(canTap('10 March')).toBe(false);
  expect(canTap('11 March')).toBe(true);

  // Nothing was tapped yet: 10 March is the last disabled day, so the 11th is preselected.
  ok.click();
  expect(dismiss).toHaveBeenLastCalledWith(day('2025-03-11'));
  await tap('20 March');
  ok.click();
  expect(dismiss).toHaveBeenLastCalledWith(day('2025-03-20'));
});

it('waits for a day where none is given', async () => {
  const { tap, ok } = await open({ cancelDefaultSingleDate: true });
  expect(ok.disabled).toBe(true);
  const today = new Date();
  await tap(format(today, 'd MMMM'));
  expect(ok.disabled).toBe(false);
});

it('takes a range of two days or more within its limit', async () => {
  const { heading, tap, canTap, ok } = await open({
    isRange: true,
    title: 'Date range for search',
    rangeTitle: { fromTitle: 'Select a from date', toTitle: 'Select a to date' },
    rangeLimit: { amount: 10, typeOfAmount: 'days' },
    datepickerDate: { beginDate: day('2025-03-03'), endDate: day('2025-03-05') },
  });
  expect(heading()).toBe('Date range for search');

  // The preset range is complete, so this tap starts a new one and leaves the end open.
  await tap('12 March');
  expect(heading()).toBe('Select a to date');
  expect(ok.disabled).toBe(true);
  await tap('10 March'); // before the begin: it moves
  // The begin itself is blocked, and 10 March plus 10 days is the 20th, which is already outside
  // the limit.
  expect(['10 March', '19 March', '20 March'].map(canTap)).toEqual([false, true, false]);

  // With both ends set the limit no longer applies, so the 20th can start another range.
  await tap('19 March');
  expect(canTap('20 March')).toBe(true);
  ok.click();
  expect(dismiss).toHaveBeenLastCalledWith({
    beginDate: day('2025-03-10'),
    endDate: day('2025-03-19'),
  });
});

it('selects a fortnight with one tap', async () => {
  const { tap, ok } = await open({
    isRange: true,
    autoSelectRangePeriod: 14,
    datepickerDate: { beginDate: day('2025-03-10'), endDate: day('2025-03-23') },
  });
  // The tapped day counts as the first of 14, so the range ends on 3 + 13 = 16 March.
  await tap('3 March');
  ok.click();

  expect(dismiss).toHaveBeenLastCalledWith({
    beginDate: day('2025-03-03'),
    endDate: day('2025-03-16'),
  });
});
