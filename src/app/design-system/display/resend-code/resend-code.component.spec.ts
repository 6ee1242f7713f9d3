/*
 * Takes the component through one whole wait on fake timers: the code is sent, the seconds run
 * down, the end is reported once and the link returns.
 */
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { ResendCodeComponent } from './resend-code.component';

it('counts the wait down to the next code, also while the app was in the background', async () => {
  vi.useFakeTimers();
  const sent$ = new Subject<boolean>();
  const finished = vi.fn();
  const fixture = TestBed.createComponent(ResendCodeComponent);
  fixture.componentRef.setInput('isSendButtonVisible', true);
  fixture.componentRef.setInput('sent$', sent$);
  fixture.componentInstance.countdownOnFinish.subscribe(finished);
  // Renders first, so that the text is current. Without a waiting message there is no such
  // element, and the result is undefined.
  const text = () => {
    fixture.detectChanges();
    return fixture.nativeElement.querySelector('[aria-hidden]')?.textContent.replace(/\s+/g, ' ');
  };
  // The first rendering makes the component subscribe to `sent$`; a plain `Subject` would lose a
  // value sent earlier.
  text();

  sent$.next(true);
  expect(text()).toContain('in 30 secs');
  vi.advanceTimersByTime(2000);
  expect(text()).toContain('in 28 secs');

  // Timers stand still in the background, the clock does not.
  vi.setSystemTime(Date.now() + 20_000);
  // 30 - 2 - 20 - 1 leaves 7.
  vi.advanceTimersByTime(1000);
  expect(text()).toContain('in 7 secs');
  vi.advanceTimersByTime(6000);
  expect(finished).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1000);
  expect(finished).toHaveBeenCalledOnce();

  sent$.next(false);
  expect(text()).toBeUndefined();
  expect(fixture.nativeElement.querySelector('button').textContent).toContain('Send a new code');
  vi.useRealTimers();
});
