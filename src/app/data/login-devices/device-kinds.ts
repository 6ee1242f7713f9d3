/*
 * Maps each kind of login that a customer can remove to its wording, its management page and the
 * navigation stack leading there, so that shared code can look these up by device type.
 */
import { PageKey } from '../../core/routing/page-key';
import { stackOf } from '../deep-links/push-links';
import type { DeviceType } from './login-device';

/**
 * Both stacks begin with these pages, so the way back from either leads through the security hub.
 */
const hub = [PageKey.NavigationRootPage, PageKey.SettingsSecurityHubPage];

export const passkeyManagementNavigationStack = stackOf(...hub, PageKey.PasskeyManagementPage);
export const pairedDeviceManagementNavigationStack = stackOf(
  ...hub,
  PageKey.PairedDeviceManagementPage,
);

/** What customers can review and remove. */
export type ReviewableType = Exclude<DeviceType, 'SMS'>;

/**
 * The check with "satisfies" demands an entry for every reviewable type, yet keeps the exact type
 * of each entry.
 */
export const deviceKinds = {
  FIDO2: {
    name: 'passkey',
    plural: 'passkeys',
    /** What a removal means to the customer. */
    consequence:
      "You won't be able to use this passkey to log in to Moravel. You will still be able to log in using any remaining passkeys.",
    page: PageKey.PasskeyManagementPage,
    /** For `setNavigationStackAndNavigate`. */
    managementStack: passkeyManagementNavigationStack,
  },
  DEVICE: {
    name: 'device',
    plural: 'registered devices',
    consequence:
      "If you try to log in again using this device, you'll be prompted to reauthenticate yourself.",
    page: PageKey.PairedDeviceManagementPage,
    managementStack: pairedDeviceManagementNavigationStack,
  },
} satisfies Record<ReviewableType, unknown>;
