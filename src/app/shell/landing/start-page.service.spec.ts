/*
 * Runs the real start page service with the core reducers and reads the outcome from the router's
 * address. A wildcard route accepts every address, so a test depends on the page that was chosen
 * and not on that page's code. The tests differ in what they put into the store: the content of
 * the device's storage, a failed read, or a reason for being unavailable.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { ActionsSubject, provideStore, Store } from '@ngrx/store';
import { provideHttpClient } from '@angular/common/http';
import { provideEffects } from '@ngrx/effects';
import type { ClientStorageItems } from '../../core/storage/client-storage-key';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { AppUnavailableActions } from '../../core/store/app-unavailable.slice';
import { coreReducers } from '../../core/store/core-state';
import { StartPageService } from './start-page.service';

@Component({ template: '' })
class EmptyPage {}

let store: Store;
let actions: string[];

beforeEach(() => {
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideRouter([{ path: '**', component: EmptyPage }]),
      provideHttpClient(),
      provideStore(coreReducers),
      provideEffects(),
    ],
  });
  store = TestBed.inject(Store);
  actions = [];
  // `ActionsSubject` replays its latest action to a new subscriber, so the list does not start out
  // empty. Tests should look for an action in it rather than compare the whole list.
  TestBed.inject(ActionsSubject).subscribe(({ type }) => actions.push(type));
});

async function start(payload: ClientStorageItems): Promise<string> {
  // The promise is kept and not awaited yet: `open` waits until the storage is known, which only
  // the dispatch on the next line brings about. Awaiting it here would hang.
  const opened = TestBed.inject(StartPageService).open();
  store.dispatch(ClientStorageActions.getClientStorageSuccess({ payload }));
  await opened;
  return TestBed.inject(Router).url;
}

const customer: ClientStorageItems = {
  deviceUuid: 'd',
  loginMethod: 'passkey',
  providerAlias: 'v2',
};
/**
 * A negative number gives a moment in the future: `minutesAgo(-6)` is six minutes from now, as if
 * the clock had been set back after the lockout was stored.
 */
const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();

// The lockout cases lie on both sides of the limit: a lockout of 4 minutes ago still holds, one of
// 6 minutes ago is over. One that lies 6 minutes ahead does not lock the customer out either.
it.each<[string, ClientStorageItems, string]>([
  ['the login page of a customer', customer, '/home/passkey-login'],
  [
    'the lockout page, first of all',
    { ...customer, lockoutTemporary: minutesAgo(4) },
    '/lockout-temporary',
  ],
  [
    'the login page when the clock was set back since a lockout',
    { ...customer, lockoutTemporary: minutesAgo(-6) },
    '/home/passkey-login',
  ],
  [
    'the login page when the lockout is over',
    { ...customer, lockoutTemporary: minutesAgo(6) },
    '/home/passkey-login',
  ],
])('opens %s', async (_, device, page) => {
  expect(await start(device)).toBe(page);
});

// The same customer without the blocked entry would land on the passkey login. The deletion is
// what limits this to one start, so the action is checked as well as the page.
it('lets a refused sign-up begin again, once', async () => {
  expect(await start({ ...customer, onboardingBlocked: '/onboarding/blocked' })).toBe(
    '/onboarding/welcome',
  );
  expect(actions).toContain('[ClientStorage] DeleteClientStorageItems');
});

// Does not use `start`, since that reports a successful read. Here the error alone has to end the
// wait.
it('starts as a new device when the storage cannot be read', async () => {
  const opened = TestBed.inject(StartPageService).open();
  const payload = { message: 'No storage', code: '' };
  store.dispatch(ClientStorageActions.getClientStorageError({ payload }));
  await opened;
  expect(TestBed.inject(Router).url).toBe('/onboarding/welcome');
});

// The reason is set before the start, because `open` reads it as soon as the storage is known. The
// customer's data would otherwise lead to the login page, which shows that this check wins.
it('shows that the bank has switched off log-ins', async () => {
  store.dispatch(AppUnavailableActions.setAppUnavailable({ reason: 'DisableAuthentication' }));
  expect(await start(customer)).toBe('/app-unavailable');
});
