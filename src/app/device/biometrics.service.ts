import { inject, Service } from '@angular/core';
import { registerPlugin, WebPlugin } from '@capacitor/core';
import { defer, Observable } from 'rxjs';
import type { DialogButton } from '../core/overlays/dialog-data';
import { DialogService } from '../core/overlays/dialog.service';

/** Why a prompt failed, by the vault's numbers. */
export const BiometricsErrorCode = {
  Unknown: 0,
  InvalidArguments: 1,
  UserCanceledInteraction: 2,
  SecurityNotAvailable: 3,
  AuthFailed: 4,
  BiometricsLockedOut: 5,
  BiometricsNotEnabled: 6,
} as const;
export type BiometricsErrorCode = (typeof BiometricsErrorCode)[keyof typeof BiometricsErrorCode];

interface BiometricVaultPlugin {
  isBiometricsEnabled(): Promise<{ value: boolean }>;
  showBiometricPrompt(request: { iosBiometricsLocalizedReason: string }): Promise<void>;
}

/** Hides the app among the phone's open apps; the prompt would be hidden with it. */
interface PrivacyScreenPlugin {
  enable(): Promise<void>;
  disable(): Promise<void>;
}

class BiometricVaultWeb extends WebPlugin implements BiometricVaultPlugin {
  async isBiometricsEnabled(): Promise<{ value: boolean }> {
    return { value: false };
  }

  async showBiometricPrompt(): Promise<never> {
    throw Object.assign(this.unavailable('Browsers have no biometric prompt.'), {
      code: BiometricsErrorCode.SecurityNotAvailable,
    });
  }
}

class PrivacyScreenWeb extends WebPlugin implements PrivacyScreenPlugin {
  async enable(): Promise<void> {
    return;
  }

  async disable(): Promise<void> {
    return;
  }
}

const BiometricVault = registerPlugin<BiometricVaultPlugin>('BiometricVault', {
  web: () => new BiometricVaultWeb(),
});
const PrivacyScreen = registerPlugin<PrivacyScreenPlugin>('PrivacyScreen', {
  web: () => new PrivacyScreenWeb(),
});

const failureTexts: Partial<Record<BiometricsErrorCode, { title: string; message: string }>> = {
  [BiometricsErrorCode.AuthFailed]: {
    title: 'Your face or fingerprint was not recognised',
    message: 'Try again to turn on biometrics.',
  },
  [BiometricsErrorCode.BiometricsNotEnabled]: {
    title: 'Biometric login is turned off in your device settings',
    message:
      'Go to your device settings and turn on face or fingerprint permissions for the Moravel app.',
  },
  [BiometricsErrorCode.BiometricsLockedOut]: {
    title: "You've reached the limit of biometric attempts",
    message: 'Please come back later to turn on biometrics.',
  },
  [BiometricsErrorCode.SecurityNotAvailable]: {
    title: 'There was an issue enabling biometrics',
    message:
      'Go to your device settings and set up a pincode or pattern. Then check face or fingerprint permissions for the Moravel app.',
  },
};
const otherFailure = {
  title: "Sorry, we can't turn on biometrics right now",
  message: 'Try logging out and logging back in to enable biometrics on this device.',
};

/** The phone's recognition of a face or a finger. In a browser every prompt fails. */
@Service()
export class BiometricsService {
  private readonly dialogService = inject(DialogService);

  async isBiometricsEnabled(): Promise<boolean> {
    try {
      return (await BiometricVault.isBiometricsEnabled()).value;
    } catch {
      return false;
    }
  }

  getIsBiometricsEnabled(): Observable<boolean> {
    return defer(() => this.isBiometricsEnabled());
  }

  /** Resolves when the customer was recognised; fails with a `code` otherwise. */
  async promptBiometrics(): Promise<void> {
    await PrivacyScreen.disable();
    try {
      await BiometricVault.showBiometricPrompt({
        iosBiometricsLocalizedReason: 'Moravel requires biometric authentication',
      });
    } finally {
      await PrivacyScreen.enable();
    }
  }

  /** Tells why biometrics could not be turned on. Nothing, when the customer cancelled the prompt. */
  async biometricsDeviceErrorsDialog(
    { code }: { code?: unknown },
    retry: (again: boolean) => unknown,
  ): Promise<void> {
    if (code === BiometricsErrorCode.UserCanceledInteraction) {
      return;
    }
    const buttons: DialogButton[] =
      code === BiometricsErrorCode.AuthFailed
        ? [
            { text: 'Try again', role: 'cancel', handler: () => retry(true) },
            { text: 'Maybe later', role: 'cancel', secondary: true },
          ]
        : [{ text: 'OK, got it', role: 'cancel' }];
    await this.dialogService.show({
      type: 'error',
      ...(failureTexts[code as BiometricsErrorCode] ?? otherFailure),
      buttonsStacked: true,
      buttons,
    });
  }
}
