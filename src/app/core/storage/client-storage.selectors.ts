/*
 * Offers the stored entries to the rest of the app as memoized selectors over the client storage
 * slice. Single entries come from one factory that keeps a selector per key, and the exported
 * object adds values derived from them.
 */
import { createSelector, MemoizedSelector } from '@ngrx/store';
import type { ClientStorageEntries, ClientStorageKey } from './client-storage-key';
import { clientStorageSlice } from './client-storage.slice';

type EntrySelector<Key extends ClientStorageKey> = MemoizedSelector<
  object,
  ClientStorageEntries[Key] | null
>;

const { selectItems, selectStorageGotten, selectStorageGetError } = clientStorageSlice;
/**
 * Must stand above the constants below: they call the factory while the module loads, and it reads
 * this object.
 */
const entrySelectors: { [Key in ClientStorageKey]?: EntrySelector<Key> } = {};

/** The stored value of an entry, or null. */
function selectGetUnsecureClientStorageByKey<Key extends ClientStorageKey>(
  key: Key,
): EntrySelector<Key> {
  const known = entrySelectors as Record<ClientStorageKey, EntrySelector<Key> | undefined>;
  // The first call for a key creates its selector and later calls get the same one, so they share
  // its memoized result. Only undefined turns into null here; a stored false, 0 or empty text
  // comes through unchanged.
  return (known[key] ??= createSelector(
    selectItems,
    (items) => (items[key] ?? null) as ClientStorageEntries[Key] | null,
  ));
}

const selectDeviceUuid = selectGetUnsecureClientStorageByKey('deviceUuid');
const selectLoginMethod = selectGetUnsecureClientStorageByKey('loginMethod');

/**
 * In the audit data, additionalUserId is the last 25 characters of the device's id: one of 36
 * characters loses its first 11, a shorter one than 25 stays whole, and a missing one gives an
 * empty text.
 */
export const clientStorageSelectors = {
  selectClientStorage: selectItems,
  selectStorageGotten,
  selectStorageGetError,
  selectGetUnsecureClientStorageByKey,
  selectCustomerId: selectGetUnsecureClientStorageByKey('customerId'),
  selectDeviceUuid,
  selectDismissedToDoTiles: selectGetUnsecureClientStorageByKey('dismissedToDoTiles'),
  selectDismissedAnnouncementTiles: selectGetUnsecureClientStorageByKey(
    'dismissedAnnouncementTiles',
  ),
  selectIsBiometricsPreferred: createSelector(
    selectGetUnsecureClientStorageByKey('isBiometricsPreferred'),
    Boolean,
  ),
  selectIsPasswordUser: createSelector(selectLoginMethod, (method) => method === 'password'),

  /** Who moves money, and from which device: sent along with money movements. */
  selectAudit: createSelector(selectItems, ({ customerId, deviceUuid, userId }) => ({
    additionalUserId: deviceUuid?.slice(-25) ?? '',
    authentication: '2FA',
    customerId: customerId ?? null,
    deviceId: deviceUuid ?? null,
    userId: userId ?? null,
  })),
};
