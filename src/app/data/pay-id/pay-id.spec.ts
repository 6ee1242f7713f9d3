/*
 * Checks when the promise of `PayIdService.change` settles, using the real store and effects over
 * a fake HTTP back end.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore } from '@ngrx/store';
import { coreReducers } from '../../core/store/core-state';
import { customerDetailsSlice } from '../customer/customer-details.slice';
import { PayIdAliasType } from './pay-id';
import { PayIdService } from './pay-id.service';
import { PayIdActions } from './pay-id.slice';
import { providePayIdState } from './provide-pay-id-state';

// The status is that of the list request, not of the unlinking. With 500 the promise must still
// resolve, since a rejection at `await change` would fail the test.
it.each([200, 500])(
  'a PayID is unlinked when the new list has answered, too: %i',
  async (status) => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideRouter([]),
        provideStore(coreReducers),
        provideState(customerDetailsSlice),
        provideEffects(),
        providePayIdState(),
      ],
    });
    const bank = TestBed.inject(HttpTestingController);
    const alias = { alias: 'alex@example.com', type: PayIdAliasType.email };
    let isDone = false;
    const change = TestBed.inject(PayIdService)
      .change(PayIdActions.deregisterPayId({ alias }))
      .then(() => (isDone = true));

    // The at sign of the address has to arrive encoded as `%40`, or no request matches.
    bank.expectOne('/api/npp/payid/email/alex%40example.com').flush(null);
    // A timer fires after the promise callbacks already waiting, so a premature `isDone` would
    // show by now.
    await new Promise((resolve) => setTimeout(resolve));
    expect(isDone).toBe(false);

    // The test never asks for the list itself; `expectOne` proves that the change did so.
    bank.expectOne('/api/npp/payid/aliases').flush([], { status, statusText: '' });
    await change;
  },
);
