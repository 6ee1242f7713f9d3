import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { coreReducers } from '../../core/store/core-state';
import { PayToActions } from './pay-to.actions';
import { payToSelectors } from './pay-to.selectors';
import { providePayToState } from './provide-pay-to-state';

it.each([
  [{ agreements: [], totalAgreements: 0 }, false],
  [{ totalAgreements: 0 }, false],
  [{ totalAgreements: 3 }, true],
  [{}, true],
])('a customer with the reply %j: the list cannot be read is %s', (reply, isUnreadable) => {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(),
      providePayToState(),
    ],
  });
  const store = TestBed.inject(Store);
  store.dispatch(PayToActions.getPayToAgreements());
  TestBed.inject(HttpTestingController).expectOne('/api/pay-to/agreements').flush(reply);
  expect(store.selectSignal(payToSelectors.selectPayToAgreementsHasError)()).toBe(isUnreadable);
});
