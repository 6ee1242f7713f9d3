/*
 * Holds the bills, the progress of loading them, the planner's periods and the bill that is open.
 * Requests are made elsewhere: the reducer sees only their outcome, and a successful write changes
 * the list in place without a reload. The selected bill and the draft from a payment exclude each
 * other, because opening one clears the other. Periods are always derived from the preferences
 * held beside them.
 */
import { createFeature, createReducer, on } from '@ngrx/store';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import { BillPlannerTab } from '../customer/preference-values';
import type { Bill, BillPeriod, BillsPreferences } from './bill';
import { addNextPeriods } from './bill-timeline';
import { BillActions } from './bills.actions';

interface BillsState {
  /** In the order of the back end, new ones at the end. */
  bills: Bill[];
  /**
   * True from the start and during each load; both outcomes of a load end it.
   */
  billsLoading: boolean;
  /**
   * True only after a successful load. `getBills` sets it back, and an error leaves it false.
   */
  billsLoaded: boolean;
  /**
   * Set when loading fails, and cleared by the next load. Failed writes have no case in the
   * reducer and leave it as it is.
   */
  billsApiError: { errorMessage: string } | null;
  /** The planner's. */
  periods: BillPeriod[];
  /**
   * Replaced together with `periods`, which begin again from an empty list. Otherwise months and
   * pay cycles would follow each other in one planner.
   */
  billsPreferences: BillsPreferences;
  /** At most one of the two. */
  selectedBill: Bill | null;
  /**
   * The draft of a bill that is not saved yet. It is recognised by its `transactionId`, as it has
   * no `billId`.
   */
  billFromTransaction: Bill | null;
}

/**
 * Also the state after a reset. `periods` stays empty until the preferences are set or the next
 * periods are asked for, so the timeline has nothing to show before that.
 */
const initialState: BillsState = {
  bills: [],
  /** Until the first answer. */
  billsLoading: true,
  billsLoaded: false,
  billsApiError: null,
  periods: [],
  billsPreferences: { selectedTab: BillPlannerTab.MONTHLY },
  selectedBill: null,
  billFromTransaction: null,
};

/** The flow that began with the selection or the payment is over, unless another bill was opened since. */
const deselect = ({ selectedBill, billFromTransaction }: BillsState, saved: Partial<Bill>) => ({
  selectedBill: selectedBill?.billId === saved.billId ? null : selectedBill,
  billFromTransaction:
    billFromTransaction?.transactionId === saved.transactionId ? null : billFromTransaction,
});

/**
 * Successful writes go through `deselect`, which closes only the flow they belong to. If bill "b"
 * is deleted while a draft from payment "t" is open, "t" is compared with undefined and the draft
 * stays. A created bill goes to the end, an updated one keeps its place.
 */
export const billsSlice = createFeature({
  name: StoreFeatureKey.bills,
  reducer: createReducer(
    initialState,

    // A reload leaves the bill that is open.
    on(BillActions.getBills, (state): BillsState => ({
      ...state,
      billsLoading: true,
      billsLoaded: false,
      billsApiError: null,
    })),
    on(BillActions.getBillsSuccess, (state, { payload }): BillsState => ({
      ...state,
      bills: payload,
      billsLoading: false,
      billsLoaded: true,
      billsApiError: null,
    })),
    on(BillActions.getBillsError, (state, { payload }): BillsState => ({
      ...state,
      billsLoading: false,
      billsApiError: payload,
    })),

    on(BillActions.createBillSuccess, (state, { payload }): BillsState => ({
      ...state,
      ...deselect(state, payload),
      bills: [...state.bills, payload],
    })),
    on(BillActions.updateBillSuccess, (state, { payload }): BillsState => ({
      ...state,
      ...deselect(state, payload),
      bills: state.bills.map((bill) => (bill.billId === payload.billId ? payload : bill)),
    })),
    on(BillActions.deleteBillSuccess, (state, { billId }): BillsState => ({
      ...state,
      ...deselect(state, { billId }),
      bills: state.bills.filter((bill) => bill.billId !== billId),
    })),

    on(BillActions.selectBill, (state, { payload }): BillsState => ({
      ...state,
      selectedBill: payload,
      billFromTransaction: null,
    })),
    on(BillActions.prefillBill, (state, { payload }): BillsState => ({
      ...state,
      billFromTransaction: payload,
      selectedBill: null,
    })),

    on(BillActions.updateBillPlannerPreferences, (state, { payload }): BillsState => ({
      ...state,
      billsPreferences: payload,
      periods: addNextPeriods([], payload),
    })),
    on(BillActions.addNextBillPeriods, (state): BillsState => ({
      ...state,
      periods: addNextPeriods(state.periods, state.billsPreferences),
    })),

    on(BillActions.resetBillsState, (): BillsState => initialState),
  ),
});
