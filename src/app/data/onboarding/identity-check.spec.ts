/*
 * Covers the identity check in two ways. The first tests call the page and document rules directly
 * with a made-up state. The last one runs the real store and effects with a stubbed UserService,
 * and follows one person through three checks to see what is booked and what is sent again.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore, Store } from '@ngrx/store';
import { of } from 'rxjs';
import { PageKey } from '../../core/routing/page-key';
import { coreReducers } from '../../core/store/core-state';
import type { ValidateCustomerIdRequest } from '../identity-documents/identity-check-request';
import { IdentityDetails, IdentityType } from '../identity-documents/identity-document';
import { offeredDocuments, pageAfterRejection, pageOfCorrection } from './identity-check-outcome';
import { OnboardingActions } from './onboarding.actions';
import { onboardingSelectors } from './onboarding.selectors';
import { initialState, OnboardingState } from './onboarding.state';
import { provideOnboardingState } from './provide-onboarding-state';
import { UserService } from './user.service';

const { AustralianPassport, DriverLicence, Medicare } = IdentityType;
/**
 * Three failures use a document up: with these counts it is no longer offered.
 */
const passportsUp = { customerIdPassportFailCount: 3 };
const licencesUp = { customerIdDriverLicenceFailCount: 3 };

it.each<[Partial<OnboardingState>, IdentityType[], PageKey]>([
  [{}, [DriverLicence, AustralianPassport], PageKey.OnboardingIncorrectIdDetailsPage],
  [licencesUp, [AustralianPassport], PageKey.OnboardingVerifyIdFailurePage],
  [{ ...licencesUp, ...passportsUp }, [], PageKey.OnboardingIdentityCheckFailurePage],
  // A verified licence opens the way to a Medicare card.
  [
    { ...licencesUp, ...passportsUp, validIdTypes: [DriverLicence], identityType: Medicare },
    [Medicare],
    PageKey.OnboardingIncorrectIdDetailsPage,
  ],
])('after a rejection with %o offers %o on %s', (answers, documents, page) => {
  // Each row names only what differs from the initial state. In the last row licence and passport
  // are used up, but the verified licence adds Medicare to the offer, so one way is left and the
  // failure page is not reached.
  const state = { ...initialState, ...answers };
  expect(offeredDocuments(state)).toEqual(documents);
  expect(pageAfterRejection(state)).toBe(page);
});

it('opens the page of the document that was mistyped', () => {
  // The second page needs all three values: a second document was given, its type is among the
  // invalid ones, and the first type is not.
  const page = (state: Partial<OnboardingState>) => pageOfCorrection({ ...initialState, ...state });
  expect(page({})).toBe(PageKey.OnboardingYourIdPage);
  expect(
    page({
      secondIdentityType: AustralianPassport,
      secondIdentityDetail: { number: 'N1' },
      invalidIdTypes: [AustralianPassport],
    }),
  ).toBe(PageKey.OnboardingYourSecondIdPage);
});

it('keeps what was verified and sends the corrected number of what was not', () => {
  const sent: IdentityDetails[] = [];
  const failed = { enquiryId: 'e1', overallOutcomePassed: false, sanctionsPassed: false };
  // One reply for each check, taken from the front: the licence passes but a second document is
  // wanted, then the Medicare card fails, then all is well.
  const results = [
    {
      ...failed,
      documentVerificationSystemPassed: true,
      searchResults: [{ name: 'DL', result: 'PASS' }],
    },
    {
      ...failed,
      searchResults: [
        { name: 'DL', result: 'PASS' },
        { name: 'MEDICARE-CARD', result: 'FAIL' },
      ],
    },
    { enquiryId: 'e1', overallOutcomePassed: true, sanctionsPassed: true },
  ];
  // Records the two details that matter here and answers synchronously, which is why the state can
  // be read right after each dispatch.
  const validateCustomerId = (request: ValidateCustomerIdRequest & IdentityDetails) => {
    sent.push({ driversLicense: request.driversLicense, medicare: request.medicare });
    return of(results.shift());
  };
  TestBed.configureTestingModule({
    providers: [
      provideStore(coreReducers),
      provideOnboardingState(),
      { provide: UserService, useValue: { validateCustomerId } },
    ],
  });
  const store = TestBed.inject(Store);
  const state = store.selectSignal(onboardingSelectors.selectOnboardingState);
  // The details must be in the state before the check is asked for, because the effect builds its
  // request from there.
  const check = (identityType: IdentityType, identityDetail: object) => {
    store.dispatch(OnboardingActions.setYourIdData({ payload: { identityDetail, identityType } }));
    store.dispatch(OnboardingActions.validateCustomerIdV2());
  };

  const licence = { number: '12345678' };
  check(DriverLicence, licence);
  // The licence count is 3 although nothing failed: taking a verified document out of the choice
  // shows up as a used-up count.
  expect(state()).toMatchObject({
    ...licencesUp,
    validIdTypes: [DriverLicence],
    validIdentityDetails: { driversLicense: licence },
  });
  // The failed card costs one attempt and is marked invalid.
  check(Medicare, { cardNumber: '2123456709' });
  expect(state()).toMatchObject({ customerIdMedicareFailCount: 1, invalidIdTypes: [Medicare] });
  check(Medicare, { cardNumber: '2123456701' });
  // The passed check sets both counts back to zero, the licence's 3 included.
  expect(state()).toMatchObject({
    customerIdMedicareFailCount: 0,
    customerIdDriverLicenceFailCount: 0,
  });
  // The licence was typed only once, yet goes along with the second and third request out of the
  // verified details, while the Medicare number is the one typed last.
  expect(sent).toMatchObject([
    { driversLicense: licence, medicare: undefined },
    { driversLicense: licence, medicare: { cardNumber: '2123456709' } },
    { driversLicense: licence, medicare: { cardNumber: '2123456701' } },
  ]);
});
