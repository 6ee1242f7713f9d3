import { inject, Service } from '@angular/core';
import { createSelector, Store } from '@ngrx/store';
import { Observable, take } from 'rxjs';
import { LoginMethod, ProviderAlias } from '../model/login';
import type { ClientStorageItems } from '../storage/client-storage-key';
import { clientStorageSelectors } from '../storage/client-storage.selectors';
import { PageKey } from './page-key';

const selectStartPage = createSelector(clientStorageSelectors.selectClientStorage, startPageFor);

/** Chooses the page on which the app starts, and to which a logout leads. */
@Service()
export class RedirectService {
  private readonly store = inject(Store);

  /** One page key, by what this device remembers at the moment. */
  getRedirectPageBasedOnOnboardingStatus(): Observable<PageKey> {
    return this.store.select(selectStartPage).pipe(take(1));
  }

  getRedirectPageBasedOnLoginAttempts({
    lockoutTooManyAttempts,
    isTempLockedOut,
  }: {
    lockoutTooManyAttempts?: boolean | null;
    isTempLockedOut?: boolean | null;
  }): PageKey | null {
    if (lockoutTooManyAttempts) {
      return PageKey.LockoutTooManyAttemptsPage;
    }
    return isTempLockedOut ? PageKey.LockoutTemporaryPage : null;
  }
}

function startPageFor(device: ClientStorageItems): PageKey {
  // A customer who logged in here once, even if their details never arrived.
  const isCustomers = device.customerId || device.loginMethod;
  if (device.onboardingBlocked || !device.deviceUuid) {
    return PageKey.OnboardingWelcomePage;
  }
  if (!isCustomers) {
    return PageKey.OnboardingWelcomeBackPage;
  }
  if (device.providerAlias !== ProviderAlias.ping) {
    return PageKey.HaventecMigrationPage;
  }
  if (device.isBiometricsPreferred) {
    return PageKey.PairedDeviceLoginPage;
  }
  switch (device.loginMethod) {
    case LoginMethod.password:
      return PageKey.PasswordLoginIntroPage;
    case LoginMethod.pin:
      return PageKey.OnboardingWelcomePage;
    default:
      return PageKey.PasskeyLoginPage;
  }
}
