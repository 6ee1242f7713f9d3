/*
 * Tests the open-banking slice, effects and API service together, with only the HTTP layer
 * replaced. Each test starts from setUp, dispatches an action, answers the expected requests by
 * hand and reads the state. The main concern is a change whose answer is lost or refused, where a
 * second request for the list decides the outcome. The order of the flushes matters, as a
 * follow-up request exists only once the one before it has been answered.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { coreReducers } from '../../core/store/core-state';
import { OpenBankingActions, openBankingFeature } from './open-banking.slice';
import { provideOpenBankingState } from './provide-open-banking-state';

/**
 * Contains just the fields that the effects and reducers read here. The version is v2 unless a
 * test needs a renewed one.
 */
const arrangements = (status: string, authorisationId = 'v2') => [
  { arrangementId: 'a', currentAuthorisation: { authorisationId, status } },
];

/**
 * Returns with one arrangement, a, already loaded and active at version v2, since a withdrawal
 * looks its arrangement up in the store. The flush delivers synchronously, so no test has to wait.
 */
function setUp() {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(),
      provideOpenBankingState(),
    ],
  });
  const store = TestBed.inject(Store);
  const bank = TestBed.inject(HttpTestingController);
  store.dispatch(OpenBankingActions.getArrangements());
  bank.expectOne('/api/open-banking/arrangements').flush({ arrangements: arrangements('Active') });
  return { store, bank, state: store.selectSignal(openBankingFeature.selectOpenBankingState) };
}
/**
 * Stands for a connection that broke: no status, so nobody knows whether the bank carried the
 * change out.
 */
const lost = new ProgressEvent('error');

it.each([
  ['Withdrawn', { consentRevoked: true, consentRevokeError: null }],
  ['Active', { consentRevoked: false }],
])('tells from the list what became of a withdrawal without an answer: %s', (status, outcome) => {
  const { store, bank, state } = setUp();
  store.dispatch(OpenBankingActions.revokeConsent({ consentId: 'v2' }));
  bank.expectOne('/api/open-banking/consent/v2/revoke').error(lost);
  // This is the check made by orAsk, not a reload.
  bank.expectOne('/api/open-banking/arrangements').flush({ arrangements: arrangements(status) });
  expect(state()).toMatchObject(outcome);
  // In the Withdrawn row the status comes from the reducer, which marks v2 itself; the list just
  // fetched was only compared. In the Active row the entry from setUp is unchanged.
  expect(state().arrangements[0].currentAuthorisation.status).toBe(status);
});

it('takes the refusal of a second withdrawal for what it is', () => {
  const { store, bank, state } = setUp();
  store.dispatch(OpenBankingActions.revokeConsent({ consentId: 'v2' }));
  // A 409 is a clear refusal, yet the list is still asked, as evenIfRefused demands.
  bank
    .expectOne('/api/open-banking/consent/v2/revoke')
    .flush(null, { status: 409, statusText: 'Conflict' });
  bank
    .expectOne('/api/open-banking/arrangements')
    .flush({ arrangements: arrangements('Withdrawn') });
  expect(state().consentRevoked).toBe(true);
});

it('calls no sharing stopped that the customer has renewed at the company, and knows the new version then', () => {
  const { store, bank, state } = setUp();
  // Same arrangement, new version: a is still active, so hasEnded says no although v2 is gone.
  const renewed = { arrangements: arrangements('Active', 'v3') };
  store.dispatch(OpenBankingActions.revokeConsent({ consentId: 'v2' }));
  bank
    .expectOne('/api/open-banking/consent/v2/revoke')
    .flush(null, { status: 409, statusText: 'Conflict' });
  bank.expectOne('/api/open-banking/arrangements').flush(renewed);
  expect(state().consentRevoked).toBe(false);
  // The second request for the same address is the reload that follows the error action. Only this
  // one puts v3 into the store.
  bank.expectOne('/api/open-banking/arrangements').flush(renewed);
  expect(state().arrangements).toEqual(renewed.arrangements);
});

it('does not take the other holder’s request for the customer’s own', () => {
  const { store, bank, state } = setUp();
  // Without proposedDisclosure this is a fresh request to share, which would leave approvalGiven
  // true if it had arrived.
  const payload = { currentDisclosure: 'NonDisclosure', newDisclosure: 'PreApproval' } as const;
  store.dispatch(OpenBankingActions.modifyAccountDisclosureOption({ accountId: 'x', payload }));
  bank.expectOne('/api/open-banking/accounts/x/disclosure').error(lost);
  // The option matches the expected one and a proposal is open, so only approvalGiven false shows
  // that it came from the other holder.
  const disclosure = {
    disclosureOption: 'NonDisclosure',
    proposedDisclosure: { approvalGiven: false },
  };
  bank
    .expectOne('/api/open-banking/my/accounts')
    .flush([{ account: { accountId: 'x' }, disclosure }]);
  expect(state().modifyAccountDisclosureOptionSuccess).toBe(false);
});

it('keeps the lists when a reload fails', () => {
  const { store, bank, state } = setUp();
  store.dispatch(OpenBankingActions.getArrangements());
  bank.expectOne('/api/open-banking/arrangements').flush(null, { status: 400, statusText: 'No' });
  // The arrangement is the one from setUp; the error handler sets the operation's fields and
  // leaves the list alone.
  expect(state()).toMatchObject({ arrangements: [{ arrangementId: 'a' }] });
  expect(state().arrangementsError).toBeTruthy();
});

// The rows follow changeDisclosure. Sharing without a proposal keeps NonDisclosure and opens a
// proposal; with one, PreApproval applies at once; declining leaves NonDisclosure.
it.each([
  ['asks to share', 'PreApproval', undefined, { proposedDisclosure: { approvalGiven: true } }],
  ['agrees to share', 'PreApproval', 'PreApproval', { disclosureOption: 'PreApproval' }],
  ['declines', 'NonDisclosure', 'PreApproval', { disclosureOption: 'NonDisclosure' }],
] as const)('a holder who %s sees it at once', (_, newDisclosure, proposedDisclosure, expected) => {
  const { store, bank, state } = setUp();
  // The cast to never lets an incomplete entry pass as a full account.
  const eligibleAccounts = [{ account: { accountId: 'x' }, disclosure: {} }] as never;
  store.dispatch(OpenBankingActions.getMemberAccountsSuccess({ eligibleAccounts }));
  const payload = {
    currentDisclosure: 'NonDisclosure',
    newDisclosure,
    proposedDisclosure,
  } as const;
  store.dispatch(OpenBankingActions.modifyAccountDisclosureOption({ accountId: 'x', payload }));
  // No list is served after this, so the expected setting can only come from the reducer.
  bank.expectOne('/api/open-banking/accounts/x/disclosure').flush(null);
  expect(state().memberAccounts[0].disclosure).toMatchObject(expected);
});
