/*
 * Drives `httpRequestInterceptor` through a real `ApiClient` and a real store, with only the back
 * end faked. `setUp` fills the store with tokens and, unless told otherwise, logs the customer in;
 * it then hands out arrays that record the actions, replies and failures. A test subscribes to a
 * call, changes the store or the gate where timing matters, and flushes the reply. Flushing
 * delivers synchronously, so the arrays can be checked right after it.
 */
import { HttpErrorResponse, provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ActionsSubject, provideStore, Store } from '@ngrx/store';
import { AppMetadataService } from '../config/app-metadata.service';
import { hasNoAnswer } from '../errors/http-error-helpers';
import { clientStorageSlice } from '../storage/client-storage.slice';
import { AuthActions } from '../store/auth.actions';
import { authSlice } from '../store/auth.slice';
import { TokensActions, tokensSlice } from '../store/tokens.slice';
import { ApiClient } from './api-client';
import { httpRequestInterceptor } from './http-request.interceptor';
import { TokenRefreshGate } from './token-refresh-gate.service';

function setUp(loggedIn = true) {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(withInterceptors([httpRequestInterceptor])),
      provideHttpClientTesting(),
      provideStore({
        [authSlice.name]: authSlice.reducer,
        [clientStorageSlice.name]: clientStorageSlice.reducer,
        [tokensSlice.name]: tokensSlice.reducer,
      }),
    ],
  });
  const store = TestBed.inject(Store);
  // A session token that isn't null makes requests wait at the gate, and the access token is what
  // a 401 is later compared with.
  store.dispatch(
    TokensActions.setTokens({ payload: { accessToken: 'access', sessionToken: 'session' } }),
  );
  // The interceptor reads this state twice: when a request starts, to decide whether a later
  // log-out cancels it, and again on a 401.
  if (loggedIn) {
    store.dispatch(AuthActions.authorizeAccess());
  }
  // `ActionsSubject` replays its latest action to a new subscriber, so the list starts with the
  // last action of the set-up. That is why the tests filter it, search it or take its end, and
  // don't compare it whole.
  const actions: string[] = [];
  TestBed.inject(ActionsSubject).subscribe(({ type }) => actions.push(type));

  const failures: HttpErrorResponse[] = [];
  const replies: unknown[] = [];
  const observer = {
    next: (reply: unknown) => void replies.push(reply),
    error: (error: HttpErrorResponse) => void failures.push(error),
  };
  const api = TestBed.inject(ApiClient);
  return {
    store,
    api,
    actions,
    failures,
    replies,
    observer,
    http: TestBed.inject(HttpTestingController),
  };
}

const unauthorized = '[HttpInterceptor] SetHttpInterceptorUnauthorized';

it('sends plain ASCII, whatever the phone is called', () => {
  const { api, http } = setUp();
  TestBed.inject(AppMetadataService).update({ deviceName: 'Zoë’s 📱' });
  api.get('accounts').subscribe();
  const { headers } = http.expectOne('/api/accounts').request;
  const meta = headers.get('x-device-meta') ?? '';
  expect(meta).toMatch(/^[\x20-\x7e]+$/);
  expect(JSON.parse(meta).deviceName).toBe('Zoë’s 📱');
  expect(headers.get('x-auth-token')).toBe('session');
});

it('holds requests while the tokens are renewed, then sends the new ones', () => {
  const { store, api, http } = setUp();
  const gate = TestBed.inject(TokenRefreshGate);
  gate.close();
  api.get('accounts').subscribe();
  http.expectNone('/api/accounts');
  // The tokens must be in the store before the gate opens: the headers are built at the moment the
  // held request is let through, not when the caller subscribed.
  store.dispatch(TokensActions.setTokens({ payload: { accessToken: 'new' } }));
  gate.open();
  expect(http.expectOne('/api/accounts').request.headers.get('x-access-token')).toBe('new');
});

// All rows use DELETE because the interceptor knows the logout by that method together with the
// path `sessions`. With another method the last row would be an ordinary request, and its 401
// would end the session.
it.each([
  ['ends the session of a logged-in customer', true, 'accounts', [unauthorized]],
  ['does not log out who has not logged in', false, 'challenge/password', []],
  ['does not log out again when the logout itself is refused', true, 'sessions', []],
])('a 401 %s', (_, loggedIn, path, expected) => {
  const { api, http, actions, failures, observer } = setUp(loggedIn);
  api.delete(path).subscribe(observer);
  http.expectOne(`/api/${path}`).flush(null, { status: 401, statusText: '' });
  expect(actions.filter((type) => type === unauthorized)).toEqual(expected);
  // The caller hears of the 401 in each row. In the first, the dispatched action is not one of
  // those that count as the end of a session, and no effect is registered here to follow it with
  // one.
  expect(failures[0].status).toBe(401);
});

it('does not log out because a slow request still carried the tokens before these', () => {
  const { store, api, http, actions, failures, observer } = setUp();
  api.get('accounts').subscribe(observer);
  // The request left with `access`, but the store holds `new` when the 401 comes back. As the two
  // differ, the refusal says nothing about the present session.
  store.dispatch(TokensActions.setTokens({ payload: { accessToken: 'new' } }));
  http.expectOne('/api/accounts').flush(null, { status: 401, statusText: '' });
  expect(actions).not.toContain(unauthorized);
  expect(failures[0].status).toBe(401);
});

it('fails a call whose reply only looks like a success', () => {
  const { api, http, failures, observer } = setUp();
  // Status 286 lies in the 2xx range, so `HttpClient` itself reports a success. The interceptor
  // throws instead, and the failure takes its status, 409, from `originalStatusCode`.
  const body = { originalStatusCode: 409, message: 'Twice', stackError: { code: 'FEA-426' } };
  api.post('contacts', {}).subscribe(observer);
  http.expectOne('/api/contacts').flush(body, { status: 286, statusText: '' });
  expect(failures[0]).toMatchObject({ status: 409, error: body });
});

it('takes an empty reply for a failure only where a record is due', () => {
  const { api, http, observer, failures, replies } = setUp();
  api.get('cards').subscribe(observer);
  api.post('contacts', {}).subscribe(observer);
  api.put('card/activate', {}).subscribe(observer);
  api.post('tfn', {}, { mayBeEmpty: true }).subscribe(observer);
  // Answers the four open requests in the order they were sent, each with status 200 and no body.
  // The GET and the plain POST fail; the PUT and the POST with `mayBeEmpty` emit null.
  http.match(() => true).forEach((request) => request.flush(null));
  expect(failures.map(({ url }) => url)).toEqual(['/api/cards', '/api/contacts']);
  expect(failures.every(hasNoAnswer)).toBe(true); // the bank may have done it all the same
  expect(replies).toEqual([null, null]);
});

it('marks the app unavailable when the bank has switched off log-ins', () => {
  const { api, http, actions, failures, observer } = setUp(false);
  api.get('health').subscribe(observer);
  // The status is the default 200, so the code in the body alone has to turn this reply into a
  // failure.
  http.expectOne('/api/health').flush({ stackError: { code: 'FEA-401' } });
  expect(actions).toContain('[AppUnavailable] SetAppUnavailable');
  expect(failures).toHaveLength(1);
});

it('asks for the security code and tells the caller why the call failed', () => {
  const { api, http, actions, failures, observer } = setUp();
  // The message is split at its first colon: `create-payment` becomes the action and `17` the id
  // of the code.
  const reply = { message: 'create-payment:17', dialog: { type: 'StepUp', data: {}, buttons: [] } };
  api.post('payments', {}).subscribe(observer);
  http.expectOne('/api/payments').flush(reply, { status: 466, statusText: '' });
  // The id and the action come before the dialog, so the store already has both when the dialog is
  // asked for.
  expect(actions.slice(-3)).toEqual([
    '[Step Up] SetStepUpOtpUuid',
    '[Step Up] SetStepUpOtpAction',
    '[Cms] ShowCmsDialog',
  ]);
  expect(failures[0].error).toEqual({ message: 'create-payment:17', hasShownCmsDialog: true });
});

it('drops what arrives for a customer who has logged out', () => {
  const { store, api, http, actions, failures, replies, observer } = setUp();
  api.get('accounts').subscribe(observer);
  api.get('cards').subscribe(observer);
  // Both requests began while the count of ended sessions was 0, and this raises it to 1. The list
  // is then filtered out, and the 401 completes the call without being acted on.
  store.dispatch(AuthActions.logout());
  http.expectOne('/api/accounts').flush(['hers']);
  http.expectOne('/api/cards').flush(null, { status: 401, statusText: '' });
  expect([replies, failures, actions.includes(unauthorized)]).toEqual([[], [], false]);
});

it('gives up after 30 seconds without a reply', () => {
  // Fake timers have to be in place before the call is subscribed to, as that is when `timeout`
  // starts its clock.
  vi.useFakeTimers();
  const { api, failures, observer } = setUp();
  api.get('accounts').subscribe(observer);
  vi.advanceTimersByTime(29_000);
  expect(failures).toEqual([]);
  // Brings the total to 29,000 + 1,000 = 30,000 ms, exactly the default of `TIME_LIMIT`.
  vi.advanceTimersByTime(1_000);
  expect(failures[0].name).toBe('TimeoutError');
  vi.useRealTimers();
});
