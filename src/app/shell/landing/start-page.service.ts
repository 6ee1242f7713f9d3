import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { filter, firstValueFrom } from 'rxjs';
import { RedirectService } from '../../core/routing/redirect.service';
import { RoutingService } from '../../core/routing/routing.service';
import { ClientStorageKey } from '../../core/storage/client-storage-key';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';

/** Opens the page on which this device starts. */
@Service()
export class StartPageService {
  private readonly store = inject(Store);
  private readonly redirectService = inject(RedirectService);
  private readonly routingService = inject(RoutingService);

  async open(): Promise<void> {
    await firstValueFrom(
      this.store.select(clientStorageSelectors.selectStorageGotten).pipe(filter(Boolean)),
    );
    const page = await firstValueFrom(
      this.redirectService.getRedirectPageBasedOnOnboardingStatus(),
    );
    const { onboardingBlocked } = await firstValueFrom(
      this.store.select(clientStorageSelectors.selectClientStorage),
    );
    if (onboardingBlocked) {
      // A refused sign-up may be tried again from the beginning.
      this.store.dispatch(
        ClientStorageActions.deleteClientStorageItems({
          payload: [ClientStorageKey.onboardingBlocked],
        }),
      );
    }
    await this.routingService.navigateForward(page, {
      routeAsRoot: true,
      routeOptions: { animated: false },
    });
  }
}
