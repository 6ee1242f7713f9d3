/*
 * Fills the store with what a device remembers and checks the start page chosen from it, then
 * checks the lockout page, which depends on its arguments alone. The storage slice is the real
 * one, so a row passes through its reducer and the selector before the page is read.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore, Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import type { ClientStorageItems } from '../storage/client-storage-key';
import { ClientStorageActions } from '../storage/client-storage.actions';
import { clientStorageSlice } from '../storage/client-storage.slice';
import { RedirectService } from './redirect.service';

let redirectService: RedirectService;

beforeEach(() => {
  TestBed.configureTestingModule({
    providers: [provideStore({ [clientStorageSlice.name]: clientStorageSlice.reducer })],
  });
  redirectService = TestBed.inject(RedirectService);
});

/**
 * The alias has to be the one that `startPageFor` accepts, or the log-in rows built on this would
 * end at the migration page.
 */
const customer: ClientStorageItems = { deviceUuid: 'd', customerId: 'c', providerAlias: 'v2' };

it.each<[ClientStorageItems, string]>([
  [{}, '/onboarding/welcome'],
  [{ ...customer, onboardingBlocked: '/onboarding/blocked' }, '/onboarding/welcome'],
  [{ deviceUuid: 'd' }, '/onboarding/welcome-back'],
  [{ deviceUuid: 'd', customerId: 'c' }, '/home/haventec-migration'],
  [customer, '/home/passkey-login'],
  [{ ...customer, customerId: null, loginMethod: 'passkey' }, '/home/passkey-login'],
  [{ ...customer, loginMethod: 'password' }, '/home/password-login-intro'],
  [{ ...customer, loginMethod: 'pin' }, '/onboarding/welcome'],
  [
    { ...customer, loginMethod: 'password', isBiometricsPreferred: true },
    '/home/paired-device-login',
  ],
])('starts a device that holds %o on %s', async (payload, page) => {
  // Dispatched before the page is asked for: the observable gives one value, that of the moment,
  // and completes.
  TestBed.inject(Store).dispatch(ClientStorageActions.getClientStorageSuccess({ payload }));
  expect(await firstValueFrom(redirectService.getRedirectPageBasedOnOnboardingStatus())).toBe(page);
});

// With both flags set the permanent lockout wins, because it is tested first.
it.each([
  [false, false, null],
  [false, true, '/lockout-temporary'],
  [true, true, '/lockout-too-many-attempts'],
])(
  'with too many attempts %s and a temporary lockout %s shows %s',
  (lockoutTooManyAttempts, isTempLockedOut, page) => {
    const lockout = { lockoutTooManyAttempts, isTempLockedOut };
    expect(redirectService.getRedirectPageBasedOnLoginAttempts(lockout)).toBe(page);
  },
);
