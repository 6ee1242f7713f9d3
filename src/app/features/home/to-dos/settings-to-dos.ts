/*
 * Makes three to-dos about settings: one for notifications and two for logging in with a passkey.
 * Each function injects what it needs once and returns a kind whose isAsked is read again whenever
 * the list is computed. What was stored on the device and the feature flags decide together
 * whether a to-do appears. The passkey ones also wait until the identity flags are there, and
 * can't be dismissed.
 */
import { inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { LoginMethod } from '../../../core/model/login';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { DeviceManagementService } from '../../../data/login-devices/device-management.service';
import type { ToDoKind } from './to-do-kind';

/**
 * As a set-up task it gives way when these tasks have their own place, even if isAsked is true.
 */
export function turnOnNotifications(): ToDoKind {
  const routingService = inject(RoutingService);
  const featureFlagService = inject(FeatureFlagService);
  // Any stored value that is truthy counts as subscribed, and the to-do goes once it is in the
  // store.
  const subscription = inject(Store).selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('pushNotificationSubscription'),
  );
  return {
    isSetUpTask: true,
    isAsked: () => !subscription() && featureFlagService.isFeatureEnabled('pushNotification', true),
    tile: () => ({
      icon: 'bell',
      imageAltText: 'Push Notifications',
      linkText: 'Turn on notifications',
      message: 'Stay on top of your money and get the most from our app.',
      // The promise of the navigation is dropped with void, because action returns nothing.
      action: () => void routingService.navigateForward(PageKey.PushNotificationsSettingsPage),
    }),
  };
}

/** For those who still log in as the app's earlier versions did. */
export function enableNewPasskey(): ToDoKind {
  const deviceManagementService = inject(DeviceManagementService);
  const featureFlagService = inject(FeatureFlagService);
  // Undefined until the observable emits, so the double negation below gives false until then.
  // Being a signal, it also makes the list compute again when the flags arrive.
  const flagsKnown = toSignal(featureFlagService.identityFeatureFlagsInitialised$);
  const providerAlias = inject(Store).selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('providerAlias'),
  );
  return {
    // Flags come first: before they are known, the fallback FORCED would ask everyone who isn't on
    // v2. With flags known, no alias stored and VOLUNTARY it is asked; with the alias v2, or a
    // flag value outside the three, it is not.
    isAsked: () =>
      !!flagsKnown() &&
      providerAlias() !== 'v2' &&
      ['VOLUNTARY', 'FORCED', 'FORCED-RECOVERY'].includes(
        featureFlagService.getFeatureFlagValue('pingMigration', 'FORCED'),
      ),
    // Can't be dismissed, so it stays until isAsked turns false.
    tile: () => ({
      cannotDismiss: true,
      icon: 'lock',
      linkText: 'Enable new passkey',
      message: 'Securely log in to the Moravel app using a passkey.',
      action: () => deviceManagementService.openSecurityHub(),
    }),
  };
}

/**
 * Differs from the one above in what it looks at: the stored login method, not the provider alias.
 * The two conditions don't exclude each other, so both to-dos may be listed.
 */
export function switchToPasskey(): ToDoKind {
  const deviceManagementService = inject(DeviceManagementService);
  const trackingService = inject(TrackingService);
  const featureFlagService = inject(FeatureFlagService);
  const flagsKnown = toSignal(featureFlagService.identityFeatureFlagsInitialised$);
  // Only the exact value for password counts. With nothing stored the to-do is not asked for.
  const loginMethod = inject(Store).selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('loginMethod'),
  );
  return {
    // Only flagsKnown is read while it is false, and that is enough for the list to be computed
    // again later.
    isAsked: () =>
      !!flagsKnown() &&
      loginMethod() === LoginMethod.password &&
      featureFlagService.isFeatureEnabled('showPasswordToPasskeyTodo', true),
    tile: () => ({
      cannotDismiss: true,
      icon: 'shield-check',
      linkText: 'Go to Security',
      message: 'Switch from password to passkeys for a simpler and more secure log in',
      // Opens the hub first and then tracks the tap, without waiting for the hub.
      action: () => {
        deviceManagementService.openSecurityHub();
        trackingService.trackAnonymousEventV2(AnalyticsEventType.buttonClick, {
          moravel_name: 'Go to Security',
          moravel_details: 'Navigate to Security Hub',
        });
      },
    }),
  };
}
