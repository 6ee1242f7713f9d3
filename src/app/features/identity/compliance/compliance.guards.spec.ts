/*
 * Runs two of the compliance guards with the store in place and HttpTestingController playing the
 * bank, so that a guard's dispatch, the request it causes and the state it reads back are tried
 * together. Routing and dialogs are mocks whose calls show where the person was led. A test opens
 * a guard, flushes its request and then awaits the verdict; awaiting first would hang, because the
 * guard itself waits for the response.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { CanActivateFn } from '@angular/router';
import { provideStore } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { coreReducers } from '../../../core/store/core-state';
import { provideOnboardingState } from '../../../data/onboarding/provide-onboarding-state';
import { citizenshipPrefillGuard, sourcesOfWealthGuard } from './compliance.guards';

function setUp() {
  const routingService = {
    navigateBackward: vi.fn(async () => true),
    navigateForward: vi.fn(async () => true),
    removePreviousPages: vi.fn(),
  };
  const dialogService = { show: vi.fn() };
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideOnboardingState(),
      { provide: RoutingService, useValue: routingService },
      { provide: DialogService, useValue: dialogService },
    ],
  });
  // Guards call inject(), which throws outside an injection context. These guards read neither
  // route nor state, so null will do for both.
  const open = (guard: CanActivateFn) =>
    TestBed.runInInjectionContext(() => guard(null as never, null as never));
  return { open, routingService, dialogService, bank: TestBed.inject(HttpTestingController) };
}

it('asks again for answers that could not be loaded, each time the question is opened', async () => {
  const { open, routingService, dialogService, bank } = setUp();
  const sources = '/api/reference-data/sources-of-wealth';
  const refused = open(sourcesOfWealthGuard);
  bank.expectOne(sources).flush(null, { status: 500, statusText: 'Down' });
  expect(await refused).toBe(false);
  expect(routingService.navigateBackward).toHaveBeenCalledOnce();
  // The dialog follows the backward navigation, which the guard does not await, so it may appear
  // after the verdict.
  await vi.waitFor(() => expect(dialogService.show).toHaveBeenCalledOnce());

  const opened = open(sourcesOfWealthGuard);
  bank.expectOne(sources).flush([{ sourceOfWealthId: 1, description: 'Salary' }]);
  expect(await opened).toBe(true);
  // No request is flushed here: the answers from the second opening are still in the store, so the
  // guard passes without loading.
  expect(await open(sourcesOfWealthGuard)).toBe(true);
});

it.each([
  ['knows', ['NZL'], false, [[PageKey.OnboardingComplianceCitizenshipCountriesPage]]],
  ['knows nothing', null, true, []],
])(
  'leads a person whose citizenship the bank %s to the right question',
  async (_, prefilledCountries, isAsked, opened) => {
    const { open, routingService, bank } = setUp();
    const result = open(citizenshipPrefillGuard);
    bank
      .expectOne(({ url }) => url.includes('/query'))
      .flush({ countriesOfCitizenship: { countries: [], prefilledCountries } });
    expect(await result).toBe(isAsked);
    // One inner array per call, holding its arguments; an empty outer array means that nobody was
    // led away.
    expect(routingService.navigateForward.mock.calls).toEqual(opened);
  },
);
