/*
 * Gathers facts about the build and the device in one signal. The record starts with the
 * environment's values and a synchronous platform check, and the device plugins' answers are
 * merged over it later. Reads and writes both go through that signal, so whoever reads early sees
 * the starting values until the merge.
 */
import { Service, signal } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { VersionHelper } from '../helpers/version-helper';
import { WalletPackageId } from '../model/app-constants';
import { environment } from './environment';
import type { EnvironmentName, InstanceName } from './environment-config';

export interface AppMetadata {
  version: string;
  /** The dotted version of the installed app; empty in a browser. */
  binaryVersion: string;
  minBinaryVersion: string;
  forcedMinBinaryVersion: string;
  environment: EnvironmentName;
  instance: InstanceName;
  apiHost: string;
  appId: string;
  deviceName: string;
  /** Version of the operating system. */
  deviceVersion: string;
  manufacturer: string;
  model: string;
  platform: 'ios' | 'android' | 'dom';
  isAndroidNative: boolean;
  isIosNative: boolean;
  hasSamsungPayApp: boolean;
}

/** Facts about the installed app and the phone. Those of the device arrive with `loadDevice`. */
@Service()
export class AppMetadataService {
  /**
   * The platform's part is spread last so that it wins over the browser values: on a phone the
   * device name starts empty instead of 'Web browser'.
   */
  private readonly record = signal<AppMetadata>({
    version: environment.version,
    binaryVersion: '',
    minBinaryVersion: environment.minBinaryVersion,
    forcedMinBinaryVersion: environment.forcedMinBinaryVersion,
    environment: environment.environment,
    instance: environment.instance,
    apiHost: environment.api,
    appId: '',
    deviceName: 'Web browser',
    deviceVersion: '',
    manufacturer: '',
    model: '',
    platform: 'dom',
    isAndroidNative: false,
    isIosNative: false,
    hasSamsungPayApp: false,
    ...nativePlatform(),
  });

  /** In a template or a `computed` it follows later updates. */
  get metadata(): AppMetadata {
    return this.record();
  }

  update(facts: Partial<AppMetadata>): void {
    // A shallow merge into a new object: keys that are absent keep their value, but a key present
    // with undefined overwrites it.
    this.record.update((record) => ({ ...record, ...facts }));
  }

  /** Asks the phone for its name and versions. */
  async loadDevice(): Promise<void> {
    const [{ Device }, { App }] = await Promise.all([
      import('@capacitor/device'),
      import('@capacitor/app'),
    ]);
    // Both answers are needed before anything is merged; if one call rejects, the record stays as
    // it was and the caller gets the rejection.
    const [device, app] = await Promise.all([Device.getInfo(), App.getInfo()]);
    this.update({
      appId: app.id,
      binaryVersion: app.version,
      deviceName: device.name || device.model,
      deviceVersion: device.osVersion,
      manufacturer: device.manufacturer,
      model: device.model,
    });
    // A second, later merge: until it is done, hasSamsungPayApp reads false even on a phone that
    // has the app.
    if (this.metadata.isAndroidNative) {
      const { AppLauncher } = await import('@capacitor/app-launcher');
      const { value } = await AppLauncher.canOpenUrl({ url: WalletPackageId.samsungPay });
      this.update({ hasSamsungPayApp: value });
    }
  }

  hasDarkMode(): boolean {
    const { isAndroidNative, isIosNative, deviceVersion } = this.metadata;
    // Android '9' gives false and '14' gives true. On iOS this tests support, not the current
    // setting: a browser that doesn't know the query reports its media as 'not all'.
    return (
      (isAndroidNative && !VersionHelper.isOlderVersion(deviceVersion, '10')) ||
      (isIosNative && matchMedia('(prefers-color-scheme: dark)').media !== 'not all')
    );
  }
}

/**
 * Returns an empty object in a browser, which leaves the defaults of the record untouched.
 */
function nativePlatform(): Partial<AppMetadata> {
  const platform = Capacitor.getPlatform();
  return platform === 'ios' || platform === 'android'
    ? {
        platform,
        deviceName: '',
        isAndroidNative: platform === 'android',
        isIosNative: platform === 'ios',
      }
    : {};
}
