/*
 * Tests slice, effects and service together, with a real store and a fake HTTP backend. Each test
 * dispatches actions, answers the requests they caused and reads the selectors. The order of the
 * answers matters, since a check of the list or a reload goes out only after the reply before it.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { DialogService } from '../../core/overlays/dialog.service';
import { AccountsActions } from '../accounts/accounts.actions';
import type { Invitation, InvitationRequest } from './invitation';
import { provideSharedAccountsState } from './provide-shared-accounts-state';
import { SharedAccountsActions, sharedAccountsSelectors } from './shared-accounts.slice';

/**
 * A day ahead, 86,400,000 ms, so the sample has not lapsed whenever the tests run.
 */
const tomorrow = new Date(Date.now() + 86_400_000).toISOString();
/**
 * The invitee's name has a character reference and tags on purpose: the service must turn it into
 * José M.
 */
const sent = {
  invitationId: 'i1',
  accountType: 'SAVINGS',
  status: 'OPEN',
  role: 'INVITER',
  inviterName: 'Alex',
  inviteeName: 'Jos&#233; <b>M</b>',
  expiry: tomorrow,
} as Invitation;
const path = '/api/shared-accounts/invitation';

let store: Store;
let bank: HttpTestingController;
const read = <T>(selector: (state: object) => T) => store.selectSignal(selector)();

// A new store and backend for each test, so no list or flag carries over. The feature's providers
// need the roots that provideStore and provideEffects set up.
beforeEach(() => {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(),
      provideEffects(),
      provideSharedAccountsState(),
      { provide: DialogService, useValue: { show: () => undefined } },
    ],
  });
  store = TestBed.inject(Store);
  bank = TestBed.inject(HttpTestingController);
});

/**
 * expectOne fails unless exactly one request to this path is open, so earlier ones must be
 * answered first. Called without invitations, it stores an empty list, which still counts as
 * known.
 */
function load(...invitations: Invitation[]): void {
  store.dispatch(SharedAccountsActions.getInvitations());
  bank.expectOne(path).flush(invitations);
}

it('lists what still waits, with names as people write them', () => {
  const others = [
    { ...sent, invitationId: 'i2', status: 'ACCEPTED' },
    { ...sent, invitationId: 'i3', status: 'REJECTED' },
    { ...sent, invitationId: 'i4', expiry: '2020-01-01T00:00:00Z' },
    { ...sent, invitationId: 'i5', expiry: undefined },
  ] as Invitation[];
  load(sent, ...others);
  const pending = read(sharedAccountsSelectors.selectPendingInvitations);
  // i1 is open until tomorrow and i2 is accepted, so both still wait; i3 was declined, i4 lapsed
  // in 2020 and i5 has no expiry.
  expect(pending.map(({ invitationId }) => invitationId)).toEqual(['i1', 'i2']);
  expect(pending[0]?.inviteeName).toBe('José M');
});

it('keeps both answers when a second invitation is cancelled before the first reply', () => {
  load(sent, { ...sent, invitationId: 'i2' });
  for (const invitationId of ['i1', 'i2']) {
    store.dispatch(
      SharedAccountsActions.updateSharedAccountsInvitationStatus({
        payload: { invitationId, status: 'CANCEL' },
      }),
    );
  }
  // Both requests are answered only now. Had the second update cancelled the first, flushing the
  // first would throw.
  bank.match(`${path}/update`).forEach((request) => request.flush({}));
  expect(read(sharedAccountsSelectors.selectPendingInvitations)).toEqual([]);
});

it.each([
  [true, [sent]],
  [false, []],
  [false, [{ ...sent, status: 'REJECTED' }]],
])('looks up whether an invitation went out when its answer is lost: %s', (wentOut, list) => {
  const payload = { accountType: 'SAVINGS', inviteeName: 'José M' } as InvitationRequest;
  store.dispatch(SharedAccountsActions.createInvitation({ payload }));
  // A network error says nothing about what the bank did, so the list is asked. In the third case
  // it holds a rejected invitation, which must not pass for the new one.
  bank.expectOne({ method: 'POST', url: path }).error(new ProgressEvent('error'));
  bank.expectOne({ method: 'GET', url: path }).flush(list);
  expect(read(sharedAccountsSelectors.selectInvitationCreated)).toBe(wentOut);
  expect(!!read(sharedAccountsSelectors.selectInvitationCreateError)).toBe(!wentOut);
});

it.each([
  ['went out at the first try', true],
  ['may be an earlier one, since no list was known', false],
])('a refused second try finds an invitation that %s: %s', (_, isListKnown) => {
  if (isListKnown) {
    load();
  }
  const payload = { accountType: 'SAVINGS', inviteeName: 'José M' } as InvitationRequest;
  const lost = new ProgressEvent('error');
  store.dispatch(SharedAccountsActions.createInvitation({ payload }));
  bank.expectOne({ method: 'POST', url: path }).error(lost);
  // The check fails as well, so the first try ends in an error although the invitation may be out.
  bank.expectOne({ method: 'GET', url: path }).error(lost);
  store.dispatch(SharedAccountsActions.createInvitation({ payload }));
  const refusal = { stackError: { code: 'SHARED_ACCOUNT-INVALID_OTP' } }; // a code counts once
  bank
    .expectOne({ method: 'POST', url: path })
    .flush(refusal, { status: 400, statusText: 'Bad Request' });
  // match also accepts that there is no request, where expectOne would fail: without a known list
  // the refusal stands and the list isn't asked.
  bank.match({ method: 'GET', url: path }).forEach((question) => question.flush([sent]));
  expect(read(sharedAccountsSelectors.selectInvitationCreated)).toBe(isListKnown);
});

it.each([
  [{ status: 'CANCEL' }, 'OPEN', false],
  [{ status: 'CANCEL' }, 'CANCELLED', true],
  [{ status: 'REJECT', blockInviter: false }, 'REJECTED', true],
  [{ status: 'REJECT', blockInviter: true }, 'REJECTED', false], // by another phone, which blocked nobody
] as const)(
  'after a refusal of %j the invitation, now %s, tells: done %s',
  (change, status, done) => {
    const payload = { invitationId: 'i1', ...change };
    store.dispatch(SharedAccountsActions.updateSharedAccountsInvitationStatus({ payload }));
    const refusal = { stackError: { code: 'INVITATION-NOT-OPEN' } };
    bank.expectOne(`${path}/update`).flush(refusal, { status: 400, statusText: 'Bad Request' });
    // For the decline that also blocks, this is the reload after the failure; in the other cases
    // it is the check that decides.
    bank.expectOne({ method: 'GET', url: path }).flush([{ ...sent, status }]);
    expect(read(sharedAccountsSelectors.selectInvitationStatusUpdated)).toBe(done);
  },
);

it('shows after one refusal what became of an invitation, and the account once it is there', () => {
  load(sent);
  const payload = { invitationId: 'i1', status: 'CANCEL' } as const;
  store.dispatch(SharedAccountsActions.updateSharedAccountsInvitationStatus({ payload }));
  bank.expectOne(`${path}/update`).flush({}, { status: 400, statusText: 'Bad Request' });
  const accepted = { ...sent, status: 'ACCEPTED' };
  // The first list answers the check, which finds no CANCELLED; the second answers the reload,
  // which brings ACCEPTED into the store.
  bank.expectOne({ method: 'GET', url: path }).flush([accepted]);
  bank.expectOne({ method: 'GET', url: path }).flush([accepted]);
  const pending = store.selectSignal(sharedAccountsSelectors.selectPendingInvitations);
  expect(pending()).toMatchObject([{ status: 'ACCEPTED' }]);

  const loads: string[] = [];
  TestBed.inject(Actions).subscribe(({ type }) => loads.push(type));
  // The store still has i1 as ACCEPTED, so its change to COMPLETED makes the effect reload the
  // accounts.
  load({ ...sent, status: 'COMPLETED' });
  expect(pending()).toEqual([]);
  expect(loads).toContain(AccountsActions.getInternalAccounts.type);
});
