/*
 * Tests where DashboardNavigationService sends a customer after log-in, with the real router,
 * RoutingService and core reducers, and small fakes for flags, dialogs and the upgrade check.
 * logIn turns a Situation into a configured TestBed, passes through the log-in and loading pages,
 * and returns the service. Two tables then drive its two public methods. The fakes write to the
 * shared dialogs array, which logIn empties, so each test calls logIn first.
 */
import { Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { provideStore, Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { coreReducers } from '../../../core/store/core-state';
import { DeeplinkActions, DeeplinkData } from '../../../core/store/deeplink.slice';
import { HealthActions } from '../../../core/store/health-check.slice';
import { ForceUpgradeService } from '../../upgrade/public-widgets';
import { DashboardNavigationService } from './dashboard-navigation.service';

@Component({ template: '' })
class EmptyPage {}

/**
 * What a test may vary. Fields left out get the defaults of logIn: no claims scheme, a phone that
 * is new enough, a finished health check, an inactive refresh and no link.
 */
interface Situation {
  claimsScheme?: boolean;
  oldPhone?: boolean;
  healthGotten?: boolean;
  refresh?: [status: string, days: number | null];
  deeplink?: Partial<DeeplinkData>;
  /** A page that does not open. */
  refused?: string;
}

const dialogs: string[] = [];

async function logIn({
  claimsScheme = false,
  oldPhone = false,
  healthGotten = true,
  refresh: [refreshStatus, refreshRemainingDays] = ['inactive', null],
  deeplink,
  refused = 'none',
}: Situation) {
  dialogs.length = 0;
  const financialCrime = { refreshStatus, refreshRemainingDays };
  // Routes are tried in order, so the refused path and 'review' must come before '**', which takes
  // every other url. With nothing refused, the first route has the path 'none', which no test
  // opens. customerDetails is a reducer that returns the same financialCrime whatever the action.
  TestBed.configureTestingModule({
    providers: [
      provideRouter([
        { path: refused, component: EmptyPage, canActivate: [() => false] },
        {
          path: 'review',
          component: EmptyPage,
          canActivate: [
            () => {
              // Acts as a guard that sends the customer elsewhere: the new navigation is started,
              // not awaited, and false ends the present one.
              const routingService = inject(RoutingService);
              void routingService.navigateForward('/device-removed', { routeAsRoot: true });
              return false;
            },
          ],
        },
        { path: '**', component: EmptyPage },
      ]),
      provideStore({ ...coreReducers, customerDetails: () => ({ financialCrime }) }),
      { provide: FeatureFlagService, useValue: { isFeatureEnabled: () => claimsScheme } },
      {
        provide: DialogService,
        useValue: { show: async () => dialogs.push('error'), cleanDialogList: () => undefined },
      },
      {
        provide: ForceUpgradeService,
        useValue: {
          checkCompatibilities: () => (oldPhone ? 'hardblock' : 'halfway'),
          showHardBlockDialog: async () => dialogs.push('old phone'),
        },
      },
    ],
  });
  const store = TestBed.inject(Store);
  // Without this action the health check counts as open, and navigateAfterAuthentication skips the
  // phone check.
  if (healthGotten) {
    store.dispatch(HealthActions.getHealthSuccess());
  }
  if (deeplink) {
    const payload = { feature: 'payto', navigationPages: [], ...deeplink };
    store.dispatch(DeeplinkActions.setDeeplinkData({ payload }));
  }
  const routingService = TestBed.inject(RoutingService);
  await routingService.navigateForward('/login', { routeAsRoot: true });
  // Leaves the loading page showing, which makes the first navigateAfterAuthentication go home
  // rather than follow a link.
  await routingService.navigateToLoading();
  return TestBed.inject(DashboardNavigationService);
}

/** Where a logout leads on a device that knows no customer. */
const startPage = '/onboarding/welcome';
const payTo = {
  navigationPages: [
    { url: '/home/tabs/settings', isRoot: true },
    { url: '/home/tabs/settings/pay-to', isRoot: false },
  ],
};

// Each row gives a name, the situation, the final url and the dialogs shown. The refresh rows mark
// the limit: in_progress with 0 days is blocked as 0 <= 0, 1 day is not, and null counts as 1 and
// goes home.
it.each<[string, Situation, string, string[]]>([
  ['home', {}, '/home', []],
  [
    'the claims scheme first of all',
    { claimsScheme: true, oldPhone: true, refresh: ['failed', null] },
    '/financial-claims-scheme/context',
    [],
  ],
  [
    'home when the page of the claims scheme does not open',
    { claimsScheme: true, refused: 'financial-claims-scheme/context' },
    '/home',
    [],
  ],
  ['out, to the start page, with an old phone', { oldPhone: true }, startPage, ['old phone']],
  ['home while the health check is open', { oldPhone: true, healthGotten: false }, '/home', []],
  ['nowhere after a failed refresh', { refresh: ['failed', 5] }, '/financial-crime/blocked', []],
  ['nowhere after the last day', { refresh: ['in_progress', 0] }, '/financial-crime/blocked', []],
  ['home with a day left', { refresh: ['in_progress', 1] }, '/home', []],
  ['home without a last day', { refresh: ['in_progress', null] }, '/home', []],
  ['where a link leads', { deeplink: payTo }, '/home/tabs/settings/pay-to', []],
  [
    'to the page of a link',
    { deeplink: { page: '/bills/bill-planner' } },
    '/bills/bill-planner',
    [],
  ],
  [
    'home when the page of a link does not open',
    { deeplink: payTo, refused: 'home/tabs/settings/pay-to' },
    '/home',
    [],
  ],
  [
    'to what stands in for the page of a link',
    { deeplink: { navigationPages: [{ url: '/review', isRoot: true }] } },
    '/device-removed',
    [],
  ],
  [
    'home when that does not open either',
    {
      deeplink: { navigationPages: [{ url: '/review', isRoot: true }] },
      refused: 'device-removed',
    },
    '/home',
    [],
  ],
])('takes the customer %s', async (_, situation, page, shown) => {
  const service = await logIn(situation);
  await service.navigateAfterAuthentication();
  // A link takes two calls: the first ends at home with the link still stored, the second follows
  // it.
  if (situation.deeplink) {
    expect(TestBed.inject(Router).url).toBe('/home');
    await service.navigateAfterAuthentication(); // what follows links does it, once home is there
  }
  // Polled, as a navigation may still be under way when the call resolves.
  await expect.poll(() => TestBed.inject(Router).url).toBe(page);
  expect(dialogs).toEqual(shown);
});

// The last row differs from the table above: this method checks the phone whether or not the
// health check is done, so the old phone is logged out. In the first row the link is not followed,
// and home opens.
it.each<[Situation, string, boolean]>([
  [{ deeplink: payTo }, '/home', true],
  [{ claimsScheme: true }, '/financial-claims-scheme/context', false],
  [{ refresh: ['failed', null] }, '/financial-crime/blocked', false],
  [{ oldPhone: true, healthGotten: false }, startPage, false],
])('with %o opens %s, and reports only the home page', async (situation, page, reported) => {
  const service = await logIn(situation);
  expect(await service.navigateToRootOrFinCrimeBlockedPage()).toBe(reported);
  expect(TestBed.inject(Router).url).toBe(page);
});
