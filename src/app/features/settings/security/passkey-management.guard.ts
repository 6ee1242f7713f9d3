/*
 * Lets a route open once the security hub is loaded or its devices have just been fetched, and
 * otherwise sends the customer to the settings page.
 */
import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { DeviceManagementService } from '../../../data/login-devices/device-management.service';
import { securityHubSlice } from '../../../data/login-devices/security-hub.slice';

/** A link leads past the page that loads the passkeys. */
export const passkeyManagementGuard: CanActivateFn = async () => {
  // The inject calls all come before the await, since the injection context is gone after it.
  const loaded = inject(Store).selectSignal(securityHubSlice.selectSecurityHubLoaded);
  const deviceManagementService = inject(DeviceManagementService);
  const routingService = inject(RoutingService);
  // When loaded() is true, getDevicesList isn't called.
  if (loaded() || (await deviceManagementService.getDevicesList())) {
    return true;
  }
  void routingService.navigateForward(PageKey.SettingsPage, { routeAsRoot: true });
  return false;
};
