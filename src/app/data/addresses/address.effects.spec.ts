/*
 * Drives the address lookup through the store: actions go in, the mocked backend answers, and the
 * slice's state is read as a signal. The real effects, API service and reducer work together, so
 * cancelled requests and the conversion of replies are tested as well.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { AuthActions } from '../../core/store/auth.actions';
import { addressNotFoundCode } from './addresses';
import { provideAddressState } from './provide-address-state';
import { AddressActions, addressSlice } from './address.slice';

function setUp() {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(),
      provideEffects(),
      provideAddressState(),
    ],
  });
  const store = TestBed.inject(Store);
  const http = TestBed.inject(HttpTestingController);
  return {
    store,
    state: store.selectSignal(addressSlice.selectAddressState),
    // Compares the end of the address with its query, where a space is %20. expectOne fails unless
    // exactly one request matches.
    request: (ending: string) =>
      http.expectOne(({ urlWithParams }) => urlWithParams.endsWith(ending)),
  };
}

it('shows the answer to the newest search only', () => {
  const { store, state, request } = setUp();
  store.dispatch(AddressActions.searchAddress({ payload: '12 Smi' }));
  const old = request('?query=12%20Smi');
  store.dispatch(AddressActions.searchAddress({ payload: '12 Smith' }));
  // switchMap has unsubscribed from the first search, which makes HttpClient abort it.
  expect(old.cancelled).toBe(true);

  request('?query=12%20Smith').flush({ result: ['12 Smith St, Carlton VIC 3053'] });
  expect(state()).toMatchObject({
    searched: true,
    searchResults: ['12 Smith St, Carlton VIC 3053'],
  });

  store.dispatch(AddressActions.searchAddress({ payload: '12 Smith Street' }));
  const last = request('?query=12%20Smith%20Street');
  store.dispatch(AddressActions.startSearch());
  // StartSearch ends the running request besides clearing the state; otherwise its late answer
  // would fill the list again.
  expect(last.cancelled).toBe(true);
  expect(state()).toMatchObject({ searching: false, searchResults: [] });
});

it('reads a validated address, and says when there is none', () => {
  const { store, state, request } = setUp();
  const payload = "5/12 O'Connor Street";
  store.dispatch(AddressActions.validateAddress({ payload }));
  request('Street').flush({
    fuNbr: '5',
    fullStreetNumber: '12',
    stName: "O'CONNOR",
    stType: 'Street',
    stTypeS: 'North',
    locName1: "KING'S PARK",
    state: 'VIC',
    postCode: '3021',
  });
  // The suffix North joins the type, and a capital follows the apostrophe in O'Connor but not in
  // King's.
  expect(state().validateResult).toMatchObject({
    streetName: "O'Connor",
    streetType: 'Street North',
    unitNumber: '5',
    addressString: "5/12 O'Connor Street North, King's Park VIC 3021",
  });

  store.dispatch(AddressActions.validateAddress({ payload }));
  // The request succeeds here; the code in its body is what makes the validation fail.
  request('Street').flush({ resultInts: [addressNotFoundCode] });
  expect(state()).toMatchObject({
    validated: false,
    validateError: 'Please enter a valid address',
  });
});

it('forgets where the customer lives with the logout, also what is still on its way', () => {
  const { store, state, request } = setUp();
  store.dispatch(
    AddressActions.searchAddressSuccess({ payload: ['12 Smith St, Carlton VIC 3053'] }),
  );
  store.dispatch(AddressActions.searchAddress({ payload: '12 Smith' }));
  store.dispatch(AuthActions.logout());
  // AddressEffects does not list logout among the actions that end a call, so this holds only as
  // long as callEffect sees to it.
  expect(request('?query=12%20Smith').cancelled).toBe(true);
  expect(state()).toMatchObject({ searchResults: [], searching: false });
});
