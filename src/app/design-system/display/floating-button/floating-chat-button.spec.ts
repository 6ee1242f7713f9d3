import { Component, signal } from '@angular/core';
import { Router } from '@angular/router';
import { provideStore } from '@ngrx/store';
import { render, screen } from '@testing-library/angular';
import { of, Subject } from 'rxjs';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { uiSlice } from '../../../core/store/ui.slice';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { BackToTopComponent } from '../../foundation/back-to-top/back-to-top.component';
import { FloatingChatButtonDirective } from './floating-chat-button.directive';

/**
 * Called without arguments, the flag is on and the list of patterns is empty, so every page allows
 * the button.
 */
async function chat({ enabled = true, routes = [] as string[] } = {}) {
  // The component reads `url` from this object at each arrival, so `open` can simply change it.
  const router = { url: '/home/tabs/insights' };
  // Feeds `routeChanged`, while `arrived` feeds `routeNavigationEnd`.
  const left = new Subject<void>();
  const arrived = new Subject<void>();
  const track = vi.fn();
  const opened = vi.fn();
  const shouldStart = signal(true);
  const farDown = signal(false);
  @Component({
    imports: [BackToTopComponent, FloatingChatButtonDirective],
    template: `
      <main ztFloatingChatButton [shouldStartChat]="shouldStart()" (openChat)="opened()"></main>
      <zt-back-to-top [(isActive)]="farDown" />
    `,
  })
  class App {
    /**
     * A template sees only members of its class, so the outer signals and the mock are repeated as
     * fields.
     */
    readonly shouldStart = shouldStart;
    readonly farDown = farDown;
    readonly opened = opened;
  }
  const { fixture } = await render(App, {
    providers: [
      provideStore({ [uiSlice.name]: uiSlice.reducer }),
      {
        provide: FeatureFlagService,
        useValue: {
          identityFeatureFlagsInitialised$: of(true),
          // Gives the same answer for any flag name.
          isFeatureEnabled: () => enabled,
          getFeatureFlagJsonValue: () => ({ routes }),
        },
      },
      { provide: Router, useValue: router },
      {
        provide: RoutingService,
        useValue: { routeChanged: () => left, routeNavigationEnd: () => arrived },
      },
      { provide: TrackingService, useValue: { trackButton: track } },
    ],
  });
  // Looks at the page anew on each call, and gives null instead of throwing, so that a test can
  // also check that the button is absent.
  const button = () => screen.queryByRole('button', { name: 'Open chat' });
  const settle = () => fixture.whenStable();
  // Keeps the order of a navigation: leave, change the address, arrive. The address must be set
  // before `arrived` fires, since the component reads it at that moment.
  const open = async (url: string) => {
    left.next();
    router.url = url;
    arrived.next();
    await settle();
  };
  return { farDown, open, track, opened, shouldStart, button, settle };
}

it('is there from login to logout, and tells where the chat was opened', async () => {
  const { button, track, opened, shouldStart, settle } = await chat();
  // Retries, because the button comes only after the directive's delay and a dynamic import.
  await vi.waitFor(() => expect(button()).not.toBeNull());
  button()!.click();
  expect(opened).toHaveBeenCalledOnce();
  // Comparing the full list of calls also proves that the click was tracked just once.
  expect(track.mock.calls).toEqual([
    [
      'Open chat button floating action button',
      'Floating action button source page: /home/tabs/insights',
    ],
  ]);
  shouldStart.set(false);
  await settle();
  // The removal waits for the same delay as the start, hence the retries.
  await vi.waitFor(() => expect(button()).toBeNull());
});

it('gives way to the button that leads back to the top, until that list is left', async () => {
  const { button, farDown, open, settle } = await chat();
  await vi.waitFor(() => expect(button()).not.toBeNull());
  const scrollOn = async () => {
    farDown.set(true);
    await settle();
  };
  await scrollOn();
  expect(button()).toBeNull();
  // The test doesn't reset `farDown` itself here; the navigation alone has to bring the chat
  // button back.
  await open('/home/tabs/cards');
  expect(button()).not.toBeNull();
  await scrollOn(); // back on the list
  expect(button()).toBeNull();
});

// The columns are pattern, address and whether the button shows. "/home/tabs" fails for want of
// the final slash, and the dot in "/cards.*" matches only a dot.
it.each([
  ['/home/tabs/*', '/home/tabs/insights', true],
  ['/home/tabs/*', '/home/tabs/', true],
  ['/home/tabs/*', '/home/tabs', false],
  ['/home/tabs/insights', '/home/tabs/insights?tab=1', false],
  ['/cards.*', '/cards/list', false],
])('the pattern %s for the page %s: %s', async (pattern, url, shown) => {
  // "/start" is added as a page where the button must show, so that its absence later is due to
  // the pattern under test.
  const { button, open } = await chat({ routes: [pattern, '/start'] });
  // Waits for the element rather than the button, which the pattern may hide on the first page.
  await vi.waitFor(() => expect(document.querySelector('.zt-floating-chat')).not.toBeNull());
  await open('/start');
  expect(button()).not.toBeNull();
  await open(url);
  expect(button() !== null).toBe(shown);
});
