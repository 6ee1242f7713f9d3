/*
 * Renders the welcome page on the real core reducers, with routing, tracking and the upgrade check
 * replaced by stubs. Each test opens the page, taps buttons by their label and lets the bank
 * answer by dispatching the health success itself.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideStore, Store } from '@ngrx/store';
import { render, screen } from '@testing-library/angular';
import { RoutingService } from '../../../core/routing/routing.service';
import { coreReducers } from '../../../core/store/core-state';
import { HealthActions } from '../../../core/store/health-check.slice';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ForceUpgradeService } from '../../upgrade/public-widgets';
import { OnboardingWelcomePage } from './onboarding-welcome.page';

const navigateForward = vi.fn(async () => true);
const showHardBlockDialog = vi.fn(async () => undefined);

const routing = {
  navigateForward,
  getPreviousPage: () => null,
  getCurrentNavigationOptions: () => undefined,
  getCurrentNavigationStateValue: () => false,
};

async function open(blocked: string | null = null): Promise<void> {
  // The mocks are shared by all tests, so calls from an earlier opening must be wiped before the
  // next is counted.
  navigateForward.mockClear();
  showHardBlockDialog.mockClear();
  await render(OnboardingWelcomePage, {
    providers: [
      provideRouter([]),
      provideStore(coreReducers),
      { provide: RoutingService, useValue: routing },
      { provide: TrackingService, useValue: { trackAnonymousEvent: vi.fn(), trackEvent: vi.fn() } },
      {
        provide: ForceUpgradeService,
        useValue: {
          checkCompatibilities: (type: string) => (type === blocked ? 'hardblock' : 'noBlock'),
          showHardBlockDialog,
        },
      },
    ],
  });
}

const tap = (name: string) => screen.getByRole('button', { name }).click();
/**
 * No effects are provided, so the page's own health question stays unanswered until this runs. The
 * store comes from the current test bed, so call it after open.
 */
const bankAnswers = () => TestBed.inject(Store).dispatch(HealthActions.getHealthSuccess());

it('waits for the bank, then opens once what was tapped last', async () => {
  await open();
  tap('Sign up');
  tap('Log in');
  tap('Log in');
  expect(navigateForward).not.toHaveBeenCalled();
  bankAnswers();
  await vi.waitFor(() => expect(navigateForward).toHaveBeenCalled());
  // Comparing the whole list of calls also proves that neither the dropped sign-up nor the
  // repeated tap navigated.
  expect(navigateForward.mock.calls).toEqual([['/mfa-login/identity']]);
});

it('turns back only those whose phone is too old for what they want', async () => {
  await open('existing');
  bankAnswers();
  tap('Log in');
  await vi.waitFor(() => expect(showHardBlockDialog.mock.calls).toEqual([[true]]));

  // A test bed that is already in use takes no new providers, so the second rendering needs a
  // fresh one.
  TestBed.resetTestingModule();
  await open('existing');
  bankAnswers();
  tap('Sign up');
  await vi.waitFor(() => expect(navigateForward.mock.calls).toHaveLength(1));
  expect(showHardBlockDialog).not.toHaveBeenCalled();
});
