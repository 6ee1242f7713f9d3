/*
 * Derives from the bills state what the pages show: the load status, the planner's timeline and
 * what the form begins with. The slice supplies the plain selectors, and the others combine them
 * and are memoized, so they compute again only when an input changes. The timeline and the check
 * for more periods leave the date arithmetic to the timeline functions.
 */
import { createSelector } from '@ngrx/store';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { ownBankId } from '../accounts/accounts';
import type { Bill } from './bill';
import { addNextPeriods, buildTimelinePeriods } from './bill-timeline';
import { BillType } from './bills';
import { billsSlice } from './bills.slice';

/** As bills name the own bank. */
export const ownBankName = 'Moravel';

/**
 * `selectPeriods` gets a longer name here, as the short one would say little outside this feature.
 */
export const {
  selectBillsState,
  selectBills,
  selectPeriods: selectBillPeriods,
  selectBillsPreferences,
  selectBillsLoading,
  selectSelectedBill,
  selectBillFromTransaction,
} = billsSlice;

/** What a page of bills shows. Known bills stay on the screen while they load again. */
export const selectBillsStatus = createSelector(
  selectBillsState,
  ({ bills, billsLoaded, billsApiError }): 'loading' | 'loaded' | 'failed' => {
    // The error comes first, so a failed reload shows as failed even with bills in the state. The
    // next `getBills` clears the error, and the known bills then count as loaded again.
    if (billsApiError) {
      return 'failed';
    }
    return billsLoaded || bills.length > 0 ? 'loaded' : 'loading';
  },
);

export const selectBillsCount = createSelector(selectBills, (bills) => bills.length);
/**
 * An empty array in `flatMap` adds nothing, so bills without an icon are left out. The set holds
 * an icon once, even if several bills share it.
 */
export const selectBillIconUrls = createSelector(
  selectBills,
  (bills) => new Set(bills.flatMap(({ iconUrl }) => iconUrl || [])),
);

export const selectBillTimeline = createSelector(
  selectBills,
  selectBillPeriods,
  buildTimelinePeriods,
);
/**
 * Tries the next step and compares the lengths. `addNextPeriods` returns a new array, so the state
 * stays as it is. With 15 months already shown, it adds min(3, 15 - 15) = 0, and the answer is
 * false.
 */
export const selectHasMoreBillPeriods = createSelector(
  selectBillPeriods,
  selectBillsPreferences,
  (periods, preferences) => addNextPeriods(periods, preferences).length > periods.length,
);

export const selectHasSelectedBill = createSelector(selectSelectedBill, Boolean);
export const selectHasBillFromTransaction = createSelector(selectBillFromTransaction, Boolean);
/**
 * True only when neither a saved bill nor a payment is open, which is when the form value falls
 * back to an empty manual bill.
 */
export const selectIsNewManualBill = createSelector(
  selectSelectedBill,
  selectBillFromTransaction,
  (selected, fromTransaction) => !selected && !fromTransaction,
);

/** What the form begins with. */
export const selectBillFormValue = createSelector(
  selectSelectedBill,
  selectBillFromTransaction,
  clientStorageSelectors.selectCustomerId,
  (selected, fromTransaction, customerId): Bill =>
    selected ??
    fromTransaction ?? {
      amount: 0,
      bankId: ownBankId,
      bankName: ownBankName,
      customerId: customerId ?? '',
      date: null,
      frequency: null,
      name: '',
      type: BillType.MANUAL,
    },
);
