/*
 * Runs the session manager with the real store, request interceptor and idle watch, on fake time
 * and against a mocked HTTP backend. Each test calls `setUp`, which logs a customer in and hands
 * back what it takes to send requests, answer them and count log-outs. The dialog and routing
 * services are replaced, so leaving for another page shows only as a call of `open`. Tests of the
 * renewal look at the requests to /api/token, those of an ending session at the log-out count and
 * at `open`.
 */
import { provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { ActionsSubject, provideStore, Store } from '@ngrx/store';
import { Subject } from 'rxjs';
import { ApiClient } from '../api/api-client';
import { httpRequestInterceptor } from '../api/http-request.interceptor';
import { BackdropService } from '../overlays/backdrop.service';
import { DialogService } from '../overlays/dialog.service';
import { RoutingService } from '../routing/routing.service';
import { AuthActions } from '../store/auth.actions';
import { coreReducers } from '../store/core-state';
import { TokensActions, TokensState } from '../store/tokens.slice';
import { IdleService } from './idle.service';
import { SessionManagerService } from './session-manager.service';

/**
 * No `refreshExpiresIn` here: the first renewal is then due 510 seconds after the log-in. Tests
 * that need a shorter session add their own value.
 */
const tokens: Partial<TokensState> = {
  accessToken: 'old',
  sessionToken: 'session',
  refreshToken: 'refresh',
};

function setUp(payload = tokens, { quickLogin = false } = {}) {
  const open = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(withInterceptors([httpRequestInterceptor])),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(),
      { provide: DialogService, useValue: { cleanDialogList: vi.fn() } },
      { provide: RoutingService, useValue: { leaveFor: open } },
    ],
  });
  const store = TestBed.inject(Store);
  const manager = TestBed.inject(SessionManagerService);
  const logIn = () => {
    // The tokens go first, so that they are in the store when the log-in is announced.
    store.dispatch(TokensActions.setTokens({ payload }));
    store.dispatch(AuthActions.loginSuccess({ authKeyUuid: null }));
  };
  const start = () => manager.initialize();
  // The order is what `quickLogin` changes: normally the manager is listening before the log-in,
  // with it the log-in action has already passed and only the store can tell.
  (quickLogin ? [logIn, start] : [start, logIn]).forEach((step) => step());

  let logouts = 0;
  TestBed.inject(ActionsSubject).subscribe(({ type }) => (logouts += +(type === '[Auth] Logout')));
  return {
    api: TestBed.inject(ApiClient),
    http: TestBed.inject(HttpTestingController),
    open,
    store,
    // A function, since the plain number would be copied here and stay 0.
    logouts: () => logouts,
  };
}

// This has to precede `setUp`: the idle watch reads `Date.now()` and sets its timer at the log-in,
// and both must run on the fake clock.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Expected after a refused request and after idle time alike, `isFrom401Error` included.
 */
const playItSafe = { animated: false, state: { logout: true, isFrom401Error: true } };

it('renews the tokens 90 seconds before the session ends, again and again', () => {
  const { api, http } = setUp();
  for (const accessToken of ['second', 'third']) {
    // Somebody is there, or the session would end after five minutes.
    for (let touches = 0; touches < 2; touches++) {
      // Two touches at 250 and 500 seconds keep each gap under the idle limit of 300. The next
      // round's first gap is 10 + 250 = 260 seconds.
      vi.advanceTimersByTime(250_000);
      window.dispatchEvent(new Event('touchstart'));
    }
    // 500 s + 9.999 s is one millisecond short of 510 s, so the pair of checks pins the moment
    // exactly.
    vi.advanceTimersByTime(9_999);
    http.expectNone('/api/token');
    vi.advanceTimersByTime(1);
    const renewal = http.expectOne('/api/token');
    expect(renewal.request.body).toEqual({ refreshToken: 'refresh' });

    api.get('accounts').subscribe();
    http.expectNone('/api/accounts');
    // The answer brings no refresh token, and the next round still expects the old one in the
    // body.
    renewal.flush({ accessToken });
    const held = http.expectOne('/api/accounts');
    expect(held.request.headers.get('x-access-token')).toBe(accessToken);
    held.flush([]);
  }
});

it('renews the tokens of a customer who was logged in before the watch began', () => {
  const { http } = setUp({ ...tokens, refreshExpiresIn: 100 }, { quickLogin: true });
  vi.advanceTimersByTime(50_000);
  http.expectOne('/api/token');
});

it('renews the tokens at once when the phone has slept through the time for it', () => {
  const { http } = setUp();
  vi.advanceTimersByTime(250_000);
  window.dispatchEvent(new Event('touchstart'));
  // Moves the clock without firing timers. It is now 530 seconds after the log-in, past the 510
  // for the renewal, but only 280 since the touch, so the idle watch doesn't end the session
  // first.
  vi.setSystemTime(Date.now() + 280_000); // timers rest in the background
  document.dispatchEvent(new Event('visibilitychange'));
  vi.advanceTimersByTime(0);
  http.expectOne('/api/token');
});

it('tries a failed renewal again while the session lasts, and lets other requests through', () => {
  const { api, http } = setUp({ ...tokens, refreshExpiresIn: 20 });
  vi.advanceTimersByTime(10_000);
  // Fails as a lost connection, without a status. The request after it must go out at once instead
  // of being held for new tokens.
  http.expectOne('/api/token').error(new ProgressEvent('offline'));
  api.get('accounts').subscribe();
  http.expectOne('/api/accounts').flush([]);
  vi.advanceTimersByTime(60_000);
  http.expectNone('/api/token');
});

it('sends nothing that waited for new tokens when the customer logs out', () => {
  const { api, http, store } = setUp({ ...tokens, refreshExpiresIn: 20 });
  vi.advanceTimersByTime(10_000);
  api.post('payments', {}).subscribe();
  store.dispatch(AuthActions.logout());
  // A cancelled request stays listed until it is matched, so it can still be found here.
  expect(http.expectOne('/api/token').cancelled).toBe(true);
  http.expectNone('/api/payments');
});

it('logs out once, however many requests are refused, and bothers nobody with the failures', async () => {
  const { api, http, logouts, open } = setUp();
  const paths = ['accounts', 'cards', 'payees'];
  const showError = vi.fn();
  paths.forEach((path) => api.get(path).subscribe({ error: showError }));
  paths.forEach((path) =>
    http.expectOne(`/api/${path}`).flush(null, { status: 401, statusText: '' }),
  );
  // Longer than both the idle limit and the 510 seconds to a renewal: a watch left running would
  // log out again or ask for tokens.
  await vi.advanceTimersByTimeAsync(600_000);
  expect(logouts()).toBe(1);
  expect(showError).not.toHaveBeenCalled();
  expect(open).toHaveBeenCalledExactlyOnceWith(expect.anything(), playItSafe);
  http.expectNone('/api/token');
});

it('covers the page that a session leaves behind, but not the log-in, also when it ends between two dialogs', async () => {
  const { api, http, open } = setUp();
  const app = document.body.appendChild(document.createElement('ion-app'));
  await TestBed.inject(BackdropService).show();
  const layers: number[] = [];
  // Counts the layers at the very moment the page is opened: one must still cover the old page
  // then, and none may be left afterwards.
  open.mockImplementation(async () => void layers.push(app.childElementCount));
  api.get('payees').subscribe();
  http.expectOne('/api/payees').flush(null, { status: 401, statusText: '' });
  await vi.advanceTimersByTimeAsync(0);
  expect([...layers, app.childElementCount]).toEqual([1, 0]);
  app.remove();
});

it('logs out after five minutes without a touch, also when the app slept meanwhile', async () => {
  const { logouts, open } = setUp();
  await vi.advanceTimersByTimeAsync(299_000);
  expect(logouts()).toBe(0);
  vi.setSystemTime(Date.now() + 3_600_000); // timers rest in the background
  // 3,899 seconds have passed since the log-in, so this touch doesn't count as a sign of life. It
  // only makes the watch set its timer again, now with a delay of 0.
  window.dispatchEvent(new Event('touchstart'));
  await vi.advanceTimersByTimeAsync(0);
  expect(logouts()).toBe(1);
  expect(open).toHaveBeenCalledExactlyOnceWith(expect.anything(), playItSafe);
});

describe('while the customer is busy in the chat, which lies over the app', () => {
  // Calls through to the real getter until `show` gives it a value.
  const visibility = vi.spyOn(document, 'hidden', 'get');
  const show = (isShown: boolean) => {
    visibility.mockReturnValue(!isShown);
    document.dispatchEvent(new Event('visibilitychange'));
  };
  afterAll(() => visibility.mockRestore());

  it.each([
    ['does not log out', () => vi.advanceTimersByTime(900_000), 0],
    [
      'logs out who was in the background for too long',
      () => {
        // Hiding notes the time; showing compares it. Exactly 300,000 ms away is already too long.
        show(false);
        vi.setSystemTime(Date.now() + 300_000);
        show(true);
      },
      1,
    ],
    [
      'watches again when the chat has ended',
      (closeChat: () => void) => {
        // The limit counts from here, not from the log-in.
        closeChat();
        vi.advanceTimersByTime(300_000);
      },
      1,
    ],
    ['does not wait for ever', () => vi.advanceTimersByTime(1_800_000), 1],
  ])('%s', (_, act, expected) => {
    const { logouts } = setUp();
    const closed = new Subject<void>();
    // Replaces the idle watch that the log-in started.
    TestBed.inject(IdleService).pause(closed);
    act(() => closed.next());
    expect(logouts()).toBe(expected);
  });
});

it('opens the start page after whatever a dialog leads to when it closes', async () => {
  const { api, http, open } = setUp();
  const dialog = document.createElement('ion-popover');
  // Calls the same mock as the routing service, so both openings land in one list and their order
  // can be compared.
  dialog.dismiss = () => new Promise((done) => setTimeout(() => done(open('cards'))));
  document.body.append(dialog);
  api.get('accounts').subscribe();
  http.expectOne('/api/accounts').flush(null, { status: 401, statusText: '' });
  await vi.advanceTimersByTimeAsync(0);
  dialog.remove();
  expect(open.mock.calls).toEqual([['cards'], [expect.anything(), playItSafe]]);
});

it('opens the start page even if a dialog does not close', async () => {
  const { api, http, open } = setUp();
  const dialog = document.body.appendChild(document.createElement('ion-popover'));
  dialog.dismiss = () => new Promise(() => undefined);
  api.get('accounts').subscribe();
  http.expectOne('/api/accounts').flush(null, { status: 401, statusText: '' });
  // The dialog's promise never settles, so the wait for it must give up within this second.
  await vi.advanceTimersByTimeAsync(1000);
  dialog.remove();
  expect(open).toHaveBeenCalledExactlyOnceWith(expect.anything(), playItSafe);
});

it('stays on the page that says so when the bank has switched off log-ins', async () => {
  const { api, http, open } = setUp();
  api.get('accounts').subscribe();
  // The status is the same 401; this code in the body alone changes which page is opened.
  const body = { stackError: { code: 'FEA-401' } };
  http.expectOne('/api/accounts').flush(body, { status: 401, statusText: '' });
  await vi.advanceTimersByTimeAsync(0);
  expect(open).toHaveBeenCalledExactlyOnceWith('/app-unavailable', playItSafe);
});
