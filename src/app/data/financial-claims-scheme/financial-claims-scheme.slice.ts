/*
 * Holds the actions and the state for sending the alternate banking details. The first action
 * carries the details, which the effect takes from it, while the reducer merely moves the state
 * from idle to running and then to succeeded or failed. Resetting or logging out brings back the
 * idle state.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { AuthActions } from '../../core/store/auth.actions';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { AlternateBankingDetails } from './alternate-banking-details';

export const FinancialClaimsSchemeActions = createActionGroup({
  source: 'FinancialClaimsScheme',
  events: {
    SetAlternateBankingDetails: props<{ payload: AlternateBankingDetails }>(),
    SetAlternateBankingDetailsSuccess: emptyProps(),
    SetAlternateBankingDetailsError: props<{ payload: string }>(),
    ResetFinancialClaimsSchemeState: emptyProps(),
  },
});

/**
 * The names are those of the state's fields. The state has no others, so the reducer can return a
 * value of this operation whole instead of spreading it over the old state.
 */
const submission = operation({
  loading: 'alternateBankingDetailsSetting',
  done: 'alternateBankingDetailsSet',
  error: 'alternateBankingDetailsSetError',
});

const initialState = submission.idle;
type FinancialClaimsSchemeState = typeof initialState;

/** Whether the bank has the account. The account itself is never kept. */
export const financialClaimsSchemeSlice = createFeature({
  name: StoreFeatureKey.financialClaimsScheme,
  reducer: createReducer(
    initialState,
    on(
      FinancialClaimsSchemeActions.setAlternateBankingDetails,
      (): FinancialClaimsSchemeState => submission.running,
    ),
    on(
      FinancialClaimsSchemeActions.setAlternateBankingDetailsSuccess,
      (): FinancialClaimsSchemeState => submission.succeeded,
    ),
    on(
      FinancialClaimsSchemeActions.setAlternateBankingDetailsError,
      (_, { payload }): FinancialClaimsSchemeState => submission.failed(payload),
    ),
    on(
      FinancialClaimsSchemeActions.resetFinancialClaimsSchemeState,
      AuthActions.logout,
      (): FinancialClaimsSchemeState => initialState,
    ),
  ),
});
