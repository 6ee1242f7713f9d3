/*
 * Makes the to-dos that warn of the end of support for a phone. The three exported functions
 * differ in the system, in whether the device itself can go on, and in their texts; upgrade() does
 * the rest. ForceUpgradeService works out the countdown, which is compared with noticeDays.
 */
import { inject } from '@angular/core';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { ForceUpgradeService, SignOnType } from '../../upgrade/public-widgets';
import type { ToDoKind } from './to-do-kind';
import type { HomeToDoTile } from './to-do-tile';

/** Days before the app leaves a phone out, from which on it says so here. */
const noticeDays = 60;

/**
 * Together with the next one it covers iOS: isCompatibleDevice is true for one and false for the
 * other, so at most one of them is asked.
 */
export const upgradeIos = () =>
  upgrade('isIosNative', true, {
    linkText: 'About this update',
    message: 'Update your device to iOS 16 or higher to keep using the Moravel app',
  });

/** No update helps this one. */
export const upgradeIosDevice = () =>
  upgrade('isIosNative', false, {
    linkText: 'About this upgrade',
    message: 'Upgrade your device to continue using the Moravel app',
  });

/**
 * Has no counterpart for devices that can't be updated, so these get no to-do on Android.
 */
export const upgradeAndroid = () =>
  upgrade('isAndroidNative', true, {
    linkText: 'About this update',
    message: 'Update your device to Android 9 or higher to keep using the Moravel app',
  });

function upgrade(
  system: 'isIosNative' | 'isAndroidNative',
  forCompatibleDevice: boolean,
  texts: Pick<HomeToDoTile, 'linkText' | 'message'>,
): ToDoKind {
  const appMetadataService = inject(AppMetadataService);
  const forceUpgradeService = inject(ForceUpgradeService);
  // Must run before countdown and isCompatibleDevice are read, as isAsked takes these from the
  // service after the check. A missing countdown becomes Infinity and is not asked for; 60 is, 61
  // isn't.
  const check = () => forceUpgradeService.checkCompatibilities(SignOnType.LOGIN);
  return {
    isAsked: () => {
      check();
      const { countdown = Infinity, isCompatibleDevice } = forceUpgradeService;
      return (
        appMetadataService.metadata[system] &&
        countdown <= noticeDays &&
        isCompatibleDevice === forCompatibleDevice
      );
    },
    tile: () => ({
      ...texts,
      cannotDismiss: true,
      icon: 'alert',
      // Checks again at the tap, so the dialog gets a fresh result and not the one from when the
      // list was made.
      action: () => void forceUpgradeService.showSoftBlockModal(check()),
    }),
  };
}
