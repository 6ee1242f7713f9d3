/*
 * Checks where the focus goes after a navigation: to the header while a screen reader runs, and to
 * a button once its condition turns true. `open` renders the root with the header first, so that
 * it is listening before the router moves. It then waits 150 ms, which outlasts the header's delay
 * of 100 ms.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, RouterOutlet } from '@angular/router';
import { A11yService } from '../../../device/a11y.service';
import { FocusElementDirective } from './focus-element.directive';
import { ScreenReaderHeaderDirective } from './screen-reader-header.directive';

@Component({
  imports: [RouterOutlet, ScreenReaderHeaderDirective],
  template: `
    <div zt-screen-reader-header></div>
    <router-outlet />
  `,
})
class RootComponent {}

/**
 * Lives outside the page so that a test can change it while the router has the page open.
 */
const inFront = signal(false);

@Component({
  imports: [FocusElementDirective],
  template: '<button [zt-focus-element]="inFront()">Bill</button>',
})
class BillPage {
  readonly inFront = inFront;
}

async function open(url: string, isScreenReaderRunning: () => Promise<boolean | undefined>) {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([{ path: '**', component: BillPage }]),
      { provide: A11yService, useValue: { isScreenReaderRunning } },
    ],
  });
  const fixture = TestBed.createComponent(RootComponent);
  await fixture.whenStable();
  await TestBed.inject(Router).navigateByUrl(url);
  await new Promise((resolve) => setTimeout(resolve, 150));
  const screen: HTMLElement = fixture.nativeElement;
  return { fixture, screen, header: screen.querySelector('.zt-screen-reader-header') };
}

// The query is cut off, only the first hyphen turns into a space, and an address with "loading" in
// it gets a fixed title.
it.each([
  ['/home/tabs/insights', 'insights page'],
  ['/home/tabs/settings/payment-limits?from=push', 'payment limits page'],
  ['/home/tabs/settings/security-hub/passkey-management', 'security hub passkey-management page'],
  ['/loading/%2Fhome', 'loading page'],
])('reads out %s as "%s"', async (url, title) => {
  const { header } = await open(url, async () => true);
  await vi.waitFor(() => expect(header).toHaveFocus());
  expect(header).toHaveTextContent(title);
});

// An undefined answer and a rejected one must both end before the title is set, so the header
// stays empty as well as unfocused.
it.each([
  ['runs', async () => undefined],
  ['can be asked', () => Promise.reject(new Error('No answer'))],
])('leaves the focus alone when no screen reader %s', async (_, isScreenReaderRunning) => {
  const { header } = await open('/home', isScreenReaderRunning);
  expect(header).toBeEmptyDOMElement();
  expect(header).not.toHaveFocus();
});

it('follows the card in front', async () => {
  // With no screen reader running the header doesn't take the focus, so it can't compete with the
  // button.
  const { fixture, screen } = await open('/home', async () => false);
  inFront.set(true);
  await fixture.whenStable();
  expect(screen.querySelector('button')).toHaveFocus();
});
