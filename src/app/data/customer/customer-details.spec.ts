import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { ClientStorageEffects } from '../../core/storage/client-storage.effects';
import { coreReducers } from '../../core/store/core-state';
import {
  CustomerDetailsActions,
  customerDetailsSlice,
  selectCustomerDetails,
} from './customer-details.slice';
import { provideCustomerState } from './provide-customer-state';

function setUp(): Store {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(ClientStorageEffects),
      provideCustomerState(),
    ],
  });
  return TestBed.inject(Store);
}

it('shows the copy on the device at once, then the reply, which it keeps without its secret', async () => {
  const store = setUp();
  const firstName = store.selectSignal(customerDetailsSlice.selectFirstName);
  const cachedCustomerDetails = { firstName: 'Alex' } as never;
  store.dispatch(
    ClientStorageActions.getClientStorageSuccess({ payload: { cachedCustomerDetails } }),
  );
  store.dispatch(CustomerDetailsActions.getCustomerDetails());
  expect(firstName()).toBe('Alex');

  const reply = { firstName: 'Alexa', customerId: 'c1', userId: 'u1', chatHmac: 'secret' };
  TestBed.inject(HttpTestingController).expectOne('/api/customer-details').flush(reply);
  expect(firstName()).toBe('Alexa');
  const customerId = store.selectSignal(clientStorageSelectors.selectCustomerId);
  await vi.waitFor(() => expect(customerId()).toBe('c1'));
  expect(store.selectSignal(selectCustomerDetails)()).toMatchObject({ firstName: 'Alexa' });
  expect(JSON.stringify(localStorage)).not.toContain('secret');
});

it('keeps no log-in waiting for a financial-crime status that fails', () => {
  const store = setUp();
  const bank = TestBed.inject(HttpTestingController);
  const responded = store.selectSignal(customerDetailsSlice.selectFinancialCrimeResponded);
  store.dispatch(CustomerDetailsActions.getCustomerFinancialCrimeStatus());
  store.dispatch(CustomerDetailsActions.getCustomerDetails());
  expect(responded()).toBe(false);

  bank.expectOne('/api/refresh-status').error(new ProgressEvent('error'));
  bank.expectOne('/api/customer-details').flush({ firstName: 'Alex', customerId: 'c1' });
  expect(responded()).toBe(true);
});
