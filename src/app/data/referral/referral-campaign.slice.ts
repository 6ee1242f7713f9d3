/*
 * Holds the state of the referral campaign and the actions that change it. Five operations share
 * one flat state: the campaigns, the customer's own code, the claim, the check of a friend's code
 * and the progress. Each goes from a request action to a success or error action; the effects make
 * the call in between. The flags come from operation(), while the reducer cases write the data
 * next to them.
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
import type {
  ReferralCampaign,
  ReferralCampaignProgress,
  ReferralClaim,
  ReferralCodeValidity,
} from './referral-campaign';

/**
 * Fixes the type argument without calling props, so each text() below is a call of its own with a
 * string payload. For the error actions that string is the message.
 */
const text = props<{ payload: string }>;

/**
 * The keys become creators with a small first letter: GetReferralCampaign is dispatched as
 * getReferralCampaign(). Renaming a key therefore renames the creator that the effects use.
 */
export const ReferralCampaignActions = createActionGroup({
  source: 'ReferralCampaign',
  events: {
    GetReferralCampaign: emptyProps(),
    GetReferralCampaignSuccess: props<{ payload: ReferralCampaign[] }>(),
    GetReferralCampaignError: text(),

    /** Carries the campaign's id. */
    GetReferralCampaignCode: text(),
    GetReferralCampaignCodeSuccess: props<{ payload: { code: string } }>(),
    GetReferralCampaignCodeError: text(),

    CreateReferralCampaignClaim: props<{ payload: ReferralClaim }>(),
    CreateReferralCampaignClaimSuccess: props<{ payload: unknown }>(),
    CreateReferralCampaignClaimError: text(),

    ValidateReferralCampaignCode: props<{ payload: { code: string } }>(),
    ValidateReferralCampaignCodeResponse: props<{ payload: { status: ReferralCodeValidity } }>(),
    ValidateReferralCampaignCodeError: text(),

    /** Carries the user's id. */
    GetReferralCampaignProgress: text(),
    /** Without a progress: nobody invited the customer. */
    GetReferralCampaignProgressSuccess: props<{ payload: ReferralCampaignProgress | null }>(),
    GetReferralCampaignProgressError: text(),

    ResetReferralCampaign: emptyProps(),
  },
});

/**
 * operation() gives the parts idle, running, succeeded and failed(message) for the fields named
 * here. The reducer spreads them into the state, so no two operations may share a field name, or
 * one would overwrite the other's progress.
 */
const load = operation({
  loading: 'referralCampaignLoading',
  done: 'referralCampaignLoaded',
  error: 'referralCampaignError',
});
/**
 * These flags tell about the request only. A code that came from the device's storage can be there
 * while they are still idle.
 */
const loadCode = operation({
  loading: 'referralCampaignCodeLoading',
  done: 'referralCampaignCodeLoaded',
  error: 'referralCampaignCodeError',
});
/**
 * The progress effect reads the first two of these fields to tell a customer without an invitation
 * from one whose claim is under way, so they can't be renamed here alone.
 */
const claim = operation({
  loading: 'referralClaimCreating',
  done: 'referralClaimCreatedSuccess',
  error: 'referralClaimCreatedError',
});
/**
 * Has no done flag: a referralCodeValidateResponse that isn't null says that the check was
 * answered. That is why the reducer clears it at the start and on an error, or the verdict on the
 * previous code would stand beside the new one. An invalid code is an answer too, not an error.
 */
const validation = operation({
  loading: 'referralCodeValidating',
  error: 'referralCodeValidateError',
});
/**
 * A failed load clears the progress, and a successful one may also bring null. So null alone
 * doesn't say that nobody invited the customer; the loaded flag and the error have to be looked at
 * as well.
 */
const loadProgress = operation({
  loading: 'referralCampaignProgressLoading',
  done: 'referralCampaignProgressLoaded',
  error: 'getReferralCampaignProgressError',
});

/**
 * The casts widen the types: a bare null would get the type null, and the reducer could not put a
 * code or a progress there later.
 */
const initialState = {
  referralCampaign: [] as ReferralCampaign[],
  ...load.idle,
  /** The customer's own code, to invite friends with. */
  referralCampaignCode: null as string | null,
  ...loadCode.idle,
  referralClaims: null as unknown,
  ...claim.idle,
  referralCodeValidateResponse: null as { status: ReferralCodeValidity } | null,
  ...validation.idle,
  referralCampaignProgress: null as ReferralCampaignProgress | null,
  ...loadProgress.idle,
};
/**
 * Taken from the initial value, so a new field is added there and nowhere else. The reducer cases
 * name it as their return type, which lets the compiler reject a misspelt field in the object they
 * return.
 */
type ReferralCampaignState = typeof initialState;

/**
 * createFeature derives a selector from each field and selectReferralCampaignState from the
 * feature's name, so a change of the key's value renames that selector too. The data is replaced
 * as a whole by each success, not merged. resetReferralCampaign returns to the initial state for
 * all five operations at once.
 */
export const referralCampaignSlice = createFeature({
  name: StoreFeatureKey.referralCampaign,
  reducer: createReducer(
    initialState,

    on(ReferralCampaignActions.getReferralCampaign, (state): ReferralCampaignState => ({
      ...state,
      ...load.running,
    })),
    on(
      ReferralCampaignActions.getReferralCampaignSuccess,
      (state, { payload }): ReferralCampaignState => ({
        ...state,
        ...load.succeeded,
        referralCampaign: payload,
      }),
    ),
    on(
      ReferralCampaignActions.getReferralCampaignError,
      (state, { payload }): ReferralCampaignState => ({ ...state, ...load.failed(payload) }),
    ),

    on(ReferralCampaignActions.getReferralCampaignCode, (state): ReferralCampaignState => ({
      ...state,
      ...loadCode.running,
    })),
    on(
      ReferralCampaignActions.getReferralCampaignCodeSuccess,
      (state, { payload }): ReferralCampaignState => ({
        ...state,
        ...loadCode.succeeded,
        referralCampaignCode: payload.code,
      }),
    ),
    on(
      ReferralCampaignActions.getReferralCampaignCodeError,
      (state, { payload }): ReferralCampaignState => ({ ...state, ...loadCode.failed(payload) }),
    ),

    on(ReferralCampaignActions.createReferralCampaignClaim, (state): ReferralCampaignState => ({
      ...state,
      ...claim.running,
    })),
    on(
      ReferralCampaignActions.createReferralCampaignClaimSuccess,
      (state, { payload }): ReferralCampaignState => ({
        ...state,
        ...claim.succeeded,
        referralClaims: payload,
      }),
    ),
    on(
      ReferralCampaignActions.createReferralCampaignClaimError,
      (state, { payload }): ReferralCampaignState => ({ ...state, ...claim.failed(payload) }),
    ),

    on(ReferralCampaignActions.validateReferralCampaignCode, (state): ReferralCampaignState => ({
      ...state,
      ...validation.running,
      referralCodeValidateResponse: null,
    })),
    on(
      ReferralCampaignActions.validateReferralCampaignCodeResponse,
      (state, { payload }): ReferralCampaignState => ({
        ...state,
        ...validation.succeeded,
        referralCodeValidateResponse: payload,
      }),
    ),
    on(
      ReferralCampaignActions.validateReferralCampaignCodeError,
      (state, { payload }): ReferralCampaignState => ({
        ...state,
        ...validation.failed(payload),
        referralCodeValidateResponse: null,
      }),
    ),

    on(ReferralCampaignActions.getReferralCampaignProgress, (state): ReferralCampaignState => ({
      ...state,
      ...loadProgress.running,
    })),
    on(
      ReferralCampaignActions.getReferralCampaignProgressSuccess,
      (state, { payload }): ReferralCampaignState => ({
        ...state,
        ...loadProgress.succeeded,
        referralCampaignProgress: payload,
      }),
    ),
    on(
      ReferralCampaignActions.getReferralCampaignProgressError,
      (state, { payload }): ReferralCampaignState => ({
        ...state,
        ...loadProgress.failed(payload),
        referralCampaignProgress: null,
      }),
    ),

    on(ReferralCampaignActions.resetReferralCampaign, (): ReferralCampaignState => initialState),
  ),
});
