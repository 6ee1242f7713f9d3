/*
 * Opens a small page with the directive on its first field, sends the event that Ionic fires when
 * a page has come in, and looks at which field has the cursor. Fake timers stand in for the
 * delays, and a stub answers whether a screen reader runs. The cases cover the conditions for
 * taking the focus, a field that is already in use and an overlay.
 */
import { Component, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { A11yService } from '../../../device/a11y.service';
import { InputAutofocusDirective } from './input-autofocus.directive';

@Component({
  imports: [InputAutofocusDirective],
  template: `
    <div><input id="other-page" /></div>
    <div id="page">
      <input
        #first
        id="first"
        [zt-input-autofocus]="{ focusInput: focus(first) }"
        [disableAutoFocus]="disabled()"
        [delayDuration]="delay()"
      />
      <input id="second" />
    </div>
  `,
})
class TestPage {
  readonly disabled = input(false);
  readonly delay = input<number>();
  protected focus = (field: HTMLInputElement) => () => field.focus();
}

/**
 * An Event doesn't bubble by default, just like Ionic's own, so the directive has to catch it on
 * its way down.
 */
const enter = () => document.getElementById('page')!.dispatchEvent(new Event('ionViewDidEnter'));
const focused = () => document.activeElement?.id ?? '';

async function open(inputs = {}, isScreenReaderRunning = async (): Promise<unknown> => false) {
  // Must come before the page is created, so that the delays of the directive run on the fake
  // clock.
  vi.useFakeTimers();
  TestBed.configureTestingModule({
    providers: [{ provide: A11yService, useValue: { isScreenReaderRunning } }],
  });
  const fixture = TestBed.createComponent(TestPage);
  Object.entries(inputs).forEach(([name, value]) => fixture.componentRef.setInput(name, value));
  // Without this, nothing could take the focus and no event would pass through the document.
  document.body.append(fixture.nativeElement);
  fixture.detectChanges();
}

afterEach(() => vi.useRealTimers());

it.each<[string, string, object, (() => Promise<unknown>)?]>([
  ['first', 'the page has come in', {}],
  ['first', 'nobody knows about a screen reader', {}, () => Promise.reject(new Error('plug-in'))],
  ['', 'a screen reader runs', {}, async () => true],
  ['', 'it is switched off', { disabled: true }],
  ['first', 'its own delay has passed', { disabled: true, delay: 1300 }],
])('the cursor stands in "%s" when %s', async (field, _, inputs, isScreenReaderRunning) => {
  await open(inputs, isScreenReaderRunning);
  await vi.advanceTimersByTimeAsync(2000);
  // However long the wait, no cursor may appear before the page has come in.
  expect(focused()).toBe('');
  enter();
  // The async variant also lets promises settle, which the answer about the screen reader needs
  // before the delay can start. Two seconds cover the longest delay here, 1300 ms.
  await vi.advanceTimersByTimeAsync(2000);
  expect(focused()).toBe(field);
});

// The first field tapped lies outside the page and loses the cursor; the second lies inside and
// keeps it.
it.each([
  ['other-page', 'first'],
  ['second', 'second'],
])('takes the cursor from another page, not from whoever types: %s', async (tapped, field) => {
  await open();
  document.getElementById(tapped)!.focus();
  enter();
  // Enough for the default delay of 100 ms.
  await vi.advanceTimersByTimeAsync(200);
  expect(focused()).toBe(field);
});

it('waits until a sheet over the page has gone', async () => {
  await open();
  // A real one, which other specs may have defined, would hide itself.
  const sheet = document.body.appendChild(document.createElementNS(null, 'ion-modal'));
  enter();
  await vi.advanceTimersByTimeAsync(500);
  expect(focused()).toBe('');
  // Sent while the sheet is still attached, or it couldn't bubble up to the document. The
  // directive looks for overlays only after its delay, by which time the sheet is gone.
  sheet.dispatchEvent(new Event('ionModalDidDismiss', { bubbles: true }));
  sheet.remove();
  await vi.advanceTimersByTimeAsync(200);
  expect(focused()).toBe('first');
});
