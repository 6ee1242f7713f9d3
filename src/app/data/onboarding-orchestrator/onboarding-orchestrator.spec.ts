/*
 * Runs the onboarding flow against the real core reducers and onboarding state, with fakes for the
 * bank's API, routing, dialogs and identity check. A test calls setUp first, which configures
 * TestBed and returns the fakes with the flow; it may then change a reply or dispatch more actions
 * before it starts the flow. Opened pages and dialog titles are collected in arrays that are
 * compared as a whole, so one page too many fails a test just as a wrong one does.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore, Store } from '@ngrx/store';
import { NEVER, of, throwError } from 'rxjs';
import type { DialogData } from '../../core/overlays/dialog-data';
import { DialogService } from '../../core/overlays/dialog.service';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { AppActions } from '../../core/store/app.actions';
import { coreReducers } from '../../core/store/core-state';
import { IdentityVerificationService } from '../identity-verification/identity-verification.service';
import { provideOnboardingState } from '../onboarding/provide-onboarding-state';
import { OnboardingOrchestratorService } from './onboarding-orchestrator.service';
import { OnboardingUserDetailsApiService } from './onboarding-user-details-api.service';
import { milestones } from './user-details';

/** A person who has reached so many milestones, and of whom the identity service says this. */
function setUp(reached: number, lastStatus = 'NOT_ATTEMPTED') {
  // Takes names from the front of the ordered list, so 2 gives termsAndConditionsAccepted and
  // referralCodeProvided as true. Milestones not reached are absent, not false.
  const met = Object.fromEntries(milestones.slice(0, reached).map((name) => [name, true]));
  // The mocked functions are those whose calls a test counts or whose reply it may replace.
  // Replies come synchronously through of, and the milestones stay the same however often they are
  // read, even after an update.
  const api = {
    createUserDetails: vi.fn(() => of({ userDetailId: 'u2' })),
    updateUserDetails: vi.fn(() => of(null)),
    getUserMilestones: vi.fn(() => of(met)),
    getUserDetails: () => of({ consents: { creditBureau: true } }),
    hydrateUserDetailsWithIdvDetails: vi.fn(() => of(null)),
  };
  const opened: string[] = [];
  const told: (string | undefined)[] = [];
  // Navigation is only recorded and resolves at once. Going back is noted as 'back', so that it
  // can be told from a page key, and navigateToLoading runs no load function that it is given. The
  // route never reports a change.
  const routingService = {
    navigateToLoading: () => Promise.resolve(true),
    navigateForward: (page: string) => Promise.resolve(opened.push(page)),
    navigateBackward: () => Promise.resolve(opened.push('back')),
    routeChanged: () => NEVER,
  };
  TestBed.configureTestingModule({
    providers: [
      provideStore(coreReducers),
      provideOnboardingState(),
      { provide: OnboardingUserDetailsApiService, useValue: api },
      { provide: RoutingService, useValue: routingService },
      { provide: DialogService, useValue: { show: ({ title }: DialogData) => told.push(title) } },
      {
        provide: IdentityVerificationService,
        useValue: { getIdvRecord: () => Promise.resolve({ lastStatus }) },
      },
    ],
  });
  const payload = { userDetailId: 'u1' };
  // Acts as if client storage had just been read and held application 'u1'. The flow is injected
  // after this, so it finds the ID in the store from its beginning.
  TestBed.inject(Store).dispatch(ClientStorageActions.setClientStorageItemsSuccess({ payload }));
  return { api, opened, told, flow: TestBed.inject(OnboardingOrchestratorService) };
}

// The number reached is also the index of the first open milestone: 2 leaves aboutYouCompleted
// next, and 13 leaves only outgoingExpectedAccountActivityDeclared. With all 14 met, nothing is
// left to ask and the customer can be created.
it.each([
  [0, 'NOT_ATTEMPTED', PageKey.OnboardingJoinTerms],
  [2, 'NOT_ATTEMPTED', PageKey.IdentityVerificationAboutYouPage],
  [3, 'RESUMABLE', PageKey.IdentityVerificationLoaderPage],
  [4, 'FAIL', PageKey.IdentityVerificationCheckFailurePage],
  [13, 'PASS', PageKey.OnboardingComplianceExpectedAccountActivityPage],
  [14, 'PASS', PageKey.OnboardingCreateCustomerPage],
])('after %i milestones, with an identity check %s, opens %s', async (reached, status, page) => {
  const { opened, flow } = setUp(reached, status);
  await flow.patchDataAndNavigate({ campaignCode: '' });
  expect(opened).toEqual([page]);
});

// The fake milestones still lack kycCompleted after the hydrate call, so the single call shows
// that the flow does not repeat it on unchanged milestones, and the citizenship page shows that it
// moves on all the same.
it('tells the bank of a passed check that it has not heard of, once', async () => {
  const { api, opened, flow } = setUp(2, 'PASS');
  await flow.startOrResume();
  expect(api.hydrateUserDetailsWithIdvDetails).toHaveBeenCalledOnce();
  expect(opened).toEqual([PageKey.OnboardingComplianceCitizenshipPage]);
});

it('tells the bank of the consent that a person gave before they broke off', async () => {
  const { api, flow } = setUp(0);
  const store = TestBed.inject(Store);
  const payload = { creditBureauConsent: true, email: 'kim@example.org' };
  // Removes the 'u1' that setUp stored, so there is no application to resume and the flow has to
  // create one. The consent and email must be back in the state before startOrResume, as they are
  // expected in that request.
  store.dispatch(
    ClientStorageActions.deleteClientStorageItemsSuccess({ payload: ['userDetailId'] }),
  );
  store.dispatch(AppActions.resumeState({ payload }));
  await flow.startOrResume();
  expect(api.createUserDetails).toHaveBeenCalledExactlyOnceWith({
    consents: expect.objectContaining({ creditBureau: true }),
    email: payload.email,
  });
});

it.each([
  ['FEA-433', PageKey.OnboardingWelcomePage, 'Your application has expired'],
  ['', PageKey.OnboardingWelcomeBackPage, 'Oops!'],
])('has a way on when the milestones fail with "%s"', async (code, page, title) => {
  const { api, opened, told, flow } = setUp(0);
  // The code sits at error.stackError.code of the failed reply. Both rows have status 500, so the
  // code alone makes the difference between the pages and titles expected.
  api.getUserMilestones.mockReturnValue(
    throwError(() => ({ status: 500, error: { stackError: { code } } })),
  );
  await flow.startOrResume();
  expect(opened).toEqual([page]);
  expect(told).toEqual([title]);
});

it.each([
  ['stays on its page', '', 'back'],
  ['begins anew if the application has expired', 'FEA-433', PageKey.OnboardingWelcomePage],
])('a person whose answer was not saved %s', async (_, code, page) => {
  // Five milestones put the person in the middle of the questions. The expected list has a single
  // entry, so a failed save must not open the next question as well.
  const { api, opened, flow } = setUp(5);
  api.updateUserDetails.mockReturnValue(
    throwError(() => ({ status: 500, error: { stackError: { code } } })),
  );
  await flow.patchDataAndNavigate({ sourceOfFunds: [1] });
  expect(opened).toEqual([page]);
});
