/*
 * Keeps the choice of biometrics as the first log-in method in client storage and exposes it as a
 * signal. Turning it on needs a successful prompt, then runs the caller's callback, informs the
 * customer and stores the choice; turning it off just stores it.
 */
import { computed, inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { BiometricsService } from '../../../device/biometrics.service';

/** Whether a face or a finger comes first at the log-in on this device. */
@Service()
export class BiometricsPreferenceService {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly biometricsService = inject(BiometricsService);

  readonly isPreferred = this.store.selectSignal(
    clientStorageSelectors.selectIsBiometricsPreferred,
  );
  private readonly isPasswordUser = this.store.selectSignal(
    clientStorageSelectors.selectIsPasswordUser,
  );
  /** What logs the customer in without them. */
  readonly otherMethod = computed(() => (this.isPasswordUser() ? 'Password' : 'Passkey'));

  /** The phone has to recognise the customer first. */
  async turnOn(recognised: () => unknown): Promise<void> {
    try {
      await this.biometricsService.promptBiometrics();
    } catch (error) {
      // The error dialog is given a way to start over with the same callback, so a later success
      // still reaches the original caller.
      await this.biometricsService.biometricsDeviceErrorsDialog(error as { code?: unknown }, () =>
        this.turnOn(recognised),
      );
      // Ends the failed attempt here: neither the callback nor the stored preference is touched.
      return;
    }
    // Comes before the dialog, so a caller can close its own sheet first and not have it lie
    // beneath.
    recognised();
    await this.dialogService.show({
      title: 'Biometrics is now your primary login',
      message: `${this.otherMethod()} is your back-up login method. You can change the primary login anytime in Settings.`,
      buttons: [{ text: 'OK, got it', role: 'cancel' }],
    });
    this.remember(true);
  }

  turnOff(): void {
    this.remember(false);
  }

  private remember(isBiometricsPreferred: boolean): void {
    this.store.dispatch(
      ClientStorageActions.setClientStorageItems({ payload: { isBiometricsPreferred } }),
    );
  }
}
