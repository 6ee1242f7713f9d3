import { inject, InjectionToken, Service } from '@angular/core';
import { ClientLogErrorsService } from '../errors/client-log-errors.service';
import { AppErrorCode } from '../errors/error-codes';
import { ClientStorageItems, ClientStorageKey } from './client-storage-key';
import { LocalStorageService } from './local-storage.service';
import { nativeStorage } from './native-storage';

export const NATIVE_STORAGE = new InjectionToken('NATIVE_STORAGE', { factory: nativeStorage });

const timestampKey = 'lastUpdateTimestamp';
/** These never lie in the clear: on the phone in its key chain, in a browser in memory only. */
const secretKeys: ClientStorageKey[] = [
  ClientStorageKey.authKey,
  ClientStorageKey.longLifeToken,
  ClientStorageKey.replacedSchedule,
  ClientStorageKey.unconfirmedPayments,
];
const isSecret = (key: string) => secretKeys.includes(key as ClientStorageKey);
const plainKeys = Object.values(ClientStorageKey).filter((key) => !isSecret(key));

/**
 * The app's entries on the device. The plain ones lie both in the native preferences and in the local
 * storage, which the system may empty; when the two differ, the copy written last is right.
 */
@Service()
export class ClientStorageService {
  private readonly local = inject(LocalStorageService);
  private readonly native = inject(NATIVE_STORAGE);
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);
  private lastTask: Promise<unknown> = Promise.resolve();

  getItems(): Promise<ClientStorageItems> {
    return this.inTurn(async () => {
      const localCopy = this.readLocal();
      if (!this.native) {
        return localCopy.items;
      }
      const [nativeCopy, secrets] = await Promise.all([this.readPreferences(), this.readSecrets()]);
      if (!nativeCopy) {
        return { ...localCopy.items, ...secrets };
      }
      const newest = localCopy.time > nativeCopy.time ? localCopy : nativeCopy;
      if (localCopy.time !== nativeCopy.time) {
        await this.restore(newest);
      }
      return { ...newest.items, ...secrets };
    });
  }

  /** Writes the entries in their order and answers with them. */
  setItems<Items extends ClientStorageItems>(items: Items): Promise<Items> {
    return this.inTurn(async () => {
      await this.write({ ...items, [timestampKey]: Date.now() });
      return items;
    });
  }

  deleteItems(keys: ClientStorageKey[]): Promise<void> {
    return this.inTurn(async () => {
      for (const key of keys) {
        this.local.removeItem(key);
        await this.toNative((native) =>
          (isSecret(key) ? native.keyChain : native.preferences).remove(key),
        );
      }
      await this.write({ [timestampKey]: Date.now() });
    });
  }

  private async write(entries: Record<string, unknown>): Promise<void> {
    for (const [key, value] of Object.entries(entries)) {
      if (isSecret(key)) {
        await this.toNative((native) => native.keyChain.set(key, value));
      } else {
        this.local.setItem(key, value);
        await this.toNative((native) => native.preferences.set(key, value));
      }
    }
  }

  private async toNative(
    call: (native: NonNullable<typeof this.native>) => Promise<void>,
  ): Promise<void> {
    try {
      await (this.native && call(this.native));
    } catch (error) {
      this.reportError(error);
      throw error;
    }
  }

  private readLocal(): StoredCopy {
    try {
      return toCopy((key) => this.local.getItem(key));
    } catch (error) {
      this.reportError(error);
      return { time: 0, items: {} };
    }
  }

  private async readPreferences(): Promise<StoredCopy | null> {
    try {
      const keys = [...plainKeys, timestampKey];
      const values = await Promise.all(keys.map((key) => this.native?.preferences.get(key)));
      return toCopy((key) => values[keys.indexOf(key)]);
    } catch (error) {
      // The local copy will do until the next start.
      this.reportError(error);
      return null;
    }
  }

  private async readSecrets(): Promise<ClientStorageItems> {
    const secrets: Record<string, unknown> = {};
    for (const key of secretKeys) {
      try {
        secrets[key] = await this.native?.keyChain.get(key);
      } catch (error) {
        this.reportError(error); // the customer logs in by another way
      }
    }
    return secrets;
  }

  /** Makes both stores equal, so that the next entry does not pass off an old copy as new. */
  private async restore({ time, items }: StoredCopy): Promise<void> {
    const missing = plainKeys.filter((key) => items[key] === undefined);
    try {
      for (const key of missing) {
        this.local.removeItem(key);
        await this.native?.preferences.remove(key);
      }
      await this.write({ ...items, [timestampKey]: time });
    } catch {
      // Reported by then; the newest copy is whole and will be found again.
    }
  }

  /** One task after the other: an entry that is written and then deleted stays deleted. */
  private inTurn<T>(task: () => Promise<T>): Promise<T> {
    const result = this.lastTask.then(task);
    this.lastTask = result.catch(() => undefined);
    return result;
  }

  private reportError(error: unknown): void {
    const message = error instanceof Error ? error.message : String(error);
    this.clientLogErrorsService.reportError({ code: AppErrorCode.ClientStorageError, message });
  }
}

interface StoredCopy {
  /** Milliseconds; 0 when nothing has been stored. */
  time: number;
  items: ClientStorageItems;
}

function toCopy(read: (key: string) => unknown): StoredCopy {
  const stored = plainKeys
    .map((key) => [key, read(key)])
    .filter(([, value]) => value !== undefined);
  return { time: Number(read(timestampKey) ?? 0), items: Object.fromEntries(stored) };
}
