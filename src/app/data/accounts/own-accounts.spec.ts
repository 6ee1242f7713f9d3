/*
 * Runs the real reducers and effects against a fake HTTP backend to check what the state says
 * after lost answers and refusals. Each test loads accounts into the store, dispatches an action,
 * answers the requests it causes and reads the state. The order of answers matters: the question
 * about what the bank holds is sent only once the first call has failed.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { coreReducers } from '../../core/store/core-state';
import type { Account } from './account';
import { AccountsActions } from './accounts.actions';
import { accountsFeature } from './accounts.slice';
import { eligibleOffsets } from './offsets';
import { provideAccountsState } from './provide-accounts-state';

/**
 * The label defaults to the id, and bankId 1 matches the bank in the answers below. The cast
 * allows the other fields to be left out.
 */
const account = (id: string, more: Partial<Account> = {}) =>
  ({ id, type: 'SAVINGS', label: id, bankId: 1, ...more }) as Account;

function setUp(...accounts: Account[]) {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(),
      provideAccountsState(),
    ],
  });
  const store = TestBed.inject(Store);
  // Fills the list without a request, so the fake bank sees only what the tested action causes.
  store.dispatch(AccountsActions.getInternalAccountsSuccess({ payload: accounts }));
  return {
    store,
    bank: TestBed.inject(HttpTestingController),
    state: store.selectSignal(accountsFeature.selectAccountsState),
  };
}

// The column left is what the bank lists after the call. In the last row an empty list must not
// pass as proof of closing, although a check that no account has the id would hold for it.
it.each([
  { answer: 'no answer', left: ['other'], closed: true },
  { answer: 'no answer', left: ['old', 'other'], closed: false },
  { answer: 'a refusal', left: ['other'], closed: true }, // of a second try
  { answer: 'a refusal', left: ['old', 'other'], closed: false },
  { answer: 'a refusal', left: [], closed: false },
])('after $answer the accounts $left tell whether one was closed', ({ answer, left, closed }) => {
  const { store, bank, state } = setUp(account('old'), account('other'));
  store.dispatch(
    AccountsActions.closeAccount({
      payload: { accountId: 'old', accountIdToTransferOutstandingBalance: 'other' },
    }),
  );
  const closing = bank.expectOne('/api/accounts/old/close');
  expect(closing.request.body).toMatchObject({ accountIdToTransferOutstandingBalance: 'other' });
  if (answer === 'a refusal') {
    const stackError = { code: 'NO-SUCH-ACCOUNT' };
    closing.flush({ stackError }, { status: 404, statusText: 'Not Found' });
  } else {
    // A ProgressEvent stands for a broken connection: there is no HTTP status from the bank,
    // unlike the 404 above.
    closing.error(new ProgressEvent('error'));
  }
  // This is the question about the held accounts. Its answer, not that of the closing, decides the
  // two expectations below.
  bank
    .expectOne(({ params }) => params.get('refresh') === 'true')
    .flush({ linkedBanks: [{ bankId: 1, accounts: left.map((id) => account(id)) }] });
  expect(state().accountClosed).toBe(closed);
  expect(!!state().accountCloseError).toBe(!closed);
});

it.each([true, false])(
  'a low-balance alert without an answer is what the bank has: %s',
  (isDone) => {
    const { store, bank, state } = setUp(account('a'));
    const amounts = () => state().minimumBalanceAlerts.map(({ amount }) => amount);
    // Breaks the call for the alert, then answers the question that follows with the amounts the
    // bank holds. The state must end up equal to them, whether or not the change was made.
    const loseAnswer = (held: number[]) => {
      bank.expectOne('/api/accounts/a/minimum-balance-alert').error(new ProgressEvent('error'));
      bank
        .expectOne('/api/accounts/minimum-balance-alerts')
        .flush(held.map((amount) => ({ accountId: 'a', amount })));
      expect(amounts()).toEqual(held);
    };
    store.dispatch(
      AccountsActions.createMinimumBalanceAlert({ payload: { accountId: 'a', amount: 50 } }),
    );
    loseAnswer(isDone ? [50] : []);
    // Puts the alert of 50 in place whether or not creating it worked, so both runs start the
    // update from the same state.
    store.dispatch(
      AccountsActions.getMinimumBalanceAlertsSuccess({ payload: [{ accountId: 'a', amount: 50 }] }),
    );
    store.dispatch(
      AccountsActions.updateMinimumBalanceAlert({ payload: { accountId: 'a', amount: 70 } }),
    );
    // If the update was made the bank holds 70, otherwise still 50, and the state must not show
    // the 70 that was asked for.
    loseAnswer([isDone ? 70 : 50]);
    store.dispatch(AccountsActions.deleteMinimumBalanceAlert({ accountId: 'a' }));
    loseAnswer(isDone ? [] : [50]);
  },
);

it('all low-balance alerts are deleted though the first request gets no answer', () => {
  const { store, bank, state } = setUp(account('a'));
  const payload = [{ accountId: 'a', amount: 50 }];
  store.dispatch(AccountsActions.getMinimumBalanceAlertsSuccess({ payload }));
  store.dispatch(AccountsActions.deleteMinimumBalanceAllAlerts());
  // The method is part of the match because the list is loaded from the same address.
  const deletion = { method: 'DELETE', url: '/api/accounts/minimum-balance-alerts' };
  bank.expectOne(deletion).error(new ProgressEvent('error'));
  // Finding a second request here proves that the deletion was sent again after the first one
  // broke.
  bank.expectOne(deletion).flush({});
  expect(state().minimumBalanceAlerts).toEqual([]);
});

// The parameter is the label the bank reports: 'Lisbon' means the rename went through unheard,
// 'Save' that it did not and an error is due.
it.each(['Lisbon', 'Save'])('without an answer to a new name the bank tells it: %s', (held) => {
  const { store, bank, state } = setUp(account('a', { label: 'Save' }));
  store.dispatch(
    AccountsActions.renameAccount({ payload: { accountId: 'a', nickName: 'Lisbon' } }),
  );
  bank.expectOne('/api/accounts/a/nickname').error(new ProgressEvent('error'));
  bank
    .expectOne(({ params }) => params.get('refresh') === 'true')
    .flush({ linkedBanks: [{ bankId: 1, accounts: [account('a', { label: held })] }] });
  expect(state().internalAccounts).toMatchObject([{ label: held }]);
  expect(!!state().accountRenameError).toBe(held !== 'Lisbon');
});

it('keeps the first label of an account that is named twice', () => {
  const { store, bank, state } = setUp(account('a', { label: 'Save' }));
  for (const nickName of ['Lisbon', 'Porto']) {
    store.dispatch(AccountsActions.renameAccount({ payload: { accountId: 'a', nickName } }));
    bank.expectOne('/api/accounts/a/nickname').flush(null);
  }
  // After Save, Lisbon and Porto the original is still Save: the second rename must not replace it
  // with Lisbon.
  expect(state().internalAccounts).toMatchObject([{ label: 'Porto', originalLabel: 'Save' }]);
});

it('offers no longer what another phone has linked, once the bank has refused it', () => {
  // The number '9' is what offsetTo refers to further down, not the id 'loan'.
  const loan = account('loan', { type: 'LOAN', number: '9' });
  const { store, bank, state } = setUp(loan, account('a'), account('b'));
  const payload = { accountsToLink: ['a', 'b'], accountsToUnlink: [] };
  store.dispatch(AccountsActions.setOffsetAccounts({ accountId: 'loan', payload }));
  bank
    .expectOne('/api/accounts/loan/offsets')
    .flush({}, { status: 400, statusText: 'Bad Request' });
  const accounts = [loan, account('a', { offsetTo: '9' }), account('b')];
  // Two refreshes are answered in turn: the check after the refusal, then the reload that the
  // error action starts.
  for (let answers = 0; answers < 2; answers++) {
    bank
      .expectOne(({ params }) => params.get('refresh') === 'true')
      .flush({ linkedBanks: [{ bankId: 1, accounts }] });
  }
  expect(state().setOffsetAccountsError).toBeTruthy();
  // 'a' now offsets loan '9' and drops out, which leaves 'b'.
  expect(eligibleOffsets(state().internalAccounts, loan).map(({ id }) => id)).toEqual(['b']);
});

it('offers what is held in the names of the loan, and offsets none yet', () => {
  const members = (...ids: string[]) => ({
    isJointAccount: true,
    relatedMembers: ids.map((customerId) => ({ customerId, firstName: '', lastName: '' })),
  });
  const accounts = [
    account('own'),
    account('linked', { offsetTo: '9' }),
    account('with Jo', members('jo')),
    account('with Max', members('max')),
    account('loan', { type: 'LOAN' }),
  ];
  const offered = (loan: Partial<Account>) => eligibleOffsets(accounts, loan).map(({ id }) => id);
  // A loan that is not joint gets only the account held alone; both joint ones drop out.
  expect(offered({})).toEqual(['own']);
  // For a joint loan the joint account must have the same member ids, while the account held alone
  // is offered as well.
  expect(offered(members('jo'))).toEqual(['own', 'with Jo']);
});
