/*
 * Runs the agreement state against a fake HTTP back end. Each case dispatches actions to a store
 * built afresh, answers the resulting requests by hand and reads the outcome through selectors.
 * The second case is about order: a details request and a refused status change are open together,
 * and their answers come in either sequence.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { coreReducers } from '../../core/store/core-state';
import { PayToActionType } from './pay-to-agreement';
import { PayToActions } from './pay-to.actions';
import { payToSelectors } from './pay-to.selectors';
import { providePayToState } from './provide-pay-to-state';

function open() {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(),
      providePayToState(),
    ],
  });
  return { store: TestBed.inject(Store), http: TestBed.inject(HttpTestingController) };
}

it('takes a reply without a list for a customer without agreements', () => {
  const { store, http } = open();
  store.dispatch(PayToActions.getPayToAgreements());
  // `expectOne` throws unless exactly one such request is open. The body has no list at all, which
  // must still count as loaded and read as an empty array.
  http.expectOne('/api/pay-to/agreements').flush({});
  expect(store.selectSignal(payToSelectors.selectPayToAgreementsLoaded)()).toBe(true);
  expect(store.selectSignal(payToSelectors.selectPayToActiveAgreements)()).toEqual([]);
});

it.each(['after', 'before'])(
  'a change that is refused %s another agreement has come leaves that one in front',
  (moment) => {
    const { store, http } = open();
    const load = (id: string) => {
      store.dispatch(PayToActions.getPayToAgreementDetails({ payload: id }));
      return http.expectOne({ method: 'GET', url: `/api/pay-to/agreements/${id}` });
    };
    load('gym').flush({ id: 'gym' });
    store.dispatch(
      PayToActions.payToActionSend({ payload: { id: 'gym', type: PayToActionType.Pause } }),
    );
    // Requested while the pause of "gym" is still unanswered, so both requests are in flight from
    // here on.
    const cinema = load('cinema');
    const refuse = () => {
      http
        .expectOne({ method: 'POST', url: '/api/pay-to/agreements/gym/status' })
        .flush({}, { status: 400, statusText: 'No' });
      // The app looks whether it was done all the same, and could then load it for the page.
      for (let look = 0; look < 2; look++) {
        // `match` accepts zero requests, where `expectOne` would throw, so the case holds whether
        // or not "gym" is asked for again. The second round answers a request that the first
        // answer set off.
        http.match('/api/pay-to/agreements/gym').forEach((asked) => asked.flush({ id: 'gym' }));
      }
    };
    if (moment === 'before') {
      refuse();
    }
    // With "before", the refusal has been handled by now; a reload of "gym" that displaced this
    // request would show here as a cancellation.
    expect(cinema.cancelled).toBe(false);
    cinema.flush({ id: 'cinema' });
    if (moment === 'after') {
      refuse();
    }
    expect(store.selectSignal(payToSelectors.selectPayToAgreementDetails)()?.id).toBe('cinema');
  },
);
