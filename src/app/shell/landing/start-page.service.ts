/*
 * Waits until the device's storage has been read or has failed to be read, chooses one page from
 * the store's state and the redirect rules, and navigates there as the new root without animation.
 * The start screen covers the app during all of this and is removed last, whatever the outcome.
 */
import { inject, Service } from '@angular/core';
import { createSelector, Store } from '@ngrx/store';
import { filter, firstValueFrom } from 'rxjs';
import { PageKey } from '../../core/routing/page-key';
import { RedirectService } from '../../core/routing/redirect.service';
import { RoutingService } from '../../core/routing/routing.service';
import { SessionManagerService } from '../../core/session/session-manager.service';
import { ClientStorageKey } from '../../core/storage/client-storage-key';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { appUnavailableSlice } from '../../core/store/app-unavailable.slice';
import { removeStartScreen } from './start-screen';

/** A device whose storage cannot be read starts as a new one. */
const selectStorageKnown = createSelector(
  clientStorageSelectors.selectStorageGotten,
  clientStorageSelectors.selectStorageGetError,
  (gotten, error) => gotten || !!error,
);

/** Opens the page on which this device starts. */
@Service()
export class StartPageService {
  private readonly store = inject(Store);
  private readonly sessionManager = inject(SessionManagerService);
  private readonly redirectService = inject(RedirectService);
  private readonly routingService = inject(RoutingService);

  private readonly unavailable = this.store.selectSignal(appUnavailableSlice.selectReason);
  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);

  async open(): Promise<void> {
    try {
      // The choice depends on stored values, so it must not run earlier. With neither a result nor
      // an error this wait does not end, and the start screen stays.
      await firstValueFrom(this.store.select(selectStorageKnown).pipe(filter(Boolean)));
      const options = { routeAsRoot: true, routeOptions: { animated: false } };
      const opened = await this.routingService.navigateForward(await this.choosePage(), options);
      if (!opened) {
        // Behind the start screen there would be nothing.
        await this.routingService.navigateForward(PageKey.OnboardingWelcomePage, options);
      }
    } finally {
      // In `finally`, so that an error in choosing or navigating cannot leave the start screen in
      // place; the error still reaches the caller through the promise.
      removeStartScreen();
    }
  }

  /**
   * The first match wins: unavailability, then a lockout, then the onboarding status. A customer
   * who is locked out while log-ins are switched off therefore sees the unavailable page.
   */
  private async choosePage(): Promise<string> {
    if (this.unavailable()) {
      return PageKey.AppUnavailablePage;
    }
    const lockout = await firstValueFrom(this.sessionManager.getLockoutInfo());
    const lockoutPage = this.redirectService.getRedirectPageBasedOnLoginAttempts(lockout);
    if (lockoutPage) {
      return lockoutPage;
    }
    // Asked before the blocked entry is deleted below, so this start still goes by it. With the
    // order reversed, a refused customer who has a login method could be sent to the login page
    // instead of the welcome page.
    const page = await firstValueFrom(
      this.redirectService.getRedirectPageBasedOnOnboardingStatus(),
    );
    if (this.storage().onboardingBlocked) {
      // A refused sign-up may be tried again from the beginning.
      const payload = [ClientStorageKey.onboardingBlocked];
      this.store.dispatch(ClientStorageActions.deleteClientStorageItems({ payload }));
    }
    return page;
  }
}
