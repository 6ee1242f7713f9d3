/*
 * Keeps the customer's login devices in the store, together with the progress of loading the list
 * and of removing a device. Actions go through the reducer, which replaces the list after a load,
 * shortens it after a removal and lengthens it for a new passkey. The selectors then split the
 * list by type, and split both types again into the device in use here and the others, by the
 * device ids in client storage. Loading and removal have separate flags, so a removal leaves those
 * of the load as they are.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  createSelector,
  emptyProps,
  on,
  props,
  type Selector,
} from '@ngrx/store';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import { DeviceType, type LoginDevice } from './login-device';

/**
 * The typed function itself, not its result: an event calls `device()` to get its payload
 * definition.
 */
const device = props<{ deviceUuid: string }>;

export const SecurityHubActions = createActionGroup({
  source: 'SecurityHub',
  events: {
    GetDevicesV2: emptyProps(),
    GetDevicesV2Success: props<{ devices: LoginDevice[] }>(),
    GetDevicesV2Error: props<{ errorMessage: string }>(),

    /** It no longer logs anybody in. */
    DeleteDevice: device(),
    DeleteDeviceSuccess: device(),
    DeleteDeviceError: props<{ errorMessage: string }>(),

    /** A passkey that was just made here. */
    AddDevice: props<{ device: LoginDevice }>(),

    ResetSecurityHub: emptyProps(),
  },
});

const load = operation({
  loading: 'securityHubLoading',
  done: 'securityHubLoaded',
  error: 'securityHubLoadError',
});
const removal = operation({
  loading: 'deviceRemoving',
  done: 'deviceRemoved',
  error: 'deviceRemoveError',
});

/**
 * The cast gives the empty list its element type, because the state's type is inferred from this
 * object.
 */
const initialState = { devices: [] as LoginDevice[], ...load.idle, ...removal.idle };
type SecurityHubState = typeof initialState;

/**
 * A failed load or removal keeps the devices already listed, and a device that is being removed
 * stays in the list until the success action comes.
 */
export const securityHubSlice = createFeature({
  name: StoreFeatureKey.securityHub,
  reducer: createReducer(
    initialState,
    on(SecurityHubActions.getDevicesV2, (state): SecurityHubState => ({
      ...state,
      ...load.running,
    })),
    on(SecurityHubActions.getDevicesV2Success, (state, { devices }): SecurityHubState => ({
      ...state,
      ...load.succeeded,
      devices,
    })),
    on(SecurityHubActions.getDevicesV2Error, (state, { errorMessage }): SecurityHubState => ({
      ...state,
      ...load.failed(errorMessage),
    })),

    on(SecurityHubActions.deleteDevice, (state): SecurityHubState => ({
      ...state,
      ...removal.running,
    })),
    on(SecurityHubActions.deleteDeviceSuccess, (state, { deviceUuid }): SecurityHubState => ({
      ...state,
      ...removal.succeeded,
      devices: state.devices.filter((known) => known.deviceUuid !== deviceUuid),
    })),
    on(SecurityHubActions.deleteDeviceError, (state, { errorMessage }): SecurityHubState => ({
      ...state,
      ...removal.failed(errorMessage),
    })),

    on(SecurityHubActions.addDevice, (state, { device }): SecurityHubState => ({
      ...state,
      devices: [...state.devices, device],
    })),
    on(SecurityHubActions.resetSecurityHub, (): SecurityHubState => initialState),
  ),
});

/**
 * The filtered array stays the same object until the device list changes, so selectors built on it
 * need not compute again.
 */
const selectType = (type: DeviceType) =>
  createSelector(securityHubSlice.selectDevices, (devices) =>
    devices.filter((device) => device.type === type),
  );
/**
 * Compares objects, not ids, so both selectors must draw on the same device objects. While `own`
 * is undefined, nothing is left out.
 */
const selectOthers = (
  selectDevices: ReturnType<typeof selectType>,
  selectThis: Selector<object, LoginDevice | undefined>,
) =>
  createSelector(selectDevices, selectThis, (devices, own) =>
    devices.filter((device) => device !== own),
  );

export const selectPasskeyDevices = selectType(DeviceType.FIDO2);
export const selectPairedDevices = selectType(DeviceType.DEVICE);
/** What this session was opened with. */
export const selectThisPasskeyDevice = createSelector(
  selectPasskeyDevices,
  clientStorageSelectors.selectDeviceUuid,
  (devices, deviceUuid) => devices.find((device) => device.deviceUuid === deviceUuid),
);
/** The phone that the app runs on, also when a passkey has logged in on it since. */
export const selectThisPairedDevice = createSelector(
  selectPairedDevices,
  clientStorageSelectors.selectDeviceUuid,
  clientStorageSelectors.selectGetUnsecureClientStorageByKey('earlierDeviceUuids'),
  (devices, deviceUuid, earlier) =>
    [...(earlier ?? []), deviceUuid]
      .map((id) => devices.find((device) => device.deviceUuid === id))
      .findLast(Boolean),
);
export const selectOtherPasskeyDevices = selectOthers(
  selectPasskeyDevices,
  selectThisPasskeyDevice,
);
/**
 * With earlier ids a and b, and a current id that belongs to a passkey, the lookups give phone a,
 * phone b and undefined. The last one found is b, so b is left out here and a is listed.
 */
export const selectOtherPairedDevices = selectOthers(selectPairedDevices, selectThisPairedDevice);
