/*
 * Tells iOS from Android by the platform name that a device reports, in whatever case it is
 * written.
 */
import { DevicePlatform } from '../model/app-constants';

interface DeviceInformation {
  platform?: string;
}

export const DevicePlatformHelper = {
  isIOS: (device: DeviceInformation): boolean => isPlatform(device, DevicePlatform.ios),
  isAndroid: (device: DeviceInformation): boolean => isPlatform(device, DevicePlatform.android),
};

function isPlatform({ platform }: DeviceInformation, expected: DevicePlatform): boolean {
  // Only the reported name is lowered, so the constants must be lower case. A missing platform
  // matches neither.
  return platform?.toLowerCase() === expected;
}
