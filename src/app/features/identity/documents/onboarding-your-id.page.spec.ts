/*
 * Plays through one failed identity check on the first ID page, with a real store and stubbed
 * routing and tracking. An under-age customer keeps the Medicare card, the second document was
 * rejected, and a driver licence had already passed. After Next, the data for a new check must no
 * longer hold the rejected passport.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore, Store } from '@ngrx/store';
import { render, screen } from '@testing-library/angular';
import { RoutingService } from '../../../core/routing/routing.service';
import { AppActions } from '../../../core/store/app.actions';
import { coreReducers } from '../../../core/store/core-state';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { getIdentityDetails } from '../../../data/identity-documents/identity-check';
import { IdentityType } from '../../../data/identity-documents/identity-document';
import { onboardingSlice } from '../../../data/onboarding/onboarding.slice';
import { OnboardingYourIdPage } from './onboarding-your-id.page';

const { AustralianPassport, DriverLicence, Medicare } = IdentityType;

it('sends a mistyped second document no more once another takes its place', async () => {
  const setNavigationStackAndNavigate = vi.fn(async () => true);
  const routing = {
    // Answers true for the failure flag and null for any other key, so the page takes its path
    // after a failed check.
    getCurrentNavigationStateValue: (key: string) => key === 'customerIdValidationFailed' || null,
    setNavigationStackAndNavigate,
  };
  const { fixture } = await render(OnboardingYourIdPage, {
    providers: [
      provideStore({ ...coreReducers, [onboardingSlice.name]: onboardingSlice.reducer }),
      { provide: RoutingService, useValue: routing },
      { provide: TrackingService, useValue: { trackAnonymousEvent: vi.fn() } },
    ],
  });
  const licence = { number: '12345678' };
  const card = {
    cardColour: 'G',
    cardNumber: '2123456701',
    expiryDate: '2040-05',
    referenceNumber: '2',
  };
  // The valid licence differs from the chosen Medicare card, so no second document is needed and
  // the page returns to the review.
  const payload = {
    firstName: 'Kim',
    lastName: 'Ng',
    isUnderAge: true,
    identityType: Medicare,
    identityDetail: { ...card, nameOnCard: 'Kim Ng' },
    secondIdentityType: AustralianPassport,
    secondIdentityDetail: { number: 'N1' },
    invalidIdTypes: [AustralianPassport],
    validIdTypes: [DriverLicence],
    validIdentityDetails: { driversLicense: licence },
  };
  const store = TestBed.inject(Store);
  store.dispatch(AppActions.resumeState({ payload }));
  // Called by hand, as no Ionic outlet is there to do it, and only after the state is restored,
  // because the hook reads the answers.
  fixture.componentInstance.ionViewWillEnter();
  (await screen.findByRole('button', { name: 'Next' })).click();
  // `next()` is asynchronous; it clears the second document before it navigates, so the store is
  // ready once this call is seen.
  await vi.waitFor(() => expect(setNavigationStackAndNavigate).toHaveBeenCalled());
  const answers = store.selectSignal(onboardingSlice.selectOnboardingState)();
  expect(getIdentityDetails(answers)).toEqual({ driversLicense: licence, medicare: card });
});
