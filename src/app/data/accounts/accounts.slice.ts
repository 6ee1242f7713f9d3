/*
 * Joins the states and reducers of the account areas into one flat feature state. Every action
 * except the reset runs through all area reducers in turn, and each takes the state that the one
 * before it returned. The feature built from this supplies the base selectors that
 * accounts.selectors.ts combines.
 */
import { Action, ActionReducer, createFeature } from '@ngrx/store';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import { accountListActions } from './account-lists.actions';
import { accountListsReducer, accountListsState } from './account-lists.reducer';
import {
  minimumBalanceAlertsReducer,
  minimumBalanceAlertsState,
} from './minimum-balance-alerts.reducer';
import { offsetsReducer, offsetsState } from './offsets.reducer';
import { ownAccountsReducer, ownAccountsState } from './own-accounts.reducer';
import { selectedAccountReducer, selectedAccountState } from './selected-account.reducer';
import {
  externalAccountsReducer,
  externalAccountsState,
} from '../external-banks/external-accounts.reducer';
import { savingsGoalsReducer, savingsGoalsState } from '../savings-goals/savings-goals.reducer';
import { statementsReducer, statementsState } from '../statements/statements.reducer';
import {
  transactionSearchReducer,
  transactionSearchState,
} from '../transactions/transaction-search.reducer';

/**
 * The areas share one level, so their field names must differ: with two equal names, the later
 * spread would silently win.
 */
const initialState = {
  ...accountListsState,
  ...selectedAccountState,
  ...transactionSearchState,
  ...savingsGoalsState,
  ...ownAccountsState,
  ...offsetsState,
  ...minimumBalanceAlertsState,
  ...statementsState,
  ...externalAccountsState,
};
type AccountsState = typeof initialState;

/** One for each area of the slice: it sets its own fields and hands on the others. */
const areas = [
  accountListsReducer,
  selectedAccountReducer,
  transactionSearchReducer,
  savingsGoalsReducer,
  ownAccountsReducer,
  offsetsReducer,
  minimumBalanceAlertsReducer,
  statementsReducer,
  externalAccountsReducer,
] as unknown as ActionReducer<AccountsState>[];

/**
 * The reset returns the initial object itself and skips the areas, so no area can keep anything
 * from before.
 */
function accountsReducer(state: AccountsState = initialState, action: Action): AccountsState {
  return action.type === accountListActions.resetAccountState.type
    ? initialState
    : areas.reduce((changed, reducer) => reducer(changed, action), state);
}

/**
 * createFeature derives a selector from each top-level field, such as selectInternalAccounts from
 * internalAccounts.
 */
export const accountsFeature = createFeature({
  name: StoreFeatureKey.accounts,
  reducer: accountsReducer,
});
