/*
 * Tests the sign-up from saved answers to the request for the bank. The first two tests call the
 * reducer and the request builder directly. The others run the real store and effects from setUp,
 * with a fake clock and a stub in place of remote storage, and look at what reaches that stub or
 * whether a call is still subscribed.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore, Store } from '@ngrx/store';
import { EMPTY, Subject } from 'rxjs';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { AppActions } from '../../core/store/app.actions';
import { AuthActions } from '../../core/store/auth.actions';
import { coreReducers } from '../../core/store/core-state';
import { IdentityManagementActions } from '../identity-management/identity-management.slice';
import { RemoteStorageService } from '../saved-progress/remote-storage.service';
import { buildCreateCustomerRequestV3 } from './create-customer-request';
import { OnboardingActions } from './onboarding.actions';
import { OnboardingService } from './onboarding.service';
import { onboardingSlice } from './onboarding.slice';
import { initialState, OnboardingState } from './onboarding.state';
import { provideOnboardingState } from './provide-onboarding-state';
import { UserService } from './user.service';

const { reducer } = onboardingSlice;

// Without this, the fake clock of setUp would stay on for the tests after it.
afterEach(() => vi.useRealTimers());

it('brings a saved sign-up back, but no call that was under way when it was saved', () => {
  const before = { ...initialState, progressStep: 2 } satisfies OnboardingState;
  // Each field stands for one rule: firstName is taken over, progressStep 0 is falsy and leaves
  // the 2, creating is never resumed, the empty list replaces an equal one, and other is no field
  // of the slice.
  const saved = { firstName: 'Kim', progressStep: 0, creating: true, sourceOfWealth: [], other: 1 };
  expect(reducer(before, AppActions.resumeState({ payload: saved }))).toEqual({
    ...before,
    firstName: 'Kim',
  });
});

it('tells the bank the answers as they were given', () => {
  // Starting from initialState supplies the citizenship AUS that is expected below, though no
  // answer here names it.
  const { account, customer } = buildCreateCustomerRequestV3({
    ...initialState,
    additionalNames: ['Kay', '', 'Kit'],
    mobileNumber: '0400 000 123',
    primaryAddress: { poBoxNumber: '12', suburb: 'Carlton' },
    residentialAddress: { unitNumber: '5', suburb: 'Newtown' },
    fatcaNotApplicable: 'yes',
    taxCountries: [
      { country: 'USA', name: 'United States', identifier: '123456789' },
      { country: 'NZL', name: 'New Zealand', taxExemption: true, taxExemptionReason: 'None' },
    ],
    sourceOfWealth: [
      { country: { code: 'AUS', name: 'Australia' }, sources: [{ text: 'Salary', value: 3 }] },
    ],
    moneyIn: 7,
  });
  expect(account.incomingExpectedAccountActivityId).toBe(7);
  // Extra properties are ignored, but lists must match in length, which proves that the empty
  // additional name is dropped. The mobile number loses its spaces and its leading 0 behind +61-.
  expect(customer).toMatchObject({
    additionalNames: ['Kay', 'Kit'],
    countriesOfCitizenship: ['AUS'],
    mobilePhoneNumber: '+61-400000123',
    kycEnquiryId: '',
    customerAddress: [
      { addressType: 'Primary', flatOrBoxType: 'PO BOX', flatOrBoxNumber: '12' },
      { addressType: 'Residential', flatOrBoxNumber: '5' },
    ],
    nonResidentTaxDetails: [
      { country: 'USA', identifier: '123456789', taxExemptionReason: null },
      { country: 'NZL', identifier: null, taxExemptionReason: 'None' },
    ],
    jurisdictionSourceOfWealth: [{ jurisdictionCode: 'AUS', sourceOfWealthIds: [3] }],
  });
  // toMatchObject can't show that something is absent. An unanswered occupationId, null in the
  // state, must not be in the request at all.
  expect(customer).not.toHaveProperty('occupationId');
});

function setUp() {
  // Has to come before the first page is set, or the pause before saving would run on the real
  // clock.
  vi.useFakeTimers();
  // Completes without a value, so a save is recorded and nothing follows from a reply.
  const set = vi.fn(() => EMPTY);
  TestBed.configureTestingModule({
    providers: [
      provideStore(coreReducers),
      provideOnboardingState(),
      { provide: RemoteStorageService, useValue: { set } },
      { provide: RoutingService, useValue: { navigateForward: () => Promise.resolve(true) } },
    ],
  });
  const store = TestBed.inject(Store);
  // Both dispatches are needed before a save can happen: saveProgress$ requires a session, and
  // saveAnsweredPage$ drops the page while the device id is null.
  store.dispatch(AuthActions.authorizeAccess());
  store.dispatch(
    ClientStorageActions.setClientStorageItemsSuccess({ payload: { deviceUuid: 'd1' } }),
  );
  return { set, store };
}

it('saves an answered page shortly after, and nothing once the person has logged out', () => {
  const { set, store } = setUp();
  const payload = PageKey.OnboardingYourAddressPage;
  store.dispatch(OnboardingActions.setCurrentPage({ payload }));
  // Comes after the page but within the pause. The state is read when the save goes out, so the
  // code is part of it.
  store.dispatch(OnboardingActions.setReferralCode({ payload: 'MATE' }));
  vi.advanceTimersByTime(1000);
  expect(set).toHaveBeenCalledExactlyOnceWith('d1', {
    store: expect.objectContaining({
      onboarding: expect.objectContaining({ currentPage: payload, referralCode: 'MATE' }),
    }),
  });

  store.dispatch(OnboardingActions.setCurrentPage({ payload }));
  // Ends the sign-up within the pause, which cancels the waiting timer.
  store.dispatch(AuthActions.logout());
  vi.advanceTimersByTime(1000);
  // The next page was still opening when the session ended.
  store.dispatch(AuthActions.revokeAccess());
  // Nothing ends the sign-up after this page, so its timer does run out. Here it is the session
  // check in saveProgress$ that holds the save back.
  store.dispatch(OnboardingActions.setCurrentPage({ payload }));
  vi.advanceTimersByTime(1000);
  // Counts from the start of the test: the one call is the save before the logout.
  expect(set).toHaveBeenCalledOnce();
});

it('lets home-loan applicants come back to their shorter road', () => {
  const { set } = setUp();
  // True leads past the error dialog, so the routing stub gets by with navigateForward. The flag
  // is dispatched before the page and is therefore in the save.
  TestBed.inject(OnboardingService).handleHomeLoanApplicant(true);
  vi.advanceTimersByTime(1000);
  const onboarding = expect.objectContaining({ isHomeloanApplicant: true });
  expect(set).toHaveBeenCalledWith('d1', { store: expect.objectContaining({ onboarding }) });
});

it('leaves whoever logs in, while another code is asked for, their own tokens', () => {
  // Never replies, so that observed tells whether the call is still being waited for.
  const reply$ = new Subject<never>();
  // Must precede setUp, which injects the store: after that, TestBed accepts no more overrides.
  TestBed.overrideProvider(UserService, { useValue: { onboardingCreateUser: () => reply$ } });
  const { store } = setUp();
  const payload = { mobileNumber: '+61-400000123' };
  store.dispatch(IdentityManagementActions.createUser({ payload }));
  expect(reply$.observed).toBe(true);
  store.dispatch(AuthActions.resetAuthState());
  expect(reply$.observed).toBe(false);
});
