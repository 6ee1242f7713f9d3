import { provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { createEnvironmentInjector, EnvironmentInjector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Action, ScannedActionsSubject, provideStore, Store } from '@ngrx/store';
import { of, throwError } from 'rxjs';
import { httpRequestInterceptor } from '../../../core/api/http-request.interceptor';
import { ClientLogErrorsService } from '../../../core/errors/client-log-errors.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import { ClientStorageEffects } from '../../../core/storage/client-storage.effects';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { AuthActions } from '../../../core/store/auth.actions';
import { authSlice } from '../../../core/store/auth.slice';
import { coreReducers } from '../../../core/store/core-state';
import { selectTokensState, TokensActions } from '../../../core/store/tokens.slice';
import { UiActions } from '../../../core/store/ui.slice';
import { MfaLoginActions } from '../../../core/store/mfa-login.actions';
import { PasskeyService } from '../../../device/passkey.service';
import { PingMfaService } from '../../../device/ping-mfa.service';
import { provideAuthState } from './provide-auth-state';
import { mfaLoginSlice } from './mfa-login.slice';

const password = { deviceName: 'Phone', password: 'S3cret-word' };
const codeSent = {
  accessToken: 'proven-access',
  sessionToken: 'proven-session',
  deviceId: 'device-7',
  maskedMobileNumber: '0000000001',
  flowId: 'flow',
  nonce: 'a+b',
  session: 'c&d',
  state: 'e',
};
const session = {
  accessToken: 'open-access',
  sessionToken: 'open-session',
  refreshToken: 'open-refresh',
  refreshExpiresIn: 600,
  authKey: 'open-key',
  username: 'alex',
  userId: 'u1',
};

const notOnWeb = () => throwError(() => ({ code: 'UNIMPLEMENTED', message: 'Not on web.' }));
const browser = { configure: notOnWeb, generateMobilePayload: notOnWeb };
const pairedPhone = { configure: () => of(null), generateMobilePayload: () => of('payload') };

function setUp(phone: object = browser) {
  localStorage.clear();
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(withInterceptors([httpRequestInterceptor])),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(ClientStorageEffects),
      provideAuthState(),
      { provide: DialogService, useValue: {} },
      { provide: RoutingService, useValue: {} },
      { provide: PingMfaService, useValue: phone },
      { provide: PasskeyService, useValue: phone },
    ],
  });
  const actions: Action[] = [];
  TestBed.inject(ScannedActionsSubject).subscribe((action) => actions.push(action));
  return {
    actions,
    bank: TestBed.inject(HttpTestingController),
    store: TestBed.inject(Store),
  };
}

async function logIn({ bank, store, actions }: ReturnType<typeof setUp>) {
  store.dispatch(MfaLoginActions.challengePassword({ payload: password }));
  bank.expectOne('/api/challenge/password').flush(codeSent);
  // The loading page lies under /home, which brings the same state once more.
  createEnvironmentInjector([provideAuthState()], TestBed.inject(EnvironmentInjector));
  store.dispatch(MfaLoginActions.challengeOtp({ payload: '987654' }));
  const code = bank.expectOne(({ url }) => url.startsWith('/api/challenge/otp'));
  code.flush(session);
  await vi.waitFor(() => expect(actions.at(-1)).toEqual(MfaLoginActions.challengeOtpSuccess()));
  return code.request;
}

it('answers the security code with what the first factor gave, and counts as a log-in', async () => {
  const app = setUp();
  const { url, body } = await logIn(app);

  expect(url).toBe('/api/challenge/otp?nonce=a%2Bb&state=e&session=c%26d');
  expect(body).toEqual({ flowId: 'flow', otpValue: '987654' });
  expect(app.store.selectSignal(authSlice.selectAuthenticated)()).toBe(true);
  expect(app.actions).toContainEqual(UiActions.logInCounter({ payload: 1 }));
});

it('has the tokens and the id of the device before anything is loaded for the customer', async () => {
  const app = setUp();
  let known;
  TestBed.inject(ScannedActionsSubject).subscribe(({ type }) => {
    if (type === AuthActions.loginSuccess.type) {
      app.store.select((state) => state).subscribe((state) => (known ??= state));
    }
  });
  await logIn(app);

  expect(known).toMatchObject({
    tokens: { accessToken: 'open-access', sessionToken: 'open-session' },
    clientStorage: { items: { deviceUuid: 'device-7', username: 'alex' } },
  });
});

it.each([
  ['keeps', 'alex', 'his settings'],
  ['forgets', 'sam', null],
])('%s the copies on the device when they are of %s', async (_, username, left) => {
  const app = setUp();
  const cached = { cachedCustomerPreferences: 'his settings' as never, customerId: 'c1' };
  app.store.dispatch(
    ClientStorageActions.getClientStorageSuccess({ payload: { username, ...cached } }),
  );
  let shown;
  TestBed.inject(ScannedActionsSubject).subscribe(({ type }) => {
    if (type === AuthActions.loginSuccess.type) {
      app.store
        .select(clientStorageSelectors.selectClientStorage)
        .subscribe((items) => (shown ??= items.cachedCustomerPreferences));
    }
  });
  await logIn(app);
  expect(shown ?? null).toBe(left);
});

it('sends one request for a double tap', () => {
  const { bank, store } = setUp();
  store.dispatch(MfaLoginActions.challengePassword({ payload: password }));
  store.dispatch(MfaLoginActions.challengePassword({ payload: { ...password } }));
  bank.expectOne('/api/challenge/password').flush(codeSent);

  store.dispatch(MfaLoginActions.challengePassword({ payload: password }));
  bank.expectOne('/api/challenge/password');
});

const nameSam = MfaLoginActions.requestMfaTokenV2({ payload: { identity: 'sam' } });
it.each([
  {
    change: 'corrects the password',
    first: MfaLoginActions.challengePassword({ payload: password }),
    next: [MfaLoginActions.challengePassword({ payload: { ...password, password: 'Better-1' } })],
  },
  {
    change: 'takes the card instead',
    first: MfaLoginActions.challengePassword({ payload: password }),
    next: [
      MfaLoginActions.challengeCardPin({
        payload: { cardLastFourDigits: '4242', cardPin: '2580', deviceName: 'Phone' },
      }),
    ],
  },
  {
    change: 'did not wait for another security code',
    first: MfaLoginActions.resendPingSmsOtp(),
    next: [MfaLoginActions.challengePassword({ payload: password })],
  },
  {
    change: 'did not wait for another security code, on a device that the bank knows',
    first: AuthActions.authResendSmsOtp(),
    next: [TokensActions.clearTokens(), AuthActions.authChallengePassword({ payload: password })],
  },
  {
    change: 'starts again as somebody else',
    first: MfaLoginActions.challengePassword({ payload: password }),
    next: [TokensActions.clearTokens(), MfaLoginActions.resetMfaLoginState(), nameSam],
  },
  {
    change: 'types another name',
    first: MfaLoginActions.requestMfaTokenV2({ payload: { identity: 'alex' } }),
    next: [nameSam],
  },
])('drops the answer to the first attempt when the customer $change', ({ first, next }) => {
  const { bank, store } = setUp();
  store.dispatch(first);
  const [firstCall] = bank.match(() => true);
  next.forEach((action) => store.dispatch(action));

  expect(firstCall.cancelled).toBe(true);
  const [nextCall, ...more] = bank.match(() => true);
  expect(more).toEqual([]);
  nextCall.flush({ ...codeSent, accessToken: 'second' });
  expect(store.selectSignal(selectTokensState)().accessToken).toBe('second');
});

it.each([
  ['0400 000 001', '+61-400000001'],
  ['Alex@example.com', 'Alex@example.com'],
  ['alex.morgan', 'alex.morgan'],
  ['no such thing', ''],
])('introduces "%s" to the bank as "%s"', (typed, identity) => {
  const { bank, store } = setUp();
  store.dispatch(MfaLoginActions.requestMfaTokenV2({ payload: { identity: typed } }));
  expect(bank.expectOne('/api/welcome').request.body).toEqual({ identity });
});

it('keeps an error without a code apart from no error', () => {
  const { bank, store } = setUp();
  store.dispatch(MfaLoginActions.challengePassword({ payload: password }));
  bank.expectOne('/api/challenge/password').error(new ProgressEvent('error'));
  expect(store.selectSignal(mfaLoginSlice.selectChallengePasswordError)()).toBe('');
});

it('tries a passkey of the customer who was typed, not of the one who was here before', () => {
  const { bank, store } = setUp();
  const before = ClientStorageActions.setClientStorageItemsSuccess({
    payload: { username: 'sam' },
  });
  store.dispatch(before);
  store.dispatch(MfaLoginActions.setIdentity({ payload: 'alex' }));
  store.dispatch(AuthActions.getPasskeyChallenge());
  bank.expectOne('/api/session/authorize?username=alex');
});

it.each([
  [
    '{"userMessage":"No passkey here.","userHeader":"Passkeys"}',
    { message: 'No passkey here.', title: 'Passkeys' },
  ],
  [
    '{"userMessage":"User cancelled action"}',
    { message: 'User cancelled action', title: 'Something went wrong!' },
  ],
  [
    'TypeError 7',
    {
      message: 'Something seems to have gone wrong. Please try again.',
      title: 'Something went wrong!',
    },
  ],
])('tells the customer what the phone says about a failed passkey: %s', (message, payload) => {
  const passkeyAuthenticate = () => throwError(() => ({ code: 'P1', message }));
  const { actions, bank, store } = setUp({ ...browser, passkeyAuthenticate });
  store.dispatch(AuthActions.getPasskeyChallenge());
  bank
    .expectOne(({ url }) => url === '/api/session/authorize')
    .flush({ ...codeSent, publicKeyCredentialRequestOptions: '{}' });
  expect(actions.at(-1)).toEqual(AuthActions.verifyPasskeyChallengeError({ payload }));
});

it.each([
  ['a customer, not an applicant', { customerId: 'c1' }, 'passkey'],
  ['an applicant, whose sign-up goes on', {}, undefined],
])('after a log-in by passkey the device knows %s', async (_, known, loginMethod) => {
  const clientDataJSON = btoa('{"origin":"https://bank.example"}');
  const assertion = JSON.stringify({ response: { clientDataJSON } });
  const { actions, bank, store } = setUp({
    ...browser,
    passkeyAuthenticate: () => of({ assertion }),
  });
  const payload = { deviceUuid: 'd', username: 'alex', ...known };
  store.dispatch(ClientStorageActions.getClientStorageSuccess({ payload }));
  store.dispatch(AuthActions.getPasskeyChallenge());
  bank
    .expectOne(({ url }) => url === '/api/session/authorize')
    .flush({ ...codeSent, publicKeyCredentialRequestOptions: '{}' });
  bank.expectOne(({ url }) => url.startsWith('/api/challenge/fido2-assertion')).flush(session);
  await vi.waitFor(() => expect(actions.at(-1)).toEqual(AuthActions.sendPasskeyChallengeSuccess()));
  const items = store.selectSignal(clientStorageSelectors.selectClientStorage)();
  expect(items.loginMethod ?? undefined).toBe(loginMethod);
});

it('makes no second passkey where the answer about the first got lost', async () => {
  const clientDataJSON = btoa('{"origin":"https://bank.example"}');
  const attestation = JSON.stringify({ response: { clientDataJSON } });
  const { actions, bank, store } = setUp({ ...browser, passkeyPair: () => of({ attestation }) });
  const offline = new ProgressEvent('error');
  store.dispatch(AuthActions.registerPasskeyAndPair());
  bank.expectOne('/api/v2/device').flush({ deviceId: 'd2' });
  bank.expectOne('/api/v2/device/d2/activate').error(offline);
  bank.expectOne('/api/v2/devices?deviceUuid=d2').error(offline);
  expect(store.selectSignal(authSlice.selectActivatePasskeyErrorMessage)()).toBeTruthy();

  store.dispatch(AuthActions.registerPasskeyAndPair());
  bank.expectOne('/api/v2/devices?deviceUuid=d2').flush([{ deviceUuid: 'd2' }]);
  await vi.waitFor(() => expect(actions.at(-1)).toEqual(AuthActions.activatePasskeySuccess()));
  bank.expectNone('/api/v2/device');
});

it.each([
  [['passkey', 'password'], true],
  [['passkey'], false],
])('asks whether a new password counts, where its answer is lost: %j', (kinds, counts) => {
  const { bank, store } = setUp();
  store.dispatch(AuthActions.setPassword({ payload: 'Better-1' }));
  bank.expectOne('/api/identity/self/password').error(new ProgressEvent('error'));
  bank.expectOne('/api/challenge?scope=identity:authentication:login').flush(kinds);
  expect(store.selectSignal(authSlice.selectSetPasswordSuccess)()).toBe(counts);
});

it('sends the code of a new text message with the flow that the bank began for it', () => {
  const { bank, store } = setUp();
  store.dispatch(AuthActions.authChallengePasswordWithMobilePayloadOtpSent({ payload: codeSent }));
  store.dispatch(AuthActions.authResendSmsOtp());
  bank.expectOne('/api/session/device/').flush({ deviceId: 'device-7', flowId: 'second flow' });
  store.dispatch(AuthActions.authChallengeOtp({ payload: '987654' }));
  const answer = bank.expectOne(({ url }) => url.startsWith('/api/challenge/otp'));
  expect(answer.request.body).toEqual({ flowId: 'second flow', otpValue: '987654' });
});

it('does not take a passkey challenge for a session', () => {
  const { bank, store } = setUp(pairedPhone);
  store.dispatch(AuthActions.loginWithMobilePayload());
  const { accessToken, deviceId, flowId } = codeSent;
  bank
    .expectOne('/api/session/authorize?username=&mobilePayload=payload')
    .flush({ accessToken, deviceId, flowId });

  const auth = store.selectSignal(authSlice.selectAuthState)();
  expect(auth).toMatchObject({ authenticated: false, loginWithMobilePayloadError: true });
});

it('ends the session at the bank with its own tokens, and a failure there changes nothing', async () => {
  const app = setUp();
  await logIn(app);
  app.store.dispatch(AuthActions.logout());

  const { accessToken, refreshToken, sessionToken } = session;
  const logout = app.bank.expectOne({ method: 'DELETE', url: '/api/sessions' });
  expect(logout.request.body).toEqual({ accessToken, refreshToken, sessionToken });
  expect(logout.request.headers.get('x-access-token')).toBe(accessToken);
  logout.flush(null, { status: 500, statusText: 'Oops' });
  expect(app.store.selectSignal(authSlice.selectAuthenticated)()).toBe(false);
});

it('leaves no secret in the storage, the console or an error report', async () => {
  const consoles = (['log', 'info', 'warn', 'error', 'debug'] as const).map((level) =>
    vi.spyOn(console, level).mockImplementation(() => undefined),
  );
  const app = setUp();
  TestBed.inject(ClientLogErrorsService).enableMessageSending();
  await logIn(app);

  const reports = app.bank.match('/api/log-client-errors').map(({ request }) => request.body);
  expect(reports.length).toBeGreaterThan(0);
  const traces = JSON.stringify([
    { ...localStorage },
    { ...sessionStorage },
    reports,
    consoles.map(({ mock }) => mock.calls),
  ]);
  expect(traces).toContain('alex');
  const { accessToken, sessionToken, refreshToken, authKey } = session;
  const secrets = [accessToken, sessionToken, refreshToken, authKey, password.password, '987654'];
  expect(secrets.filter((secret) => traces.includes(secret))).toEqual([]);
});
