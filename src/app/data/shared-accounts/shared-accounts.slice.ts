/*
 * Keeps the invitations and the progress of three operations on them: finding an invitee, sending
 * an invitation and answering one. Actions bring the input in, the effects answer each call with a
 * success or an error action, and the reducer records the outcome. For a new invitation the state
 * gathers account type, mobile number, name and lookup id until a reset clears the invitee; for a
 * received one it holds the selection until that is reset.
 */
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
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { AccountType } from '../accounts/accounts';
import type {
  Invitation,
  InvitationRequest,
  InvitationStatus,
  InvitationUpdateRequest,
} from './invitation';
import { getPendingInvitations } from './invitation-helpers';

/**
 * Not called yet: each event below calls it for its own definition, as it does with the one for
 * failures.
 */
const text = props<{ payload: string }>;
const failure = props<{ payload: CallError }>;

/**
 * Each event name becomes a creator in camel case, so GetInvitationsErrors is dispatched as
 * getInvitationsErrors, and the source stands in front of its type text.
 */
export const SharedAccountsActions = createActionGroup({
  source: 'SharedAccounts',
  events: {
    GetInvitations: emptyProps(),
    GetInvitationsSuccess: props<{ payload: Invitation[] }>(),
    GetInvitationsErrors: failure(),

    SetAccountType: props<{ payload: AccountType }>(),
    SetInviteeMobile: text(),
    SetInviteeName: text(),
    /** Looks up the customer who has the mobile number. */
    ValidateInvitation: text(),
    ValidateInvitationSuccess: props<{ payload: { inviteeLookupId: string } }>(),
    ValidateInvitationError: failure(),
    CreateInvitation: props<{ payload: InvitationRequest }>(),
    CreateInvitationSuccess: emptyProps(),
    CreateInvitationError: failure(),
    ResetCreateInvitation: emptyProps(),

    SelectInvitation: props<{ payload: Invitation }>(),
    UpdateSharedAccountsInvitationStatus: props<{ payload: InvitationUpdateRequest }>(),
    UpdateSharedAccountsInvitationStatusSuccess: props<{
      invitationId: string;
      newStatus: InvitationStatus;
    }>(),
    UpdateSharedAccountsInvitationStatusError: failure(),
    ResetSelectedInvitation: emptyProps(),

    ResetSharedAccountsState: emptyProps(),
  },
});

/**
 * The names become keys of the state and so name the selectors that createFeature makes:
 * invitationCreated is read through selectInvitationCreated. The three operations share no key, so
 * none overwrites the progress of another.
 */
const lookup = operation({
  loading: 'invitationValidating',
  done: 'invitationValidated',
  error: 'invitationValidateError',
});
const creation = operation({
  loading: 'invitationCreating',
  done: 'invitationCreated',
  error: 'invitationCreateError',
});
/**
 * Goes back to idle together with the selection, so the next invitation opened doesn't show the
 * outcome of the last one.
 */
const update = operation({
  loading: 'invitationStatusUpdating',
  done: 'invitationStatusUpdated',
  error: 'invitationStatusUpdateError',
});

/**
 * Cleared as a whole, since the lookup id belongs to one person. The casts widen the types;
 * without them the state type would allow nothing but null here.
 */
const noInvitee = {
  inviteeMobile: null as string | null,
  inviteeName: null as string | null,
  inviteeLookupId: null as string | null,
};

const initialState = {
  /** Sent and received ones. */
  invitations: [] as Invitation[],
  invitationsGotten: false,
  /** The received one that is open. */
  selectedInvitation: null as Invitation | null,
  ...update.idle,
  /** Of the account that the customer wants to share. */
  accountType: null as AccountType | null,
  ...noInvitee,
  ...lookup.idle,
  ...creation.idle,
};
/**
 * Each reducer case gives it as return type, so a misspelt key is a compile error and doesn't slip
 * into the state.
 */
type SharedAccountsState = typeof initialState;

/**
 * A failed read has no case, so the earlier list and invitationsGotten stay as they were. A new
 * lookup clears the lookup id at once, so after a failure no id of an earlier number is left. A
 * successful update changes just the entry with its id: when i1 and i2 are both cancelled, each
 * answer keeps the other's change. resetCreateInvitation leaves the account type alone, while
 * resetSharedAccountsState also makes the list count as not read.
 */
export const sharedAccountsSlice = createFeature({
  name: StoreFeatureKey.sharedAccounts,
  reducer: createReducer(
    initialState,

    on(SharedAccountsActions.getInvitationsSuccess, (state, { payload }): SharedAccountsState => ({
      ...state,
      invitations: payload,
      invitationsGotten: true,
    })),

    // Another account is shared with somebody else, who has another name.
    on(SharedAccountsActions.setAccountType, (state, { payload }): SharedAccountsState => ({
      ...state,
      ...noInvitee,
      accountType: payload,
    })),
    on(SharedAccountsActions.setInviteeMobile, (state, { payload }): SharedAccountsState => ({
      ...state,
      inviteeMobile: payload,
    })),
    on(SharedAccountsActions.setInviteeName, (state, { payload }): SharedAccountsState => ({
      ...state,
      inviteeName: payload,
    })),

    on(SharedAccountsActions.validateInvitation, (state): SharedAccountsState => ({
      ...state,
      ...lookup.running,
      inviteeLookupId: null,
    })),
    on(
      SharedAccountsActions.validateInvitationSuccess,
      (state, { payload }): SharedAccountsState => ({
        ...state,
        ...lookup.succeeded,
        inviteeLookupId: payload.inviteeLookupId,
      }),
    ),
    on(
      SharedAccountsActions.validateInvitationError,
      (state, { payload }): SharedAccountsState => ({
        ...state,
        ...lookup.failed(payload),
      }),
    ),

    on(SharedAccountsActions.createInvitation, (state): SharedAccountsState => ({
      ...state,
      ...creation.running,
    })),
    on(SharedAccountsActions.createInvitationSuccess, (state): SharedAccountsState => ({
      ...state,
      ...creation.succeeded,
    })),
    on(SharedAccountsActions.createInvitationError, (state, { payload }): SharedAccountsState => ({
      ...state,
      ...creation.failed(payload),
    })),
    on(SharedAccountsActions.resetCreateInvitation, (state): SharedAccountsState => ({
      ...state,
      ...creation.idle,
      ...noInvitee,
    })),

    on(SharedAccountsActions.selectInvitation, (state, { payload }): SharedAccountsState => ({
      ...state,
      selectedInvitation: payload,
    })),
    on(
      SharedAccountsActions.updateSharedAccountsInvitationStatus,
      (state): SharedAccountsState => ({ ...state, ...update.running }),
    ),
    on(
      SharedAccountsActions.updateSharedAccountsInvitationStatusSuccess,
      (state, { invitationId, newStatus }): SharedAccountsState => ({
        ...state,
        ...update.succeeded,
        invitations: state.invitations.map((invitation) =>
          invitation.invitationId === invitationId
            ? { ...invitation, status: newStatus }
            : invitation,
        ),
      }),
    ),
    on(
      SharedAccountsActions.updateSharedAccountsInvitationStatusError,
      (state, { payload }): SharedAccountsState => ({ ...state, ...update.failed(payload) }),
    ),
    on(SharedAccountsActions.resetSelectedInvitation, (state): SharedAccountsState => ({
      ...state,
      ...update.idle,
      selectedInvitation: null,
    })),

    on(SharedAccountsActions.resetSharedAccountsState, (): SharedAccountsState => initialState),
  ),
});

/**
 * Passes on all that the slice offers, with another name for the account type. createSelector
 * remembers its last result, so readers get the same pending array until the invitations change.
 */
export const sharedAccountsSelectors = {
  ...sharedAccountsSlice,
  selectSharedAccountType: sharedAccountsSlice.selectAccountType,
  selectPendingInvitations: createSelector(
    sharedAccountsSlice.selectInvitations,
    getPendingInvitations,
  ),
};
