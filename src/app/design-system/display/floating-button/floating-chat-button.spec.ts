import { Component, signal } from '@angular/core';
import { provideStore } from '@ngrx/store';
import { render, screen } from '@testing-library/angular';
import { BehaviorSubject, map, Subject } from 'rxjs';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { uiSlice } from '../../../core/store/ui.slice';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { VisibilityService } from '../../foundation/back-to-top/visibility.service';
import { FloatingChatButtonDirective } from './floating-chat-button.directive';

async function chat({ enabled = true, routes = [] as string[] } = {}) {
  const flagsInitialised = new BehaviorSubject(true);
  const url$ = new Subject<string>();
  const track = vi.fn();
  const opened = vi.fn();
  const shouldStart = signal(true);
  @Component({
    imports: [FloatingChatButtonDirective],
    template: `
      <main ztFloatingChatButton [shouldStartChat]="shouldStart()" (openChat)="opened()"></main>
    `,
  })
  class App {
    readonly shouldStart = shouldStart;
    readonly opened = opened;
  }
  const { fixture } = await render(App, {
    providers: [
      provideStore({ [uiSlice.name]: uiSlice.reducer }),
      {
        provide: FeatureFlagService,
        useValue: {
          identityFeatureFlagsInitialised$: flagsInitialised,
          isFeatureEnabled: () => enabled,
          getFeatureFlagJsonValue: () => ({ routes }),
        },
      },
      {
        provide: RoutingService,
        useValue: {
          routeChanged: () => url$.pipe(map((url) => ({ url }))),
          getCurrentNavigation: () => ({ url: '/home/tabs/insights' }),
        },
      },
      { provide: TrackingService, useValue: { trackButton: track } },
    ],
  });
  const button = () => screen.queryByRole('button', { name: 'Open chat' });
  const settle = () => fixture.whenStable();
  return { fixture, flagsInitialised, url$, track, opened, shouldStart, button, settle };
}

it('is there from login to logout, and tells where the chat was opened', async () => {
  const { button, track, opened, shouldStart, settle } = await chat();
  await vi.waitFor(() => expect(button()).not.toBeNull());
  button()!.click();
  expect(opened).toHaveBeenCalledOnce();
  expect(track.mock.calls).toEqual([
    [
      'Open chat button floating action button',
      'Floating action button source page: /home/tabs/insights',
    ],
  ]);
  shouldStart.set(false);
  await settle();
  await vi.waitFor(() => expect(button()).toBeNull());
});

it('gives way to the button that leads back to the top', async () => {
  const { button, fixture, settle } = await chat();
  await vi.waitFor(() => expect(button()).not.toBeNull());
  const visibility = fixture.debugElement.injector.get(VisibilityService);
  visibility.setBackToTopVisible(true);
  await settle();
  expect(button()).toBeNull();
});

it.each([
  ['/home/tabs/*', '/home/tabs/insights', true],
  ['/home/tabs/*', '/home/tabs/', true],
  ['/home/tabs/*', '/home/tabs', false],
  ['/home/tabs/insights', '/home/tabs/insights?tab=1', false],
  ['/cards.*', '/cards/list', false],
])('the pattern %s for the page %s: %s', async (pattern, url, shown) => {
  const { button, url$, settle } = await chat({ routes: [pattern, '/start'] });
  await vi.waitFor(() => expect(document.querySelector('.zt-floating-chat')).not.toBeNull());
  url$.next('/start');
  await settle();
  expect(button()).not.toBeNull();
  url$.next(url);
  await settle();
  expect(button() !== null).toBe(shown);
});
