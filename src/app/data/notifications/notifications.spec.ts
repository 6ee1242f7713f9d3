/*
 * Runs the push and email choices against a fake bank, a fake phone and fake time, with the real
 * stores and reducers between them. setUp fills the storage, logs a customer in and hands out
 * helpers: later moves the clock past the quiet second, and subscription picks up the one open
 * PUT. The tests answer, refuse or lose requests and compare what the switches show with what the
 * bank was sent. The last one checks the links of tapped messages alone.
 */
import { provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { timeout } from 'rxjs';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { DialogService } from '../../core/overlays/dialog.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { ClientStorageEffects } from '../../core/storage/client-storage.effects';
import { AuthActions } from '../../core/store/auth.actions';
import { coreReducers } from '../../core/store/core-state';
import { PushMessagingService } from '../../device/push-messaging.service';
import { provideAccountsState } from '../accounts/provide-accounts-state';
import { provideBillsState } from '../bills/provide-bills-state';
import { provideCustomerState } from '../customer/provide-customer-state';
import { pushNotificationHelper } from './push-messages';
import { PushNotificationStore } from './push-notification.store';
import { PushPreferencesStore } from './push-preferences.store';

const phone = {
  hasPermission: async () => true,
  requestPermission: async () => true,
  getToken: async () => 'token',
};

/**
 * The interceptor in setUp ends a call after this time, so a test can wait out an unanswered
 * request.
 */
const timeLimit = 30_000;

/**
 * The defaults describe a phone that the bank knows: same token, same registration, told just now.
 * So the log-in sends nothing unless a test overrides one of them.
 */
async function setUp(stored: object = {}) {
  vi.useFakeTimers();
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(withInterceptors([(call, next) => next(call).pipe(timeout(timeLimit))])),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(ClientStorageEffects),
      provideAccountsState(),
      provideBillsState(),
      provideCustomerState(),
      { provide: DialogService, useValue: { show: vi.fn() } },
      { provide: PushMessagingService, useValue: phone },
    ],
  });
  // Without a native platform getToken throws, and no update would go out.
  TestBed.inject(AppMetadataService).update({ isAndroidNative: true });
  const store = TestBed.inject(Store);
  const payload = {
    customerId: 'c1',
    deviceUuid: 'd1',
    subscribedDeviceUuid: 'd1',
    haveDoneGrantPushNotificationPermission: true,
    lastRemoteSubscriptionUpdateTimestamp: Date.now(),
    pushNotificationToken: 'token',
    ...stored,
  };
  // Storage is filled before the log-in, because the push store reads the stored record when the
  // customer is authenticated.
  store.dispatch(ClientStorageActions.getClientStorageSuccess({ payload: payload as never }));
  const push = TestBed.inject(PushNotificationStore);
  store.dispatch(AuthActions.loginSuccess({ payload: {} } as never));
  // No time passes here; the promises behind the permission and the token get their turn.
  await vi.advanceTimersByTimeAsync(0);
  const bank = TestBed.inject(HttpTestingController);
  return {
    store,
    push,
    bank,
    wishes: push.pushNotificationPreferences,
    // Longer than the quiet time of 1000 ms, so a waiting change has been sent afterwards.
    later: (time = 1100) => vi.advanceTimersByTimeAsync(time),
    subscription: () => bank.expectOne({ method: 'PUT', url: '/api/device/d1/data' }),
  };
}
afterEach(() => vi.useRealTimers());

const news = { pushNewsAndPromos: true };

it('sends quick switches together, and takes back only those that failed', async () => {
  const { push, wishes, later, subscription } = await setUp();
  push.updatePushNotificationPreferences({ subscription: news });
  await later(400);
  // At 400 ms this starts the quiet second anew: the save goes out at 1400 ms with both choices,
  // and the clock then stops at 1500 ms.
  push.updatePushNotificationPreferences({ subscription: { pushOutages: true } });
  expect(wishes()).toMatchObject({ ...news, pushOutages: true, pushEnabled: true });
  await later();
  const first = subscription();
  expect(first.request.body).toMatchObject({
    push: { token: 'token', tokenType: 'fcm' },
    preferences: { notification: { ...news, pushOutages: true, pushEnabled: true } },
  });
  // Made while the first save is open, so it belongs to the next one. The refusal takes back the
  // two choices that were sent and leaves this one on.
  push.updatePushNotificationPreferences({ subscription: { pushDataSharing: true } });
  first.flush(null, { status: 422, statusText: 'No' });
  expect(wishes()).toMatchObject({
    pushNewsAndPromos: false,
    pushOutages: false,
    pushDataSharing: true,
  });
  await later();
  subscription().flush(null);
  expect(wishes()).toMatchObject({ pushNewsAndPromos: false, pushDataSharing: true });
});

it('tells the bank once more when its answer is lost, and then the customer', async () => {
  const { push, wishes, later, subscription } = await setUp();
  const lose = () => subscription().flush(null, { status: 504, statusText: 'Too late' });
  const { show } = TestBed.inject(DialogService);
  const request = { subscription: news, showErrorDialog: true };
  push.updatePushNotificationPreferences(request);
  await later();
  // The lost answer leads to a second PUT, which the next line accepts. The customer hears nothing
  // of it.
  lose();
  subscription().flush(null);
  expect(wishes()).toMatchObject(news);
  expect(show).not.toHaveBeenCalled();

  push.updatePushNotificationPreferences({ ...request, subscription: { pushOutages: true } });
  await later();
  // Now both tries are lost: the choice goes back, and one dialog stands for the two.
  lose();
  lose();
  expect(wishes()).toMatchObject({ ...news, pushOutages: false });
  expect(show).toHaveBeenCalledOnce();

  push.updatePushNotificationPreferences({ ...request, subscription: { pushOutages: true } });
  await later();
  // Picked up but left unanswered. The dialog is expected after a single time limit, so no second
  // try is waited for.
  subscription();
  await later(timeLimit);
  expect(wishes()).toMatchObject({ ...news, pushOutages: false });
  expect(show).toHaveBeenCalledTimes(2);
});

// The rows after the first each change one stored value that makes the bank's knowledge stale. The
// timestamp 1 lies in 1970, far beyond the seven days after which the bank is told again.
it.each([
  ['knows the phone', {}, 0],
  ['sends to an earlier token', { pushNotificationToken: 'old' }, 1],
  ['sends to an earlier registration', { subscribedDeviceUuid: 'd0' }, 1],
  ['was told long ago', { lastRemoteSubscriptionUpdateTimestamp: 1 }, 1],
])('where the bank %s, a log-in tells it again %s', async (_, stored, times) => {
  const { bank, later, wishes } = await setUp({ pushNotificationSubscription: news, ...stored });
  expect(wishes()).toMatchObject({ ...news, pushEnabled: true });
  await later();
  expect(bank.match('/api/device/d1/data')).toHaveLength(times);
});

it.each([
  ['the customer logs out', false],
  ['all answers are lost', true],
])('tells the bank at the next log-in what it has when %s first', async (_, isLost) => {
  const { store, push, wishes, later, subscription } = await setUp({
    pushNotificationSubscription: news,
  });
  push.updatePushNotificationPreferences({ subscription: { pushNewsAndPromos: false } });
  await later();
  const sent = subscription();
  // Two lost tries are a failure, which puts the earlier record back, with news on. In the other
  // row the log-out cuts the open request off and the new record stays, with news off. Both have
  // the timestamp 0, so the next log-in sends them.
  if (isLost) {
    sent.error(new ProgressEvent('lost'));
    subscription().error(new ProgressEvent('lost'));
  }
  await later();
  store.dispatch(AuthActions.logout());
  store.dispatch(AuthActions.revokeAccess());
  store.dispatch(AuthActions.loginSuccess({ payload: {} } as never));
  await later();
  const shown = { pushNewsAndPromos: isLost };
  expect(wishes()).toMatchObject(shown);
  expect(subscription().request.body).toMatchObject({ preferences: { notification: shown } });
});

it('leaves the next customer nothing of the last one', async () => {
  const { store, push, bank, wishes, later } = await setUp({ pushNotificationSubscription: news });
  push.updatePushNotificationPreferences({ subscription: { pushOutages: true } });
  // Comes within the quiet second, so it stops the timer and clears the waiting change. Even 1100
  // ms later there is no PUT.
  store.dispatch(AuthActions.logout());
  await later();
  bank.expectNone('/api/device/d1/data');
  expect(wishes().pushEnabled).toBe(false);
});

it('saves an email choice over the whole document, also after a failed load and a refused save', async () => {
  const { bank, later } = await setUp();
  const url = '/api/customer/c1/notification-preferences';
  const emails = TestBed.inject(PushPreferencesStore);
  emails.getPushNotificationPreferences();
  bank.expectOne({ method: 'GET', url }).flush(null, { status: 500, statusText: 'Down' });

  const held = { marketingOptIn: false, productNews: true };
  const wanted = { ...held, marketingOptIn: true };
  emails.updatePushPreferences({ id: 'marketingOptIn', value: true });
  await later();
  bank.expectOne({ method: 'GET', url }).flush(held);
  bank.expectOne({ method: 'PUT', url }).flush(null, { status: 400, statusText: 'No' });
  expect(emails.currentPushPreferences()).toEqual(held);

  emails.updatePushPreferences({ id: 'marketingOptIn', value: true });
  // Leaving starts the save without the quiet second, so the GET is there although the clock has
  // not moved.
  await TestBed.inject(Router).navigate([]); // the page is left
  const since = { productNews: false }; // another device was quicker
  bank.expectOne({ method: 'GET', url }).flush({ ...held, ...since });
  // Joins the customer's choice with the document just loaded, so the productNews of the other
  // device survives.
  const save = bank.expectOne({ method: 'PUT', url });
  expect(save.request.body).toEqual({ ...wanted, ...since });
  save.error(new ProgressEvent('lost'));
  // After a lost answer the document is loaded again to learn what the bank has; here the choice
  // had arrived.
  bank.expectOne({ method: 'GET', url }).flush({ ...wanted, ...since });
  expect(emails.currentPushPreferences()).toEqual({ ...wanted, ...since });
});

// For the type 'data' the inner fields win over the flat ones, so the first row gives payid and
// not cards.
it.each([
  [{ messageType: 'data', data: { deep_link: 'payid' }, deep_link: 'cards' }, 'payid'],
  [{ messageType: 'notification', deep_link: 'cards' }, 'cards'],
  [{ deep_link: 'debug-info' }, undefined],
])('a tap on %o leads to %s', (message, feature) => {
  const { generatePushNotificationDeepLinks } = pushNotificationHelper;
  expect(generatePushNotificationDeepLinks(message)?.feature).toBe(feature);
});
