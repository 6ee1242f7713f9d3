import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import {
  ElementEngagementKey,
  ElementEngagementService,
} from '../../../core/storage/element-engagement.service';
import { authSlice } from '../../../core/store/auth.slice';
import { ForceUpgradeService, SignOnType } from '../../upgrade/public-widgets';

/** What the home page says of its own accord. Each notice decides for itself: none waits for another's data. */
@Service()
export class StartUpNoticesService {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly elementEngagementService = inject(ElementEngagementService);
  private readonly forceUpgradeService = inject(ForceUpgradeService);

  private readonly pairingFailed = this.store.selectSignal(authSlice.selectDevicePairingFailed);
  private readonly isPasswordUser = this.store.selectSignal(
    clientStorageSelectors.selectIsPasswordUser,
  );
  private readonly pairingIsNews = this.elementEngagementService.getElementEngagementValue(
    ElementEngagementKey.PASSWORD_DEVICE_PAIRING_SUCCESS_DIALOG,
    true,
  );

  /** Once per log-in. */
  showFirst(): void {
    const level = this.forceUpgradeService.checkCompatibilities(SignOnType.LOGIN);
    void this.forceUpgradeService.showSoftBlockModal(level);
  }

  /** A moment after the home page has come into view. */
  async showAfterEntering(): Promise<void> {
    if (this.pairingFailed() === false && this.isPasswordUser() && this.pairingIsNews()) {
      await this.dialogService.show({
        title: "We've successfully registered this device",
        message:
          "You won't need to enter a security code again when you log in with password on this device.",
        buttons: [{ text: 'OK, got it', role: 'cancel' }],
      });
      this.elementEngagementService.setElementEngagementValue(
        ElementEngagementKey.PASSWORD_DEVICE_PAIRING_SUCCESS_DIALOG,
        false,
      );
    }
  }
}
