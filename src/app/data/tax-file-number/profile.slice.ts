import {
  createActionGroup,
  createFeature,
  createReducer,
  createSelector,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import type { CallError } from '../../core/errors/call-error';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';

const failure = props<{ payload: CallError }>;

export const ProfileActions = createActionGroup({
  source: 'Profile',
  events: {
    /** Nine digits. */
    SetTfn: props<{ payload: string }>(),
    SetTfnExemptionReason: props<{ payload: string }>(),
    SetTfnInfoSuccess: emptyProps(),
    SetTfnInfoError: failure(),
    GetTfnStatus: emptyProps(),
    GetTfnStatusSuccess: props<{ payload: boolean }>(),
    GetTfnStatusError: failure(),
    ResetProfile: emptyProps(),
  },
});

const save = operation({
  loading: 'tfnInfoLoading',
  done: 'tfnInfoLoaded',
  error: 'tfnInfoError',
});

const initialState = { tfnHasBeenProvided: false, ...save.idle };
type ProfileState = typeof initialState;

/** Whether the bank has the customer's tax file number. The number itself is never kept. */
export const profileSlice = createFeature({
  name: StoreFeatureKey.profile,
  reducer: createReducer(
    initialState,
    on(ProfileActions.setTfn, ProfileActions.setTfnExemptionReason, (state): ProfileState => ({
      ...state,
      ...save.running,
    })),
    on(ProfileActions.setTfnInfoSuccess, (state): ProfileState => ({
      ...state,
      ...save.succeeded,
      tfnHasBeenProvided: true,
    })),
    on(ProfileActions.setTfnInfoError, (state, { payload }): ProfileState => ({
      ...state,
      ...save.failed(payload.message),
    })),
    on(ProfileActions.getTfnStatusSuccess, (state, { payload }): ProfileState => ({
      ...state,
      // The reply may have been on its way since before the number was given.
      tfnHasBeenProvided: payload || state.tfnHasBeenProvided,
    })),
    on(ProfileActions.resetProfile, (): ProfileState => initialState),
  ),
});

/** The device remembers it, so that the bank is asked only until it has the number. */
export const selectIsTfnSupplied = createSelector(
  clientStorageSelectors.selectGetUnsecureClientStorageByKey('isTfnSupplied'),
  profileSlice.selectTfnHasBeenProvided,
  (remembered, provided) => remembered || provided,
);
