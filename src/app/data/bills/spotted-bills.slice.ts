/*
 * Holds the bills spotted among the customer's transactions and the progress of fetching them, and
 * joins them to the customer's accounts. A request raises the loading flag, and its success or
 * error lowers it. Once decisions are processed, the decided bills leave the list without a new
 * fetch. The selectors at the end build a lookup of accounts by id and drop the bills whose
 * account isn't in it.
 */
import { createFeature, createReducer, createSelector, on } from '@ngrx/store';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import { BankProviderId } from '../accounts/accounts';
import { accountsFeature } from '../accounts/accounts.slice';
import type { SpottedBill } from './bill';
import { SpottedBillsActions } from './bills.actions';
import { ownBankName } from './bills.selectors';

/**
 * A new request clears the loaded flag but not the list, so earlier bills stay in the store while
 * loading and after an error.
 */
interface SpottedBillsState {
  spottedBills: SpottedBill[];
  spottedBillsLoading: boolean;
  spottedBillsLoaded: boolean;
  spottedBillsApiError: { errorMessage: string } | null;
}

const initialState: SpottedBillsState = {
  spottedBills: [],
  spottedBillsLoading: false,
  spottedBillsLoaded: false,
  spottedBillsApiError: null,
};

export const spottedBillsSlice = createFeature({
  name: StoreFeatureKey.spottedBills,
  reducer: createReducer(
    initialState,
    on(SpottedBillsActions.getSpottedBills, (state): SpottedBillsState => ({
      ...state,
      spottedBillsLoading: true,
      spottedBillsLoaded: false,
      spottedBillsApiError: null,
    })),
    on(SpottedBillsActions.getSpottedBillsSuccess, (state, { payload }): SpottedBillsState => ({
      ...state,
      spottedBills: payload,
      spottedBillsLoading: false,
      spottedBillsLoaded: true,
    })),
    on(SpottedBillsActions.getSpottedBillsError, (state, { payload }): SpottedBillsState => ({
      ...state,
      spottedBillsLoading: false,
      spottedBillsApiError: payload,
    })),

    on(SpottedBillsActions.processSpottedBillsSuccess, (state, { payload }): SpottedBillsState => {
      // Accepted and rejected bills are both settled, so both go. With bills 1, 2 and 3 in the
      // store, accepting 1 and rejecting 3 leaves 2.
      const decided = [...payload.accept, ...payload.reject].map((bill) => bill.spottedBillId);
      return {
        ...state,
        spottedBills: state.spottedBills.filter((bill) => !decided.includes(bill.spottedBillId)),
      };
    }),

    on(SpottedBillsActions.resetSpottedBillsState, (): SpottedBillsState => initialState),
  ),
});

/**
 * The unfiltered list, which can still hold bills of accounts that are gone.
 */
export const { selectSpottedBills } = spottedBillsSlice;

/**
 * Own accounts come with a nickname if they have one, accounts at other banks with a provider id.
 */
interface BillAccountInfo {
  accountName: string;
  accountNickname?: string;
  accountProviderId?: string;
  bankName: string;
}

/** Where the payments were found, by account id. Nobody pays bills from the sister brand's home loans. */
export const selectBillAccountInfo = createSelector(
  accountsFeature.selectInternalAccounts,
  accountsFeature.selectExternalAccounts,
  (ownAccounts, providers): Record<string, BillAccountInfo | undefined> =>
    Object.fromEntries([
      ...ownAccounts.map(({ id, label, nickname }) => [
        id,
        { accountName: label, accountNickname: nickname, bankName: ownBankName },
      ]),
      ...providers
        .filter(({ providerId }) => providerId !== BankProviderId.Moravel1Ferrow)
        .flatMap(({ accounts, providerId, shortBankName }) =>
          accounts.map(({ id, label }) => [
            id,
            { accountName: label, accountProviderId: providerId, bankName: shortBankName },
          ]),
        ),
    ]),
);

/** Those that are offered: on accounts that the customer still has. */
export const selectSpottedBillsOfKnownAccounts = createSelector(
  selectSpottedBills,
  selectBillAccountInfo,
  (bills, accounts) => bills.filter(({ accountId }) => accounts[accountId]),
);
