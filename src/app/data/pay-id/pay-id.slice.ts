/*
 * Keeps the store state for listing the customer's PayIDs and for linking or unlinking one. The
 * work falls into four operations (loading the list, sending a code, creating, deregistering), and
 * each owns a loading, a done and an error field whose values come from `operation`. The reducer
 * spreads the matching part over the old state and then adds the data that came with the action.
 * Linking draws on values left by earlier actions: the chosen alias, the chosen account and the
 * `otpUuid` of the code. Starting to link or unlink also marks the alias list as not loaded,
 * because the change makes it stale.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { PayIdAlias, PayIdAliasKey } from './pay-id';

/**
 * A new request sets `aliasAvailability` back to null, so after a failed load there is no old list
 * to mistake for a current one.
 */
const load = operation({
  loading: 'aliasAvailabilityLoading',
  done: 'aliasAvailabilityLoaded',
  error: 'aliasAvailabilityError',
});
/**
 * Resetting this operation clears its three fields only; `otpUuid` stays until another code is
 * sent or the whole state is reset.
 */
const sendCode = operation({
  loading: 'otpTokenGenerating',
  done: 'otpTokenGenerated',
  error: 'otpTokenGenerateError',
});
/**
 * While a PayID is being created the old list stays in the state, but `aliasAvailabilityLoaded` is
 * false. A failed creation does not set it back, so the list has to be loaded again either way.
 */
const create = operation({
  loading: 'payIdCreating',
  done: 'payIdCreated',
  error: 'payIdCreateError',
});
/**
 * Its request also stores the alias as `selectedAlias`, so no separate selection has to come
 * first.
 */
const deregister = operation({
  loading: 'payIdDeregistering',
  done: 'payIdDeregistered',
  error: 'payIdDeregisterError',
});

/**
 * The casts matter: the state type is derived from this object, and a bare null would allow
 * nothing but null. `resetPayIdState` returns this very object, which drops the list, the
 * selections and the code's id together.
 */
const initialState = {
  aliasAvailability: null as PayIdAlias[] | null,
  ...load.idle,
  ...sendCode.idle,
  ...create.idle,
  ...deregister.idle,
  /** Of the security code sent last. */
  otpUuid: null as string | null,
  /** Id of the account that a new PayID is to pay into. */
  selectedAccount: null as string | null,
  /** The one being linked or unlinked. */
  selectedAlias: null as PayIdAliasKey | null,
};
type PayIdState = typeof initialState;

/**
 * Names the payload type without calling `props` yet; each error event calls it to get its own
 * definition.
 */
const message = props<{ error: string }>;

export const PayIdActions = createActionGroup({
  source: 'PayId',
  events: {
    GetPayIdAliasAvailability: emptyProps(),
    GetPayIdAliasAvailabilitySuccess: props<{ aliases: PayIdAlias[] }>(),
    GetPayIdAliasAvailabilityError: message(),
    SelectPayIdAlias: props<{ alias: PayIdAliasKey }>(),
    SelectPayIdAccount: props<{ accountId: string }>(),
    GenerateOtpToken: emptyProps(),
    GenerateOtpTokenSuccess: props<{ otpUuid: string }>(),
    GenerateOtpTokenError: message(),
    ResetGenerateOtpToken: emptyProps(),
    /** With the security code that the customer typed. */
    CreatePayId: props<{ otpToken: string }>(),
    CreatePayIdSuccess: emptyProps(),
    CreatePayIdError: message(),
    DeregisterPayId: props<{ alias: PayIdAliasKey }>(),
    DeregisterPayIdSuccess: emptyProps(),
    DeregisterPayIdError: message(),
    ResetPayIdState: emptyProps(),
  },
});

/** The customer's own PayIDs, and the steps of linking and unlinking one. */
export const payIdSlice = createFeature({
  name: StoreFeatureKey.payId,
  reducer: createReducer(
    initialState,

    on(PayIdActions.getPayIdAliasAvailability, (state): PayIdState => ({
      ...state,
      ...load.running,
      aliasAvailability: null,
    })),
    on(PayIdActions.getPayIdAliasAvailabilitySuccess, (state, { aliases }): PayIdState => ({
      ...state,
      ...load.succeeded,
      aliasAvailability: aliases,
    })),
    on(PayIdActions.getPayIdAliasAvailabilityError, (state, { error }): PayIdState => ({
      ...state,
      ...load.failed(error),
    })),

    on(PayIdActions.selectPayIdAlias, (state, { alias }): PayIdState => ({
      ...state,
      selectedAlias: alias,
    })),
    on(PayIdActions.selectPayIdAccount, (state, { accountId }): PayIdState => ({
      ...state,
      selectedAccount: accountId,
    })),

    on(PayIdActions.generateOtpToken, (state): PayIdState => ({ ...state, ...sendCode.running })),
    on(PayIdActions.generateOtpTokenSuccess, (state, { otpUuid }): PayIdState => ({
      ...state,
      ...sendCode.succeeded,
      otpUuid,
    })),
    on(PayIdActions.generateOtpTokenError, (state, { error }): PayIdState => ({
      ...state,
      ...sendCode.failed(error),
    })),
    on(PayIdActions.resetGenerateOtpToken, (state): PayIdState => ({ ...state, ...sendCode.idle })),

    on(PayIdActions.createPayId, (state): PayIdState => ({
      ...state,
      ...create.running,
      aliasAvailabilityLoaded: false,
    })),
    on(PayIdActions.createPayIdSuccess, (state): PayIdState => ({ ...state, ...create.succeeded })),
    on(PayIdActions.createPayIdError, (state, { error }): PayIdState => ({
      ...state,
      ...create.failed(error),
    })),

    on(PayIdActions.deregisterPayId, (state, { alias }): PayIdState => ({
      ...state,
      ...deregister.running,
      aliasAvailabilityLoaded: false,
      selectedAlias: alias,
    })),
    on(PayIdActions.deregisterPayIdSuccess, (state): PayIdState => ({
      ...state,
      ...deregister.succeeded,
    })),
    on(PayIdActions.deregisterPayIdError, (state, { error }): PayIdState => ({
      ...state,
      ...deregister.failed(error),
    })),

    on(PayIdActions.resetPayIdState, (): PayIdState => initialState),
  ),
});
