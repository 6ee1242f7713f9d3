/*
 * Runs the profile slice and its effects in a real store against a fake HTTP back end. The tests
 * dispatch an action, answer the requests it causes and read the resulting state through the
 * slice's selectors.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { coreReducers } from '../../core/store/core-state';
import { ProfileActions, profileSlice } from './profile.slice';
import { provideProfileState } from './provide-profile-state';

function setUp() {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(),
      provideProfileState(),
    ],
  });
  return { store: TestBed.inject(Store), bank: TestBed.inject(HttpTestingController) };
}

// The empty reply is the case to watch: missing fields count as supplied.
it.each([
  [{ isTfnSupplied: 'false', taxFileNumberStatus: 'Not Quoted' }, false],
  [{ isTfnSupplied: 'false', taxFileNumberStatus: 'Quoted' }, true],
  [{}, true],
])('%j means that the bank has the number: %s', (reply, supplied) => {
  const { store, bank } = setUp();
  store.dispatch(ProfileActions.getTfnStatus());
  bank.expectOne('/api/tfn').flush(reply);
  expect(store.selectSignal(profileSlice.selectTfnHasBeenProvided)()).toBe(supplied);
});

it('does not take a late status for the success of a save', () => {
  const { store, bank } = setUp();
  store.dispatch(ProfileActions.getTfnStatus());
  store.dispatch(ProfileActions.setTfn({ payload: '123456782' }));
  // Two requests to the same URL are open now, so the method has to be named to pick one. The
  // reply `{}` means supplied, yet it may only touch `tfnHasBeenProvided`; the save is still
  // running.
  bank.expectOne({ method: 'GET', url: '/api/tfn' }).flush({});
  expect(store.selectSignal(profileSlice.selectTfnInfoLoaded)()).toBe(false);
  expect(store.selectSignal(profileSlice.selectTfnInfoLoading)()).toBe(true);
});

it.each([
  ['Quoted', true],
  ['Not Quoted', false],
])('after a lost reply a status of %s tells what became of the number', (status, isSaved) => {
  const { store, bank } = setUp();
  store.dispatch(ProfileActions.setTfn({ payload: '123456782' }));
  // The POST breaks off without an answer, which makes the effect send the GET expected next.
  bank.expectOne({ method: 'POST', url: '/api/tfn' }).error(new ProgressEvent('error'));
  const reply = { isTfnSupplied: String(isSaved), taxFileNumberStatus: status };
  bank.expectOne({ method: 'GET', url: '/api/tfn' }).flush(reply);
  expect(store.selectSignal(profileSlice.selectTfnInfoLoaded)()).toBe(isSaved);
  // A saved number must leave no error behind, and an unsaved one must leave one, hence the
  // negation.
  expect(!store.selectSignal(profileSlice.selectTfnInfoError)()).toBe(isSaved);
});
