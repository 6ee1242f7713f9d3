/*
 * Checks how ClientStorageService reconciles its two copies, orders its tasks, separates secrets
 * and reports failures. The native stores are in-memory maps, while LocalStorageService is the
 * real one, so tests can look into each store directly.
 */
import { TestBed } from '@angular/core/testing';
import { ClientLogErrorsService } from '../errors/client-log-errors.service';
import { ClientStorageService, NATIVE_STORAGE } from './client-storage.service';
import { LocalStorageService } from './local-storage.service';
import type { NativeStorage } from './native-storage';

/**
 * A missing key reads as undefined, which the service takes for an entry that was not stored.
 */
class FakeStore implements NativeStorage {
  constructor(readonly entries = new Map<string, unknown>()) {}
  get = async (key: string) => this.entries.get(key);
  set = async (key: string, value: unknown) => void this.entries.set(key, value);
  remove = async (key: string) => void this.entries.delete(key);
}

/**
 * Null for native leaves the service without native stores; an empty object gives it empty ones.
 * The key chain starts empty either way.
 */
function setUp(local: object, native: object | null) {
  const preferences = new FakeStore(new Map(Object.entries(native ?? {})));
  const keyChain = new FakeStore();
  const reportError = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: NATIVE_STORAGE, useValue: native && { preferences, keyChain } },
      { provide: ClientLogErrorsService, useValue: { reportError } },
    ],
  });
  const localStorageService = TestBed.inject(LocalStorageService);
  Object.entries(local).forEach(([key, value]) => localStorageService.setItem(key, value));
  const service = TestBed.inject(ClientStorageService);
  return { service, localStorageService, preferences, keyChain, reportError };
}

/**
 * Only the older copy has a username, so a result that merged both copies instead of choosing one
 * would show it.
 */
const old = { lastUpdateTimestamp: 1, userId: 'old', username: 'gone since' };
const recent = { lastUpdateTimestamp: 2, userId: 'recent' };

// In the last case the local copy has no timestamp and counts as time 0, so the native one with
// time 1 wins.
it.each([
  ['local', recent, old, { userId: 'recent' }],
  ['native', old, recent, { userId: 'recent' }],
  [
    'native, after the system emptied the local one',
    {},
    old,
    { userId: 'old', username: 'gone since' },
  ],
])('reads the copy written last: the %s one', async (_, local, native, items) => {
  const { service } = setUp(local, native);
  // The secrets come back as keys with undefined values here; toEqual ignores those, toStrictEqual
  // would not.
  expect(await service.getItems()).toEqual(items);
});

it('keeps all entries when one is written after the system emptied the local storage', async () => {
  const { service, localStorageService } = setUp({}, old);
  // This read finds times 0 and 1 and copies the native entries into the local storage.
  await service.getItems();
  await service.setItems({ customerId: '7' });
  // Looks into the local storage itself: after the write both timestamps are equal and getItems
  // answers from the preferences, which would hide a gap here.
  expect(localStorageService.getItem('userId')).toBe('old');
  expect(await service.getItems()).toEqual({
    userId: 'old',
    username: 'gone since',
    customerId: '7',
  });
});

it('leaves an entry deleted that was written just before', async () => {
  const { service } = setUp({}, {});
  // The delete starts without waiting for the write, so only the service's queue keeps them in
  // order.
  await Promise.all([service.setItems({ deviceUuid: 'a' }), service.deleteItems(['deviceUuid'])]);
  expect(await service.getItems()).toEqual({});
});

it('never writes a secret where others can read it', async () => {
  const { service, preferences, keyChain } = setUp({}, {});
  await service.setItems({ authKey: 'secret', longLifeToken: 'secret', username: 'a' });
  expect([...preferences.entries.values(), ...Object.values(localStorage)].join()).not.toContain(
    'secret',
  );
  expect(keyChain.entries.get('authKey')).toBe('secret');
  expect(await service.getItems()).toMatchObject({ authKey: 'secret', longLifeToken: 'secret' });
});

it('reports a failed write and says so to the caller', async () => {
  const { service, preferences, reportError } = setUp({}, {});
  // Replacing it after setUp works because the service looks up the method at each call.
  preferences.set = () => Promise.reject(new Error('disk full'));
  await expect(service.setItems({ userId: '1' })).rejects.toThrow('disk full');
  // One report only: the write stops at userId and never reaches the timestamp, which would fail
  // as well.
  expect(reportError).toHaveBeenCalledExactlyOnceWith({ code: 'APP-100', message: 'disk full' });
});
