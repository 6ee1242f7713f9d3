import { Capacitor } from '@capacitor/core';
import { unwrap, wrap } from './local-storage.service';

/** A store outside the web view. The plug-ins are loaded at the first use. */
export interface NativeStorage {
  get(key: string): Promise<unknown>;
  set(key: string, value: unknown): Promise<void>;
  remove(key: string): Promise<void>;
}

const preferences: NativeStorage = {
  async get(key) {
    const { Preferences } = await import('@capacitor/preferences');
    const { value } = await Preferences.get({ key });
    return value === null ? undefined : unwrap(value);
  },
  async set(key, value) {
    const { Preferences } = await import('@capacitor/preferences');
    await Preferences.set({ key, value: wrap(value) });
  },
  async remove(key) {
    const { Preferences } = await import('@capacitor/preferences');
    await Preferences.remove({ key });
  },
};

/** The phone's key chain or key store. */
const keyChain: NativeStorage = {
  async get(key) {
    const { SecureStorage } = await import('@aparajita/capacitor-secure-storage');
    return (await SecureStorage.get(key)) ?? undefined;
  },
  async set(key, value) {
    const { SecureStorage } = await import('@aparajita/capacitor-secure-storage');
    await (value == null ? SecureStorage.remove(key) : SecureStorage.set(key, String(value)));
  },
  async remove(key) {
    const { SecureStorage } = await import('@aparajita/capacitor-secure-storage');
    await SecureStorage.remove(key);
  },
};

/** Null in a browser, where there is nothing beside the local storage. */
export function nativeStorage(): Record<'preferences' | 'keyChain', NativeStorage> | null {
  return Capacitor.isNativePlatform() ? { preferences, keyChain } : null;
}
