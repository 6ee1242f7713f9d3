/*
 * Declares the actions through which the device's stored entries are read, written and deleted. A
 * request is answered by its Success or Error counterpart: writes carry entries, deletes carry
 * only keys, and failures carry a CallError.
 */
import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { CallError } from '../errors/call-error';
import type { ClientStorageItems, ClientStorageKey } from './client-storage-key';

/**
 * NgRx lowers the first letter of an event name for its creator, so SetClientStorageItems is
 * dispatched as setClientStorageItems.
 */
export const ClientStorageActions = createActionGroup({
  source: 'ClientStorage',
  events: {
    GetClientStorage: emptyProps(),
    GetClientStorageSuccess: props<{ payload: ClientStorageItems }>(),
    GetClientStorageError: props<{ payload: CallError }>(),
    /** Writes the entries to the device; selectors show them once they are written. */
    SetClientStorageItems: props<{ payload: ClientStorageItems }>(),
    SetClientStorageItemsSuccess: props<{ payload: ClientStorageItems }>(),
    SetClientStorageItemsError: props<{ payload: CallError }>(),
    DeleteClientStorageItems: props<{ payload: ClientStorageKey[] }>(),
    DeleteClientStorageItemsSuccess: props<{ payload: ClientStorageKey[] }>(),
    DeleteClientStorageItemsError: props<{ payload: CallError }>(),
  },
});
