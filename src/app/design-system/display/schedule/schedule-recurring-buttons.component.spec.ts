/*
 * Tests the chain of questions behind the schedule buttons, with the date held on 10 July 2025.
 * Each test gives `schedule` a starting schedule and ready answers, which replace the real chooser
 * and dialog. That helper creates the component, calls `scheduleClicked` and gives back the last
 * emitted schedule, the questions in the order they were asked and the rendered text. Expected
 * schedules are built from `once` and `repeating`, so a case names just the fields that differ.
 */
import { TestBed } from '@angular/core/testing';
import { DialogService } from '../../../core/overlays/dialog.service';
import type { ScheduledRecurringOptions } from '../../../data/scheduled-payments/scheduled-transfer';
import { ScheduleChooserService } from './schedule-chooser.service';
import { ScheduleRecurringButtonsComponent } from './schedule-recurring-buttons.component';

const today = '2025-07-10';
// Only `Date` is faked: real timers go on running for whatever the component waits on. Months
// count from zero, so 6 is July.
beforeEach(() => vi.useFakeTimers({ now: new Date(2025, 6, 10, 12), toFake: ['Date'] }));
afterEach(() => vi.useRealTimers());

const once: ScheduledRecurringOptions = {
  transferDate: today,
  frequency: 'Never',
  isFrequencySelected: false,
  numberOfTransfers: null,
  endDate: null,
};
const repeating = (more: Partial<ScheduledRecurringOptions>): ScheduledRecurringOptions => ({
  ...once,
  frequency: 'Monthly',
  isFrequencySelected: true,
  ...more,
});

/**
 * An answer left out reaches the component as null, like a question closed without a choice.
 */
interface Answers {
  date?: string | null;
  frequency?: ScheduledRecurringOptions['frequency'] | null;
  /** One after the other. */
  endings?: (string | null)[];
  count?: number | null;
  /** To the question whether the repeats may go. */
  payOnce?: boolean;
  endDate?: string | null;
}

/** Answers the questions that a tap on "When" leads to; gives what was emitted last, and the texts. */
async function schedule(data: ScheduledRecurringOptions, answers: Answers, withRecurring = true) {
  // Copied because `shift` takes entries away, and the list belongs to the test case.
  const endings = [...(answers.endings ?? [])];
  const asked: string[] = [];
  // The outer call fixes question and value; the inner one runs when the component asks. So
  // `asked` holds only questions that really came up.
  const answer = (question: string, value: unknown) => async () => {
    asked.push(question);
    return value ?? null;
  };
  TestBed.configureTestingModule({
    providers: [
      {
        provide: ScheduleChooserService,
        useValue: {
          chooseTransferDate: answer('date', answers.date),
          chooseFrequency: answer('frequency', answers.frequency),
          // Wrapped once more so that `shift` runs at each call and not during the setup. Once the
          // list is used up it gives undefined, which becomes null.
          chooseEnding: () => answer('ending', endings.shift())(),
          chooseNumberOfPayments: answer('count', answers.count),
          chooseEndDate: answer('end date', answers.endDate),
        },
      },
      {
        provide: DialogService,
        useValue: { query: answer('pay once', answers.payOnce ? 'Pay once, today' : 'Go back') },
      },
    ],
  });
  const fixture = TestBed.createComponent(ScheduleRecurringButtonsComponent);
  fixture.componentRef.setInput('data', data);
  fixture.componentRef.setInput('withRecurring', withRecurring);
  // Stays undefined when nothing is emitted, which tells a schedule left alone from one that was
  // reported.
  let emitted: ScheduledRecurringOptions | undefined;
  fixture.componentInstance.selectedOptions.subscribe((options) => (emitted = options));
  await fixture.componentInstance.scheduleClicked();
  await fixture.whenStable();
  const text = (fixture.nativeElement as HTMLElement).textContent.replace(/\s+/g, ' ').trim();
  return { emitted, asked, text };
}

it('asks how a payment on another day repeats, and works out its end', async () => {
  const { emitted, text } = await schedule(once, {
    date: '2025-07-15',
    frequency: 'Monthly',
    endings: ['NUMBER_OF_PAYMENTS'],
    count: 6,
  });
  // The first payment counts as one of the six: 15 July and five months more give 15 December.
  expect(emitted).toEqual(
    repeating({ transferDate: '2025-07-15', numberOfTransfers: 6, endDate: '2025-12-15' }),
  );
  expect(text).toBe('When Tue, 15 Jul 2025 Repeats Monthly, 6 payments ending on Mon, 15 Dec 2025');
});

// Undefined as the last entry means that nothing may be emitted. A single daily transfer doesn't
// count as repeating, so `payOnce: false` is never consulted there. Moving past an end on 20
// August drops the repeats, while a count of 2 from 31 August ends on 30 September, the last day
// of that month. Without an ending the weekly choice is lost and Monthly stays. An end date left
// open leads back to the question about the ending, which then takes the second entry.
it.each<[string, ScheduledRecurringOptions, Answers, ScheduledRecurringOptions | undefined]>([
  ['the same day again', repeating({}), { date: today }, undefined],
  ['today', repeating({ transferDate: '2025-07-20' }), { date: today, payOnce: true }, once],
  [
    'today, but not without its repeats',
    repeating({ transferDate: '2025-07-20' }),
    { date: today, payOnce: false },
    undefined,
  ],
  [
    'today, where it never repeated',
    repeating({ transferDate: '2025-07-20', frequency: 'Daily', numberOfTransfers: 1 }),
    { date: today, payOnce: false },
    once,
  ],
  [
    'a day after the end that was chosen',
    repeating({ transferDate: '2025-07-20', endDate: '2025-08-20' }),
    { date: '2025-08-21' },
    repeating({ transferDate: '2025-08-21', frequency: 'Never' }),
  ],
  [
    'another day, with a count',
    repeating({ transferDate: '2025-07-20', endDate: '2025-08-20', numberOfTransfers: 2 }),
    { date: '2025-08-31' },
    repeating({ transferDate: '2025-08-31', endDate: '2025-09-30', numberOfTransfers: 2 }),
  ],
  [
    'another day, and no answer to the rest',
    once,
    { date: '2025-07-20' },
    repeating({ transferDate: '2025-07-20', frequency: 'Never' }),
  ],
  [
    'another rhythm, but no ending',
    repeating({ transferDate: '2025-07-20', isFrequencySelected: false }),
    { date: '2025-07-21', frequency: 'Weekly' },
    repeating({ transferDate: '2025-07-21' }),
  ],
  [
    'an ending after second thoughts',
    once,
    { date: '2025-07-20', frequency: 'Weekly', endings: ['CHOOSE_DATE', 'NO_END_DATE'] },
    repeating({ transferDate: '2025-07-20', frequency: 'Weekly' }),
  ],
])('%s', async (_, data, answers, expected) => {
  expect((await schedule(data, answers)).emitted).toEqual(expected);
});

// With `withRecurring` off the new date is emitted straight away, and the text has no "Repeats"
// part although the date isn't today.
it('never asks about repeats where there can be none', async () => {
  const { asked, text } = await schedule(once, { date: '2025-07-15' }, false);
  expect(asked).toEqual(['date']);
  expect(text).toBe('When Tue, 15 Jul 2025');
});
