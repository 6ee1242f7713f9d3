/*
 * Checks when the autofocus directive calls `focusInput`, and when it holds back. A small page
 * hosts the directive, two subjects play the router's events, and a fake clock steps through the
 * delay. Each case brings its own screen reader answer and the time after which the focus is due.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { RoutingService } from '../../../core/routing/routing.service';
import { A11yService } from '../../../device/a11y.service';
import { InputAutofocusDirective } from './input-autofocus.directive';

/**
 * One mock for all cases, which is why each case resets it first.
 */
const field = { focusInput: vi.fn() };

@Component({
  imports: [InputAutofocusDirective],
  template: `
    <input [zt-input-autofocus]="field" [disableAutoFocus]="disabled()" [delayDuration]="delay()" />
  `,
})
class PageWithField {
  readonly field = field;
  readonly disabled = signal(false);
  readonly delay = signal(0);
}

/**
 * Marks the cases in which no focus may come at all.
 */
const never = Infinity;
const running = () => Promise.resolve(true);
const absent = () => Promise.resolve(undefined);
const failing = () => Promise.reject(new Error('plug-in'));

it.each([
  { name: 'a moment after the page came in', reader: absent, focusedAfter: 100 },
  { name: 'if nobody knows about a screen reader', reader: failing, focusedAfter: 100 },
  { name: 'not while a screen reader runs', reader: running, focusedAfter: never },
  { name: 'not if it is switched off', reader: absent, disabled: true, focusedAfter: never },
  { name: 'after its own delay', reader: absent, disabled: true, delay: 1300, focusedAfter: 1300 },
])('focuses $name', async ({ reader, disabled = false, delay = 0, focusedAfter }) => {
  // The fake clock also moves along with real time, so a wait that hangs on a timer can end
  // without being stepped by hand.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  field.focusInput.mockReset();
  const arrived = new Subject<void>();
  const left = new Subject<void>();
  const routing = { routeNavigationEnd: () => arrived, routeChanged: () => left };
  TestBed.configureTestingModule({
    providers: [
      { provide: RoutingService, useValue: routing },
      { provide: A11yService, useValue: { isScreenReaderRunning: reader } },
    ],
  });
  // Comes before `arrived.next()`, because the directive subscribes in its constructor and a plain
  // Subject does not repeat past events.
  const fixture = TestBed.createComponent(PageWithField);
  fixture.componentInstance.disabled.set(disabled);
  fixture.componentInstance.delay.set(delay);
  await fixture.whenStable();

  arrived.next();
  // Stops 50 ms short of the due time, and the next step goes 50 ms past it: for 100 that is 50,
  // then 150; for 1300 it is 1250, then 1350.
  await vi.advanceTimersByTimeAsync(focusedAfter === never ? 5000 : focusedAfter - 50);
  expect(field.focusInput).not.toHaveBeenCalled();
  if (focusedAfter !== never) {
    await vi.advanceTimersByTimeAsync(100);
    expect(field.focusInput).toHaveBeenCalledOnce();
  }
  // Leaving the page ends the subscription, so the second arrival must not add a call.
  left.next();
  arrived.next();
  await vi.advanceTimersByTimeAsync(5000);
  expect(field.focusInput).toHaveBeenCalledTimes(focusedAfter === never ? 0 : 1);
  vi.useRealTimers();
});
