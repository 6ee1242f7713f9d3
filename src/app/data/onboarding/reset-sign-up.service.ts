import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DialogService } from '../../core/overlays/dialog.service';
import type { NavigationState } from '../../core/routing/navigation-entry';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageResetKeys } from '../../core/storage/client-storage-key';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { AppActions } from '../../core/store/app.actions';
import { MfaLoginActions } from '../../core/store/mfa-login.actions';
import { TokensActions } from '../../core/store/tokens.slice';
import { OnboardingActions } from './onboarding.actions';

/** Throws a sign-up away: the device is as it was before. */
@Service()
export class ResetSignUpService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);

  private readonly deviceUuid = this.store.selectSignal(clientStorageSelectors.selectDeviceUuid);

  /** The bank forgets the device, too. */
  async resetProgress(page?: PageKey, state?: NavigationState): Promise<void> {
    const deviceUuid = this.deviceUuid();
    if (deviceUuid) {
      // It needs the tokens, so it comes before they go.
      this.store.dispatch(MfaLoginActions.deregisterDevice({ payload: deviceUuid }));
    }
    await this.forgetProgress(page, state);
  }

  /** The bank no longer has the answers. */
  async endExpired(): Promise<void> {
    await this.resetProgress();
    await this.dialogService.show({
      title: 'Your application has expired',
      message: "It's been a while since you started, so please sign up again.",
      type: 'info',
    });
  }

  /** The bank goes on knowing the device, by which it may have refused somebody. */
  async forgetProgress(
    page: PageKey = PageKey.OnboardingWelcomePage,
    state?: NavigationState,
  ): Promise<void> {
    this.store.dispatch(OnboardingActions.resetOnboardingState());
    this.store.dispatch(
      ClientStorageActions.deleteClientStorageItems({ payload: clientStorageResetKeys }),
    );
    this.store.dispatch(TokensActions.clearTokens());
    this.store.dispatch(AppActions.resetState());
    await this.routingService.navigateForward(page, { routeAsRoot: true, routeOptions: { state } });
  }
}
