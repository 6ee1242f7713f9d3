/*
 * Defines the actions that load what a home loan's offset accounts saved and that link or unlink
 * such accounts. Each request ends in its own success or error action.
 */
import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { CallError } from '../../core/errors/call-error';
import type { OffsetBenefits, OffsetChange } from './offsets';

/**
 * Only the type is fixed here; each event calls it to get its props.
 */
const failure = props<{ error: CallError }>;

export const offsetActions = createActionGroup({
  source: 'Accounts',
  events: {
    /** `accountId` is the home loan's. */
    GetOffsetBenefits: props<{ accountId: string }>(),
    GetOffsetBenefitsSuccess: props<{ payload: OffsetBenefits }>(),
    GetOffsetBenefitsError: failure(),

    SetOffsetAccounts: props<{ accountId: string; payload: OffsetChange }>(),
    SetOffsetAccountsSuccess: emptyProps(),
    SetOffsetAccountsError: failure(),
  },
});
