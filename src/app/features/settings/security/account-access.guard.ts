/*
 * Decides whether the review page may open for the device named in the navigation state. It
 * reloads the device list first, then looks for a match by id and type, and opens the page just
 * for an editable one. In the other cases it returns false, mostly after starting a navigation
 * elsewhere.
 */
import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { deviceKinds, type ReviewableType } from '../../../data/login-devices/device-kinds';
import { DeviceManagementService } from '../../../data/login-devices/device-management.service';
import { securityHubSlice } from '../../../data/login-devices/security-hub.slice';

/** Lets a device be reviewed that is still there and may be removed; else the page opens that says why not. */
export const accountAccessGuard: CanActivateFn = async () => {
  // inject() works only before the first await, so everything is fetched up front.
  const routingService = inject(RoutingService);
  const deviceManagementService = inject(DeviceManagementService);
  const devices = inject(Store).selectSignal(securityHubSlice.selectDevices);

  const deviceId = routingService.getCurrentNavigationStateValue<string>('deviceId');
  const deviceType = routingService.getCurrentNavigationStateValue<string>('deviceType');
  // Accepts own keys alone, so an inherited name such as "toString" does not pass as a device
  // type.
  const kind = Object.hasOwn(deviceKinds, deviceType ?? '')
    ? deviceKinds[deviceType as ReviewableType]
    : null;
  if (!deviceId || !kind) {
    return false;
  }
  const loaded = await deviceManagementService.getDevicesList({
    type: 'error',
    title: 'Something went wrong',
    message: `Please try again or come back later. Manage your ${kind.plural} anytime from 'Security & login' in 'Settings'`,
  });
  const device = devices().find(
    ({ deviceUuid, type }) => deviceUuid === deviceId && type === deviceType,
  );
  // Checked before the missing device: a list that failed to load says nothing about whether the
  // device was removed.
  if (!loaded) {
    void routingService.navigateToRoot();
  } else if (!device) {
    void routingService.navigateForward(PageKey.DeviceRemoved, {
      routeAsRoot: true,
      routeOptions: { state: { deviceId, deviceType } },
    });
  } else if (device.isEditable) {
    return true;
  } else if (!routingService.isPageLastVisitedInPreviousNavigationStack(kind.page)) {
    void routingService.setNavigationStackAndNavigate(kind.managementStack);
  }
  return false;
};
