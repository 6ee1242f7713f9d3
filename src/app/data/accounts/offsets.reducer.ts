/*
 * Keeps the savings from offset accounts and the progress of two independent operations: loading
 * those savings and changing the links. Each operation spreads its own flags into the one state
 * object, so their key names must differ.
 */
import { createReducer, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import type { OffsetBenefits } from './offsets';
import { offsetActions } from './offsets.actions';

const benefitsLoad = operation({
  loading: 'offsetBenefitsLoading',
  done: 'offsetBenefitsLoaded',
  error: 'offsetBenefitsError',
});
const change = operation({
  loading: 'setOffsetAccountsLoading',
  done: 'setOffsetAccountsLoaded',
  error: 'setOffsetAccountsError',
});

/**
 * The cast keeps the type wide enough for a later payload, because OffsetsState is derived from
 * this value.
 */
export const offsetsState = {
  offsetBenefits: null as OffsetBenefits | null,
  ...benefitsLoad.idle,
  ...change.idle,
};
type OffsetsState = typeof offsetsState;

/**
 * A new load clears the old benefits first, so after a failure they stay null and one loan's
 * savings are not shown for another.
 */
export const offsetsReducer = createReducer(
  offsetsState,
  on(offsetActions.getOffsetBenefits, (state): OffsetsState => ({
    ...state,
    ...benefitsLoad.running,
    offsetBenefits: null,
  })),
  on(offsetActions.getOffsetBenefitsSuccess, (state, { payload }): OffsetsState => ({
    ...state,
    ...benefitsLoad.succeeded,
    offsetBenefits: payload,
  })),
  on(offsetActions.getOffsetBenefitsError, (state, { error }): OffsetsState => ({
    ...state,
    ...benefitsLoad.failed(error),
  })),
  on(offsetActions.setOffsetAccounts, (state): OffsetsState => ({ ...state, ...change.running })),
  on(offsetActions.setOffsetAccountsSuccess, (state): OffsetsState => ({
    ...state,
    ...change.succeeded,
  })),
  on(offsetActions.setOffsetAccountsError, (state, { error }): OffsetsState => ({
    ...state,
    ...change.failed(error),
  })),
);
